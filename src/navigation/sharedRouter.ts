import {
  DrawerActions,
  type NavigationAction,
  type NavigationState,
  type Router,
  StackActions,
} from '@react-navigation/native';
import { shallowEqual } from 'react-redux';
import { NavigationRef } from '@/core/navigation';
import { Target } from '@/store/target';

type AnyRouter = Router<NavigationState, NavigationAction>;

/**
 * What all navigators have in common: navigating to a route that a stack holds already goes back to
 * it, and any screen can push, pop or open the drawer: the next navigator outwards that can, does.
 * An open drawer closes, also when it leads to where the member is already.
 */
export function sharedRouter<Original>(original: Original): Partial<Original> {
  const router = original as AnyRouter;
  const shared: Partial<AnyRouter> = {
    actionCreators: { ...DrawerActions, ...StackActions, ...router.actionCreators },
    getStateForAction(current, action, options) {
      if (repeatsTopRoute(current, action) || comesFromLeftRoute(action)) return current;
      // No answer to "back" leaves it to the phone, which closes the app.
      if (isFarewell(current)) return action.type === 'GO_BACK' ? null : current;
      const state = current.type === 'drawer' ? sinceFirstRoute(current) : current;
      const next = router.getStateForAction(state, backToOpenRoute(action), options);
      const closesMenu = state.type === 'drawer' && action.type === 'NAVIGATE';
      return closesMenu && next?.stale === false
        ? router.getStateForAction(next as NavigationState, DrawerActions.closeDrawer(), options)
        : next;
    },
  };
  return shared as Partial<Original>;
}

/** The retired edition shows nothing else: neither a link nor the end of a session leads away. */
const isFarewell = ({ routes, index }: NavigationState) =>
  Target.current === 'tolvo' && routes[index]?.name === 'TolvoTombstone';

/** The second tap on what opens a page. Its way back would seem to lead nowhere. */
function repeatsTopRoute({ type, routes, index }: NavigationState, action: NavigationAction) {
  if (type !== 'stack' || action.type !== 'PUSH') return false;
  const { name, params } = action.payload as { name: string; params?: object };
  const top = routes[index];
  return top?.name === name && shallowEqual(top.params, params);
}

/** The second tap on "back", or a page that goes back by itself when the member has left it already. */
function comesFromLeftRoute({ type, source }: NavigationAction) {
  if (!['GO_BACK', 'POP'].includes(type) || source === undefined) return false;
  // A navigator's own state can lack what the navigators within it show.
  const root = NavigationRef.current?.getRootState();
  return root !== undefined && !holds(root, source);
}

type HistoryEntry = { type: string; key?: string };

/**
 * A page of the menu goes back to the one that has opened it, and in the end to the menu's first
 * route, which begins anew: whoever is there has left the others for good.
 */
function sinceFirstRoute(state: NavigationState): NavigationState {
  const first = { type: 'route', key: state.routes[0]?.key };
  const history = (state.history ?? []) as HistoryEntry[];
  const start = history.findIndex(({ key }) => key === first.key);
  return start === 0 ? state : { ...state, history: [first, ...history.slice(start + 1)] };
}

type Routes = { routes: { key?: string; state?: unknown }[] };

const holds = ({ routes }: Routes, key: string): boolean =>
  routes.some((route) => route.key === key || (route.state && holds(route.state as Routes, key)));

const backToOpenRoute = (action: NavigationAction): NavigationAction =>
  action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action;
