import type { DayId } from '@/domain/hours/weekdays';
import type { OpenAt } from '@/domain/search/searchConfig';

/** A part of the day starts out as today's. Without one the whole filter goes, its day too. */
export const chooseDayPart = (dayPart: OpenAt['dayPart'], today: DayId): OpenAt | undefined =>
  dayPart && { dayPart, day: today };

/** "Now" goes with no other day. */
export const chooseDay = (day: DayId, { dayPart }: OpenAt = {}): OpenAt =>
  dayPart && dayPart !== 'now' ? { dayPart, day } : { day };
