import { useLoading } from '@/core/hooks/useLoading';
import { haptics } from '@/platform/display/haptics';

/** For a list that is pulled down: its spinner shows for the member's own refresh, not for a poll. */
export function useRefreshByUser(refetch: () => Promise<unknown>) {
  const [isRefetchingByUser, whileRefetching] = useLoading();

  async function refetchByUser(): Promise<void> {
    haptics.trigger('impactMedium');
    // The list keeps what it shows, and nobody waits for a pull.
    await whileRefetching(refetch).catch(() => {});
  }

  return { isRefetchingByUser, refetchByUser };
}
