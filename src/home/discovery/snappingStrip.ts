import { Platform } from 'react-native';

/** For a list that runs sideways and comes to rest at the start of an item. All items are so wide. */
export const snappingStrip = (itemWidth: number) =>
  ({
    horizontal: true,
    getItemLayout: (_: unknown, index: number) => ({
      index,
      length: itemWidth,
      offset: index * itemWidth,
    }),
    initialNumToRender: 2,
    maxToRenderPerBatch: 2,
    windowSize: 3,
    // A browser knows no interval and snaps to the items. On iOS paging would overrule the interval.
    pagingEnabled: Platform.OS !== 'ios',
    snapToInterval: itemWidth,
    snapToAlignment: 'start',
    decelerationRate: 'fast',
    showsHorizontalScrollIndicator: false,
  }) as const;
