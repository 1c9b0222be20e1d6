import type { RawBrandGroup } from '@/store/records/catalog';

/** Whether credit of the group can be bought, for oneself or as a gift. */
export const sellsCredit = ({
  isSelling,
  creditOptions,
}: Pick<RawBrandGroup, 'isSelling' | 'creditOptions'>) => isSelling && creditOptions.length > 0;
