import { queryOptions, useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/queryCache';
import type { RecordId, Transaction } from '@/store/records/transaction';
import { getHistoryTransaction } from './historyRecords';

const historyTransactionQuery = (id: RecordId, recordType: string) =>
  queryOptions({
    queryKey: ['historyTransaction', { id, recordType }],
    queryFn: () => getHistoryTransaction(id, recordType),
    retry: false,
    // Offline it fails at once. Paused, it would keep the receipt behind its spinner.
    networkMode: 'always',
  });

/** The record that the caller holds, until the server's fresh copy is there. */
export function useHistoryTransaction(id: RecordId, placeholder: Transaction) {
  const { data, isPending } = useQuery(historyTransactionQuery(id, placeholder.recordType));
  return { data: data ?? placeholder, isLoading: isPending };
}

export const prefetchHistoryTransaction = (id: RecordId, recordType = 'credit') =>
  queryClient.fetchQuery(historyTransactionQuery(id, recordType));

export function setManuallyHistoryTransaction(transaction: Transaction): void {
  const { queryKey } = historyTransactionQuery(transaction.id, transaction.recordType);
  queryClient.setQueryData(queryKey, transaction);
}

/** For a record that the server knows otherwise than its receipt shows it. Never fails. */
export const refreshHistoryTransaction = ({ id, recordType }: Transaction) =>
  queryClient.invalidateQueries({ queryKey: historyTransactionQuery(id, recordType).queryKey });
