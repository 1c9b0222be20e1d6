import { StyleSheet, View, type ViewProps } from 'react-native';
import { type ColorName, colors, hexWithOpacity } from '@/core/colors';
import { TickIcon } from '../icons';
import { type Theme, useTheme } from '../theme';
import { ResponsiveSize } from '../theme/responsive';

type RadioButtonProps = ViewProps & {
  active?: boolean;
  /** The ring's while active. */
  color?: ColorName;
  /** The ring's otherwise: any colour. */
  inactiveColor?: string;
  /** The name of a colour of the theme. Any other leaves the ring empty. */
  backgroundColor?: string;
  variant?: 'tick' | 'dot';
};

/** The mark of one choice among several. What it stands in takes the press. */
export function RadioButton({
  active,
  color = 'borderBlue',
  inactiveColor,
  backgroundColor = 'tileColor',
  variant = 'tick',
  style,
  ...view
}: RadioButtonProps) {
  const theme = useTheme();
  const fill = theme[backgroundColor as keyof Theme];
  const width = StyleSheet.flatten(style)?.width;
  // Wider than the ring, which it covers.
  const tick = 1.5 * (typeof width === 'number' ? width : RING);
  return (
    <View
      {...view}
      style={[
        styles.ring,
        {
          borderColor: active
            ? colors[color]
            : (inactiveColor ?? hexWithOpacity(theme.fontColor, 0.2)),
          backgroundColor: typeof fill === 'string' ? fill : 'transparent',
        },
        style,
      ]}
    >
      {active && <TickIcon width={tick} height={tick} variant={variant} style={styles.tick} />}
    </View>
  );
}

const RING = ResponsiveSize(20);

const styles = StyleSheet.create({
  ring: {
    width: RING,
    height: RING,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 100,
  },
  tick: { flexShrink: 0 },
});
