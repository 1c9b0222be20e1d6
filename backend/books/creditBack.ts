import { DateTime } from 'luxon';
import type { OfferRecord } from '@/domain/wallet/walletRecords';
import type { Place } from '../data/city';
import type { Member } from '../data/members';
import { createOffers } from '../data/offers';
import type { Backend } from '../state';
import { cents, dollars, type HistoryRecord } from './ledger';

/** Today's rate at a location. */
export function locationRate(backend: Backend, { record, brand, city }: Place): number {
  const { weekday } = DateTime.fromMillis(backend.now(), { zone: city.timezone });
  const scheduled = (record.pbs ?? brand.pbs)?.[weekday % 7];
  return backend.state.creditBackRates[record.id] ?? Number(scheduled ?? 0);
}

/** What the member earns there: their plan's rate, or on the free plan perhaps the location's. */
export function memberRate(backend: Backend, { wallet, flags }: Member, place: Place) {
  const plan = wallet.subscription;
  if (!plan?.status || !flags.enable_subscription) return { rate: 0, earns: false };
  const isRunningOut = ['canceled', 'canceling'].includes(plan.status) && !plan.expired;
  const earns = plan.status === 'active' || isRunningOut;
  const isVariable =
    flags['variable-percent-back'] === 'treatment' &&
    plan.subscription_type === 'freemium' &&
    !plan.campaign_influenced;
  const rate =
    earns && isVariable ? locationRate(backend, place) : Number(plan.credit_back_percent);
  return { rate, earns };
}

/** Credit back is held as an offer. Cents below zero are spent from it. */
export function moveCreditBack(
  backend: Backend,
  member: Member,
  amount: number,
  payment: HistoryRecord,
) {
  const offer =
    member.offers.find(({ type }) => type === 'earned_bonus') ?? openOffer(backend, member);
  const balance = dollars(cents(offer.claim_details?.balance) + amount).toFixed(2);
  offer.claim_details = { ...offer.claim_details, balance, status: 'active' };
  member.wallet.unspent_savings = balance;

  const isEarned = amount > 0;
  const entry = {
    type: isEarned ? 'Cash Back' : 'Redeemed',
    title: payment.title,
    amount: dollars(Math.abs(amount)).toFixed(2),
    parsed_date: 'Today',
    action_label: isEarned ? 'Earned' : 'Redeemed',
    completed_at_date: payment.created_at,
    brand_name: payment.title,
    tx_type: isEarned ? 'credit' : 'debit',
    credit_transaction_id: payment.id,
  };
  member.creditBack = {
    ...member.creditBack,
    balance,
    balance_expiration_date: offer.claim_details.expires_at,
    history: [entry, ...member.creditBack.history],
  };
}

function openOffer(backend: Backend, member: Member): OfferRecord {
  const { creditBack } = createOffers(backend.restaurants, backend.now());
  const offer = { ...creditBack, claim_details: { ...creditBack.claim_details, balance: 0 } };
  member.offers = [...member.offers, offer];
  return offer;
}
