/*
 * Runs the hooks for cash, group credit and saved cards on a mounted screen, with the real store
 * and a backend inside the test process. A test signs a member in with openPage, sets faults or
 * prices on the backend, presses through the hooks, and then compares the page, the store and the
 * backend's charges and requests. The store and modules are shared by the tests, so what one
 * leaves behind is cleared before the next. Results are read through a function that returns the
 * hooks' latest values; a value taken earlier keeps its old state.
 */
import { act } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { tellUntoldSuccesses } from '@/app/untoldSuccesses';
import { wait } from '@/core/async';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { required } from '@/core/wire';
import { startHeartbeat } from '@/domain/heartbeat';
import { clearUserData } from '@/domain/member/clearUserData';
import { transformUser } from '@/domain/member/userRecord';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { configureStripe } from '@/funds/cards/stripe';
import { usePaymentMethods } from '@/funds/cards/usePaymentMethods';
import { useCash } from '@/funds/cash/useCash';
import { useCredit } from '@/funds/cash/useCredit';
import { nativePayEntry } from '@/funds/nativePay/nativePaySupport';
import { payments } from '@/platform/services/payments';
import { openKeyValueStore } from '@/platform/storage/keyValueStore';
import type { CreditOption } from '@/store/records/cash';
import { store } from '@/store/store';
import { setUser } from '@/store/userSlice';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish, pass } from '../inProcess';
import { openScreen, outcome, pressAndLeaveScreen, run, screenWith } from '../memberInProcess';
import { modalsInProcess, readNews } from '../modalsInProcess';
import { type Press, readAtOnce } from '../readAtOnce';

const CARDS = '/api/v3/current_user/stripe_sources.json';
const REMOVAL = '/api/v1/users/remove_cc.json';
/**
 * The simulated phone is steered and watched through this store: "wallet" decides whether the
 * wallet's sheet is accepted or cancelled, and "walletSheet" holds what the sheet was last asked
 * to show.
 */
const phone = openKeyValueStore('device');
let backend: BackendControl;
let leave: () => void;

beforeEach(async () => {
  backend = backendInProcess();
  // The modules aren't reloaded between tests, so the member's data and the permanent store are
  // both emptied by hand. Otherwise an unfinished purchase of one test could answer a press in the
  // next.
  await clearUserData();
  permanentMMKVInstance.clearAll();
  phone.set('wallet', 'accepts');
  phone.delete('walletSheet');
});

/** A page of a member, with the first credit option and the first card chosen. */
async function openPage(name = 'ana') {
  const member = (await backend.state()).members[name];
  await run(() => {
    // The member has to be in the store before the two loads below, which fetch that member's
    // data.
    if (member) store.dispatch(setUser(transformUser(member.user)));
    return Promise.all([startHeartbeat({ forceStale: true }), fetchAllCreditCards()]);
  });
  // This snapshot is taken after the loads, so the options, groups and cards in it are the ones
  // just fetched. It doesn't follow later changes.
  const { cash, user, brands } = store.getState();
  const group = Object.values(brands.groups).findLast(({ isSelling }) => isSelling);
  const { latest: page, unmount } = openScreen(() => ({
    cash: useCash({ selectedOption: cash.creditOptions[0] }),
    credit: useCredit({ group, selectedOption: group?.creditOptions[0] }),
    cards: usePaymentMethods(),
    slug: group?.groupSlug ?? '',
  }));
  leave = unmount;
  // For ana this is card 1010, which the refusals below are aimed at.
  act(() => page().cash.setPaymentMethod(user.paymentMethods?.[0]));
  return page;
}

/** It is booked, and the member leaves the page before anybody can say so. */
async function buyUnheard() {
  const page = await openPage();
  // Both faults are needed: with the history readable, the app would find the booking and report a
  // success. They are set after openPage, so that loading the page isn't disturbed, and mended at
  // the end so that a later look can find the purchase.
  await backend.fail({ path: '*/purchase_offers', booked: true, answer: 'cut off' });
  await backend.fail({ path: '*/current_user/history', status: 500 });
  await pressAndLeaveScreen(() => page().cash.purchaseCreditOption(), leave);
  await backend.mend();
}

/** The success of a press, or the message of its error. */
const pressing = <Result>(press: () => Press<Result>) => outcome(() => readAtOnce(press()));

