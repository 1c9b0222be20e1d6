import type { Money } from '@/core/money';
import { flagOf, listOf, numberOf, oneOf, required, textOf } from '@/core/wire';
import type { LineItem, ServiceCharge, TaxLine } from '@/store/records/ticket';
import { type RecordId, type TabStatus, tabStatuses } from '@/store/records/transaction';
import {
  type Amount,
  amountOf,
  type LineItemRecord,
  type ServiceChargeRecord,
  type TaxRecord,
  toLineItems,
  toServiceCharges,
  toTaxes,
} from '../bill/billParts';
import { recordIdOf } from './transactionParts';

export type OpenTabRecord = {
  id: RecordId;
  record_type?: string | null;
  code: string;
  status: TabStatus;
  user_id?: number | null;
  location_id: number;
  stripe_source_id?: number | null;
  amount: Amount;
  tip_amount?: Amount;
  line_items?: LineItemRecord[] | null;
  taxes?: TaxRecord[] | null;
  service_charges?: ServiceChargeRecord[] | null;
  apply_best_offer?: boolean | null;
  force_overspend?: boolean | null;
  offer_claim_id?: number | null;
  date?: string | null;
  created_at: string;
  errors?: TabError[] | null;
};

/** GET /api/v5/history/transactions/:id?record_type=inbound_payment */
export type TabReply = { transaction: OpenTabRecord; errors?: TabError[] | null };

export type TabError = { headline?: string; message?: string };

/** A running bill at a restaurant, held on the member's card. */
export type OpenTabTransaction = {
  id: RecordId;
  recordType: string;
  /** What the member shows to the staff. */
  code: string;
  status: TabStatus;
  userId?: number;
  locationId?: number;
  brandName?: string;
  /** The saved card that it is charged to. */
  stripeSourceId?: number;
  /** The running total, apart from the tip. */
  amount: Money;
  tip: Money;
  lineItems: LineItem[];
  taxes: TaxLine[];
  serviceCharges: ServiceCharge[];
  applyBestOffer: boolean;
  /** The whole bill goes to the card. */
  forceOverspend: boolean;
  offerClaimId: number;
  date?: string;
  createdAt: string;
  errors: TabError[];
};

/** Throws for a record without an id or a known status. */
export const transformOpenTabTransaction = (
  record: OpenTabRecord,
  brandName?: string,
): OpenTabTransaction => ({
  id: required(recordIdOf(record.id)),
  recordType: textOf(record.record_type) ?? 'inbound_payment',
  code: textOf(record.code) ?? '',
  status: required(oneOf(record.status, tabStatuses)),
  userId: numberOf(record.user_id),
  locationId: numberOf(record.location_id),
  brandName,
  stripeSourceId: numberOf(record.stripe_source_id),
  amount: amountOf(record.amount),
  tip: amountOf(record.tip_amount),
  lineItems: toLineItems(record.line_items),
  taxes: toTaxes(record.taxes),
  serviceCharges: toServiceCharges(record.service_charges, 'tab'),
  applyBestOffer: flagOf(record.apply_best_offer),
  forceOverspend: flagOf(record.force_overspend),
  offerClaimId: numberOf(record.offer_claim_id) ?? 0,
  date: textOf(record.date),
  createdAt: textOf(record.created_at) ?? '',
  errors: toTabErrors(record.errors),
});

export const toTabErrors = (errors: TabError[] | null | undefined): TabError[] =>
  listOf(errors, ({ headline, message }) => ({
    headline: textOf(headline),
    message: textOf(message),
  }));
