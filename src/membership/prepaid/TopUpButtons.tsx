import type { Ref } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { CreditWarning } from '@/funds/cash/topUp/optionParts';
import { TopUpButton } from '@/funds/cash/topUp/TopUpButton';
import type { CreditOption } from '@/store/records/cash';
import { spacing, useTheme } from '@/ui/theme';

type OptionsProps = {
  creditOptions: CreditOption[];
  onOptionPress: (option: CreditOption) => void;
};

/** Each option leads on to its purchase. */
export const TopUpButtons = ({
  creditOptions,
  onOptionPress,
  ref,
}: OptionsProps & { ref?: Ref<View> }) => (
  <OptionList ref={ref} testID="topUpButtons">
    {creditOptions.map((option, index) => (
      <View key={option.id} testID={`purchase-button-${index}-${option.id}`}>
        <TopUpButton {...option} showRadioButton={false} onPress={() => onOptionPress(option)} />
      </View>
    ))}
  </OptionList>
);

/** One option is chosen, and stays so until another is. */
export function CreditRadioOptions(props: OptionsProps & { selectedOptionId?: number }) {
  const { creditOptions, onOptionPress, selectedOptionId } = props;
  const { type, white, midnightLighter, subtleGrey } = useTheme();
  return (
    <OptionList>
      {creditOptions.map((option) => (
        <View key={option.id} testID={String(option.id)}>
          <TopUpButton
            {...option}
            strikethroughOnlyPrice
            active={option.id === selectedOptionId}
            expandHeight={false}
            radioButtonVariant="dot"
            inactiveRadioButtonColor={subtleGrey}
            color={type === 'light' ? white : midnightLighter}
            onPress={() => onOptionPress(option)}
            style={styles.radio}
            bonusStyle={styles.bonus}
          />
        </View>
      ))}
    </OptionList>
  );
}

const OptionList = ({ children, ...view }: ViewProps & { ref?: Ref<View> }) => (
  <View {...view} style={styles.list}>
    {children}
    <CreditWarning mt={4}>Paid balance never expires. Bonus expires in 3 years.</CreditWarning>
  </View>
);

const styles = StyleSheet.create({
  list: { width: '100%', gap: 10, marginTop: 24, paddingHorizontal: spacing.screenPadding },
  // An option on sale has a second line.
  radio: { height: 'auto', minHeight: 60, paddingVertical: 10, borderRadius: 12 },
  bonus: { borderRadius: 8 },
});
