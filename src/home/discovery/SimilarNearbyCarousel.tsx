import type { Location } from '@/domain/entities';
import { useTheme } from '@/ui/theme';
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
  const { insets } = useTheme();
  const tiles = useBadgedCarousels(useSimilarLocations(location?.id, MILES));
  return (
    <DiscoveryCarousel
      name="Similar Nearby"
      type="similarNearby"
      tiles={tiles}
      // It stands in a modal, and all of them cover the whole screen: there is a clock, and no tab bar.
      expandedContainerStyle={{ paddingTop: insets.top, paddingBottom: insets.bottom }}
      {...carousel}
    />
  );
}
