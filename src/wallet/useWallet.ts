import { useMemo } from 'react';
import { formatCurrency, sum } from '@/core/money';
import { getAvailableOffers, getCashBalance, getProjectAccounts } from '@/domain/storeHooks';

/** The wallet holds the credit back as an offer. */
export const useCreditBackOffer = () =>
  getAvailableOffers(false, true, false).find(({ type }) => type === 'earned_bonus');

/** Cash, credit back and house accounts together. No other offer counts. */
export function useWallet() {
  const cash = getCashBalance();
  const creditBack = useCreditBackOffer()?.amount ?? 0;
  const groups = getProjectAccounts({ includeZeroBalance: false });
  const houseAccounts = useMemo(() => sum(groups.map(({ balance }) => balance)), [groups]);
  const totalBalance = sum([cash, creditBack, houseAccounts]);
  return {
    totalBalance,
    formattedTotalBalance: formatCurrency(totalBalance),
    houseAccountBalance: houseAccounts.value,
  };
}
