// biome-ignore-all lint/suspicious/noArrayIndexKey: payments and fees have no ids, and never move.
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { useLabelConstants } from '@/domain/settingsHooks';
import { PaymentBrandIcons } from '@/funds/cards/CardRow';
import type { PaymentPart, Transaction } from '@/store/records/transaction';
import type { PaymentMethod } from '@/store/records/user';
import { GenericCardIcon } from '@/ui/icons/cards';
import { Seperator } from '@/ui/layout/separators';
import { Heading, InfoText, Label } from '@/ui/typography';
import { JoinBullet, JoinedList, JoinedListRow } from './joinedList';
import { ReceiptRow, ReceiptTile } from './ReceiptTile';
import { RefundSection } from './RefundSection';
import type { ReceiptTotals } from './receiptTotals';

type PaymentBlockProps = { record: Transaction; totals: ReceiptTotals };

/** How a record was paid, what came on top, and what was refunded. */
export function PaymentBlock({ record, totals }: PaymentBlockProps) {
  if (record.type !== 'order' && !record.order && !record.payments?.length) return null;
  return (
    <>
      <Breakdown record={record} />
      {record.transactionType === 'debit' && <TipAndFees record={record} totals={totals} />}
      {record.refunds.map((refund, index) => (
        <RefundSection key={index} refund={refund} />
      ))}
    </>
  );
}

function Breakdown({ record }: { record: Transaction }) {
  const { houseAccount } = useLabelConstants();
  const { ticket, payments = [], creditType, amount } = record;
  const taxes = ticket?.combinedTaxAmount.value ?? 0;
  const onlyPayment = payments.length === 1 ? payments[0] : undefined;
  return (
    <ReceiptTile>
      {taxes !== 0 && (
        <>
          <ReceiptRow end={<Heading>{formatCurrency(taxes)}</Heading>}>
            <Heading>Taxes</Heading>
          </ReceiptRow>
          <Seperator />
        </>
      )}
      {payments.length > 1 && (
        <>
          {payments.map((payment, index) => (
            <Payment key={index} payment={payment} />
          ))}
          <Seperator />
        </>
      )}
      <ReceiptRow end={<Heading>{formatCurrency(amount)}</Heading>}>
        {creditType === 'refund' ? (
          <Heading>{`Refund to ${houseAccount}`}</Heading>
        ) : (
          onlyPayment && <Heading>{`Charge to ${onlyPayment.label}`}</Heading>
        )}
        <InfoText color="secondaryTextColor">Bill (Food and Beverage)</InfoText>
      </ReceiptRow>
    </ReceiptTile>
  );
}

function Payment({ payment: { type, label, amount } }: { payment: PaymentPart }) {
  const color = type === 'offer' || type === 'discount' ? 'green' : 'fontColor';
  return (
    <ReceiptRow end={<Label color={color}>{formatCurrency(amount)}</Label>}>
      <Label color={color}>{label}</Label>
    </ReceiptRow>
  );
}

function TipAndFees({ record, totals: { fees, feesTotal } }: PaymentBlockProps) {
  const { tip, serviceChargeLabel } = record;
  return (
    <ReceiptTile>
      <View>
        <ReceiptRow end={<Heading>{formatCurrency(feesTotal)}</Heading>}>
          <Heading>{`Tip, ${serviceChargeLabel || 'Gratuity'} & Fees`}</Heading>
          {tip?.employee ? (
            <InfoText color="secondaryTextColor">{`Server: ${tip.employee}`}</InfoText>
          ) : null}
        </ReceiptRow>
        {fees.length > 0 && (
          <JoinedList>
            {fees.map(({ label, amount }, index) => (
              <JoinedListRow key={index} isLast={index === fees.length - 1}>
                <JoinBullet />
                <Label style={styles.fill}>{label}</Label>
                <Label>{formatCurrency(amount)}</Label>
              </JoinedListRow>
            ))}
          </JoinedList>
        )}
      </View>
      {tip?.method && <ChargedCard card={tip.method} />}
    </ReceiptTile>
  );
}

function ChargedCard({ card }: { card: PaymentMethod }) {
  const Icon = card.icon ? PaymentBrandIcons[card.icon] : GenericCardIcon;
  return (
    <>
      <Seperator />
      <Heading>Charged to card</Heading>
      <View style={styles.card}>
        {Icon && <Icon width={30} height={30} />}
        <Label style={styles.fill}>
          {`${card.label}   `}
          <Label color="secondaryTextColor">{card.expiry}</Label>
        </Label>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: -6 },
});
