import { beforeEach, describe, expect, test, vi } from 'vitest';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { money } from '@/core/money';
import { required } from '@/core/wire';
import { selectBrandGroup } from '@/domain/selectors';
import type { Gift } from '@/funds/cash/gift';
import { deferredCode } from '@/gifting/deferredCode';
import { deliverGift } from '@/gifting/delivery/deliverGift';
import { useGiftShare } from '@/gifting/delivery/useGiftShare';
import { useGifting } from '@/gifting/giftingApi';
import { linking } from '@/platform/internet/linking';
import { telemetryCalls } from '@/platform/services/telemetry';
import { share } from '@/shell/sharing';
import { store } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import { giftCode } from '../../backend/data/receipts';
import { backendInProcess, SMALL_CITY } from '../inProcess';
import { openScreen, outcome, pressAndLeaveScreen, screenWith, signInAs } from '../memberInProcess';
import { readAtOnce } from '../readAtOnce';

vi.mock('@/shell/sharing', () => ({ share: vi.fn(async () => true) }));

let backend: BackendControl;

beforeEach(async () => {
  backend = backendInProcess(SMALL_CITY);
  permanentMMKVInstance.clearAll();
  vi.clearAllMocks();
  await signInAs(backend, 'ana');
  telemetryCalls.length = 0;
});

const lucia = () => required(selectBrandGroup(store.getState(), 'osteria-lucia'));
const atLucia = () => store.getState().wallet.accounts[lucia().groupSlug];
const events = () =>
  telemetryCalls.filter(([call]) => call === 'analytics.logEvent').map(([, ...event]) => event);
const charges = async () => (await backend.state()).members.ana?.ledger.charges;

type Gifting = ReturnType<typeof useGifting>;

const giveFromBalance = (page: Gifting, amount = 12.5) =>
  readAtOnce(page.createGift(atLucia()?.id ?? 0, 'Ben', 'Enjoy', amount));

const buy = (page: Gifting) =>
  readAtOnce(
    page.purchaseGift(1010, lucia().id, lucia().creditOptions[0]?.id ?? 0, 'Ben', 'Enjoy'),
  );

async function made(make: (page: Gifting) => Promise<Gift | undefined>): Promise<Gift> {
  const page = screenWith(useGifting);
  const gift = await outcome(() => make(page()));
  if (typeof gift !== 'object') throw new Error(`No gift was made: ${gift}`);
  return gift;
}

function claim(code: string, how: 'redeemGift' | 'universalClaim' = 'redeemGift') {
  const page = screenWith(useGifting);
  return outcome<unknown>(() => page()[how](code));
}

/** On a phone of their own. */
const claimFromElsewhere = (code: string, member: string) =>
  fetch('http://localhost:4000/api/v5/claim_gift', {
    method: 'POST',
    headers: { Authorization: `Bearer token-${member}`, 'Content-Type': 'application/json' },
    body: JSON.stringify({ code }),
  });

const cashGift: Gift = {
  ...{ id: 8002, code: giftCode(8002), account: 'cash', groupName: 'Savora Cash' },
  ...{ amount: money(25), recipient: 'Ben', message: 'Dinner is on me!' },
};

test('one member gives a part of a balance, and another claims it once', async () => {
  const gift = await made(giveFromBalance);
  const { id, name, groupSlug, locationsLength } = lucia();
  expect(gift).toMatchObject({ groupName: name, account: groupSlug, amount: money(12.5) });
  expect(atLucia()?.balance).toBe(27.5);

  await signInAs(backend, 'ben');
  expect(await claim(gift.code)).toMatchObject({
    groupId: id,
    amount: money(12.5),
    locations: locationsLength,
    brandImage: { dark: { uri: expect.stringContaining('/dark/') } },
  });
  expect(await claim(gift.code)).toBe('This gift has already been claimed.');
  expect(atLucia()?.balance).toBe(12.5);
  expect(events()).toEqual([
    ['new_gift_credit_created_success', { project: name, amount: 12.5 }],
    ['claim_gift_success', { project: name, amount: 12.5 }],
    ['claim_gift_invalid_redemption', {}],
  ]);
});