const charges = async (name = 'ana') => (await backend.state()).members[name]?.ledger.charges;
const refuse = (cardId: number, type: string) =>
  backend.change({ members: { ana: { ledger: { cardRefusals: { [cardId]: type } } } } });
const savedCards = () => store.getState().user.paymentMethods?.map(({ id }) => id);

test('a purchase ends with the new balance, and its page buys nothing more', async () => {
  const page = await openPage();
  expect(await pressing(() => page().cash.purchaseCreditOption())).toBe(true);
  expect(page().cash).toMatchObject({ balance: 139.5, loading: false, isLocked: true });
  // The page is locked after its success, so this press ends with undefined and sends no request,
  // as the empty rest of the list below confirms.
  expect(await pressing(() => page().cash.purchaseCreditOption())).toBeUndefined();

  const [request, ...more] = await backend.requests('*/purchase_offers');
  expect(more).toEqual([]);
  expect(request?.body).toEqual({
    savora_cash_purchase: {
      stripe_source_id: 1010,
      savora_cash_offer_id: 9001,
      campaign_name: 'none',
    },
  });
});

test('a price that has changed since it was shown is shown before it is charged', async () => {
  const page = await openPage();
  const { cashOffers } = await backend.state();
  // The page still shows 50 while the backend now asks 57.
  await backend.change({ cashOffers: cashOffers.map((one) => ({ ...one, pay_amount: 57 })) });
  const buy = () => outcome(() => readAtOnce(page().cash.purchaseCreditOption()));
  // The first press charges nothing but brings the new price to the page. The second agrees to
  // what is now shown and is charged 57, or 5700 cents.
  expect(await buy()).toMatch('check what is on sale now');
  expect(await charges()).toEqual([]);
  expect(page().cash.option?.payAmount).toBe(57);
  expect(await buy()).toBe(true);
  expect(await charges()).toMatchObject([{ cents: 5700 }]);
});

test('a group’s new price is shown before it is charged, too', async () => {
  const page = await openPage();
  const option = page().credit.option;
  // The id is that of the option on the page, so this is the same offer at a new price. The
  // numbers fit together: 70 less 57 is a bonus of 13, and 13 of 57 is about 23 percent.
  const gcos = [
    { gco_id: option?.id, pay_amount: 57, get_amount: 70, bonus_amount: 13, bonus_percent: 23 },
  ];
  await backend.fail({ path: '/api/v5/gcos/*', status: 200, body: { gcos } });
  const card = page().cash.paymentMethod;
  expect(await outcome(() => readAtOnce(page().credit.purchaseCreditOption(card)))).toMatch(
    'check what is on sale now',
  );
  expect(page().credit.option?.payAmount).toBe(57);
  expect(await charges()).toEqual([]);
});

test('credit that a link has brought stays listed, at the price of today', async () => {
  await openPage('cleo');
  const { brands, cash } = store.getState();
  const group = required(Object.values(brands.groups).findLast(({ isSelling }) => isSelling));
  // Makes two options such as a link may bring: one with an id that isn't on sale, and one with
  // the id of a current offer but an outdated price of 1.
  const linked = (onSale: CreditOption[]) => {
    const first = required(onSale[0]);
    return [
      { ...first, id: 1, payAmount: 250 },
      { ...first, payAmount: 1 },
    ];
  };
  const page = screenWith(() => ({
    credit: useCredit({ group: { ...group, creditOptions: linked(group.creditOptions) } }),
    cash: useCash({ options: linked(cash.creditOptions) }),
  }));
  const pricesOf = ({ options }: { options: CreditOption[] }) =>
    options.map(({ payAmount }) => payAmount);
  // The option with the unknown id is kept at its own 250, as there is nothing to compare it with.
  // The other one takes the price of the current offer, so the 1 is never shown.
  expect(pricesOf(page().credit)).toEqual([250, group.creditOptions[0]?.payAmount]);
  expect(pricesOf(page().cash)).toEqual([250, cash.creditOptions[0]?.payAmount]);
});

test.each([{ status: 500 }, { answer: 'none' as const }])(
  'a refresh that meets %j fails no purchase',
  async (fault) => {
    const page = await openPage();
    // Set after openPage, whose own heartbeat has to succeed. What fails is the refresh that
    // follows a purchase, when the money has already moved.
    await backend.fail({ path: '*/heartbeat', ...fault });
    expect(await pressing(() => page().cash.purchaseCreditOption())).toBe(true);
  },
);

