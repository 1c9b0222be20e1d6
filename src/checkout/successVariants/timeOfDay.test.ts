/*
 * Tries the hours around which one suggestion gives way to the next.
 */
import { afterEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { getTimeOfDayCarouselConfig } from './timeOfDay';

afterEach(() => setClock());

test.each([
  ['05:59', 'breakfast'],
  ['06:00', 'lunch'],
  ['09:59', 'lunch'],
  ['10:00', 'brunch'],
  ['14:00', 'dinner'],
  ['17:00', 'happy_hour'],
  ['20:59', 'happy_hour'],
  ['21:00', 'breakfast'],
])('at %s the next stop is for %s', (time, dayPart) => {
  // The date stays on one Monday, so just the time changes between cases.
  setClock(`2026-03-02T${time}:00`);
  expect(getTimeOfDayCarouselConfig().openAt).toEqual({ dayPart, day: 'MONDAY' });
});
