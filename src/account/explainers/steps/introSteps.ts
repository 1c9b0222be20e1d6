import checkNumber from '@/assets/images/explainers/check-number.webp';
import checkOnTable from '@/assets/images/explainers/check-on-table.webp';
import { earnedBack } from '@/domain/wallet/creditBack';
import type { ExplainerStep } from './ExplainerFrame';
import { screenshots } from './screenshots';

const PERCENT_WITHOUT_PLAN = 15;

type Terms = { percent?: number; variableRateSupported: boolean; isNewCheckout: boolean };

export function introSteps(terms: Terms): ExplainerStep[] {
  const { percent = PERCENT_WITHOUT_PLAN, variableRateSupported, isNewCheckout } = terms;
  const rate = earnedBack(percent, variableRateSupported);
  return [
    {
      title: 'Ready to pay?',
      description: "When you're ready, ask your server for the check.",
      backgroundImage: checkOnTable,
    },
    {
      title: 'Find your check number',
      description: 'If you have trouble finding it, your server can help.',
      screenImage: checkNumber,
    },
    {
      title: 'Pay in the app',
      description: 'Tap Pay in the app and enter your check number.',
      screenImage: screenshots.enterNumber,
    },
    {
      title: 'Use your Balance & Rewards',
      description: 'Apply any Savings towards your total.',
      screenImage: isNewCheckout ? screenshots.review : screenshots.legacyReview,
    },
    {
      title: "That's it!",
      description: `Earn ${rate} back on food & beverage charges to your card.`,
      screenImage: isNewCheckout ? screenshots.paid : screenshots.legacyPaid,
    },
  ];
}
