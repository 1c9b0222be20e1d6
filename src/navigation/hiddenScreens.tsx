import { type ParamListBase, type RouteProp, useNavigationState } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { Paused } from '@/ui/Paused';

type Layout = { route: RouteProp<ParamListBase>; children: ReactNode };

/** Whether the route is on top in its own navigator, whatever covers that. */
const useIsOnTop = ({ key }: RouteProp<ParamListBase>) =>
  useNavigationState(({ routes, index }) => routes[index]?.key === key);

/** The screen starts afresh each time it is shown. */
export const droppedWhenHidden = (screen: Layout) => <Dropped {...screen} />;

const Dropped = ({ route, children }: Layout) => (useIsOnTop(route) ? children : null);

/** The screen stays as it is until it is shown again. */
export const pausedWhenHidden = (screen: Layout) => <Hideable {...screen} />;

function Hideable({ route, children }: Layout) {
  const isOnTop = useIsOnTop(route);
  return (
    <View style={[styles.screen, !isOnTop && unseen]}>
      <Paused isPaused={!isOnTop}>{children}</Paused>
    </View>
  );
}

// In a browser the tabs lie on top of each other. A list keeps its place as long as it has a size.
const unseen = Platform.select({ web: { visibility: 'hidden' } as ViewStyle });

const styles = StyleSheet.create({ screen: { flex: 1 } });
