import { StyleSheet, View, type ViewProps } from 'react-native';
import { formatCurrency, type Money } from '@/core/money';
import { Image, type ImageProps } from '@/ui/Image';
import { spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { InfoText, Title } from '@/ui/typography';

type LegacyCheckoutHeaderProps = ViewProps & {
  logo?: ImageProps['source'];
  /** The ground of the logo. */
  logoTint?: string;
  amount?: Money;
  preSavingsAmount?: Money;
};

/** The restaurant's logo and the total. It brings the screen's margin along. */
export function LegacyCheckoutHeader(props: LegacyCheckoutHeaderProps) {
  const { logo, logoTint, amount, preSavingsAmount, style, ...view } = props;
  const { borderColor, backgroundColor } = useTheme();
  const saves = amount && preSavingsAmount && preSavingsAmount.value > Math.max(0, amount.value);
  return (
    <View {...view} style={[styles.header, style]}>
      {logo ? (
        <View style={[styles.box, { borderColor, backgroundColor: logoTint ?? backgroundColor }]}>
          <Image source={logo} contentFit="contain" style={styles.logo} />
        </View>
      ) : null}
      {amount && (
        <View style={styles.total}>
          <InfoText opacity={0.6}>Total</InfoText>
          <View style={styles.amounts}>
            {saves && (
              <Title color="green" style={styles.struck}>
                {formatCurrency(preSavingsAmount)}
              </Title>
            )}
            <Title testID="BalanceText" style={styles.amount}>
              {formatCurrency(amount)}
            </Title>
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.screenPadding,
    padding: spacing.screenPadding,
  },
  box: {
    width: 65,
    height: 65,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
  },
  logo: { width: 44, height: 44 },
  total: { flex: 1, gap: 4 },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10 },
  struck: { textDecorationLine: 'line-through' },
  amount: { fontSize: ResponsiveSize(36), lineHeight: ResponsiveSize(38) },
});
