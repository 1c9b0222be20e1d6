/*
 * Gathers a location's rating, opening status, price and proximity, lets metadataItems drop the
 * unknown ones, and writes the rest as one text with bullets between them. Because they are nested
 * in a single text, they are cut or wrapped together.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import type { Location } from '@/domain/entities';
import { useLocationOpenStatus } from '@/domain/hours/openNow';
import { useLocationProximity } from '@/domain/position/proximityHooks';
import { getLocationPriceLabel } from '@/domain/priceLabels';
import { StarIcon } from '@/ui/icons/marks';
import { fonts } from '@/ui/theme';
import { InfoText } from '@/ui/typography';
import { metadataItems } from './metadataItems';

const GREY = '#A6A4AA';

/** A card has room for one line. A row tells the price too, and takes a second line if it must. */
export function LocationFacts({ location, on }: { location: Location; on: 'card' | 'row' }) {
  // Two hooks run while this object is built, so it must not move behind a condition.
  const items = metadataItems({
    rating: location.rating,
    status: useLocationOpenStatus(location.id),
    price: on === 'row' ? getLocationPriceLabel(location) : undefined,
    proximity: useLocationProximity(location)?.label,
  });
  // Has to stay below the hooks above.
  if (items.length === 0) return null;

  // The star stands outside the text. Only the first item is asked for it, which works because the
  // rating comes first whenever it is there.
  const star = on === 'card' ? 14 : 12;
  return (
    <View style={styles.facts}>
      {items[0]?.showStar && <StarIcon width={star} height={star} fill={colors.gold} />}
      <InfoText color={GREY} numberOfLines={on === 'card' ? 1 : undefined} style={styles.line}>
        {items.map(({ id, label, color = GREY, emphasize }, index) => (
          <Fragment key={id}>
            {index > 0 && ' • '}
            <InfoText color={emphasize ? 'fontColor' : color} style={emphasize && styles.strong}>
              {label}
            </InfoText>
          </Fragment>
        ))}
      </InfoText>
    </View>
  );
}

/**
 * With flex the text takes the width beside the star, and is cut or wrapped there instead of
 * running out of the card.
 */
const styles = StyleSheet.create({
  facts: { flexDirection: 'row', gap: 4 },
  line: { flex: 1 },
  strong: { fontFamily: fonts.semibold },
});
