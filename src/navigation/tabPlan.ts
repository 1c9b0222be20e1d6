import type { TabRoutes } from '@/shell/routes';
import type { Features } from '@/store/features';

type Gate = 'discovery' | 'offers' | 'gifting' | 'mapAsDefaultTab' | 'newExploreScreen';
export type TabFeatures = { [Name in Gate]: Pick<Features[Name], 'active'> };

export type TabName = keyof TabRoutes;

/** The tabs that exist, in their order. */
export function tabNames({ discovery, offers, gifting }: TabFeatures): TabName[] {
  const names: (TabName | false)[] = [
    discovery.active ? 'Discovery' : 'Wallet',
    offers.active && 'Rewards',
    gifting.active && 'Gifting',
    !(gifting.active && offers.active) && 'History',
    'Explore',
    'ExploreSearch',
  ];
  return names.filter((name) => name !== false);
}

/** Whether the app opens on the map. */
export const opensOnMap = ({ mapAsDefaultTab, newExploreScreen }: TabFeatures) =>
  mapAsDefaultTab.active && !newExploreScreen.active;

export type TabButton = {
  /** Without a label the route's name is shown. */
  label?: string;
  routeName: TabName;
  /** The button opens the map over the screens and leads to no tab. */
  opensMap?: boolean;
};

/**
 * The buttons on both sides of "PAY". The first two follow the member's country and not the tabs, so
 * one of them can name a tab that doesn't exist: see `tabOf`.
 */
export function tabButtons(features: TabFeatures, country = 'US') {
  const leading: TabButton[] =
    country === 'US'
      ? [
          { routeName: 'Discovery', label: 'Explore' },
          { routeName: 'Explore', label: 'Search' },
        ]
      : [{ routeName: 'Wallet' }, { routeName: 'Explore', opensMap: country === 'NZL' }];
  const { offers, gifting } = features;
  const trailing: (TabButton | false)[] = [
    gifting.active && { routeName: 'Gifting' },
    offers.active && { routeName: 'Rewards' },
    !(gifting.active && offers.active) && { routeName: 'History' },
  ];
  return {
    leading: opensOnMap(features) ? leading.reverse() : leading,
    trailing: trailing.filter((button) => button !== false),
  };
}

/**
 * The tab that a button leads to. The home tab shows either the discovery screen or the wallet: without
 * a tab of its own the wallet lies above the discovery screen, and without that it is the home itself.
 */
export const tabOf = (routeName: TabName, tabs: string[]): string => {
  const isHome = routeName === 'Wallet' || routeName === 'Discovery';
  if (!isHome || tabs.includes(routeName)) return routeName;
  return routeName === 'Wallet' ? 'Discovery' : 'Wallet';
};
