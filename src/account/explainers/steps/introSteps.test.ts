import { expect, test } from 'vitest';
import { introSteps } from './introSteps';

test.each([
  ['no plan', undefined, false, 'Earn 15% back'],
  ['a plan that earns nothing', 0, false, 'Earn cash back'],
  ['such a plan, where rates are variable', 0, true, 'Earn cash back'],
  ['variable rates, whatever the plan’s own', 5, true, 'Earn up to 25% back'],
])('the introduction’s promise with %s', (_, percent, variableRateSupported, promise) => {
  const steps = introSteps({ percent, variableRateSupported, isNewCheckout: false });
  expect(steps.at(-1)?.description).toContain(promise);
});
