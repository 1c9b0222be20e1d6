import { Fragment, memo, useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { deepEqual } from '@/core/equality';
import { Label, SectionTitle } from '@/ui/typography';
import type { TileRegistry } from '../feed/carouselTiles';
import type { CarouselConfig } from '../feed/homeFeed';
import { InlineNewsFeed } from '../news/InlineNewsFeed';
import { hasNewsSlot, newsInSlot } from '../news/newsFeed';
import { useNewsFeed } from '../news/useNewsFeed';
import { useAreRailsEmpty } from './tileRegistry';
import { carouselFor } from './typedCarousels';

/** The rails as carousels, with a tile of news after every fourth. */
export const DiscoveryCarouselList = memo(({ carousels }: { carousels: CarouselConfig[] }) => {
  const [context] = useState<TileRegistry>(() => new Map());
  // Each rail works through the catalog: the screen shows with the first, and the others follow.
  const rails = useDeferredValue(carousels, carousels.slice(0, 1));
  return (
    <>
      {rails.map((config, index) => {
        const Carousel = carouselFor(config.type);
        // Two rails can have the same id.
        const namesakes = rails.slice(0, index).filter(({ id }) => id === config.id);
        return (
          <Fragment key={`${config.id}-${namesakes.length}`}>
            <Carousel config={config} context={context} />
            <InlineNewsFeedHost id={config.id} index={index} context={context} />
          </Fragment>
        );
      })}
      <NoRestaurants ids={carousels.map(({ id }) => id)} context={context} />
    </>
  );
}, deepEqual);

type HostProps = { id: string; index: number; context: TileRegistry };

export function InlineNewsFeedHost({ id, index, context }: HostProps) {
  const isRailHidden = useAreRailsEmpty(context, [id]);
  return hasNewsSlot(index) && !isRailHidden && <NewsSlot index={index} />;
}

function NewsSlot({ index }: { index: number }) {
  const tile = newsInSlot(useNewsFeed().newsFeed, index);
  return tile && <InlineNewsFeed tile={tile} />;
}

function NoRestaurants({ ids, context }: { ids: string[]; context: TileRegistry }) {
  if (!useAreRailsEmpty(context, ids)) return null;
  return (
    <View style={styles.empty}>
      <SectionTitle center>No restaurants here yet</SectionTitle>
      <Label center color="secondaryTextColor" style={styles.hint}>
        Search the map to see where you can dine.
      </Label>
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { gap: 8, paddingHorizontal: 32, paddingTop: 48 },
  hint: { lineHeight: 23 },
});
