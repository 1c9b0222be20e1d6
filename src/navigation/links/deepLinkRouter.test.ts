import { onlineManager } from '@tanstack/react-query';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { utoa } from '@/core/base64';
import { setClock } from '@/core/clock';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { NavigationRef } from '@/core/navigation';
import { queryClient } from '@/core/queryCache';
import { appReset, startSession } from '@/core/session';
import { stopHeartbeat } from '@/domain/heartbeat';
import { clearUserData } from '@/domain/member/clearUserData';
import { getAppUpdate } from '@/navigation/updatePrompt/useAppUpdate';
import type { GroupDetailActions } from '@/shell/routes';
import type { RawBrand, RawBrandGroup, RawLocation } from '@/store/records/catalog';
import type { User } from '@/store/records/user';
import type { Offer } from '@/store/records/wallet';
import { type RootState, setupStore, store, syncStore } from '@/store/store';
import { Target } from '@/store/target';
import { handleDeepLink, receiveLink } from './deepLinkRouter';
import { leadOn } from './leadOn';
import type { LinkedApp } from './linkedApp';

vi.mock('@/ui/web/webLinks', () => ({
  openWebBrowser: (address: string) => note('openWebBrowser')(address),
}));

const empty = setupStore().getState();

const catalog = {
  ...empty.brands,
  lastUpdatedAt: 1,
  groups: {
    1: {
      id: 1,
      slug: 'family',
      groupSlug: 'family',
      accountTypes: [],
      brandSlugs: ['nonna'],
      creditOptions: [],
    } as unknown as RawBrandGroup,
  },
  brands: {
    nonna: {
      id: 1,
      slug: 'nonna',
      groupId: 1,
      tagIds: [],
      location_ids: [12],
    } as unknown as RawBrand,
  },
  locations: {
    12: {
      id: 12,
      brandSlug: 'nonna',
      groupId: 1,
      tagIds: [],
      location: {},
      onlineOrderEnabled: true,
    } as unknown as RawLocation,
  },
};

const offer = (id: number, code: string, more: Partial<Offer> = {}) =>
  ({ id, code, claimId: id * 10, type: 'onboarding', amount: 10, ...more }) as Offer;

const member: Partial<RootState> = {
  user: { email: 'ana@savora.example', token: 'token', country: 'US', isVerified: true } as User,
  brands: catalog,
  wallet: {
    ...empty.wallet,
    offers: [
      offer(1, 'Pizza'),
      offer(2, 'MAP', { deeplink: 'savora://explore' }),
      offer(3, 'LOOP', { deeplink: 'savora://rewards?offer=LOOP' }),
      offer(4, 'LOST', { deeplink: 'savora://nowhere' }),
      offer(6, 'BILL', { deeplink: 'savora://pay?location=A1&ticket=417' }),
    ],
  },
  history: { transactions: [{ id: 40 }, { id: 41 }] as never, lastUpdatedAt: 1 },
  geolocation: {
    ...empty.geolocation,
    position: { latitude: 0, longitude: -74, highAccuracy: true },
  },
};

const order = (id: number) => ({
  id,
  created_at: '2026-01-31T11:00:00Z',
  order: { pickup_time: '2026-01-31T13:00:00Z', status: [{ label: 'Ready', finished: false }] },
});

const replies: Record<string, unknown> = {
  '/api/v5/current_user/order_history': {
    transactions: [
      order(50),
      { ...order(51), delivery_request: { config: { status: 'picked_up' } } },
    ],
  },
  '/api/v5/current_user/rewards': { active_rewards: [{ id: 9, title: 'Three dinners' }] },
  '/api/v5/offers/claim_offer?id=NEW%26OLD': { status: 200, offer: { id: 5, code: 'NEW&OLD' } },
  '/api/v5/savora_cash/offers?code=SPRING': {
    offers: [{ gco_id: 3, pay_amount: 50, get_amount: 60, display: true }],
  },
  '/api/v5/pos/tickets/query?external_location_id=A1&ticket_number=417': [{ lid: 12 }],
  '/api/v5/pos/tickets/query?external_location_id=A1&ticket_number=999': [],
  '/api/v5/gcos/bistro/?ids=&code=': { account: 'bistros', brand_slug: 'bistro', gcos: [] },
  '/api/v5/current_user/confirm_email/good/one': {},
  '/api/v5/gcos/family/?ids=3&code=': {
    account: 'family',
    gcos: [{ gco_id: 3, pay_amount: 50, get_amount: 60 }],
  },
};

