import { money } from '@/core/money';
import type { PurchasePromo } from '@/funds/cash/marketingPromos';
import type { Reward } from '@/funds/offers/reward';
import type { PromoTile } from '@/gifting/promoTiles';
import type { Offer } from '@/store/records/wallet';
import type { TargetName } from '@/store/target';
import type { Promo } from './useOpenPromo';

type Subject =
  | { kind: 'howToPay' | 'introToSavora' | 'email-verification' | 'wifi-available' }
  | { kind: 'missing-card' | 'updateToPass' | 'location' | 'refer' }
  | { kind: 'network'; isRegionBlocked: boolean }
  | { kind: 'marketing-promo' | 'gifting-promo' | 'informational-promo'; promo: Promo }
  | { kind: 'singleReward'; offer: Offer }
  | { kind: 'multipleRewards'; numOffers: number }
  | { kind: 'challenge'; challenge: Reward };

/** Something that the member should do or know. Priority 1 comes first. */
export type News = Subject & { id: string; priority: 1 | 2 };

export type NewsFacts = {
  target: TargetName;
  hasNewExploreScreen: boolean;
  hasMembershipUpsell: boolean;
  hasReferrals: boolean;
  /** Absent while nobody is signed in. */
  member?: { isVerified?: boolean; billsPaidCount?: number };
  plan?: { isValid: boolean; isPaid: boolean };
  hasCard: boolean;
  sharesLocation: boolean;
  isOffline: boolean;
  isRegionBlocked: boolean;
  /** The member is in a restaurant whose Wi-Fi we know. */
  isAtWifi: boolean;
  shouldJoinWifi: boolean;
  marketingPromos: PurchasePromo[];
  giftingPromos: PromoTile[];
  informationalPromos: PromoTile[];
  offers: Offer[];
  challenge?: Reward;
};

/** All that there is to tell, the most pressing first. */
export function buildNewsFeed(facts: NewsFacts): News[] {
  const { target, member, plan, challenge, isRegionBlocked } = facts;
  const billsPaid = member?.billsPaidCount ?? 0;
  const hasYetToPay = target === 'savora' && member?.billsPaidCount === 0;
  const mustVerify = target === 'tolvo' && member !== undefined && !member.isVerified;
  const canUpgrade = facts.hasMembershipUpsell && plan?.isValid && !plan.isPaid && billsPaid >= 2;

  const subjects: (Subject | false | undefined)[] = [
    hasYetToPay && { kind: facts.hasNewExploreScreen ? 'howToPay' : 'introToSavora' },
    mustVerify && { kind: 'email-verification' },
    facts.isOffline && !facts.isAtWifi && { kind: 'network', isRegionBlocked },
    facts.shouldJoinWifi && { kind: 'wifi-available' },
    !facts.hasCard && { kind: 'missing-card' },
    ...facts.marketingPromos.map((promo): Subject => ({ kind: 'marketing-promo', promo })),
    ...facts.giftingPromos.map((promo): Subject => ({ kind: 'gifting-promo', promo })),
    ...facts.informationalPromos.map((promo): Subject => ({ kind: 'informational-promo', promo })),
    !mustVerify && aboutOffers(facts.offers),
    challenge && { kind: 'challenge', challenge },
    canUpgrade && { kind: 'updateToPass' },
    !facts.sharesLocation && { kind: 'location' },
    facts.hasReferrals && billsPaid > 0 && { kind: 'refer' },
  ];
  return subjects
    .flatMap((subject) => (subject ? toNews(subject) : []))
    .sort((one, other) => one.priority - other.priority);
}

function aboutOffers(offers: Offer[]): Subject | undefined {
  if (offers.length > 1) return { kind: 'multipleRewards', numOffers: offers.length };
  return offers[0] && { kind: 'singleReward', offer: offers[0] };
}

function toNews(subject: Subject): News {
  const canWait =
    subject.kind === 'refer' || (subject.kind === 'challenge' && stepsToGo(subject.challenge) > 1);
  return {
    ...subject,
    id: 'promo' in subject ? `${subject.kind}-${subject.promo.id}` : subject.kind,
    priority: canWait ? 2 : 1,
  };
}

/** In decimals: with binary fractions a goal of 100 at 99 % has a little more than 1 to go. */
const stepsToGo = ({ goalAmount, progressAmount }: Reward) =>
  money(goalAmount).subtract(money(goalAmount).multiply(progressAmount)).value;

type Ranked = Pick<News, 'priority'>;

/** What can wait shows at the top only behind something pressing, or after a dismissal. */
export const deservesTheTop = (feed: Ranked[], dismissedIds: string[]) =>
  dismissedIds.length > 0 || feed.some(({ priority }) => priority === 1);

const RAILS_PER_SLOT = 4;

export const hasNewsSlot = (railIndex: number) => (railIndex + 1) % RAILS_PER_SLOT === 0;

/** The item for the slot after a rail. A pressing first item is left out: it is on top already. */
export function newsInSlot<Item extends Ranked>(feed: Item[], railIndex: number): Item | undefined {
  const slot = (railIndex + 1) / RAILS_PER_SLOT;
  return feed[feed[0]?.priority === 1 ? slot : slot - 1];
}
