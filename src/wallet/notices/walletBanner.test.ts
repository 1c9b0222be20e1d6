import { expect, test } from 'vitest';
import { chooseBanner, type WalletFacts } from './walletBanner';

const option = (id: number, bonusAmount: number) => ({
  id,
  payAmount: 1000,
  creditAmount: 1000 + bonusAmount,
  bonusAmount,
  bonus: bonusAmount / 10,
  previousCreditAmount: null,
});
const group = {
  name: 'Nonna',
  balance: 29.99,
  isSelling: true,
  creditOptions: [option(7, 100), option(8, 200)],
};
const online = { isConnected: true, isInternetReachable: true, details: null };
const low: WalletFacts = { network: online, hasCard: true, groups: [group], cashBalance: 0 };
const network = (own: Partial<WalletFacts['network']>) => ({ network: { ...online, ...own } });

test.each<[string, Partial<WalletFacts>, string | undefined]>([
  [
    'a slow network comes before an unreachable one',
    network({ isInternetReachable: false, details: { cellularGeneration: '3g' } }),
    'slowNetwork',
  ],
  ['4g is quick enough', network({ details: { cellularGeneration: '4g' } }), 'lowBalance'],
  ['no first report yet', network({ isConnected: null, isInternetReachable: null }), 'offline'],
  ['connected, and not yet probed', network({ isInternetReachable: null }), 'lowBalance'],
  [
    'no internet comes before no card',
    { ...network({ isInternetReachable: false }), hasCard: false },
    'offline',
  ],
  ['no card comes before a low balance', { hasCard: false }, 'noCard'],
  ['a balance of exactly 30', { groups: [{ ...group, balance: 30 }] }, undefined],
  ['two groups', { groups: [group, group] }, undefined],
  ['a group that sells nothing now', { groups: [{ ...group, isSelling: false }] }, undefined],
  ['a group without options', { groups: [{ ...group, creditOptions: [] }] }, undefined],
  ['a cent of cash', { cashBalance: 0.01 }, undefined],
])('%s', (_, facts, kind) => {
  expect(chooseBanner({ ...low, ...facts })?.kind).toBe(kind);
});

test.each([
  ['Nonna', 100, 'Pay $1000, Get $1100 ($100 Bonus)'],
  ['Nonna', 0, 'Add funds to top up your account'],
  ['Vyn Auckland', 0, 'Add funds to support small'],
])('%s offers its own first option, with a bonus of %d', (name, bonus, text) => {
  const groups = [{ ...group, name, creditOptions: [option(7, bonus), option(8, 200)] }];
  expect(chooseBanner({ ...low, groups })).toMatchObject({ text, option: { id: 7 } });
});
