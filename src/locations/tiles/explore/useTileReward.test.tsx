import { renderToString } from 'react-dom/server';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import { setClock } from '@/core/clock';
import type { Location } from '@/domain/entities';
import { createMockFeatureFlags, MOCK_USER } from '@/store/mockFeatures';
import type { ActiveSubscriptionLevel } from '@/store/records/cash';
import { setupStore, store } from '@/store/store';
import { type RewardDay, useTileReward } from './useTileReward';

vi.mock('@/domain/selectors', async (original) => ({
  ...(await original<object>()),
  selectGroup: () => ({
    offers: [
      { amountLabel: 'nowhere' },
      { amountLabel: 'for the pass', isPassOffer: true, eligibleLocations: [1, 2] },
      { amountLabel: '$10 off', eligibleLocations: [2] },
    ],
  }),
}));

afterEach(() => setClock());

// Sunday first. It is closed on Wednesdays.
const location = {
  id: 1,
  creditBackSchedule: [0, 0.14, 0.07, 0.3, 0.28, 0, 0],
  openDays: '1110111',
} as Location;

function Reward({ at, ...day }: RewardDay & { at: Location }) {
  const { offer, creditBack } = useTileReward(at, day);
  return offer ?? creditBack;
}

test.each([
  ['today’s rate, without binary dust', true, {}, '7% Back Today'],
  ['the day that is looked at', true, { dayOfWeek: 'MONDAY' }, '14% Back on Monday'],
  ['nothing for a closed day', true, { dayOfWeek: 'WEDNESDAY' }, ''],
  ['the next open day that pays enough', true, { cashBackPercent: 0.2 }, '28% Back on Thursday'],
  ['the plan’s rate while rates are fixed', false, {}, 'Earn Up To 5% Back'],
  ['an offer before any rate', true, { at: { ...location, id: 2 } }, '$10 off'],
])('a tile tells %s', (_, hasVariableRates, props, shown) => {
  setClock('2025-06-10T12:00'); // a Tuesday
  const features = createMockFeatureFlags({
    'variable-percent-back': hasVariableRates,
    enable_subscription: true,
  });
  const plan = { creditBackPercentage: 0.05, creditBackPercentLabel: 5 } as ActiveSubscriptionLevel;
  const cash = { ...store.getState().cash, activeSubscriptionLevel: plan };
  const screen = (
    <Provider store={setupStore({ user: MOCK_USER, features, cash })}>
      <Reward at={location} {...props} />
    </Provider>
  );
  expect(renderToString(screen)).toBe(shown);
});
