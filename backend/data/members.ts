import type { SurveyResponse } from '@/account/survey/surveyQuery';
import type { AddressRecord, UserRecord } from '@/domain/member/userRecord';
import type {
  FeatureRecord,
  HeartbeatResponse,
  HouseAccountRecord,
  OfferRecord,
} from '@/domain/wallet/walletRecords';
import type { CreditCardRecord } from '@/funds/cards/savedCards';
import type { CreditBackReply } from '@/funds/cash/creditBackQuery';
import type { RewardRecord } from '@/funds/offers/reward';
import type { ReferralRecord } from '@/gifting/referrals/referralsQuery';
import { emptyLedger, type Ledger } from '../books/ledger';
import { createChallenges } from './challenges';
import type { Restaurants } from './city';
import { creditBackOfRegular, firstCreditBack, noCreditBack } from './creditBack';
import { createHistories } from './history';
import { createOffers } from './offers';
import { levels, planAt } from './plans';
import { createReferrals } from './referrals';
import { answersOfRegular } from './survey';
import { createTabs, paidScan, type Scan, type Tab } from './tabs';

/** How the sign-in of a phone number differs from a code and nothing else. */
export type SignIn = {
  /** The carrier is asked first, without the member's help. */
  carrier?: 'confirms' | 'has no answer';
  /** No code gets through to the phone: only a text message from it can confirm it. */
  isWithoutCodes?: boolean;
  /** Asked for once the phone is confirmed, after the e-mail address. */
  asksFor?: 'password' | 'e-mail link';
  refusal?: 'too many tries' | 'blocked region' | 'expired token';
};

export type Member = {
  /** What the member shows of the app. */
  situation: string;
  signIn?: SignIn;
  /** Of those who have chosen one themselves. */
  password?: string;
  /** Of the last request to delete the account. */
  deletionToken?: string;
  user: UserRecord;
  /** On, off, or the side of an experiment that the member is on. */
  flags: Record<string, boolean | string>;
  /** What the heartbeat tells of the member besides flags and offers. */
  wallet: Omit<HeartbeatResponse, 'app_settings' | 'features' | 'active_offers'>;
  offers: OfferRecord[];
  challenges: RewardRecord[];
  referrals: ReferralRecord[];
  cards: CreditCardRecord[];
  addresses: AddressRecord[];
  /** Brand slugs, oldest first. */
  favorites: string[];
  surveyAnswers: SurveyResponse[];
  /** Newest first, as are the scans. */
  tabs: Tab[];
  scans: Scan[];
  creditBack: CreditBackReply;
  ledger: Ledger;
};

const DAY = 86_400_000;

const usualFlags = {
  enable_offers: true,
  enable_prepay: true,
  enable_gifting: true,
  enable_discovery_home: true,
  enable_referrals: true,
  enable_challenges: true,
  enable_subscription: true,
  enable_explore_map: true,
  enable_ai_search: 'on',
  enable_integrated_menu_gallery: true,
  enable_integrated_menu: true,
  enable_integrated_menu_highlights: true,
  enable_notifications: true,
  enable_dietary_restrictions: true,
  enable_async_payments: true,
  enable_new_explore_screen: true,
};

const newFlags = {
  enable_subscription_upsell: true,
  enable_recommended_filter: true,
  enable_map_as_default_tab: 'treatment',
  enable_booking_assistant_modal: true,
  enable_checkout_help_modal: true,
  enable_cluster_zoom: true,
  enable_logout_side_nav: true,
  enable_new_prepurchase: true,
  enable_delivery: true,
  enable_new_checkout_flow: 'treatment',
  enable_review_touts: true,
  welcome_back_modal: 'treatment',
  'variable-percent-back': 'treatment',
  enable_notification_incentive: true,
  limited_time_offer_design: true,
  enable_balance_as_offer: true,
  enable_pay_success_variant: 'treatment',
};

export const toFeatures = (flags: Member['flags']): FeatureRecord[] =>
  Object.entries(flags).map(([slug, value]) => ({
    slug,
    name: slug.replace(/^enable_/, '').replaceAll(/[_-]/g, ' '),
    beta: false,
    data: {},
    active: value !== false,
    variant: typeof value === 'string' ? value : null,
    self_opt_in: false,
  }));