test('a group’s credit lands in its account, also when the reply is lost', async () => {
  const page = await openPage();
  await backend.fail({ path: '*/gift_card_purchases.json', booked: true, answer: 'cut off' });
  // These values are taken before the press on purpose: credit.option is still the option being
  // bought when the balance is compared with it below.
  const { credit, cash, slug } = page();
  expect(await pressing(() => credit.purchaseCreditOption(cash.paymentMethod))).toBe(true);
  expect(store.getState().wallet.accounts[slug]?.balance).toBe(credit.option?.creditAmount);
});

test('a purchase that the app couldn’t tell of is told at the next start, and the next one buys anew', async () => {
  await buyUnheard();

  const { manager } = modalsInProcess();
  async function start() {
    tellUntoldSuccesses(manager);
    return (await readNews(manager)).map(({ props }) => props.title);
  }
  // The first start tells of the purchase, which settles it, so the second has no news. The
  // purchase after that is therefore a new one, and two charges are right.
  expect([await start(), await start()]).toEqual([['Your last purchase went through'], []]);
  const later = await openPage();
  expect(await pressing(() => later().cash.purchaseCreditOption())).toBe(true);
  expect(await charges()).toHaveLength(2);
});

test.each([
  ['while the wallet’s sheet is open', 0],
  ['just before the press', 500],
])('an earlier purchase that comes to light %s isn’t made again', async (_, lead) => {
  await buyUnheard();
  const page = await openPage();

  // The sheet stays open for 10 s, long enough for the search started below to find the earlier
  // purchase in the meantime. The press must notice this when the sheet closes, although nothing
  // was known when it began.
  const sheet = vi.spyOn(payments, 'createWalletToken').mockImplementationOnce(async () => {
    await wait(10_000);
    return 'tok_wallet';
  });
  const { manager } = modalsInProcess();
  tellUntoldSuccesses(manager);
  // With a lead of 500 ms the find is already on the screen as an alert before the press; with 0
  // the search is still under way.
  if (lead > 0) await act(() => pass(lead));
  expect(manager.isOpen('Alert')).toBe(lead > 0);
  await pressing(() => page().cash.purchaseCreditOption(nativePayEntry()));
  // The sheet did open, so the press wasn't simply dropped at the start. It stopped between the
  // wallet's token and the charge, and the one charge is the earlier purchase.
  expect(sheet).toHaveBeenCalled();
  expect(await charges()).toHaveLength(1);
});

// The reason decides what becomes of the card. A declined card is deselected but stays saved, an
// expired one is removed as well, and one with a wrong zip code stays chosen and asks to be
// updated. Too many purchases say nothing about the card, so it is left alone.
test.each([
  ['cc_declined', undefined, [1010, 1011]],
  ['cc_expired', undefined, [1011]],
  ['cc_incorrect_zip', 1010, [1010, 1011]],
  ['too_many_purchases', 1010, [1010, 1011]],
])('after "%s" the chosen card is %s, and the saved ones are %j', async (type, chosen, saved) => {
  const page = await openPage();
  await refuse(1010, type);
  const onCardNeedsUpdating = vi.fn();
  await pressing(() => page().cash.purchaseCreditOption(undefined, { onCardNeedsUpdating }));
  expect(page().cash.paymentMethod?.id).toBe(chosen);
  // A refusal must not lock the page as a success does, or the member couldn't try again.
  expect(page().cash.isLocked).toBe(false);
  expect(savedCards()).toEqual(saved);
  expect(onCardNeedsUpdating).toHaveBeenCalledTimes(type === 'cc_incorrect_zip' ? 1 : 0);
});

test('a dead card that can’t be removed is still told as expired', async () => {
  const page = await openPage();
  await refuse(1010, 'cc_expired');
  await backend.fail({ path: REMOVAL, status: 500 });
  // The failed removal is a side matter and must not replace the message that the member needs.
  // The card is deselected all the same, so that it isn't pressed again.
  expect(await pressing(() => page().cash.purchaseCreditOption())).toMatch('has expired');
  expect(page().cash.paymentMethod).toBeUndefined();
});

type Cards = ReturnType<typeof usePaymentMethods>;

