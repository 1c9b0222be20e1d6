import { NavigationRef } from '@/core/navigation';
import { pushRestaurantPage, takesRestaurantPages } from '@/shell/openRestaurantPage';
import type {
  DrawerRoutes,
  GroupDetailParams,
  HomeRoutes,
  RootRoutes,
  TabRoutes,
} from '@/shell/routes';

/** The outermost route. Absent before there is any. */
export const shownRoute = (): string | undefined =>
  NavigationRef.current?.getRootState()?.routes.at(-1)?.name;

/** Whether the app hasn't come to its first screen yet. */
export const isStarting = () => ['Loading', 'NoConnection'].includes(shownRoute() ?? '');

/** Leads to a route of the signed-in app. Without parameters it shows that route as it is. */
export function navigateToApp<Name extends keyof DrawerRoutes>(
  screen: Name,
  params?: DrawerRoutes[Name],
): void {
  const target = { screen, params };
  // Nobody may go back from it to the start, or to the sign-in: another member would come in there.
  if (shownRoute() === 'App') NavigationRef.current?.navigate('App', target as RootRoutes['App']);
  else NavigationRef.current?.reset({ routes: [{ name: 'App', params: target }] });
}

/** When the app opens with it, the tabs lie beneath: there is a way back. */
export const navigateToHome = <Name extends Exclude<keyof HomeRoutes, '_Tabs'>>(
  screen: Name,
  params?: HomeRoutes[Name],
) => navigateToApp('Home', { screen, params, initial: false } as DrawerRoutes['Home']);

/** Whatever the member comes from stays below, such as an order with its basket. */
export function navigateToRestaurant(restaurant: GroupDetailParams) {
  if (!takesRestaurantPages() || isShown(restaurant))
    return navigateToHome('GroupDetail', restaurant);
  // The menu may be open.
  navigateToApp('Home');
  pushRestaurantPage(restaurant);
}

/** A link names a single location, or a brand or group whatever its location. */
function isShown({ groupSlug, brandId, locationId }: GroupDetailParams) {
  const { name, params } = NavigationRef.current?.getCurrentRoute() ?? {};
  const shown: GroupDetailParams = { ...params };
  if (name !== 'GroupDetail') return false;
  return locationId === undefined
    ? shown.groupSlug === groupSlug && shown.brandId === brandId
    : String(shown.locationId) === String(locationId);
}

export const navigateToTab = <Name extends keyof TabRoutes>(
  screen: Name,
  params?: TabRoutes[Name],
) => navigateToApp('Home', { screen: '_Tabs', params: { screen, params } } as DrawerRoutes['Home']);
