import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useTicketSearch } from '@/payment/bill/useTicketSearch';
import type { PayPageProps } from '@/payment/transaction/payPages';
import type { Ticket } from '@/store/records/ticket';
import { Button } from '@/ui/buttons/Button';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { LoadState } from '@/ui/feedback/LoadState';
import { Spinner } from '@/ui/feedback/Spinner';
import { BillIllustration, RecieptIllustration } from '@/ui/icons';
import { spacing, useTheme } from '@/ui/theme';
import { BlockTitle, Bold, Label } from '@/ui/typography';
import { CheckoutBrandReminder } from './CheckoutBrandReminder';
import { OpenTicketButton } from './OpenTicketButton';

/** A counter's register can't be asked for a number: the member picks among its open bills. */
export function OpenTicketSelector({ isActive, transaction, goToNext }: PayPageProps) {
  const { fontColor, tileAction } = useTheme();
  const { tickets, loading, queryForTickets } = useTicketSearch();
  const [hasAsked, setAsked] = useState(false);
  const [failure, setFailure] = useState<unknown>();
  const [selectedId, setSelectedId] = useState<Ticket['id']>();
  // As the list has it now: it may have grown since it was chosen, or been paid.
  const selected = tickets.find(({ id }) => id === selectedId);

  function search() {
    const query = { location_id: transaction.location?.id, pos: transaction.posConnectionSlug };
    queryForTickets(query).then(() => setFailure(undefined), setFailure);
    setAsked(true);
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: when the page is first shown.
  useEffect(() => {
    transaction.setIssueFlag();
    search();
  }, []);

  if (tickets.length === 0 && failure && !loading)
    return <LoadState query={{ error: failure, refetch: search }} style={styles.centre} />;
  if (tickets.length === 0)
    return (
      <View style={styles.centre}>
        {loading || !hasAsked ? <Spinner color={fontColor} /> : <NoOpenTickets refresh={search} />}
      </View>
    );

  return (
    <View style={styles.page}>
      <FlatList
        data={tickets}
        extraData={selectedId}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <OpenTicketButton
            ticket={item}
            selected={item === selected}
            onPress={({ id }) => setSelectedId(id)}
          />
        )}
        ListHeaderComponent={
          <>
            <CheckoutBrandReminder transaction={transaction} />
            <Label style={styles.found}>
              We found <Bold>{tickets.length}</Bold> open ticket(s) at this venue, please confirm
              the bill you'd like to close out and continue.
            </Label>
          </>
        }
        ListFooterComponent={
          <Button label="Refresh" color={tileAction} loading={loading} onPress={search} />
        }
        contentContainerStyle={styles.list}
      />
      <KeyboardAvoidButton
        label="Continue"
        visible={isActive && selected !== undefined}
        onPress={() => {
          if (!selected) return;
          transaction.openTicket(selected);
          goToNext();
        }}
      />
    </View>
  );
}

function NoOpenTickets({ refresh }: { refresh: () => void }) {
  const { type } = useTheme();
  return (
    <>
      {type === 'dark' ? <RecieptIllustration /> : <BillIllustration />}
      <BlockTitle center accessibilityRole="header" mt={12}>
        No Open Tickets
      </BlockTitle>
      <Label center color="secondaryTextColor" style={styles.text}>
        We couldn't find any open tickets at this venue.
      </Label>
      <Button label="Refresh" onPress={refresh} style={styles.refresh} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  list: { gap: spacing.small, padding: spacing.screenPadding, paddingBottom: 160 },
  found: { marginTop: spacing.screenPadding, marginBottom: 4, lineHeight: 22 },
  text: { lineHeight: 22 },
  refresh: { minWidth: 180, marginTop: 12, marginBottom: 60 },
});
