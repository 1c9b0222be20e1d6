import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import type { ImageSource } from '@/core/images';
import { CASH_BRANDING } from '@/funds/cash/cashBranding';
import { Image } from '@/ui/Image';

/** So much of the picture shows above the card. */
export const CARD_TOP = 140;

export type Backdrop = { picture?: ImageSource; logo?: ImageSource };

/** The restaurant's picture and logo, behind the card. */
export const RewardBackdrop = ({ picture, logo }: Backdrop) => (
  <>
    <Image source={picture ?? CASH_BRANDING.header} priority="high" style={styles.picture} />
    <TileGradient />
    <View style={styles.logoPlace}>
      {logo !== undefined && <Image source={logo} contentFit="contain" style={styles.logo} />}
    </View>
  </>
);

export const TileGradient = () => (
  <LinearGradient
    colors={['rgba(0,0,0,0.5)', 'rgba(0,0,0,0.7)', 'rgba(0,0,0,0.9)']}
    locations={[0, 0.6, 0.9]}
    style={styles.gradient}
  />
);

const atTop = { position: 'absolute', top: 0, left: 0, right: 0 } as const;

const styles = StyleSheet.create({
  picture: { ...atTop, height: '40%' },
  gradient: { ...atTop, height: '60%' },
  logoPlace: { ...atTop, alignItems: 'center', justifyContent: 'center', height: CARD_TOP },
  logo: { width: '40%', maxWidth: 200, height: 65 },
});
