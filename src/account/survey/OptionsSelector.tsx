import { StyleSheet, View } from 'react-native';
import { pressedBySpace } from '@/ui/keyPresses';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { BaseText, Heading, Label } from '@/ui/typography';
import { chipLook, plainLook } from './choiceLook';

export type Option = { label: string; value: string };

export const asOptions = (texts: string[]): Option[] =>
  texts.map((text) => ({ label: text, value: text }));

type SingleChoice = {
  isMultiSelect?: false;
  selectedOption?: string;
  /** Gets the empty text when the choice is cleared. */
  onSelectOption: (value: string) => void;
  /** False: a press on the chosen chip doesn't clear the choice. */
  toggleSelectedOption?: boolean;
};

type MultipleChoice = {
  isMultiSelect: true;
  /** In the order in which they were chosen. */
  selectedOptions?: string[];
  onSelectOptions: (values: string[]) => void;
};

type Choice = SingleChoice | MultipleChoice;

type OptionsSelectorProps = Choice & {
  title?: string;
  options: Option[];
  /** A "+" follows the chips. */
  isMore?: boolean;
  onSelectMore?: () => void;
};

const isChosen = (choice: Choice, value: string) =>
  choice.isMultiSelect
    ? (choice.selectedOptions ?? []).includes(value)
    : choice.selectedOption === value;

function toggle(choice: Choice, value: string) {
  const wasChosen = isChosen(choice, value);
  if (choice.isMultiSelect) {
    const others = (choice.selectedOptions ?? []).filter((one) => one !== value);
    choice.onSelectOptions(wasChosen ? others : [...others, value]);
  } else {
    const { toggleSelectedOption = true } = choice;
    choice.onSelectOption(wasChosen && toggleSelectedOption ? '' : value);
  }
}

/** Chips to choose from. The caller keeps the choice. */
export function OptionsSelector(props: OptionsSelectorProps) {
  const { title, options, isMultiSelect, isMore, onSelectMore } = props;
  const theme = useTheme();
  return (
    <View role={isMultiSelect ? 'group' : 'radiogroup'} aria-label={title} style={styles.group}>
      {title ? <Heading accessibilityRole="header">{title}</Heading> : null}
      <View style={styles.chips}>
        {options.map(({ label, value }) => {
          const checked = isChosen(props, value);
          const look = chipLook(theme, checked);
          const press = () => toggle(props, value);
          return (
            <Touchable
              key={value}
              accessibilityRole={isMultiSelect ? 'checkbox' : 'radio'}
              aria-checked={checked}
              onPress={press}
              {...pressedBySpace(press)}
              style={[styles.chip, look.box]}
            >
              <Label numberOfLines={1} style={look.label}>
                {label}
              </Label>
            </Touchable>
          );
        })}
        {isMore && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="More options"
            onPress={onSelectMore}
            style={[styles.chip, plainLook(theme).box]}
          >
            <BaseText color="yellow" style={styles.plus}>
              +
            </BaseText>
          </Touchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: spacing.medium, paddingHorizontal: spacing.screenPadding },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 5, rowGap: 12 },
  chip: {
    justifyContent: 'center',
    height: 42,
    maxWidth: 250,
    paddingHorizontal: 18,
    borderRadius: 21,
  },
  plus: { fontFamily: fonts.bold, fontSize: 18 },
});
