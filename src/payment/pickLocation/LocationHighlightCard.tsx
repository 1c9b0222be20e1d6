import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Location } from '@/domain/entities';
import { Image } from '@/ui/Image';
import { ChevronRightIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';

type HighlightProps = { location: Location; onPress: () => void; style?: StyleProp<ViewStyle> };

/** The restaurant that the member is most likely sitting in. */
export function LocationHighlightCard({ location, onPress, style }: HighlightProps) {
  const { tileAction, separatorColor, fontColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`Brand tile for ${location.name}`}
      onPress={onPress}
      style={[styles.card, { backgroundColor: tileAction, borderColor: separatorColor }, style]}
    >
      <Image
        source={location.getBrand()?.header}
        contentFit="cover"
        accessibilityLabel={`Brand image for ${location.name}`}
        style={styles.picture}
      />
      <View style={styles.caption}>
        <View style={styles.lines}>
          <Heading>{location.name}</Heading>
          <InfoText opacity={0.5}>{location.address}</InfoText>
        </View>
        <ChevronRightIcon height={12} fill={fontColor} />
      </View>
    </Touchable>
  );
}

export const LocationHightlightSection = ({
  hideSubtitle,
  style,
  ...card
}: HighlightProps & { hideSubtitle?: boolean }) => (
  <View style={[styles.section, style]}>
    <LocationHighlightCard {...card} />
    {!hideSubtitle && <Heading accessibilityRole="header">Other nearby locations</Heading>}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 24, paddingVertical: 8, paddingHorizontal: spacing.screenPadding },
  card: { borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  picture: { height: 120 },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: spacing.screenPadding },
  lines: { flex: 1, gap: spacing.tiny },
});
