import { expect, test } from 'vitest';
import { money } from '@/core/money';
import type { TipPresets } from '@/payment/bill/paymentProvider';
import type { RedemptionType } from '@/payment/transaction/billOffers';
import { getTipAmounts as getLegacyTipAmounts } from './legacyTipPresets';
import { getTipAmounts, type TipRule } from './tipPresets';

type Bill = {
  base: number;
  gratuity?: number;
  hidden?: true;
  type?: RedemptionType;
} & Partial<TipPresets>;

/** The default has a star. */
function offered(rule: TipRule, { base, gratuity, hidden, type = 'dine-in', ...tips }: Bill) {
  const charge = gratuity ? { amount: money(gratuity), displayCharge: !hidden } : undefined;
  return rule(money(base), { tips: { presets: [], ...tips } }, charge, type)
    .map((preset) => `${preset.label}=${preset.value}${preset.default ? '*' : ''}`)
    .join(' ');
}

const USUAL = '18%=9 20%=10 22%=11* 25%=12.5';

test.each<[string, Bill, string]>([
  ['a bill under 5', { base: 4.99 }, '$0.75=0.75 $1=1* $2=2 $3=3'],
  ['a bill of 5', { base: 5 }, '$1=1 $2=2* $3=3 $4=4'],
  ['a bill of 10', { base: 10 }, '18%=1.8 20%=2 22%=2.2* 25%=2.5'],
  ['a good gratuity', { base: 50, gratuity: 6 }, 'None=0 5%=2.5* 10%=5 15%=7.5'],
  ['a gratuity of just a tenth', { base: 50, gratuity: 5 }, USUAL],
  ['a hidden gratuity', { base: 50, gratuity: 9, hidden: true }, USUAL],
  ['a small takeout', { base: 4, type: 'takeout' }, '10%=0.4 15%=0.6* 18%=0.72 20%=0.8'],
  ['a delivery', { base: 8, gratuity: 2, type: 'delivery', presets: [0.22] }, '22%=1.76*'],
  [
    'the restaurant’s own',
    { base: 43.27, presets: [0.07, 0.125, 0.18], defaultPreset: 0.18 },
    '7%=3.03 12.5%=5.41 18%=7.79*',
  ],
  ['its own without a default', { base: 50, presets: [0.15, 0.2] }, '15%=7.5 20%=10'],
  ['its default of nothing', { base: 50, defaultPreset: 0 }, USUAL],
])('%s, in both flows', (_, bill, presets) => {
  expect(offered(getTipAmounts, bill)).toBe(presets);
  expect(offered(getLegacyTipAmounts, bill)).toBe(presets);
});

test('the flows differ on a small bill with a gratuity', () => {
  const bill = { base: 8, gratuity: 1 };
  expect(offered(getTipAmounts, bill)).toBe('$1=1 $2=2* $3=3 $4=4');
  expect(offered(getLegacyTipAmounts, bill)).toBe('None=0 5%=0.4* 10%=0.8 15%=1.2');
});
