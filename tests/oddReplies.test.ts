import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';
import { getSurveyQuestions } from '@/account/survey/surveyQuery';
import { authActions } from '@/auth/flow/useAuthActions';
import { SavoraError } from '@/core/api/errors';
import { config } from '@/core/config';
import { queryClient } from '@/core/queryCache';
import { recordOf, required } from '@/core/wire';
import { getAppSettings } from '@/domain/appSettings';
import { getLightweightCache } from '@/domain/catalog/getLightweightCache';
import { convertDetailedLocation } from '@/domain/detailedLocation/detailedLocation';
import { fetchDetailedLocation } from '@/domain/detailedLocation/detailedLocationQuery';
import type { Location } from '@/domain/entities';
import { prefetchOpenLocations } from '@/domain/hours/openNow';
import { fetchMarketingGuide, fetchMarketingGuides } from '@/domain/marketingGuides';
import { getCurrentUser } from '@/domain/member/currentUser';
import { getCashCache } from '@/domain/wallet/cashCache';
import { requestClaimOffer } from '@/domain/wallet/claimOffer';
import { getWalletCache } from '@/domain/wallet/getWalletCache';
import { getOpenLocations } from '@/explore/query/openLocations';
import { fetchRecommendedLocationIds } from '@/explore/query/recommendations';
import { fetchSearchResults } from '@/explore/query/remoteSearch';
import { getCreditCards } from '@/funds/cards/savedCards';
import { updateRewards as fetchCreditBack } from '@/funds/cash/creditBackQuery';
import { getMarketingPromos } from '@/funds/cash/marketingPromos';
import { getPurchasePage } from '@/funds/cash/purchasePage';
import { prefetchRewards } from '@/funds/offers/rewardsQuery';
import { historySearch } from '@/funds/runner/historySearch';
import { redeemGift, universalClaim } from '@/gifting/giftClaims';
import { getPromos } from '@/gifting/promoTiles';
import { getReferrals } from '@/gifting/referrals/referralsQuery';
import { getSimilarLocations } from '@/home/discovery/useSimilarLocations';
import { fetchFavorites } from '@/home/feed/favorites';
import { updateHomeFeed } from '@/home/feed/homeFeed';
import { convertFeed } from '@/ordering/model/orderMenuData';
import { fetchMenu } from '@/ordering/model/orderMenuQuery';
import { generateLegacyTicket } from '@/payment/bill/legacyTicket';
import { getLocationConfig } from '@/payment/bill/locationConfigQuery';
import { getLocationIdForTicket, searchTickets } from '@/payment/bill/ticketSearch';
import { fetchOrderList } from '@/payment/history/activeOrdersQuery';
import { getHistoryTransaction, getUserHistory } from '@/payment/history/historyRecords';
import { transformOpenTabTransaction } from '@/payment/history/openTabTransaction';
import { fetchTab } from '@/payment/openTab/detail/useTabTransaction';
import { requestOpenTab } from '@/payment/openTab/openTabService';
import { fetchScanToPayStatus } from '@/payment/scanToPay/scanToPayCalls';
import { toQrPaySuccess } from '@/payment/scanToPay/transformQrPayTransaction';
import {
  fetchRedemptionStatus,
  makeAsyncPayment,
  makeSyncPayment,
} from '@/payment/transaction/paymentCalls';
import { toPaymentRequest } from '@/payment/transaction/paymentRequest';
import { redemptionSuccessToPaymentResponse } from '@/payment/transaction/paymentResponse';
import { fetchReviews } from '@/restaurant/blocks/reviews/reviewsQuery';
import {
  fetchLocationMenu,
  fetchMenuHighlights,
  searchLocationMenu,
} from '@/restaurant/menu/menuQueries';
import { IntegratedReservationProvider } from '@/restaurant/reservations/providers/IntegratedReservationProvider';
import { setupStore, store, syncStore } from '@/store/store';
import { getLatestEnterpriseConfig } from '@/ui/enterprises/enterprisesCache';
import { prefetchLoadingScreens } from '@/ui/loadingOverlay/loadingScreens';
import { createGuides } from '../backend/data/details';
import { giftCode } from '../backend/data/receipts';
import { guidOf } from '../backend/data/tabs';
import { CODE } from '../backend/routes/verifications';
import { createBackend } from '../backend/server';
import { openBackend } from '../backend/state';
import { faultFinder, spoilings } from './oddValues';

