import { StyleSheet, View } from 'react-native';
import { useCatalogDownload } from '@/domain/catalog/useCatalogDownload';
import { getBrandsTimestamp } from '@/domain/storeHooks';
import { LoadState, SlowNotice } from '@/ui/feedback/LoadState';
import { Label, SectionTitle } from '@/ui/typography';
import { DeferredSkeleton } from './DeferredSkeleton';

/** In place of the rails: the wait for the first catalog, its failure, or nothing to show. */
export function NoRestaurants() {
  const hasCatalog = getBrandsTimestamp() > 0;
  const download = useCatalogDownload();
  if (!hasCatalog)
    return download.error ? (
      <LoadState query={download} />
    ) : (
      <>
        <DeferredSkeleton />
        <SlowNotice style={styles.slow} />
      </>
    );
  return (
    <View style={styles.empty}>
      <SectionTitle center>No restaurants here yet</SectionTitle>
      <Label center color="secondaryTextColor" style={styles.words}>
        New places join all the time. Check back soon.
      </Label>
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { gap: 8, paddingHorizontal: 64, paddingVertical: 80 },
  words: { lineHeight: 22 },
  slow: { paddingHorizontal: 32, paddingVertical: 24 },
});
