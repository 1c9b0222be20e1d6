import { type RefObject, useEffect, useMemo } from 'react';
import { failureStatus } from '@/core/api/errors';
import type { Ticket } from '@/store/records/ticket';
import { useTicketSearch } from '../bill/useTicketSearch';
import type { CheckoutConfig } from './checkoutConfig';

const REFRESH_INTERVAL = 10_000;

const isSame = (ticket: Ticket, other: Ticket | undefined) =>
  other !== undefined && String(ticket.id) === String(other.id);

/** Keeps the checkout's bill as the register has it. The operations keep their identity. */
export function useTicketRefresh(
  config: RefObject<CheckoutConfig>,
  setTicket: (ticket: Ticket | undefined) => void,
) {
  const { queryForTickets } = useTicketSearch();

  const refresh = useMemo(() => {
    let timer: ReturnType<typeof setInterval> | undefined;

    async function reloadTicket() {
      const { ticket, locationId, partialContribution, posConnectionSlug } = config.current;
      if (!ticket?.isPOSEnabled || !locationId) return;
      const found = await queryForTickets({
        ticket_id: ticket.id,
        ticket_number: ticket.ticketCode,
        location_id: locationId,
        pay_amount: partialContribution,
        pos: posConnectionSlug,
      });
      const fresh = found.find((one) => isSame(ticket, one));
      if (fresh && isSame(fresh, config.current.ticket)) setTicket(fresh);
    }

    function tick() {
      const { ticket } = config.current;
      const ticking = timer;
      reloadTicket().catch((failure) => {
        // Once the refresh has been stopped, it may be our own payment that has closed the bill.
        const stillMatters = timer === ticking && ticket && isSame(ticket, config.current.ticket);
        if (stillMatters && failureStatus(failure) === 400) destroyTicket();
      });
    }

    function subscribeToTicket() {
      const { ticket, ticketRefreshInterval = REFRESH_INTERVAL } = config.current;
      if (ticket?.isPOSEnabled) timer ??= setInterval(tick, ticketRefreshInterval);
    }

    function unsubscribeToTicket() {
      clearInterval(timer);
      timer = undefined;
    }

    function destroyTicket() {
      unsubscribeToTicket();
      setTicket(undefined);
    }

    return { reloadTicket, subscribeToTicket, unsubscribeToTicket, destroyTicket };
  }, [config, setTicket, queryForTickets]);

  useEffect(() => refresh.unsubscribeToTicket, [refresh]);
  return refresh;
}
