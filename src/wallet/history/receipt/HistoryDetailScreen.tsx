import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { formatCurrency, type Money } from '@/core/money';
import type { Location } from '@/domain/entities';
import { getBrand, getBrandGroup, getLocation } from '@/domain/storeHooks';
import { useCashAccount } from '@/funds/cash/useCashAccount';
import { useHistoryTransaction } from '@/payment/history/historyTransactionCache';
import type { HomeRoutes, ScreenProps } from '@/shell/routes';
import type { Transaction } from '@/store/records/transaction';
import { ScrollingSafeArea } from '@/ui/layout/safeArea';
import { Seperator } from '@/ui/layout/separators';
import { fonts, spacing } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Heading, InfoText, Label } from '@/ui/typography';
import { BrandingHeader } from './BrandingHeader';
import { ShareGiftBar } from './giftActions';
import { HistoryContent } from './HistoryContent';
import { ReceiptTile } from './ReceiptTile';
import { kindLabel, receiptTotals } from './receiptTotals';

/** The receipt of one record of the history. */
export function HistoryDetailScreen({
  navigation,
  route,
}: ScreenProps<HomeRoutes, 'HistoryDetail'>) {
  const { transaction, showDetailedServiceCharges } = route.params;
  const { data: record, isLoading } = useHistoryTransaction(transaction.id, transaction);
  const brand = getBrand(record.brandSlug);
  const group = getBrandGroup(record.groupId);
  const location = getLocation(record.locationId);
  const cash = useCashAccount();
  const totals = receiptTotals(record, showDetailedServiceCharges);

  const { log } = useTracking();
  const isGift = transaction.gift !== undefined;
  useEffect(() => {
    if (isGift) log('visit_gift_details_screen');
  }, [isGift, log]);

  return (
    <View style={styles.screen}>
      <ScrollingSafeArea testID="HistoryTransaction" contentContainerStyle={styles.content}>
        <BrandingHeader
          group={record.accountType === 'pass' ? cash.group : group}
          brand={brand}
          logo={record.logo}
          header={record.header}
          goBack={() => navigation.goBack()}
          height={210}
          logoHeight={110}
        />
        <Summary record={record} total={totals.grandTotal} location={location} />
        <HistoryContent record={record} totals={totals} location={location} isLoading={isLoading} />
      </ScrollingSafeArea>
      {record.gift?.claimed === false && <ShareGiftBar gift={record.gift} />}
    </View>
  );
}

type SummaryProps = { record: Transaction; total: Money; location?: Location };

const Summary = ({ record, total, location }: SummaryProps) => (
  <ReceiptTile style={styles.summary}>
    <View style={styles.lines}>
      <InfoText color="secondaryTextColor">{record.date}</InfoText>
      <BaseText accessibilityRole="header" style={styles.total}>
        {formatCurrency(total)}
      </BaseText>
      <Label center>{kindLabel(record)}</Label>
    </View>
    {location && (
      <>
        <Seperator />
        <View style={styles.lines}>
          <Heading center>{location.name}</Heading>
          <InfoText center color="secondaryTextColor" style={styles.address}>
            {addressOf(location)}
          </InfoText>
        </View>
      </>
    )}
  </ReceiptTile>
);

const addressOf = ({ location: { street, city, stateCode, zipCode } }: Location) =>
  [street, city, stateCode, zipCode].filter(Boolean).join(', ');

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: 140 },
  summary: { marginTop: -30, marginHorizontal: spacing.screenPadding, paddingVertical: 20 },
  lines: { alignItems: 'center', gap: 6 },
  total: { fontFamily: fonts.extrabold, fontSize: ResponsiveSize(34) },
  address: { lineHeight: ResponsiveSize(19) },
});
