import { StyleSheet, View } from 'react-native';
import type { OpenTabTransaction } from '@/payment/history/openTabTransaction';
import { useNavigation } from '@/shell/useNavigation';
import type { Transaction } from '@/store/records/transaction';
import { spacing } from '@/ui/theme';
import { SectionTitle } from '@/ui/typography';
import { HistoryRow } from './HistoryRow';

type ActiveOrderListProps = {
  /** Online orders, and tabs in the shape of one. */
  orders: Transaction[];
  openTabs?: OpenTabTransaction[];
  onOpenTab?: (tab: OpenTabTransaction) => void;
  /** Ends in the title of the list below. */
  showPastTransactions: boolean;
};

/** What is still under way, above the history. */
export function ActiveOrderList(props: ActiveOrderListProps) {
  const { orders, openTabs, onOpenTab, showPastTransactions } = props;
  const navigation = useNavigation();
  if (orders.length === 0) return null;

  function open(transaction: Transaction) {
    if (transaction.transactionType !== 'open_tab')
      return navigation.navigate('PendingOrder', { transaction });
    const tab = openTabs?.find(({ id }) => id === transaction.id);
    if (tab) onOpenTab?.(tab);
  }

  return (
    <View>
      <SectionTitle accessibilityRole="header" style={styles.title}>
        Active Orders
      </SectionTitle>
      {orders.map((order) => (
        <HistoryRow
          key={`${order.recordType} ${order.id}`}
          transaction={order}
          onPress={() => open(order)}
        />
      ))}
      {showPastTransactions && (
        <SectionTitle accessibilityRole="header" style={styles.title}>
          Past Transactions
        </SectionTitle>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 20, marginHorizontal: spacing.screenPadding },
});
