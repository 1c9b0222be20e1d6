import { formatCurrency } from '@/core/money';
import type { Refund } from '@/store/records/transaction';
import { Seperator } from '@/ui/layout/separators';
import { Heading, InfoText, Label, SubText } from '@/ui/typography';
import { ReceiptRow, ReceiptTile } from './ReceiptTile';

export const RefundSection = ({ refund }: { refund: Refund }) => (
  <ReceiptTile testID="HistoryTransaction.Refund">
    <ReceiptRow
      end={
        <Heading color="green">{`${formatCurrency(refund.amount)}${refund.notice ? '*' : ''}`}</Heading>
      }
    >
      <Heading color="green">Refunded</Heading>
      <SubText color="secondaryTextColor">{refund.date}</SubText>
    </ReceiptRow>
    <Seperator />
    {refund.transactions.map(({ type, amount }, index) => (
      <ReceiptRow
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a refund have no ids.
        key={index}
        testID="HistoryTransaction.RefundTransaction"
        end={<Heading>{formatCurrency(amount)}</Heading>}
      >
        <Label>{type}</Label>
      </ReceiptRow>
    ))}
    {refund.notice ? (
      <InfoText testID="HistoryTransaction.RefundNotice" color="secondaryTextColor">
        {refund.notice}
      </InfoText>
    ) : null}
  </ReceiptTile>
);
