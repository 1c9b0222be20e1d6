import { percent } from '@/core/money';
import type { BrandGroup, MemberOffer } from '@/domain/entities';
import type { CashBackPeriod } from '@/domain/wallet/creditBack';
import type { ActiveSubscriptionLevel } from '@/store/records/cash';

export type Banner = { kind: 'offer' | 'schedule' | 'plan'; text: string };

export type BannerFacts = {
  offers: Pick<
    MemberOffer,
    'type' | 'brandSlugs' | 'isPassOffer' | 'eligibleLocations' | 'amountLabel'
  >[];
  balance: BrandGroup['conditionalBalance'];
  brandSlug?: string;
  locationId?: number;
  /** Absent where there is no membership. */
  plan?: Pick<ActiveSubscriptionLevel, 'isValid' | 'earningLabel'>;
  variableRateSupported: boolean;
  /** Absent on a page without a location. */
  nextPeriod?: CashBackPeriod;
};

/** Above this balance the card seldom pays, so what it would earn is no news. */
const AMPLE_BALANCE = 100;

/** The one best reason to eat here, if there is any. */
export function chooseBanner(facts: BannerFacts): Banner | undefined {
  const { offers, brandSlug, locationId, plan } = facts;
  const firstVisit = offers.find(
    ({ type, brandSlugs }) =>
      type === 'first_visit_offer' && brandSlug && brandSlugs?.includes(brandSlug),
  );
  if (firstVisit) return { kind: 'offer', text: `First Visit Offer: ${firstVisit.amountLabel}` };

  if (plan?.isValid && facts.variableRateSupported)
    return facts.nextPeriod && { kind: 'schedule', text: periodLabel(facts.nextPeriod) };

  const offer = offers.find(
    ({ isPassOffer, eligibleLocations }) =>
      !isPassOffer && locationId && eligibleLocations?.includes(locationId),
  );
  if (offer) return { kind: 'offer', text: `Offer: ${offer.amountLabel}` };

  if (plan?.isValid && facts.balance.value <= AMPLE_BALANCE)
    return { kind: 'plan', text: plan.earningLabel };
  return undefined;
}

function periodLabel(period: CashBackPeriod): string {
  if (!period.openThisWeek) return 'Closed this week';
  return `${percent(period.rate)}% Back ${period.isToday ? 'Today' : `on ${period.day}`}`;
}
