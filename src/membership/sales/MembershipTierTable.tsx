import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors } from '@/core/colors';
import { PassShield } from '@/illustrations/BrandedPassShield';
import { fonts, useTheme } from '@/ui/theme';
import { Bold, Label, SubText } from '@/ui/typography';
import { useBadgeColor } from './HexagonIconWrapper';

const comparisons = [
  { free: 'Up to 15% Back', pass: 'Always 20% Back', caption: 'on credit card charges' },
  { free: '$10 off $30+', pass: '$50 off $150+', caption: 'Monthly Offer' },
];

const PRICE_COLOR = '#57d985';

/** The free level beside the paid one. */
export function MembershipTierTable() {
  const body = { backgroundColor: useTheme().tileAccent };
  const head = { backgroundColor: useBadgeColor() };
  return (
    <View style={styles.table}>
      <Cell style={[head, styles.topLeft]}>
        <Label color="white" style={styles.bold}>
          Savora
        </Label>
      </Cell>
      <Cell style={[head, styles.topRight, styles.pass]}>
        <PassShield height={30} />
        <View>
          <Label color="white" style={styles.regular}>
            <Bold color="white">Savora </Bold>Pass
          </Label>
          <SubText color="white" opacity={0.5} mt={2}>
            Membership
          </SubText>
        </View>
      </Cell>
      {comparisons.flatMap(({ free, pass, caption }) =>
        [free, pass].map((figure) => (
          <Cell key={figure} style={body}>
            <Label>{figure}</Label>
            <SubText color="secondaryTextColor" mt={2}>
              {caption}
            </SubText>
          </Cell>
        )),
      )}
      <Cell style={[head, styles.bottomLeft]}>
        <Label color={PRICE_COLOR}>Free Forever</Label>
      </Cell>
      <Cell style={[head, styles.bottomRight]}>
        <Label color={PRICE_COLOR}>$9.99 a month</Label>
      </Cell>
    </View>
  );
}

const Cell = ({ style, children }: ViewProps) => (
  <View style={[styles.cell, style]}>{children}</View>
);

const styles = StyleSheet.create({
  table: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    borderWidth: 1,
    borderColor: colors.mediumGrey,
    borderRadius: 19,
    overflow: 'hidden',
    backgroundColor: colors.mediumGrey,
  },
  cell: {
    width: '50%',
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.mediumGrey,
  },
  pass: { flexDirection: 'row', gap: 3 },
  bold: { fontFamily: fonts.bold },
  regular: { fontFamily: fonts.regular },
  topLeft: { borderTopLeftRadius: 18 },
  topRight: { borderTopRightRadius: 18 },
  bottomLeft: { borderBottomLeftRadius: 18 },
  bottomRight: { borderBottomRightRadius: 18 },
});
