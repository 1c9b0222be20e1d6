import { expect, test } from 'vitest';
import { walletSummary } from './walletSummary';

const empty = { cashBalance: 0, groupBalances: [0], creditBack: 0, variableRateSupported: false };
const plan = (isPaid: boolean, planPercent = 25) => ({ currentPlan: { isPaid }, planPercent });

test.each([
  ['two accounts', { groupBalances: [10, 0, 5] }, ['2 Balances', '$15.00', undefined]],
  ['one account', { groupBalances: [10] }, ['Wallet', '$10.00', undefined]],
  [
    'cash, accounts and credit back',
    { cashBalance: 0.1, groupBalances: [0.2, 1000], creditBack: 4 },
    ['Wallet', '$1,004.30', undefined],
  ],
  ['only credit back', { creditBack: 4 }, ['Wallet', '$4.00', '20% Back']],
  [
    'only a paid plan, whose rates change',
    { ...plan(true), variableRateSupported: true },
    ['Wallet', '$0.00', '25%+ Back'],
  ],
  ['only a plan that has run out', plan(true, 0), ['Wallet', '$0.00', undefined]],
  ['only a free plan', plan(false), undefined],
])('the tile of a member with %s', (_, wallet, words) => {
  const summary = walletSummary({ ...empty, ...wallet });
  expect(summary && [summary.label, summary.available, summary.rateLabel]).toEqual(words);
});
