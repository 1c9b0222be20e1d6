import { useSelector } from 'react-redux';
import { featureOverrideSelector, findFlag, useFeature } from '@/store/features';
import type { ActiveSubscriptionLevel } from '@/store/records/cash';
import type { RawLocation } from '@/store/records/catalog';
import { type RootState, store } from '@/store/store';
import { getDayIndex, getDayOfWeek, getDayOfWeekAt, weekFrom } from '../hours/weekdays';
import { capitalize } from '../labels';

type Plan = ActiveSubscriptionLevel;
type Hours = Pick<RawLocation, 'openDays'>;
type Rates = Pick<RawLocation, 'creditBackSchedule'> & Partial<Pick<RawLocation, 'location'>>;

/** When a location next pays credit back. `day` is absent when no day does. */
export type CashBackPeriod = {
  /** A fraction: 0.2 is 20 percent. */
  rate: number;
  day?: string;
  isToday: boolean;
  openThisWeek: boolean;
};

const noPeriod: CashBackPeriod = { rate: 0, isToday: false, openThisWeek: false };

const getPlan = () => store.getState().cash.activeSubscriptionLevel;

/** A plan that has run out, or could not be charged, earns nothing, whatever a restaurant pays. */
const earnsNothing = (plan: Plan | undefined) => plan?.isValid === false;

const ownRate = (plan: Plan | undefined) =>
  earnsNothing(plan) ? 0 : (plan?.creditBackPercentage ?? 0);

/** A location that doesn't tell its open days counts as open on all of them. */
export const isLocationOpenOnDayIndex = ({ openDays }: Hours, index: number | undefined) =>
  !openDays || (index !== undefined && openDays[index] === '1');

const isOpenOn = (location: Hours, day: string | undefined) =>
  isLocationOpenOnDayIndex(location, getDayIndex(day));

const scheduledRate = ({ creditBackSchedule }: Rates, day: string) =>
  creditBackSchedule?.[getDayIndex(day) ?? -1];

function getCreditBackRateForLocationForUser(location: Rates, day?: string, plan?: Plan): number {
  if (plan?.variableRateExcempt || earnsNothing(plan)) return ownRate(plan);
  return scheduledRate(location, day || getDayOfWeekAt(location)) ?? ownRate(plan);
}

export const getCreditBackRateForLocationOnDay = (location: Hours & Rates, day?: string): number =>
  isOpenOn(location, day) ? getCreditBackRateForLocationForUser(location, day, getPlan()) : 0;

/** The highest rate of the week, on open and closed days alike. */
export const getMaxCreditBackRateForLocation = (location: Rates | undefined): number =>
  Math.max(0, ...(location?.creditBackSchedule ?? []));

/** The given day's rate, or else the first day from today on that pays credit back. */
export function computeNextCashBackPeriod(
  location: (Hours & Rates) | undefined,
  plan?: Plan,
  day?: string,
): CashBackPeriod | undefined {
  if (!location) return undefined;
  const today = getDayOfWeekAt(location);
  for (const candidate of day ? [day] : weekFrom(today)) {
    const rate = getCreditBackRateForLocationForUser(location, candidate, plan);
    if (rate === 0 || !isOpenOn(location, candidate)) continue;
    const isToday = !day && candidate === today;
    return { rate, day: capitalize(candidate), isToday, openThisWeek: true };
  }
  return noPeriod;
}

/** The first day from today on that pays the minimum by the location's own schedule. */
export const getNextQualifyingDay = (
  location: Hours & Rates,
  minimumRate: number,
  today = getDayOfWeek(),
) =>
  weekFrom(today).find(
    (day) => isOpenOn(location, day) && (scheduledRate(location, day) ?? 0) >= minimumRate,
  );

export const filterLocationsByOpenDay = <L extends Hours>(locations: L[], day: string): L[] =>
  locations.filter((location) => isOpenOn(location, day));

/** Those that pay at least the rate on the day, or on any day of the week. */
export function filterLocationsByCreditBackRate<L extends Hours & Rates>(
  locations: L[],
  minimumRate: number,
  day?: string,
  { plan }: { plan?: Plan } = { plan: getPlan() },
): L[] {
  const days = day ? [day] : weekFrom('SUNDAY');
  const pays = (location: L) => (candidate: string) =>
    isOpenOn(location, candidate) &&
    getCreditBackRateForLocationForUser(location, candidate, plan) >= minimumRate;
  return locations.filter((location) => days.some(pays(location)));
}

/** A rate as the texts name it. Where rates follow the locations' schedules, it is the highest of them. */
export const rateLabel = (variableRateSupported: boolean, percent: number) =>
  variableRateSupported ? 'up to 25%' : `${percent}%`;

/** Stands before "back". A plan that earns nothing at present has no rate to name. */
export const earnedBack = (percent: number, variableRateSupported = false) =>
  percent === 0 ? 'cash' : rateLabel(variableRateSupported, percent);

const usePlan = () => useSelector(({ cash }: RootState) => cash.activeSubscriptionLevel);

/** Whether rates follow the locations' schedules, and the plan of a member who can have one. */
export function useCashRates() {
  const plan = usePlan();
  const { variableCreditback, membership } = useFeature();
  const currentPlan = membership.active ? plan : undefined;
  return {
    variableRateSupported: variableCreditback.active && !plan?.variableRateExcempt,
    currentPlan,
    /** What it pays now, in percent: 0 when it has run out. Absent without a plan. */
    planPercent: earnsNothing(currentPlan) ? 0 : currentPlan?.creditBackPercentLabel,
  };
}

/** The plan of a member who can have one, as the store has it now. */
export function getCurrentPlan(): Plan | undefined {
  const flags = featureOverrideSelector(store.getState());
  return findFlag(flags, 'enable_subscription').active ? getPlan() : undefined;
}

/** The rate at checkout, where the bill or the location may tell today's own. */
export function useCurrentPercentBack(currentRate?: number | null): number | undefined {
  const { variableRateSupported, currentPlan } = useCashRates();
  const planRate = currentPlan?.creditBackPercentage;
  return variableRateSupported && currentPlan?.isValid ? (currentRate ?? planRate) : planRate;
}

export function useDynamicCreditBackForLocation(location: Rates | undefined, day?: string): number {
  const { variableRateSupported, currentPlan } = useCashRates();
  if (!location) return 0;
  return variableRateSupported
    ? getCreditBackRateForLocationForUser(location, day, currentPlan)
    : ownRate(currentPlan);
}

export function useMaxCreditBackRateForLocation(location: Rates | undefined): number {
  const { variableRateSupported } = useCashRates();
  const plan = usePlan();
  if (!location) return 0;
  return variableRateSupported && !earnsNothing(plan)
    ? getMaxCreditBackRateForLocation(location)
    : ownRate(plan);
}

/** With one rate for all days, the period is today and bears the day's id. */
export function useNextCashBackPeriodForLocation(
  location: (Hours & Rates) | undefined,
  day?: string,
): CashBackPeriod | undefined {
  const { variableRateSupported } = useCashRates();
  const plan = usePlan();
  if (variableRateSupported) return computeNextCashBackPeriod(location, plan, day);
  return { rate: ownRate(plan), day: getDayOfWeek(), isToday: true, openThisWeek: true };
}
