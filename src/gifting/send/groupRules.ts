import { sellsCredit } from '@/domain/catalog/sellsCredit';
import type { BrandGroup } from '@/domain/entities';
import type { CreditOption } from '@/store/records/cash';

export type SellingGroup = Pick<BrandGroup, 'balance' | 'isSelling' | 'creditOptions'>;

const LOW_BALANCE = 30;

/** Whether the member is running out of money to spend at a group that has more to sell. */
export const needsTopUp = (group: SellingGroup, cashBalance: number) =>
  group.balance < LOW_BALANCE && cashBalance === 0 && sellsCredit(group);

export function bonusRangeText(options: Pick<CreditOption, 'bonusAmount'>[]) {
  const ends = options.filter((_, index) => index === 0 || index === options.length - 1);
  return `Re-up and get ${ends.map(({ bonusAmount }) => `$${bonusAmount}`).join('-')} Bonus`;
}

/** The brands for which a gift can be bought. A group may be listed only for the member's balance there. */
export const brandsToGift = (groups: BrandGroup[]) =>
  groups.filter(sellsCredit).flatMap(({ brands }) => brands);
