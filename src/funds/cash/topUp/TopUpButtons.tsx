import { StyleSheet, View } from 'react-native';
import type { CreditOption } from '@/store/records/cash';
import { Button } from '@/ui/buttons/Button';
import { ChevronRightIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { CreditWarning } from './optionParts';
import { TopUpButton, type TopUpButtonProps } from './TopUpButton';

type ForEachButton = Pick<
  TopUpButtonProps,
  'showBonusAsTotal' | 'payActionLabel' | 'getActionLabel' | 'showChevron' | 'style' | 'color'
>;

type TopUpButtonsProps = ForEachButton & {
  options: CreditOption[];
  value?: CreditOption;
  /** Gets nothing when the chosen option is pressed again. */
  onChange: (option?: CreditOption, index?: number) => void;
  onPressLearnMore?: () => void;
  showRadioButtons?: boolean;
  showWarning?: boolean;
};

/** The credit options on offer, one of them chosen or none. */
export function TopUpButtons({
  options,
  value,
  onChange,
  onPressLearnMore,
  showRadioButtons,
  showWarning = true,
  ...shared
}: TopUpButtonsProps) {
  const { fontColor, tileAccent } = useTheme();
  return (
    <View>
      {options.map((option, index) => (
        <TopUpButton
          key={option.id}
          {...option}
          {...shared}
          showRadioButton={showRadioButtons}
          active={option.id === value?.id}
          marginBottom={index < options.length - 1 ? 10 : 0}
          onPress={() => (option.id === value?.id ? onChange() : onChange(option, index))}
        />
      ))}
      {onPressLearnMore && (
        <Button
          label="Learn more about adding funds"
          color={tileAccent}
          rightIcon={<ChevronRightIcon fill={fontColor} />}
          onPress={() => onPressLearnMore()}
          style={styles.learnMore}
          textStyle={[styles.learnMoreLabel, { color: fontColor }]}
        />
      )}
      {showWarning && options.some(({ bonus }) => bonus > 0) && (
        <CreditWarning>Paid credit never expires. Bonus credit expires in 3 years.</CreditWarning>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  learnMore: { justifyContent: 'space-between', marginTop: 10, borderRadius: 8 },
  learnMoreLabel: { fontSize: ResponsiveSize(15) },
});
