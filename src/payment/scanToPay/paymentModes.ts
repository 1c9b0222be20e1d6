import { formatCurrency } from '@/core/money';
import { cardModeDetail } from '../openTab/cardModeDetail';
import type { PaymentMode } from '../openTab/openTabService';

type Funds = {
  /** Dollars. */
  balance: number;
  creditBack: number;
  offers: { type: string; eligibleLocations: number[] }[];
  locationId?: number;
  maxCreditBackLabel?: string;
};

type ModeOnOffer = { mode: PaymentMode; text: string; subText: string };

/** An earned bonus alone is no reward to apply. */
function hasRewards({ offers, locationId }: Funds) {
  const [first, another] = offers.filter(
    ({ eligibleLocations: ids }) => ids.length === 0 || ids.some((id) => id === locationId),
  );
  return first !== undefined && (another !== undefined || first.type !== 'earned_bonus');
}

/** How the member can pay a scanned bill here. The card alone is always among them, and the last. */
export function paymentModes(funds: Funds): ModeOnOffer[] {
  const { balance, creditBack, maxCreditBackLabel } = funds;
  const modes: (ModeOnOffer | false)[] = [
    balance > 0 && {
      mode: 'balance',
      text: 'Use my Savora Cash',
      subText: `${formatCurrency(balance)} available`,
    },
    creditBack > 0 && {
      mode: 'cashback',
      text: 'Use my Savora Cashback',
      subText: `${formatCurrency(creditBack)} available`,
    },
    hasRewards(funds) && {
      mode: 'offer',
      text: 'Apply available rewards',
      subText: 'Remaining bill will be charged to your card',
    },
    {
      mode: 'overspend',
      text: 'Charge full bill to card',
      subText: cardModeDetail(maxCreditBackLabel),
    },
  ];
  return modes.filter((mode) => mode !== false);
}
