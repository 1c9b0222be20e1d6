import type {
  NavigationProp,
  NavigatorScreenParams,
  ParamListBase,
  RouteProp,
} from '@react-navigation/native';
import type { FunctionComponent, RefObject } from 'react';
import type { RouteTarget } from '@/core/navigation';
import type { Brand, BrandGroup, Location } from '@/domain/entities';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { SearchConfig } from '@/domain/search/searchConfig';
import type { MapHandle } from '@/platform/map/map.types';
import type { CreditOption, SubscriptionLevel } from '@/store/records/cash';
import type { Transaction } from '@/store/records/transaction';

// One type for each navigator, from the outermost to the innermost: a name can stand in several.

/** What the start-up screen is told by the flow that sends the app back to it. */
export type LoadingParams = {
  /** Rebuild the catalog before the app shows. */
  forceUpdateCache?: boolean;
  giftCode?: string;
  invalidGiftCode?: boolean;
  showEmailVerificationToast?: boolean;
  /** The sign-in has waited for the catalog: whatever is missing comes while the app shows. */
  hasWaited?: boolean;
};

/** How a link opens the sign-in form with what it knows of the member. */
export type LoginRouteParams = { screen: 'PhoneLogin'; params: { phone?: string; email?: string } };

export type RootRoutes = {
  App: NavigatorScreenParams<DrawerRoutes> | undefined;
  /** The start-up screen hands its own parameters on to what takes its place. */
  Login: NavigatorScreenParams<AuthRoutes> | LoadingParams | undefined;
  NoConnection: LoadingParams | undefined;
  Loading: LoadingParams | undefined;
  NetworkConfig: undefined;
  TolvoTombstone: LoadingParams | undefined;
  Onboarding: undefined;
};

export type AuthRoutes = {
  PhoneLogin: { phone?: string; email?: string } | undefined;
  Register: { firstName?: string; lastName?: string } | undefined;
  PasswordCreate: { firstName?: string; lastName?: string; birthday?: string } | undefined;
  SNAVerification: { snaUrl: string; email?: string };
  OPTVerification: { savoraPhoneNumber?: string; email?: string } | undefined;
  SMSVerificationPolling: { savoraPhoneNumber?: string } | undefined;
  EmailVerificationPolling: { skippable?: boolean } | undefined;
  EmailConfirmation: { email?: string } | undefined;
  PasswordConfirmation: { password?: string } | undefined;
  LegacyOnboarding: undefined;
};

export type DinePreferencesParams = {
  isEditPreferences?: boolean;
  /** The member has confirmed their answers. */
  onSurveyCompleted?: () => void;
};

export type DrawerRoutes = {
  Home: NavigatorScreenParams<HomeRoutes> | undefined;
  AccountOverview: NavigatorScreenParams<AccountRoutes> | undefined;
  DinePreferences: DinePreferencesParams | undefined;
  DeleteAccount: undefined;
  PaymentMethods: undefined;
  PartnerRecommend: undefined;
  Referrals: undefined;
  HelpCenter: NavigatorScreenParams<HelpRoutes> | undefined;
  Settings: undefined;
  Policy: undefined;
};

export type ReportIssueParams = {
  /** The kind of issue that the form starts with. */
  issue?: string;
  /** The order that the report is about. */
  transaction?: Transaction;
  /** The screen goes back by itself unless this returns a value. */
  onBack?: () => unknown;
  postSubmitNavigation?: () => void;
  previous_screen?: string;
};

/** What a restaurant's page can be asked to do once it shows. */
export type GroupDetailActions = {
  onPayBill(): void;
  onOrder(locationId?: number | string): void;
  openMap(): void;
  onMenu(locationId?: number | string): void;
  openTopUp(options?: CreditOption[]): void;
  onReservation(locationId?: number | string): void;
  openGiftModal(): void;
  brand?: Brand;
};

export type BlockKey = 'brands' | 'experiences' | 'top-up' | 'locations' | 'gifting' | 'guides';

export type GroupDetailParams = {
  groupId?: number;
  groupSlug?: string;
  /** A brand's slug, or the group's own. */
  brandId?: string;
  /** A link gives it as text. */
  locationId?: number | string;
  /** In place of the group's own, for this visit. */
  creditOptions?: CreditOption[];
  /** False: a brand that the catalog lacks doesn't load the catalog anew. */
  reloadCache?: boolean;
  /** The lower parts of the page, in their order. */
  blocks?: BlockKey[];
  showReservations?: boolean;
  backButtonLabel?: string;
  Toolbar?: FunctionComponent;
  /** Called once, when the page has found its restaurant. */
  onMount?: (actions: GroupDetailActions) => void;
  /** Called when the page goes. */
  onBack?: () => void;
};

