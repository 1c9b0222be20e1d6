import { noConnectionError } from '@/core/api/errors';
import { selectLocation } from '@/domain/selectors';
import { getCashCreditOptions } from '@/domain/wallet/cashCache';
import { findAttempts } from '@/funds/runner/attempts';
import { getLocationIdForTicket } from '@/payment/bill/ticketSearch';
import { findKnownOrder, findOrder } from '@/payment/history/activeOrdersQuery';
import { push } from '@/platform/services/push';
import { hasExploreTab } from '@/shell/openExplore';
import { store } from '@/store/store';
import { navigateToApp, navigateToHome, navigateToTab } from './appRoutes';
import { firstValue } from './deepPath';
import type { ArrivedLink, LinkedApp } from './linkedApp';
import { answerTo, awaitHeartbeat, endsLink, lacksCatalog, requireConnection } from './linkWaits';
import { followMapLink } from './mapLink';
import { optInToNotifications } from './notificationLink';
import { followRestaurantLink } from './restaurantLink';
import { followRewardLink } from './rewardLink';
import { sanitizeGiftCode, sanitizeNumber, sanitizeTierIds } from './sanitizers';

type LinkRule = { fits(link: ArrivedLink, features: LinkedApp['features']): boolean } & (
  | { follow(link: ArrivedLink, app: LinkedApp): unknown }
  /** Gives what is left for the next rules, and nothing when the link has been followed. */
  | { attempt(link: ArrivedLink, app: LinkedApp): MaybeLater<ArrivedLink | undefined> }
);
type MaybeLater<T> = T | Promise<T>;

/** The first rule that fits a link follows it. */
const rules: LinkRule[] = [
  {
    fits: ({ path }, { gifting }) => gifting.active && path.startsWith('/redeem'),
    follow: (link) => navigateToTab('Gifting', { giftCode: sanitizeGiftCode(giftCodeOf(link)) }),
  },
  {
    fits: ({ path }, { referrals }) => referrals.active && path.startsWith('/referrals'),
    follow: () => navigateToHome('Referrals'),
  },
  {
    fits: ({ path }, { credit, discovery }) =>
      (path === '' && !discovery.active) || (path === '/wallet' && credit.active),
    follow: (_, { features }) =>
      features.discovery.active
        ? navigateToTab('Discovery', { screen: 'Wallet', initial: false })
        : navigateToTab('Wallet'),
  },
  {
    fits: ({ path }, { discovery }) =>
      discovery.active && ['/home', '/discover', '/', ''].includes(path),
    follow: () => navigateToTab('Discovery', { screen: 'DiscoveryIndex' }),
  },
  {
    fits: ({ path }) => path === '/explore',
    follow: (link, app) => (hasExploreTab() ? navigateToTab('Explore') : followMapLink(link, app)),
  },
  {
    fits: ({ path }, { offers }) =>
      offers.active && ['/rewards', '/reward', '/challenge', '/challenges'].includes(path),
    follow: followRewardLink,
  },
  {
    fits: ({ path }) => path === '/settings/payment-types',
    follow: () => navigateToApp('PaymentMethods'),
  },
  { fits: ({ path }) => path === '/settings/notifications', follow: () => push.openSettings() },
  {
    fits: ({ path }) => path === '/actions/enable_notifications',
    follow: (_, app) => optInToNotifications(app),
  },
  { fits: ({ path }) => path === '/settings/reload-cache', follow: (_, app) => app.reloadCache() },
  {
    fits: ({ path }) => path === '/settings/subscription',
    attempt: (link) => ({ ...link, path: '/purchase/subscription' }),
  },
  { fits: ({ path }) => path.startsWith('/settings'), follow: () => navigateToApp('Settings') },
  {
    fits: ({ path }) => path.includes('app-action/reservation-confirmed'),
    attempt(link, app) {
      app.alert({
        title: 'Reservation Booked',
        body: 'A confirmation email has been sent to you from Tablz. If you need to modify your booking, please reach out to Tablz.',
        look: 'success',
      });
      return link;
    },
  },
  { fits: ({ path }) => path.startsWith('/order'), attempt: followOrderLink },
  { fits: ({ path }) => path.startsWith('/history'), follow: followHistoryLink },
  {
    fits: ({ path }, { gifting }) => gifting.active && ['/give', '/purchase/give'].includes(path),
    follow(_, app) {
      navigateToApp('Home');
      app.openModal('SendGift', {
        houseAccount: 'cash',
        allowTypeSelection: false,
        initialGiftType: 'purchase',
      });
    },
  },
  {
    fits: ({ path }, { membership }) => membership.active && path === '/purchase/subscription',
    follow: followPlanLink,
  },
  {
    fits: ({ path }, { credit }) => credit.active && ['/pass', '/purchase/pass'].includes(path),
    follow: followPassLink,
  },
  { fits: ({ path }) => path.startsWith('/map'), follow: followMapLink },
  {
    fits: ({ path, params }) =>
      path.includes('pay') && ['location', 'l'].some((key) => firstValue(params, key)),
    attempt: followPayLink,
  },
  { fits: ({ path }) => /^\/(brand|purchase)/.test(path), attempt: followRestaurantLink },
];

