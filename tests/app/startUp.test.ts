import { expect, test, vi } from 'vitest';
import { startUp } from '@/app/startUp/startUp';
import { enter } from '@/auth/flow/signIn';
import { NavigationRef } from '@/core/navigation';
import { clearUserData } from '@/domain/member/clearUserData';
import { deferredCode } from '@/gifting/deferredCode';
import type { LoadingParams } from '@/shell/routes';
import type { User } from '@/store/records/user';
import { store } from '@/store/store';
import { backendInProcess, finish, SMALL_CITY } from '../inProcess';
import { signInAs, wait } from '../memberInProcess';

// They bring screens with them, which Node can't load.
vi.mock('@/app/laterCode', () => ({ prepareLaterCode() {} }));
vi.mock('@/ui/loadingOverlay/loadingScreens', () => ({ getCurrentLoadingScreen: async () => {} }));

const startAs = (params: LoadingParams) =>
  finish(
    startUp({
      user: store.getState().user as User,
      network: { isConnected: true },
      params,
      refreshEdition() {},
      replace() {},
      isShown: () => true,
      remindToVerify() {},
    }),
  );

test('after a sign-in slow restaurants are downloaded once', async () => {
  const backend = backendInProcess(SMALL_CITY);
  await clearUserData();
  await backend.fail({ path: '/api/v6/app/locations', delay: 25_000 });
  await finish(enter('token-ana'));
  await startAs({ hasWaited: true });
  await wait(20_000);
  expect(store.getState().brands.lastUpdatedAt).toBeGreaterThan(0);
  expect(await backend.requests('/api/v6/app/locations')).toHaveLength(1);
});

test('the code of a link from before the sign-in reaches a member who gets no onboarding', async () => {
  await signInAs(backendInProcess(SMALL_CITY), 'ana');
  const reset = vi.fn();
  NavigationRef.current = { reset } as never;
  deferredCode.keep('giftfor-you1-0008002');
  await startAs({});
  const gifting = { screen: 'Gifting', params: { giftCode: 'GIFTFOR-YOU1-0008002' } };
  const home = { screen: 'Home', params: { screen: '_Tabs', params: gifting } };
  expect(reset).toHaveBeenCalledWith({ routes: [{ name: 'App', params: home }] });
});
