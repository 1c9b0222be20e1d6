import type { ComponentType, ReactNode } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { CrossIcon, type IconProps } from '../icons';
import { Touchable } from '../Touchable';
import { useTheme } from '../theme';
import { ResponsiveSize } from '../theme/responsive';
import { InfoText } from '../typography';
import { keepFocus } from './keepFocus';

/** A text, or an amount of money with its text. */
export type FieldValue = string | { value?: number | null } | null;

export const isBlank = (value?: FieldValue) =>
  !value || (typeof value === 'object' && value.value == null);

type Icon = ComponentType<IconProps>;

export type FormFieldProps = Omit<PressableProps, 'style' | 'children'> & {
  /** Rests in the empty field and moves to its top once the field is filled or focused. */
  label?: string;
  /** By this the input refers to the label. Without it screen readers pass over the label. */
  labelId?: string;
  value?: FieldValue;
  isEmpty?: boolean;
  placeholder?: string;
  icon?: Icon;
  rightIcon?: Icon;
  /** Between the input and `rightIcon`. */
  rightContent?: ReactNode;
  rounded?: boolean;
  /** Of the field that is being filled in. */
  borderColor?: string;
  showBorder?: boolean;
  focused?: boolean;
  invalid?: boolean;
  /** The content starts at the top. */
  largeField?: boolean;
  clearButtonMode?: 'always' | 'while-editing';
  onTextClear?: () => void;
  style?: StyleProp<ViewStyle>;
  rowStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The frame of a form's field, around any input. */
export function FormField({
  label,
  labelId,
  value,
  isEmpty = isBlank(value),
  placeholder,
  icon: Icon,
  rightIcon: RightIcon,
  rightContent,
  rounded,
  borderColor,
  showBorder,
  focused = false,
  invalid,
  largeField,
  clearButtonMode,
  onTextClear,
  style,
  rowStyle,
  children,
  ...frame
}: FormFieldProps) {
  const theme = useTheme();
  const isResting = isEmpty && !focused && !placeholder;
  const restingBorder = theme.type === 'light' ? theme.borderColor : theme.textFieldBackgroundColor;
  const activeBorder = borderColor ?? theme.borderBlue;
  const canClear = !isEmpty && (clearButtonMode === 'always' || (clearButtonMode && focused));

  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      {...keepFocus}
      {...frame}
      style={[
        styles.frame,
        {
          borderWidth: showBorder ? 2 : 1,
          borderColor: invalid ? theme.red : showBorder ? activeBorder : restingBorder,
          backgroundColor: theme.textFieldBackgroundColor,
        },
        rounded && styles.rounded,
        clearButtonMode && styles.clearable,
        style,
      ]}
    >
      {label && (
        <InfoText
          id={labelId}
          aria-hidden={!labelId}
          accessible={false}
          numberOfLines={1}
          color="placeholderColor"
          style={[
            styles.label,
            isResting ? styles.resting : styles.raised,
            Icon && styles.besideIcon,
            clearButtonMode && styles.besideClearButton,
            showBorder && styles.lifted,
            gliding('top', 'fontSize'),
          ]}
        >
          {label}
        </InfoText>
      )}
      <Animated.View
        style={[
          styles.row,
          { paddingTop: (label && !isResting ? 24 : 0) + (largeField ? LARGE_INSET : 0) },
          largeField && styles.fromTop,
          !clearButtonMode && styles.toTheEnd,
          gliding('paddingTop'),
          rowStyle,
        ]}
      >
        {Icon && (
          <View style={styles.icon}>
            <Icon width={ICON} height={ICON} fill={theme.fontColor} />
          </View>
        )}
        {children}
        {rightContent}
        {RightIcon && (
          <View style={styles.rightIcon}>
            <RightIcon fill={theme.fontColor} />
          </View>
        )}
      </Animated.View>
      {canClear && <ClearButton onClear={onTextClear} />}
    </Pressable>
  );
}

function ClearButton({ onClear }: { onClear?: () => void }) {
  const { type, tileColor, borderColor, fontColor } = useTheme();
  const own = { backgroundColor: tileColor, borderColor, borderWidth: type === 'light' ? 1 : 0 };
  return (
    <Touchable
      testID="clearButton"
      accessibilityRole="button"
      accessibilityLabel="Clear text"
      // Screen readers press without touching.
      accessibilityActions={[{ name: 'activate' }]}
      onAccessibilityAction={onClear}
      hitSlop={10}
      {...keepFocus}
      onPressIn={onClear}
      style={[styles.clearButton, own]}
    >
      <CrossIcon width={10} height={10} fill={fontColor} />
    </Touchable>
  );
}

const ICON = ResponsiveSize(18);
const SIDE = ResponsiveSize(15);
const LARGE_INSET = 12;

const gliding = <Property extends 'top' | 'fontSize' | 'paddingTop'>(
  ...transitionProperty: Property[]
) => ({
  transitionProperty,
  transitionDuration: '125ms' as const,
});

const styles = StyleSheet.create({
  frame: { height: 64, borderRadius: 12 },
  rounded: { borderRadius: 45 },
  clearable: { paddingRight: 50 },
  label: { position: 'absolute', left: SIDE, right: SIDE, height: 25 },
  besideIcon: { left: SIDE + ICON + 10 },
  besideClearButton: { right: 50 },
  resting: { top: 26, fontSize: ResponsiveSize(16) },
  raised: { top: 9, fontSize: ResponsiveSize(14) },
  // Makes up for the thicker border.
  lifted: { marginTop: -1 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: SIDE },
  fromTop: { alignItems: 'flex-start', paddingBottom: LARGE_INSET },
  toTheEnd: { paddingRight: SIDE },
  icon: { marginRight: 10 },
  rightIcon: { marginLeft: SIDE },
  clearButton: {
    position: 'absolute',
    right: 15,
    top: 0,
    bottom: 0,
    width: 25,
    height: 25,
    marginVertical: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
  },
});
