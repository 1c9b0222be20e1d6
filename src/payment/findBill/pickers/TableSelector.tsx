import { useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { isAbortError } from '@/core/poll';
import { useTicketSearch } from '@/payment/bill/useTicketSearch';
import type { PayPageProps } from '@/payment/transaction/payPages';
import { usePageTitle } from '@/payment/transaction/usePageTitle';
import { useNetworkAlert } from '@/ui/alert/networkAlert';
import { useAlert } from '@/ui/alert/useAlert';
import { focusWhenSettled } from '@/ui/fields/focusWhenSettled';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { EntryPage } from '../EntryPage';
import { NO_CHECK_FOUND } from '../noCheckFound';
import { TicketView } from '../TicketView';

/** Finds the bill of the table whose link the member followed, or of another that they type. */
export function TableSelector({ tableNumber = '', ...page }: PayPageProps) {
  const { transaction, isActive, goToNext, goToPage } = page;
  const { queryForTickets, loading } = useTicketSearch();
  const { showError } = useNetworkAlert();
  const { fromConfig } = useAlert();
  const [table, setTable] = useState(tableNumber);
  const searchedByItself = useRef('');
  const input = useRef<TextInput>(null);
  const focus = () => input.current?.focus();

  async function search() {
    try {
      const initialTickets = await queryForTickets({
        table_number: table,
        location_id: transaction.location?.id,
        pay_amount: transaction.partialContribution,
        pos: transaction.posConnectionSlug,
      });
      const [ticket, another] = initialTickets;
      if (!ticket) return fromConfig(NO_CHECK_FOUND);
      Keyboard.dismiss();
      if (another)
        return goToPage('MultipleTicketSelector', { initialTickets, tableNumber: table });
      transaction.setTicket(ticket);
      goToNext();
    } catch (failure) {
      if (isAbortError(failure)) return;
      transaction.setIssueFlag();
      showError(failure);
    }
  }

  usePageTitle(page, transaction.location?.brandName);
  useWhenActive(isActive, () => {
    if (tableNumber === searchedByItself.current) return focusWhenSettled(focus);
    searchedByItself.current = tableNumber;
    search();
  });

  return (
    <EntryPage
      onPressEmpty={focus}
      canContinue={table !== ''}
      onContinue={search}
      loading={loading}
    >
      <TicketView
        ref={input}
        title="Enter your Table Number"
        description="Please enter the table number"
        keyboardType="number-pad"
        value={table}
        onChangeText={setTable}
        onSubmitEditing={() => table && search()}
      />
    </EntryPage>
  );
}
