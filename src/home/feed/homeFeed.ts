import { SavoraAPI } from '@/core/api/SavoraAPI';
import { queryClient } from '@/core/queryCache';

export const prefetchHomeFeed = () =>
  queryClient.prefetchQuery({
    queryKey: ['home'],
    queryFn: async () => (await SavoraAPI().get('/api/v5/current_user/home')).data,
  });
