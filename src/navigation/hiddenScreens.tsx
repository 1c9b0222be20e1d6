import { type ParamListBase, type RouteProp, useNavigationState } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { Freeze } from 'react-freeze';
import { Platform } from 'react-native';

type Layout = { route: RouteProp<ParamListBase>; children: ReactNode };

/** Whether the route is on top in its own navigator, whatever covers that. */
const useIsOnTop = ({ key }: RouteProp<ParamListBase>) =>
  useNavigationState(({ routes, index }) => routes[index]?.key === key);

/** The screen starts afresh each time it is shown. */
export const droppedWhenHidden = (screen: Layout) => <Dropped {...screen} />;

const Dropped = ({ route, children }: Layout) => (useIsOnTop(route) ? children : null);

/** The screen isn't drawn again until it is shown. */
export const frozenWhenHidden = (screen: Layout) => <Frozen {...screen} />;

// On phones the native containers see to that.
const canFreeze = Platform.OS === 'web';

function Frozen({ route, children }: Layout) {
  const isOnTop = useIsOnTop(route);
  const [isMounted, setMounted] = useState(false);
  useEffect(() => setMounted(true), []);
  return <Freeze freeze={canFreeze && isMounted && !isOnTop}>{children}</Freeze>;
}
