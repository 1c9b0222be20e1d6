import { act } from 'react';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { usePayAttempt } from '@/checkout/review/usePayAttempt';
import { renderHook } from '@/core/hooks/renderHook';
import { required } from '@/core/wire';
import { selectLocation } from '@/domain/selectors';
import { prefetchLocationRedemptionConfig } from '@/payment/bill/locationConfigQuery';
import type { CheckoutConfig } from '@/payment/transaction/checkoutConfig';
import { type CheckoutTransaction, useTransaction } from '@/payment/transaction/useTransaction';
import { store } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import type { Member } from '../../backend/data/members';
import { backendInProcess, SMALL_CITY } from '../inProcess';
import { inApp, run, wait } from '../memberInProcess';
import { readAtOnce } from '../readAtOnce';
import { BILL, findBill, LUCIA, openCheckout, signInToPay } from './checkoutInProcess';

const SEARCH = '/api/v5/pos/tickets/query';

let backend: BackendControl;

beforeEach(() => {
  backend = backendInProcess(SMALL_CITY);
});

describe('a checkout', () => {
  const searches = async () => (await backend.requests(SEARCH)).length;

  async function watchBill(id = BILL) {
    await signInToPay(backend, { flags: { enable_async_payments: false } });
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

  test('lets another bill be paid while the end of a payment isn’t known, and doesn’t take it for that one', async () => {
    const { latest } = await watchBill();
    const { lock } = latest();
    let page: AbortSignal | undefined;
    let tabPage: AbortSignal | undefined;
    lock.hold((signal) => {
      page = signal;
      return new Promise(() => {});
    });
    await backend.change({ bills: { [BILL]: { paid: 2000 } } });
    await wait(11_000);
    expect([latest().ticket?.billRemaining.value, latest().lock === lock]).toEqual([30, true]);
    act(() => latest().destroyTicket());
    expect([latest().lock === lock, page?.aborted], 'they hear of it here').toEqual([true, false]);
    expect(latest().tabLock.state.get(), 'a tab can be opened').toBe('free');
    latest().tabLock.hold((signal) => {
      tabPage = signal;
      return new Promise(() => {});
    });

    const other = required(await findBill(LUCIA, BILL + 1));
    act(() => latest().openTicket(other));
    expect([latest().lock.state.get(), page?.aborted, tabPage?.aborted]).toEqual([
      'free',
      true,
      true,
    ]);

    latest().lock.hold(() => new Promise(() => {}));
    act(() => latest().destroyTicket());
    act(() => latest().setLocation());
    expect(latest().lock.state.get(), 'at another restaurant').toBe('free');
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
      await signInToPay(backend, { flags: { enable_async_payments: false } });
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

    const BLUE_HERON = 10_019;
    const feast = { name: 'Feast', cents: 10_000 };
    const oysters = (cents: number) => ({ name: 'Oysters', cents, offerId: 503 });
    const gratuity = { type: 'gratuity', label: 'Gratuity', cents: 1800, byCard: true };

    test.each([
      ['others pay theirs', LUCIA, { lines: [feast], charges: [gratuity] }, {}, { paid: 5000 }],
      [
        'a dish is corrected that an offer pays',
        BLUE_HERON,
        { lines: [feast, oysters(3600)], openMinutes: 30 },
        { selectedOfferId: 503, ignoreBalance: true },
        { lines: [feast, oysters(1000)] },
      ],
    ])(
      'takes no more for a part than it shows, when %s',
      async (_, locationId, bill, choices, change) => {
        vi.setSystemTime('2026-03-02T18:05:00-05:00');
        const ana = async () => required((await backend.state()).members.ana);
        const open = await openReview();
        await run(() => prefetchLocationRedemptionConfig(locationId));
        await backend.change({ bills: { 1: { locationId, ...bill } } });
        const ticket = required(await findBill(locationId, 1));
        const groupSlug = selectLocation(store.getState(), locationId)?.getGroup()?.slug;
        const latest = open({ locationId, groupSlug, ticket, ...choices });
        await run(() => latest().transaction.changeContribution(60));
        const pay = () => run(() => latest().attemptPayment(latest().transaction.paymentMethod));
        const due = () => latest().transaction.totalCardCharges.intValue;
        const before = due();
        await backend.change({ bills: { 1: change } });
        await pay();
        expect((await ana()).ledger.charges).toEqual([]);
        const shown = due();
        expect(shown).toBeGreaterThan(before);
        await pay();
        expect((await ana()).ledger.charges).toMatchObject([{ cents: shown }]);
      },
    );

    test.each([
      ['is paid with it', undefined, [5000]],
      ['waits for a press when the member has changed the tip since', 4, []],
    ])('whose card has been repaired %s', async (_, tip, charged) => {
      const goToPage = vi.fn();
      const latest = (await openReview({ goToPage }))({ ignoreBalance: true });
      const refuse = (type: string | null) =>
        backend.change({ members: { ana: { ledger: { cardRefusals: { 1010: type } } } } });
      const card = latest().transaction.paymentMethod;
      await refuse('cc_incorrect_zip');
      await run(() => latest().attemptPayment(card));
      await refuse(null);
      act(() => latest().transaction.setTipAmount(tip));
      await act(async () => goToPage.mock.lastCall?.[1].onUpdate(card));
      await wait(5000);
      const { ledger } = required((await backend.state()).members.ana);
      expect(ledger.charges.map(({ cents }) => cents)).toEqual(charged);
    });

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

    test.each<[string, number | undefined, number[]]>([
      ['a chosen percentage is worth what its button gives', 0.15, [49.43, 12.36, 36]],
      ['a typed tip stays', undefined, [36, 36, 36]],
    ])('%s', async (_, share, expected) => {
      const { latest } = await watchBill(BILL + 2);
      act(() => latest().setTipAmount(36, share));
      const tips = [];
      for (const amount of [329.5, 82.38, undefined]) {
        await run(() => latest().changeContribution(amount));
        tips.push(latest().tipAmount);
      }
      expect(tips).toEqual(expected);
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
    await signInToPay(backend);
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
    await signInToPay(backend);
    const { latest } = renderHook(useTransaction, undefined, inApp);
    expect(latest()).toMatchObject({ provider: undefined, isPOSEnabled: false });
  });
});