describe.each([
  ['redeemGift', '*/claim_gift'],
  ['universalClaim', '*/universal_claim'],
] as const)('a gift whose %s gets no reply', (how, path) => {
  async function receive() {
    const gift = await made(giveFromBalance);
    await signInAs(backend, 'ben');
    const claimed = { groupId: lucia().id, account: lucia().groupSlug, amount: money(12.5) };
    const result = expect.objectContaining(claimed);
    return {
      code: gift.code,
      isOwn: how === 'redeemGift' ? result : { type: 'gift', data: result },
    };
  }
  /** From elsewhere: that is no gift. */
  const earn = () => backend.change({ members: { ben: { wallet: { cash_balance: '2.50' } } } });

  test.each([
    ['is claimed by a second request', { status: 502, times: 1 }],
    ['is shown, when it was booked', { status: 502, times: 1, booked: true }],
  ])('%s', async (_, fault) => {
    const { code, isOwn } = await receive();
    await earn();
    await backend.fail({ path, ...fault });
    expect(await claim(code, how)).toEqual(isOwn);
  });

  test('is no gift while it is unclear, and is found by the next press', async () => {
    const { code, isOwn } = await receive();
    await earn();
    deferredCode.keep(code.toLowerCase());
    await backend.fail({ path, status: 502, booked: true });
    expect(await claim(code, how)).toEqual(expect.any(String));
    await backend.mend();
    expect(deferredCode.get()).toBeDefined();
    await backend.fail({ path: '*/history', status: 502, times: 1 });
    expect(await claim(code, how)).toBe('This gift has already been claimed.');
    expect(await claim(code, how)).toEqual(isOwn);
    expect(deferredCode.get()).toBeUndefined();
  });

  test.each([
    ['the balance has risen', earn],
    ['another gift was claimed', () => claim(cashGift.code, how)],
  ])('is somebody else’s, when they were quicker, though %s', async (_, rise) => {
    const { code } = await receive();
    await backend.fail({ path, status: 502 });
    await claim(code, how);
    await backend.mend();
    await rise();
    await claimFromElsewhere(code, 'kim');
    expect(await claim(code, how)).toBe('This gift has already been claimed.');
  });
});

test('a cash gift counts at every location, and its claim is no event', async () => {
  await signInAs(backend, 'ben');
  expect(await claim(cashGift.code)).toMatchObject({
    account: 'cash',
    groupId: -1,
    groupName: null,
    locations: Object.keys(store.getState().brands.locations).length,
  });
  expect(store.getState().cash.balance).toBe(25);
  expect(events()).toEqual([]);
});

test('only its giver revokes a gift, has it back once, and nobody can claim it then', async () => {
  const gift = await made(giveFromBalance);
  const revoke = () => {
    const receipt = screenWith(() => useGiftShare(gift));
    return outcome(() => receipt().revokeGift());
  };
  const refusal = 'Could not revoke this gift, please try again or contact us.';
  await signInAs(backend, 'ben');
  expect(await revoke()).toBe(refusal);

  await signInAs(backend, 'ana');
  const path = '/api/v5/current_user/gifts';
  await backend.fail({ path, status: 502, times: 1 });
  expect(await revoke()).toBe(refusal);
  await backend.fail({ path, status: 502, times: 1, booked: true });
  expect([await revoke(), await revoke()]).toEqual([undefined, refusal]);
  expect(await claim(gift.code)).toBe('This gift has already been revoked.');
  expect(atLucia()?.balance).toBe(40);
});

describe.each([
  ['from a balance', giveFromBalance, '*/credit_gifts.json', 27.5, 0],
  ['bought with a card', buy, '*/current_user/gifts', 50, 1],
])('a gift %s is made once', (_, make, path, balance, chargeCount) => {
  async function expectOneGift() {
    expect(await backend.requests(path)).toHaveLength(1);
    expect(atLucia()?.balance).toBe(balance);
    expect(await charges()).toHaveLength(chargeCount);
  }

  test('for two quick presses and a late one', async () => {
    const page = screenWith(useGifting);
    const gifts = await outcome(() => Promise.all([make(page()), make(page())]));
    expect(gifts).toEqual([expect.objectContaining({ recipient: 'Ben' }), undefined]);
    expect(await outcome(() => make(page()))).toBeUndefined();
    await expectOneGift();
  });

  test('when the reply is lost and the history can be asked only after the page was left', async () => {
    await backend.fail({ path, answer: 'cut off', booked: true });
    await backend.fail({ path: '*/history', status: 500 });
    const { latest, unmount } = openScreen(useGifting);
    await pressAndLeaveScreen(() => make(latest()), unmount);
    await backend.mend();

    const gift = await made(make);
    expect(gift).toMatchObject({
      groupName: lucia().name,
      code: giftCode(gift.id),
      message: 'Enjoy',
    });
    await expectOneGift();
  });
});

