import { type ReactNode, useRef, useState } from 'react';
import { type GestureResponderEvent, Platform, StyleSheet } from 'react-native';
import ReanimatedSwipeable, {
  type SwipeableMethods,
} from 'react-native-gesture-handler/ReanimatedSwipeable';
import { Button } from '@/ui/buttons/Button';
import { Concealable } from '@/ui/Concealable';
import { SWIPE_START } from '@/ui/pager/swipeStart';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';

type SwipedLineProps = { onEdit?: () => void; onRemove: () => void; children: ReactNode };

const TAP_RANGE = 10;

/** A swipe to the right uncovers "Edit", one to the left "Remove". A press shows that there is an action. */
export function SwipedLine({ onEdit, onRemove, children }: SwipedLineProps) {
  const { tileColor } = useTheme();
  const swipeable = useRef<SwipeableMethods>(null);
  const [uncovered, setUncovered] = useState<'Edit' | 'Remove'>();
  // A swipe forgets it: in a browser that ends in a press, too.
  const touchDown = useRef<Point>(undefined);
  const swiped = () => {
    touchDown.current = undefined;
  };

  function press(event: GestureResponderEvent) {
    const [down, up] = [touchDown.current, pointOf(event)];
    if (!down || Math.abs(Math.max(up.x - down.x, up.y - down.y)) >= TAP_RANGE) return;
    if (uncovered) swipeable.current?.close();
    else if (onEdit) swipeable.current?.openLeft();
    else swipeable.current?.openRight();
  }

  function edit() {
    swipeable.current?.close();
    onEdit?.();
  }

  const action = (label: 'Edit' | 'Remove', color: string, onPress: () => void) => () => (
    <Concealable hidden={uncovered !== label}>
      <Button {...{ label, color, onPress }} style={styles.action} textStyle={styles.actionLabel} />
    </Concealable>
  );

  return (
    <ReanimatedSwipeable
      ref={swipeable}
      overshootLeft={false}
      overshootRight={false}
      dragOffsetFromLeftEdge={onEdit || uncovered ? SWIPE_START : undefined}
      dragOffsetFromRightEdge={SWIPE_START}
      renderLeftActions={onEdit && action('Edit', 'borderBlue', edit)}
      renderRightActions={action('Remove', 'red', onRemove)}
      onSwipeableOpenStartDrag={swiped}
      onSwipeableCloseStartDrag={swiped}
      onSwipeableWillOpen={(direction) => setUncovered(direction === 'right' ? 'Edit' : 'Remove')}
      onSwipeableWillClose={() => setUncovered(undefined)}
      containerStyle={styles.container}
    >
      <Touchable
        accessibilityRole="button"
        activeOpacity={1}
        accessibilityActions={onEdit ? [removing, editing] : [removing]}
        onAccessibilityAction={({ nativeEvent }) =>
          nativeEvent.actionName === 'Remove' ? onRemove() : edit()
        }
        // It tells at once: a browser's other buttons do so only when a quick swipe has already begun.
        onPressIn={(event) => {
          touchDown.current = pointOf(event);
        }}
        onPress={press}
        onLongPress={onEdit && (() => touchDown.current && edit())}
        style={[styles.line, { backgroundColor: tileColor }]}
      >
        {children}
      </Touchable>
    </ReanimatedSwipeable>
  );
}

// A screen reader offers them by their labels.
const removing = { name: 'Remove', label: 'Remove' };
const editing = { name: 'Edit', label: 'Edit' };

type Point = { x: number; y: number };

/** A key has no place. */
const pointOf = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): Point => ({
  x: pageX || 0,
  y: pageY || 0,
});

const styles = StyleSheet.create({
  // In a browser the unseen panel of the right action would take the presses on the left one.
  container: { pointerEvents: Platform.OS === 'web' ? 'none' : 'auto' },
  line: { pointerEvents: 'auto', outlineOffset: -2 },
  action: {
    flex: 1,
    width: 100,
    minWidth: 0,
    paddingHorizontal: 0,
    borderRadius: 0,
    pointerEvents: 'auto',
  },
  actionLabel: { color: 'white', fontSize: 16, fontFamily: fonts.bold },
});
