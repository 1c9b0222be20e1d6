import type { Hono } from 'hono';
import type { RedemptionStatus } from '@/payment/transaction/paymentCalls';
import type { PaymentRequest } from '@/payment/transaction/paymentRequest';
import type { PaymentOutcomeRecord } from '@/payment/transaction/paymentResponse';
import { booksOf, cents, type HistoryRecord } from '../books/ledger';
import { offerRefusal } from '../books/offerClaims';
import { bookPayment, type Payment, rateChanged } from '../books/payments';
import { Refused } from '../books/Refused';
import {
  dishesForOffers,
  markPaid,
  openBill,
  placeOf,
  portionOf,
  toTicketRecord,
} from '../books/register';
import type { Member } from '../data/members';
import { providerOf } from '../data/paymentSetups';
import type { Backend } from '../state';
import { nextStatus, type Operation, unknownKey } from './operations';
import { forMember } from './replies';

const invalid = (message: string, type: string) => new Refused(422, ['Uh Oh', message, type]);

const EXPIRED = 'expired';

/** Amounts, in cents, that are never booked. */
const refusedAmounts: Record<number, () => Refused> = {
  66601: () => offerRefusal('ico_expired'),
  66602: () => offerRefusal('param_offer_claim_id'),
  66603: rateChanged,
  66604: () => invalid('The restaurant’s register didn’t answer in time.', EXPIRED),
};

/** Paying a bill: at once, or under a key whose status can be asked for. */
export function addPaymentRoutes(app: Hono, backend: Backend) {
  function pay(member: Member, request: PaymentRequest): PaymentOutcomeRecord {
    const { transaction, tip } = request;
    const place = placeOf(backend, request.location_id);
    const amount = cents(transaction.amount);
    const refusal = refusedAmounts[amount];
    if (refusal) throw refusal();
    if (!(amount > 0)) throw invalid('Please enter the amount of your bill.', 'param_amount');
    if (tip && !(Number.isInteger(tip.amount) && tip.amount >= 0))
      throw invalid('We could not read your tip.', 'param_tip');

    const choices = {
      place,
      tip: tip?.amount,
      cardId: transaction.charge_stripe_source_id ?? tip?.stripe_source_id,
      offerClaimId: transaction.offer_claim_id,
      withoutBalance: transaction.force_overspend,
      withDiscount: transaction.as_discount,
      presentedRate: request.presented_rate,
      pin: request.pin,
    };
    return providerOf(place).type === 'legacy'
      ? payTypedAmount(member, request, choices)
      : payAtRegister(member, request, choices);
  }

  type Choices = Omit<Payment, 'byAccount'>;

  function payTypedAmount(member: Member, { transaction }: PaymentRequest, choices: Choices) {
    const gratuity = cents(transaction.auto_gratuity);
    const entry = bookPayment(backend, member, {
      ...choices,
      byAccount: cents(transaction.amount) - gratuity,
      cardCharges: [{ type: 'gratuity', label: 'Auto Gratuity', cents: gratuity }],
    });
    return toOutcome(entry, false);
  }

  function payAtRegister(member: Member, request: PaymentRequest, choices: Choices) {
    const { amount, partial_payment } = request.transaction;
    const bill = openBill(backend, choices.place, request.ticket_id);
    const portion = portionOf(bill, partial_payment ? cents(amount) : undefined);
    if (portion.amount !== cents(amount))
      throw invalid('Your bill has changed. Please check it and pay again.', 'ticket_changed');

    const entry = bookPayment(backend, member, {
      ...choices,
      byAccount: portion.byAccount,
      cardCharges: portion.charges
        .filter(({ byCard }) => byCard)
        .map(({ type, label, due }) => ({ type, label, cents: due })),
      dishes: dishesForOffers(bill),
      openMinutes: bill.openMinutes,
      ticket: toTicketRecord(backend, member, bill, portion),
    });
    markPaid(backend, bill, portion, choices.tip ?? 0);
    return toOutcome(entry, portion.amount === portion.due);
  }

  function endOf(member: Member, request: PaymentRequest, key: string): RedemptionStatus {
    const named = { idempotency_key: key, operation_id: booksOf(backend, member).nextId() };
    try {
      const data = pay(member, request);
      return { ...named, status: 'success', transaction_id: data.ct_id, data };
    } catch (failure) {
      if (!(failure instanceof Refused)) throw failure;
      const [headline, message, error_type] = failure.words;
      return error_type === EXPIRED
        ? { ...named, status: EXPIRED }
        : { ...named, status: 'failure', errors: [{ headline, message, error_type }] };
    }
  }

  app.post(
    '/api/v3/current_user/credits.json',
    forMember(backend, async (c, member) => c.json(pay(member, await c.req.json()))),
  );

  app.post(
    '/api/v6/app/redemptions',
    forMember(backend, async (c, member) => {
      const key = c.req.header('X-Savora-Idempotency-Key');
      if (!key) throw invalid('The request has no key.', 'param_idempotency_key');
      const request = await c.req.json<PaymentRequest>();
      const payment = booksOf(backend, member).once(key, () => ({
        steps: [...backend.state.steps.payment],
        end: endOf(member, request, key),
      }));
      return c.json(nextStatus(payment), 202);
    }),
  );

  app.get(
    '/api/v6/app/redemptions/:key',
    forMember(backend, (c, { ledger }) => {
      const payment = ledger.keys[c.req.param('key') ?? ''];
      if (!payment) throw unknownKey();
      const answer = nextStatus(payment as Operation<RedemptionStatus>);
      return c.json(answer, answer.status === 'failure' ? 422 : 200);
    }),
  );
}

const toOutcome = (entry: HistoryRecord, isClosed: boolean): PaymentOutcomeRecord => ({
  pos_closed: isClosed,
  ct_id: Number(entry.id),
  pos_success: entry,
  includes_prepaid_bonus: false,
  total_savings: entry.total_savings,
  subscription_credit_back: entry.subscription_credit_back,
});
