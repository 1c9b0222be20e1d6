import { currentTime } from '@/core/clock';
import { once } from '@/domain/cachedSelector';
import type { OpeningMinutesDay } from '@/domain/detailedLocation/detailedLocation';

type Hours = { openingMinutes: OpeningMinutesDay[]; location: { timezone?: string } };

const DAY = 24 * 60;
/** From four in the morning on, yesterday's hours no longer count. */
const NIGHT_ENDS = 4 * 60;

const isOpenAt = (day: OpeningMinutesDay | undefined, minute: number) =>
  day?.timeRanges.some(
    ({ start, end }) => start <= minute && minute < (end < start ? end + DAY : end),
  ) ?? false;

/** Those that are open at this moment, each by its own time zone. */
export function filterOpenLocations<L extends Hours>(locations: L[]): L[] {
  const timeIn = once((zone: string) => currentTime(zone));
  return locations.filter(({ openingMinutes, location: { timezone } }) => {
    if (!timezone) return false;
    const time = timeIn(timezone);
    const minute = time.hour * 60 + time.minute;
    const today = time.weekday - 1;
    return (
      isOpenAt(openingMinutes[today], minute) ||
      (minute < NIGHT_ENDS && isOpenAt(openingMinutes[(today + 6) % 7], minute + DAY))
    );
  });
}

/** By the device's weekday, wherever the location lies. */
export const isLocationOpenToday = ({ openingMinutes }: Pick<Hours, 'openingMinutes'>): boolean =>
  (openingMinutes[currentTime().weekday - 1]?.timeRanges.length ?? 0) > 0;
