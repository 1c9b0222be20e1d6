import { StyleSheet, View } from 'react-native';
import { enableGPSLocation } from '@/domain/position/locationPermission';
import LocationInWaiterHand from '@/illustrations/LocationInWaiterHand';
import { location } from '@/platform/position/location';
import { device } from '@/platform/system/device';
import { AlertBody } from '@/ui/alert/alertCard';
import type { AlertConfig } from '@/ui/alert/alertConfig';
import { useAlert } from '@/ui/alert/useAlert';
import { useBranding } from '@/ui/enterprises/appConfig';
import { PermissionsStorageKeys, permissionsStorage } from './permissionsStorage';

/** Why the app asks for the location and, for a member whom the system won't ask, how to allow it. */
export function LocationAlertBody({ showInstructions = false }: { showInstructions?: boolean }) {
  const { appName } = useBranding();
  return (
    <View style={styles.body}>
      <AlertBody>
        {appName} needs access to your location to notify you of venue distances and provide nearby
        recommendations.
      </AlertBody>
      {showInstructions &&
        steps(appName).map((step) => (
          <AlertBody key={step} style={styles.step}>
            {step}
          </AlertBody>
        ))}
    </View>
  );
}

const steps = (appName: string) =>
  device.platformName === 'ios'
    ? [`1. Go to Settings > ${appName}`, '2. Tap "Location"', '3. Select "While using the app"']
    : [
        '1. Go to Settings > Apps',
        `2. Tap "${appName}"`,
        '3. Tap "Permissions"',
        '4. Tap "Location"',
        '5. Select "Allow only while using the app"',
      ];

const alertWith = (text: string, showInstructions: boolean): AlertConfig => ({
  title: 'Enable Location Services',
  body: <LocationAlertBody showInstructions={showInstructions} />,
  icon: <LocationInWaiterHand />,
  showCross: false,
  actions: [
    {
      text,
      style: 'normal',
      onPress({ closeModal }) {
        closeModal();
        enableGPSLocation();
      },
    },
  ],
});

export const LOCATION_ALERT_CONFIG = alertWith('Continue', false);
export const LOCATION_SETTINGS_ALERT_CONFIG = alertWith('Open Settings', true);

/** Android doesn't tell whether it would ask again: there one answer counts. */
const isRequestBlocked = async () =>
  device.platformName === 'ios'
    ? (await location.permission()) === 'blocked'
    : permissionsStorage.getString(PermissionsStorageKeys.REQUESTED_LOCATION_AT) !== undefined;

export function useLocationAlert() {
  const { fromConfig } = useAlert();
  return {
    async showRequestPrompt(): Promise<void> {
      const isBlocked = await isRequestBlocked();
      fromConfig(isBlocked ? LOCATION_SETTINGS_ALERT_CONFIG : LOCATION_ALERT_CONFIG);
    },
  };
}

const styles = StyleSheet.create({
  body: { width: '100%' },
  step: { marginBottom: 0, paddingBottom: 4 },
});
