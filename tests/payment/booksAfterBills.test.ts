import { act } from 'react';
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { queryClient } from '@/core/queryCache';
import { startHeartbeat } from '@/domain/heartbeat';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { Target } from '@/store/target';
import { builtInEnterprises } from '@/ui/enterprises/builtInEnterprises';
import { transformEnterprise } from '@/ui/enterprises/enterpriseRecord';
import type { BackendControl } from '../../backend/controlClient';
import type { Bill, BillCharge } from '../../backend/data/bills';
import { createRandom, type Random } from '../../backend/random';
import { backendInProcess, SMALL_CITY } from '../inProcess';
import { run } from '../memberInProcess';
import { readAtOnce } from '../readAtOnce';
import { BILL, findBill, LUCIA, openCheckout, signInToPay } from './checkoutInProcess';

const MARISOL = 10_003;
const BASIL = 10_009;

let backend: BackendControl;

beforeEach(() => {
  backend = backendInProcess(SMALL_CITY);
});

afterEach(Target.reloadTarget);

describe('the app’s split and the backend’s books', () => {
  const sum = (amounts: unknown[]) =>
    amounts.reduce<number>((total, amount) => total + Math.round(Number(amount ?? 0) * 100), 0);

  async function books() {
    const { ana } = (await backend.state()).members;
    if (!ana) throw new Error('Ana is missing');
    const { wallet, offers, ledger } = ana;
    return {
      card: ledger.charges.reduce((total, { cents }) => total + cents, 0),
      balance: sum([wallet.cash_balance, ...wallet.accounts.map(({ balance }) => balance)]),
      creditBack: sum([offers.find(({ type }) => type === 'earned_bonus')?.claim_details?.balance]),
      savings: sum([wallet.total_savings]),
    };
  }

  /** Pays, and expects the books to move by what the checkout showed. */
  async function payAndCompare(shown: CheckoutTransaction, name: string) {
    const before = await books();
    const response = await run(() => readAtOnce(shown.executeTransaction()));
    const after = await books();
    const earned = shown.creditBackEarned.intValue;
    const spent = shown.appliedOffer?.type === 'earned_bonus' ? shown.offerAmountUsed.intValue : 0;
    expect(after, name).toEqual({
      card: before.card + shown.totalCardCharges.intValue,
      balance: before.balance - shown.balanceAmountUsed.intValue,
      creditBack: before.creditBack + earned - spent,
      savings: before.savings + shown.accountAmountUsed.subtract(shown.balanceAmountUsed).intValue,
    });
    expect(sum([response?.creditBackEarned]), name).toBe(earned);
    return { card: after.card - before.card, balance: before.balance - after.balance, earned };
  }

  function becomeStudent() {
    const edition = builtInEnterprises.enterprises.find((one) => one.discount_percent > 0);
    queryClient.setQueryData(['enterprises'], edition && transformEnterprise(edition));
    Target.current = 'tolvo';
  }

  test.each([
    ['without a discount', false, { card: 2300, balance: 2500, earned: 150 }],
    ['with one', true, { card: 1500, balance: 2500, earned: 70 }],
  ])(
    'a bill of 50 with an offer of 10, a balance of 25 and a tip of 8, %s',
    async (_, isStudent, moved) => {
      const subscription = { credit_back_percent: 0.1 };
      await signInToPay(backend, { wallet: { cash_balance: 25, accounts: [], subscription } });
      if (isStudent) becomeStudent();
      const ticket = await findBill(LUCIA, BILL);
      const choices = { ticket, selectedOfferId: 501, additionalTipAmount: 8 };
      const { latest } = await openCheckout(LUCIA, choices);
      expect(await payAndCompare(latest(), 'the example')).toEqual(moved);

      await run(() => startHeartbeat({ forceStale: false }));
      expect(latest().balanceAmountAvailable.value).toBe(0);
      expect(latest().offers.map(({ id }) => id)).toEqual([502]);
    },
  );

  function randomBill(random: Random, locationId: number): Partial<Bill> {
    const lines = Array.from({ length: random.integer(1, 6) }, (_, index) => ({
      name: `Dish ${index}`,
      cents: random.integer(150, 4999),
      quantity: random.integer(1, 3),
      modifiers: [{ name: 'Side', cents: random.integer(-100, 300) }],
    }));
    const charges = (['gratuity', 'corkage_fee'] as const).flatMap((type): BillCharge[] =>
      random.chance(0.4)
        ? [{ type, label: type, cents: random.integer(1, 3000), byCard: random.chance(0.6) }]
        : [],
    );
    return { locationId, lines, charges, paid: random.pick([0, 0, 25]) };
  }

  const SEEDS = 240;

  test(`agree on ${SEEDS} random bills`, { timeout: 900_000 }, async () => {
    const seen = new Set<string>();
    for (let seed = 0; seed < SEEDS; seed++) {
      const random = createRandom(`bill ${seed}`);
      const amount = (most: number) => random.integer(0, most * 100) / 100;
      const locationId = random.pick([LUCIA, 10_002, 10_004, 10_007, MARISOL, BASIL]);
      await backend.reset();
      await backend.change({
        bills: { 1: randomBill(random, locationId) },
        creditBackRates: { [locationId]: random.pick([0, 0.07, 0.075, 0.125, 0.28]) },
      });
      Target.reloadTarget();
      await signInToPay(backend, {
        flags: {
          enable_async_payments: random.chance(0.5),
          'variable-percent-back': random.pick(['treatment', 'control']),
        },
        wallet: {
          cash_balance: amount(random.pick([0, 30, 300])),
          subscription: {
            subscription_type: random.pick(['freemium', 'standard_membership']),
            credit_back_percent: random.pick([0.05, '0.07', 0.14]),
          },
        },
      });
      if (random.chance(0.3)) becomeStudent();

      const { latest, unmount } = await openCheckout(locationId, {
        additionalTipAmount: random.pick([undefined, amount(20)]),
        ignoreBalance: random.chance(0.2),
        ignoreSavings: random.chance(0.1),
      });
      if (latest().isPOSEnabled) {
        const ticket = await findBill(locationId, 1);
        const part = ticket?.billRemaining.multiply(random.between(0.1, 1)).value;
        act(() => latest().setTicket(ticket));
        if (random.chance(0.4)) act(() => latest().setPartialPayment(part));
        await run(latest().reloadTicket);
      } else {
        act(() => void latest().openLegacyTicket(1 + amount(200)));
        const { autoGratuity, updateAutoGratuity } = latest();
        if (autoGratuity)
          act(() => updateAutoGratuity({ ...autoGratuity, displayCharge: random.chance(0.7) }));
      }
      act(() => latest().setOffer(random.pick([null, ...latest().validOffers])));

      const shown = latest();
      const moved = await payAndCompare(shown, `seed ${seed}`);
      const kinds = {
        [`offer ${shown.appliedOffer?.type}`]: shown.appliedOffer,
        discount: shown.discounts.length,
        'balance and overspend': moved.balance && shown.isOverspending,
        'part with a charge': shown.partialContribution && shown.totalServiceCharges.value,
        'no card': moved.card === 0,
      };
      for (const [kind, applies] of Object.entries(kinds)) if (applies) seen.add(kind);
      unmount();
    }
    expect([...seen].sort(), 'the bills are of every kind').toEqual([
      'balance and overspend',
      'discount',
      'no card',
      'offer earned_bonus',
      'offer first_visit_offer',
      'offer onboarding',
      'part with a charge',
    ]);
  });

  test('a rate that has changed since it was shown is refused', async () => {
    await signInToPay(backend, { flags: { 'variable-percent-back': 'treatment' } });
    const { latest } = await openCheckout(LUCIA, { ticket: await findBill(LUCIA, BILL) });
    await backend.change({ creditBackRates: { [LUCIA]: 0.01 } });
    await expect(run(() => readAtOnce(latest().executeTransaction()))).rejects.toMatchObject({
      type: 'credit_back_mismatch',
    });
    await run(latest().reloadTicket);
    expect(latest().currentCreditBackPercentLabel).toBe(1);
    expect(await run(() => readAtOnce(latest().executeTransaction()))).toMatchObject({
      success: true,
    });
  });
});
