import { expect, test, vi } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import type { Coordinates } from './ruler';
import { useRelocation } from './useRelocation';

const newYork = { latitude: 40.73, longitude: -73.99 };
const brooklyn = { latitude: 40.68, longitude: -73.97 };
const chicago = { latitude: 41.88, longitude: -87.63 };

test.each<[string, (Coordinates | undefined)[], Coordinates[]]>([
  ['in the town of the last visit', [newYork, chicago], [chicago]],
  ['without a saved position', [undefined, newYork, brooklyn], [newYork]],
  ['where the member is', [newYork, brooklyn, newYork], []],
  ['and loses its position for a while', [newYork, undefined, newYork], []],
])('a map that opens %s', (_, [first, ...later], expected) => {
  const onRelocation = vi.fn();
  const hook = renderHook(
    ({ position }: { position?: Coordinates }) => useRelocation(position, onRelocation),
    { position: first },
  );
  for (const position of later) hook.render({ position });
  expect(onRelocation.mock.calls.flat()).toEqual(expected);
});
