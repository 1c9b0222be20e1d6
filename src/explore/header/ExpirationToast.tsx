import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { colors } from '@/core/colors';
import { formatCurrency } from '@/core/money';
import { useExpirationCredit } from '@/home/discovery/expiringCredit';
import { CrossIcon, StarBadgeIcon } from '@/ui/icons/marks';
import { Touchable } from '@/ui/Touchable';
import { spacing } from '@/ui/theme';
import { Bold, InfoText } from '@/ui/typography';

/** So many days before its end the map tells of credit back. */
export const EXPIRATION_TOAST_DAYS = 20;

type ExpirationToastProps = { onPress: () => void; onClose: () => void };

/** Tells the member that credit back is about to expire. */
export function ExpirationToast({ onPress, onClose }: ExpirationToastProps) {
  const { showExpiration, expirationAmount, expirationText } =
    useExpirationCredit(EXPIRATION_TOAST_DAYS);
  if (!showExpiration) return null;
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut.duration(150)} style={styles.toast}>
      <Touchable
        testID="expirationToast"
        accessibilityRole="button"
        onPress={onPress}
        style={styles.main}
      >
        <StarBadgeIcon fill={colors.white} />
        <InfoText color="white" style={styles.text}>
          <Bold color="white">{formatCurrency(expirationAmount)} Cash Back</Bold> {expirationText}
        </InfoText>
      </Touchable>
      <Touchable
        testID="expirationToast.closeButton"
        accessibilityRole="button"
        accessibilityLabel="Close the reminder"
        hitSlop={{ top: 20, bottom: 20, left: 80, right: 80 }}
        onPress={onClose}
        style={styles.close}
      >
        <CrossIcon width={7} height={7} fill={colors.white} />
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: spacing.screenPadding,
    paddingRight: 8,
    borderRadius: 8,
    backgroundColor: colors.borderBlue,
  },
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12 },
  text: { flexShrink: 1 },
  close: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.2)',
  },
});
