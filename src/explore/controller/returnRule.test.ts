import { expect, test } from 'vitest';
import { createReturnRule, type Situation } from './returnRule';

const calm: Situation = {
  status: 'active',
  timestamp: 1000,
  previousStateDuration: 0,
  locationEnabled: false,
  positionUpdatedAt: 1000,
};
const back = { previousStateDuration: 300_001 };
const allowed = { locationEnabled: true };
const stale = { positionUpdatedAt: 999 };

type Step = [Partial<Situation>, boolean] | 'arrival';

test.each<[string, Step[]]>([
  [
    'once after more than five minutes',
    [
      [back, true],
      [back, false],
    ],
  ],
  ['not after exactly five minutes', [[{ previousStateDuration: 300_000 }, false]]],
  [
    'only with a newer position',
    [
      [{ ...back, ...stale }, false],
      [back, true],
    ],
  ],
  [
    'for each change of the permission',
    [
      [allowed, true],
      [allowed, false],
      [{}, true],
    ],
  ],
  ['not for the return that brought a search', ['arrival', [back, false]]],
  [
    'not for the first permission after a route’s search, but for later ones',
    ['arrival', [{}, false], [allowed, false], [{}, true], [allowed, true]],
  ],
])('the map starts afresh %s', (_, steps) => {
  const rule = createReturnRule();
  for (const step of steps)
    if (step === 'arrival') rule.noteArrival(calm.timestamp);
    else expect(rule.isDue({ ...calm, ...step[0] })).toBe(step[1]);
});
