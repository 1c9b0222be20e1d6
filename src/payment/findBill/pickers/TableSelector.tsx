import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import type { PayPageProps } from '@/payment/transaction/payPages';
import { usePageTitle } from '@/payment/transaction/usePageTitle';
import { focusWhenSettled } from '@/ui/fields/focusWhenSettled';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { EntryPage } from '../EntryPage';
import { TicketView } from '../TicketView';
import { useBillSearch } from '../useBillSearch';

/** Finds the bill of the table whose link the member followed, or of another that they type. */
export function TableSelector({ tableNumber = '', ...page }: PayPageProps) {
  const { transaction, isActive } = page;
  const { findBill, isSearching } = useBillSearch(page);
  const [table, setTable] = useState(tableNumber);
  const searchedByItself = useRef('');
  const input = useRef<TextInput>(null);
  const focus = () => input.current?.focus();

  async function search() {
    if ((await findBill({ tableNumber: table })) === 'failed') transaction.setIssueFlag();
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
      loading={isSearching(table)}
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
