/*
 * Shows one line with a bullet, the state of the day and, if there is one, a label. The title and
 * colour come from getStatusLabel, except when the status is 'open', which has its own wording and
 * a pulsing bullet.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { colors, hexWithOpacity } from '@/core/colors';
import { type DayStatus, getStatusLabel } from '@/domain/hours/openingHours';
import { fonts } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Label } from '@/ui/typography';
import { useEndlessMotion } from '@/ui/useEndlessMotion';

export function HeaderStatus({ status: { status, label } }: { status: DayStatus }) {
  const { title, color } = getStatusLabel(status);
  const isOpen = status === 'open';
  return (
    <View style={styles.row}>
      {isOpen ? <OpenBullet /> : <Bullet fill={color} />}
      <BaseText style={styles.status}>{isOpen ? 'Open Now' : title}</BaseText>
      {label && (
        <Label color="secondaryTextColor" numberOfLines={1} style={styles.label}>
          {label}
        </Label>
      )}
    </View>
  );
}

const Bullet = ({ fill }: { fill: string }) => (
  <View style={[styles.bullet, { backgroundColor: fill }]} />
);

function OpenBullet() {
  const endless = useEndlessMotion();
  // The hook is the first operand, so it runs on each render as hooks must. With reduced motion
  // the style is `false` and the core stays still.
  return (
    <View style={styles.halo}>
      <Animated.View style={[styles.core, !useReducedMotion() && [motion.pulse, endless]]} />
    </View>
  );
}

/**
 * At its largest the core measures 9 × 1.4 = 12.6, still within the halo of 18. Alternating lets
 * it shrink back instead of jumping to the start.
 */
const motion = css.create({
  pulse: {
    animationName: { from: { transform: [{ scale: 1 }] }, to: { transform: [{ scale: 1.4 }] } },
    animationDuration: 1500,
    animationDirection: 'alternate',
    animationTimingFunction: 'ease-in-out',
  },
});

/**
 * Half the side as radius makes the square a circle: disc(18) has a radius of 9.
 */
const disc = (side: number) => ({ width: side, height: side, borderRadius: side / 2 });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  status: { fontFamily: fonts.bold, fontSize: ResponsiveSize(16), lineHeight: ResponsiveSize(20) },
  label: { flexShrink: 1, lineHeight: ResponsiveSize(20) },
  bullet: { ...disc(6), margin: 2 },
  halo: {
    ...disc(18),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: hexWithOpacity('#02C195', 0.5),
  },
  core: { ...disc(9), backgroundColor: colors.teal },
});
