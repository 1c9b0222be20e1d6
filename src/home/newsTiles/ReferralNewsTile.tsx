import { StyleSheet, Text } from 'react-native';
import hearts from '@/assets/images/referral-hearts.png';
import { colors } from '@/core/colors';
import { formatCurrency } from '@/core/money';
import {
  DEFAULT_REFERRAL_AMOUNT,
  type ReferralDetails,
  useReferralDetails,
} from '@/gifting/referrals/referralDetails';
import { Target } from '@/store/target';
import { Image } from '@/ui/Image';
import { logoBox, NewsTile } from '../news/NewsTile';
import { ReferralIllustration } from './logos';

export const ReferralNewsTile = () => (
  <NewsTile
    title="REFER & EARN"
    titleStyle={Target.current === 'savora' && styles.title}
    description={describe(useReferralDetails())}
    secondarySubtext="Tap to learn more"
    logo={
      Target.current === 'tolvo' ? (
        <Image source={hearts} style={styles.hearts} />
      ) : (
        <ReferralIllustration {...logoBox} />
      )
    }
  />
);

function describe(referral: ReferralDetails) {
  const { referredDiscount, kickbackAmount } = referral;
  if (referral.hasSpecialReferralOffer)
    return (
      <Text>
        {`Give ${referredDiscount}, \nGet `}
        <Text style={styles.usual}>{formatCurrency(DEFAULT_REFERRAL_AMOUNT, false)}</Text>
        {` ${kickbackAmount} On Us!`}
      </Text>
    );
  return referral.getsKickback
    ? `Give ${referredDiscount}, Get ${kickbackAmount} \nRefer a friend!`
    : referral.tagLine;
}

const styles = StyleSheet.create({
  title: { color: colors.green },
  usual: { color: colors.lighterGrey, textDecorationLine: 'line-through' },
  hearts: { width: 160, height: 160, transform: [{ translateX: -24 }] },
});
