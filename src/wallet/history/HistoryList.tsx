import { memo } from 'react';
import { FlatList, type FlatListProps, type ListRenderItem, StyleSheet } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { prefetchHistoryTransaction } from '@/payment/history/historyTransactionCache';
import { useNavigation } from '@/shell/useNavigation';
import type { Transaction } from '@/store/records/transaction';
import { closeOnDrag } from '@/ui/fields/keepFocus';
import { HISTORY_ROW_TOTAL_HEIGHT, HistoryRow } from './HistoryRow';

/** Past records, however many. */
export const HistoryList = (list: Omit<FlatListProps<Transaction>, 'renderItem'>) => (
  <FlatList
    renderItem={renderRecord}
    keyExtractor={keyOf}
    getItemLayout={layoutOf}
    initialNumToRender={10}
    maxToRenderPerBatch={10}
    updateCellsBatchingPeriod={30}
    windowSize={10}
    alwaysBounceVertical={false}
    keyboardDismissMode={closeOnDrag}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={styles.content}
    {...list}
  />
);

const renderRecord: ListRenderItem<Transaction> = ({ item }) => <PastRecord transaction={item} />;

const keyOf = ({ id }: Transaction, index: number) => `${id}-${index}`;

const layoutOf = (_: unknown, index: number) => ({
  index,
  length: HISTORY_ROW_TOTAL_HEIGHT,
  offset: HISTORY_ROW_TOTAL_HEIGHT * index,
});

const PastRecord = memo(function PastRecord({ transaction }: { transaction: Transaction }) {
  const navigation = useNavigation();
  const { log } = useTracking();

  function open() {
    const { id, recordType, type, order } = transaction;
    log('view_historical_transaction', { transaction_type: type });
    if (order) return navigation.navigate('PendingOrder', { transaction });
    // Without the full record the receipt shows this one.
    prefetchHistoryTransaction(id, recordType).catch(() => {});
    navigation.navigate('HistoryDetail', { transaction });
  }

  return <HistoryRow transaction={transaction} onPress={open} />;
});

const styles = StyleSheet.create({ content: { paddingBottom: 140 } });
