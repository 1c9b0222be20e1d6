import { useLatest } from '@/core/hooks/useLatest';
import { money } from '@/core/money';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { getTipAmounts } from '../tipPresets';
import { PortionPicker } from './PortionPicker';
import { useSplitting } from './useSplitting';

type LegacySplitBillSelectorProps = {
  transaction: CheckoutTransaction;
  onLoading: (isLoading: boolean) => void;
};

/** The legacy flow's: each new portion brings its own tip, in place of one that was typed. */
export function LegacySplitBillSelector({ transaction, onLoading }: LegacySplitBillSelectorProps) {
  const { provider, autoGratuity, redemptionType, isTipEnabled, setTipAmount } = transaction;
  const latest = useLatest(transaction);
  const { changePortion } = useSplitting(transaction);

  async function update(amount: number) {
    onLoading(true);
    const outcome = await changePortion(amount);
    if (outcome === 'superseded') return;
    const presets = getTipAmounts(money(amount), provider, autoGratuity, redemptionType);
    const tip = presets.find((preset) => preset.default)?.value;
    // A percentage follows the portion by itself, and so does what the page proposes.
    const { tipAmount, tipShare } = latest.current;
    const isTyped = tipAmount !== undefined && tipShare === undefined;
    // Where tips are off, the page wouldn't show it. With an emptied field there is no portion to tip for yet.
    if (outcome === 'changed' && amount > 0 && isTipEnabled && tip && isTyped) setTipAmount(tip);
    onLoading(false);
  }

  return <PortionPicker transaction={transaction} onChange={update} />;
}
