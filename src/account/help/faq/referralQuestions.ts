import type { ReferralDetails } from '@/gifting/referrals/referralDetails';
import type { FaqEntry } from '@/ui/layout/Accordion';

type Programme = Pick<ReferralDetails, 'referredMinSpend' | 'getsKickback'> & {
  appName: string;
  isTolvo: boolean;
};

export function referralQuestions(programme: Programme): FaqEntry[] {
  const { appName, isTolvo, referredMinSpend, getsKickback } = programme;
  const onFriends = [
    {
      question: `Can I refer ${appName} to people who already have an account?`,
      answer: [
        `No. Only new members whom you refer, with no existing ${appName} account, are eligible.`,
      ],
    },
    {
      question: 'What is required for my friend to complete their referral?',
      answer: [
        'Your friend must meet the following:',
        `• Be a new ${appName} member, without an existing ${appName} account.`,
        '• Set up a Savora account through the link that you generated and sent.',
        `• Close out a bill of ${referredMinSpend} or more (not counting service fees and gratuity) at any participating ${appName} venue through the mobile app.`,
      ],
    },
  ];
  const onTheReward = [
    {
      question: 'How long until I see the referral benefit?',
      answer: [
        'Once your friend completes a visit within the referral terms, the referral offer shows in your Savora Cash balance the same day. You’ll get a notification of the credit.',
      ],
    },
    {
      question: 'How will the Referral Reward be provided?',
      answer: [
        isTolvo
          ? 'The benefit is added to your Reward Balance, which you can use at checkout.'
          : `${appName} provides the reward as ${appName} Cash Back in your account, to use at thousands of locations in the ${appName} network. You’ll find the status of your referrals under the Gifting tab.`,
      ],
    },
  ];
  return getsKickback ? [...onFriends, ...onTheReward] : onFriends;
}