/** What the link did: a place with its parameters, or another deed with what it was given. */
let done: unknown[][] = [];
let requests: string[] = [];
let isOverlayUp = false;

type Place = { screen?: string; params?: Place };

/** "Home/_Tabs/Explore", from the outside in. */
function placeOf({ screen, params }: Place): unknown[] {
  const [inner, ...given] = params?.screen ? placeOf(params) : ['', params];
  return [inner ? `${screen}/${inner}` : screen, ...given.filter(Boolean)];
}

const note =
  (deed: string) =>
  (...given: unknown[]) => {
    done.push([deed, ...given]);
  };

const appWith = (off: string[] = []): LinkedApp => ({
  features: new Proxy({} as LinkedApp['features'], {
    get: (_, name) => ({ active: !off.includes(String(name)) }),
  }),
  openModal: (...opening) => {
    done.push(opening);
    return undefined;
  },
  closeModals: async () => {},
  isOpen: () => false,
  hasOpenModal: () => done.some(([deed]) => deed === 'alert'),
  alert: ({ title }) => note('alert')(title),
  showError: (failure) => note('error')((failure as Error).message),
  showClaimToast: note('toast'),
  showOverlay(isVisible) {
    isOverlayUp = isVisible;
  },
  reloadCache: note('reload'),
});

const showRoot = (name: string) => {
  NavigationRef.current = {
    getRootState: () => ({ index: 0, routes: [{ name }] }),
    navigate: (_: string, target: Place) => done.push(placeOf(target)),
    reset: ({ routes }: { routes: unknown[] }) => done.push(['reset', ...routes]),
  } as never;
};

