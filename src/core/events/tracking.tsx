import { createContext, type ReactNode, useCallback, useContext, useMemo, useRef } from 'react';
import { NavigationRef } from '../navigation';
import eventLogger, { type EventGroups, type EventProperties } from './EventLogger';

/** Where in the app an event happens. */
type TrackingContext = {
  screenName: string;
  params?: EventProperties;
  [other: string]: unknown;
};

// A way to read the context rather than the context itself: it is needed when an event happens, and
// nothing has to be drawn again for it.
const Surroundings = createContext((): TrackingContext => ({ screenName: '' }));

type ProviderProps = Partial<TrackingContext> & { children?: ReactNode };

/** Names a part of the app. Within another named part the two names are joined: "Pay-Review". */
export function TrackingContextProvider({ children, ...own }: ProviderProps) {
  const readOuter = useContext(Surroundings);
  const latest = useRef(own);
  latest.current = own;
  const read = useCallback(() => nest(readOuter(), latest.current), [readOuter]);
  return <Surroundings value={read}>{children}</Surroundings>;
}

function nest(outer: TrackingContext, own: Partial<TrackingContext>): TrackingContext {
  return {
    ...own,
    screenName: [outer.screenName, own.screenName].filter(Boolean).join('-'),
    params: outer.params ? { ...outer.params, ...own.params } : own.params,
  };
}

export const useTrackingContext = () => useContext(Surroundings)();

/** Logs events with the name of the screen that they happen on. `log` stays the same function. */
export function useTracking({ params }: { params?: EventProperties } = {}) {
  const read = useContext(Surroundings);
  const latest = useRef(params);
  latest.current = params;
  return useMemo(
    () => ({
      log(name: string, properties?: EventProperties, groups?: EventGroups) {
        const context = orCurrentRoute(read());
        const stamped = {
          screen_name: context.screenName,
          ...context.params,
          ...latest.current,
          ...properties,
        };
        return eventLogger.log(name, stamped, groups);
      },
    }),
    [read],
  );
}

const orCurrentRoute = (context: TrackingContext): TrackingContext =>
  context.screenName
    ? context
    : { screenName: NavigationRef.current?.getCurrentRoute()?.name ?? '', params: {} };
