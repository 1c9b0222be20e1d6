// Tabs and scanned codes: what they come to, and how they are paid.
import type { LineItemRecord } from '@/payment/bill/billParts';
import type { PaymentMode } from '@/payment/openTab/openTabService';
import type { Line } from '../data/bills';
import type { Member } from '../data/members';
import type { HeldBill } from '../data/tabs';
import type { Backend } from '../state';
import { dollars } from './ledger';
import { checkClaim, type Visit } from './offerClaims';
import { bookPayment } from './payments';
import { Refused } from './Refused';
import { dishesForOffers, placeOf, portionOf, toTicketRecord } from './register';

const modes: PaymentMode[] = ['balance', 'cashback', 'offer', 'overspend'];

export function modeOf(sent: string | undefined): PaymentMode | undefined {
  const mode = modes.find((one) => one === sent);
  if (sent === undefined || mode) return mode;
  throw new Refused(422, ['Uh Oh', 'There is no such way to pay.', 'param_payment_mode']);
}

const asText = (amount: number) => dollars(amount).toFixed(2);

const toLine = (line: Line, index: number): LineItemRecord => ({
  name: line.name,
  price: asText(line.cents),
  quantity: line.quantity ?? 1,
  pos_id: `line-${index}`,
  modifiers: line.modifiers?.map(toLine) ?? null,
});

/** What the records of a tab and of a scan have in common. */
export function toHeldBillRecord(bill: HeldBill) {
  const { billTotal, taxes, charges } = portionOf(bill);
  return {
    id: bill.id,
    location_id: bill.locationId,
    stripe_source_id: bill.cardId ?? null,
    amount: asText(billTotal),
    tip_amount: bill.tip === undefined ? null : asText(bill.tip),
    line_items: bill.lines.map(toLine),
    taxes: taxes.map((tax) => ({ tax_name: tax.name, display_amount: dollars(tax.cents) })),
    service_charges: charges.map((charge) => ({
      type: charge.type,
      label: charge.label,
      disclaimer: charge.disclaimer ?? null,
      amount: dollars(charge.cents),
      due: dollars(charge.due),
      prepaid: 0,
      bill_card: charge.byCard,
    })),
    created_at: bill.createdAt,
  };
}

/** Books the bill, with an entry of its own id in the history. A refusal is given, not thrown. */
export function settle(backend: Backend, member: Member, bill: HeldBill): Refused | undefined {
  const { mode = 'balance' } = bill;
  const { byAccount, charges } = portionOf(bill);
  const visit = {
    place: placeOf(backend, bill.locationId),
    byAccount,
    dishes: dishesForOffers(bill),
  };
  const payment = {
    ...visit,
    cardCharges: charges
      .filter(({ byCard }) => byCard)
      .map(({ type, label, due }) => ({ type, label, cents: due })),
    tip: bill.tip,
    cardId: bill.cardId,
    offerClaimId: bestClaim(backend, member, visit, mode),
    withoutBalance: mode !== 'balance',
    ticket: toTicketRecord(backend, member, bill),
  };
  const outcome = orRefusal(() => bookPayment(backend, member, payment, { id: bill.id }));
  return outcome instanceof Refused ? outcome : undefined;
}

function bestClaim(backend: Backend, member: Member, visit: Visit, mode: PaymentMode) {
  const worths = member.offers.flatMap(({ type, claim_details }) => {
    const id = claim_details?.offer_claim_id;
    if (!id || mode !== (type === 'earned_bonus' ? 'cashback' : 'offer')) return [];
    const claim = orRefusal(() => checkClaim(backend, member, id, visit));
    return claim instanceof Refused || claim.cents === 0 ? [] : [{ id, cents: claim.cents }];
  });
  return worths.sort((one, other) => other.cents - one.cents)[0]?.id;
}

function orRefusal<Outcome>(attempt: () => Outcome): Outcome | Refused {
  try {
    return attempt();
  } catch (failure) {
    if (failure instanceof Refused) return failure;
    throw failure;
  }
}
