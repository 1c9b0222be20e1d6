import { DateTime } from 'luxon';
import { orderingIsAvailable, orderingIsAvailableNow } from '@/ordering/model/orderingHours';
import type { OrderHours } from '@/ordering/model/orderMenu';

export type PickupTerms = {
  timeZone: string;
  /** The minutes that the kitchen needs. */
  timeEstimation: number;
  openingHours: OrderHours;
  /** 0: only for the same day. */
  maxDaysOut?: number;
};

const USUAL_DAYS_OUT = 30;

/** What becomes of the time that the member selected. Without a `chosen` one it is "ASAP". */
export function pickupChoice(terms: PickupTerms, selected: Date | undefined, time: number) {
  const { timeZone: zone, timeEstimation, openingHours, maxDaysOut = USUAL_DAYS_OUT } = terms;
  const present = DateTime.fromMillis(time, { zone });
  const earliest = present.plus({ minutes: timeEstimation });
  const latest = maxDaysOut === 0 ? earliest.endOf('day') : earliest.plus({ days: maxDaysOut });
  const wanted = selected && DateTime.fromJSDate(selected, { zone });
  // The picker offers whole minutes, beginning with the one that is under way.
  const chosen = wanted && wanted >= earliest.startOf('minute') ? wanted : undefined;
  const isAsapPossible =
    orderingIsAvailableNow(zone, openingHours, time) && orderingIsAvailable(earliest, openingHours);
  return {
    earliest,
    latest,
    chosen,
    isPossible: chosen ? orderingIsAvailable(chosen, openingHours) : isAsapPossible,
    /** What the order keeps. */
    requested: chosen && chosen > present ? chosen.toJSDate() : undefined,
  };
}
