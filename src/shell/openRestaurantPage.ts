import { NavigationRef } from '@/core/navigation';
import type { GroupDetailParams } from './routes';

type Level = { index?: number; routeNames?: string[]; routes: { state?: unknown }[] };

/**
 * Shows a restaurant from a modal or an overlay, which may lie over any page. The restaurant that
 * the member comes from stays below.
 */
export function openRestaurantPage(restaurant: GroupDetailParams) {
  const container = NavigationRef.current;
  if (isInView('GroupDetail', container?.getRootState()))
    container?.dispatch({ type: 'PUSH', payload: { name: 'GroupDetail', params: restaurant } });
  // A page of the menu has to be left first, which pushing doesn't do.
  else container?.navigate('GroupDetail', restaurant);
}

/** Whether one of the navigators that lead to the shown page knows the route. */
function isInView(route: string, level: Level | undefined): boolean {
  if (!level) return false;
  const shown = level.routes[level.index ?? 0]?.state as Level | undefined;
  return level.routeNames?.includes(route) || isInView(route, shown);
}
