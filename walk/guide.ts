import { NavigationRef } from '@/core/navigation';
import { MODAL_PROVIDER_REF } from '@/ui/modals/useModal';
import { samples } from './samples';
import { type Stop, stops } from './stops';

/** Runs inside the app, and opens the stop of that title for whoever walks the table outside. */
export const guide = {
  hasStarted() {
    const [first] = shownPath();
    return first !== undefined && first !== 'Loading';
  },

  isOpen(title: string) {
    const { name, path } = stopOf(title);
    if (!path) return MODAL_PROVIDER_REF.current?.getOpenModals().at(-1)?.type === name;
    const shown = shownPath();
    return path.every((route, depth) => shown[depth] === route);
  },

  async open(title: string) {
    const { name, path, params } = stopOf(title);
    const given = await params?.(samples);
    if (path) NavigationRef.current?.dispatch({ type: 'NAVIGATE', payload: nested(path, given) });
    else openModal(name, given);
  },
};

export type Guide = typeof guide;

function stopOf(title: string): Stop {
  const stop = stops.find((one) => one.title === title);
  if (!stop) throw new Error(`This build is older than the row "${title}"`);
  return stop;
}

function openModal(name: string, params?: object) {
  // The table has checked the parameters against the name.
  const manager: { forceOpenModal(name: string, params?: object): unknown } | null =
    MODAL_PROVIDER_REF.current;
  manager?.forceOpenModal(name, params);
}

/** Each navigator is told in its parameters which route to show. */
function nested([name, ...inner]: string[], params?: object): { name?: string; params?: object } {
  if (inner.length === 0) return { name, params };
  const next = nested(inner, params);
  return { name, params: { screen: next.name, params: next.params } };
}

type State = { index?: number; routes: { name: string; state?: unknown }[] };

/** The routes on top, from the outermost navigator inwards. */
function shownPath(state: State | undefined = NavigationRef.current?.getRootState()): string[] {
  const route = state?.routes[state.index ?? 0];
  if (!route) return [];
  return route.state ? [route.name, ...shownPath(route.state as State)] : [route.name];
}
