/*
 * Draws a titled group of pressable cells, one for each option, and reports the next choice to the
 * caller. The selection isn't stored here: a press is logged, the new selection is worked out from
 * the current props and handed to the callback, and the cells look different only once the caller
 * passes that selection back. What stands inside a cell comes from the caller's render function,
 * which receives the option, its selected state and the same press handler as the cell. The small
 * parts attached to the exported component are there for that function to use.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/core/colors';
import { useTracking } from '@/core/events/tracking';
import { Target } from '@/store/target';
import { Concealable } from '../Concealable';
import { Touchable } from '../Touchable';
import { fonts, SCREEN_WIDTH, spacing, useTheme } from '../theme';
import { InfoText, SectionTitle, type TextProps } from '../typography';
import { CheckBox } from './CheckBox';
import { RadioButton } from './RadioButton';

/**
 * The value is both the React key and what the selection is compared with, so it has to be unique
 * within one list. The comparison is strict: 1 and '1' are different choices, though as keys they
 * would collide.
 */
type FilterOption = { label: string; value: string | number };

/**
 * The flag decides which set of props applies. Leaving it out means a single choice, so only the
 * multiple form has to name it.
 */
type Choice<Value> =
  | {
      isMultiSelect?: false;
      selectedOption?: Value | null;
      /** Receives nothing when the chosen option was pressed again. */
      onSelectOption: (value?: Value) => void;
      /** False: an option stays chosen when it is pressed again. */
      toggleSelectedOption?: boolean;
    }
  | {
      isMultiSelect: true;
      selectedOptions?: Value[];
      onSelectOptions: (values: Value[]) => void;
    };

/**
 * Taking the value type from the option means that a list with narrow values, such as a union of
 * strings, gives callbacks of that same narrow type.
 */
type FilterProps<Option extends FilterOption> = Choice<Option['value']> & {
  title: string;
  titleIcon?: ReactNode;
  options: Option[];
  /** Draws what stands in an option's cell. */
  children: (option: Option, isSelected: boolean, press: () => void) => ReactNode;
  /**
   * With 'column' the cells stand below each other whatever the number of columns, which by itself
   * only narrows them. Several in a line need 'row'.
   */
  layout?: 'column' | 'row';
  noOfColumns?: number;
  /** Of the box around the cells. */
  optionContainerStyle?: StyleProp<ViewStyle>;
  /** Of every cell. */
  optionStyle?: StyleProp<ViewStyle>;
};

/** The border and fill of an option's cell. */
export function useOptionColors() {
  const theme = useTheme();
  const selectionColor = Target.select({ tolvo: colors.black, default: colors.borderBlue });
  const idle =
    theme.type === 'light'
      ? { borderColor: theme.borderColor, backgroundColor: theme.tileAccent }
      : { borderColor: colors.mediumDarkGrey, backgroundColor: '#282A36' };
  // Border and fill share one colour, so a chosen cell looks solid; text on it may need the
  // contrasting colour that the text part offers.
  const chosen = { borderColor: selectionColor, backgroundColor: selectionColor };
  return { idle, chosen };
}

