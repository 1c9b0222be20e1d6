import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { startHeartbeat } from '@/domain/heartbeat';
import { useNetInfo } from '@/domain/networkMonitor';
import type { RootRoutes, ScreenProps } from '@/shell/routes';
import { useBranding } from '@/ui/enterprises/appConfig';
import { NetworkIcon } from '@/ui/icons';
import type { ModalProps } from '@/ui/modals';
import { fonts, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { SectionTitle, Title } from '@/ui/typography';

declare module '@/ui/modals' {
  interface ModalParams {
    NoConnectionOverlay: object;
  }
}

/** Says what is wrong with the connection, and gets out of the way once it is back. */
export function NoConnectionView({ onConnectionRestored }: { onConnectionRestored?: () => void }) {
  const { isInternetReachable, regionBlockingDetected } = useNetInfo();
  const { tileColor, accentColor } = useTheme();
  const { appName } = useBranding();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new callback is no news of the network.
  useEffect(() => {
    if (regionBlockingDetected === false && isInternetReachable !== false) onConnectionRestored?.();
  }, [isInternetReachable, regionBlockingDetected]);

  return (
    <View style={[styles.view, { backgroundColor: tileColor }]}>
      <NetworkIcon width={100} height={100} fill={accentColor} style={styles.icon} />
      <Title center accessibilityRole="header">
        {regionBlockingDetected ? 'Unsupported Network' : `Can't connect to ${appName}`}
      </Title>
      <SectionTitle style={styles.text}>
        {regionBlockingDetected
          ? 'Savora does not support connections from outside the country, or over untrusted VPNs.\n\nPlease disable your VPN to continue.'
          : 'Please connect to wifi or try to find an area with better reception.'}
      </SectionTitle>
    </View>
  );
}

export const NoConnectionScreen = ({ navigation }: ScreenProps<RootRoutes, 'NoConnection'>) => (
  <NoConnectionView onConnectionRestored={() => navigation.replace('Loading', {})} />
);

export const NoConnectionOverlay = ({ onClose }: ModalProps<'NoConnectionOverlay'>) => (
  <View style={styles.overlay}>
    <NoConnectionView
      onConnectionRestored={() => {
        onClose();
        startHeartbeat();
      }}
    />
  </View>
);

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { marginBottom: 40 },
  text: {
    maxWidth: '80%',
    marginTop: 12,
    fontFamily: fonts.medium,
    lineHeight: ResponsiveSize(30),
    textAlign: 'center',
  },
  overlay: { ...StyleSheet.absoluteFill },
});
