import { act } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { required } from '@/core/wire';
import { startHeartbeat } from '@/domain/heartbeat';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { ensurePlanIsKnown } from '@/funds/purchase/planChanges';
import { type PlanOutcomes, usePlanPage } from '@/membership/plan/manage/usePlanPage';
import { store } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import { levels, levelsOnSale, planAt } from '../../backend/data/plans';
import { backendInProcess, finish, pass } from '../inProcess';
import { openScreen, outcome, pressAndLeaveScreen, signInAs } from '../memberInProcess';
import { doing } from '../orderInProcess';

const [PLUS, YEARLY] = [3, 5];
const PLAN = '/api/v5/current_user/subscription';
const HEARTBEAT = '/api/v5/current_user/heartbeat';

function openOn(levelId: number) {
  const { cash, user } = store.getState();
  const level = cash.subscriptionLevels.find(({ id }) => id === levelId);
  const tell = vi.fn();
  const onBought: PlanOutcomes['onJoined'] = (bought, told) => {
    tell(bought);
    told();
  };
  const { latest: page, unmount } = openScreen(() =>
    usePlanPage(level, { onJoined: onBought, onChanged: onBought }),
  );
  act(() => page().cash.setPaymentMethod(user.paymentMethods?.[0]));
  const { cancelSubscription: cancel, updatePaymentMethod } = page().cash;
  const changeCard = async () => updatePaymentMethod(required(user.paymentMethods?.[0]));
  return {
    join: () => outcome(page().join),
    joinAndLeave: () => pressAndLeaveScreen(page().join, unmount),
    ...{ cancel, changeCard, tell },
  };
}

let backend: BackendControl;

beforeEach(async () => {
  backend = backendInProcess();
  permanentMMKVInstance.clearAll();
  await signInAs(backend, 'ana');
  await finish(fetchAllCreditCards());
});

const charged = async () =>
  (await backend.state()).members.ana?.ledger.charges.map(({ cents }) => cents);

test('a member who has since seen the plan that was booked unheard can change it, once', async () => {
  const lost = { times: 1, answer: 'cut off' } as const;
  await backend.fail({ ...lost, path: PLAN, booked: true });
  // The first question is for the plan that stands, the second for what became of the purchase.
  await backend.fail({ path: HEARTBEAT, times: 1, delay: 100 });
  await backend.fail({ path: HEARTBEAT, answer: 'cut off' });
  const first = openOn(PLUS);
  await first.joinAndLeave();
  expect(first.tell).not.toHaveBeenCalled();
  await backend.mend();

  await outcome(() => startHeartbeat());
  const second = openOn(YEARLY);
  await second.join();
  await second.join();
  expect(second.tell.mock.calls).toMatchObject([[{ level: { id: YEARLY } }]]);
  expect(await charged()).toEqual([2499, 9990]);
});

test('a page that was opened before the purchase of its level ended buys nothing more', async () => {
  const [closed, reopened] = [openOn(PLUS), openOn(PLUS)];
  await closed.join();
  await reopened.join();
  expect(reopened.tell.mock.calls).toMatchObject([[{ level: { id: PLUS } }]]);
  expect(await charged()).toEqual([2499]);
});

test('a price that has changed since the page showed it isn’t charged', async () => {
  const page = openOn(PLUS);
  const dearer = { ...levels.plus, amount_to_charge: '29.99' };
  const body = { ...levelsOnSale, subscription_levels: [dearer, levels.yearly] };
  await backend.fail({ path: '/api/v5/subscription_levels', status: 200, body });
  await page.join();
  expect(await charged()).toEqual([]);
  expect(store.getState().cash.subscriptionLevels[0]?.amountToCharge).toBe(29.99);
});

test('an expired plan doesn’t pass for its renewal', async () => {
  const subscription = { subscription_level_id: PLUS, status: 'active', expired: true };
  await backend.change({ members: { ana: { wallet: { subscription } } } });
  await outcome(() => startHeartbeat());
  await backend.fail({ path: `${PLAN}*`, status: 502 });
  const page = openOn(PLUS);
  await page.join();
  expect(page.tell).not.toHaveBeenCalled();
});

test('a member whose plan is unknown so far buys no second one', async () => {
  await backend.fail({ path: HEARTBEAT, status: 500 });
  await signInAs(backend, 'cleo');
  await finish(fetchAllCreditCards());
  const page = openOn(PLUS);
  await page.join();
  expect(page.tell).not.toHaveBeenCalled();
  expect(await backend.requests(`${PLAN}*`)).toEqual([]);

  await backend.mend();
  await page.join();
  expect(await backend.requests(`${PLAN}*`)).toMatchObject([{ method: 'PATCH' }]);
});

test.each(['changeCard', 'cancel'] as const)(
  'a change whose answer is lost is a success, if it was booked: %s',
  async (change) => {
    const subscription = { stripe_source_id: 1999 };
    await backend.change({ members: { cleo: { wallet: { subscription } } } });
    await signInAs(backend, 'cleo');
    await finish(fetchAllCreditCards());
    const page = openOn(PLUS);
    const lost = { path: PLAN, answer: 'cut off', times: 1 } as const;
    await backend.fail(lost);
    expect(await outcome(page[change])).toContain('We could not connect');
    await backend.fail({ ...lost, booked: true });
    expect(await outcome(page[change])).toBeUndefined();
  },
);

test('a cancellation that gets no answer ends as a failure', async () => {
  await backend.fail({ path: PLAN, answer: 'none' });
  const failed = vi.fn();
  const { cancel } = openOn(PLUS);
  await doing(() => cancel().catch(failed), 31_000);
  expect(failed).toHaveBeenCalled();
});

test('a plan that was bought on another phone meanwhile isn’t bought again', async () => {
  const page = openOn(PLUS);
  const subscription = planAt(levels.plus, Date.now());
  await backend.change({ members: { ana: { wallet: { subscription } } } });
  await page.join();
  expect(page.tell.mock.calls).toMatchObject([[{ level: { id: PLUS } }]]);
  expect(await charged()).toEqual([]);
});

test.each([
  ['is refused again', { ledger: { cardRefusals: { 1010: 'cc_declined' } } }, undefined],
  ['gets no answer', {}, { path: PLAN, status: 502 }],
])('the plan’s own card, chosen anew after a refused payment, %s', async (_, change, fault) => {
  const subscription = { status: 'payment_failed', stripe_source_id: 1010 };
  await backend.change({ members: { ana: { wallet: { subscription }, ...change } } });
  await outcome(() => startHeartbeat());
  if (fault) await backend.fail(fault);
  expect(await outcome(openOn(PLUS).changeCard)).toEqual(expect.any(String));
});

test('a look at the plan brings the balance too, as no earlier answer does after it', async () => {
  await backend.change({ members: { ana: { wallet: { cash_balance: 77 } } } });
  await backend.fail({
    path: '/api/v5/current_user/heartbeat',
    delay: 5000,
    times: 1,
    booked: true,
  });
  const late = startHeartbeat();
  await pass(500);
  await outcome(ensurePlanIsKnown);
  await finish(late);
  expect(store.getState().cash.balance).toBe(77);
});
