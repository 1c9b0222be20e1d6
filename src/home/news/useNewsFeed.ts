import { type ReactElement, useCallback, useMemo } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import { newsTileFor } from '../newsTiles/newsTileFor';
import type { News } from './newsFeed';
import { useDismissedNews } from './useDismissedNews';
import { useNews } from './useNews';
import { useNewsActions } from './useNewsActions';

export type NewsFeedItem = Pick<News, 'id' | 'priority'> & {
  element: ReactElement;
  onPress: () => unknown;
  /** No close button. A swipe dismisses it all the same. */
  hideDismiss?: boolean;
  dismiss: () => void;
};

/** The member's news as tiles to press. Each caller keeps its own dismissals. */
export function useNewsFeed() {
  const allNews = useNews();
  const { ids, dismiss, bringBack } = useDismissedNews();
  const actions = useLatest(useNewsActions());

  const newsFeed = useMemo(() => {
    const toItem = (news: News): NewsFeedItem => ({
      id: news.id,
      priority: news.priority,
      element: newsTileFor(news, () => {
        dismiss(news.id);
        actions.current.refresh(news);
      }),
      onPress: () => actions.current.open(news),
      hideDismiss: news.kind === 'howToPay',
      dismiss: () => dismiss(news.id),
    });
    return allNews.filter(({ id }) => !ids.includes(id)).map(toItem);
  }, [allNews, ids, dismiss, actions]);

  const resetMarketingDismissed = useCallback(
    () => bringBack('marketing-promo', 'gifting-promo'),
    [bringBack],
  );
  return { newsFeed, dismissedNewsFeedIds: ids, resetMarketingDismissed };
}
