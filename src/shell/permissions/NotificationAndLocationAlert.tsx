import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { requestLocationAccess } from '@/domain/position/locationPermission';
import { location } from '@/platform/position/location';
import { AlertBody } from '@/ui/alert/alertCard';
import { useAlert } from '@/ui/alert/useAlert';
import type { ModalProps } from '@/ui/modals';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { requestNotificationAccess } from '../push/notificationPermission';
import { setPushOptInSource } from '../push/sessionFlags';
import { NotificationPicture } from './NotificationPicture';

declare module '@/ui/modals' {
  interface ModalParams {
    /** `isFirstView`: the member has never been asked on this device. */
    NotificationAndLocationAlert: { isFirstView: boolean };
  }
}

/** Asks for both permissions with one alert, and draws nothing itself. */
export function NotificationAndLocationAlert({
  isFirstView,
  onClose,
}: ModalProps<'NotificationAndLocationAlert'>) {
  const { fromConfig, closeAllAlerts } = useAlert();
  const { yellow } = useTheme();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the alert goes on alone.
  useEffect(() => {
    fromConfig({
      title: 'Enable Notifications & Location Services',
      body: (
        <View>
          {reasons.map((reason) => (
            <AlertBody key={reason} style={styles.reason}>
              {reason}
            </AlertBody>
          ))}
        </View>
      ),
      icon: (
        <NotificationPicture
          onPress={() => {
            requestBoth(isFirstView);
            closeAllAlerts();
          }}
        />
      ),
      actions: [
        {
          text: 'Continue',
          style: 'normal',
          color: yellow,
          onPress({ closeModal }) {
            closeModal();
            requestBoth(isFirstView);
          },
        },
      ],
    });
    onClose();
  }, []);

  return null;
}

const reasons = [
  '• Get nearby recommendations',
  '• Unlock bigger bonuses',
  '• Earn exclusive rewards',
];

async function requestBoth(isFirstView: boolean): Promise<void> {
  const locationAnswer = await requestLocationAccess();
  if (!isFirstView) setPushOptInSource('push_opt_in_modal');
  const notificationAnswer = await requestNotificationAccess();
  if ([locationAnswer, notificationAnswer].includes('unable')) await location.openSettings();
}

const styles = StyleSheet.create({
  reason: { fontSize: ResponsiveSize(18), lineHeight: ResponsiveSize(18), textAlign: 'left' },
});
