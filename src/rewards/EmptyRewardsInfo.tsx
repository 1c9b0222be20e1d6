import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { formatCurrency } from '@/core/money';
import { useCreditBackHistory } from '@/funds/cash/creditBackQuery';
import { useReferralDetails } from '@/gifting/referrals/referralDetails';
import { openExplore } from '@/shell/openExplore';
import { useNavigation } from '@/shell/useNavigation';
import { useOpenWallet } from '@/shell/useOpenWallet';
import { Target } from '@/store/target';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { RightArrowIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { RewardsStarIllustration } from '@/ui/tiles/RewardsStar';
import { BlockTitle, Label } from '@/ui/typography';

/** Fills the Rewards tab while it has neither offers nor challenges. */
export function EmptyRewardsInfo() {
  const { balance } = useCreditBackHistory();
  if (Target.current === 'tolvo') return <TolvoEmptyRewards />;
  return balance.value > 0 ? (
    <InfoBlock
      isLarge
      title={`${formatCurrency(balance)} available to spend`}
      description="You don't have any offers, but you have Savora Cash Back ready to spend!"
    >
      <ExploreButton />
      <WalletLink />
    </InfoBlock>
  ) : (
    <InfoBlock
      isLarge
      title={'Pay with Savora,\nGet up to 20% Back'}
      description="Get Savora cash back at 7,500+ top-rated restaurants."
    >
      <ExploreButton />
    </InfoBlock>
  );
}

export function TolvoEmptyRewards() {
  const navigation = useNavigation();
  const { getsKickback, kickbackAmount, referredDiscount, referredMinSpend } = useReferralDetails();
  const reward = getsKickback
    ? `you'll get ${kickbackAmount} off your next meal`
    : `they'll get ${referredDiscount} off a bill of ${referredMinSpend}+`;
  return (
    <InfoBlock
      title="You don't have any rewards"
      description={`Refer your friends to try tolvo and ${reward}.`}
    >
      <OutlinedButton label="Learn More" onPress={() => navigation.navigate('Referrals')} />
    </InfoBlock>
  );
}

export function RewardsUnlockInfo() {
  const navigation = useNavigation();
  return (
    <InfoBlock
      title="Unlock more dining Rewards"
      description="Purchase Savora Pass to unlock more offers and perks across all our restaurants, bars and cafes."
    >
      <OutlinedButton
        label="Explore Savora Pass"
        onPress={() => navigation.navigate('PassMarketing')}
      />
    </InfoBlock>
  );
}

type InfoBlockProps = {
  title: string;
  description: string;
  isLarge?: boolean;
  children: ReactNode;
};

const InfoBlock = ({ title, description, isLarge, children }: InfoBlockProps) => (
  <View style={styles.block}>
    <RewardsStarIllustration {...(isLarge && { width: 180, height: 150 })} />
    <BlockTitle accessibilityRole="header" center style={styles.title}>
      {title}
    </BlockTitle>
    <Label center color="secondaryTextColor" style={styles.description}>
      {description}
    </Label>
    {children}
  </View>
);

const ExploreButton = () => (
  <Button rounded label="Explore Locations" onPress={openExplore} style={styles.button} />
);

function WalletLink() {
  const { fontColor } = useTheme();
  const openWallet = useOpenWallet();
  return (
    <Touchable accessibilityRole="link" onPress={() => openWallet()} style={styles.link}>
      <Label style={styles.bold}>View Wallet</Label>
      <RightArrowIcon width={14} height={14} fill={fontColor} />
    </Touchable>
  );
}

function OutlinedButton(button: ButtonProps) {
  const { type, white, borderColor, fontColor } = useTheme();
  const outline = type === 'dark' ? hexWithOpacity(white, 0.2) : borderColor;
  return (
    <Button
      rounded
      color="transparent"
      {...button}
      textStyle={{ color: fontColor }}
      style={[styles.button, { borderWidth: 1, borderColor: outline }]}
    />
  );
}

const styles = StyleSheet.create({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  title: { marginTop: 8, lineHeight: 28 },
  description: { marginTop: 12, marginBottom: 24, lineHeight: 22 },
  button: { minWidth: 220 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 6, padding: 14 },
  bold: { fontFamily: fonts.bold },
});
