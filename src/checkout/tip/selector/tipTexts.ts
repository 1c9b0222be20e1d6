import { percent, toCents } from '@/core/money';
import type { AutoGratuity } from '@/payment/bill/paymentProvider';
import type { ServiceCharge } from '@/store/records/ticket';
import type { TipPreset } from '../tipPresets';

export type TipOccasion = {
  autoGratuity?: ServiceCharge;
  /** Without it a gratuity is fixed: the member can't switch or change it. */
  autoGratuityConfig?: AutoGratuity;
  isDelivery?: boolean;
  isTippingDisabled?: boolean;
};

export function tipTitle(occasion: TipOccasion): string {
  const { autoGratuity, autoGratuityConfig, isDelivery, isTippingDisabled } = occasion;
  if (isDelivery) return 'Driver Tip Amount';
  if (isTippingDisabled) return 'Gratuity Amount';
  if (autoGratuity && autoGratuityConfig?.enabled) return 'Gratuity & Tip amount';
  return autoGratuity && !autoGratuityConfig ? 'Additional Tip amount' : 'Tip Amount';
}

export function tipSubtitle({ autoGratuityConfig, isDelivery }: TipOccasion): string {
  if (autoGratuityConfig?.enabled) return 'Gratuity & fees are charged to your payment card';
  return isDelivery
    ? 'Tip amount is based on pre-discount amount.\n100% of your tip goes to the driver.'
    : 'Tip is charged to your payment card';
}

/** "Is there an 18% service charge on your bill?" */
export function serviceChargeSentence(config: Pick<AutoGratuity, 'optional' | 'percent'>): string {
  const rate = config.percent ?? 0;
  const article = [0.08, 0.11, 0.18].includes(rate) ? 'an' : 'a';
  const size = rate > 0 && rate < 0.23 ? `${Math.round(percent(rate))}% ` : '';
  const charge = `${article} ${size}service charge on your bill`;
  return config.optional ? `Is there ${charge}?` : `There is ${charge}`;
}

/** For events: "17.50%". */
export const tipShare = (tip: number, bill: number): string =>
  bill > 0 ? `${percent(toCents(tip) / toCents(bill)).toFixed(2)}%` : '0%';

/** On a small bill a preset's label is an amount, not a share. */
export function presetShare({ label, value }: TipPreset, bill: number): string {
  if (bill > 10) return label;
  return value === 0 ? '0%' : tipShare(value, bill);
}
