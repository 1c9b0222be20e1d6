import { selectBrand, selectGroupBySlug } from '@/domain/selectors';
import { getPurchasePage } from '@/funds/cash/purchasePage';
import type { GroupDetailActions } from '@/shell/routes';
import type { CreditOption } from '@/store/records/cash';
import { store } from '@/store/store';
import { openWebBrowser } from '@/ui/web/webLinks';
import { navigateToRestaurant } from './appRoutes';
import { firstValue } from './deepPath';
import type { ArrivedLink, LinkedApp } from './linkedApp';
import { answerTo, awaitHeartbeat, isLostConnection, SessionEndedError } from './linkWaits';
import { sanitizeNumber, sanitizeSlug, sanitizeTierIds } from './sanitizers';

/** Hosts of the network itself. Every other one below its domain is a restaurant's. */
const ownHosts = ['app', 'www', 'api', 'account', 'checkout'];

/**
 * Opens a restaurant's page and there what the link asks for: "/brand/nonna/reserve?location=7" or
 * "/purchase/nonna?code=SPRING". Gives back a link that names no restaurant.
 */
export async function followRestaurantLink(
  link: ArrivedLink,
  app: LinkedApp,
): Promise<ArrivedLink | undefined> {
  const { path, params, hostPrefix } = link;
  const [, kind = '', secondWord, thirdWord] = path.split('/');
  const name = sanitizeSlug(secondWord);
  const isUnknown = Boolean(name) && !findBrand(name);
  if (isUnknown) {
    app.showOverlay(true);
    await awaitHeartbeat({ forceStale: true });
  }
  const slug = hostPrefix && !ownHosts.includes(hostPrefix) ? sanitizeSlug(hostPrefix) : name;
  if (!slug) return link;

  let brandSlug = kind === 'brand' ? name : undefined;
  let groupSlug = ['brand', 'purchase'].includes(kind) ? name : undefined;
  const knownBrand = findBrand(brandSlug);
  const group = groupSlug ? selectGroupBySlug(store.getState(), groupSlug) : undefined;
  // Many groups bear the name of one of their brands: the link means the whole group then.
  const meansGroup = knownBrand?.slug === group?.slug;
  const brand = meansGroup ? undefined : knownBrand;
  if (meansGroup) brandSlug = undefined;

  let creditOptions: CreditOption[] | undefined;
  const ids = sanitizeTierIds(params.tier_id);
  const code = firstValue(params, 'code');
  if (ids || code || !(brand || group)) {
    app.showOverlay(true);
    try {
      const page = await answerTo(getPurchasePage(slug, { ids, code }));
      groupSlug = page.account ?? groupSlug;
      brandSlug = page.brand;
      if (page.creditOptions.length > 0) creditOptions = page.creditOptions;
    } catch (failure) {
      if (failure instanceof SessionEndedError) throw failure;
      const isLost = isLostConnection(failure);
      if (!knownBrand) throw isLost ? failure : new Error('Wrong brand url passed to deeplink');
      // The page opens all the same, and the member learns why the promotion is missing.
      if (isLost) app.showError(failure);
    }
  }

  const action = sanitizeSlug(thirdWord);
  function startAction(page: GroupDetailActions) {
    const { gifting, credit } = app.features;
    const locationId = sanitizeNumber(firstValue(params, 'location'));
    if (action === 'reserve') return page.onReservation(locationId);
    if (action === 'menu') return page.onMenu(locationId);
    if (action === 'send-gift' && gifting.active) return page.openGiftModal();
    if (action === 'order' && (brand ?? group)?.onlineOrderSupported)
      return page.onOrder(locationId);
    // Only the network's own pages show inside the app.
    if (code && !creditOptions) return hostPrefix ? openWebBrowser(link.address) : undefined;
    if (credit.active && path.startsWith('/purchase')) page.openTopUp(creditOptions);
    if (action === 'map') page.openMap();
  }

  navigateToRestaurant({
    brandId: brand?.slug ?? brandSlug,
    groupId: group?.id,
    groupSlug,
    creditOptions,
    // The catalog has just been loaded anew for this link.
    reloadCache: !isUnknown,
    onMount: startAction,
  });
  return undefined;
}

function findBrand(slug: string | undefined) {
  const state = store.getState();
  // A link may name what every object has, such as "constructor".
  return slug && Object.hasOwn(state.brands.brands, slug) ? selectBrand(state, slug) : undefined;
}
