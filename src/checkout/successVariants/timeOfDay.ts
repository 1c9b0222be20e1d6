/*
 * Picks the texts and the opening filter for the current hour. The hour is looked up in the
 * daytime spans, night serves when none of them holds it, and the day of the week is added to the
 * result.
 */
import { currentTime } from '@/core/clock';
import { getDayOfWeek } from '@/domain/hours/weekdays';
import type { OpenAt } from '@/domain/search/searchConfig';

type Suggestion = { title: string; subtitle: string; dayPart: OpenAt['dayPart'] };

/**
 * The spans join without a gap or overlap, as each includes its from and excludes its until: at 10
 * lunch is over and brunch applies.
 */
const daytime: (Suggestion & { from: number; until: number })[] = [
  {
    from: 6,
    until: 10,
    title: 'Lunch plans?',
    subtitle: 'Great spots nearby, your Cash Back is ready',
    dayPart: 'lunch',
  },
  {
    from: 10,
    until: 14,
    title: 'Ease into the afternoon',
    subtitle: 'Your Cash Back is ready for a coffee nearby',
    dayPart: 'brunch',
  },
  {
    from: 14,
    until: 17,
    title: 'Dinner plans?',
    subtitle: 'Your Cash Back is ready for tonight',
    dayPart: 'dinner',
  },
  {
    from: 17,
    until: 21,
    title: 'Keep the night going',
    subtitle: 'Your Cash Back is ready for your next round',
    dayPart: 'happy_hour',
  },
];

/**
 * Covers 21 to 5, which crosses midnight and so can't be one span with from below until.
 */
const night: Suggestion = {
  title: 'See you in the morning',
  subtitle: 'Your Cash Back is ready for coffee or breakfast',
  dayPart: 'breakfast',
};

/** What comes next for somebody who has paid at this hour of the device's clock. */
export function getTimeOfDayCarouselConfig() {
  const { hour } = currentTime();
  const { title, subtitle, dayPart } =
    daytime.find(({ from, until }) => hour >= from && hour < until) ?? night;
  return { title, subtitle, openAt: { dayPart, day: getDayOfWeek() } };
}
