import { memo } from 'react';
import type { ViewProps } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { spacing } from '@/ui/theme';
import { NewsFeedTile } from './NewsFeedTile';
import {
  getStackTileHeight,
  type NewsFeedVariant,
  NewsFeedVariantContext,
  TILE_STACK_OFFSET,
} from './stackLayout';
import type { NewsFeedItem } from './useNewsFeed';

type StackProps = { feed: NewsFeedItem[]; variant?: NewsFeedVariant };

/** The top one, the one whose edge shows, and the one that it covers. The rest would never be seen. */
const DRAWN_TILES = 3;

/** A pile of tiles with the first on top, which is why that is drawn last. */
export const StackNewsFeed = memo(({ feed, variant = 'default' }: StackProps) => (
  <NewsFeedVariantContext value={variant}>
    <NewsFeedContainer tileCount={feed.length} variant={variant}>
      {feed
        .slice(0, DRAWN_TILES)
        .reverse()
        .map(({ id, element, onPress, hideDismiss, dismiss }) => (
          <NewsFeedTile
            key={id}
            {...{ id, onPress, hideDismiss }}
            activeId={feed[0]?.id}
            onTileDismissed={dismiss}
          >
            {element}
          </NewsFeedTile>
        ))}
    </NewsFeedContainer>
  </NewsFeedVariantContext>
));

type ContainerProps = ViewProps & { tileCount: number; variant?: NewsFeedVariant };

const margins = {
  default: { top: spacing.screenPadding, bottom: 0 },
  newExplore: { top: 4, bottom: 6 },
  empty: { top: 0, bottom: 0 },
};

/** The room that the pile takes. It closes up when the last tile has gone. */
export function NewsFeedContainer(props: ContainerProps) {
  const { tileCount, variant = 'default', style, ...view } = props;
  const height = tileCount > 0 ? getStackTileHeight(variant) : 0;
  const minHeight = height + (tileCount > 1 ? TILE_STACK_OFFSET : 0);
  const { top, bottom } = margins[tileCount > 0 ? variant : 'empty'];

  const size = useAnimatedStyle(() => ({
    height: withTiming(height, { duration: 120, easing: Easing.linear }),
    minHeight: withTiming(minHeight, { duration: 300 }),
    marginTop: withTiming(top, { duration: 300 }),
  }));
  return <Animated.View {...view} style={[{ marginBottom: bottom }, size, style]} />;
}
