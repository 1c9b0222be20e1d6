import { isVynGroup } from '@/domain/catalog/isVynGroup';
import type { BrandGroup } from '@/domain/entities';
import { needsTopUp, type SellingGroup } from '@/gifting/send/groupRules';
import type { NetworkState } from '@/platform/internet/network.types';
import type { CreditOption } from '@/store/records/cash';

type Group = SellingGroup & Pick<BrandGroup, 'name'>;

export type WalletFacts<G = Group> = {
  network: Omit<NetworkState, 'type'>;
  hasCard: boolean;
  /** Those without a balance too. */
  groups: G[];
  cashBalance: number;
};

type WalletBanner<G> =
  | { kind: 'slowNetwork' | 'offline' | 'noCard' }
  | { kind: 'lowBalance'; group: G; option: CreditOption; text: string };

/** The most pressing thing that stands between the member and a payment. */
export function chooseBanner<G extends Group>(facts: WalletFacts<G>): WalletBanner<G> | undefined {
  const { network, groups } = facts;
  if (['2g', '3g'].includes(network.details?.cellularGeneration ?? ''))
    return { kind: 'slowNetwork' };
  if (network.isInternetReachable === false || !network.isConnected) return { kind: 'offline' };
  if (!facts.hasCard) return { kind: 'noCard' };

  const group = groups.length === 1 ? groups[0] : undefined;
  // The purchase goes to the group, which knows only options of its own.
  const option = group?.creditOptions[0];
  if (!group || !option || !needsTopUp(group, facts.cashBalance)) return undefined;
  return { kind: 'lowBalance', group, option, text: topUpText(group, option) };
}

function topUpText(group: Group, { payAmount, creditAmount, bonusAmount }: CreditOption) {
  if (bonusAmount > 0) return `Pay $${payAmount}, Get $${creditAmount} ($${bonusAmount} Bonus)`;
  return isVynGroup(group) ? 'Add funds to support small' : 'Add funds to top up your account';
}
