/*
 * Turns the configured rails into carousels, which share one registry of tiles. Each carousel
 * enters its tiles there while rendering, and the news slot after it and the notice at the end
 * read from it whether rails came out empty. The rails must therefore stay in list order, ahead of
 * their readers.
 */
import { Fragment, memo, useDeferredValue, useState } from 'react';
import { deepEqual } from '@/core/equality';
import type { TileRegistry } from '../feed/carouselTiles';
import type { CarouselConfig } from '../feed/homeFeed';
import { NoRestaurants } from '../NoRestaurants';
import { InlineNewsFeed } from '../news/InlineNewsFeed';
import { hasNewsSlot, newsInSlot } from '../news/newsFeed';
import { useNewsFeed } from '../news/useNewsFeed';
import { useAreRailsEmpty } from './tileRegistry';
import { carouselFor } from './typedCarousels';

/** The rails as carousels, with a tile of news after every fourth. */
export const DiscoveryCarouselList = memo(({ carousels }: { carousels: CarouselConfig[] }) => {
  // Created once per mounted list and then changed in place, so a new entry does not render the
  // list by itself.
  const [context] = useState<TileRegistry>(() => new Map());
  // Each rail works through the catalog: the screen shows with the first, and the others follow.
  const rails = useDeferredValue(carousels, carousels.slice(0, 1));
  return (
    <>
      {rails.map((config, index) => {
        const Carousel = carouselFor(config.type);
        // Two rails can have the same id.
        const namesakes = rails.slice(0, index).filter(({ id }) => id === config.id);
        // Counting earlier namesakes keeps the keys apart: two rails with the id
        // "Featured-for_you" get "Featured-for_you-0" and "Featured-for_you-1".
        return (
          <Fragment key={`${config.id}-${namesakes.length}`}>
            <Carousel config={config} context={context} />
            <InlineNewsFeedHost id={config.id} index={index} context={context} />
          </Fragment>
        );
      })}
      <InPlaceOfRails ids={carousels.map(({ id }) => id)} context={context} />
    </>
  );
}, deepEqual);

type HostProps = { id: string; index: number; context: TileRegistry };

export function InlineNewsFeedHost({ id, index, context }: HostProps) {
  const isRailHidden = useAreRailsEmpty(context, [id]);
  return hasNewsSlot(index) && !isRailHidden && <NewsSlot index={index} />;
}

/**
 * Kept apart from its host so that `useNewsFeed` runs only at indexes that have a slot.
 */
function NewsSlot({ index }: { index: number }) {
  const tile = newsInSlot(useNewsFeed().newsFeed, index);
  return tile && <InlineNewsFeed tile={tile} />;
}

/**
 * It gets the ids of all carousels, not just of those drawn so far. A rail that is still deferred
 * has no entry and does not count as empty, which holds the notice back. With no rails at all, it
 * shows at once.
 */
const InPlaceOfRails = ({ ids, context }: { ids: string[]; context: TileRegistry }) =>
  useAreRailsEmpty(context, ids) && <NoRestaurants />;
