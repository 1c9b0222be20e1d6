import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { startHeartbeat } from '@/domain/heartbeat';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { usePlanPage } from '@/membership/plan/manage/usePlanPage';
import { store } from '@/store/store';
import { backendInProcess, finish } from './inProcess';
import { outcome, screenWith, signInAs } from './memberInProcess';

const [PLUS, YEARLY] = [3, 5];

function openOn(levelId: number) {
  const { cash, user } = store.getState();
  const level = cash.subscriptionLevels.find(({ id }) => id === levelId);
  const tell = vi.fn();
  const page = screenWith(() => usePlanPage(level, { onJoined: tell, onChanged: tell }));
  act(() => page().cash.setPaymentMethod(user.paymentMethods?.[0]));
  return { join: () => outcome(page().join), tell };
}

test('a member who has since seen the plan that was booked unheard can change it, once', async () => {
  const backend = backendInProcess();
  await signInAs(backend, 'ana');
  await finish(fetchAllCreditCards());
  const lost = { times: 1, answer: 'cut off' } as const;
  await backend.fail({ ...lost, path: '/api/v5/current_user/subscription', booked: true });
  await backend.fail({ ...lost, path: '/api/v5/current_user/heartbeat' });
  const first = openOn(PLUS);
  await first.join();
  expect(first.tell).not.toHaveBeenCalled();

  await outcome(() => startHeartbeat());
  const second = openOn(YEARLY);
  await second.join();
  await second.join();
  expect(second.tell.mock.calls).toMatchObject([[{ level: { id: YEARLY } }]]);
  const { charges = [] } = (await backend.state()).members.ana?.ledger ?? {};
  expect(charges.map(({ cents }) => cents)).toEqual([2499, 9990]);
});