/** A titled set of options, of which one or several can be chosen. */
function FilterSection<Option extends FilterOption>({
  title,
  titleIcon,
  options,
  children: draw,
  layout = 'column',
  noOfColumns = 1,
  optionContainerStyle,
  optionStyle,
  ...choice
}: FilterProps<Option>) {
  const { idle, chosen } = useOptionColors();
  const { log } = useTracking();

  // A missing list counts as nothing chosen, and so does null in the single form, since an
  // option's value is a string or a number.
  const isSelected = ({ value }: Option) =>
    choice.isMultiSelect
      ? choice.selectedOptions?.includes(value) === true
      : choice.selectedOption === value;

  const press = (option: Option) => {
    const { label, value } = option;
    log('click_sub_filter', { selected_filter: title, selected_sub_filter: label });
    if (choice.isMultiSelect) {
      const { selectedOptions = [], onSelectOptions } = choice;
      // Filtering and spreading build new arrays, so the caller's list is left unchanged. With [1,
      // 2] chosen, pressing 2 reports [1] and pressing 3 reports [1, 2, 3], in the order of the
      // presses.
      const others = selectedOptions.filter((selected) => selected !== value);
      onSelectOptions(isSelected(option) ? others : [...selectedOptions, value]);
    } else {
      const { toggleSelectedOption = true, onSelectOption } = choice;
      // When toggling is off, pressing the chosen option still calls back, with the same value
      // again.
      onSelectOption(isSelected(option) && toggleSelectedOption ? undefined : value);
    }
  };

  // The second bound matters for a single column. On a screen 390 wide, one column gives min(372,
  // 358) = 358, while two give min(177, 358) = 177 each.
  const width = Math.min(SCREEN_WIDTH / noOfColumns - 18, SCREEN_WIDTH - 32);

  return (
    <View style={styles.section}>
      <FilterTitle title={title} titleIcon={titleIcon} />
      <View style={[styles.options, { flexDirection: layout }, optionContainerStyle]}>
        {options.map((option) => (
          <Touchable
            key={option.value}
            accessibilityRole="button"
            accessibilityLabel={`${option.label} ${title}`}
            accessibilityHint="Select to toggle this filter"
            accessibilityState={{ selected: isSelected(option) }}
            aria-pressed={isSelected(option)}
            onPress={() => press(option)}
            style={[styles.option, { width }, isSelected(option) ? chosen : idle, optionStyle]}
          >
            {draw(option, isSelected(option), () => press(option))}
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const FilterTitle = ({ title, titleIcon }: { title: string; titleIcon?: ReactNode }) => (
  <View style={styles.title}>
    {titleIcon && <View style={styles.titleIcon}>{titleIcon}</View>}
    <SectionTitle accessibilityRole="header" accessibilityLabel={title}>
      {title}
    </SectionTitle>
  </View>
);

type PartProps = { isSelected: boolean };

const FilterIcon = ({ children }: { children?: ReactNode }) => (
  <View style={styles.icon}>{children}</View>
);

type FilterTextProps = PartProps & {
  /** On a cell that is filled when it is chosen. */
  hasContrastingBackground?: boolean;
  style?: TextProps['style'];
  children?: TextProps['children'];
};

/**
 * A chosen option is bold on any background, but turns white only where the caller says that the
 * cell is filled.
 */
const FilterText = ({ isSelected, hasContrastingBackground, style, children }: FilterTextProps) => (
  <InfoText
    color={isSelected && hasContrastingBackground ? 'white' : 'fontColor'}
    style={[styles.text, isSelected && styles.chosenText, style]}
  >
    {children}
  </InfoText>
);

const FilterRadio = ({ isSelected }: PartProps) => (
  <RadioButton active={isSelected} color="mediumDarkGrey" style={styles.radio} />
);

/** The cell around it is what the keyboard and a screen reader press. */
const FilterCheckbox = ({ isSelected, onChange }: PartProps & { onChange: () => void }) => (
  <Concealable hidden style={styles.mark}>
    <CheckBox size={20} active={isSelected} onChange={onChange} />
  </Concealable>
);

/**
 * The parts become properties of the section function itself, so one import serves both the
 * section and what is drawn in its cells.
 */
export const Filter = Object.assign(FilterSection, {
  Title: FilterTitle,
  Icon: FilterIcon,
  Text: FilterText,
  Radio: FilterRadio,
  Checkbox: FilterCheckbox,
});

/**
 * Cells get no gap of their own sideways: their width leaves some room and space-between shares it
 * out. A last row of two cells in a layout of three columns therefore stands at both edges.
 */
const styles = StyleSheet.create({
  section: { marginHorizontal: spacing.screenPadding },
  title: { flexDirection: 'row', alignItems: 'center', marginTop: 16, marginBottom: 14 },
  titleIcon: { marginRight: 6 },
  options: { flexWrap: 'wrap', justifyContent: 'space-between' },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 12,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 32,
  },
  icon: { marginRight: 6 },
  text: { fontSize: 16, lineHeight: 20 },
  chosenText: { fontFamily: fonts.bold },
  mark: { marginRight: 8 },
  radio: { width: 20, height: 20, marginRight: 8 },
});
