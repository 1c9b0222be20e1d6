import { StyleSheet, View } from 'react-native';
import { afterInteractions } from '@/core/async';
import { Button } from '@/ui/buttons/Button';
import type { ModalProps } from '@/ui/modals';
import { ModalSheet, noHandle } from '@/ui/modals/ModalSheet';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { fonts, SCREEN_HEIGHT, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { useModalFlowTracking } from '@/ui/tracking';
import { BaseText } from '@/ui/typography';
import { openExplore } from '../openExplore';
import { SheetPicture } from '../SheetPicture';

declare module '@/ui/modals' {
  interface ModalParams {
    NotificationOptIn: object;
  }
}

const title = 'Thanks for opting in!';
/** Thanks a member who has allowed notifications, with the reward that was promised. */
export function NotificationOptInModal(modal: ModalProps<'NotificationOptIn'>) {
  const { backgroundColor, gold, insets } = useTheme();
  const flow = useModalFlowTracking({
    ...modal,
    eventName: 'viewed_notification_incentive_modal',
    numPages: 1,
  });
  useModalTitle(title);

  function explore() {
    afterInteractions(openExplore);
    flow.handleCtaPress();
  }

  return (
    <ModalSheet
      {...modal}
      onClose={flow.handleOnClose}
      closeModal={(callback) => {
        flow.handleTapOutside();
        modal.closeModal(callback);
      }}
      handleComponent={noHandle}
    >
      <View style={[styles.sheet, { backgroundColor, paddingBottom: insets.bottom + 16 }]}>
        <SheetPicture
          source={require('@/assets/images/notification-opt-in.jpg')}
          onClose={flow.handleCloseButton}
          fades
        />
        <View style={styles.texts}>
          <BaseText accessibilityRole="header" style={styles.title}>
            {title}
          </BaseText>
          <BaseText style={styles.text}>
            You're all set! We'll notify you of exclusive Savora offers, dining perks, and updates
            from your favorite restaurants.
          </BaseText>
          <BaseText style={styles.text}>
            {'\nAs a special thank you, enjoy '}
            <BaseText style={[styles.text, styles.reward, { color: gold }]}>
              $5 off your next meal of $10 or more.
            </BaseText>
          </BaseText>
        </View>
        <Button
          label="Explore restaurants"
          accessibilityLabel="Explore restaurants"
          onPress={explore}
          style={styles.button}
        />
      </View>
    </ModalSheet>
  );
}

const styles = StyleSheet.create({
  sheet: {
    minHeight: Math.min(640, SCREEN_HEIGHT - 40),
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
  },
  texts: { flex: 1, padding: spacing.screenPadding },
  title: {
    marginBottom: 12,
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(26),
    lineHeight: ResponsiveSize(32),
  },
  text: { fontSize: ResponsiveSize(16), lineHeight: ResponsiveSize(22) },
  reward: { fontFamily: fonts.bold },
  button: { marginHorizontal: spacing.screenPadding },
});