const homes = {
  US: { latitude: 40.7308, longitude: -73.9973 },
  CAN: { latitude: 43.648, longitude: -79.398 },
  AUS: { latitude: -37.812, longitude: 144.968 },
  NZL: { latitude: -36.85, longitude: 174.758 },
};

const later = (time: number) => (days: number) => new Date(time + days * DAY).toISOString();

const createCard = (
  time: number,
  own: Partial<CreditCardRecord> & { id: number },
): CreditCardRecord => ({
  nickname: null,
  zip: '10014',
  last_four: '4242',
  brand: 'Visa',
  exp_month: 9,
  exp_year: String(new Date(time).getUTCFullYear() + 3),
  created_at: later(time)(-300),
  updated_at: later(time)(-300 + own.id / 1000),
  ...own,
});

type OwnParts = { user?: Partial<UserRecord>; wallet?: Partial<Member['wallet']> } & Partial<
  Omit<Member, 'user' | 'wallet' | 'situation'>
>;

type Essentials = {
  id: number;
  name: [first: string, last: string];
  phone: string;
  situation: string;
};

export function createMember(
  time: number,
  { id, name: [first, last], phone, situation }: Essentials,
  { user, wallet, ...own }: OwnParts = {},
): Member {
  const at = later(time);
  const name = first.toLowerCase();
  const country = (user?.location?.country ?? 'US') as keyof typeof homes;
  return {
    situation,
    flags: usualFlags,
    offers: [],
    challenges: [],
    referrals: [],
    cards: [createCard(time, { id: id * 10 })],
    addresses: [],
    favorites: [],
    surveyAnswers: [],
    tabs: [],
    scans: [],
    creditBack: noCreditBack,
    ledger: emptyLedger(),
    ...own,
    user: {
      id,
      first_name: first,
      last_name: last,
      email: `${name}@savora.example`,
      location: { country },
      token: `token-${name}`,
      phone_number: phone,
      profile_picture: null,
      referral_code: `${first.toUpperCase()}25`,
      details: { ga_identifier: `ga-${id}` },
      subscriber_id: `subscriber-${id}`,
      device_tokens: [],
      member_since: at(-400),
      email_verified_at: at(-399),
      referral: { get: 25, give: 25, min_spend: 50, expiration: at(60).slice(0, 10) },
      dietary_restrictions: [],
      birthday: '1990-05-17',
      ...user,
    },
    wallet: {
      location: homes[country],
      bills_paid_count: 0,
      total_savings: 0,
      visited_locations_count: 0,
      unspent_savings: 0,
      unspent_savings_percent: 0,
      visited_brands: [],
      cash_balance: 0,
      accounts: [],
      // The plans are for North America.
      subscription: ['US', 'CAN'].includes(country) ? planAt(levels.free, time) : {},
      ...wallet,
    },
  };
}

