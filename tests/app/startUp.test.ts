import { expect, test, vi } from 'vitest';
import { startUp } from '@/app/startUp/startUp';
import { NavigationRef } from '@/core/navigation';
import { deferredCode } from '@/gifting/deferredCode';
import type { User } from '@/store/records/user';
import { store } from '@/store/store';
import { backendInProcess, finish, SMALL_CITY } from '../inProcess';
import { signInAs } from '../memberInProcess';

// They bring screens with them, which Node can't load.
vi.mock('@/app/laterCode', () => ({ prepareLaterCode() {} }));
vi.mock('@/ui/loadingOverlay/loadingScreens', () => ({ getCurrentLoadingScreen: async () => {} }));

test('the code of a link from before the sign-in reaches a member who gets no onboarding', async () => {
  await signInAs(backendInProcess(SMALL_CITY), 'ana');
  const reset = vi.fn();
  NavigationRef.current = { reset } as never;
  deferredCode.keep('giftfor-you1-0008002');
  await finish(
    startUp({
      user: store.getState().user as User,
      network: { isConnected: true },
      params: {},
      refreshEdition() {},
      replace() {},
      isShown: () => true,
      remindToVerify() {},
    }),
  );
  const gifting = { screen: 'Gifting', params: { giftCode: 'GIFTFOR-YOU1-0008002' } };
  const home = { screen: 'Home', params: { screen: '_Tabs', params: gifting } };
  expect(reset).toHaveBeenCalledWith({ routes: [{ name: 'App', params: home }] });
});
