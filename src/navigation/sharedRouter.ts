import {
  DrawerActions,
  type NavigationAction,
  type NavigationState,
  type Router,
  StackActions,
} from '@react-navigation/native';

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
    getStateForAction(state, action, options) {
      const next = router.getStateForAction(state, backToOpenRoute(action), options);
      const closesMenu = state.type === 'drawer' && action.type === 'NAVIGATE';
      return closesMenu && next?.stale === false
        ? router.getStateForAction(next as NavigationState, DrawerActions.closeDrawer(), options)
        : next;
    },
  };
  return shared as Partial<Original>;
}

const backToOpenRoute = (action: NavigationAction): NavigationAction =>
  action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action;
