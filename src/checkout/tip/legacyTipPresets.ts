import { getTipAmounts as newFlowTipAmounts, onTopOfGratuity, type TipRule } from './tipPresets';

/** As in the new flow, but a gratuity counts on a small bill too. */
export const getTipAmounts: TipRule = (base, provider, autoGratuity, redemptionType) =>
  (redemptionType === 'dine-in' && onTopOfGratuity(base, autoGratuity)) ||
  newFlowTipAmounts(base, provider, autoGratuity, redemptionType);
