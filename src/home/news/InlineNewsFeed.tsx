/*
 * Shows a single news item in a StackNewsFeed of its own, with local state for whether it was
 * dismissed.
 */
import { useMemo, useState } from 'react';
import { StackNewsFeed } from './StackNewsFeed';
import type { NewsFeedVariant } from './stackLayout';
import type { NewsFeedItem } from './useNewsFeed';

type InlineNewsFeedProps = { tile: NewsFeedItem; variant?: NewsFeedVariant };

/** One tile by itself. Dismissing it empties this place and no other. */
export function InlineNewsFeed({ tile, variant }: InlineNewsFeedProps) {
  const [isDismissed, setDismissed] = useState(false);
  // The item's own dismiss is replaced, so it is not called from here. Without the memo a new
  // array would make the memoised StackNewsFeed render each time.
  const feed = useMemo(
    () => (isDismissed ? [] : [{ ...tile, dismiss: () => setDismissed(true) }]),
    [tile, isDismissed],
  );
  return <StackNewsFeed feed={feed} variant={variant} />;
}
