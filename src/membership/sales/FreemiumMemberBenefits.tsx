import { StyleSheet, View, type ViewProps } from 'react-native';
import { useCashRates } from '@/domain/wallet/creditBack';
import CheckmarkIcon from '@/illustrations/Checkmark';
import { Seperator } from '@/ui/layout/separators';
import { fonts, spacing } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading } from '@/ui/typography';
import { RuledHeading } from './RuledHeading';

export function FreemiumMemberBenefits({ style }: Pick<ViewProps, 'style'>) {
  const { currentPlan: plan } = useCashRates();
  const earning = plan ? `up to ${plan.creditBackPercentLabel}%` : 'credit';
  return (
    <View style={[styles.box, style]}>
      <RuledHeading style={styles.heading}>WHAT YOU GET FOR FREE</RuledHeading>
      <Benefit text={`Earn ${earning} back on dining`} />
      <Benefit text="Get $10 off one $30+ meal, monthly" />
      <Seperator height={2} mt={24} />
    </View>
  );
}

const Benefit = ({ text }: { text: string }) => (
  <View style={styles.benefit}>
    <View>
      <CheckmarkIcon />
    </View>
    <Heading style={styles.text}>{text}</Heading>
  </View>
);

const styles = StyleSheet.create({
  box: { width: '100%' },
  heading: { marginBottom: 8 },
  benefit: { flexDirection: 'row', marginTop: 16, paddingRight: spacing.screenPadding },
  text: {
    flexShrink: 1,
    marginLeft: 14,
    marginBottom: 4,
    fontFamily: fonts.medium,
    lineHeight: ResponsiveSize(24),
  },
});
