import type { ReactNode } from 'react';
import type { FaqEntry } from '@/ui/layout/Accordion';

type Reader = {
  appName: string;
  isTolvo: boolean;
  country: string;
  canBuyCredit: boolean;
  /** Puts the link to the support's address between two texts. */
  withSupportLink: (before: string, after: string) => ReactNode;
};

/** The questions of the help centre that concern this member. */
export function helpFaqs(reader: Reader): FaqEntry[] {
  const { appName, isTolvo, country, canBuyCredit } = reader;
  const onCredit = [
    ...(canBuyCredit ? [missingBalance(reader)] : []),
    ...(country === 'US' ? onRewards : onGifts),
  ];
  return [passwordReset, ...(isTolvo ? [] : onCredit), slowApp(appName)];
}

const passwordReset: FaqEntry = {
  question: 'How do I reset my password?',
  answer: [
    '1. Open the menu at the top left of the home screen.',
    '2. Tap "Settings".',
    '3. Tap "Password Reset", and follow the instructions that we email you.',
  ],
};

const missingBalance = ({ withSupportLink }: Reader): FaqEntry => ({
  question: 'I just bought credit. Why is my balance $0?',
  answer: [
    'Credit goes to the email address that you gave when you bought it. Most likely that was another address than the one of this account, or it had a typo.',
    withSupportLink('Write to ', ' and we’ll move the credit to your account.'),
  ],
});

const onGifts: FaqEntry[] = [
  {
    question: 'How do I gift someone my credit?',
    answer: [
      '1. Open the Gifting tab, to the right of the Pay button.',
      '2. Choose to share your balance.',
      '3. Pick the balance that you want to share, and follow the steps.',
    ],
  },
  {
    question: 'How do I claim a gift?',
    answer: [
      '1. Open the Gifting tab, to the right of the Pay button.',
      '2. Enter your gift code and tap "Claim".',
    ],
  },
];

const onRewards: FaqEntry[] = [
  {
    question: 'Where do I find my offers and rewards?',
    answer: ['They are all listed on the Rewards tab, each with its terms.'],
  },
  {
    question: 'How do I earn credit back?',
    answer: [
      'Pay your bill in the app. You earn credit back on the food and drink that you pay by card, and can spend it on a later visit.',
    ],
  },
  {
    question: 'When does my credit back expire?',
    answer: [
      'Credit back lasts for a limited time. Your wallet shows how much you have, and the day on which each amount expires.',
    ],
  },
  {
    question: 'Can I use several offers on one bill?',
    answer: ['No, offers don’t stack: each bill takes one.'],
  },
  {
    question: 'How do I find takeout and delivery?',
    answer: [
      'Open the Search tab and filter for takeout or delivery. You order from the restaurant’s page.',
    ],
  },
  {
    question: 'Do my prepaid balance and its bonus expire?',
    answer: ['The amount that you paid never expires. Your bonus is valid for three years.'],
  },
];

const slowApp = (appName: string): FaqEntry => ({
  question: 'Why is the app running slowly?',
  answer: [
    `${appName} needs a good connection, and an older version of the app or a phone that is saving power can slow it down too. For more help, tap "Visit our Knowledge Base" above.`,
  ],
});