// The number is the length of the list afterwards, starting from ana's two cards. The last value
// says whether later lists fail, in which case the change has to show without a fresh list from
// the backend.
test.each<[string, (cards: Cards) => Promise<unknown>, number, boolean]>([
  ['added', ({ addCreditCard }) => addCreditCard('tok_wallet', undefined, true), 3, false],
  ['removed', ({ removeCreditCard }) => removeCreditCard(1010), 1, false],
  ['removed, also when no new list comes', (cards) => cards.removeCreditCard(1010), 1, true],
  ['changed', (cards) => cards.updateCard(1010, '10014', '04/31'), 2, false],
])('a list on its way undoes nothing when a card is %s', async (_, change, length, isLast) => {
  const page = await openPage();
  const before = store.getState().user.paymentMethods;
  // The backend works out this list at once but delivers it 5 s later, so it still holds the cards
  // as they were before the change. The fault applies once, which lets later requests for the list
  // through.
  await backend.fail({ path: CARDS, method: 'GET', times: 1, booked: true, delay: 5000 });
  const late = fetchAllCreditCards();
  await pass(500);
  if (isLast) await backend.fail({ path: CARDS, method: 'GET', status: 500 });
  await outcome(() => change(page().cards));

  const changed = store.getState().user.paymentMethods;
  // The length alone wouldn't do for the changed card, where there are two cards before and after.
  expect(changed).not.toEqual(before);
  expect(changed).toHaveLength(length);
  // The late request, too, answers with the current list and not with the outdated one it
  // received.
  expect(await finish(late)).toEqual(changed);
  expect(store.getState().user.paymentMethods).toEqual(changed);
});

test.each<[string, (cards: Cards) => Promise<unknown>, number]>([
  ['added', ({ addCreditCard }) => addCreditCard('tok_wallet', undefined, true), 3],
  ['removed', ({ removeCreditCard }) => removeCreditCard(1010), 1],
])('a card that was %s shows as such, though the answer was lost', async (_, change, length) => {
  const page = await openPage();
  const lost = { answer: 'cut off', times: 1 } as const;
  // Each row meets only one of the two faults, depending on whether it adds or removes. Here
  // nothing is booked, so the error has to reach the member.
  await backend.fail({ ...lost, path: CARDS, method: 'POST' });
  await backend.fail({ ...lost, path: REMOVAL });
  expect(await outcome(() => change(page().cards))).toContain('We could not connect');

  // Clears the fault that the row didn't use, before the same two are set again with the change
  // booked.
  await backend.mend();
  await backend.fail({ ...lost, path: CARDS, method: 'POST', booked: true });
  await backend.fail({ ...lost, path: REMOVAL, booked: true });
  // A failed action would give its message, a string. Anything else means that the lost answer was
  // made up for by looking at the cards.
  expect(await outcome(() => change(page().cards))).not.toEqual(expect.any(String));
  expect(store.getState().user.paymentMethods).toHaveLength(length);
});

test('a card without a zip code is repaired first, and then pays', async () => {
  const page = await openPage('dan');
  const steps = { onCardNeedsUpdating: vi.fn() };
  // The missing zip code is noticed without a charge being refused: the press ends with undefined
  // and calls for the update instead. The repaired card is then handed to the next press directly.
  expect(await pressing(() => page().cash.purchaseCreditOption(undefined, steps))).toBeUndefined();
  expect(steps.onCardNeedsUpdating).toHaveBeenCalledOnce();

  const card = await run(() => page().cards.updateCard(1040, '10014', '04/99', 'Old'));
  expect(card).toMatchObject({ zip: '10014', expiry: '04/99', nickname: 'Old' });
  expect(await pressing(() => page().cash.purchaseCreditOption(card, steps))).toBe(true);
});

test('two presses with the phone’s wallet save one card, which pays and becomes the default', async () => {
  const page = await openPage();
  // With no list to be had, the new card can reach the store only through the answer to its
  // saving.
  await backend.fail({ path: CARDS, method: 'GET', status: 500 });
  const onSending = vi.fn();
  const press = () => readAtOnce(page().cash.purchaseCreditOption(nativePayEntry(), { onSending }));
  expect(await outcome(() => Promise.all([press(), press()]))).toEqual([true, undefined]);

  const defaults = store.getState().user.paymentMethods?.filter(({ isDefault }) => isDefault);
  // Ana's two cards and a single new one: the second press was dropped before it could save
  // another. The card that was charged is also the one marked as default.
  expect(savedCards()).toHaveLength(3);
  expect(await charges()).toMatchObject([{ cardId: defaults?.[0]?.id, cents: 5000 }]);
  expect(onSending).toHaveBeenCalledOnce();
});

