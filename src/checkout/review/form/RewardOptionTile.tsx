import { formatDateMMDDYY } from '@/core/dates';
import { formatCurrency } from '@/core/money';
import type { MemberOffer } from '@/domain/entities';
import { useUser } from '@/domain/member/useUser';
import { PaymentOptionTile } from '@/funds/cards/PaymentOptionTile';
import { RewardNote, useRewardNote } from '@/payment/savings/RewardNote';
import {
  ITEM_MISSING,
  type RewardBill,
  type RewardOnBill,
  rewardOnBill,
  VERIFICATION_MISSING,
} from '@/payment/savings/rewardOnBill';

type RewardOptionTileProps = {
  offer: MemberOffer;
  transaction: RewardBill;
  selected: boolean;
  /** Only for a reward that can be used, or that is to be given up. */
  onPress: () => void;
};

export function RewardOptionTile({ offer, transaction, selected, onPress }: RewardOptionTileProps) {
  const { note, refuse } = useRewardNote();
  const reward = rewardOnBill(offer, transaction, Boolean(useUser()?.isVerified));
  const text = noteOf(offer, reward);
  return (
    <PaymentOptionTile
      text={offer.name}
      subText={text && <RewardNote ref={note} text={text} isWarning={!reward.isValid} />}
      metaText={offer.expiresAt && `Exp. ${formatDateMMDDYY(offer.expiresAt)}`}
      offerAmount={reward.amount.value > 0 ? formatCurrency(reward.amount) : undefined}
      isSelected={selected}
      disabled={!reward.isValid}
      onPress={reward.isValid || selected ? onPress : refuse}
    />
  );
}

function noteOf({ type, amount }: MemberOffer, reward: RewardOnBill): string {
  if (reward.lacksItem) return ITEM_MISSING;
  if (reward.lacksVerification) return VERIFICATION_MISSING;
  return type === 'earned_bonus' ? `${formatCurrency(amount)} Available` : reward.restriction;
}