export type HomeRoutes = {
  _Tabs: NavigatorScreenParams<TabRoutes> | undefined;
  DinePreferences: DinePreferencesParams | undefined;
  GroupDetail: GroupDetailParams;
  OnlineOrder: { brand?: Brand; group?: BrandGroup; location?: Location };
  PendingOrder: { transaction: Transaction };
  ReportIssue: ReportIssueParams | undefined;
  History: { isSettingsMode?: boolean } | undefined;
  HistoryDetail: { transaction: Transaction; showDetailedServiceCharges?: boolean };
  PassMarketing: { level?: SubscriptionLevel; onboardingMode?: boolean } | undefined;
  CashMarketing: { creditOptions?: CreditOption[] } | undefined;
  UniversalSettings: undefined;
  Referrals: undefined;
  UniversalFAQs: undefined;
  GiftingFAQ: undefined;
  HouseAccounts: { includeZeroBalance?: boolean } | undefined;
};

export type ExploreRouteParams = {
  searchConfig?: SearchConfig;
  /** False: the map stays where it is when the search is applied. */
  resetMapCenter?: boolean;
  initialRegion?: Region;
  focusSearch?: boolean;
  fromPaySuccess?: boolean;
  location?: Location;
  welcomeBackVariant?: string;
};

/** The map gives all of them. The home tab gives only a setter, which opens the map. */
export type ExploreSearchParams = {
  /** The search that the map shows. */
  searchConfig?: SearchConfig;
  /** A search without a region is for what the map shows. */
  setSearchConfig?: (config: SearchConfig) => void;
  clearSearch?: () => void;
  mapRef?: RefObject<Pick<MapHandle, 'animateToRegion'> | null>;
};

/** The first tab is "Discovery" or "Wallet", as the features decide. */
export type TabRoutes = {
  Discovery: NavigatorScreenParams<WalletRoutes> | undefined;
  Wallet: NavigatorScreenParams<WalletRoutes> | undefined;
  Rewards: { scrollTo?: 'rewards' | 'challenges' } | undefined;
  Gifting: { giftCode?: string; invalidGiftCode?: boolean } | undefined;
  History: { isSettingsMode?: boolean } | undefined;
  Explore: ExploreRouteParams | undefined;
  ExploreSearch: ExploreSearchParams | undefined;
};

/** The stack inside the first tab. */
export type WalletRoutes = {
  DiscoveryIndex: undefined;
  Wallet: undefined;
  PaymentMethods: undefined;
  ExpiringCredit: undefined;
};

export type HelpRoutes = {
  Help: undefined;
  RecommendFeature: undefined;
  ReportIssue: ReportIssueParams | undefined;
};

export type AccountRoutes = {
  Overview: undefined;
  Profile: undefined;
  DietaryRestrictions: undefined;
  DinePreferences: DinePreferencesParams | undefined;
};

export type Navigators = {
  root: RootRoutes;
  auth: AuthRoutes;
  drawer: DrawerRoutes;
  home: HomeRoutes;
  tabs: TabRoutes;
  wallet: WalletRoutes;
  help: HelpRoutes;
  account: AccountRoutes;
};

type AnyRoutes = Navigators[keyof Navigators];

type NamesOf<Routes> = Routes extends unknown ? keyof Routes : never;
type ParamsOf<Routes, Name extends PropertyKey> =
  Routes extends Record<Name, infer Params> ? Params : never;

export type RouteName = NamesOf<AnyRoutes>;

type ParamsByName = { [Name in RouteName]: ParamsOf<AnyRoutes, Name> };

declare module '@/core/navigation' {
  interface RouteParams extends ParamsByName {}
}

/**
 * A screen's way to every other one. A name is looked for in the screen's own navigator first, then
 * outwards, then in those inside.
 */
export type ScreenNavigation = Omit<NavigationProp<ParamListBase>, 'navigate'> & {
  /** Goes back to the route when it is open already, and opens it otherwise. */
  navigate<Name extends RouteName>(...target: RouteTarget<Name>): void;
  /** Opens the route once more. */
  push<Name extends RouteName>(...target: RouteTarget<Name>): void;
  replace<Name extends RouteName>(...target: RouteTarget<Name>): void;
  pop(count?: number): void;
  popToTop(): void;
  openDrawer(): void;
  toggleDrawer(): void;
};

export type ScreenProps<Routes extends ParamListBase, Name extends keyof Routes> = {
  navigation: ScreenNavigation;
  route: RouteProp<Routes, Name>;
};
