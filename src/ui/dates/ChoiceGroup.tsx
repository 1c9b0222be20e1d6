import { type ReactNode, useEffect, useRef } from 'react';
import {
  Pressable,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { movedByArrows } from '../keyPresses';
import { fonts, useTheme } from '../theme';
import { Label } from '../typography';

type ChoiceGroupProps = {
  label: string;
  chosenId: string;
  perRow: number;
  /** The arrow keys ask for the option so many places further on. */
  move: (places: number) => void;
  children: ReactNode;
};

/** Options of which one is chosen. For the keyboard they are one stop, within which the arrows lead. */
export const ChoiceGroup = ({ label, chosenId, perRow, move, children }: ChoiceGroupProps) => (
  <View
    accessibilityRole="radiogroup"
    accessibilityLabel={label}
    aria-activedescendant={chosenId}
    tabIndex={0}
    style={styles.group}
    {...movedByArrows(perRow, move)}
  >
    {children}
  </View>
);

type ChoiceProps = {
  id: string;
  /** As it is read out, when the text alone doesn't say enough. */
  label?: string;
  text: string;
  isChosen: boolean;
  isMarked?: boolean;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

export function Choice({
  id,
  label,
  text,
  isChosen,
  isMarked,
  disabled,
  onPress,
  style,
}: ChoiceProps) {
  const { primaryActionColor, primaryActionTextColor, fontColor } = useTheme();
  return (
    <Pressable
      nativeID={id}
      accessibilityRole="radio"
      accessibilityLabel={label ?? text}
      aria-checked={isChosen}
      tabIndex={-1}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.choice,
        isMarked && { borderWidth: 1, borderColor: primaryActionColor },
        isChosen && { backgroundColor: primaryActionColor },
        style,
      ]}
    >
      <Label
        numberOfLines={1}
        color={isChosen ? primaryActionTextColor : fontColor}
        opacity={disabled ? 0.3 : 1}
        style={isChosen && styles.strong}
      >
        {text}
      </Label>
    </Pressable>
  );
}

/** Shows the chosen option from the start, and follows it. */
export function ChoiceScroller({ offset, ...view }: ScrollViewProps & { offset: number }) {
  const scroller = useRef<ScrollView>(null);
  const reveal = () =>
    scroller.current?.scrollTo({ [view.horizontal ? 'x' : 'y']: offset, animated: false });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it scrolls when the offset changes.
  useEffect(reveal, [offset]);
  return (
    <ScrollView
      showsHorizontalScrollIndicator={false}
      {...view}
      ref={scroller}
      onContentSizeChange={reveal}
    />
  );
}

const styles = StyleSheet.create({
  group: { borderRadius: 12 },
  choice: { alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  strong: { fontFamily: fonts.bold },
});
