// Which pages of the "Pay" modal the member walks through, and where the walk begins.
import type { ListPageKey } from '@/ui/pager/pagerTypes';
import { createPageList } from '@/ui/pager/pageStack';
import type { PaymentProvider } from '../bill/paymentProvider';
import { PAY_PAGE_TITLES, type PayModalParams, type PayPages } from './payPages';

type PayPageKey = ListPageKey<PayPages>;

/** How the modal was opened. */
export type Opening = Pick<
  PayModalParams,
  'ticketCode' | 'tableNumber' | 'orderOnly' | 'openTab'
> & {
  hasBrand: boolean;
  hasLocation: boolean;
  country?: string;
  isNewFlow: boolean;
};

/** What the plan reads of the transaction. It grows as the checkout goes on, and so does the plan. */
export type PlannedCheckout = {
  group?: { slug: string };
  brand?: { locations: unknown[] };
  location?: { openTabSupported?: boolean };
  provider?: Pick<PaymentProvider, 'type' | 'subType' | 'supportsTicketScan' | 'prefixes'>;
  ticket?: { isPOSEnabled: boolean };
  isTipEnabled: boolean;
  autoGratuityConfig?: { enabled: boolean };
  autoGratuity?: { amount: { value: number } };
  /** Where the location takes its orders, when that isn't in this app. */
  orderRedirect?: object;
};

/** How the bill is found. */
function providerKind({ provider }: PlannedCheckout) {
  if (!provider) return 'unknown';
  if (provider.supportsTicketScan) return 'ticket_scan';
  const { type, subType } = provider;
  if (type === 'legacy') return type;
  if (type === 'POS' && (subType === 'table_ticket' || subType === 'counter_open')) return subType;
  return 'unknown';
}

/** Whoever wants to order here reads that the app can't serve it, and isn't led to another page for it. */
const PARTNER = 'ferncliff';

const hasSeveralLocations = ({ brand }: PlannedCheckout) => (brand?.locations.length ?? 0) > 1;
const hasSeveralPrefixes = ({ provider }: PlannedCheckout) => (provider?.prefixes.length ?? 0) > 1;

const hasTipStep = (checkout: PlannedCheckout) =>
  checkout.provider &&
  (checkout.ticket?.isPOSEnabled ||
    checkout.isTipEnabled ||
    checkout.autoGratuityConfig?.enabled ||
    (checkout.autoGratuity?.amount.value ?? 0) > 0);

export function pagePlan(checkout: PlannedCheckout, opening: Opening): PayPageKey[] {
  const { ticketCode, tableNumber, orderOnly, hasBrand, hasLocation, isNewFlow } = opening;
  const kind = providerKind(checkout);
  const locationPages = {
    BrandedLocationSelector: !hasBrand && !(orderOnly && hasLocation) && opening.country !== 'NZL',
    SelectLocation: hasBrand && !(orderOnly && hasLocation) && hasSeveralLocations(checkout),
  };
  // Who wants to order has no bill to pay.
  if (orderOnly) {
    const isElsewhere = Boolean(checkout.orderRedirect) && checkout.group?.slug !== PARTNER;
    return createPageList(PAY_PAGE_TITLES, {
      ...locationPages,
      OrderRedirect: isElsewhere,
      UnsupportedProvider: !isElsewhere,
    });
  }
  // A number from a link leads to the bill by itself: no other page asks for it again.
  const isNumberKnown = Boolean(tableNumber || ticketCode);
  return createPageList(PAY_PAGE_TITLES, {
    ...locationPages,
    TableSelector: tableNumber,
    PrefillSelector: !isNumberKnown && hasSeveralPrefixes(checkout),
    TicketSelector: !tableNumber && (kind === 'legacy' || kind === 'table_ticket' || ticketCode),
    TicketScanner: !isNumberKnown && kind === 'ticket_scan',
    OpenTicketSelector: !isNumberKnown && kind === 'counter_open',
    UnsupportedProvider: !isNumberKnown && kind === 'unknown',
    Gratuity: isNewFlow && hasTipStep(checkout),
    LegacyGratuity: !isNewFlow && hasTipStep(checkout),
    Review: isNewFlow && checkout.ticket,
    LegacyReview: !isNewFlow && checkout.ticket,
    OpenTab: checkout.location?.openTabSupported,
  });
}

const isLocationPage = (page: PayPageKey) =>
  page === 'BrandedLocationSelector' || page === 'SelectLocation';

/** Where the modal opens. A location that is known isn't asked for, though "back" leads to the others. */
export function firstPage(
  checkout: PlannedCheckout,
  opening: Opening,
  savedPage?: string,
): PayPageKey | undefined {
  const pages = pagePlan(checkout, opening);
  const wanted = savedPage ?? wantedPage(checkout, opening);
  return (
    pages.find((page) => page === wanted) ??
    pages.find((page) => !opening.hasLocation || !isLocationPage(page))
  );
}

function wantedPage(checkout: PlannedCheckout, opening: Opening): PayPageKey | undefined {
  if (opening.openTab) return 'OpenTab';
  if (!opening.hasLocation) return undefined;
  if (opening.tableNumber) return 'TableSelector';
  if (opening.ticketCode) return 'TicketSelector';
  if (hasSeveralPrefixes(checkout)) return 'PrefillSelector';
  const kind = providerKind(checkout);
  if (kind === 'counter_open') return 'OpenTicketSelector';
  return kind === 'ticket_scan' ? 'TicketScanner' : 'TicketSelector';
}
