import { useCallback, useEffect, useRef, useState } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import { useFeature } from '@/store/features';
import type { Ticket } from '@/store/records/ticket';
import { searchTickets, type TicketSearchParams } from './ticketSearch';

/** One search at a time: a new one cancels the one before, and so does the end of its owner. */
export function useTicketSearch(initialTickets: Ticket[] = []) {
  const [tickets, setTickets] = useState(initialTickets);
  const [loading, setLoading] = useState(false);
  const isAsync = useLatest(useFeature().asyncPayments.active);
  const running = useRef<AbortController>(undefined);
  useEffect(() => () => running.current?.abort(), []);

  const queryForTickets = useCallback(
    async (params: TicketSearchParams) => {
      running.current?.abort();
      running.current = new AbortController();
      const { signal } = running.current;
      setLoading(true);
      try {
        const found = await searchTickets(params, { isAsync: isAsync.current, signal });
        setTickets(found);
        return found;
      } finally {
        if (!signal.aborted) setLoading(false);
      }
    },
    [isAsync],
  );

  return { tickets, loading, queryForTickets };
}
