import { useQuery } from '@tanstack/react-query';
import { failureStatus } from '@/core/api/errors';
import { useTicketSearch } from '@/payment/bill/useTicketSearch';
import type { Ticket } from '@/store/records/ticket';

const POLL_INTERVAL = 10_000;

type PaidBill = { locationId?: number; ticketCode?: string; ticketId?: Ticket['id'] };

/** The bill as the register has it now, or null once it is gone. It rests unless all three are known. */
export function useTicketPoller({ locationId, ticketCode, ticketId }: PaidBill) {
  const { queryForTickets } = useTicketSearch();

  async function findBill(): Promise<Ticket | null> {
    try {
      const found = await queryForTickets({
        ticket_id: ticketId,
        ticket_number: ticketCode,
        location_id: locationId,
      });
      return found.find(({ id }) => String(id) === String(ticketId)) ?? null;
    } catch (failure) {
      // That is the register's answer for a bill that it has closed: others have paid the rest.
      if (failureStatus(failure) === 400) return null;
      throw failure;
    }
  }

  return useQuery({
    queryKey: ['remainingBill', locationId, ticketCode, ticketId],
    queryFn: findBill,
    enabled: Boolean(locationId && ticketCode && ticketId),
    refetchInterval: POLL_INTERVAL,
    staleTime: 0,
    gcTime: 0,
    retry: false,
  });
}
