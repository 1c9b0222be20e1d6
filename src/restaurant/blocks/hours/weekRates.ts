import type { Location } from '@/domain/entities';
import { isLocationOpenOnDayIndex } from '@/domain/wallet/creditBack';
import { DEFAULT_CREDIT_BACK_RATE } from '@/restaurant/boostedRate';

export type DayRate = { name: string; rate: number; isOpen: boolean };

const names = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

/** What each day earns, Sunday first. A location that is marked as never open hasn't told its days. */
export const weekRates = (
  location: Pick<Location, 'openDays' | 'creditBackSchedule'>,
  planRate = DEFAULT_CREDIT_BACK_RATE,
): DayRate[] =>
  names.map((name, index) => ({
    name,
    rate: location.creditBackSchedule?.[index] ?? planRate,
    isOpen: !location.openDays?.includes('1') || isLocationOpenOnDayIndex(location, index),
  }));
