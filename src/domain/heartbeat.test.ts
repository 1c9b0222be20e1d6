import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { now, setClock } from '@/core/clock';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { NavigationRef } from '@/core/navigation';
import { startSession } from '@/core/session';
import { setFeaturesCache } from '@/store/featuresSlice';
import type { User } from '@/store/records/user';
import { type RootState, setupStore, store, syncStore } from '@/store/store';
import { setUser } from '@/store/userSlice';
import type { CatalogReply } from './catalog/catalogRecords';
import {
  finishPendingReset,
  heartbeat,
  INTERVAL,
  resetAppState,
  startHeartbeat,
  stopHeartbeat,
} from './heartbeat';
import type { HeartbeatResponse, SubscriptionRecord } from './wallet/walletRecords';

const wallet: HeartbeatResponse = {
  app_settings: { current_android_version: '1.2.0', cache_invalid_before: '2020-01-01T00:00:00Z' },
  location: { latitude: 40.7, longitude: -74 },
  bills_paid_count: 3,
  total_savings: '12.50',
  visited_locations_count: 2,
  unspent_savings: 4,
  unspent_savings_percent: 10,
  visited_brands: [{ brand: 'nonna', visits: 2 }],
  cash_balance: '20.00',
  accounts: [
    { account_id: 1, name: 'Family', account_type: 'family', balance: '5.00', group_ids: [1] },
    { account_id: 2, name: 'Spent', account_type: 'spent', balance: '0.00', group_ids: [2] },
  ],
  features: [
    { slug: 'enable_prepay', name: 'Prepay', active: true },
    { slug: 'test', name: 'Test', active: true, variant: 'treatment', data: { a: [1] } },
  ],
  subscription: {
    subscription_level_id: 3,
    display_name: 'Pass',
    subscription_type: 'standard_membership',
    status: 'active',
    credit_back_percent: '0.07',
  },
  active_offers: [
    {
      id: 1,
      name: 'Welcome',
      code: 'A',
      type: 'onboarding',
      details: '',
      claimable: false,
      amount: '10.00',
      end_at: '2040-01-01T00:00:00Z',
      claim_details: { status: 'active', balance: '6.00', expires_at: '2030-01-01T00:00:00Z' },
    },
  ],
};

const catalog: CatalogReply = {
  tags: [],
  brands: [{ id: 1, slug: 'nonna', group_id: 1, name: 'Nonna', location_ids: [] }],
  groups: [{ id: 1, name: 'Family', group_slug: 'family', brand_slugs: ['nonna'] }],
  locations: [],
};

type Answer = { status?: number; body?: unknown };
type Answers = Record<string, () => Answer | Promise<Answer>>;

let requests: string[] = [];

/** Answers by the end of the path; all else finds no server. */
function serve(answers: Answers) {
  requests = [];
  vi.stubGlobal('fetch', async (address: string) => {
    const name = new URL(address).pathname.split('/').at(-1) ?? '';
    requests.push(name);
    const answer = await answers[name]?.();
    if (!answer) throw new TypeError('no connection');
    return new Response(JSON.stringify(answer.body ?? {}), { status: answer.status ?? 200 });
  });
}

const all: Answers = {
  heartbeat: () => ({ body: wallet }),
  locations: () => ({ body: catalog }),
};

const signIn = (token: string) => {
  startSession();
  store.dispatch(setUser({ id: 1, token, country: 'US' } as User));
};

/** An answer that comes when the test says so. */
function late() {
  let send = (_: Answer) => {};
  const answer = new Promise<Answer>((resolve) => {
    send = resolve;
  });
  return { answer: () => answer, send: (given: Answer) => send(given) };
}

const reset = vi.fn();

beforeEach(() => {
  syncStore(setupStore());
  signIn('first');
  const routes = [{ name: 'App' }];
  NavigationRef.current = { getRootState: () => ({ index: 0, routes }), reset } as never;
});

