import type { Money } from '@/core/money';
import type { RawBrand, RawBrandGroup, RawLocation, Tag } from '@/store/records/catalog';
import type { Offer } from '@/store/records/wallet';

/** A tag as one location or brand bears it. */
export type EntityTag = Tag & {
  /** To be shown first. */
  featured: boolean;
};

/** An offer as the member sees it. */
export type MemberOffer = Omit<Offer, 'expiresAt'> & { expiresAt?: Date; dismissed: boolean };

export type Location = RawLocation & {
  /** All that a search by name may find, in lower case. */
  searchKey: string;
  /** How often the member has been to the location's brand. */
  brandVisitCount: number;
  tags: EntityTag[];
  brandTags: EntityTag[];
  /** Street, city and state in one line. */
  address: string;
  /** These two read the store at each call. */
  getBrand: () => Brand | undefined;
  getGroup: () => BrandGroup | undefined;
};

export type Brand = RawBrand & {
  /** Absent when the member has never been there. */
  brandVisitCount?: number;
  hasVisited: boolean;
  firstVisitOfferAvailable: boolean;
  tags: EntityTag[];
  groupSlug?: string;
  groupName?: string;
  locations: Location[];
  orderLocations: Location[];
  onlineOrderSupported: boolean;
  checkoutLocations: Location[];
  checkoutSupported: boolean;
  reservationLocations: Location[];
  reservationsSupported: boolean;
  menuLocations: Location[];
  menuSupported: boolean;
  priorityReservationsSupported: false;
  /** Reads the store at each call. */
  getGroup: () => BrandGroup | undefined;
};

export type BrandGroup = RawBrandGroup & {
  brands: Brand[];
  orderBrands: Brand[];
  onlineOrderSupported: boolean;
  /** The prepaid cash balance can be spent here: a selling group that isn't a loyalty group. */
  isUniversal: boolean;
  passSupported: boolean;
  /** The largest bonus among the credit options, such as "$1,250". */
  bonusLabel?: string;
  /** What the member holds in the group's own accounts. */
  balance: number;
  /** The same, read from the store at each call. */
  getLatestBalance: () => number;
  /** Every valid offer that counts at the group. */
  offers: MemberOffer[];
  offersAmount: Money;
  offersAvailable: boolean;
  /** Without a spend amount, those of any minimum. Earned bonuses only when asked for. */
  getOffers: (spendAmount?: number, withEarnedBonus?: boolean) => MemberOffer[];
  getOffer: (spendAmount?: number, withEarnedBonus?: boolean) => MemberOffer | null;
  /** The group's balance, with the cash balance where that can be spent. */
  conditionalBalance: Money;
  /** The same with the first so many offers, and without the cash balance when asked so. */
  getConditionalBalance: (
    offerCount: number,
    withCash?: boolean,
    withEarnedBonus?: boolean,
  ) => Money;
  promptPriorityResPhone: '';
  experiences: [];
};