beforeEach(() => {
  done = [];
  requests = [];
  setClock('2026-01-31T12:00:00Z');
  syncStore(setupStore(member));
  showRoot('App');
  vi.stubGlobal('fetch', async (address: string, { method }: RequestInit) => {
    const { pathname, search } = new URL(address);
    requests.push(`${method} ${pathname}${search}`);
    const reply = replies[pathname + search] ?? replies[pathname];
    return new Response(JSON.stringify(reply ?? {}), { status: reply ? 200 : 404 });
  });
});
afterEach(() => {
  stopHeartbeat();
  queryClient.clear();
  defaultMMKVInstance.clearAll();
  setClock();
  onlineManager.setOnline(true);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const follow = (link: string, off?: string[]) =>
  handleDeepLink(link, appWith(off)).catch((failure) => note('fails')(failure.message));

const tab = (name: string, params?: object) => [`Home/_Tabs/${name}`, ...(params ? [params] : [])];
const unknown = (link: string) => ['fails', `Unknown deep link ${link}`];
const noBrand = ['fails', 'Wrong brand url passed to deeplink'];
const any = expect.anything();
const page = (params: object) => ['Home/GroupDetail', { ...params, onMount: any }];

test.each<[link: string, done: unknown[][], off?: string[]]>([
  ['savora://redeem/abc123', [tab('Gifting', { giftCode: 'ABC123' })]],
  ['savora://redeem?giftcode=abc&giftcode=def', [tab('Gifting', { giftCode: 'ABC' })]],
  ['savora://redeem/abc', [unknown('savora://redeem/abc')], ['gifting']],
  ['savora://referrals', [['Home/Referrals']]],
  ['savora://wallet', [tab('Discovery/Wallet')]],
  ['savora://wallet/', [tab('Wallet')], ['discovery']],
  ['savora://home', [tab('Discovery/DiscoveryIndex')]],
  ['savora:///discover', [tab('Discovery/DiscoveryIndex')]],
  ['https://app.savora.example/', []],
  ['https://app.savora.example/explore/', [tab('Explore')]],

  ['savora://rewards', [tab('Rewards')]],
  ['savora://rewards?offer=pizza', [['RewardDetail', { offer: any }], tab('Rewards')]],
  ['savora://reward?claim=10&claim=20', [['RewardDetail', { offer: any }], tab('Rewards')]],
  [
    'savora://challenges?challenge=9',
    [
      ['RewardDetail', { reward: expect.objectContaining({ id: 9, title: 'Three dinners' }) }],
      tab('Rewards'),
    ],
  ],
  [
    'savora://rewards?offer=NEW%26OLD',
    [['RewardDetail', { offer: any, claimed: true }], tab('Rewards')],
  ],
  [
    'savora://rewards?offer=NEW%2526OLD',
    [['error', expect.stringContaining('404')], tab('Rewards')],
  ],
  ['savora://rewards?offer=MAP', [tab('Explore'), ['toast']]],
  ['savora://rewards?offer=LOOP', [['RewardDetail', { offer: any }], tab('Rewards'), ['toast']]],
  ['savora://rewards?offer=LOST', [['RewardDetail', { offer: any }], tab('Rewards')]],

  ['savora://settings/payment-types?l=12', [['PaymentMethods']]],
  ['savora://settings/reload-cache', [['reload']]],
  ['savora://settings/subscription', [['Home/PassMarketing']]],
  ['savora://settings/subscription', [noBrand], ['membership']],
  ['savora://settings/anything', [['Settings']]],
  [
    'savora://app-action/reservation-confirmed',
    [['alert', 'Reservation Booked'], unknown('savora://app-action/reservation-confirmed')],
  ],

  [
    'savora://order/50',
    [['Home/PendingOrder', { transaction: expect.objectContaining({ id: 50 }) }]],
  ],
  [
    'savora://order/51',
    [['Home/PendingOrder', { transaction: expect.objectContaining({ id: 51 }) }]],
  ],
  ['savora://order/40', [['Home/HistoryDetail', { transaction: { id: 40 } }]]],
  ['savora://order/99', [['Home/History', { isSettingsMode: true }]]],
  ['savora://history/41', [['Home/HistoryDetail', { transaction: { id: 41 } }]]],
  ['savora://history', [['Home/History', { isSettingsMode: true }]]],

  ['savora://give', [['Home'], ['SendGift', expect.objectContaining({ houseAccount: 'cash' })]]],
  ['savora://purchase/give', [noBrand], ['gifting']],
  ['savora://pass', [['Home/CashMarketing']]],
  [
    'savora://purchase/pass?code=SPRING',
    [['Home/CashMarketing', { creditOptions: [expect.objectContaining({ id: 3 })] }]],
  ],

  ['savora://map?location=12&tag=brunch', [['Home/GroupDetail', { locationId: '12' }]]],
  [
    'savora://map/Brunch?max_distance=69&rating=4.0&price=2,%201,2,constructor&price=4',
    [
      tab('Explore', {
        searchConfig: {
          openAt: { dayPart: 'brunch' },
          rating: 4,
          price: ['very_low', 'low', 'mid'],
        },
        initialRegion: { latitude: 0, longitude: -74, latitudeDelta: 1, longitudeDelta: 1 },
        resetMapCenter: false,
      }),
    ],
  ],
  [
    'savora://map?filter=constructor&max_distance=-1&rating=5&price=9',
    [tab('Explore', { searchConfig: {}, resetMapCenter: false })],
  ],
  ['savora://map?filter=my', [['Home'], ['Map', { filter: 'MY_ACCOUNTS' }]], ['mapExplore']],

  [
    'savora://pay/square?l=12&table=4',
    [['Pay', { locationId: 12, tableNumber: '4', posConnectionSlug: 'square' }], ['Home']],
  ],
  [
    'savora://pay?location=A1&ticket=417&pos=toast',
    [['Pay', { locationId: 12, ticketCode: '417', posConnectionSlug: 'toast' }], ['Home']],
  ],
  [
    'savora://pay?location=A1&ticket=999',
    [['alert', 'We can’t find your check'], unknown('savora://pay?location=A1&ticket=999')],
  ],
  ['savora://pay?l=13', [unknown('savora://pay?l=13')]],
  ['savora://pay?l=12%20or%201', [unknown('savora://pay?l=12%20or%201')]],

  ['savora://brand/Nonna!', [page({ brandId: 'nonna', groupSlug: 'nonna', reloadCache: true })]],
  [
    'savora://brand/family',
    [page({ brandId: 'family', groupId: 1, groupSlug: 'family', reloadCache: false })],
  ],
  [
    'savora://purchase/family?tier_id=3&tier_id=x',
    [page({ groupId: 1, groupSlug: 'family', creditOptions: [any], reloadCache: false })],
  ],
  [
    'savora://brand/nonna?code=GONE',
    [page({ brandId: 'nonna', groupSlug: 'nonna', reloadCache: true })],
  ],
  [
    'https://bistro.savora.example/brand/menu',
    [page({ brandId: 'bistro', groupSlug: 'bistros', reloadCache: false })],
  ],
  ['savora://brand/constructor', [noBrand]],
  ['savora://brand', [unknown('savora://brand')]],

  ['savora://__proto__?__proto__=1', [unknown('savora://__proto__?__proto__=1')]],
  ['javascript:alert(1)', [unknown('javascript:alert(1)')]],
  ['no link', [['fails', 'Invalid URL']]],
])('%s', async (link, expected, off) => {
  await follow(link, off);
  expect(done).toEqual(expected);
});

test.each<[link: string, called: unknown[][], off?: string[]]>([
  ['savora://brand/nonna/reserve?location=12', [['onReservation', 12]]],
  ['savora://brand/nonna/MENU?location=here', [['onMenu', undefined]]],
  ['savora://brand/nonna/send-gift', [['openGiftModal']]],
  ['savora://brand/nonna/send-gift', [], ['gifting']],
  ['savora://brand/nonna/order?location=12', [['onOrder', 12]]],
  ['savora://brand/bistro/order', []],
  ['savora://brand/nonna/map', [['openMap']]],
  ['savora://purchase/family/map?tier_id=3', [['openTopUp', [any]], ['openMap']]],
  ['savora://purchase/family/map?tier_id=3', [['openMap']], ['credit']],
  [
    'https://app.savora.example/brand/nonna?code=GONE',
    [['openWebBrowser', 'https://app.savora.example/brand/nonna?code=GONE']],
  ],
  ['https://stranger.example/brand/nonna?code=GONE', []],
])('the page opened by %s', async (link, called, off) => {
  await follow(link, off);
  const [, params] = done.pop() as [string, { onMount: (page: GroupDetailActions) => void }];
  params.onMount(new Proxy({} as GroupDetailActions, { get: (_, name) => note(String(name)) }));
  expect(done).toEqual(called);
});

const signedOut = { brands: catalog };

test.each([
  ['savora://redeem/a%20b', 'a%20b'],
  ['savora://redeem?giftcode=abc', 'abc'],
  ['savora://redeem', 'kept earlier'],
  ['savora://rewards?offer=abc', 'kept earlier'],
])('%s waits for the sign-in', async (link, kept) => {
  syncStore(setupStore(signedOut));
  defaultMMKVInstance.set('DEFERRED_GIFT_CODE', 'kept earlier');
  await follow(link);
  expect(done).toEqual([['fails', 'Cannot execute this deeplink for unauthenticated user']]);
  expect(defaultMMKVInstance.getString('DEFERRED_GIFT_CODE')).toBe(kept);
});

test('a login link fills in the sign-in, unless somebody is signed in', async () => {
  const link = `https://app.savora.example/login/#${utoa('+12125550101, ana@savora.example')}`;
  await follow(link);
  expect(done).toEqual([unknown(link)]);
  syncStore(setupStore(signedOut));
  done = [];
  await follow(link);
  const params = { phone: '+12125550101', email: 'ana@savora.example' };
  expect(done).toEqual([['reset', { name: 'Login', params: { screen: 'PhoneLogin', params } }]]);
});

const CONFIRM = '/api/v5/current_user/confirm_email';
const RESEND = 'POST /api/v5/current_user/resend_confirmation_token';

test.each<[link: string, done: unknown[][], requests: string[]]>([
  ['savora://verify-email/good/one', [['alert', 'Email Verified']], [`GET ${CONFIRM}/good/one`]],
  ['savora://verify-email', [tab('Discovery')], []],
  [
    'savora://enterprise_user_confirmation/old%2Fone',
    [['alert', 'Expired Link']],
    [`GET ${CONFIRM}/old%2Fone`, RESEND],
  ],
  [
    'savora://verify-email/a/../../../offers',
    [['alert', 'Expired Link']],
    [`GET ${CONFIRM}/offers`, RESEND],
  ],
  [
    'savora://verify-email/..\\..\\offers',
    [['alert', 'Expired Link']],
    [`GET ${CONFIRM}/..%5C..%5Coffers`, RESEND],
  ],
])('%s, while the address isn’t confirmed', async (link, expected, sent) => {
  syncStore(setupStore({ ...member, user: { ...member.user, isVerified: false } }));
  await follow(link);
  expect(done).toEqual(expected);
  expect(requests.filter((request) => /confirm/.test(request))).toEqual(sent);
});

const linksThatAsk = [
  'savora://pay?location=A1&ticket=417',
  'savora://order/50',
  'savora://rewards?offer=NEW%26OLD',
  'savora://rewards?offer=BILL',
  'savora://challenges?challenge=9',
  'savora://purchase/bistro',
  'savora://pass?code=SPRING',
  'savora://verify-email/good/one',
];

const networkAlert = ['error', expect.stringContaining('could not connect')];

/** Hands the app a link while the server holds its answers back. The result lets them go. */
async function receiveUnanswered(link: string) {
  vi.useFakeTimers();
  syncStore(setupStore({ ...member, user: { ...member.user, isVerified: false } }));
  const server = fetch;
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  vi.stubGlobal('fetch', (address: string, options: RequestInit) =>
    held.then(() => server(address, options)),
  );
  receiveLink(link, () => appWith());
  await vi.advanceTimersByTimeAsync(1000);
  return async () => {
    release();
    await vi.advanceTimersByTimeAsync(20_000);
  };
}

describe.each(linksThatAsk)('%s', (link) => {
  test.each([
    ['signs out', clearUserData],
    ['is rejected by the server', appReset.run],
    ['is followed by another', startSession],
  ])('ends when its member %s', async (_, endSession) => {
    const answer = await receiveUnanswered(link);
    endSession();
    // The next member is there before the answer.
    syncStore(setupStore(member));
    await answer();
    expect({ done, isOverlayUp }).toEqual({ done: [], isOverlayUp: false });
    expect(store.getState().wallet.offers.map(({ code }) => code)).not.toContain('NEW&OLD');
  });

  test('gives up on a silent server, whose late answer opens nothing', async () => {
    const answer = await receiveUnanswered(link);
    await vi.advanceTimersByTimeAsync(30_000);
    expect({ done, isOverlayUp }).toEqual({ done: [networkAlert], isOverlayUp: false });
    await answer();
    expect(done).toEqual([networkAlert]);
  });
});

test.each<[link: string, more: unknown[][]]>([
  ['savora://pay?location=A1&ticket=417', []],
  ['savora://order/50', []],
  ['savora://challenges?challenge=9', []],
  ['savora://purchase/bistro', []],
  ['savora://verify-email/good/one', []],
  ['savora://rewards?offer=NEW%26OLD', [tab('Rewards')]],
  ['savora://brand/nonna?tier_id=3', [['Home/GroupDetail', any]]],
])('%s tells at once that the phone is offline', async (link, more) => {
  vi.useFakeTimers();
  syncStore(setupStore({ ...member, user: { ...member.user, isVerified: false } }));
  onlineManager.setOnline(false);
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('no connection')));
  receiveLink(link, () => appWith());
  await vi.advanceTimersByTimeAsync(1000);
  expect({ done, isOverlayUp }).toEqual({ done: [networkAlert, ...more], isOverlayUp: false });
});

