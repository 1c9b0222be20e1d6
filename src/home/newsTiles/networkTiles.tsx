import { StyleSheet } from 'react-native';
import { colors } from '@/core/colors';
import { NetworkWarning } from '@/ui/alert/OfflineHelp';
import { NetworkIconV2 } from '@/ui/icons/things';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { logoBox, NewsTile } from '../news/NewsTile';

export const NetworkOfflineNewsTile = () => (
  <NewsTile
    title="YOU'RE OFFLINE"
    titleStyle={styles.warning}
    description="No Connectivity"
    secondarySubtext="Connect to WiFi or move to a better signal area for payments."
    logo={<NetworkWarning {...logoBox} />}
  />
);

export const RegionBlockNewsTile = () => (
  <NewsTile
    title="UNSUPPORTED NETWORK"
    titleStyle={styles.warning}
    description="Connections over untrusted VPNs are not supported."
    descriptionStyle={styles.long}
    secondarySubtext="Please disable your VPN to continue."
    logo={<NetworkWarning {...logoBox} />}
  />
);

export const WifiAvailableNewsTile = () => (
  <NewsTile
    title="WIFI AVAILABLE"
    titleStyle={{ color: useTheme().fontColor }}
    description="Connect to store WiFi"
    secondarySubtext="Tap to learn more"
    logo={<NetworkIconV2 {...logoBox} />}
  />
);

const styles = StyleSheet.create({
  warning: { color: colors.red },
  // Even the smallest size of a description would cut this one off.
  long: { fontSize: ResponsiveSize(15) },
});
