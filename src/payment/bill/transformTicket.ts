import { DateTime } from 'luxon';
import { entryOf, idOf, listOf, numberOf, recordOf, textOf } from '@/core/wire';
import type { Ticket } from '@/store/records/ticket';
import {
  type Amount,
  amountOf,
  type LineItemRecord,
  type ServiceChargeRecord,
  type TaxRecord,
  taxTotal,
  toLineItems,
  toServiceCharges,
  toTaxes,
} from './billParts';

/** A bill as the point of sale has it. */
export type TicketRecord = {
  id: number | string;
  /** The id of the bill's location. */
  lid?: number | null;
  name?: string | null;
  ticket_code: string | number;
  restaurant_identifier?: string | null;
  created_at?: string | null;
  sub_total: Amount;
  bill_total: Amount;
  bill_amount_due: Amount;
  bill_amount_to_leave_unpaid?: Amount;
  tip_calculation_base?: Amount;
  prepaid_tips?: Amount;
  prepaid_amount?: Amount;
  /** What this payment covers: the next two together. */
  bill_amount: Amount;
  bill_house_account_amount: Amount;
  bill_card_amount: Amount;
  total_discount_amount?: Amount;
  percent_back_rate?: Amount;
  taxes?: TaxRecord[] | null;
  line_items?: LineItemRecord[] | null;
  service_charges?: ServiceChargeRecord[] | null;
  item_offers?: { offer_id: number; offer_claim_id: number; amount: Amount }[] | null;
  delivery?: { delivery_fee: Amount; drop_off_eta?: string | null } | null;
};

/** Without `useDue` each service charge has its full amount, as a receipt shows it. */
export function transformTicket(record: TicketRecord, useDue = true): Ticket {
  const taxes = toTaxes(record.taxes);
  return {
    id: typeof record.id === 'number' ? record.id : (textOf(record.id) ?? ''),
    name: textOf(record.name),
    ticketCode: textOf(record.ticket_code) ?? '',
    restaurantId: textOf(record.restaurant_identifier),
    isPOSEnabled: true,
    subTotal: amountOf(record.sub_total),
    billTotalAmount: amountOf(record.bill_total),
    billRemaining: amountOf(record.bill_amount_due),
    billRemainingAfter: amountOf(record.bill_amount_to_leave_unpaid),
    tipCalculationBase: amountOf(record.tip_calculation_base),
    prepaidTips: amountOf(record.prepaid_tips),
    prepaidAmount: amountOf(record.prepaid_amount),
    currentTransaction: {
      totalAmount: amountOf(record.bill_amount),
      accountAmount: amountOf(record.bill_house_account_amount),
      cardAmount: amountOf(record.bill_card_amount),
    },
    taxes,
    combinedTaxAmount: taxTotal(taxes),
    lineItems: toLineItems(record.line_items).sort((one, other) =>
      one.name.localeCompare(other.name),
    ),
    itemOffers: listOf(record.item_offers, (offer) => ({
      offerId: idOf(offer.offer_id),
      offerClaimId: numberOf(offer.offer_claim_id) ?? 0,
      amount: amountOf(offer.amount).value,
    })),
    serviceCharges: toServiceCharges(record.service_charges, useDue ? 'bill' : 'receipt'),
    currentPercentBack: numberOf(record.percent_back_rate),
    totalDiscountAmount: amountOf(record.total_discount_amount),
    delivery: entryOf(recordOf(record.delivery), (delivery) => ({
      deliveryCharge: amountOf(delivery.delivery_fee),
      dropOffETA: utcTimeOf(delivery.drop_off_eta),
    })),
    dateOpened: textOf(record.created_at) || undefined,
  };
}

/** A time without an offset is in UTC. */
function utcTimeOf(value: unknown): Date | undefined {
  const time = DateTime.fromISO(textOf(value) ?? '', { zone: 'utc' });
  return time.isValid ? time.toJSDate() : undefined;
}