test.each<[link: string, state: Partial<RootState>]>([
  ['savora://pay?location=A1&ticket=417', member],
  ['savora://order/50', member],
  ['savora://pay?l=12', { ...member, brands: empty.brands }],
])('%s tells of a request that is cut off while the phone is online', async (link, state) => {
  vi.useFakeTimers();
  syncStore(setupStore(state));
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('cut off')));
  receiveLink(link, () => appWith());
  await vi.advanceTimersByTimeAsync(1000);
  expect({ done, isOverlayUp }).toEqual({ done: [networkAlert], isOverlayUp: false });
});

test('a pay link tells of a failing server, and not of a lost connection', async () => {
  vi.stubGlobal('fetch', async () => new Response('', { status: 500 }));
  const link = 'savora://pay?location=A1&ticket=417';
  await follow(link);
  expect(done).toEqual([['error', expect.stringContaining('500')], unknown(link)]);
});

test('a link that waits for the end of a payment is not left to the next member', async () => {
  vi.useFakeTimers();
  let isPaying = true;
  receiveLink('savora://pay?l=12', () => ({ ...appWith(), isOpen: () => isPaying }));
  await clearUserData();
  syncStore(setupStore(member));
  isPaying = false;
  await vi.advanceTimersByTimeAsync(1000);
  expect(done).toEqual([]);
});

