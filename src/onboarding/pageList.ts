import type { OnboardingAccount } from './accounts/onboardingAccounts';

export type Newcomer = {
  country?: string;
  isTolvo: boolean;
  /** Anybody has, on this device. */
  hasSeenCarousel: boolean;
  canClaimGifts: boolean;
  /** What the member held when the first wallet came. */
  accounts: Pick<OnboardingAccount, 'offerType'>[];
  /** An invitation to book a table will open over the tabs, and present an offer. */
  isInvitedToBook: boolean;
};

/** The pages that a new member is led through. */
export function onboardingPageList(member: Newcomer) {
  const held = member.accounts.filter(({ offerType }) => offerType !== 'monthly_membership').length;
  const pages: ('WelcomeCarousel' | 'GiftInput' | 'AccountReveal')[] = [];
  if (!member.hasSeenCarousel && !member.isTolvo && member.country === 'US')
    pages.push('WelcomeCarousel');
  if (held === 0 && member.canClaimGifts) pages.push('GiftInput');
  if (held > (member.isInvitedToBook ? 1 : 0)) pages.push('AccountReveal');
  return pages;
}
