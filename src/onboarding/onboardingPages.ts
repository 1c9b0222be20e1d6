import type { Reward } from '@/funds/offers/reward';
import type { RedeemedGift } from '@/gifting/redeemedGift';
import type { SubscriptionLevel } from '@/store/records/cash';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import type { VideoTrack } from './OnboardingBackdrop';
import type { OnboardingAuth } from './useOnboardingAuth';

export type OnboardingPages = {
  WelcomeCarousel: object;
  AccountPerks: object;
  RegistrationCard: object;
  CheckoutIntro: object;
  CreditTiers: object;
  GiftInput: object;
  GiftReveal: { gift: RedeemedGift };
  IntroChallenge: object;
  SubscriptionOnboarding: object;
  /** The page for a code tells whether another one can be entered. */
  AccountReveal: { showAdditionalGiftButton?: boolean };
};

/** What the onboarding screen hands to every page. */
export type OnboardingShared = {
  auth: OnboardingAuth;
  /** Without a track the background is plain. */
  changeVideoTrack: (track?: VideoTrack) => void;
  /** The member holds nothing yet, so a code may be an offer's too. */
  allowToClaim: boolean;
  firstReward?: Reward;
  /** The level to promote, when the member is to hear of the membership. */
  showSubscriptionLevels?: SubscriptionLevel;
  keyboardHeight: { get(): number };
};

export type OnboardingPageProps<Key extends keyof OnboardingPages> = OnboardingShared &
  PagerPageProps<OnboardingPages> &
  OnboardingPages[Key];
