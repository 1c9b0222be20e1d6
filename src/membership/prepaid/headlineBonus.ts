import type { CreditOption } from '@/store/records/cash';

const roundDownToNearestFive = (amount: number) => Math.floor(amount / 5) * 5;

/** The last option is the largest. The headline never promises more than that brings. */
export const headlineBonus = (options: Pick<CreditOption, 'bonusAmount'>[]) =>
  roundDownToNearestFive(options.at(-1)?.bonusAmount ?? 0);
