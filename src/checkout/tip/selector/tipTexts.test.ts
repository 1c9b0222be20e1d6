import { expect, test } from 'vitest';
import { presetShare, serviceChargeSentence } from './tipTexts';

test.each([
  [0.18, true, 'Is there an 18% service charge on your bill?'],
  [0.11, false, 'There is an 11% service charge on your bill'],
  [0.2, false, 'There is a 20% service charge on your bill'],
  [0.145, false, 'There is a 15% service charge on your bill'],
  [0.25, false, 'There is a service charge on your bill'],
  [undefined, true, 'Is there a service charge on your bill?'],
])('a service charge of %s', (percent, optional, sentence) => {
  expect(serviceChargeSentence({ percent, optional })).toBe(sentence);
});

test.each([
  [2, 10.01, '$2'],
  [1.6, 8, '20.00%'],
  [0, 8, '0%'],
  [1, 0, '0%'],
])('a preset of %d on a bill of %d is logged as %s', (value, bill, share) => {
  expect(presetShare({ label: '$2', value, default: false }, bill)).toBe(share);
});