vi.mock('@/ui/Image', () => ({ prefetchImages: async () => true }));

type Row = [name: string, read: () => Promise<unknown>, requiredFields?: string[]];

const menuFields = ['menus', 'menus.*', 'menus.*.categories'];

/**
 * Every read of the app, and the fields without which it fails as a whole. Each field of each
 * reply is spoiled in turn; what comes out, and what is in the store then, must keep its kinds.
 */
const reads: Row[] = [
  [
    'the catalog',
    () => getLightweightCache('US', someIds),
    [
      'brands',
      'groups',
      'groups.*.brand_slugs',
      'locations',
      'locations.*.address',
      'locations.*.day_parts',
    ],
  ],
  ['a restaurant', () => Promise.all(someIds.map(readDetails)), ['location']],
  ['free tables', readSlots],
  ['reviews', () => fetchReviews(10_001), ['reviews']],
  ['what is open', prefetchOpenLocations, ['locations']],
  ['the guides', fetchMarketingGuides, ['guides']],
  [
    'a guide',
    () => fetchMarketingGuide(createGuides(restaurants)[0]?.id ?? 0),
    ['guide', 'guide.id'],
  ],
  [
    'the member',
    () => getCurrentUser(undefined, true),
    ['user', 'user.id', 'user.location', 'user.details'],
  ],
  ['the wallet', getWalletCache, ['accounts']],
  ['the settings', getAppSettings],
  ['plans and credit', getCashCache],
  ['a group’s credit', () => getPurchasePage('osteria-lucia'), ['gcos']],
  ['promotions', getMarketingPromos],
  ['the cards', getCreditCards],
  ['credit back', fetchCreditBack, ['history']],
  ['rewards', () => prefetchRewards(null)],
  ['a claim', () => requestClaimOffer(504), ['status', 'error', 'offer', 'offer.id']],
  ['news tiles', getPromos],
  ['referrals', getReferrals],
  ['a claimed gift', () => redeemGift(giftCode(8016)), ['credit_gift', 'credit_gift.amount']],
  [
    'a claimed code',
    () => universalClaim('DINNER15'),
    ['offer', 'offer.status', 'offer.error', 'offer.offer', 'offer.offer.id'],
  ],
  ['recommendations', fetchRecommendedLocationIds, ['project_locations']],
  ['a search', () => fetchSearchResults({ query: 'pizza in soho' })],
  ['what is open for dinner', () => getOpenLocations({ dayPart: 'dinner' }), ['location_ids']],
  ['favorites', fetchFavorites],
  ['the home feed', updateHomeFeed],
  ['similar restaurants', async () => (await getSimilarLocations(10_001)) ?? { brands: [] }],
  ['the survey', readSurvey, ['survey', 'survey.id', 'survey.questions', 'responses']],
  ['the history', getUserHistory, ['transactions']],
  ['a receipt', () => getHistoryTransaction(8001), ['transaction', 'transaction.id']],
  ['orders and tabs', fetchOrderList, ['transactions']],
  ['a new tab', openTab, ['id', 'status']],
  [
    'a tab',
    async () => fetchTab((await openTab()).id),
    ['id', 'status', 'transaction', 'transaction.id', 'transaction.status'],
  ],
  ['a scanned payment', readPaidScan, ['transaction']],
  ['where a bill is', () => getLocationIdForTicket('LUCIA', '417')],
  [
    'how a location takes payments',
    () => Promise.all([10_002, 10_003, 10_006].map(getLocationConfig)),
  ],
  ['bills', () => findBills(10_001, false)],
  ['bills, by a query', () => findBills(10_002, true), ['idempotency_key', 'status']],
  ['a payment', () => makeSyncPayment(typedPayment())],
  ['a payment with a key', payWithKey, ['status']],
  [
    'an order menu',
    readOrderMenu,
    [
      'config',
      'config.menus',
      'config.menus.*.availability',
      'config.modifiers.*.modifier_options',
      'availability',
      'schedules',
      'overrides',
      ...[
        'config.menus.*.categories.*.menu_items.*',
        'config.menus.*.categories.*.categories.*.menu_items.*',
        'config.modifiers.*',
        'config.modifiers.*.modifier_options.*',
      ].flatMap((priced) => [
        `${priced}.pricing_rules`,
        `${priced}.pricing_rules.time_specific_pricing_rules`,
        `${priced}.pricing_rules.size_sequence_pricing_rules`,
      ]),
    ],
  ],
  ['menus', () => readMenus(fetchLocationMenu(10_020)), menuFields],
  ['a search of menus', () => readMenus(searchLocationMenu(10_020, 'lemon')), menuFields],
  ['a menu’s highlights', () => readMenus(fetchMenuHighlights(10_020)), ['items']],
  ['the edition', readEdition],
  ['a payment’s trace', readTraces, ['transactions']],
  ['the loading picture', prefetchLoadingScreens],
  ['a sign-in', signInSteps, ['verify_action', 'phone_token', 'email_token']],
  ['a refusal', () => fetchMarketingGuide(0).catch(wordsOf)],
];