/** Does what a link names. Fails when no rule knows it. */
export async function followLink(arrived: ArrivedLink, app: LinkedApp): Promise<void> {
  let link = arrived;
  for (const rule of rules) {
    if (!rule.fits(link, app.features)) continue;
    if ('follow' in rule) {
      await rule.follow(link, app);
      return;
    }
    const left = await rule.attempt(link, app);
    if (!left) return;
    link = left;
  }
  throw new Error(`Unknown deep link ${arrived.address}`);
}

/** "/redeem/ABC", or "/redeem?giftcode=ABC". */
export const giftCodeOf = ({ path, params }: ArrivedLink): string | undefined =>
  path.replace(/^\/redeem\/?/, '') || firstValue(params, 'giftcode');

/** An order that is no longer listed has its place in the history. */
async function followOrderLink(link: ArrivedLink): Promise<ArrivedLink | undefined> {
  const [, , id = ''] = link.path.split('/');
  const transaction = findKnownOrder(id) ?? (await askForOrder(id));
  if (!transaction?.order) return { ...link, path: `/history/${id}` };
  navigateToHome('PendingOrder', { transaction });
  return undefined;
}

async function askForOrder(id: string) {
  requireConnection();
  try {
    return await answerTo(findOrder(id));
  } catch (failure) {
    if (endsLink(failure)) throw failure;
    return undefined;
  }
}

function followHistoryLink({ path }: ArrivedLink) {
  const [, , id = ''] = path.split('/');
  const transaction =
    findKnownOrder(id) ??
    store.getState().history.transactions.find((each) => String(each.id) === id);
  return transaction
    ? navigateToHome('HistoryDetail', { transaction })
    : navigateToHome('History', { isSettingsMode: true });
}

async function followPlanLink() {
  // A link that starts the app may come before its first wallet, which brings the plan.
  if (store.getState().wallet.lastUpdatedAt === 0) await awaitHeartbeat();
  const plan = store.getState().cash.activeSubscriptionLevel;
  navigateToHome(plan ? 'UniversalSettings' : 'PassMarketing');
}

async function followPassLink({ params }: ArrivedLink) {
  const ids = sanitizeTierIds(params.tier_id);
  const code = firstValue(params, 'code');
  const creditOptions = ids || code ? await answerTo(getCashCreditOptions({ ids, code })) : [];
  navigateToHome('CashMarketing', creditOptions.length > 0 ? { creditOptions } : undefined);
}

/** "/pay/<terminal>?l=12", or the restaurant's own words for the place and the bill. */
async function followPayLink(link: ArrivedLink, app: LinkedApp): Promise<ArrivedLink | undefined> {
  const read = (key: string) => firstValue(link.params, key);
  const place = read('location');
  const ticketCode = read('ticket');
  const locationId =
    place && ticketCode ? await askForLocation(place, ticketCode, app) : sanitizeNumber(read('l'));
  if (locationId === undefined) return link;
  // A link that starts the app may come before its first catalog.
  if (lacksCatalog()) await awaitHeartbeat({ forceStale: true });
  if (lacksCatalog()) throw noConnectionError();
  if (!selectLocation(store.getState(), locationId)) return link;

  app.openModal('Pay', {
    locationId,
    ticketCode,
    tableNumber: read('table'),
    posConnectionSlug: read('pos') ?? link.path.match(/pay\/(.+)/)?.[1],
  });
  navigateToApp('Home');
  return undefined;
}

/** Where there is nothing to pay, the member learns why. */
async function askForLocation(place: string, ticketCode: string, app: LinkedApp) {
  try {
    const locationId = await answerTo(getLocationIdForTicket(place, ticketCode));
    // Their own payment may have closed it, and they are still to be told of that.
    if (locationId === undefined && findAttempts().length === 0)
      app.alert({
        title: 'We can’t find your check',
        body: 'It may be paid already. If it isn’t, please ask your server for help.',
        look: 'warning',
      });
    return locationId;
  } catch (failure) {
    if (endsLink(failure)) throw failure;
    app.showError(failure);
    return undefined;
  }
}
