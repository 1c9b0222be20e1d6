import { SavoraAPI } from '@/core/api/SavoraAPI';
import { persistedQuery, queryClient } from '@/core/queryCache';

const homeFeedQuery = persistedQuery(
  'home',
  async () => (await SavoraAPI().get('/api/v5/current_user/home')).data,
);

export const prefetchHomeFeed = () => queryClient.prefetchQuery(homeFeedQuery);
