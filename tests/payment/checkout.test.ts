import { act } from 'react';
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { usePayAttempt } from '@/checkout/review/usePayAttempt';
import { renderHook } from '@/core/hooks/renderHook';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { queryClient } from '@/core/queryCache';
import { required } from '@/core/wire';
import { startHeartbeat } from '@/domain/heartbeat';
import { clearUserData } from '@/domain/member/clearUserData';
import { transformUser } from '@/domain/member/userRecord';
import { selectLocation } from '@/domain/selectors';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { prefetchLocationRedemptionConfig } from '@/payment/bill/locationConfigQuery';
import { searchTickets } from '@/payment/bill/ticketSearch';
import { useTicketSearch } from '@/payment/bill/useTicketSearch';
import type { CheckoutConfig } from '@/payment/transaction/checkoutConfig';
import { type CheckoutTransaction, useTransaction } from '@/payment/transaction/useTransaction';
import { store } from '@/store/store';
import { Target } from '@/store/target';
import { setUser } from '@/store/userSlice';
import { builtInEnterprises } from '@/ui/enterprises/builtInEnterprises';
import { transformEnterprise } from '@/ui/enterprises/enterpriseRecord';
import type { BackendControl } from '../../backend/controlClient';
import type { Bill, BillCharge } from '../../backend/data/bills';
import type { Member } from '../../backend/data/members';
import { createRandom, type Random } from '../../backend/random';
import { backendInProcess, finish, pass, SMALL_CITY } from '../inProcess';
import { inApp } from '../memberInProcess';
import { readAtOnce } from '../readAtOnce';

const LUCIA = 10_001;
const MARISOL = 10_003;
const BASIL = 10_009;
const BILL = 1_000_101;
const SEARCH = '/api/v5/pos/tickets/query';
const QUERY_STATUS = '/api/v6/app/ticket_queries/*';

let backend: BackendControl;

beforeEach(async () => {
  backend = backendInProcess(SMALL_CITY);
  await clearUserData();
  permanentMMKVInstance.clearAll();
  queryClient.clear();
});

afterEach(Target.reloadTarget);

const run = <Result>(call: () => Promise<Result>) => act(() => finish(call()));
const wait = (milliseconds: number) => act(() => pass(milliseconds));
const heartbeat = () => run(() => startHeartbeat({ forceStale: false }));

async function signIn(own: object = {}) {
  const { ana } = (await backend.change({ members: { ana: own } })).members;
  store.dispatch(setUser(transformUser(ana.user)));
  await finish(Promise.all([startHeartbeat({ forceStale: true }), fetchAllCreditCards()]));
}

async function openCheckout(locationId: number, own: CheckoutConfig = {}) {
  await run(() => prefetchLocationRedemptionConfig(locationId));
  const groupSlug = selectLocation(store.getState(), locationId)?.getGroup()?.slug;
  const config = { locationId, groupSlug, paymentMethodId: 1010, ...own };
  return renderHook(useTransaction, config, inApp);
}

