import { expect, test } from 'vitest';
import { money } from '@/core/money';
import type { MemberOffer } from '@/domain/entities';
import { type ReviewChoice, type ReviewedBill, reviewSteps, standingChoice } from './reviewChoice';

const offer = { id: 7 } as MemberOffer;
const bill: ReviewedBill = {
  validOffers: [offer],
  balanceAmountAvailable: money(20),
  balanceAmountNeeded: money(50),
  totalCardCharges: money(58),
  creditBackSupported: true,
};
const noOffer = { validOffers: [] };
const noBalance = { balanceAmountAvailable: money(0) };
const covered = { balanceAmountNeeded: money(0), totalCardCharges: money(0) };

type Case = [string, ReviewChoice, Partial<ReviewedBill> & { hasCards?: boolean }, string];

const shown = (balanceAsReward: boolean, ...[, choice, own]: Case) => {
  const steps = reviewSteps(
    choice,
    { ...bill, ...own },
    { balanceAsReward, hasCards: own.hasCards ?? true },
  );
  const { showBalanceSection, showPaymentSection, readyForPaymentButton } = steps;
  return [
    showBalanceSection && 'balance',
    showPaymentSection && 'card',
    readyForPaymentButton && 'button',
  ]
    .filter(Boolean)
    .join(' ');
};

test.each<Case>([
  ['nothing is chosen', {}, {}, ''],
  ['a reward is chosen', { reward: 7 }, {}, 'balance'],
  ['no reward is wanted', { reward: 'none' }, {}, 'balance'],
  ['no reward is valid', {}, noOffer, 'balance'],
  ['the balance is declined', { reward: 7, usesBalance: false }, {}, 'balance card button'],
  ['there is no balance', { reward: 7 }, noBalance, 'card button'],
  ['there is no card', { reward: 7 }, { ...noBalance, hasCards: false }, 'card'],
  [
    'the reward covers all, and needs no card',
    { reward: 7 },
    { ...covered, hasCards: false },
    'button',
  ],
  ['it is a business meal', {}, { isExpensing: true }, 'card button'],
])('with a question of its own for the balance, when %s', (...row) => {
  expect(shown(false, ...row)).toBe(row[3]);
});

test.each<Case>([
  ['nothing is chosen', {}, {}, ''],
  ['only the balance could be chosen', {}, noOffer, ''],
  ['there is nothing to choose', {}, { ...noOffer, ...noBalance }, 'card button'],
  ['a reward is chosen', { reward: 7 }, {}, 'card button'],
  ['the balance is chosen', { usesBalance: true }, {}, 'card button'],
])('with the balance among the rewards, when %s', (...row) => {
  expect(shown(true, ...row)).toBe(row[3]);
});

test('a reward that the bill has stopped taking is no longer chosen', () => {
  const choice = { reward: 7, usesBalance: true };
  expect(standingChoice(choice, { ...bill, appliedOffer: offer })).toBe(choice);
  expect(standingChoice(choice, bill)).toEqual({});
});
