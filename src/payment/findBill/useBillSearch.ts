import { useState } from 'react';
import { Keyboard } from 'react-native';
import { isAbortError } from '@/core/poll';
import type { PayPageProps } from '@/payment/transaction/payPages';
import { useNetworkAlert } from '@/ui/alert/networkAlert';
import { useAlert } from '@/ui/alert/useAlert';
import { useTicketSearch } from '../bill/useTicketSearch';

type BillNumber = { ticketCode: string } | { tableNumber: string };

/** Looks for the member's bill, and leads on to what it finds. */
export function useBillSearch({ transaction, goToNext, goToPage }: PayPageProps) {
  const { queryForTickets, loading } = useTicketSearch();
  const { showError } = useNetworkAlert();
  const { alert } = useAlert();
  const [searched, setSearched] = useState('');

  /** By the number of the check or of the table. */
  async function findBill(number: BillNumber): Promise<'found' | 'none' | 'failed' | 'cancelled'> {
    setSearched('ticketCode' in number ? number.ticketCode : number.tableNumber);
    try {
      const initialTickets = await queryForTickets({
        ...('ticketCode' in number
          ? { ticket_number: number.ticketCode }
          : { table_number: number.tableNumber }),
        location_id: transaction.location?.id,
        pay_amount: transaction.partialContribution,
        pos: transaction.posConnectionSlug,
      });
      const [ticket, another] = initialTickets;
      if (!ticket) {
        // Without a word, the button would seem to do nothing.
        alert(
          'We can’t find your check',
          'Please look at the number again, or ask your server for help.',
          { status: 'error' },
        );
        return 'none';
      }
      Keyboard.dismiss();
      if (another) goToPage('MultipleTicketSelector', { ...number, initialTickets });
      else {
        transaction.openTicket(ticket);
        goToNext();
      }
      return 'found';
    } catch (failure) {
      if (isAbortError(failure)) return 'cancelled';
      showError(failure);
      return 'failed';
    }
  }
  /** Another number can be searched meanwhile: that ends the search that runs. */
  const isSearching = (number: string) => loading && number === searched;
  return { findBill, isSearching };
}
