// What a tile of the menu tells of its item, beyond the item's own texts.
import { type Money, money } from '@/core/money';
import type { OrderMenuItem } from '../model/orderMenu';
import { calculatePricingRule } from '../model/pricing/calculatePricingRule';
import type { PriceTerms } from '../model/pricing/optionPrices';

type Priced = Pick<OrderMenuItem, 'price' | 'pricingStrategy' | 'pricingRules'>;

/** An item that is priced by its size alone shows the price of the first size. */
export function unitPrice(item: Priced, { orderTime, groups }: PriceTerms): Money {
  const { price, pricingStrategy, pricingRules } = item;
  const byRule = calculatePricingRule(orderTime, 1, 0, pricingStrategy, pricingRules);
  if (byRule) return byRule;
  if (price !== 0 || pricingStrategy !== 'SIZE_PRICE') return money(price);
  return money(groups[pricingRules?.sizeSpecificPricingId ?? '']?.modifierOptions[0]?.price);
}

type Stocked = Pick<OrderMenuItem, 'availability' | 'maxQuantity'>;

export function stockState({ availability, maxQuantity = 0 }: Stocked, inBasket: number) {
  const isAtLimit = maxQuantity > 0 && inBasket >= maxQuantity;
  if (availability === 'OUT_OF_STOCK' || isAtLimit) return 'unavailable';
  return availability === 'LOW_STOCK' || typeof availability === 'number' ? 'low' : 'plenty';
}
