import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useFeature } from '@/store/features';
import { LoadPart } from '@/ui/feedback/LoadPart';
import { type Bone, Skeleton } from '@/ui/feedback/Skeleton';
import { BookOpenIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Label, SectionTitle } from '@/ui/typography';
import { LocationMenuItem, type LocationMenuItemProps } from '../menu/LocationMenuItem';
import { useMenuHighlights } from '../menu/menuQueries';

type MenuHighlightsProps = {
  locationId: number;
  hasIntegratedMenu: boolean;
  onOpenMenu: () => void;
  /** For the box below the title. */
  style?: StyleProp<ViewStyle>;
};

/** A few dishes that a restaurant is known for, and the way to its whole menu. */
export function MenuHighlights({
  locationId,
  hasIntegratedMenu,
  onOpenMenu,
  style,
}: MenuHighlightsProps) {
  const { type, borderColor, white } = useTheme();
  const { locationMenuGallery } = useFeature();
  const { items, isLoading, firstRead } = useMenuHighlights(locationId);
  if (items?.length === 0) return null;

  const backgroundColor = type === 'light' ? white : '#28212D';
  return (
    <View style={styles.section}>
      <SectionTitle accessibilityRole="header">Menu Highlights</SectionTitle>
      <View
        role="group"
        accessibilityLabel="Menu highlights section"
        style={[styles.box, { backgroundColor, borderColor }, style]}
      >
        {isLoading && <MenuHighlightsSkeleton />}
        {firstRead?.error && (
          <LoadPart name="The highlights" query={firstRead} style={styles.withoutItems} />
        )}
        {items?.map((item, index) => (
          <HighlightItem
            // biome-ignore lint/suspicious/noArrayIndexKey: items have no ids, and names repeat.
            key={index}
            item={item}
            showImage={locationMenuGallery.active}
            style={index === items.length - 1 && styles.lastItem}
          />
        ))}
        {hasIntegratedMenu && (
          <FullMenuButton onPress={onOpenMenu} style={!items && styles.withoutItems} />
        )}
      </View>
    </View>
  );
}

export const HighlightItem = ({ style, ...row }: LocationMenuItemProps) => (
  <LocationMenuItem variant="highlight" {...row} style={[styles.item, style]} />
);

function FullMenuButton({ onPress, style }: { onPress: () => void; style: StyleProp<ViewStyle> }) {
  const { type, white, borderColor, tileAction, fontColor } = useTheme();
  const look =
    type === 'light'
      ? { backgroundColor: white, borderColor }
      : { backgroundColor: tileAction, borderColor: tileAction };
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="View full menu"
      accessibilityHint="Opens the complete restaurant menu"
      onPress={() => onPress()}
      style={[styles.button, look, style]}
    >
      <BookOpenIcon width={16} height={16} fill={fontColor} />
      <Label style={styles.buttonLabel}>View Full Menu</Label>
    </Touchable>
  );
}

export function MenuHighlightsSkeleton() {
  const { separatorColor } = useTheme();
  const row: Bone = {
    ...styles.boneRow,
    borderColor: separatorColor,
    children: [
      { width: '70%', height: 23 },
      { width: '10%', height: 23 },
    ],
  };
  const button: Bone = { width: '100%', height: 50, marginTop: 10, borderRadius: 8 };
  return <Skeleton containerStyle={styles.bones} layout={[row, row, row, row, row, button]} />;
}

const styles = StyleSheet.create({
  section: { gap: 12, marginTop: 12, paddingHorizontal: spacing.screenPadding },
  box: { padding: spacing.screenPadding, paddingTop: 0, borderWidth: 1, borderRadius: 12 },
  item: { paddingTop: 18, paddingBottom: 16 },
  lastItem: { borderBottomWidth: 0 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    height: 50,
    borderWidth: 1,
    borderRadius: 8,
  },
  withoutItems: { marginTop: spacing.screenPadding },
  buttonLabel: { fontFamily: fonts.bold },
  bones: { gap: 10, marginTop: 16 },
  boneRow: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingBottom: 10,
    borderBottomWidth: 1,
  },
});
