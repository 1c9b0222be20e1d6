import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import type { Location } from '@/domain/entities';
import { LocationMap } from '@/locations/map/Map';
import { CheckLineWithModifiers } from '@/payment/bill/preview/checkLines';
import type { PaidTicket, Transaction } from '@/store/records/transaction';
import { Spinner } from '@/ui/feedback/Spinner';
import { spacing, useTheme } from '@/ui/theme';
import { GiftBlock } from './GiftBlock';
import { RevokeGiftButton } from './giftActions';
import { PaymentBlock } from './PaymentBlock';
import { ReceiptTile } from './ReceiptTile';
import type { ReceiptTotals } from './receiptTotals';

type HistoryContentProps = {
  record: Transaction;
  totals: ReceiptTotals;
  location?: Location;
  isLoading: boolean;
};

/** All of the receipt below its summary. */
export function HistoryContent({ record, totals, location, isLoading }: HistoryContentProps) {
  const { fontColor } = useTheme();
  const { ticket, gift } = record;
  if (isLoading)
    return (
      <Animated.View key="waiting" entering={FadeIn} exiting={FadeOut} style={styles.waiting}>
        <Spinner type="Bounce" size={50} color={fontColor} />
      </Animated.View>
    );

  return (
    <Animated.View testID="HistoryTransaction.Content" entering={FadeIn} style={styles.blocks}>
      {ticket && <TicketDetail ticket={ticket} />}
      <PaymentBlock record={record} totals={totals} />
      {gift && <GiftBlock record={record} gift={gift} />}
      {location && <ReceiptMap location={location} />}
      {gift && !gift.revoked && !gift.claimed && <RevokeGiftButton record={record} gift={gift} />}
    </Animated.View>
  );
}

const TicketDetail = ({ ticket: { lineItems = [] } }: { ticket: PaidTicket }) =>
  lineItems.length > 0 && (
    <ReceiptTile testID="HistoryTransaction.Ticket">
      {lineItems.map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a bill may hold the same line twice.
        <CheckLineWithModifiers key={index} line={line} />
      ))}
    </ReceiptTile>
  );

function ReceiptMap({ location }: { location: Location }) {
  const locations = useMemo(() => [location], [location]);
  const { latitude, longitude } = location.location;
  if (latitude === undefined || longitude === undefined) return null;
  return (
    <View style={styles.map}>
      <LocationMap
        locations={locations}
        initialRegion={{ latitude, longitude, latitudeDelta: 0.1, longitudeDelta: 0.1 }}
        disabled
      />
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', paddingTop: 48 },
  blocks: {
    gap: spacing.small,
    paddingTop: spacing.small,
    paddingHorizontal: spacing.screenPadding,
  },
  map: { height: 200, borderRadius: 16, overflow: 'hidden' },
});