test.each([
  ['OnlineOrder', {}, 'brand/family', [['Home'], ['PUSH']]],
  [
    'GroupDetail',
    { groupSlug: 'family', brandId: 'family' },
    'brand/family',
    [page({ groupSlug: 'family' })],
  ],
  ['GroupDetail', { locationId: 11 }, 'map?location=12', [['Home'], ['PUSH']]],
  [
    'GroupDetail',
    { locationId: 12 },
    'map?location=12',
    [['Home/GroupDetail', { locationId: '12' }]],
  ],
])(
  'a restaurant opens over "%s" with %o, unless it shows already',
  async (name, params, link, expected) => {
    const home = { index: 1, routeNames: ['GroupDetail'], routes: [{}, { name, params }] };
    Object.assign(NavigationRef.current ?? {}, {
      getRootState: () => ({ index: 0, routes: [{ name: 'App', state: home }] }),
      getCurrentRoute: () => ({ name, params }),
      dispatch: ({ type }: { type: string }) => done.push([type]),
    });
    await follow(`savora://${link}`);
    expect(done).toMatchObject(expected);
  },
);

test('in New Zealand, where the tab has nothing to show, "explore" means the map', async () => {
  syncStore(setupStore({ ...member, user: { ...member.user, country: 'NZL' } as User }));
  await follow('savora://explore', ['mapExplore']);
  expect(done).toEqual([['Home'], ['Map', {}]]);
});

