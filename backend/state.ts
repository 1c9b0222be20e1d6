import type { FeatureRequest } from '@/account/help/useRecommendFeature';
import type { SurveyRecord } from '@/account/survey/surveyQuery';
import type { AppSettingsPayload } from '@/domain/appSettings';
import type { CreditOptionRecord } from '@/domain/wallet/creditOption';
import type { PurchasePromoRecord } from '@/funds/cash/marketingPromos';
import type { PromoTileRecord } from '@/gifting/promoTiles';
import type { RailRecord } from '@/home/feed/homeFeed';
import type { StockMap } from '@/ordering/model/orderMenu';
import type { TicketQueryStatus } from '@/payment/bill/ticketSearch';
import { builtInEnterprises } from '@/ui/enterprises/builtInEnterprises';
import type { EnterpriseRecord } from '@/ui/enterprises/enterpriseRecord';
import type { LoadingScreenRecord } from '@/ui/loadingOverlay/loadingScreen';
import type { Bill } from './data/bills';
import { type CitySize, createRestaurants, type Restaurants } from './data/city';
import { homeFeed } from './data/homeFeed';
import { createMembers, type Member } from './data/members';
import { type NewPhone, newPhones } from './data/newPhones';
import { createNewsTiles } from './data/newsTiles';
import { cashOffers, createCashPromotions } from './data/plans';
import type { TableBooking } from './data/reservations';
import { survey } from './data/survey';
import type { Operation } from './routes/operations';
import type { SupportTicket } from './routes/support';

/** All that can change while the backend runs, as plain data: tests read and patch it as JSON. */
export type State = {
  /** What the backend takes for the present. Absent: the real time. */
  time?: string;
  /** Milliseconds by which its running clock is ahead of the real time. */
  clockAhead?: number;
  /** The moment that its data were made for, in milliseconds. */
  startedAt: number;
  /** The id of the last thing that was booked, of whatever kind. */
  lastId: number;
  settings: AppSettingsPayload;
  enterprises: EnterpriseRecord[];
  loadingScreens: LoadingScreenRecord[];
  home: RailRecord[];
  survey: SurveyRecord;
  newsTiles: PromoTileRecord[];
  cashOffers: (CreditOptionRecord & { visibility: string; code?: string })[];
  cashPromotions: PurchasePromoRecord[];
  /** By id: what has changed of the usual bills, and further ones. */
  bills: Record<string, Partial<Bill>>;
  /** By location id, in place of the weekday's rate. */
  creditBackRates: Record<string, number>;
  /** By location id and item id, in place of the usual stock of its menus. */
  stock: Record<string, StockMap>;
  /** By location id: one menu of so many items, in place of its usual ones. */
  menuLengths: Record<string, number>;
  /** The statuses that work with a key passes before its end. */
  steps: { payment: string[]; search: string[] };
  ticketQueries: Record<string, Operation<TicketQueryStatus>>;
  supportTickets: SupportTicket[];
  featureRequests: FeatureRequest[];
  bookings: TableBooking[];
  members: Record<string, Member>;
  /** They have deleted their accounts. Their gifts can still be claimed. */
  formerMembers: Member[];
  /** By number. */
  newPhones: Record<string, NewPhone>;
  verifications: Record<string, Verification>;
};

/** A sign-in under way. */
export type Verification = {
  phone: string;
  country: string;
  isPhoneVerified: boolean;
  email?: string;
  /** How often the app has asked for the text or the link. */
  questions: number;
};

export type Backend = {
  restaurants: Restaurants;
  state: State;
  now(): number;
  memberWith(token: string | undefined): Member | undefined;
};

const settings: AppSettingsPayload = {
  min_ios_version: '1.0.0',
  min_android_version: '1.0.0',
  current_ios_version: '1.0.0',
  current_android_version: '1.0.0',
  ios_required_update_message: 'This version no longer works. Please update the app.',
  android_required_update_message: 'This version no longer works. Please update the app.',
  ios_optional_update_message: 'A new version is ready for you.',
  android_optional_update_message: 'A new version is ready for you.',
  enable_review_prompt: '"true"',
  terms_version: 1,
};

// Restaurants never change, so that all backends of a process share them.
const cities = new Map<string, Restaurants>();

function restaurantsOf(size: CitySize): Restaurants {
  const key = `${size.locations}/${size.brands}`;
  const restaurants = cities.get(key) ?? createRestaurants(size);
  cities.set(key, restaurants);
  return restaurants;
}

export function createState(restaurants: Restaurants, time?: string): State {
  const start = time ? Date.parse(time) : Date.now();
  const state: State = {
    time,
    startedAt: start,
    lastId: 100_000,
    settings,
    enterprises: builtInEnterprises.enterprises,
    loadingScreens: [],
    home: homeFeed,
    survey,
    newsTiles: createNewsTiles(start),
    cashOffers,
    cashPromotions: createCashPromotions(start),
    bills: {},
    creditBackRates: {},
    stock: {},
    menuLengths: {},
    steps: { payment: ['pending', 'processing'], search: [] },
    ticketQueries: {},
    supportTickets: [],
    featureRequests: [],
    bookings: [],
    members: createMembers(restaurants, start),
    formerMembers: [],
    newPhones,
    verifications: {},
  };
  return JSON.parse(JSON.stringify(state));
}

export function openBackend(size: CitySize): Backend {
  const restaurants = restaurantsOf(size);
  const backend: Backend = {
    restaurants,
    state: createState(restaurants),
    now() {
      const { time, clockAhead = 0 } = backend.state;
      return time ? Date.parse(time) : Date.now() + clockAhead;
    },
    memberWith: (token) =>
      Object.values(backend.state.members).find(({ user }) => user.token === token),
  };
  return backend;
}
