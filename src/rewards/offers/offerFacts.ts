import { formatDateMMDDYY } from '@/core/dates';
import { formatCurrency } from '@/core/money';
import { dateOf } from '@/core/wire';
import { formatExpirationDate, isExpireSoon } from '@/domain/wallet/expiry';
import type { Offer } from '@/store/records/wallet';

/** So many days before its end an offer begins to say how long it has left. */
export const SOON = 6;

/** "$15", "$12.50" */
export const dollars = (amount: number | undefined) => formatCurrency(amount, false);

export const needsManualClaim = (offer: Pick<Offer, 'manualClaimable' | 'status'>) =>
  offer.manualClaimable && offer.status !== 'active';

export const expiryOf = ({ expiresAt }: Pick<Offer, 'expiresAt'>): Date | undefined =>
  typeof expiresAt === 'string' ? dateOf(expiresAt) : expiresAt;

/** What a tile says of an offer's end. */
export function expiryNotice(endDate: Date, mustClaim: boolean) {
  const isUrgent = !mustClaim && isExpireSoon(endDate, SOON);
  const text = isUrgent
    ? formatExpirationDate(endDate)
    : `${mustClaim ? 'Claim' : 'Use'} by ${formatDateMMDDYY(endDate)}`;
  return { text, isUrgent };
}