test('a closed wallet sheet saves and buys nothing', async () => {
  const page = await openPage('hugo');
  phone.set('wallet', 'cancels');
  // The cancelled sheet ends the press with an error before any charge. What the sheet was asked
  // for shows that it did open, with the country and currency of this member.
  const message = await pressing(() => page().cash.purchaseCreditOption(nativePayEntry()));
  expect(message).toBe('Could not complete Google Pay transaction');
  expect(await charges('hugo')).toEqual([]);
  expect(JSON.parse(phone.getString('walletSheet') ?? '')).toMatchObject({
    merchantCountryCode: 'CA',
    currencyCode: 'CAD',
  });
});

test('a wallet’s card that turns out dead is the one that is removed', async () => {
  const page = await openPage();
  const errors = [{ message: 'Expired', error_type: 'cc_expired' }];
  // This path belongs to bought gifts, not to cash purchases, which end in purchase_offers. The
  // refusal is written out here because the wallet's card gets its id only during the press, so it
  // can't be named beforehand.
  await backend.fail({ path: '*/purchases', status: 422, body: { errors } });
  act(() => page().cash.setPaymentMethod(nativePayEntry()));
  await pressing(() => page().cash.purchaseCashGift('Bo', ''));
  expect(await backend.requests(REMOVAL)).toHaveLength(1);
  // The wallet's card had been saved as a third one and is gone again, while the two that were
  // there before are untouched.
  expect(savedCards()).toEqual([1010, 1011]);
});

test('the phone’s wallet is offered once the SDK is set up, and pays no plan', async () => {
  const page = await openPage('ben');
  // Ben has no saved card, so the list is empty until Stripe is set up. This relies on no earlier
  // test having done so, since the modules are shared.
  expect(page().cards.availableCards).toEqual([]);
  await act(configureStripe);
  const [wallet] = page().cards.availableCards;
  // The wallet's entry has the id -1, which is no saved card's. A plan needs a saved card that can
  // be charged again at each renewal, so both plan actions turn it down, and the sheet is never
  // opened.
  expect(wallet).toMatchObject({ id: -1, name: 'Google Pay', isDefault: true });

  act(() => page().cash.setPaymentMethod(wallet));
  expect(await pressing(() => page().cash.purchaseSubscription())).toBe(
    'No payment method selected',
  );
  expect(await outcome(() => page().cash.updatePaymentMethod(nativePayEntry()))).toBe(
    'No payment method selected',
  );
  expect(phone.getString('walletSheet')).toBeUndefined();
});

// Cleo already has a plan, so hers is changed with PATCH, while the other two get theirs with
// POST. The trailing wildcard below catches the path in the singular and in the plural.
test.each([
  ['gita', 'POST'],
  ['eva', 'POST'],
  ['cleo', 'PATCH'],
])('%s gets a plan by %s', async (name, method) => {
  const page = await openPage(name);
  act(() => page().cash.setTier(page().cash.levels[1]));
  expect(await pressing(() => page().cash.purchaseSubscription())).toMatchObject({
    level: { name: 'Savora Pass Plus' },
    message: 'Your plan renews in 30 days.',
  });
  expect(await backend.requests('*/current_user/subscription*')).toMatchObject([{ method }]);
});

test('a plan’s new card, its pause and its end reach the page', async () => {
  const page = await openPage('cleo');
  const card = required(await run(() => page().cards.addCreditCard('tok_wallet')));
  await outcome(() => page().cash.updatePaymentMethod(card));
  expect(page().cash.currentPlan?.stripeSourceId).toBe(card.id);

  // A fixed time makes the renewal date predictable: 1 March and 30 days give 31 March. Months
  // count from 0 in Date, so the 2 stands for March.
  await backend.change({ time: '2031-03-01T12:00:00Z' });
  expect(await outcome(() => page().cash.pauseSubscription(30))).toEqual({
    renewDate: new Date(2031, 2, 31),
  });
  await outcome(page().cash.cancelSubscription);
  // A cancelled plan stays valid for now, so the page must show both states at once.
  expect(page().cash.currentPlan).toMatchObject({ isCancelled: true, isValid: true });
});
