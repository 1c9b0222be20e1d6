import { isUnanswered, noConnectionError, type Reply, SavoraError } from '@/core/api/errors';
import { readTwice } from '@/core/api/readTwice';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { dateOf, recordOf, required, textOf } from '@/core/wire';
import { readWallet } from '@/domain/heartbeat';
import { OVERTAKEN } from '@/domain/wallet/getWalletCache';
import { transformActiveSubscriptionLevel } from '@/domain/wallet/transformActiveSubscriptionLevel';
import type { SubscriptionRecord } from '@/domain/wallet/walletRecords';
import type { ActiveSubscriptionLevel } from '@/store/records/cash';
import type { PaymentMethod } from '@/store/records/user';
import { store } from '@/store/store';
import { findAttempt, forgetAttempt } from '../runner/attempts';
import type { MoneyAction } from '../runner/moveMoney';
import type { ReadBookings } from '../runner/traces';
import { ensurePlanPriceAsShown } from './priceAsShown';
import { refreshWallet } from './purchaseByCard';

const PLAN = '/api/v5/current_user/subscription';

/** Without a level only the card changes. The welcome level needs no card. */
export type PlanBody = { subscription_level_id?: number; stripe_source_id?: number };
export type PlanReply = { subscription: SubscriptionRecord; renewal_label?: string | null };

type NextInvoice = { next_subscription_invoice_date?: string | null } | null;
export type PlanPauseReply = {
  subscription_paused?: NextInvoice;
  subscription_resumed?: NextInvoice;
};

export type BoughtPlan = { level: ActiveSubscriptionLevel; message?: string };

/** A member has one plan: whoever tries another level after an error doesn't want both. */
const SUBJECT = 'plan';

/** The member waits for the answer. */
const PLAN_LIMIT = 20_000;

const isRunning = ({ isValid, isCancelled }: ActiveSubscriptionLevel) => isValid && !isCancelled;

/**
 * To be awaited before a purchase: beside a plan that we haven't heard of, such as one from another phone, a
 * second would be charged. The answer is in the store then.
 */
export async function ensurePlanIsKnown(): Promise<void> {
  try {
    await SavoraAPI().withTimeout(readTwice(readWallet), PLAN_LIMIT);
  } catch (failure) {
    // A newer answer is there already.
    if (failure !== OVERTAKEN) throw noConnectionError();
  }
}

/** Starts a plan at a level, or moves the member's plan there. */
export const planPurchase = (levelId: number, cardId: number): MoneyAction<BoughtPlan> => ({
  subject: SUBJECT,
  ensureAsShown: () => ensurePlanPriceAsShown(levelId),
  async send({ signal }) {
    const plan = store.getState().cash.activeSubscriptionLevel;
    // It has come about since the page opened, and would be charged a second time.
    if (plan?.id === levelId && isRunning(plan)) return { level: plan };
    const body: PlanBody = { subscription_level_id: levelId, stripe_source_id: cardId };
    const { data } = await (plan?.isValid
      ? SavoraAPI().patch<PlanReply>(PLAN, body, { signal })
      : SavoraAPI().post<PlanReply>('/api/v5/current_user/subscriptions', body, { signal }));
    const level = transformActiveSubscriptionLevel(data.subscription);
    return { level, message: textOf(data.renewal_label) };
  },
  byTrace: { trace: { kind: 'plan', place: String(levelId), amounts: [] }, read: readPlan },
});

/**
 * To be called with the plan that a member finds on the page. When an unclear purchase has brought
 * it about, that is settled: else it would pass for the success of their next change.
 */
export function settleSeenPlan(plan?: ActiveSubscriptionLevel) {
  const attempt = findAttempt(SUBJECT);
  if (plan && isRunning(plan) && attempt?.trace?.place === String(plan.id)) forgetAttempt(attempt);
}

export const readPlan: ReadBookings<BoughtPlan> = async (signal) => {
  const { data, headers } = await SavoraAPI().get<{ subscription?: SubscriptionRecord | null }>(
    '/api/v5/current_user/heartbeat',
    { signal },
  );
  const record = required(recordOf(data)).subscription;
  const level = record?.status ? transformActiveSubscriptionLevel(record) : undefined;
  if (!level || !isRunning(level)) return { headers, bookings: [] };
  const toResult = () => ({ level });
  return { headers, bookings: [{ kind: 'plan', place: String(level.id), toResult }] };
};

/** The member waits in an alert that can't be left. */
const IN_TIME = { limit: 30_000 };

async function changePlan<Data>(request: Promise<Reply<Data>>): Promise<Data> {
  const { data } = await request.catch((failure) => {
    throw SavoraError.fromUnknown(failure);
  });
  await refreshWallet();
  return data;
}

/** A plan is charged again and again, which the phone's wallet can't consent to. */
export function planCard(card?: PaymentMethod): PaymentMethod {
  if (card?.type !== 'CreditCard') throw new SavoraError('No payment method selected');
  return card;
}

/** The reply may be lost on its way: then the plan itself tells whether it has changed. */
async function changePlanTo(
  isThere: (plan: ActiveSubscriptionLevel, failure: unknown) => boolean,
  request: Promise<Reply<unknown>>,
) {
  try {
    await changePlan(request);
  } catch (failure) {
    await refreshWallet();
    const plan = store.getState().cash.activeSubscriptionLevel;
    if (!plan || !isThere(plan, failure)) throw failure;
  }
}

export async function changePlanCard(card: PaymentMethod): Promise<void> {
  const body: PlanBody = { stripe_source_id: planCard(card).id };
  await changePlanTo(
    // It may have paid the plan before, and be refused now.
    ({ stripeSourceId, billingSchedule }, failure) =>
      isUnanswered(failure) && stripeSourceId === card.id && !billingSchedule.billingError,
    SavoraAPI().patch(PLAN, body, IN_TIME),
  );
}

export const cancelPlan = () =>
  changePlanTo(({ isCancelled }) => isCancelled, SavoraAPI().delete(PLAN, IN_TIME));

export async function pauseSubscription(days: number) {
  const reply = await changePlan(
    SavoraAPI().post<PlanPauseReply | null>(
      '/api/v5/savora_cash/subscriptions/pause_subscription',
      {},
      { params: { days_to_pause_subscription: days }, ...IN_TIME },
    ),
  );
  return { renewDate: dateOf(reply?.subscription_paused?.next_subscription_invoice_date) };
}

export async function resumeSubscription() {
  const reply = await changePlan(
    SavoraAPI().post<PlanPauseReply | null>(
      '/api/v5/savora_cash/subscriptions/resume_subscription',
      undefined,
      IN_TIME,
    ),
  );
  return { renewDate: dateOf(reply?.subscription_resumed?.next_subscription_invoice_date) };
}
