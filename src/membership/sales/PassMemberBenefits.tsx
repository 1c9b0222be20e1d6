/*
 * Renders three benefit rows, parted by separators, for a page that sells the membership. The two
 * numbers that can vary, the percentage and the monthly offer, come in as props and are written
 * into the texts, while the third row is fixed. Each row goes through one private component, so
 * the icon frame and text layout are the same for all three.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { formatCurrency } from '@/core/money';
import { CardRewardsIcon, DollarCircleIcon, PercentageBubbleIcon } from '@/ui/icons';
import { Seperator } from '@/ui/layout/separators';
import { fonts } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { InfoText, Label } from '@/ui/typography';
import { HexagonIconWrapper } from './HexagonIconWrapper';

type PassMemberBenefitsProps = {
  /**
   * A whole percentage, printed as it is: 20 reads "20% back", while 0.2 would read "0.2% back".
   */
  creditBackPercent?: number;
  /** The monthly one, in dollars. */
  offer?: { balance: number; minSpend: number };
};

/**
 * A default fills in only for a prop that is undefined. The offer is replaced as a whole, so a
 * caller who changes the balance has to give the minimum spend too.
 */
export function PassMemberBenefits({
  creditBackPercent = 20,
  offer = { balance: 50, minSpend: 150 },
}: PassMemberBenefitsProps) {
  // Formatted once because the title and the description of the first row both quote it, and they
  // must agree.
  const amount = formatCurrency(offer.balance, false);
  return (
    <View>
      <MemberBenefit
        icon={<DollarCircleIcon width={20} height={20} circleFill={colors.yellow} />}
        title={`${amount} off one ${formatCurrency(offer.minSpend, false)}+ bill, every month`}
        description={`Get a ${amount} credit on the 1st of each month`}
      />
      <Seperator mv={20} />
      <MemberBenefit
        icon={<PercentageBubbleIcon />}
        title={`Earn ${creditBackPercent}% back on dining`}
        description={`Get ${creditBackPercent}% back on credit card charges, everywhere`}
      />
      <Seperator mv={20} />
      <MemberBenefit
        icon={<CardRewardsIcon width={20} />}
        title="Stack with your credit card rewards"
        description="Earn bonuses when you pay through Savora in addition to your usual credit card’s dining rewards"
      />
    </View>
  );
}

type MemberBenefitProps = { icon: ReactNode; title: string; description: string };

const MemberBenefit = ({ icon, title, description }: MemberBenefitProps) => (
  <View style={styles.benefit}>
    <HexagonIconWrapper>{icon}</HexagonIconWrapper>
    <View style={styles.texts}>
      <Label style={styles.title}>{title}</Label>
      <InfoText color="secondaryTextColor" style={styles.description}>
        {description}
      </InfoText>
    </View>
  </View>
);

/**
 * The texts take the width that the icon leaves, so a long description wraps beside the icon
 * instead of running past the edge.
 */
const styles = StyleSheet.create({
  benefit: { flexDirection: 'row', alignItems: 'flex-start' },
  texts: { flex: 1, marginTop: 3, marginLeft: 14 },
  title: { fontFamily: fonts.bold, lineHeight: ResponsiveSize(20) },
  description: { marginTop: 4, lineHeight: 18 },
});
