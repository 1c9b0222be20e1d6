import type { Brand } from '@/domain/entities';
import { firstVisitLabel } from '@/domain/wallet/offers';
import { payingBadge } from '@/home/feed/badgeRules';

type ItemBadge =
  | { kind: 'reward'; label: string; highlight: boolean }
  | { kind: 'creditBack'; label: string; shimmer: boolean };

type FirstVisit = Pick<
  Brand,
  'firstVisitOfferAvailable' | 'firstVisitOfferAmount' | 'firstVisitOfferMinSpend'
>;

/** The best thing that a member gets at a location: the first visit's offer, another, or credit back. */
export function itemBadge(
  brand: FirstVisit,
  offerLabel: string | undefined,
  rate: number | undefined,
): ItemBadge | undefined {
  if (brand.firstVisitOfferAvailable) {
    return { kind: 'reward', label: firstVisitLabel(brand), highlight: true };
  }
  if (offerLabel !== undefined) return { kind: 'reward', label: offerLabel, highlight: false };
  return payingBadge(rate);
}
