import { expect, test } from 'vitest';
import { isPromptDue, type PromptFacts } from './addCardPrompt';

const at = (time: string) => Date.parse(`2026-03-05T${time}Z`);
const usual: PromptFacts = {
  time: at('22:00:00'),
  isAppActive: true,
  hasEmail: true,
  isModalOpen: false,
  hasGooglePay: false,
  billsPaid: 3,
};

test.each<[string, Partial<PromptFacts>, boolean]>([
  ['never asked before', {}, true],
  ['asked twelve hours ago', { lastPromptAt: at('10:00:00') }, true],
  ['asked a second later than that', { lastPromptAt: at('10:00:01') }, false],
  ['a link five minutes ago', { lastLinkAt: at('21:55:00') }, true],
  ['a link a second later than that', { lastLinkAt: at('21:55:01') }, false],
  ['the app is put away', { isAppActive: false }, false],
  ['no e-mail address', { hasEmail: false }, false],
  ['a modal is open', { isModalOpen: true }, false],
  ['Google Pay has paid bills', { hasGooglePay: true }, false],
  ['Google Pay has paid none yet', { hasGooglePay: true, billsPaid: 0 }, true],
])('%s', (_, facts, isDue) => {
  expect(isPromptDue({ ...usual, ...facts })).toBe(isDue);
});
