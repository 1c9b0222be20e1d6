import { formatCurrency, type Money, percent } from '@/core/money';
import type { PaymentProvider } from '@/payment/bill/paymentProvider';
import type { RedemptionType } from '@/payment/transaction/billOffers';
import type { ServiceCharge } from '@/store/records/ticket';

/** One tip that is offered as a button. */
export type TipPreset = {
  label: string;
  /** Dollars. */
  value: number;
  /** The fraction of the bill, unless it is a fixed amount. */
  share?: number;
  default: boolean;
};

type PresetList = {
  /** Fractions of the base, or dollars where there is no base. */
  presets: number[];
  tipCalculationBase?: Money;
  defaultPreset: number;
  type?: 'percentage' | 'fixed';
};

export function createTipPresets(list: PresetList): TipPreset[] {
  const { presets, tipCalculationBase, defaultPreset, type = 'percentage' } = list;
  const labelOf = (preset: number) =>
    type === 'fixed' ? formatCurrency(preset, false) : `${percent(preset)}%`;
  return presets.map((preset) => ({
    label: preset === 0 ? 'None' : labelOf(preset),
    value: tipCalculationBase?.multiply(preset).value ?? preset,
    share: tipCalculationBase && preset,
    default: preset === defaultPreset,
  }));
}

export type TipRule = (
  tipCalculationBase: Money,
  provider: Pick<PaymentProvider, 'tips'> | undefined,
  autoGratuity: Pick<ServiceCharge, 'amount' | 'displayCharge'> | undefined,
  redemptionType: RedemptionType,
) => TipPreset[];

const sharesOf = (tipCalculationBase: Money, presets: number[], defaultPreset: number) =>
  createTipPresets({ presets, tipCalculationBase, defaultPreset });

const dollars = (presets: number[], defaultPreset: number) =>
  createTipPresets({ presets, defaultPreset, type: 'fixed' });

function forSmallBill(base: Money) {
  if (base.value < 5) return dollars([0.75, 1, 2, 3], 1);
  return base.value < 10 ? dollars([1, 2, 3, 4], 2) : undefined;
}

/** A bill that has a good gratuity already gets modest presets. */
export function onTopOfGratuity(base: Money, gratuity: Parameters<TipRule>[2]) {
  const isGood = gratuity?.displayCharge && gratuity.amount.value > base.multiply(0.1).value;
  return isGood ? sharesOf(base, [0, 0.05, 0.1, 0.15], 0.05) : undefined;
}

export const getTipAmounts: TipRule = (base, provider, autoGratuity, redemptionType) => {
  if (redemptionType === 'takeout') return sharesOf(base, [0.1, 0.15, 0.18, 0.2], 0.15);
  const atTheTable =
    redemptionType === 'dine-in' && (forSmallBill(base) ?? onTopOfGratuity(base, autoGratuity));
  const { presets = [], defaultPreset } = provider?.tips ?? {};
  const usual = presets.length > 0 ? presets : [0.18, 0.2, 0.22, 0.25];
  return atTheTable || sharesOf(base, usual, defaultPreset || 0.22);
};
