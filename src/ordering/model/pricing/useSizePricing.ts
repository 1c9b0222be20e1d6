import { formatCurrency } from '@/core/money';
import { useCurrentOrder } from '@/ordering/order/CurrentOrderProvider';
import type { ModifierGroup, ModifierOption } from '../orderMenu';
import type { OptionSelections } from '../selections';
import {
  isSizePriced,
  sizeGroupOf,
  sizePricingHelper,
  sizeSelectionsHelper,
  transformModifierSelectionsToIndex,
} from './sizePricing';

type OptionRow = {
  option: ModifierOption;
  /** The option's group. */
  modifier: ModifierGroup;
  /** What is chosen in that group. */
  value: OptionSelections;
  itemQuantity: number;
  exceedsMaxSelections?: boolean;
  /** Without sizes it toggles the option, with them it chooses it in these sizes. */
  toggleSelection: (sizes?: OptionSelections) => void;
};

/** The price of an option's row, and what a press on it does. */
export function useSizePricing(row: OptionRow) {
  const { option, modifier, value, itemQuantity, exceedsMaxSelections, toggleSelection } = row;
  const { order, openNestedModifierConfig } = useCurrentOrder();
  const groups = order.modifierGroups;
  const isSizePricing = isSizePriced(option);
  const sizeGroup = sizeGroupOf(option, groups);
  const [sizes, names] =
    isSizePricing && sizeGroup ? sizeSelectionsHelper(option, sizeGroup, value) : [{}, []];
  const hasSizeSelections = names.length > 0;
  const terms = { orderTime: order.zonedPickupDate, groups };
  const modifierPrice = sizePricingHelper(isSizePricing, terms, sizes) ?? option.price;
  const modifierPriceLabel = formatCurrency(modifierPrice);

  function goToSizeConfig() {
    if (!sizeGroup) return;
    openNestedModifierConfig({
      modifier: sizeGroup,
      option,
      itemQuantity,
      initialSelections: sizes,
      onChange: toggleSelection,
    });
  }

  return {
    isSizePricing,
    selectedSizeOption: option,
    sizeModifierName: sizeGroup?.name ?? 'Select size',
    currentSizeSelections: sizes,
    hasSizeSelections,
    modifierPrice,
    modifierPriceLabel,
    showPriceModifierLabel: modifierPrice !== 0,
    sizeSubLabel: hasSizeSelections ? `${names.join(',')} (+${modifierPriceLabel})` : '',
    goToSizeConfig,

    /** The group's choices, with the option chosen in these sizes. */
    updateSizeSelections: (chosen: OptionSelections): OptionSelections => ({
      ...value,
      [option.posId]: {
        option,
        posId: option.posId,
        parentId: modifier.posId,
        quantity: 1,
        modifiers: transformModifierSelectionsToIndex(chosen),
      },
    }),

    onModifierSelect() {
      if (!isSizePricing || hasSizeSelections) toggleSelection();
      else if (!exceedsMaxSelections) goToSizeConfig();
    },
  };
}
