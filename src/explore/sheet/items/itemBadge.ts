import { percent } from '@/core/money';
import type { Brand } from '@/domain/entities';

type ItemBadge =
  | { kind: 'reward'; label: string; highlight: boolean }
  | { kind: 'creditBack'; label: string; shimmer: boolean };

type FirstVisit = Pick<
  Brand,
  'firstVisitOfferAvailable' | 'firstVisitOfferAmount' | 'firstVisitOfferMinSpend'
>;

/** Credit back above this rate shimmers. */
const HIGH_RATE = 0.2;

/** The best thing that a member gets at a location: the first visit's offer, another, or credit back. */
export function itemBadge(
  brand: FirstVisit,
  offerLabel: string | undefined,
  rate: number | undefined,
): ItemBadge | undefined {
  if (brand.firstVisitOfferAvailable) {
    const minimum = brand.firstVisitOfferMinSpend ? ` $${brand.firstVisitOfferMinSpend}+` : '';
    const label = `$${brand.firstVisitOfferAmount ?? 0} off${minimum}`;
    return { kind: 'reward', label, highlight: true };
  }
  if (offerLabel !== undefined) return { kind: 'reward', label: offerLabel, highlight: false };
  if (!rate) return undefined;
  const label = `${Math.round(percent(rate))}% Back`;
  return { kind: 'creditBack', label, shimmer: rate > HIGH_RATE };
}
