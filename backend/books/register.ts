import type { LineItemRecord } from '@/payment/bill/billParts';
import type { TicketRecord } from '@/payment/bill/transformTicket';
import { type Bill, type BillCharge, createBills, type Line } from '../data/bills';
import type { Place } from '../data/city';
import type { Member } from '../data/members';
import { externalIdOf } from '../data/paymentSetups';
import type { Backend } from '../state';
import { locationRate } from './creditBack';
import { cents, dollars, shareOf } from './ledger';
import { Refused } from './Refused';

const taxRates = { 'State Tax': 0.04, 'City Tax': 0.04875 };

const total = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount, 0);

const priceOf = ({ cents: price, quantity = 1, modifiers = [] }: Line): number =>
  price * quantity + total(modifiers.map(priceOf));

export function placeOf(backend: Backend, id: unknown): Place {
  const place = backend.restaurants.places.get(Number(id));
  if (!place)
    throw new Refused(404, ['Not found', 'This restaurant is no longer with us.', 'not_found']);
  return place;
}

/** The usual bills as the state has changed them, and those that it adds. */
export function billsAt({ state }: Backend, place: Place): Bill[] {
  const usual = createBills(place).map((bill) => ({ ...bill, ...state.bills[bill.id] }));
  const added = Object.entries(state.bills)
    .filter(
      ([id, bill]) =>
        bill.locationId === place.record.id && !usual.some((one) => one.id === Number(id)),
    )
    .map(([id, bill]) => ({
      number: id,
      lines: [],
      locationId: place.record.id,
      ...bill,
      id: Number(id),
    }));
  return [...usual, ...added];
}

type Portion = ReturnType<typeof portionOf>;

/** What a payment of so many cents covers of a bill, or one of all that is due. */
export function portionOf(bill: Bill, wanted = Number.POSITIVE_INFINITY) {
  const { charges = [], paid = 0 } = bill;
  const subTotal = total(bill.lines.map(priceOf));
  const taxes = Object.entries(taxRates).map(([name, rate]) => ({
    name,
    cents: shareOf(subTotal, rate),
  }));
  const billTotal = subTotal + total([...taxes, ...charges].map((part) => part.cents));
  const due = bill.isClosed ? 0 : Math.max(0, billTotal - paid);
  const amount = Math.min(wanted, due);
  // Who pays a part of the bill pays that part of each charge.
  const partOf = (whole: number) => (due === 0 ? 0 : Math.floor((whole * amount) / due));
  const parts = charges.map((charge) => ({
    ...charge,
    due: partOf(Math.min(charge.cents - (charge.paid ?? 0), due)),
  }));
  const byCard = total(parts.filter((charge) => charge.byCard).map((charge) => charge.due));
  return {
    subTotal,
    taxes,
    billTotal,
    due,
    amount,
    charges: parts,
    byAccount: amount - byCard,
    byCard,
    tipBase: billTotal === 0 ? 0 : Math.round((subTotal * amount) / billTotal),
  };
}

export const isOpen = (bill: Bill) => portionOf(bill).due > 0;

export function openBill(backend: Backend, place: Place, id: unknown): Bill {
  const bill = billsAt(backend, place).find((one) => one.id === Number(id));
  if (bill && isOpen(bill)) return bill;
  throw new Refused(400, ['Bill closed', 'This bill has been paid already.', 'ticket_closed']);
}

export function markPaid({ state }: Backend, bill: Bill, portion: Portion, tip: number) {
  state.bills[bill.id] = {
    ...state.bills[bill.id],
    paid: (bill.paid ?? 0) + portion.amount,
    tips: (bill.tips ?? 0) + tip,
    charges: portion.charges.map(
      ({ due, ...charge }): BillCharge => ({ ...charge, paid: (charge.paid ?? 0) + due }),
    ),
  };
}

/** By the offer's id, the cents that the dishes on the bill are worth to it. */
export const dishesForOffers = ({ lines }: Bill): Record<number, number> =>
  Object.fromEntries(
    lines.flatMap((line) => (line.offerId ? [[line.offerId, priceOf(line)]] : [])),
  );

/** Every other register writes its numbers as texts, and null for what it lacks. */
export function toTicketRecord(
  backend: Backend,
  member: Member,
  bill: Bill,
  portion = portionOf(bill),
): TicketRecord {
  const place = placeOf(backend, bill.locationId);
  const inTexts = bill.locationId % 2 === 0;
  const absent = inTexts ? null : undefined;
  const write = (amount = 0) => (inTexts ? dollars(amount).toFixed(2) : dollars(amount));
  const toLine = (line: Line, index: number): LineItemRecord => ({
    name: line.name,
    price: write(line.cents),
    quantity: line.quantity ?? 1,
    remote_id: inTexts ? null : `line-${index}`,
    modifiers: line.modifiers?.map(toLine) ?? absent,
  });
  const dishes = dishesForOffers(bill);
  // Not by the running clock: a bill would be another one each time that it is read.
  const present = backend.state.time ? backend.now() : backend.state.startedAt;
  const openedAt = bill.openMinutes && new Date(present - bill.openMinutes * 60_000);
  return {
    id: inTexts ? String(bill.id) : bill.id,
    lid: bill.locationId,
    name: bill.name ?? absent,
    ticket_code: inTexts ? bill.number : Number(bill.number),
    restaurant_identifier: externalIdOf(place),
    created_at: openedAt ? openedAt.toISOString() : absent,
    sub_total: write(portion.subTotal),
    bill_total: write(portion.billTotal),
    bill_amount_due: write(portion.due),
    bill_amount_to_leave_unpaid: write(portion.due - portion.amount),
    tip_calculation_base: write(portion.tipBase),
    prepaid_tips: write(bill.tips),
    prepaid_amount: write(bill.paid),
    bill_amount: write(portion.amount),
    bill_house_account_amount: write(portion.byAccount),
    bill_card_amount: write(portion.byCard),
    total_discount_amount: absent,
    percent_back_rate: inTexts ? null : locationRate(backend, place),
    taxes: portion.taxes.map((tax) => ({ tax_name: tax.name, display_amount: write(tax.cents) })),
    line_items: bill.lines.map(toLine),
    service_charges: portion.charges.map((charge) => ({
      type: charge.type,
      label: charge.label,
      disclaimer: charge.disclaimer ?? absent,
      amount: write(charge.cents),
      due: write(charge.due),
      prepaid: write(charge.paid),
      bill_card: charge.byCard,
    })),
    item_offers: member.offers.flatMap(({ id, claim_details: claim }) => {
      const dish = dishes[id];
      if (dish === undefined || !claim?.offer_claim_id) return [];
      const amount = write(Math.min(dish, cents(claim.balance)));
      return { offer_id: id, offer_claim_id: claim.offer_claim_id, amount };
    }),
    delivery: absent,
  };
}
