import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import photograph from '@/assets/images/referrals/dining-serving.png';
import logo from '@/assets/images/savora.png';
import { Image } from '@/ui/Image';
import { RightArrowIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { InfoText, SectionTitle } from '@/ui/typography';
import { useReferralDetails } from './referralDetails';

type ReferralPromoTileProps = { onPress: () => void; disabled?: boolean };

/** Tells what inviting a friend brings. */
export function ReferralPromoTile({ onPress, disabled = false }: ReferralPromoTileProps) {
  const { type } = useTheme();
  const { kickbackAmount, referredDiscount } = useReferralDetails();
  const backgroundColor = type === 'light' ? '#2D1B69' : '#1A0F3A';

  return (
    <Touchable
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      style={[styles.tile, { backgroundColor, opacity: disabled ? 0.6 : 1 }]}
    >
      <Image source={photograph} contentFit="cover" style={styles.photograph} />
      <LinearGradient
        colors={['transparent', 'rgba(0, 0, 0, 0.7)']}
        style={StyleSheet.absoluteFill}
      />
      <Image source={logo} contentFit="contain" style={styles.logo} />
      <SectionTitle color="white">{`Get ${kickbackAmount} for referring a friend`}</SectionTitle>
      <View style={styles.subtitle}>
        <InfoText color="white" opacity={0.85}>{`Share a ${referredDiscount} offer`}</InfoText>
        <RightArrowIcon width={12} height={12} fill="white" />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: '100%',
    height: 150,
    justifyContent: 'flex-end',
    gap: 6,
    padding: 16,
    borderRadius: 16,
    overflow: 'hidden',
  },
  photograph: { ...StyleSheet.absoluteFill, opacity: 0.65 },
  logo: { position: 'absolute', top: 14, left: 14, width: 50, height: 50 },
  subtitle: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
