import { formatCurrency } from '@/core/money';
import { store } from '@/store/store';

/** What waits for the member to verify their address: "$10 Welcome Offer". */
export function verificationReward(): string | undefined {
  const offer = store.getState().wallet.offers.find((each) => each.requiresEmailVerification);
  if (!offer) return undefined;
  const kind = offer.type === 'onboarding' ? 'Welcome Offer' : 'Referral Reward';
  return `${formatCurrency(offer.amount, false)} ${kind}`;
}
