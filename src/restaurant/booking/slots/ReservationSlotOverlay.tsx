import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import type { Reservation } from '@/restaurant/reservations/useReservation';
import { fonts, useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { partyLine } from '../slotTexts';

type OverlayProps = { reservation: Reservation; isShown: boolean };

/** Tells the party and the day once their strips have scrolled out of sight. */
export function ReservationSlotOverlay({ reservation, isShown }: OverlayProps) {
  const { tileColor, separatorColor } = useTheme();
  const { guests, dateTime, slot } = reservation;
  const fade = useAnimatedStyle(() => ({
    opacity: withTiming(isShown ? 1 : 0, { duration: 200 }),
  }));
  return (
    <Animated.View
      aria-hidden
      style={[
        styles.bar,
        { backgroundColor: tileColor, borderColor: separatorColor },
        { pointerEvents: isShown ? 'auto' : 'none' },
        fade,
      ]}
    >
      <Label center style={styles.title}>
        {[partyLine(guests), dateTime.toFormat('MMM d'), slot?.time].filter(Boolean).join(' • ')}
      </Label>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    justifyContent: 'center',
    height: 70,
    borderBottomWidth: 1,
  },
  title: { fontFamily: fonts.bold },
});