test('after a refusal the page can make its gift', async () => {
  const page = screenWith(useGifting);
  expect(await outcome(() => giveFromBalance(page(), 40.01))).toBe('Your balance is too low.');
  expect(await outcome(() => giveFromBalance(page(), 19.99))).toMatchObject({
    amount: money(19.99),
  });
});

describe('a code that may be a gift’s or an offer’s', () => {
  const offer = { status: 200, offer: { id: 9 } };
  const gift = { account_type: 'cash', credit_gift: { amount: 5 } };

  test.each([
    ['dinner15', undefined, { type: 'offer', data: expect.objectContaining({ id: 507 }) }],
    [
      cashGift.code,
      undefined,
      { type: 'gift', data: expect.objectContaining({ amount: money(25) }) },
    ],
    ['OFFER501', undefined, expect.stringContaining('This offer has already been claimed.')],
    ['BOTH', { offer, gift }, expect.objectContaining({ type: 'offer' })],
    ['NEITHER', {}, 'Invalid response: neither offer nor gift was returned from the server'],
  ])('%s', async (code, body, result) => {
    if (body) await backend.fail({ path: '*/universal_claim', status: 200, body });
    expect(await claim(code, 'universalClaim')).toEqual(result);
  });

  test('an offer whose claim got no reply is found, at the latest by the next try', async () => {
    const lost = { path: '*/universal_claim', status: 502, times: 1, booked: true };
    const found = { type: 'offer', data: expect.objectContaining({ id: 507 }) };
    await backend.fail(lost);
    await backend.fail({ path: '*/heartbeat', status: 502 });
    expect(await claim('dinner15', 'universalClaim')).toEqual(expect.any(String));
    await backend.mend();
    expect(await claim('dinner15', 'universalClaim')).toEqual(found);
    expect(await claim('dinner15', 'universalClaim')).toContain('already been claimed');
  });
});

describe('delivery', () => {
  const byEmail = { ...cashGift, deliveryType: 'email', email: 'ben@savora.example' } as const;

  test.each([
    ['at once', undefined, {}],
    // In UTC that is the next day already.
    ['on a day of the device’s calendar', '2027-01-05T23:30-08:00', { send_date: '2027-01-05' }],
  ])('by e-mail, %s', async (_, time, day) => {
    vi.stubEnv('TZ', 'America/Los_Angeles');
    const dateScheduled = time ? new Date(time) : undefined;
    expect(await outcome(() => deliverGift({ ...byEmail, dateScheduled }))).toBe(true);
    const [request] = await backend.requests('*/send_grid_email');
    const { email, message } = byEmail;
    expect(request?.body).toEqual({
      recipient_email: email,
      account: 'cash',
      message,
      gift_id: 8002,
      ...day,
    });
    expect(share).not.toHaveBeenCalled();
    vi.unstubAllEnvs();
  });

  test.each([{ status: 201 }, { status: 500 }, { answer: 'none' as const }])(
    'an e-mail that meets %j counts as not sent',
    async (fault) => {
      await backend.fail({ path: '*/send_grid_email', ...fault });
      expect(await outcome(() => deliverGift(byEmail))).toBe(false);
    },
  );

  test.each([
    [
      'pass',
      50,
      /^Here's a gift of \$50 for you to spend at any of \d+0\+ restaurants, clubs and cafés on Savora\. /,
    ],
    ['lucia', 12.5, /^Here's a gift of \$12\.50 to Lucia & Co\. /],
  ])('by the share sheet, from the account %s', async (account, amount, beginning) => {
    const own = { account, amount: money(amount), code: 'A/B', groupName: 'Lucia & Co' };
    await deliverGift({ ...byEmail, ...own, deliveryType: 'sms' });
    const end = `(gift code A/B): https://app.savora.example/redeem/A%2FB#${btoa(`${account},${amount}`)}`;
    expect(share).toHaveBeenCalledWith({ message: expect.stringMatching(beginning) });
    expect(share).toHaveBeenCalledWith({ message: expect.stringContaining(end) });
    expect(await backend.requests('*/send_grid_email')).toEqual([]);
  });

  test('a text message holds the whole text, which is shared when it can’t be opened', async () => {
    const openLink = vi.spyOn(linking, 'openLink').mockRejectedValue(new Error('No such app'));
    const receipt = screenWith(() =>
      useGiftShare({ ...cashGift, account: 'a', groupName: 'A & B' }),
    );
    await receipt().shareToSMS();
    const message = new URL(openLink.mock.calls[0]?.[0] ?? '').searchParams.get('body');
    expect(share).toHaveBeenCalledWith({ message });
  });
});
