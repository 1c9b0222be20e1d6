import type { Location } from '@/domain/entities';
import type { OpenTabTransaction } from '@/payment/history/openTabTransaction';
import { getTabErrorCopy, isTabCardError } from '@/payment/openTab/openTabService';

/** A tab that the member should know of: one that is running, or whose card has failed. */
export const isLive = ({ status }: OpenTabTransaction): boolean =>
  status === 'open' || isTabCardError(status);

type Surroundings = {
  orderCount: number;
  tabs: OpenTabTransaction[];
  /** How many restaurants around take tabs. */
  nearbyCount: number;
  showOpenTabs: boolean;
};

/** A card that has failed comes first, then orders, then running tabs and the offer to open one. */
export function chooseBanner({
  orderCount,
  tabs,
  nearbyCount,
  showOpenTabs,
}: Surroundings): 'orders' | 'open tabs' | undefined {
  if (orderCount > 0)
    return tabs.some(({ status }) => isTabCardError(status)) ? 'open tabs' : 'orders';
  const hasNews = tabs.some(isLive) || nearbyCount === 1;
  return showOpenTabs && hasNews ? 'open tabs' : undefined;
}

export type OpenTabBanner = {
  title: string;
  subtitle?: string;
  /** The card behind a tab has failed. */
  isError: boolean;
  /** What a press leads to. */
  leadsTo:
    | { to: 'details'; tab: OpenTabTransaction }
    | { to: 'new card'; tab: OpenTabTransaction; locationId?: number }
    | { to: 'history' }
    | { to: 'new tab'; locationId: number };
  /** The location of an offer that can be turned down. */
  dismissibleId?: number;
};

type Tabs = {
  tabs: OpenTabTransaction[];
  /** Where a tab could be opened. */
  nearby?: Location;
  /** The member has turned that down. */
  isDismissed: boolean;
  findLocation: (id: number) => Location | undefined;
};

/** What the banner says of the member's tabs, if there is anything to say. */
export function describeOpenTabs({
  tabs,
  nearby,
  isDismissed,
  findLocation,
}: Tabs): OpenTabBanner | undefined {
  const withStatus = (wanted: OpenTabTransaction['status']) =>
    tabs.find(({ status }) => status === wanted);
  const locationOf = ({ locationId }: OpenTabTransaction) =>
    locationId ? findLocation(locationId) : undefined;

  const overLimit = withStatus('stripe_error_pending_holds');
  if (overLimit)
    return {
      title: getTabErrorCopy(overLimit.errors, overLimit.status).headline ?? '',
      subtitle: 'Close your tab with your server',
      isError: true,
      leadsTo: { to: 'details', tab: overLimit },
    };

  const declined = withStatus('stripe_error_no_holds');
  if (declined)
    return {
      title: "Your card's been declined",
      subtitle: 'Update payment method',
      isError: true,
      leadsTo: { to: 'new card', tab: declined, locationId: locationOf(declined)?.id },
    };

  const openTabs = tabs.filter(({ status }) => status === 'open');
  const [tab] = openTabs;
  const offered = !isDismissed && nearby && nearby.id !== tab?.locationId ? nearby : undefined;
  const subtitle = offered && 'Open a tab';

  if (openTabs.length > 1)
    return { title: 'Multiple tabs open', subtitle, isError: false, leadsTo: { to: 'history' } };
  if (offered)
    return {
      title: `At ${nameOf(offered)}?`,
      subtitle,
      isError: false,
      leadsTo: { to: 'new tab', locationId: offered.id },
      dismissibleId: offered.id,
    };
  const location = tab && locationOf(tab);
  if (!location) return undefined;
  return {
    title: `Your tab is open at ${nameOf(location)}`,
    isError: false,
    leadsTo: { to: 'details', tab },
  };
}

const nameOf = (location: Location) => location.name || location.getBrand()?.name;
