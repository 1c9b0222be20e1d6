import { expect, test } from 'vitest';
import { type Newcomer, onboardingPageList } from './pageList';

const newcomer: Newcomer = {
  country: 'US',
  isTolvo: false,
  hasSeenCarousel: false,
  canClaimGifts: true,
  accounts: [],
  isInvitedToBook: false,
};
const offer = { offerType: 'onboarding' };

test.each<[string, Partial<Newcomer>, string[]]>([
  ['who holds nothing is asked for a code', {}, ['WelcomeCarousel', 'GiftInput']],
  ['who holds something is shown it', { accounts: [{}] }, ['WelcomeCarousel', 'AccountReveal']],
  ['no carousel outside the US', { country: 'CAN' }, ['GiftInput']],
  ['no carousel in Tolvo', { isTolvo: true }, ['GiftInput']],
  ['no second carousel on a device', { hasSeenCarousel: true }, ['GiftInput']],
  ['no code without gifting', { canClaimGifts: false }, ['WelcomeCarousel']],
  [
    'the plan’s monthly offer counts as nothing',
    { accounts: [{ offerType: 'monthly_membership' }] },
    ['WelcomeCarousel', 'GiftInput'],
  ],
  [
    'the invitation to book presents a lone offer',
    { accounts: [offer], isInvitedToBook: true },
    ['WelcomeCarousel'],
  ],
  [
    'the invitation can’t present two things',
    { accounts: [{}, offer], isInvitedToBook: true },
    ['WelcomeCarousel', 'AccountReveal'],
  ],
])('%s', (_, member, pages) => {
  expect(onboardingPageList({ ...newcomer, ...member })).toEqual(pages);
});
