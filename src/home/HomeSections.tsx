import {
  memo,
  type ReactNode,
  startTransition,
  useDeferredValue,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { View } from 'react-native';
import { selectAllLocations, useSelector } from '@/domain/selectors';
import { useDeferLoading } from '@/ui/deferLoading';
import { DeferredSkeleton } from './DeferredSkeleton';
import type { CarouselConfig } from './feed/homeFeed';
import { NoRestaurants } from './NoRestaurants';
import { DiscoveryNewsFeed } from './news/DiscoveryNewsFeed';
import { chooseRails, type PlacedRail } from './railOrder';
import type { RailProps } from './rails/NewExploreCarouselRailContent';
import { renderRail } from './rails/rails';
import { NewExploreTrendingSection } from './rails/trending/NewExploreTrendingSection';
import type { RailsInView } from './railsInView';
import { SearchRow } from './SearchRow';

type Shared = Pick<RailProps, 'shuffleSeed' | 'popularityScoreVariant'> & {
  railsInView: RailsInView;
};

/** All that scrolls on the home tab. */
export function HomeSections({ feed, ...shared }: Shared & { feed: CarouselConfig[] }) {
  const { railsInView, shuffleSeed } = shared;
  const { featured, others } = useMemo(() => chooseRails(feed), [feed]);
  const hasRestaurants = useSelector((state) => selectAllLocations(state).length > 0);
  // Together they would hold up a press. A deferred render would wait behind all of the app's start.
  const showsFeaturedCards = useOneRenderLater(hasRestaurants);
  const showsTrending = useOneRenderLater(showsFeaturedCards);

  useEffect(
    () =>
      railsInView.setSections([
        { key: 'head', isRail: false },
        { key: 'featured', isRail: true },
        { key: 'trending', isRail: false },
        ...others.map(({ key }) => ({ key, isRail: true })),
      ]),
    [railsInView, others],
  );

  return (
    <>
      <Measured section="head" railsInView={railsInView}>
        <SearchRow />
        <DiscoveryNewsFeed variant="newExplore" />
      </Measured>
      {hasRestaurants ? (
        <>
          <TrackedRail
            {...shared}
            section="featured"
            config={featured}
            reducedTopSpacing
            showsCards={showsFeaturedCards}
          />
          <Measured section="trending" railsInView={railsInView}>
            {showsTrending && <NewExploreTrendingSection shuffleSeed={shuffleSeed} />}
          </Measured>
          <LowerRails {...shared} rails={others} />
        </>
      ) : (
        <NoRestaurants />
      )}
    </>
  );
}

function useOneRenderLater(isDue: boolean) {
  const [wasDue, setWasDue] = useState(false);
  useEffect(() => setWasDue(isDue), [isDue]);
  return wasDue;
}

/** Each works through the catalog, so they come one after the other and hold up no scroll. */
function LowerRails({ rails, ...shared }: Shared & { rails: PlacedRail[] }) {
  const isDeferred = useDeferLoading();
  const [count, setCount] = useState(0);
  const hasMore = count < rails.length;
  useEffect(() => {
    if (hasMore && !isDeferred) startTransition(() => setCount(count + 1));
  }, [hasMore, isDeferred, count]);

  return (
    <>
      {rails.slice(0, count).map(({ key, config }) => (
        <LowerRail key={key} {...shared} section={key} config={config} />
      ))}
      {hasMore && <DeferredSkeleton />}
    </>
  );
}

type Place = { section: string; railsInView: RailsInView };

type TrackedRailProps = Place & Omit<RailProps, 'animationsEnabled'>;

/** Its cards are most of the work, and wait until the member comes near. */
function LowerRail(rail: Omit<TrackedRailProps, 'showsCards'>) {
  const { subscribe, get } = rail.railsInView.reached;
  const isNear = useSyncExternalStore(subscribe, () => get().includes(rail.section));
  return <TrackedRail {...rail} showsCards={useDeferredValue(isNear)} />;
}

const TrackedRail = memo(function TrackedRail({ section, railsInView, ...rail }: TrackedRailProps) {
  const { subscribe, get } = railsInView.playing;
  const animationsEnabled = useSyncExternalStore(subscribe, () => get() === section);
  return (
    <Measured section={section} railsInView={railsInView}>
      {renderRail({ ...rail, animationsEnabled })}
    </Measured>
  );
});

const Measured = ({ section, railsInView, children }: Place & { children: ReactNode }) => (
  <View onLayout={({ nativeEvent }) => railsInView.setHeight(section, nativeEvent.layout.height)}>
    {children}
  </View>
);
