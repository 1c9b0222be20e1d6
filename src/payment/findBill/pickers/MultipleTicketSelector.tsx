import { FlatList, StyleSheet, View } from 'react-native';
import { CheckTile } from '@/payment/bill/preview/CheckTile';
import { useTicketSearch } from '@/payment/bill/useTicketSearch';
import type { PayPageProps, PayPages } from '@/payment/transaction/payPages';
import { usePageTitle } from '@/payment/transaction/usePageTitle';
import type { Ticket } from '@/store/records/ticket';
import { useAlert } from '@/ui/alert/useAlert';
import { Button } from '@/ui/buttons/Button';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { spacing, useTheme } from '@/ui/theme';
import { Label, Title } from '@/ui/typography';

/** Several bills have the number, or stand on the table: the member knows theirs by its lines. */
export function MultipleTicketSelector(page: PayPageProps & PayPages['MultipleTicketSelector']) {
  const { transaction, tableNumber, isActive, goToPage } = page;
  const { insets, type, backgroundColor, tileColor, tileAction } = useTheme();
  const { fromConfig } = useAlert();
  const { tickets, loading, queryForTickets } = useTicketSearch(page.initialTickets);

  usePageTitle(page, transaction.location?.brandName);
  // Who comes back from a bill's preview has not chosen it.
  useWhenActive(isActive, transaction.destroyTicket);

  function choose(ticket: Ticket) {
    transaction.openTicket(ticket);
    goToPage('TicketPreview');
  }

  function refresh() {
    queryForTickets({
      table_number: tableNumber,
      location_id: transaction.location?.id,
      pos: transaction.posConnectionSlug,
    }).catch(() => {});
  }

  const showHelp = () =>
    fromConfig({
      title: 'Trouble finding your check?',
      body: 'Try refreshing or ask your server for help closing out.',
      status: 'error',
    });

  // In the dark a tile has no border, and stands out by a darker ground.
  const ground = type === 'light' ? tileColor : backgroundColor;
  return (
    <View style={[styles.page, { backgroundColor: ground, paddingBottom: insets.bottom }]}>
      <FlatList
        data={tickets}
        keyExtractor={({ id }, index) => String(id || index)}
        renderItem={({ item }) => <CheckTile ticket={item} onPress={choose} />}
        ListHeaderComponent={
          <View style={styles.heading}>
            <Title accessibilityRole="header">Select your check</Title>
            <Label color="secondaryTextColor">
              {tableNumber
                ? 'Multiple checks found at your table'
                : 'Multiple checks with this ticket code'}
            </Label>
          </View>
        }
        contentContainerStyle={styles.column}
      />
      <View style={styles.column}>
        <Button
          label="I don’t see my check"
          color={tileAction}
          disabled={loading}
          onPress={showHelp}
        />
        <Button
          label="Refresh"
          color={ground}
          loading={loading}
          disabled={!tableNumber}
          onPress={refresh}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { gap: 10, padding: spacing.screenPadding },
  heading: { gap: 8, marginTop: 8, marginBottom: 10 },
});