afterEach(async () => {
  await finishPendingReset();
  stopHeartbeat();
  setClock();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  reset.mockClear();
});

test('a pass brings the wallet and the catalog', async () => {
  serve(all);
  await startHeartbeat({ forceStale: true });
  const { cash, wallet: stored, brands, user, visits } = store.getState();
  expect(cash).toMatchObject({
    balance: 20,
    activeSubscriptionLevel: { creditBackPercentage: 0.07 },
  });
  expect(stored.accounts).toEqual({ family: expect.objectContaining({ balance: 5 }) });
  expect(stored.offers).toMatchObject([{ id: 1, amount: 6 }]);
  expect(Object.keys(brands.groups)).toEqual(['1']);
  expect(user.stats).toMatchObject({ totalSavings: 12.5 });
  expect(visits.brands.nonna?.visits).toBe(2);
  expect(defaultMMKVInstance.getNumber('LAST_HEARTBEAT')).toBeGreaterThan(0);
});

test.each([
  ['in a running app', (state: RootState) => state],
  ['after a restart', (state: RootState): RootState => JSON.parse(JSON.stringify(state))],
])('a pass that brings nothing new writes nothing, %s', async (_, restore) => {
  serve(all);
  await startHeartbeat({ forceStale: true });
  await startHeartbeat();
  syncStore(setupStore(restore(store.getState())));
  const before = store.getState();
  setClock(now() + 600_000);
  await startHeartbeat();
  for (const [name, slice] of Object.entries(store.getState()))
    expect(slice, name).toBe(before[name as keyof RootState]);
});

test.each([undefined, null, 'broken'])(
  'a balance of %s leaves the stored one',
  async (cash_balance) => {
    serve(all);
    await startHeartbeat();
    await startHeartbeat();
    serve({ heartbeat: () => ({ body: { ...wallet, cash_balance, accounts: [] } }) });
    await startHeartbeat();
    expect(store.getState()).toMatchObject({ cash: { balance: 20 }, wallet: { accounts: {} } });
  },
);

test('a pass that was asked for, as after a payment, outlasts one failure of the server', async () => {
  const answers: Answer[] = [{ status: 500 }, { body: wallet }];
  serve({ heartbeat: () => answers.shift() ?? {} });
  await startHeartbeat();
  expect(store.getState().cash.balance).toBe(20);
});

test('a balance goes by the member’s own flags, not by those of the member before', async () => {
  store.dispatch(setFeaturesCache([{ slug: 'enable_prepay', name: '', active: false }]));
  serve(all);
  await startHeartbeat();
  expect(store.getState().cash.balance).toBe(20);
});

test.each([
  ['an older answer doesn’t replace a newer one', ['newer', 'older']],
  ['an answer counts, though the store held the same when it was asked for', ['older', 'newer']],
])('%s', async (_, order) => {
  const withCash = (cash_balance: string) => ({ body: { ...wallet, cash_balance } });
  serve({ ...all, heartbeat: () => withCash('500.00') });
  await startHeartbeat({ forceStale: true });

  const replies = { older: late(), newer: late() };
  const pending = [replies.older, replies.newer];
  serve({ heartbeat: () => pending.shift()?.answer() ?? {} });
  const passes = [startHeartbeat(), startHeartbeat()];
  await vi.waitFor(() => expect(pending).toHaveLength(0));
  for (const name of order) {
    const isNewer = name === 'newer';
    replies[isNewer ? 'newer' : 'older'].send(withCash(isNewer ? '500.00' : '10.00'));
    await passes[isNewer ? 1 : 0];
  }
  expect(store.getState().cash.balance).toBe(500);
});

