import type { Money } from '@/core/money';

/** Short enough for a pill: "$99.99", "$150", "$1.2K". It never shows more than the member has. */
export function formatBalance(balance: Money): string {
  if (balance.value <= 99.99) return balance.format();
  if (balance.value <= 1000) return `$${Math.floor(balance.value).toLocaleString('en-US')}`;
  return `$${Math.floor(balance.value / 100) / 10}K`;
}
