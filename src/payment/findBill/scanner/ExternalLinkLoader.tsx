import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTicketSearch } from '@/payment/bill/useTicketSearch';
import type { PayPageProps, PayPages } from '@/payment/transaction/payPages';
import { useAlert } from '@/ui/alert/useAlert';
import { Spinner } from '@/ui/feedback/Spinner';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Bold } from '@/ui/typography';
import { parseBarcode } from './parseBarcode';

/** Finds the bill of a scanned code. Without one the member is back at the scanner. */
export function ExternalLinkLoader(page: PayPageProps & PayPages['ExternalLinkLoader']) {
  const { link, transaction, goBack, replaceWithNext, replaceWithPage } = page;
  const { fontColor } = useTheme();
  const { alert } = useAlert();
  const { queryForTickets } = useTicketSearch();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a code is followed once.
  useEffect(() => {
    let isGone = false;

    async function follow() {
      const externalId = transaction.provider?.externalId;
      const { ticketCode, isOfOtherLocation } = await parseBarcode(link, externalId);
      if (isGone) return;
      if (isOfOtherLocation) alert('Wrong location', WRONG_LOCATION, { status: 'error' });
      if (!ticketCode) return goBack();

      const initialTickets = await queryForTickets({
        ticket_number: ticketCode,
        location_id: transaction.location?.id,
        pos: transaction.posConnectionSlug,
      });
      const [ticket, another] = initialTickets;
      if (!ticket) return goBack();
      // In this page's place: "back" would else lead to a spinner that waits for nothing.
      if (another) return replaceWithPage('MultipleTicketSelector', { ticketCode, initialTickets });
      transaction.openTicket(ticket);
      replaceWithNext();
    }

    follow().catch(() => isGone || goBack());
    return () => {
      isGone = true;
    };
  }, []);

  return (
    <View style={styles.page}>
      <View style={styles.above} />
      <Bold center style={styles.label}>
        Retrieving your bill
      </Bold>
      <Spinner color={fontColor} />
    </View>
  );
}

const WRONG_LOCATION =
  'This barcode is for a different Savora location, please make sure you selected the correct location.';

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  above: { height: '30%' },
  label: { marginBottom: 16, fontSize: ResponsiveSize(32) },
});