export function createMembers(restaurants: Restaurants, time: number): Record<string, Member> {
  const { groups, brands, locations } = restaurants;
  const offers = createOffers(restaurants, time);
  const histories = createHistories(restaurants, time);
  const tabs = createTabs(restaurants, time);
  const at = later(time);
  const card = (own: Parameters<typeof createCard>[1]) => createCard(time, own);

  function account(brandSlug: string, balance: number | string): HouseAccountRecord {
    const brand = brands.find(({ slug }) => slug === brandSlug);
    const group = groups.find(({ id }) => id === brand?.group_id) ?? groups[0];
    if (!group) throw new Error('A city needs a restaurant.');
    return {
      account_id: 700 + group.id,
      name: group.name,
      account_type: group.group_slug,
      balance,
      selling: !group.sold_out,
      group_ids: [group.id],
    };
  }
  const brandIn = (country: string) =>
    locations.find(({ address }) => address.country_code === country)?.brand_slug ?? '';

  let id = 100;
  function member(name: [string, string], phone: string, situation: string, own?: OwnParts) {
    id += 1;
    return createMember(time, { id, name, phone, situation }, own);
  }

  return {
    ana: member(
      ['Ana', 'Morales'],
      '+12125550101',
      'A regular: balance, accounts, offers, two cards, an order on its way',
      {
        user: { profile_picture: { path: 'people/ana.png' } },
        favorites: ['osteria-lucia', 'sushi-koyo', 'blue-heron'],
        surveyAnswers: answersOfRegular,
        wallet: {
          bills_paid_count: 23,
          total_savings: '184.20',
          visited_locations_count: 11,
          unspent_savings: '12.35',
          unspent_savings_percent: 5,
          visited_brands: [
            { brand: 'osteria-lucia', visits: 6 },
            { brand: 'noodle-republic', visits: 4 },
            { brand: 'blue-heron', visits: 1 },
          ],
          cash_balance: '84.50',
          accounts: [
            account('osteria-lucia', 40),
            account('noodle-republic', '17.25'),
            account('sushi-koyo', '0.00'),
          ],
        },
        offers: [offers.welcome, offers.creditBack, offers.oysters, offers.pizza, offers.used],
        challenges: createChallenges(restaurants, time),
        referrals: createReferrals(time),
        creditBack: creditBackOfRegular(time),
        cards: [
          card({ id: 1010 }),
          card({
            id: 1011,
            brand: 'MasterCard',
            last_four: '4444',
            nickname: 'Work',
            exp_month: '3',
          }),
        ],
        addresses: [
          {
            id: 801,
            address_tag: 'Home',
            address_line1: '84 Bedford St',
            address_line2: 'Apt 3',
            city: 'New York',
            state: 'NY',
            country: 'US',
            postal_code: '10014',
            latitude: 40.7321,
            longitude: -74.0053,
            delivery_instructions: { delivery_method: 'leave_at_door', details: 'Third floor' },
            last_selected_at: at(-3),
          },
        ],
        ledger: { ...emptyLedger(), history: histories.everyKind },
        tabs: [tabs.settled],
        scans: [paidScan(restaurants, time)],
      },
    ),
    ben: member(
      ['Ben', 'Okafor'],
      '+12125550102',
      'New today: nothing paid, no card, e-mail not confirmed',
      {
        user: {
          member_since: new Date(time).toISOString(),
          email_verified_at: null,
          birthday: null,
        },
        wallet: { subscription: {} },
        offers: [{ ...offers.welcome, requires_email_verification: true }],
        cards: [],
      },
    ),
    cleo: member(
      ['Cleo', 'Laurent'],
      '+12125550103',
      'Savora Pass, paid each month; is invited to book a table',
      {
        flags: {
          ...usualFlags,
          'variable-percent-back': 'treatment',
          enable_booking_assistant_modal: 'treatment',
        },
        wallet: {
          bills_paid_count: 61,
          total_savings: 812.4,
          visited_locations_count: 34,
          visited_brands: [{ brand: 'juniper-and-rye', visits: 9 }],
          cash_balance: 212,
          subscription: planAt(levels.pass, time, { stripe_source_id: 1030 }),
        },
        offers: [offers.pass, offers.pizza],
      },
    ),
    dan: member(
      ['Dan', 'Weiss'],
      '+12125550104',
      'The only card has expired, so neither the plan nor a tab could be charged; has the older home tab',
      {
        flags: { ...usualFlags, enable_new_explore_screen: false },
        wallet: {
          cash_balance: '5.00',
          subscription: planAt(levels.pass, time, {
            status: 'payment_failed',
            stripe_source_id: 1040,
          }),
        },
        cards: [card({ id: 1040, exp_month: '4', exp_year: '2023', zip: null })],
        tabs: [tabs.declined],
      },
    ),
    eva: member(
      ['Eva', 'Lindqvist'],
      '+12125550105',
      'Cancelled the plan, which has run out; has a tab open at a bar',
      {
        wallet: {
          subscription: planAt(levels.pass, time, {
            status: 'canceled',
            expired: true,
            auto_renew_enabled: false,
            next_bill_datetime_utc: at(-4),
          }),
        },
        tabs: [tabs.open],
      },
    ),
    finn: member(
      ['Finn', 'Byrne'],
      '+12125550106',
      'Has every new function, and has just paid a first bill',
      {
        flags: { ...usualFlags, ...newFlags },
        wallet: {
          bills_paid_count: 1,
          visited_locations_count: 1,
          visited_brands: [{ brand: 'osteria-lucia', visits: 1 }],
          cash_balance: 60,
          subscription: planAt(levels.plus, time),
        },
        creditBack: firstCreditBack(time),
        ledger: { ...emptyLedger(), history: histories.firstBill },
        offers: [offers.creditBack, offers.oysters, offers.pass],
      },
    ),
    gita: member(['Gita', 'Rao'], '+12125550107', 'Has no function that can be switched off', {
      flags: Object.fromEntries(
        Object.keys({ ...usualFlags, ...newFlags }).map((slug) => [slug, false]),
      ),
      wallet: { subscription: {} },
    }),
    hugo: member(['Hugo', 'Tremblay'], '+14165550108', 'Lives in Canada', {
      user: { location: { country: 'CAN' } },
      wallet: { cash_balance: '45.00', accounts: [account(brandIn('CAN'), 20)] },
    }),
    isla: member(['Isla', 'Fraser'], '+61491570156', 'Lives in Australia', {
      user: { location: { country: 'AUS' } },
      wallet: { accounts: [account(brandIn('AUS'), '35.50')] },
    }),
    jack: member(
      ['Jack', 'Ngata'],
      '+64215550110',
      'Lives in New Zealand, with vouchers for restaurants',
      {
        user: { location: { country: 'NZL' } },
        wallet: { accounts: [account(brandIn('NZL'), 50)] },
      },
    ),
    kim: member(
      ['Kim', 'Sato'],
      '+12125550111',
      'Long with us: large balances, diets, a plan given for free',
      {
        user: {
          member_since: '2019-03-02T12:00:00.000Z',
          referral: { get: 50, give: 20, min_spend: 50, expiration: at(5).slice(0, 10) },
          dietary_restrictions: [
            { name: 'Vegetarian', slug: 'vegetarian' },
            { name: 'Gluten free', slug: 'gluten_free' },
          ],
          profile_picture: { path: 'people/kim.png' },
        },
        wallet: {
          bills_paid_count: 412,
          total_savings: '6120.75',
          visited_locations_count: 143,
          unspent_savings: 96.5,
          unspent_savings_percent: '10',
          visited_brands: brands
            .slice(0, 20)
            .map(({ slug }, index) => ({ brand: slug, visits: 20 - index })),
          cash_balance: '1240.00',
          accounts: ['osteria-lucia', 'casa-marisol', 'saffron-house', 'iron-and-ember'].map(
            (slug, index) => account(slug, 100 + index * 62.5),
          ),
          subscription: planAt(levels.plus, time, {
            campaign_influenced: true,
            auto_renew_enabled: false,
            trial_expires_at: at(20),
          }),
        },
        flags: { ...usualFlags, limited_time_offer_design: true },
        offers: [
          offers.creditBack,
          offers.oysters,
          offers.pizza,
          offers.pass,
          offers.everywhere,
          offers.takeout,
          offers.limitedTime,
        ],
        creditBack: firstCreditBack(time),
        ledger: { ...emptyLedger(), history: histories.toPickUp },
      },
    ),
    lena: member(
      ['Lena', 'Brandt'],
      '+12125550112',
      'Code, then lena@savora.example and password',
      {
        signIn: { asksFor: 'password' },
      },
    ),
    max: member(['Max', 'Adeyemi'], '+12125550113', 'The carrier confirms the phone: no code', {
      signIn: { carrier: 'confirms' },
    }),
    nora: member(
      ['Nora', 'Haddad'],
      '+12125550114',
      'The carrier has no answer: a code after all',
      {
        signIn: { carrier: 'has no answer' },
      },
    ),
    omar: member(['Omar', 'Silva'], '+12125550115', 'No code arrives: “Tap to text us instead”', {
      signIn: { isWithoutCodes: true },
    }),
    pia: member(
      ['Pia', 'Novak'],
      '+12125550116',
      'Code, then pia@savora.example and the link sent there',
      {
        signIn: { asksFor: 'e-mail link' },
      },
    ),
  };
}
