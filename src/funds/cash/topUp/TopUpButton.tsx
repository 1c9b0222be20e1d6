import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { formatCurrency, money } from '@/core/money';
import { useLabelConstants } from '@/domain/settingsHooks';
import type { CreditOption } from '@/store/records/cash';
import { RadioButton } from '@/ui/fields/RadioButton';
import { ChevronRightIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { BaseText, Bold } from '@/ui/typography';
import {
  BonusText,
  LimitedTimeLabel,
  SaleLabel,
  SaleRow,
  TopUpButtonOuter,
  TopUpLabel,
} from './optionParts';

type Wording = Omit<CreditOption, 'id' | 'bonusAmount'> & {
  /** False: it names the bonus alone as what the member gets. */
  showBonusAsTotal?: boolean;
  payActionLabel?: string;
  getActionLabel?: string;
  strikethroughOnlyPrice?: boolean;
  textStyle?: StyleProp<TextStyle>;
};

export type TopUpButtonProps = Wording & {
  bonusAmount: number;
  active?: boolean;
  onPress?: () => void;
  disabled?: boolean;
  showChevron?: boolean;
  showRadioButton?: boolean;
  radioButtonVariant?: 'tick' | 'dot';
  inactiveRadioButtonColor?: string;
  expandHeight?: boolean;
  marginBottom?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  bonusStyle?: StyleProp<TextStyle>;
};

/** One credit option. */
export function TopUpButton({
  bonusAmount,
  active,
  onPress,
  disabled,
  showChevron,
  showRadioButton = true,
  radioButtonVariant = 'tick',
  inactiveRadioButtonColor,
  expandHeight,
  marginBottom,
  color,
  style,
  bonusStyle,
  ...wording
}: TopUpButtonProps) {
  const { fontColor } = useTheme();
  return (
    <TopUpButtonOuter
      testID="topUpButton"
      {...{ active, onPress, disabled, color }}
      expandHeight={expandHeight ?? wording.previousCreditAmount !== null}
      style={[{ marginBottom }, style]}
    >
      {showRadioButton && (
        <RadioButton
          color="green"
          active={active}
          variant={radioButtonVariant}
          inactiveColor={inactiveRadioButtonColor}
        />
      )}
      <View style={styles.texts}>
        <OptionTexts {...wording} />
      </View>
      {bonusAmount > 0 && <BonusText style={bonusStyle}>{wording.bonus}% Bonus</BonusText>}
      {showChevron && <ChevronRightIcon height={13} fill={fontColor} />}
    </TopUpButtonOuter>
  );
}

function OptionTexts({
  bonus,
  payAmount,
  creditAmount,
  previousCreditAmount,
  showBonusAsTotal = true,
  payActionLabel = 'Pay',
  getActionLabel = 'Get',
  strikethroughOnlyPrice,
  textStyle,
}: Wording) {
  const { houseAccount } = useLabelConstants();
  const price = formatCurrency(payAmount, false);
  if (bonus <= 0) return <TopUpLabel style={textStyle}>{`${price} ${houseAccount}`}</TopUpLabel>;

  const gain = (credit: number) =>
    formatCurrency(money(credit).subtract(showBonusAsTotal ? 0 : payAmount), false);
  const pay = `${payActionLabel} ${price}, `;
  const get = `${getActionLabel} ${gain(creditAmount)}`;
  if (previousCreditAmount === null)
    return (
      <TopUpLabel style={textStyle}>
        {pay}
        <Bold>{get}</Bold>
      </TopUpLabel>
    );

  const former = gain(previousCreditAmount);
  return (
    <>
      <TopUpLabel style={textStyle}>
        {strikethroughOnlyPrice ? `${pay}${getActionLabel} ` : pay}
        <BaseText
          color={strikethroughOnlyPrice ? 'fontColor' : 'secondaryTextColor'}
          style={styles.struck}
        >
          {strikethroughOnlyPrice ? former : `${getActionLabel} ${former}`}
        </BaseText>
      </TopUpLabel>
      <SaleRow>
        <SaleLabel>{get}</SaleLabel>
        <LimitedTimeLabel>if you buy now!</LimitedTimeLabel>
      </SaleRow>
    </>
  );
}

type JustCoverButtonProps = Pick<TopUpButtonProps, 'active' | 'onPress' | 'style'> & {
  /** Such as "$12.50". */
  coverAmount: string;
};

/** The choice to buy no credit, and let the card pay what the balance can't. */
export const JustCoverButton = ({ coverAmount, ...frame }: JustCoverButtonProps) => (
  <TopUpButtonOuter {...frame}>
    <RadioButton color="green" active={frame.active} />
    <TopUpLabel>
      Just cover my bill today (<Bold>Add {coverAmount}</Bold>)
    </TopUpLabel>
  </TopUpButtonOuter>
);

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 6 },
  struck: { textDecorationLine: 'line-through' },
});
