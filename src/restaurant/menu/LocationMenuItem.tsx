import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LightBox } from '@/locations/gallery/LightBox';
import { Image } from '@/ui/Image';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { InfoText, Label, SubText } from '@/ui/typography';
import type { LocationMenuEntry } from './locationMenu';
import { useRuleColor } from './useRuleColor';

export type LocationMenuItemProps = {
  item: LocationMenuEntry;
  variant?: 'list' | 'highlight';
  showImage?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A dish or a drink on a menu. */
export function LocationMenuItem({
  item,
  variant = 'list',
  showImage = true,
  style,
}: LocationMenuItemProps) {
  const { type, tileAction, secondaryTextColor } = useTheme();
  const borderColor = useRuleColor();
  const [slideIndex, setSlideIndex] = useState<number>();
  const { name, price, description, badge, image, gallery } = item;
  const isHighlight = variant === 'highlight';
  const slides = gallery
    ? [{ full: gallery.full, imageHeight: 354, children: <GalleryContent item={item} /> }]
    : [];

  return (
    <>
      <View
        accessible
        role="group"
        accessibilityLabel={name}
        accessibilityHint={[price, description].filter(Boolean).join('. ')}
        style={[styles.row, { borderColor }, style]}
      >
        {showImage && image && <Picture item={item} onPress={() => setSlideIndex(0)} />}
        <View style={styles.titleRow}>
          <View style={styles.title}>
            <Label numberOfLines={1} style={styles.name}>
              {name}
            </Label>
            {isHighlight && !image && !!badge && (
              <View style={[styles.pill, { backgroundColor: tileAction }]}>
                <SubText numberOfLines={1}>{badge}</SubText>
              </View>
            )}
          </View>
          {!!price && <Label style={styles.price}>{price}</Label>}
        </View>
        {!!description && (
          <InfoText
            color={type === 'light' ? secondaryTextColor : HALF_WHITE}
            numberOfLines={isHighlight ? 2 : undefined}
            style={styles.description}
          >
            {description}
          </InfoText>
        )}
      </View>
      <LightBox
        visible={slideIndex !== undefined}
        activeIndex={slideIndex}
        setActiveIndex={setSlideIndex}
        gallery={slides}
        closeButtonBackground={false}
      />
    </>
  );
}

function Picture({ item, onPress }: { item: LocationMenuEntry; onPress: () => void }) {
  const { type, tileAction } = useTheme();
  const backing = type === 'light' ? 'rgba(243, 243, 243, 0.9)' : 'rgba(27, 21, 30, 0.8)';
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`Picture of ${item.name}`}
      onPress={onPress}
      style={[styles.picture, { backgroundColor: tileAction }]}
    >
      <Image source={item.image} transition={150} style={StyleSheet.absoluteFill} />
      {!!item.badge && (
        <View style={[styles.badge, { backgroundColor: backing }]}>
          <SubText style={styles.badgeText}>{item.badge}</SubText>
        </View>
      )}
    </Touchable>
  );
}

/** The caption in the light box, whose ground is black in every theme. */
export const GalleryContent = ({ item }: { item: LocationMenuEntry }) => (
  <View style={styles.caption}>
    <View style={styles.titleRow}>
      <Label color="white" numberOfLines={1} style={styles.name}>
        {item.name}
      </Label>
      {!!item.price && (
        <Label color="white" style={styles.price}>
          {item.price}
        </Label>
      )}
    </View>
    {!!item.description && (
      <InfoText color={HALF_WHITE} style={styles.description}>
        {item.description}
      </InfoText>
    )}
  </View>
);

const HALF_WHITE = 'rgba(255, 255, 255, 0.5)';

const styles = StyleSheet.create({
  row: { gap: 5, paddingVertical: 10, borderBottomWidth: 1 },
  picture: { height: 138, marginBottom: 14, borderRadius: 8, overflow: 'hidden' },
  badge: {
    position: 'absolute',
    left: 10,
    bottom: 10,
    paddingVertical: 5,
    paddingHorizontal: 8,
    borderRadius: 6,
  },
  badgeText: { fontFamily: fonts.semibold },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, fontFamily: fonts.semibold, lineHeight: 20 },
  pill: { justifyContent: 'center', height: 18, paddingHorizontal: 8, borderRadius: 9 },
  price: { flexShrink: 0, lineHeight: 20 },
  description: { lineHeight: 19 },
  caption: { gap: 8 },
});
