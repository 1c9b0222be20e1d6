import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { money } from '@/core/money';
import { universalLocationsLabel } from '@/domain/labels';
import { getAvailableOffers, getCashBalance, useBalance } from '@/domain/storeHooks';
import { useCashRates } from '@/domain/wallet/creditBack';
import { device } from '@/platform/system/device';
import { Image } from '../Image';
import { StarIcon } from '../icons/marks';
import { MarketIcon } from '../icons/places';
import { Touchable } from '../Touchable';
import { spacing, useTheme } from '../theme';
import { BalanceContainer, BalanceText, Heading, InfoText } from '../typography';
import { BonusAvailableTile } from './BonusAvailableTile';
import { DarkGradient, Overlay } from './pictureLayers';

type UniversalTileProps = Omit<ComponentProps<typeof Touchable>, 'children'> & {
  /** Counts the member's next restaurant offer as a part of the balance. */
  includeOffers?: boolean;
  includeRewards?: boolean;
};

/** The card of the prepaid balance that counts at most restaurants. */
export function UniversalTile({
  includeOffers = false,
  includeRewards = false,
  style,
  ...press
}: UniversalTileProps) {
  const { borderColor, tileColor } = useTheme();
  const rate = useCashRates().planPercent;
  const [offer] = getAvailableOffers(true);
  const extra = includeOffers ? offer : undefined;
  const balance = useBalance(money(getCashBalance()).add(extra?.amount ?? 0));
  const [isPressed, setPressed] = useState(false);

  return (
    <View
      style={[
        styles.card,
        { borderColor, backgroundColor: tileColor },
        isPressed && styles.pressed,
        style,
      ]}
    >
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={`Savora, ${balance}`}
        {...press}
        activeOpacity={1}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
        style={styles.target}
      />
      <View style={styles.picture}>
        <Image
          source={require('@/assets/images/universal/header.jpg')}
          style={StyleSheet.absoluteFill}
        />
        <Overlay>
          <DarkGradient />
        </Overlay>
        <Overlay>
          <Image
            source={require('@/assets/images/savora.png')}
            contentFit="contain"
            style={styles.logo}
          />
        </Overlay>
      </View>
      <Heading style={styles.name}>Savora</Heading>
      {includeRewards && (
        <View style={styles.rewards}>
          <BonusAvailableTile />
        </View>
      )}
      <View style={styles.content}>
        <View style={styles.features}>
          <Feature icon={<MarketIcon />} label={`${universalLocationsLabel()} Locations`} />
          <Feature icon={<StarIcon />} label={rate ? `Earn ${rate}% Back` : 'Discover and Dine'} />
        </View>
        <BalanceContainer>
          <BalanceText offer={Boolean(extra)}>{balance}</BalanceText>
        </BalanceContainer>
      </View>
    </View>
  );
}

const Feature = ({ icon, label }: { icon: ReactNode; label: string }) => (
  <View style={styles.feature}>
    <View style={styles.icon}>{icon}</View>
    <InfoText opacity={0.48} style={styles.featureText}>
      {label}
    </InfoText>
  </View>
);

const styles = StyleSheet.create({
  card: { width: '100%', borderWidth: 1, borderRadius: 16, overflow: 'hidden' },
  pressed: { opacity: 0.85 },
  // Over the whole card, and under the tile that has a press of its own.
  target: { ...StyleSheet.absoluteFill, zIndex: 1, borderRadius: 16, outlineOffset: -4 },
  picture: { width: '100%', height: device.isTablet ? 250 : 146 },
  logo: { width: 80, height: 80 },
  name: { marginTop: spacing.screenPadding, marginHorizontal: spacing.screenPadding },
  rewards: { zIndex: 2, marginTop: 14, marginBottom: -2 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingTop: 14,
    paddingHorizontal: spacing.screenPadding,
    paddingBottom: spacing.screenPadding,
  },
  features: { flexShrink: 1, gap: 4 },
  feature: { flexDirection: 'row', alignItems: 'center' },
  icon: { alignItems: 'center', justifyContent: 'center', width: 16, height: 16 },
  featureText: { flexShrink: 1, marginLeft: 8 },
});
