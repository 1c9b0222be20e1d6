import { formatCurrency, sum } from '@/core/money';
import type { ActiveSubscriptionLevel } from '@/store/records/cash';

type Wallet = {
  cashBalance: number;
  /** One for each restaurant group. */
  groupBalances: number[];
  creditBack: number;
  currentPlan?: Pick<ActiveSubscriptionLevel, 'isPaid'>;
  planPercent?: number;
  variableRateSupported: boolean;
};

const USUAL_PERCENT = 20;

/** The words of the wallet's tile. A member with neither money nor a paid plan has none. */
export function walletSummary(wallet: Wallet) {
  const { cashBalance, groupBalances, creditBack, currentPlan } = wallet;
  const balance = sum([cashBalance, ...groupBalances]);
  if (balance.value === 0 && !currentPlan?.isPaid && !creditBack) return undefined;

  const funded = groupBalances.filter((one) => one > 0).length;
  const rate = wallet.planPercent ?? USUAL_PERCENT;
  const hasFunds = cashBalance > 0 || funded > 0;
  return {
    label: cashBalance === 0 && funded > 1 ? `${funded} Balances` : 'Wallet',
    available: formatCurrency(balance.add(creditBack)),
    /** In place of "Add Funds", while the member holds none and earns something. */
    rateLabel:
      hasFunds || rate === 0
        ? undefined
        : `${rate}%${wallet.variableRateSupported ? '+' : ''} Back`,
  };
}
