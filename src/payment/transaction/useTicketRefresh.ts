import { type RefObject, useEffect, useMemo, useState } from 'react';
import { failureStatus } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { keepEqualParts } from '@/core/equality';
import { useLatest } from '@/core/hooks/useLatest';
import { useFeature } from '@/store/features';
import type { Ticket } from '@/store/records/ticket';
import { searchTickets } from '../bill/ticketSearch';
import type { CheckoutConfig } from './checkoutConfig';
import type { CheckoutSetters } from './useCheckoutConfig';

const REFRESH_INTERVAL = 10_000;
const CHANGE_LIMIT = 30_000;

const isSame = (ticket: Ticket, other: Ticket | undefined) =>
  other !== undefined && String(ticket.id) === String(other.id);

/** Keeps the checkout's bill as the register has it. The operations keep their identity. */
export function useTicketRefresh(
  config: RefObject<CheckoutConfig>,
  { setTicket, setPartialPayment }: CheckoutSetters,
) {
  const isAsync = useLatest(useFeature().asyncPayments.active);
  // Meanwhile the bill's amounts don't belong to the contribution, and nothing may be paid.
  const [isChangingContribution, setChanging] = useState(false);

  const { live, ...operations } = useMemo(() => {
    let timer: ReturnType<typeof setInterval> | undefined;
    let search: AbortController | undefined;
    /** The change under way, with the contribution that the bill's amounts still belong to. */
    let change: { before: number | undefined } | undefined;
    let isOver = false;

    /** Cancels the search before it. Gives the bill, unless the answer is of no use by now. */
    async function reloadTicket(): Promise<Ticket | undefined> {
      const { ticket, locationId, partialContribution, posConnectionSlug } = config.current;
      if (isOver || !ticket?.isPOSEnabled || !locationId) return undefined;
      search?.abort();
      search = new AbortController();
      const found = await searchTickets(
        {
          ticket_id: ticket.id,
          ticket_number: ticket.ticketCode,
          location_id: locationId,
          pay_amount: partialContribution,
          pos: posConnectionSlug,
        },
        { isAsync: isAsync.current, signal: search.signal },
      );
      const held = config.current;
      const fresh = found.find((one) => isSame(ticket, one) && isSame(one, held.ticket));
      if (!fresh || held.partialContribution !== partialContribution) return undefined;
      const kept = keepEqualParts(held.ticket, fresh);
      if (kept !== held.ticket) setTicket(kept);
      return kept;
    }

    /**
     * Sets the dollars to pay of the bill, or none for all of it, and reads the bill's amounts for
     * them. The newest change wins; when it fails, the contribution from before is back.
     */
    async function changeContribution(amount: number | undefined) {
      const { ticket, partialContribution } = config.current;
      const own = { before: change ? change.before : (partialContribution ?? undefined) };
      change = own;
      setPartialPayment(amount);
      setChanging(true);

      const isStillWhole = own.before === undefined && amount === ticket?.billRemaining.value;
      const fresh = isStillWhole
        ? ticket
        : await SavoraAPI()
            .withTimeout(reloadTicket(), CHANGE_LIMIT)
            .catch(() => undefined);
      if (change !== own) return 'superseded';
      change = undefined;
      search?.abort();
      // A bill that was opened meanwhile has nothing to do with the old contribution.
      const hasFailed = !fresh && ticket?.isPOSEnabled && config.current.ticket === ticket;
      if (hasFailed) setPartialPayment(own.before);
      setChanging(false);
      return hasFailed ? 'failed' : 'changed';
    }

    /** Reloads the bill, and lowers the member's part to what others have left. */
    async function refreshTicket() {
      const { partialContribution } = config.current;
      const fresh = await reloadTicket();
      if (fresh && partialContribution && partialContribution > fresh.billRemaining.value)
        setPartialPayment(fresh.currentTransaction.totalAmount.value);
      return fresh;
    }

    async function tick(onClosed: () => void) {
      if (change) return;
      const { ticket } = config.current;
      const ticking = timer;
      try {
        await refreshTicket();
      } catch (failure) {
        // Once the refresh has been stopped, it may be our own payment that has closed the bill.
        const stillMatters = timer === ticking && ticket && isSame(ticket, config.current.ticket);
        if (stillMatters && failureStatus(failure) === 400) onClosed();
      }
    }

    /**
     * A bill that the register has closed is dropped, unless the caller sees to that. One that is due is
     * read at once, too.
     */
    function subscribeToTicket(onClosed: () => void = destroyTicket, isDue = false) {
      const { ticket, ticketRefreshInterval = REFRESH_INTERVAL } = config.current;
      if (!ticket?.isPOSEnabled || timer !== undefined) return;
      timer = setInterval(() => tick(onClosed), ticketRefreshInterval);
      if (isDue) tick(onClosed);
    }

    function unsubscribeToTicket() {
      clearInterval(timer);
      timer = undefined;
    }

    function destroyTicket() {
      unsubscribeToTicket();
      setTicket(undefined);
      setPartialPayment(undefined);
    }

    function live() {
      isOver = false;
      return () => {
        isOver = true;
        unsubscribeToTicket();
        search?.abort();
      };
    }

    return {
      live,
      reloadTicket,
      refreshTicket,
      changeContribution,
      subscribeToTicket,
      unsubscribeToTicket,
      destroyTicket,
    };
  }, [config, setTicket, setPartialPayment, isAsync]);

  useEffect(live, [live]);
  return { ...operations, isChangingContribution };
}
