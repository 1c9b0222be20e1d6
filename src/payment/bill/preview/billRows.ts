import { type Money, sum } from '@/core/money';
import type { LineItem, ServiceCharge } from '@/store/records/ticket';

const priceOf = ({ price, quantity }: LineItem) => price.multiply(quantity);

/** A modifier counts once, whatever the line's quantity. Its own modifiers don't count. */
export const calculateTotalLinePrice = (line: LineItem): Money =>
  sum([line, ...line.modifiers].map(priceOf));

/** The charges that are shown, by their labels. A gratuity goes by the location's word for it. */
export const serviceChargeRows = (charges: ServiceCharge[], serviceChargeLabel?: string) =>
  charges
    .filter(({ displayCharge }) => displayCharge)
    .map(({ type, label, total }) => ({
      label: type === 'gratuity' ? serviceChargeLabel || 'Auto Gratuity' : label,
      total,
    }))
    .sort((one, other) => one.label.localeCompare(other.label));
