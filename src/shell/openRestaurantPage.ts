import { NavigationRef } from '@/core/navigation';
import type { GroupDetailParams } from './routes';

type Level = { index?: number; routeNames?: string[]; routes: { state?: unknown }[] };

/**
 * Shows a restaurant from a modal or an overlay, which may lie over any page. The restaurant that
 * the member comes from stays below.
 */
export function openRestaurantPage(restaurant: GroupDetailParams) {
  if (takesRestaurantPages()) pushRestaurantPage(restaurant);
  // A page of the menu has to be left first, which pushing doesn't do.
  else NavigationRef.current?.navigate('GroupDetail', restaurant);
}

/** Whether a restaurant's page can lie over what is shown. */
export const takesRestaurantPages = () =>
  isInView('GroupDetail', NavigationRef.current?.getRootState());

export const pushRestaurantPage = (params: GroupDetailParams) =>
  NavigationRef.current?.dispatch({ type: 'PUSH', payload: { name: 'GroupDetail', params } });

/** Whether one of the navigators that lead to the shown page knows the route. */
function isInView(route: string, level: Level | undefined): boolean {
  if (!level) return false;
  const shown = level.routes[level.index ?? 0]?.state as Level | undefined;
  return level.routeNames?.includes(route) || isInView(route, shown);
}
