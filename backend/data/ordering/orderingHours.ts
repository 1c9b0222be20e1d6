import { DateTime } from 'luxon';
import type { DayScheduleRecord } from '@/domain/hours/schedule';
import { daysOfWeek } from '@/domain/hours/weekdays';
import type { OrderMenuFeed } from '@/ordering/model/menuFeed';
import type { Place } from '../city';
import { weekOf } from '../hours';

/** Minutes. */
export const PREP_TIME = 20;

/** Noodle Republic offers takeout, but sends its guests to its own website for it. */
export const takesOrdersInApp = ({ record, brand }: Place) =>
  Boolean(record.pickup) && brand.slug !== 'noodle-republic';

const daily = (start: string, end: string): DayScheduleRecord[] =>
  daysOfWeek.map((day) => ({ day, time_ranges: [{ start, end }] }));

/** By brand: kitchens that cook on when the dining room has closed. */
const ownWeeks: Record<string, DayScheduleRecord[]> = {
  'olive-and-thyme': daily('00:00', '00:00'),
  'ember-pizza': daily('11:00', '02:00'),
};

export const orderingWeekOf = (place: Place) => ownWeeks[place.brand.slug] ?? weekOf(place);

export function orderingHoursOf(
  place: Place,
  time: number,
): Pick<OrderMenuFeed, 'schedules' | 'overrides'> {
  const behaviors = place.record.delivery ? ['TAKE_OUT', 'DELIVERY'] : ['TAKE_OUT'];
  // Whatever the date, Casa Marisol has its special day.
  const fiesta = {
    business_date: DateTime.fromMillis(time, { zone: place.city.timezone }).toFormat('yyyyMMdd'),
    dining_option_behavior: 'TAKE_OUT',
    description: 'Fiesta brunch',
    time_ranges: [{ start: '08:00', end: '15:00' }],
  };
  return {
    schedules: behaviors.map((behavior) => ({
      dining_option_behavior: behavior,
      day_periods: orderingWeekOf(place),
    })),
    overrides: place.brand.slug === 'casa-marisol' ? [fiesta] : [],
  };
}
