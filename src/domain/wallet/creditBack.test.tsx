import { renderToString } from 'react-dom/server';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { resetCashCache, setCashCache } from '@/store/cashSlice';
import { createMockFeatureFlags, MOCK_USER } from '@/store/mockFeatures';
import type { ActiveSubscriptionLevel } from '@/store/records/cash';
import type { RawLocation } from '@/store/records/catalog';
import { setupStore, store } from '@/store/store';
import {
  computeNextCashBackPeriod,
  filterLocationsByCreditBackRate,
  filterLocationsByOpenDay,
  getCreditBackRateForLocationOnDay,
  getMaxCreditBackRateForLocation,
  getNextQualifyingDay,
  useCurrentPercentBack,
  useDynamicCreditBackForLocation,
  useMaxCreditBackRateForLocation,
  useNextCashBackPeriodForLocation,
} from './creditBack';

const plan = (creditBackPercentage: number, variableRateExcempt = false) =>
  ({ creditBackPercentage, variableRateExcempt, isValid: true }) as ActiveSubscriptionLevel;

const setPlan = (activeSubscriptionLevel?: ActiveSubscriptionLevel) =>
  store.dispatch(setCashCache({ activeSubscriptionLevel }));

// Sunday first: nothing on Tuesdays, most on Fridays, closed on Wednesdays.
const location = {
  creditBackSchedule: [0.2, 0.2, 0, 0.25, 0.2, 0.3, 0.2],
  openDays: '1110111',
};
const withoutSchedule = { openDays: '1110111' };
const neverOpen = { ...location, openDays: '0000000' };

beforeEach(() => {
  setClock('2025-06-10T12:00'); // a Tuesday
  setPlan(plan(0.1));
});

afterEach(() => {
  setClock();
  store.dispatch(resetCashCache());
});

test.each([
  ['the schedule’s own rate', location, 'FRIDAY', plan(0.1), 0.3],
  ['a rate of 0 is a rate', location, 'TUESDAY', plan(0.1), 0],
  ['nothing while closed', location, 'WEDNESDAY', plan(0.1), 0],
  ['the plan’s rate without a schedule', withoutSchedule, 'FRIDAY', plan(0.1), 0.1],
  ['nothing with neither', withoutSchedule, 'FRIDAY', undefined, 0],
  ['an exempt plan has one rate', location, 'FRIDAY', plan(0.25, true), 0.25],
  ['no day, and open days are known', location, undefined, plan(0.1), 0],
  [
    'no day, and always open: today',
    { creditBackSchedule: [0, 0, 0.4] },
    undefined,
    plan(0.1),
    0.4,
  ],
])('rate of a day: %s', (_, place, day, level, rate) => {
  setPlan(level);
  expect(getCreditBackRateForLocationOnDay(place, day)).toBe(rate);
});

const none = { rate: 0, isToday: false, openThisWeek: false };

test.each([
  [
    'skips days that pay nothing or are closed',
    location,
    undefined,
    plan(0.1),
    0.2,
    'Thursday',
    false,
  ],
  ['may be today', withoutSchedule, undefined, plan(0.1), 0.1, 'Tuesday', true],
  [
    'isn’t today when today is asked for',
    withoutSchedule,
    'TUESDAY',
    plan(0.1),
    0.1,
    'Tuesday',
    false,
  ],
])('next period: %s', (_, place, day, level, rate, name, isToday) => {
  const period = { rate, day: name, isToday, openThisWeek: true };
  expect(computeNextCashBackPeriod(place, level, day)).toEqual(period);
});

test('today is the restaurant’s own', () => {
  setClock('2025-06-11T00:30:00-04:00');
  const inLosAngeles = {
    creditBackSchedule: [0, 0, 0.25, 0.2, 0, 0, 0],
    location: { timezone: 'America/Los_Angeles' },
  } as RawLocation;
  expect(computeNextCashBackPeriod(inLosAngeles, plan(0.1))).toMatchObject({
    rate: 0.25,
    day: 'Tuesday',
    isToday: true,
  });
});

test('a week without credit back has no next period', () => {
  expect(computeNextCashBackPeriod(neverOpen, plan(0.1))).toEqual(none);
  expect(computeNextCashBackPeriod(location, plan(0.1), 'WEDNESDAY')).toEqual(none);
  expect(computeNextCashBackPeriod(undefined, plan(0.1))).toBeUndefined();
  expect(getMaxCreditBackRateForLocation(neverOpen)).toBe(0.3);
});

test('filters by day and rate', () => {
  const all = [location, withoutSchedule, neverOpen];
  expect(getNextQualifyingDay(location, 0.3)).toBe('FRIDAY');
  expect(getNextQualifyingDay(location, 0.25)).toBe('FRIDAY');
  expect(getNextQualifyingDay(withoutSchedule, 0.1)).toBeUndefined();
  expect(filterLocationsByOpenDay(all, 'MONDAY')).toEqual([location, withoutSchedule]);
  expect(filterLocationsByCreditBackRate(all, 0.3)).toEqual([location]);
  expect(filterLocationsByCreditBackRate(all, 0.3, 'MONDAY')).toEqual([]);
  expect(filterLocationsByCreditBackRate(all, 0.1, 'MONDAY')).toEqual([location, withoutSchedule]);
});

function Rates() {
  const rates = {
    atCheckout: useCurrentPercentBack(0.4),
    withoutBill: useCurrentPercentBack(),
    friday: useDynamicCreditBackForLocation(location, 'FRIDAY'),
    highest: useMaxCreditBackRateForLocation(location),
    next: useNextCashBackPeriodForLocation(location)?.day,
  };
  return Object.values(rates).join(' ');
}

test.each([
  ['variable rates', plan(0.1), 'treatment', true, '0.4 0.1 0.3 0.3 Thursday'],
  ['one rate', plan(0.1), false, true, '0.1 0.1 0.1 0.1 TUESDAY'],
  ['an exempt plan', plan(0.25, true), 'treatment', true, '0.25 0.25 0.25 0.25 TUESDAY'],
  ['variable rates, no membership', plan(0.1), 'treatment', false, '  0.3 0.3 Thursday'],
  ['one rate, no membership', plan(0.1), false, false, '  0 0.1 TUESDAY'],
  ['a plan that has run out', { ...plan(0.1), isValid: false }, false, true, '0.1 0.1 0 0 TUESDAY'],
  [
    'the same with variable rates',
    { ...plan(0.1), isValid: false },
    'treatment',
    true,
    '0.1 0.1 0 0 ',
  ],
])('on a screen: %s', (_, activeSubscriptionLevel, rateExperiment, hasMembership, shown) => {
  const features = createMockFeatureFlags({
    'variable-percent-back': rateExperiment,
    enable_subscription: hasMembership,
  });
  const cash = { ...store.getState().cash, activeSubscriptionLevel };
  const screen = (
    <Provider store={setupStore({ user: MOCK_USER, features, cash })}>
      <Rates />
    </Provider>
  );
  expect(renderToString(screen)).toBe(shown);
});
