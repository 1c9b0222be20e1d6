import { type ComponentProps, type Ref, useImperativeHandle, useRef } from 'react';
import {
  FlatList,
  type FlatListProps,
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { pressedBySpace } from '../keyPresses';
import { Touchable } from '../Touchable';
import { fonts, SCREEN_WIDTH, spacing, useTheme } from '../theme';
import { ResponsiveSize } from '../theme/responsive';
import { BaseText } from '../typography';

type FilterChip<Type> = {
  label: string;
  /** The value that it stands for. */
  type: Type;
  /** Dimmed, but it can still be chosen. */
  disabled?: boolean;
};

/** The row itself, for whoever scrolls it to a chip. */
export type FilterButtonsRef = Pick<FlatList, 'scrollToIndex' | 'scrollToOffset'>;

type FilterButtonsProps<Type> = Omit<FlatListProps<FilterChip<Type>>, 'data' | 'renderItem'> & {
  filters: readonly FilterChip<Type>[];
  value?: NoInfer<Type>;
  onPress: (type: Type, index: number) => void;
  filterStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** With it, a chip that is pressed near the screen's edge is brought into view. */
  ref?: Ref<FilterButtonsRef | null>;
};

/** A row of chips, of which one is chosen. */
export function FilterButtons<Type>({
  filters,
  value,
  onPress,
  filterStyle,
  textStyle,
  ref,
  ...listProps
}: FilterButtonsProps<Type>) {
  const list = useRef<FlatList<FilterChip<Type>>>(null);
  useImperativeHandle<FilterButtonsRef | null, FilterButtonsRef | null>(ref, () => list.current);

  const press = (type: Type, index: number, touch?: GestureResponderEvent) => {
    if (ref && touch && isNearEdge(touch))
      list.current?.scrollToIndex({ index: Math.max(0, index - 1), animated: true });
    onPress(type, index);
  };

  return (
    <FiltersScroll
      accessibilityRole="radiogroup"
      keyExtractor={({ label }, index) => `${index} ${label}`}
      // A chip that isn't drawn yet can't be scrolled to.
      initialNumToRender={filters.length}
      {...listProps}
      ref={list}
      data={filters}
      renderItem={({ item: { label, type, disabled }, index }) => (
        <FilterButton
          label={label}
          active={type === value}
          disabled={disabled}
          style={filterStyle}
          textStyle={textStyle}
          onPress={(touch) => press(type, index, touch)}
        />
      )}
    />
  );
}

const isNearEdge = ({ nativeEvent: { pageX } }: GestureResponderEvent) =>
  pageX < 0.25 * SCREEN_WIDTH || pageX > 0.75 * SCREEN_WIDTH;

export const FiltersScroll = <Item,>(list: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) => (
  <FlatList
    horizontal
    nestedScrollEnabled
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={false}
    onScrollToIndexFailed={() => {}}
    {...list}
    style={[styles.row, list.style]}
    contentContainerStyle={[styles.chips, list.contentContainerStyle]}
  />
);

type FilterButtonProps = Omit<ComponentProps<typeof Touchable>, 'onPress' | 'children'> & {
  label: string;
  active?: boolean;
  textStyle?: StyleProp<TextStyle>;
  /** Without a touch when a key pressed it. */
  onPress?: (touch?: GestureResponderEvent) => void;
};

export function FilterButton({
  label,
  active = false,
  disabled,
  textStyle,
  style,
  onPress,
  ...touchable
}: FilterButtonProps) {
  const theme = useTheme();
  const { primaryActionColor, primaryActionTextColor } = theme;
  const idleBorder = theme.type === 'light' ? theme.borderColor : theme.tileColor;
  // Not `disabled`: the chosen chip would lose the keyboard's focus.
  const press = (touch?: GestureResponderEvent) => {
    if (!active) onPress?.(touch);
  };

  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ selected: active }}
      aria-checked={active}
      activeOpacity={active ? 1 : 0.8}
      {...pressedBySpace(press)}
      {...touchable}
      onPress={press}
      style={[
        styles.chip,
        { backgroundColor: theme.tileAction, borderColor: idleBorder },
        style,
        disabled && { opacity: 0.5, backgroundColor: theme.textFieldBackgroundColor },
        active && { backgroundColor: primaryActionColor, borderColor: primaryActionColor },
      ]}
    >
      <BaseText
        numberOfLines={1}
        style={[
          styles.label,
          active && { fontFamily: fonts.bold, color: primaryActionTextColor },
          textStyle,
        ]}
      >
        {label}
      </BaseText>
    </Touchable>
  );
}

const GAP = 10;

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { alignItems: 'center', paddingLeft: spacing.screenPadding, paddingRight: 20 - GAP },
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 80,
    minHeight: 40,
    marginRight: GAP,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 20,
  },
  label: { fontSize: ResponsiveSize(14), lineHeight: ResponsiveSize(16) },
});
