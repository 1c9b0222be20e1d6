import { expect, test } from 'vitest';
import { referralQuestions } from './referralQuestions';

test.each([
  ['without a reward', false, false, 2, '$50 or more'],
  ['with a reward', true, false, 4, 'Savora Cash Back'],
  ['in the Tolvo edition', true, true, 4, 'Reward Balance'],
])('the referral questions %s', (_, getsKickback, isTolvo, count, lastAnswer) => {
  const programme = { appName: 'Savora', referredMinSpend: '$50', getsKickback, isTolvo };
  const questions = referralQuestions(programme);
  expect(questions).toHaveLength(count);
  expect(questions.at(-1)?.answer.join()).toContain(lastAnswer);
});
