/*
 * Lists brands as rows, a few at first, with a button that shows all the others or folds them away
 * again. The list itself holds how many are shown, and the label, the arrow and the next step are
 * all derived from that count. Each row works out its own distance, tags and number of locations
 * and leaves the drawing to the brand button.
 */
import { type ComponentProps, useMemo, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { Brand } from '@/domain/entities';
import { locationsLabel, proximityLabel } from '@/domain/labels';
import { useClosestProximity } from '@/domain/position/proximityHooks';
import { ChevronIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { BrandButton } from './BrandButton';
import { TagsList } from './TagsList';

type BrandListProps = ViewProps & {
  /**
   * An undefined entry draws no row, yet it takes up a place in the preview and counts in the
   * label.
   */
  brands: (Brand | undefined)[];
  /** How many show before the list is expanded. */
  previewAmount?: number;
  showExpander?: boolean;
  /** Without it the rows can't be pressed. */
  onPress?: (brand: Brand) => void;
  hideButtonBackgrounds?: boolean;
  showChevron?: boolean;
  hideLocations?: boolean;
  showBrandTags?: boolean;
  /** Of no effect: the list has no border. */
  hideBorder?: boolean;
};

/** The first few brands, and the others when the member asks for them. */
export function BrandList({
  brands,
  previewAmount = 3,
  showExpander = true,
  onPress,
  hideButtonBackgrounds,
  showChevron,
  hideLocations = false,
  showBrandTags = false,
  hideBorder: _,
  style,
  ...view
}: BrandListProps) {
  // The preview amount sets the count only on the first render. A later change of it matters for
  // the expander and for collapsing, but doesn't alter the current count.
  const [count, setCount] = useState(previewAmount);
  // With 8 brands and a preview of 3, 5 remain: the button reads "Show 5 More" and sets the count
  // to 8, after which it offers to collapse to 3. If 2 more brands then arrive, it reads "Show 2
  // More". The lower limit of 0 is for lists shorter than the count.
  const remaining = Math.max(0, brands.length - count);
  return (
    // A press between the rows stays here.
    <View onStartShouldSetResponder={() => true} {...view} style={[styles.list, style]}>
      {brands
        .slice(0, count)
        .map(
          (brand) =>
            brand && (
              <BrandRow
                key={`brand-${brand.id}`}
                brand={brand}
                hideLocations={hideLocations}
                showTags={showBrandTags}
                hideBackground={hideButtonBackgrounds}
                showChevron={showChevron}
                disabled={!onPress}
                onPress={() => onPress?.(brand)}
              />
            ),
        )}
      {showExpander && brands.length > previewAmount && (
        <BrandListExpander
          isExpanded={remaining === 0}
          toggleLabel={remaining === 0 ? 'Collapse' : `Show ${remaining} More`}
          toggleExpanded={() => setCount(remaining === 0 ? previewAmount : brands.length)}
        />
      )}
    </View>
  );
}

type BrandRowProps = ComponentProps<typeof BrandButton> & {
  brand: Brand;
  hideLocations: boolean;
  showTags: boolean;
};

/**
 * A component of its own, since a hook for each brand can't be called inside the list's loop.
 */
function BrandRow({ brand, hideLocations, showTags, ...button }: BrandRowProps) {
  const proximity = useClosestProximity(brand.locations);
  const { tags } = brand;
  // The row is drawn again for each new element.
  const description = useMemo(
    () => showTags && tags.some(({ featured }) => featured) && <TagsList tags={tags} />,
    [showTags, tags],
  );
  // Parts that are missing are dropped before joining, so no bullet is left hanging. With neither
  // part the result is an empty string, for which the button draws no line.
  const parts = [
    proximity && proximityLabel(proximity),
    !hideLocations && locationsLabel(brand.locations.length),
  ];
  return (
    <BrandButton
      {...button}
      brand={brand}
      description={description}
      info={parts.filter(Boolean).join(' • ')}
      style={styles.row}
    />
  );
}

type BrandListExpanderProps = ComponentProps<typeof Touchable> & {
  toggleLabel: string;
  isExpanded: boolean;
  toggleExpanded: () => void;
};

/**
 * The other props are spread before the press action, so an onPress among them gives way to
 * toggleExpanded, whereas a role among them replaces the default.
 */
export function BrandListExpander({
  toggleLabel,
  isExpanded,
  toggleExpanded,
  style,
  ...row
}: BrandListExpanderProps) {
  const { fontColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      {...row}
      onPress={toggleExpanded}
      style={[styles.expander, style]}
    >
      <View style={isExpanded && styles.turned}>
        <ChevronIcon fill={fontColor} />
      </View>
      <Label style={styles.toggleLabel}>{toggleLabel}</Label>
    </Touchable>
  );
}

/**
 * The arrow turns by half a circle when the list is expanded, and the same icon serves both
 * states.
 */
const styles = StyleSheet.create({
  list: { width: '100%', alignItems: 'center', padding: 16, paddingBottom: 4 },
  row: { marginBottom: 8, paddingBottom: 12 },
  expander: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    marginBottom: 20,
  },
  turned: { transform: [{ rotate: '180deg' }] },
  toggleLabel: { marginLeft: 8, marginTop: 2 },
});
