// What a settled scan comes to. Nothing here throws: the bill has been paid.
import { type Money, money } from '@/core/money';
import { listOf, moneyOf, numberOf, textOf } from '@/core/wire';
import type { Location } from '@/domain/entities';
import type { PaidTicket, Transaction } from '@/store/records/transaction';
import { amountOf, taxTotal, toLineItems, toServiceCharges, toTaxes } from '../bill/billParts';
import {
  dollarsOf,
  formatRecordDate,
  recordIdOf,
  toCardCharges,
  toPayments,
  toRefunds,
} from '../history/transactionParts';
import type { ScanToPayRecord } from './scanToPayCalls';

/** What the record doesn't tell of the restaurant. */
type Place = {
  brandName: string;
  brandSlug?: string;
  groupId?: number;
  locationId?: number;
  locationName?: string;
};

export const placeOf = (
  brandName: string,
  location?: Pick<Location, 'id' | 'name' | 'brandSlug' | 'groupId'>,
): Place => ({
  brandName,
  brandSlug: location?.brandSlug,
  groupId: location?.groupId,
  locationId: location?.id,
  locationName: location?.name,
});

export function transformQrPayTransaction(record: ScanToPayRecord, place: Place): Transaction {
  const tip = moneyOf(record.tip_amount);
  return {
    id: recordIdOf(record.id) ?? '',
    recordType: 'credit',
    title: place.brandName,
    label: 'Payment',
    type: 'purchase',
    creditType: 'payment',
    transactionType: 'debit',
    amount: dollarsOf(record.amount),
    payments: toPayments(record.payments),
    cardCharges: toCardCharges(record.fee_detail),
    tip: tip && { amount: tip.value },
    ticket: toTicket(record),
    enterpriseId: place.groupId ?? 0,
    groupId: place.groupId ?? 0,
    brandSlug: place.brandSlug,
    locationId: numberOf(record.location_id) ?? place.locationId,
    locationLabel: place.locationName ?? '',
    logo: {},
    date: formatRecordDate(record.created_at),
    createdAt: textOf(record.created_at) ?? '',
    refundStatus: 0,
    refunds: toRefunds(record.refunds),
    hasPrepaidBonusIncluded: false,
    totalSavings: 0,
  };
}

function toTicket(record: ScanToPayRecord): PaidTicket | undefined {
  const lineItems = toLineItems(record.line_items, 1);
  if (lineItems.length === 0) return undefined;
  const taxes = toTaxes(record.taxes);
  const serviceCharges = toServiceCharges(record.service_charges, 'scan');
  return { lineItems, taxes, combinedTaxAmount: taxTotal(taxes), serviceCharges };
}

const partOf = ({ payments }: ScanToPayRecord, type: string) =>
  listOf(payments, (part) => (part.type === type ? part : undefined))[0];

export function extractSavingsData(record: ScanToPayRecord) {
  const offer = partOf(record, 'offer');
  return {
    savingsAmount: moneyOf(offer?.amount) ?? moneyOf(record.total_savings) ?? money(0),
    savingsLabel: textOf(offer?.label) || textOf(record.applied_offer?.name) || 'Savora Cash Back',
  };
}

/** Only what the card paid of the bill earns credit back. */
export const extractCreditBackEarned = (record: ScanToPayRecord, rate = 0): Money =>
  amountOf(partOf(record, 'overspend')?.amount).multiply(rate);

export const toQrPaySuccess = (record: ScanToPayRecord, place: Place, rate: number) => ({
  transactionResponse: transformQrPayTransaction(record, place),
  ...extractSavingsData(record),
  creditBackEarned: extractCreditBackEarned(record, rate),
});

export type QrPaySuccess = ReturnType<typeof toQrPaySuccess>;
