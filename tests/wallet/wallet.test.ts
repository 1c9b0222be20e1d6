import { beforeEach, expect, test } from 'vitest';
import { toCents } from '@/core/money';
import { clearUserData } from '@/domain/member/clearUserData';
import { transformUser } from '@/domain/member/userRecord';
import { updateRewards } from '@/funds/cash/creditBackQuery';
import { store } from '@/store/store';
import { setUser } from '@/store/userSlice';
import { isCardInUse } from '@/wallet/paymentMethods/isCardInUse';
import { useCreditBackOffer, useWallet } from '@/wallet/useWallet';
import { cents } from '../../backend/books/ledger';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish } from '../inProcess';
import { screenWith, signInAs } from '../memberInProcess';

let backend: BackendControl;

beforeEach(async () => {
  backend = backendInProcess();
  await clearUserData();
});

async function memberOf(name: string) {
  const member = (await backend.state()).members[name];
  if (!member) throw new Error(`The backend has no member "${name}"`);
  return member;
}

async function openWallet(name: string) {
  await signInAs(backend, name);
  return screenWith(() => ({ ...useWallet(), creditBack: useCreditBackOffer() }))();
}

test.each(['ana', 'ben', 'finn', 'jack', 'kim'])(
  'the wallet of %s agrees with the books, and with the summary of the credit back',
  async (name) => {
    const { totalBalance, creditBack } = await openWallet(name);
    const summary = await finish(updateRewards());
    const { wallet } = await memberOf(name);
    const accounts = wallet.accounts.reduce((total, { balance }) => total + cents(balance), 0);

    expect(toCents(totalBalance)).toBe(
      cents(wallet.cash_balance) + accounts + toCents(summary.balance),
    );
    expect(creditBack?.expiresAt?.toISOString()).toBe(summary.balanceExpirationDate);
  },
);

test('amounts that are no binary fractions add up to the cent', async () => {
  const [first, second] = (await memberOf('ana')).wallet.accounts;
  const accounts = [
    { ...first, balance: 0.1 },
    { ...second, balance: '0.20' },
  ];
  await backend.change({ members: { ana: { wallet: { cash_balance: 1004.35, accounts } } } });
  expect(await openWallet('ana')).toMatchObject({
    houseAccountBalance: 0.3,
    formattedTotalBalance: '$1,017.00',
  });
});

test('the card that pays the plan is in use, also before the wallet has been read', async () => {
  store.dispatch(setUser(transformUser((await memberOf('cleo')).user)));
  await backend.fail({ path: '*/heartbeat', status: 500 });
  await expect(finish(isCardInUse(1030))).rejects.toThrow('We could not connect');
  await backend.mend();
  expect(await finish(isCardInUse(1030))).toBe(true);
  expect(await finish(isCardInUse(1031))).toBe(false);
});
