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
};

/** How the bill is found. */
function providerKind({ group, provider }: PlannedCheckout, { orderOnly }: Opening) {
  if (!provider || (orderOnly && group?.slug === 'ferncliff')) return 'unknown';
  if (provider.supportsTicketScan) return 'ticket_scan';
  const { type, subType } = provider;
  if (type === 'legacy') return type;
  if (type === 'POS' && (subType === 'table_ticket' || subType === 'counter_open')) return subType;
  return 'unknown';
}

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
  const kind = providerKind(checkout, opening);
  return createPageList(PAY_PAGE_TITLES, {
    BrandedLocationSelector: !hasBrand && opening.country !== 'NZL',
    SelectLocation: hasBrand && !(orderOnly && hasLocation) && hasSeveralLocations(checkout),
    TableSelector: tableNumber,
    PrefillSelector: (tableNumber || !ticketCode) && hasSeveralPrefixes(checkout),
    TicketSelector: !tableNumber && (kind === 'legacy' || kind === 'table_ticket' || ticketCode),
    TicketScanner: !tableNumber && !ticketCode && kind === 'ticket_scan',
    OpenTicketSelector: kind === 'counter_open',
    UnsupportedProvider: kind === 'unknown',
    Gratuity: isNewFlow && hasTipStep(checkout),
    LegacyGratuity: !isNewFlow && hasTipStep(checkout),
    Review: isNewFlow && checkout.ticket,
    LegacyReview: !isNewFlow && checkout.ticket,
    OpenTab: checkout.location?.openTabSupported,
  });
}

/** With none, or with one that the plan lacks, the plan's own first page opens. */
export function firstPage(checkout: PlannedCheckout, opening: Opening): PayPageKey | undefined {
  if (opening.openTab) return 'OpenTab';
  if (opening.orderOnly || !opening.hasLocation) return undefined;
  if (opening.tableNumber) return 'TableSelector';
  if (opening.ticketCode) return 'TicketSelector';
  if (hasSeveralPrefixes(checkout)) return 'PrefillSelector';
  const kind = providerKind(checkout, opening);
  if (kind === 'counter_open') return 'OpenTicketSelector';
  return kind === 'ticket_scan' ? 'TicketScanner' : 'TicketSelector';
}