test('a map link that comes before the first flags goes by them', async () => {
  const features = [{ slug: 'enable_explore_map', name: 'Map', active: false }];
  const wallet = JSON.stringify({ accounts: [], features });
  vi.stubGlobal('fetch', async () => new Response(wallet));
  await follow('savora://map');
  expect(done).toEqual([['Home'], ['Map', { filter: undefined }]]);
});

test('a map link that comes before the first catalog waits for its tags', async () => {
  syncStore(setupStore({ ...member, brands: empty.brands }));
  const tags = [{ id: 7, slug: 'thai', name: 'Thai', category: 'Cuisine' }];
  const brands = [{ id: 1, slug: 'nonna', group_id: 1, name: 'Nonna', location_ids: [] }];
  const groups = [{ id: 1, name: 'Nonna', group_slug: 'nonna', brand_slugs: ['nonna'] }];
  const reply = JSON.stringify({ tags, brands, groups, locations: [], accounts: [] });
  vi.stubGlobal('fetch', async () => new Response(reply));
  await follow('savora://map/thai');
  const searchConfig = { filters: [expect.objectContaining({ name: 'Thai' })] };
  expect(done).toEqual([tab('Explore', expect.objectContaining({ searchConfig }))]);
});

test('while an update is due a link is put aside', async () => {
  const { settings } = store.getState();
  const updateSettings = { ...settings.updateSettings, targetVersion: '99.0.0' };
  syncStore(setupStore({ ...member, settings: { ...settings, updateSettings } }));
  await follow('savora://explore');
  expect(done).toEqual([]);
  expect(getAppUpdate().getDeepLink()).toBe('savora://explore');
});

