import { StyleSheet } from 'react-native';
import night from '@/assets/images/universal/news-feed-bg.png';
import { colors } from '@/core/colors';
import { useCashRates } from '@/domain/wallet/creditBack';
import { PassShield } from '@/illustrations/BrandedPassShield';
import { logoBox, NewsTile } from '../news/NewsTile';

export const UpgradeToPassTile = () => (
  <NewsTile
    title="UNLOCK 20% BACK EVERYWHERE"
    description={'Unlock 20% back with\nSavora Pass'}
    descriptionStyle={styles.text}
    secondarySubtext={`You're currently earning up to ${useCashRates().planPercent ?? 0}%`}
    secondarySubtextStyle={styles.text}
    logo={<PassShield {...logoBox} subscribed />}
    renderTexturedBackground={false}
    background={night}
    style={styles.tile}
  />
);

const styles = StyleSheet.create({
  // The white text can be read before the picture has loaded.
  tile: { backgroundColor: colors.midnight },
  text: { color: colors.white },
});
