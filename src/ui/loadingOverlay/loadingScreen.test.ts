/*
 * Checks which loading picture is picked at the edges of its days. Both ranges contain 20 March,
 * so the third case expects id 0, the earlier in the list; a time outside both ranges gives
 * undefined.
 */
import { afterEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { getActiveScreen, toLoadingScreen } from './loadingScreen';

const screens = [
  ['spring', '2025-03-01', '2025-03-20'],
  ['easter', '2025-03-20', '2025-04-02'],
].map(([path = '', start_date = '', end_date = ''], id) =>
  toLoadingScreen({ id, min_duration: 0, start_date, end_date, screen_image_path: path }),
);

afterEach(() => setClock());

test.each([
  ['2025-02-28T23:59:59', undefined],
  ['2025-03-01T00:00:00', 0],
  ['2025-03-20T23:59:59', 0],
  ['2025-03-21T00:00:00', 1],
  ['2025-04-03T00:00:00', undefined],
])('at %s the picture is %s', (time, id) => {
  setClock(time);
  expect(getActiveScreen(screens)?.id).toBe(id);
});
