import { DateTime } from 'luxon';
import { currentTime } from '@/core/clock';

/** Finishes a sentence such as "Offer expires ". Midnights count, not spans of 24 hours. */
export function getOfferDuration(date: string | Date | number): string {
  const end = typeof date === 'string' ? DateTime.fromISO(date) : DateTime.fromMillis(Number(date));
  if (!end.isValid) return 'soon';
  const days = end.startOf('day').diff(currentTime().startOf('day'), 'days').days;
  if (days < 1) return 'tonight';
  return days === 1 ? 'tomorrow' : `in ${days} days`;
}
