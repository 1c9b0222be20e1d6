/*
 * Formats cents as dollars: 1000 cents become ten dollars.
 */
import { formatCurrency, money } from '@/core/money';

export const inDollars = (cents: number) => formatCurrency(money(cents).divide(100));
