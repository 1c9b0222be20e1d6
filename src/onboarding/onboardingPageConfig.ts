import type { PagerConfig } from '@/ui/pager/pagerTypes';
import { AccountRevealScreen } from './accounts/AccountRevealScreen';
import { GiftInputScreen } from './gift/GiftInputScreen';
import { GiftRevealScreen } from './gift/GiftRevealScreen';
import { AccountPerksScreen } from './legacy/unrouted/AccountPerksScreen';
import { ChallengePage } from './legacy/unrouted/ChallengePage';
import { CheckoutIntroScreen } from './legacy/unrouted/CheckoutIntroScreen';
import { CreditTiersPage } from './legacy/unrouted/CreditTiersPage';
import { MembershipOnboardingPage } from './legacy/unrouted/MembershipOnboardingPage';
import { RegistrationCardScreen } from './legacy/unrouted/RegistrationCardScreen';
import { onDarkGround } from './OnboardingBackdrop';
import type { OnboardingPages, OnboardingShared } from './onboardingPages';
import { WelcomeCarousel } from './welcome/WelcomeCarousel';

export const onboardingPageConfig: PagerConfig<OnboardingPages, OnboardingShared> = {
  WelcomeCarousel: { component: WelcomeCarousel },
  AccountPerks: { component: onDarkGround(AccountPerksScreen), disableGestures: true },
  RegistrationCard: { component: RegistrationCardScreen },
  CheckoutIntro: { component: onDarkGround(CheckoutIntroScreen), disableGestures: true },
  CreditTiers: { component: CreditTiersPage },
  GiftInput: { component: GiftInputScreen, disableGestures: true },
  GiftReveal: { component: onDarkGround(GiftRevealScreen), disableGestures: true },
  IntroChallenge: { component: ChallengePage, disableGestures: true },
  SubscriptionOnboarding: {
    component: onDarkGround(MembershipOnboardingPage),
    disableGestures: true,
  },
  AccountReveal: { component: onDarkGround(AccountRevealScreen), disableGestures: true },
};
