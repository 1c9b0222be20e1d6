import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { device } from '@/platform/system/device';
import { Seperator } from '@/ui/layout/separators';
import { fonts } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Heading, InfoText, type TextProps } from '@/ui/typography';

export const pictureHeight = (onPhone: number) => (device.isTablet ? 250 : onPhone);

export function logoBox(onPhone: number) {
  const side = device.isTablet ? 150 : onPhone;
  return { width: side, height: side };
}

/** Stands on the picture where there is no logo. */
export const PictureName = (text: TextProps) => (
  <BaseText center color="white" {...text} style={styles.pictureName} />
);

export const TileName = (text: TextProps) => <Heading mt={16} mb={12} mh={16} {...text} />;

export const FeatureIcon = ({ style, ...view }: ViewProps) => (
  <View {...view} style={[styles.icon, style]} />
);

export const FeatureText = (text: TextProps) => <InfoText mt={4} ml={8} opacity={0.48} {...text} />;

export const Feature = ({ icon, label }: { icon: ReactNode; label: string }) => (
  <View style={styles.feature}>
    <FeatureIcon style={styles.besideText}>{icon}</FeatureIcon>
    <FeatureText>{label}</FeatureText>
  </View>
);

export const LocationSeperator = (rule: ComponentProps<typeof Seperator>) => (
  <Seperator mt={15} {...rule} />
);

const styles = StyleSheet.create({
  pictureName: { fontFamily: fonts.extrabold, fontSize: ResponsiveSize(28) },
  icon: { width: 16, height: 16, alignItems: 'center', justifyContent: 'center' },
  besideText: { marginTop: 4 },
  feature: { flexDirection: 'row', alignItems: 'center' },
});
