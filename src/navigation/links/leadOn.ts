import type { NavigationAction } from '@react-navigation/native';
import type { DrawerRoutes, HomeRoutes, TabRoutes } from '@/shell/routes';
import { navigateToApp, navigateToHome, navigateToTab, shownRoute } from './appRoutes';

type PageOfHome = Exclude<keyof HomeRoutes, keyof DrawerRoutes | '_Tabs'>;

const pagesOfHome: { [Name in PageOfHome]: true } = {
  GroupDetail: true,
  OnlineOrder: true,
  PendingOrder: true,
  ReportIssue: true,
  History: true,
  HistoryDetail: true,
  PassMarketing: true,
  CashMarketing: true,
  UniversalSettings: true,
  UniversalFAQs: true,
  GiftingFAQ: true,
  HouseAccounts: true,
};

/** Those of the first tab's routes that also stand elsewhere are found there. */
const tabs = ['Rewards', 'Gifting', 'Explore', 'ExploreSearch'] satisfies (keyof TabRoutes)[];

/**
 * Takes a step whose route no navigator knows. A navigator that hasn't been shown yet knows none: when
 * a link has opened the app on a page of the menu, the home is missing with all its pages.
 */
export function leadOn({ type, payload }: NavigationAction) {
  // A step that comes after the member has left must not open the app again.
  if (shownRoute() !== 'App' || !['NAVIGATE', 'PUSH'].includes(type)) return;
  const { name, params } = payload as { name: string; params?: never };
  const tab = tabs.find((one) => one === name);
  if (tab) navigateToTab(tab, params);
  else if (name === '_Tabs') navigateToApp('Home', { screen: name, params });
  else if (Object.hasOwn(pagesOfHome, name)) navigateToHome(name as PageOfHome, params);
}
