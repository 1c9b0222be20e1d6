import type { Location } from '@/domain/entities';
import { useBadgedCarousels } from '../feed/carouselTiles';
import { DiscoveryCarousel, type DiscoveryCarouselProps } from './DiscoveryCarousel';
import { useSimilarLocations } from './useSimilarLocations';

type SimilarNearbyProps = Pick<
  DiscoveryCarouselProps,
  'onNavigate' | 'containerStyle' | 'expandedContainerStyle'
> & { location?: Location };

const MILES = 25;

/** Restaurants like this one around the member. Nothing shows until there are some. */
export function SimilarNearbyCarousel({ location, ...carousel }: SimilarNearbyProps) {
  const tiles = useBadgedCarousels(useSimilarLocations(location?.id, MILES));
  return (
    <DiscoveryCarousel {...carousel} name="Similar Nearby" type="similarNearby" tiles={tiles} />
  );
}
