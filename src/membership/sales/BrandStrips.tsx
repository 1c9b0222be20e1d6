import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Brand } from '@/domain/entities';
import { BrandCarousel } from '@/ui/tiles/BrandCarousel';

export type BrandLists = [first: Brand[], second: Brand[]];

const TILES = 12;
const tile = { tileWidth: 92, tileHeight: 92, tileMargin: 12, tileRadius: 16 };

/** The brands of the two strips: those of the first catalog, which a link may be ahead of. */
export function useBrandLists(brands: Brand[]): BrandLists {
  const [first, setFirst] = useState(brands);
  if (first.length === 0 && brands.length > 0) setFirst(brands);
  return [first.slice(0, TILES), first.slice(TILES, 2 * TILES)];
}

/** Two strips of restaurants that drift past each other. */
export const BrandStrips = ({ lists: [first, second] }: { lists: BrandLists }) => (
  <View style={styles.strips}>
    <BrandCarousel brands={first} tileDimensions={tile} style={styles.strip} />
    <BrandCarousel inverted brands={second} tileDimensions={tile} style={styles.strip} />
  </View>
);

const styles = StyleSheet.create({
  strips: { width: '100%', marginTop: 24 },
  strip: { marginBottom: 12 },
});