/** Nothing is taken from these replies. */
const unread = [
  '/api/v1/users/remove_cc.json',
  '/api/v5/current_user/confirm_email/:token{.+}',
  '/api/v5/verifications/sna/:id',
];

const city = { locations: 60, brands: 40 };
const { restaurants } = openBackend(city);
const someIds = restaurants.locations.slice(0, 12).map(({ id }) => id);

const readDetails = async (id: number) =>
  convertDetailedLocation(await fetchDetailedLocation(id), { getBrand: () => ({}) } as Location);

/** Any odd field fails this read. Its features are carried along as they come: no screen reads them. */
async function readEdition() {
  const edition = await getLatestEnterpriseConfig().catch(() => null);
  return { ...edition, enterpriseFeatures: [] };
}

/** An answer's title goes back to the server as it came: no screen reads it. */
async function readSurvey() {
  const { responses, ...survey } = await getSurveyQuestions();
  return { ...survey, responses: responses.map(({ slug, selections }) => ({ slug, selections })) };
}

async function openTab() {
  const locationId = restaurants.locations.find(({ open_tab }) => open_tab)?.id ?? 0;
  const record = await requestOpenTab({ locationId, userId: 101, stripeSourceId: 1010 });
  return transformOpenTabTransaction(record);
}

async function readPaidScan() {
  const { transaction } = await fetchScanToPayStatus(guidOf(904));
  return toQrPaySuccess(required(recordOf(transaction)), { brandName: 'Noodles' }, 0.1);
}

/** Any item's stock may be a number or a word, so the stock is judged as a list. */
async function readOrderMenu() {
  const { menus, hours, timezone, prepTime } = convertFeed(await fetchMenu(10_020));
  const listed = menus.map((menu) => ({
    ...menu,
    itemAvailability: Object.values(menu.itemAvailability),
  }));
  return { menus: listed, hours, timezone, prepTime };
}

/** Dietary tags are carried along as they come: no screen reads them. */
const readMenus = async (read: Promise<unknown>) =>
  JSON.parse(JSON.stringify(await read, (key, value) => (key === 'dietaryTags' ? [] : value)));

function readSlots() {
  const connection = { reservationConnectionId: 10_001, groupId: 1, timeZone: 'America/New_York' };
  const provider = Object.assign(new IntegratedReservationProvider({}), connection);
  const date = DateTime.fromISO('2099-03-06T19:00-05:00');
  return provider.fetchSlots({ date, guests: 2, allergens: [] });
}

async function readTraces() {
  const search = historySearch({ kind: 'bill', locationId: 1 }, [], () => {});
  return (await search.read(new AbortController().signal)).bookings;
}

const findBills = (location_id: number, isAsync: boolean) =>
  searchTickets({ location_id }, { isAsync, signal: new AbortController().signal });

function typedPayment() {
  const choices = { paymentMethodId: 1010, ignoreBalance: true, additionalTipAmount: 5 };
  const bill = { locationId: 10_008, ticket: generateLegacyTicket(30) };
  return toPaymentRequest({ ...choices, ...bill }, undefined, null);
}

