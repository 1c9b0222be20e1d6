import { StyleSheet, View } from 'react-native';
import { EMAIL_VERIFICATION_ALERT } from '@/auth/verification/emailVerificationAlert';
import { formatDateMMDDYY } from '@/core/dates';
import type { MemberOffer } from '@/domain/entities';
import { useUser } from '@/domain/member/useUser';
import { useAlert } from '@/ui/alert/useAlert';
import { InfoText } from '@/ui/typography';
import { RewardNote, useRewardNote } from './RewardNote';
import { ITEM_MISSING, type RewardBill, rewardOnBill, VERIFICATION_MISSING } from './rewardOnBill';
import { SavingsOption } from './SavingsOption';

type AvailableRewardTileProps = {
  offer: MemberOffer;
  transaction: RewardBill;
  active: boolean;
  /** Only for a reward that can be used. */
  onPress: () => void;
};

export function AvailableRewardTile({
  offer,
  transaction,
  active,
  onPress,
}: AvailableRewardTileProps) {
  const { fromConfig } = useAlert();
  const { note, refuse } = useRewardNote();
  const reward = rewardOnBill(offer, transaction, Boolean(useUser()?.isVerified));
  const { isValid, lacksItem, lacksVerification, restriction } = reward;
  const text =
    (lacksVerification && VERIFICATION_MISSING) || (lacksItem && ITEM_MISSING) || restriction;
  const expiresAt = isValid ? offer.expiresAt : undefined;

  function press() {
    if (isValid) onPress();
    else if (lacksVerification) fromConfig(EMAIL_VERIFICATION_ALERT);
    else refuse();
  }

  return (
    <SavingsOption title={offer.name} amount={reward.amount} active={active} onPress={press}>
      {text || expiresAt ? (
        <View style={styles.line}>
          <RewardNote ref={note} text={text} isWarning={!isValid} />
          {expiresAt && (
            <InfoText color="secondaryTextColor">Expires {formatDateMMDDYY(expiresAt)}</InfoText>
          )}
        </View>
      ) : null}
    </SavingsOption>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
});
