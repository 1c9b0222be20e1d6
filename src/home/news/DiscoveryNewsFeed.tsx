import { useFocusEffect } from '@react-navigation/native';
import { memo, useCallback } from 'react';
import { deservesTheTop } from './newsFeed';
import { StackNewsFeed } from './StackNewsFeed';
import type { NewsFeedVariant } from './stackLayout';
import { type NewsFeedItem, useNewsFeed } from './useNewsFeed';

const none: NewsFeedItem[] = [];

/** The pile of news at the top of a home screen. It brings its own margins, and none when empty. */
export const DiscoveryNewsFeed = memo(({ variant }: { variant?: NewsFeedVariant }) => {
  const { newsFeed, dismissedNewsFeedIds, resetMarketingDismissed } = useNewsFeed();
  // Campaigns show again on the next visit.
  useFocusEffect(useCallback(() => resetMarketingDismissed, [resetMarketingDismissed]));

  const feed = deservesTheTop(newsFeed, dismissedNewsFeedIds) ? newsFeed : none;
  return <StackNewsFeed feed={feed} variant={variant} />;
});