async function payWithKey() {
  await makeAsyncPayment(typedPayment(), 'key');
  return redemptionSuccessToPaymentResponse((await fetchRedemptionStatus('key')).data);
}

async function signInSteps() {
  const asked = await authActions.loginWithPhone({
    cc: 'US',
    phoneNumber: '+12125550191',
    marketingOptIn: true,
  });
  const verified = await authActions.verifyWithOTP(CODE);
  return [asked, verified, await authActions.initiateEmailVerification('quinn@example.com', false)];
}

function wordsOf(failure: unknown) {
  const { title, message, type } = SavoraError.fromUnknown(failure);
  return { title, message, type };
}

type Reply = { address: string; status: number; body: unknown };

const answer = ({ status, body }: Reply) => new Response(JSON.stringify(body), { status });

/** What a read gives and stores on a member's fresh phone; nothing when it fails. */
async function outcomeOf(read: Row[1], token: string) {
  config.BACKEND_ENDPOINT = 'http://localhost';
  syncStore(setupStore({ user: { token } }));
  queryClient.clear();
  try {
    return { result: await read(), state: store.getState() };
  } catch {
    return undefined;
  }
}

/** The read as each of the backend's members has it, with the replies that it got. */
async function record(read: Row[1]) {
  const backend = createBackend(city);
  const loadingScreens = [
    {
      id: 1,
      min_duration: 500,
      start_date: '2000-01-01',
      end_date: '2999-01-01',
      screen_image_path: 'snow.png',
    },
  ];
  const patch = {
    method: 'PATCH',
    body: JSON.stringify({ loadingScreens, steps: { payment: ['pending'] } }),
  };
  const { members } = await (await backend.request('/_control/state', patch)).json();
  const runs = [];
  for (const token of Object.keys(members).map((name) => `token-${name}`)) {
    const replies: Reply[] = [];
    vi.stubGlobal('fetch', async (address: string, options: RequestInit) => {
      const response = await backend.request(address, options);
      const reply = { address, status: response.status, body: await response.json() };
      replies.push(reply);
      return answer(reply);
    });
    const outcome = await outcomeOf(read, token);
    if (outcome) runs.push({ token, replies, outcome });
  }
  return runs;
}

test.each(reads)(
  'no odd field gets through: %s',
  { timeout: 900_000 },
  async (_, read, requiredFields = []) => {
    const runs = await record(read);
    expect(runs.length, 'the read works on sound replies').toBeGreaterThan(0);
    const findFault = faultFinder(runs.map(({ outcome }) => outcome));
    const tried = new Map<string, Set<string>>();
    const faults = new Set<string>();
    const fatal = new Set<string>();

    for (const { token, replies } of runs)
      for (const reply of replies) {
        const endpoint = new URL(reply.address).pathname.replace(/\d+$/, '');
        tried.set(endpoint, tried.get(endpoint) ?? new Set());
        for (const { field, odd, spoiled } of spoilings(reply.body, tried.get(endpoint))) {
          vi.stubGlobal('fetch', async (address: string) => {
            const asked = replies.find((one) => one.address === address) ?? reply;
            return answer(asked === reply ? { ...reply, body: spoiled } : asked);
          });
          const outcome = await outcomeOf(read, token);
          if (!outcome) fatal.add(field);
          const fault = findFault(outcome);
          if (fault) faults.add(`${field} = ${JSON.stringify(odd)}: ${fault}`);
        }
      }
    expect([...faults]).toEqual([]);
    expect(fatal).toEqual(new Set(requiredFields));
  },
);

test('every reply of the backend has its row', { timeout: 900_000 }, async () => {
  const asked: string[] = [];
  for (const [, read] of reads)
    for (const { replies } of await record(read))
      asked.push(...replies.map(({ address }) => new URL(address).pathname));

  const missing = createBackend(city)
    .routes.filter(({ method, path }) => method === 'GET' && path.startsWith('/api/'))
    .map(({ path }) => path)
    .filter((path) => {
      const pattern = new RegExp(`^${path.replaceAll(/:[^/]+/g, '[^/]+')}$`);
      return !asked.some((one) => pattern.test(one));
    });
  expect(missing.filter((path) => !unread.includes(path))).toEqual([]);
});
