import { expect, test, vi } from 'vitest';
import { transformUser } from '@/domain/member/userRecord';
import { giftCode } from '../../backend/data/receipts';
import { backendInProcess, finish, lastingStorage, SMALL_CITY } from '../inProcess';

const CODE = giftCode(8002);

test('a gift that was claimed without an answer is shown as received after a restart', async () => {
  lastingStorage();
  const backend = backendInProcess(SMALL_CITY);
  const { ben } = (await backend.change({ members: { ben: {} } })).members;

  /** Nothing is left of what ran before but the device's storage. */
  async function claimAfterStart() {
    vi.clearAllTimers();
    vi.resetModules();
    const { store } = await import('@/store/store');
    const { setUser } = await import('@/store/userSlice');
    store.dispatch(setUser(transformUser(ben.user)));
    const { redeemGift } = await import('@/gifting/giftClaims');
    return finish(redeemGift(CODE)).catch(({ message }: Error) => message);
  }

  await backend.fail({ path: '*/claim_gift', status: 502, booked: true });
  expect(await claimAfterStart()).toEqual(expect.any(String));
  await backend.mend();
  expect(await claimAfterStart()).toMatchObject({ account: 'cash', amount: { intValue: 2500 } });
  expect(await claimAfterStart()).toBe('This gift has already been claimed.');
});