test('what arrives after a change of member is dropped', async () => {
  const [slowWallet, slowCatalog] = [late(), late()];
  serve({ heartbeat: slowWallet.answer, locations: slowCatalog.answer });
  const pass = startHeartbeat({ forceStale: true });
  await vi.waitFor(() => expect(requests).toContain('locations'));
  signIn('second');
  const before = store.getState();
  slowWallet.send({ body: wallet });
  slowCatalog.send({ body: catalog });
  await pass;
  expect(store.getState()).toEqual(before);
});

test.each([
  ['ends the session', 'App', 'first', 1],
  ['of an earlier session changes nothing', 'App', 'second', 0],
  ['changes nothing during sign-in', 'Login', 'first', 0],
])('a refused token %s', async (_, route, token, resets) => {
  const routes = [{ name: route }];
  NavigationRef.current = { getRootState: () => ({ index: 0, routes }), reset } as never;
  const refusal = late();
  serve({ heartbeat: refusal.answer });
  const pass = startHeartbeat();
  await vi.waitFor(() => expect(requests).toContain('heartbeat'));
  if (token === 'second') signIn(token);
  refusal.send({ status: 401 });
  await pass;
  expect(reset).toHaveBeenCalledTimes(resets);
  await finishPendingReset();
  expect(store.getState().user.token).toBe(resets ? undefined : token);
});

test('a new member is safe from the wipe of the one before', async () => {
  vi.useFakeTimers();
  resetAppState();
  resetAppState();
  expect(store.getState().user.token).toBe('first');
  await finishPendingReset();
  expect(store.getState().user).toEqual({});
  signIn('second');
  await vi.advanceTimersByTimeAsync(2000);
  expect(store.getState().user.token).toBe('second');
});

test('the loop waits for a slow catalog, a pass on demand asks again', async () => {
  vi.useFakeTimers();
  serve({ ...all, locations: late().answer });
  const downloads = () => requests.filter((name) => name === 'locations').length;
  store.dispatch(heartbeat());
  await vi.advanceTimersByTimeAsync(3 * INTERVAL);
  expect(requests.filter((name) => name === 'heartbeat').length).toBeGreaterThan(2);
  // The first request may have got lost, so there is a second one.
  expect(downloads()).toBe(2);
  startHeartbeat();
  await vi.advanceTimersByTimeAsync(1000);
  expect(downloads()).toBe(3);
  // It is given up in the end.
  await vi.advanceTimersByTimeAsync(300_000 + INTERVAL);
  expect(downloads()).toBe(4);
});

test('who has to wait for a catalog waits for the one on its way', async () => {
  const slowCatalog = late();
  serve({ ...all, locations: slowCatalog.answer });
  const passes = [startHeartbeat({ forceStale: true })];
  await vi.waitFor(() => expect(requests).toContain('locations'));
  passes.push(startHeartbeat({ forceStale: true }));
  await vi.waitFor(() => expect(requests.filter((name) => name === 'heartbeat')).toHaveLength(2));
  slowCatalog.send({ body: catalog });
  await passes[1];
  expect(Object.keys(store.getState().brands.groups)).toEqual(['1']);
  expect(requests.filter((name) => name === 'locations')).toHaveLength(1);
});

test('without a member only the country follows', async () => {
  serve(all);
  syncStore(setupStore());
  await startHeartbeat({ forceStale: true });
  expect(requests).toEqual([]);
  expect(store.getState().settings.country).toBeUndefined();
});

test.each<[string, Partial<SubscriptionRecord>, object]>([
  ['another card pays', { stripe_source_id: 2 }, { stripeSourceId: 2 }],
  ['it has run out', { expired: true }, { isValid: false }],
])('a changed plan reaches the store: %s', async (_, change, stored) => {
  const plan = { ...wallet.subscription, status: 'canceled', stripe_source_id: 1 };
  for (const subscription of [plan, { ...plan, ...change }]) {
    serve({ ...all, heartbeat: () => ({ body: { ...wallet, subscription } }) });
    await startHeartbeat();
  }
  expect(store.getState().cash.activeSubscriptionLevel).toMatchObject(stored);
});