test.each(['savora://pay?l=12', 'savora://explore', `savora://login/#${utoa('+12125550101')}`])(
  'the retired edition doesn’t follow %s',
  async (link) => {
    Target.current = 'tolvo';
    await follow(link);
    Target.reloadTarget();
    expect(done).toEqual([]);
  },
);

test('a link waits until a payment has ended and the app has started', async () => {
  vi.useFakeTimers();
  let isPaying = true;
  const app = { ...appWith(), isOpen: () => isPaying };
  const received = receiveLink('savora://explore', () => app);
  await vi.advanceTimersByTimeAsync(60_000);
  isPaying = false;
  for (const start of ['NoConnection', 'Loading']) {
    showRoot(start);
    await vi.advanceTimersByTimeAsync(60_000);
    expect(done).toEqual([]);
  }
  showRoot('App');
  await vi.advanceTimersByTimeAsync(1000);
  await received;
  expect(done).toEqual([tab('Explore')]);
});

test.each([
  ['App', 'NAVIGATE', 'History', [['Home/History', { isSettingsMode: true }]]],
  ['App', 'PUSH', 'GroupDetail', [['Home/GroupDetail', { isSettingsMode: true }]]],
  ['App', 'NAVIGATE', 'Explore', [tab('Explore', { isSettingsMode: true })]],
  ['App', 'NAVIGATE', 'constructor', []],
  ['App', 'GO_BACK', 'History', []],
  ['Login', 'NAVIGATE', 'History', []],
])('in "%s" a step that no navigator takes leads on: %s %s', (root, type, name, expected) => {
  showRoot(root);
  leadOn({ type, payload: { name, params: { isSettingsMode: true } } });
  expect(done).toEqual(expected);
});

test.each(['Loading', 'Login', 'Onboarding'])(
  'a link that opens the app leaves no way back to "%s", but one to the tabs',
  async (root) => {
    showRoot(root);
    await follow('savora://referrals');
    const params = { screen: 'Referrals', params: undefined, initial: false };
    expect(done).toEqual([['reset', { name: 'App', params: { screen: 'Home', params } }]]);
  },
);

/** The server has given the member an offer that the phone hasn't read of. */
function giveOffer(onAsked = async () => {}) {
  const server = fetch;
  const claim_details = { offer_claim_id: 70, status: 'active' };
  const gift = { id: 7, code: 'GIFT', amount: 5, claim_details };
  const wallet = JSON.stringify({ accounts: [], active_offers: [gift] });
  vi.stubGlobal('fetch', async (address: string, options: RequestInit) => {
    if (!address.includes('heartbeat')) return server(address, options);
    await onAsked();
    return new Response(wallet);
  });
}

test.each(['offer=GIFT', 'claim=70'])(
  'an offer that was given to the member since the wallet was read opens by "%s"',
  async (query) => {
    giveOffer();
    await follow(`savora://rewards?${query}`);
    const offer = expect.objectContaining({ id: 7 });
    expect(done).toEqual([['RewardDetail', { offer }], tab('Rewards')]);
  },
);

test('an offer that takes long leaves the member where another link has led them since', async () => {
  giveOffer(async () => {
    setClock('2026-01-31T12:00:01Z');
    await follow('savora://referrals');
  });
  await follow('savora://rewards?offer=GIFT');
  expect(done).toEqual([['Home/Referrals']]);
});

test('two taps on a link to an offer claim it once, and show it once', async () => {
  vi.useFakeTimers();
  const link = 'savora://rewards?offer=NEW%26OLD';
  for (const _ of [1, 2]) receiveLink(link, () => appWith());
  await vi.advanceTimersByTimeAsync(1000);
  expect(done).toEqual([['RewardDetail', { offer: any, claimed: true }], tab('Rewards')]);
  expect(requests.filter((request) => /claim_offer/.test(request))).toHaveLength(1);
});
