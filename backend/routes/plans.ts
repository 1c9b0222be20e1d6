import type { Hono } from 'hono';
import type { SubscriptionRecord } from '@/domain/wallet/walletRecords';
import type { PlanBody, PlanPauseReply, PlanReply } from '@/funds/purchase/planChanges';
import { booksOf, cents } from '../books/ledger';
import { Refused } from '../books/Refused';
import type { Member } from '../data/members';
import { levels, levelsOnSale, planAt } from '../data/plans';
import type { Backend } from '../state';
import { forMember } from './replies';

const DAY = 86_400_000;
const PLAN = '/api/v5/current_user/subscription';

function planOf({ wallet: { subscription } }: Member): SubscriptionRecord {
  if (!subscription?.status) throw new Refused(422, ['Uh Oh', 'You have no plan.', 'no_plan']);
  return subscription as SubscriptionRecord;
}

/** Starting, changing, pausing and ending the member's plan. */
export function addPlanRoutes(app: Hono, backend: Backend) {
  const inDays = (days: number) => new Date(backend.now() + days * DAY).toISOString();

  /** A month for free, which doesn't renew. */
  function welcome(member: Member, level: Parameters<typeof planAt>[0]): PlanReply {
    const subscription = planAt(level, backend.now(), {
      campaign_influenced: true,
      auto_renew_enabled: false,
      trial_expires_at: inDays(30),
    });
    member.wallet.subscription = subscription;
    return { subscription };
  }

  /** The first period is charged at once, unless it is free. */
  function start(member: Member, { subscription_level_id, stripe_source_id }: PlanBody): PlanReply {
    const level = Object.values(levels).find(({ id }) => id === subscription_level_id);
    if (!level) throw new Refused(422, ['Uh Oh', 'This plan is not on sale.', 'param_level']);
    if (level === levelsOnSale.welcome_level && stripe_source_id === undefined)
      return welcome(member, level);
    const books = booksOf(backend, member);
    const freeDays = 30 * level.number_of_free_months;
    if (freeDays > 0) books.checkCard(stripe_source_id);
    else books.chargeCard(stripe_source_id, cents(level.amount_to_charge), 'plan');
    const days = freeDays || (level.billing_interval === 'year' ? 365 : 30);
    const subscription = planAt(level, backend.now(), {
      stripe_source_id,
      current_period_start: Math.floor(backend.now() / 1000),
      next_bill_datetime_utc: inDays(days),
      trial_expires_at: freeDays > 0 ? inDays(freeDays) : null,
    });
    member.wallet.subscription = subscription;
    return { subscription, renewal_label: `Your plan renews in ${days} days.` };
  }

  app.post(
    `${PLAN}s`,
    forMember(backend, async (c, member) => c.json(start(member, await c.req.json()))),
  );

  app.patch(
    PLAN,
    forMember(backend, async (c, member) => {
      const body = await c.req.json<PlanBody>();
      const subscription = planOf(member);
      if (body.subscription_level_id) return c.json(start(member, body));
      subscription.stripe_source_id = booksOf(backend, member).checkCard(body.stripe_source_id).id;
      if (subscription.status === 'payment_failed') subscription.status = 'active';
      return c.json({ subscription } satisfies PlanReply);
    }),
  );

  app.delete(
    PLAN,
    forMember(backend, (c, member) => {
      Object.assign(planOf(member), { status: 'canceling', auto_renew_enabled: false });
      return c.json({});
    }),
  );

  app.post(
    '/api/v5/savora_cash/subscriptions/pause_subscription',
    forMember(backend, (c, member) => {
      const date = inDays(Number(c.req.query('days_to_pause_subscription')));
      planOf(member).next_bill_datetime_utc = date;
      const subscription_paused = { next_subscription_invoice_date: date.slice(0, 10) };
      return c.json({ subscription_paused } satisfies PlanPauseReply);
    }),
  );

  app.post(
    '/api/v5/savora_cash/subscriptions/resume_subscription',
    forMember(backend, (c, member) => {
      const date = inDays(30);
      const renewing = { status: 'active', auto_renew_enabled: true, next_bill_datetime_utc: date };
      Object.assign(planOf(member), renewing);
      const subscription_resumed = { next_subscription_invoice_date: date.slice(0, 10) };
      return c.json({ subscription_resumed } satisfies PlanPauseReply);
    }),
  );
}
