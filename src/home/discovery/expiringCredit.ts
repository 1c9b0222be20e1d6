import type { MemberOffer } from '@/domain/entities';
import { useSelector } from '@/domain/selectors';
import { getDaysUntilExpiration } from '@/domain/wallet/expiry';
import { selectValidOffers } from '@/domain/wallet/offerSelectors';

/** Whether earned credit back is about to expire. Days are those of the device's calendar. */
export function expiringCredit(
  earned: Pick<MemberOffer, 'amount' | 'expiresAt'> | undefined,
  minDaysToShowExpiration: number,
) {
  const days = earned?.expiresAt && getDaysUntilExpiration(earned.expiresAt, 'local');
  const expirationAmount = earned?.amount ?? 0;
  const expirationInDays = days ?? 0;
  const isExpireToday = days === 0;
  const isExpireTomorrow = days === 1;
  const when = isExpireToday ? 'today' : isExpireTomorrow ? 'tomorrow' : undefined;
  // After midnight an offer that has run out stays in the wallet until the next heartbeat.
  const isSoon = days !== undefined && days >= 0 && days <= minDaysToShowExpiration;
  return {
    showExpiration: isSoon && expirationAmount !== 0,
    expirationInDays,
    isExpireToday,
    isExpireTomorrow,
    expirationAmount,
    expirationText: `expiring ${when ?? `in ${expirationInDays} days`}`,
  };
}

export function useExpirationCredit(minDaysToShowExpiration: number) {
  const earned = useSelector((state) =>
    selectValidOffers(state).find(({ type }) => type === 'earned_bonus'),
  );
  return expiringCredit(earned, minDaysToShowExpiration);
}
