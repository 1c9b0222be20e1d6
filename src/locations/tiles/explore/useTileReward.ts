import { percent } from '@/core/money';
import type { Location } from '@/domain/entities';
import { selectGroup, useSelector } from '@/domain/selectors';
import {
  getNextQualifyingDay,
  useCashRates,
  useNextCashBackPeriodForLocation,
} from '@/domain/wallet/creditBack';

export type RewardDay = {
  /** The day whose credit back shows, such as "MONDAY". */
  dayOfWeek?: string;
  /** Without a day: the next one that pays this rate, a fraction. */
  cashBackPercent?: number;
};

/** The amount of the group's first offer that counts at the location, but for the paid plan's. */
export const useOfferLabel = (location: Location) =>
  useSelector(
    (state) =>
      selectGroup(state, location.groupId)?.offers.find(
        ({ isPassOffer, eligibleLocations }) =>
          !isPassOffer && eligibleLocations?.includes(location.id),
      )?.amountLabel,
  );

/** What a member gets at a location: an offer's amount, else a line about the credit back. */
export function useTileReward(
  location: Location,
  { dayOfWeek, cashBackPercent }: RewardDay,
): { offer?: string; creditBack?: string } {
  const offer = useOfferLabel(location);
  const { variableRateSupported, planPercent } = useCashRates();
  const day =
    dayOfWeek ?? (cashBackPercent ? getNextQualifyingDay(location, cashBackPercent) : undefined);
  const period = useNextCashBackPeriodForLocation(location, day);

  if (offer !== undefined) return { offer };
  if (!variableRateSupported) {
    return planPercent ? { creditBack: `Earn Up To ${planPercent}% Back` } : {};
  }
  if (!period?.openThisWeek) return {};
  const when = period.isToday ? 'Today' : `on ${period.day}`;
  return { creditBack: `${percent(period.rate)}% Back ${when}` };
}
