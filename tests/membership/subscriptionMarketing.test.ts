import { beforeEach, expect, test, vi } from 'vitest';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { money } from '@/core/money';
import {
  calculateSubscriptionDiscount,
  useSubscriptionMarketing,
} from '@/membership/plan/subscriptionMarketing';
import { store } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess } from '../inProcess';
import { outcome, screenWith, signInAs } from '../memberInProcess';

const modals = vi.hoisted(() => ({ config: {}, isOpen: vi.fn(), openModal: vi.fn() }));
vi.mock('@/ui/modals/useModal', () => ({ useModal: () => modals }));

let backend: BackendControl;

beforeEach(() => {
  backend = backendInProcess();
  vi.resetAllMocks();
});

async function marketingFor(name: string) {
  await signInAs(backend, name);
  return screenWith(useSubscriptionMarketing)();
}

test.each([
  ['ben', 'has no plan', 'POST'],
  ['eva', 'has one that has run out', 'POST'],
  ['ana', 'is on the free plan', 'PATCH'],
])('%s, who %s, gets the welcome level by %s and pays nothing', async (name, _, method) => {
  const marketing = await marketingFor(name);
  expect(await outcome(marketing.requestWelcomeMembership)).toMatchObject({ isValid: true });
  expect(store.getState().cash.activeSubscriptionLevel?.creditBackPercentLabel).toBe(10);
  const requests = await backend.requests('/api/v5/current_user/subscription*');
  expect(requests.map(({ method, body }) => [method, body])).toEqual([
    [method, { subscription_level_id: 2 }],
  ]);
  expect((await backend.state()).members[name]?.ledger.charges).toEqual([]);
});

test.each([
  ['ben', 50, true],
  ['ben', 49.99, false],
  ['cleo', 80, false],
  ['gita', 80, false],
])('%s, paying %d beyond the balance, is due a prompt: %s', async (name, amount, isDue) => {
  (await marketingFor(name)).requestOverspendUpsellPrompt({ overspendAmount: money(amount) });
  const time = defaultMMKVInstance.getNumber('marketing.pass-subscription-prompt');
  expect(time).toBe(isDue ? Date.now() : undefined);
  expect(modals.openModal).not.toHaveBeenCalled();
});

test('the welcome isn’t opened over itself', async () => {
  const marketing = await marketingFor('ana');
  modals.isOpen.mockImplementation((name) => name === 'MembershipInfo');
  marketing.showMembershipInfo();
  marketing.showExpenseInfo();
  expect(modals.openModal.mock.calls).toEqual([['ExpensingOverlay']]);
});

test.each([
  [74.99, 0],
  [75, 15],
  [112.5, 25],
  [187.47, 35],
  [187.48, 40],
  [250, 40],
  [499.99, 40],
  [500, 100],
  [512.5, 100],
  [525, 110],
  [1000, 200],
  [1025, 200],
])('a bill of %d has a discount of %d', (amount, discount) => {
  expect(calculateSubscriptionDiscount(money(amount))).toEqual(money(discount));
});
