import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useState } from 'react';
import { Platform, StyleSheet, type ViewStyle } from 'react-native';
import { IsShownContext } from '@/shell/overlayLayer';
import { Concealable } from '@/ui/Concealable';
import { Paused } from '@/ui/Paused';

type Layout = {
  route: RouteProp<ParamListBase>;
  navigation: NavigationProp<ParamListBase>;
  children: ReactNode;
};

type State = ReturnType<Layout['navigation']['getState']>;

/** Whether the route is on top in its own navigator, whatever covers that. */
function useIsOnTop({ route, navigation }: Layout) {
  const isOnTop = ({ routes, index }: State) => routes[index]?.key === route.key;
  const [answer, setAnswer] = useState(() => isOnTop(navigation.getState()));
  // The library's own hook misses a tab that a parent's parameters have chosen.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a route keeps its key.
  useEffect(
    () => navigation.addListener('state', ({ data }) => setAnswer(isOnTop(data.state as State))),
    [navigation],
  );
  return answer;
}

/** The screen starts afresh each time it is shown. */
export const droppedWhenHidden = (screen: Layout) => <Dropped {...screen} />;

const Dropped = (screen: Layout) => (useIsOnTop(screen) ? screen.children : null);

/** The screen stays as it is until it is shown again. */
export const pausedWhenHidden = (screen: Layout) => <Hideable {...screen} />;

function Hideable(screen: Layout) {
  const isOnTop = useIsOnTop(screen);
  const isShown = useContext(IsShownContext) && isOnTop;
  return (
    <Concealable hidden={!isOnTop} style={[styles.screen, !isOnTop && unseen]}>
      <IsShownContext value={isShown}>
        <Paused isPaused={!isOnTop}>{screen.children}</Paused>
      </IsShownContext>
    </Concealable>
  );
}

// In a browser the tabs lie on top of each other. A list keeps its place as long as it has a size.
// What has faded in sets a visibility of its own, and only the opacity hides that too.
const unseen = Platform.select({ web: { visibility: 'hidden', opacity: 0 } as ViewStyle });

const styles = StyleSheet.create({ screen: { flex: 1 } });
