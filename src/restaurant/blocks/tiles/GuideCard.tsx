/*
 * Draws a guide as a pressable card with its name and number of locations, and a skeleton of the
 * same size to stand in while guides load. With a picture the card lays a dark shade over it and
 * writes in white whatever the theme; without one the theme decides. Both components take their
 * outline from one shared shape.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { Skeleton } from '@/ui/feedback/Skeleton';
import { Image } from '@/ui/Image';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { BaseText } from '@/ui/typography';

type GuideCardProps = {
  name: string;
  locationsCount: number;
  imageUri?: string;
  onPress: () => void;
};

export function GuideCard({ name, locationsCount, imageUri, onPress }: GuideCardProps) {
  const { type, tileColor, borderColor } = useTheme();
  // A picture counts as dark even in the light theme, because the shade covers it. An empty
  // imageUri counts as no picture.
  const isDark = Boolean(imageUri) || type !== 'light';
  const color = isDark ? colors.white : colors.black;
  // White space is cut from the testID, so "New York" gives "GuideCard.NewYork", while the
  // accessibility label keeps the name as it is.
  return (
    <Touchable
      testID={`GuideCard.${name.replace(/\s/g, '')}`}
      accessibilityRole="button"
      accessibilityLabel={`${name} Guide`}
      accessibilityHint="Tap to view guide details"
      activeOpacity={isDark ? 0.8 : 0.6}
      onPress={onPress}
      style={[styles.card, { backgroundColor: tileColor, borderColor }]}
    >
      {imageUri && (
        <>
          <Image source={{ uri: imageUri }} style={StyleSheet.absoluteFill} />
          <View style={styles.shade} />
        </>
      )}
      <BaseText color="yellow" style={styles.series}>
        Savora Guide
      </BaseText>
      <BaseText color={color} numberOfLines={2} style={styles.name}>
        {name}
      </BaseText>
      <View style={styles.foot}>
        <BaseText color={color} style={styles.count}>
          {locationsCount} {locationsCount > 1 ? 'locations' : 'location'}
        </BaseText>
        <ChevronRightIcon width={11} height={11} fill={color} />
      </View>
    </Touchable>
  );
}

/**
 * Shared so that the card takes the skeleton's place without a jump. It must stand above styles,
 * which spreads it while the module loads, and "as const" keeps '100%' a literal type that a style
 * accepts.
 */
const shape = { width: '100%', height: 151, borderRadius: 12 } as const;

export function SkeletonGuideCard() {
  const { type, lightGrey, tileAction } = useTheme();
  return <Skeleton layout={[shape]} boneColor={type === 'light' ? lightGrey : tileAction} />;
}

const styles = StyleSheet.create({
  card: {
    ...shape,
    justifyContent: 'flex-end',
    gap: 4,
    padding: spacing.screenPadding,
    borderWidth: 1,
    overflow: 'hidden',
  },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  series: { fontFamily: fonts.bold, fontSize: 14 },
  name: { fontFamily: fonts.bold, fontSize: 20 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    opacity: 0.8,
  },
  count: { fontSize: 14 },
});