async function findBill(location_id: number, ticket_id: number) {
  const { signal } = new AbortController();
  return (await searchTickets({ location_id, ticket_id }, { isAsync: false, signal }))[0];
}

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
      await signIn({ wallet: { cash_balance: 25, accounts: [], subscription } });
      if (isStudent) becomeStudent();
      const ticket = await findBill(LUCIA, BILL);
      const choices = { ticket, selectedOfferId: 501, additionalTipAmount: 8 };
      const { latest } = await openCheckout(LUCIA, choices);
      expect(await payAndCompare(latest(), 'the example')).toEqual(moved);

      await heartbeat();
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
      queryClient.clear();
      Target.reloadTarget();
      await signIn({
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
    await signIn({ flags: { 'variable-percent-back': 'treatment' } });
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

describe('a checkout', () => {
  const searches = async () => (await backend.requests(SEARCH)).length;

  async function watchBill(id = BILL) {
    await signIn({ flags: { enable_async_payments: false } });
    const checkout = await openCheckout(LUCIA, { ticket: await findBill(LUCIA, id) });
    checkout.latest().subscribeToTicket();
    return checkout;
  }

  test('follows its bill every ten seconds, through failures, until others have paid it', async () => {
    const { latest } = await watchBill();
    latest().subscribeToTicket();
    await backend.fail({ path: SEARCH, status: 500, times: 1 });
    await backend.change({ bills: { [BILL]: { paid: 2000 } } });
    await wait(21_000);
    expect([await searches(), latest().ticket?.billRemaining.value]).toEqual([3, 30]);

    await backend.change({ bills: { [BILL]: { isClosed: true } } });
    await wait(30_000);
    expect([await searches(), latest().ticket]).toEqual([4, undefined]);
  });

  test('stops asking when it goes away', async () => {
    (await watchBill()).unmount();
    await wait(11_000);
    expect(await searches()).toBe(1);
  });

  test('doesn’t get back a bill that was dropped while it was read', async () => {
    const { latest } = await watchBill();
    await backend.fail({ path: SEARCH, delay: 3000 });
    await wait(11_000);
    act(() => latest().destroyTicket());
    await wait(5000);
    expect(latest().ticket).toBeUndefined();
  });

  test('keeps the bill that it is paying, though a late refresh finds it closed', async () => {
    const { latest } = await watchBill();
    await backend.fail({ path: SEARCH, delay: 3000 });
    await wait(11_000);
    latest().unsubscribeToTicket();
    await run(() => readAtOnce(latest().executeTransaction()));
    await wait(5000);
    expect((await backend.requests(SEARCH)).at(-1)?.status).toBe(400);
    expect(latest().ticket).toBeDefined();
  });

  describe('on its review page', () => {
    const stay = () => {};

    async function openReview(own: Partial<Parameters<typeof usePayAttempt>[0]> = {}) {
      await signIn({ flags: { enable_async_payments: false } });
      await run(() => prefetchLocationRedemptionConfig(LUCIA));
      const ticket = await findBill(LUCIA, BILL);
      return (config: CheckoutConfig = {}) =>
        renderHook(
          (choices: CheckoutConfig) => {
            const transaction = useTransaction(choices);
            const ways = { closeModal: stay, goBack: stay, goToPage: stay };
            const page = { transaction, isActive: true, ...ways, ...own };
            const options = { openCardList: stay, scrollToOffers: stay };
            return { transaction, ...usePayAttempt(page, options) };
          },
          { locationId: LUCIA, paymentMethodId: 1010, ticket, ...config },
          inApp,
        ).latest;
    }

    test.each([
      ['a part of it', { paid: 2000 }, { left: 30, closed: false }],
      ['all of it', { isClosed: true }, { left: undefined, closed: true }],
    ])('shows what is left after a refusal, when others have paid %s', async (_, change, shown) => {
      const latest = (await openReview())();
      await backend.change({ bills: { [BILL]: change } });
      await run(() => latest().attemptPayment(latest().transaction.paymentMethod));
      await wait(1000);
      const { ticket, closed } = latest().transaction;
      expect({ left: ticket?.billRemaining.value, closed }).toEqual(shown);
    });

    /** "$12.35" of credit back become "$2.35". */
    const spendCreditBack = ({ offers }: Member) => ({
      offers: offers.map((offer) =>
        offer.type === 'earned_bonus'
          ? { ...offer, claim_details: { ...offer.claim_details, balance: '2.35' } }
          : offer,
      ),
    });

    test.each<[string, (ana: Member) => object, CheckoutConfig, number]>([
      ['the balance', () => ({ wallet: { cash_balance: 5, accounts: [] } }), {}, 4500],
      [
        'a part of the credit back',
        spendCreditBack,
        { selectedOfferId: 502, ignoreBalance: true },
        4765,
      ],
    ])(
      'takes no more than it shows, when another phone has spent %s',
      async (_, spend, choices, due) => {
        const open = await openReview();
        const groupSlug = selectLocation(store.getState(), LUCIA)?.getGroup()?.slug;
        const latest = open({ groupSlug, ...choices });
        const ana = async () => required((await backend.state()).members.ana);
        const pay = () => run(() => latest().attemptPayment(latest().transaction.paymentMethod));
        await backend.change({ members: { ana: spend(await ana()) } });
        await pay();
        expect((await ana()).ledger.charges).toEqual([]);
        expect(latest().transaction.totalCardCharges.intValue).toBe(due);
        await pay();
        expect((await ana()).ledger.charges).toMatchObject([{ cents: due }]);
      },
    );

    test('shows at once what is left, when it goes on after a restart', async () => {
      const open = await openReview({ asyncRedemptionError: [] });
      await backend.change({ bills: { [BILL]: { paid: 2000 } } });
      const latest = open();
      await wait(1000);
      expect(latest().transaction.ticket?.billRemaining.value).toBe(30);
    });
  });

  test('keeps its bill, and isn’t drawn again, when a refresh brings nothing new', async () => {
    const { latest } = await watchBill();
    await wait(1000);
    const before = latest();
    await wait(10_000);
    expect(await searches()).toBe(2);
    expect(latest()).toBe(before);
  });

  describe('that is split', () => {
    /** The contribution, what the bill's amounts add up to, and whether the two belong together. */
    const standing = ({
      partialContribution,
      ticket,
      isChangingContribution,
    }: CheckoutTransaction) => [
      partialContribution,
      ticket?.currentTransaction.totalAmount.value,
      isChangingContribution ? 'loading' : 'settled',
    ];

    async function splitBill(amount: number) {
      const { latest } = await watchBill();
      await run(() => latest().changeContribution(amount));
      const change = (next?: number) => act(() => void latest().changeContribution(next));
      return { latest, change };
    }

    test('starts with all that is open, without asking the register', async () => {
      const { latest } = await splitBill(50);
      expect([await searches(), ...standing(latest())]).toEqual([1, 50, 50, 'settled']);
    });

    test('has the amounts of the newest part, though an older answer comes later', async () => {
      const { latest, change } = await splitBill(50);
      await backend.fail({ path: SEARCH, delay: 3000, times: 1 });
      change(12.5);
      await wait(100);
      change(25);
      await wait(5000);
      expect(standing(latest())).toEqual([25, 25, 'settled']);
    });

    test('waits for its own answer, also past the time of a refresh', async () => {
      const { latest, change } = await splitBill(20);
      await backend.fail({ path: SEARCH, delay: 15_000, times: 1 });
      change(undefined);
      await wait(12_000);
      expect(standing(latest())).toEqual([undefined, 20, 'loading']);
      await wait(4000);
      expect(standing(latest())).toEqual([undefined, 50, 'settled']);
    });

    test.each([
      ['fails', { status: 500 }],
      ['never answers', { answer: 'none' as const }],
      ['answers too late', { delay: 31_000 }],
      ['has no such bill', { status: 200, body: [] }],
    ])('gets its last good part back when the register %s', async (_, fault) => {
      const { latest, change } = await splitBill(20);
      await backend.fail({ path: SEARCH, ...fault });
      change(30);
      change(undefined);
      await wait(35_000);
      expect(standing(latest())).toEqual([20, 20, 'settled']);
    });

    test.each<[string, number | undefined, number, number]>([
      ['chosen for the whole bill', 0.15, 36, 9],
      ['typed', undefined, 36, 36],
    ])('follows with a tip that is a percentage: one %s', async (_, share, whole, part) => {
      const { latest } = await watchBill(BILL + 2);
      act(() => latest().setTipAmount(whole, share));
      const tips = [];
      for (const amount of [329.5, 82.38, undefined]) {
        await run(() => latest().changeContribution(amount));
        tips.push(latest().tipAmount);
      }
      expect(tips).toEqual([whole, part, whole]);
    });

    test('has a tip of the same part when that was chosen for a part, and the usual one as a whole', async () => {
      const { latest } = await watchBill(BILL + 2);
      await run(() => latest().changeContribution(100));
      act(() => latest().setTipAmount(15, 0.15));
      await run(() => latest().changeContribution(20));
      expect(latest().tipAmount).toBe(3);
      await run(() => latest().changeContribution(undefined));
      expect(latest().tipAmount).toBe(36);
    });

    test('never pays more than others have left', async () => {
      const { latest } = await splitBill(40);
      await backend.change({ bills: { [BILL]: { paid: 2000 } } });
      await wait(11_000);
      expect(standing(latest())).toEqual([30, 30, 'settled']);
    });

    test('doesn’t hand its part on to the next bill', async () => {
      const { latest, change } = await splitBill(20);
      const next = await findBill(LUCIA, BILL);
      await backend.fail({ path: SEARCH, status: 500, delay: 1000 });
      change(undefined);
      if (next) act(() => latest().openTicket(next));
      await wait(2000);
      expect(standing(latest())).toEqual([undefined, 50, 'settled']);
    });
  });

  test('leaves the gratuity of a register’s bill alone', async () => {
    await signIn();
    const ticket = await findBill(LUCIA, BILL + 2);
    const { latest } = await openCheckout(LUCIA, { ticket });
    const { autoGratuity, updateAutoGratuity } = latest();
    if (autoGratuity) act(() => updateAutoGratuity({ ...autoGratuity, displayCharge: false }));
    expect(latest().totalCardCharges.subtract(latest().overspendAmount).value).toBe(43.2);
  });

  test('keeps its offer when none is given, and charges the card that it is handed', async () => {
    const { latest } = await watchBill();
    act(() => latest().setOffer({ id: 501 }));
    act(() => latest().setOffer());
    act(() => latest().setIgnoreBalance(true));
    await run(() => readAtOnce(latest().executeTransaction({ id: 1011 })));
    const charges = (await backend.state()).members.ana?.ledger.charges;
    expect(charges).toMatchObject([{ cardId: 1011, cents: 4000 }]);
  });

  test('needs no location to start with', async () => {
    await signIn();
    const { latest } = renderHook(useTransaction, undefined, inApp);
    expect(latest()).toMatchObject({ provider: undefined, isPOSEnabled: false });
  });
});

describe('a location’s payment configuration', () => {
  const PATH = '/api/v6/app/locations/*/payment';
  const read = () => finish(prefetchLocationRedemptionConfig(LUCIA));
  const reads = async () => (await backend.requests(PATH)).length;

  test('is tried four times, and is fresh for half a minute', async () => {
    await backend.fail({ path: PATH, status: 500, times: 7 });
    await expect(read()).rejects.toThrow('500');
    expect(await read()).toBe(await read());
    expect(await reads()).toBe(8);
  });

  test('is given up after 90 seconds, and a request that hangs blocks no later read', async () => {
    await backend.fail({ path: PATH, answer: 'none', times: 1 });
    await expect(read()).rejects.toMatchObject({ type: 'connection_timeout' });
    expect((await read())?.providers).toHaveLength(2);
  });
});

describe('a search for a bill', () => {
  const byNumber = (ticket_number: string) => ({ location_id: LUCIA, ticket_number });

  async function openSearch(isAsync: boolean) {
    await signIn({ flags: { enable_async_payments: isAsync } });
    await backend.change({ steps: { search: ['pending', 'processing'] } });
    return renderHook(useTicketSearch, undefined, inApp);
  }

  test.each([false, true])('gives way to a newer one (with a key: %s)', async (isAsync) => {
    const { latest } = await openSearch(isAsync);
    await backend.fail({ path: '*/ticket*', times: 1, delay: 1000 });
    await backend.fail({ path: '*/ticket*', times: 1, delay: 3000 });
    const search = (number: string) => latest().queryForTickets(byNumber(number));
    await act(async () => {
      const first = search('417').catch(({ name }) => name);
      await pass(250);
      search('420');
      expect(await first).toBe('AbortError');
    });
    await wait(2000);
    expect(latest()).toMatchObject({ loading: true, tickets: [] });
    await wait(6000);
    expect(latest()).toMatchObject({
      loading: false,
      tickets: [{ name: 'Seat 1' }, { name: 'Seat 2' }],
    });
  });

  const errors = [{ message: 'The register is off.', headline: 'Oh', error_type: 'pos_offline' }];

  test.each([
    ['outlasts a lost connection', { answer: 'cut off' as const }, [{ ticketCode: '417' }]],
    [
      'fails in the server’s words',
      { status: 422, body: { status: 'failure', operation_id: 1, errors } },
      { message: 'The register is off.', title: 'Oh', type: 'pos_offline' },
    ],
    ['fails when its key is unknown', { status: 404 }, { response: { status: 404 } }],
  ])('%s', async (_, fault, expected) => {
    const { latest } = await openSearch(true);
    await backend.fail({ path: QUERY_STATUS, times: 2, ...fault });
    const search = () => latest().queryForTickets(byNumber('417'));
    expect(await run(() => search().catch((failure) => failure))).toMatchObject(expected);
  });

  test('ends with its owner', async () => {
    const { latest, unmount } = await openSearch(true);
    const search = () => latest().queryForTickets(byNumber('417'));
    act(() => void search().catch(() => {}));
    await wait(1000);
    unmount();
    await wait(5000);
    expect(await backend.requests(QUERY_STATUS)).toHaveLength(1);
  });
});
