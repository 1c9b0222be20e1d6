import { formatCurrency, sum } from '@/core/money';
import { getAvailableOffers, getCashBalance, useSelector } from '@/domain/storeHooks';
import { selectHouseAccountBalance } from '@/domain/wallet/walletSelectors';

/** The wallet holds the credit back as an offer. */
export const useCreditBackOffer = () =>
  getAvailableOffers(false, true, false).find(({ type }) => type === 'earned_bonus');

/** Cash, credit back and house accounts together. No other offer counts. */
export function useWallet() {
  const cash = getCashBalance();
  const creditBack = useCreditBackOffer()?.amount ?? 0;
  const houseAccounts = useSelector(selectHouseAccountBalance);
  const totalBalance = sum([cash, creditBack, houseAccounts]);
  return {
    totalBalance,
    formattedTotalBalance: formatCurrency(totalBalance),
    houseAccountBalance: houseAccounts.value,
  };
}
