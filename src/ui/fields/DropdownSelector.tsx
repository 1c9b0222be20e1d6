import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { CaretDownIcon } from '../icons';
import { Seperator } from '../layout/separators';
import { Touchable } from '../Touchable';
import { fonts, useTheme } from '../theme';
import { InfoText, Label } from '../typography';
import { useBackPress } from '../useBackPress';
import type { FieldHandle } from './FormTextField';
import { hasLeft } from './keepFocus';

/** A rule between two groups of options. */
export const DROPDOWN_SEPERATOR = { isSeperator: true } as const;

type OptionLook = {
  label: string;
  /** Before the label. */
  icon?: ReactNode;
  /** After the label, fainter. */
  info?: string;
};

type DropdownSelectorProps<Option extends OptionLook> = {
  /** Entries that are neither an option nor the rule are skipped. */
  options: readonly (Option | typeof DROPDOWN_SEPERATOR | null | undefined | false)[];
  /** Shown even when it is no longer among the options. */
  value?: Option;
  onChange: (option: Option) => void;
  label?: string;
  placeholder?: string;
  /** For screen readers. */
  accessibilityHint?: string;
  /** Called whenever the list opens. */
  onFocus?: () => void;
  /** Called after a choice. */
  onSubmitEditing?: () => void;
  disabled?: boolean;
  /** Chooses the first option by itself, once, as soon as there is one and nothing is chosen. */
  autoSelectFirstOption?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Opens and closes the list. */
  ref?: Ref<FieldHandle>;
};

/** A form's field whose value is chosen from a short list, which opens inside it. */
export function DropdownSelector<Option extends OptionLook>({
  options,
  value,
  onChange,
  label,
  placeholder,
  accessibilityHint = 'Select to open list of options',
  onFocus,
  onSubmitEditing,
  disabled,
  autoSelectFirstOption,
  style,
  ref,
}: DropdownSelectorProps<Option>) {
  const theme = useTheme();
  const [isOpen, setOpen] = useState(false);
  const header = useRef<View>(null);

  const open = () => {
    onFocus?.();
    header.current?.focus();
    setOpen(true);
  };
  const close = () => setOpen(false);
  useImperativeHandle(ref, () => ({ focus: open, blur: close }));

  const hasChosen = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only new options bring a first one.
  useEffect(() => {
    const first = options.find(isOption);
    if (!first || value || !autoSelectFirstOption || hasChosen.current) return;
    hasChosen.current = true;
    onChange(first as Option);
  }, [options]);

  const choose = (option: Option) => {
    onChange(option);
    header.current?.focus();
    close();
    onSubmitEditing?.();
  };

  return (
    <View
      onBlur={(event) => hasLeft(event) && close()}
      style={[
        styles.box,
        { backgroundColor: theme.textFieldBackgroundColor, borderColor: theme.borderColor },
        theme.type === 'light' && styles.outlined,
        isOpen && [styles.open, { borderColor: theme.borderBlue }],
        style,
      ]}
    >
      <Pressable
        ref={header}
        accessibilityRole="button"
        // With a label the texts inside say it all, also while the list is open.
        accessibilityLabel={label ? undefined : (value?.label ?? placeholder)}
        accessibilityHint={accessibilityHint}
        aria-expanded={isOpen}
        disabled={disabled}
        // A press anywhere beside the open list closes it.
        hitSlop={isOpen ? 10_000 : 0}
        onPress={isOpen ? close : open}
        style={!isOpen && [styles.closed, !label && styles.unlabelled]}
      >
        {label && <InfoText style={styles.label}>{label}</InfoText>}
        {!isOpen && value && <OptionContent {...value} style={styles.value} />}
        {!isOpen && !value && placeholder && (
          <Label color="placeholderColor" style={styles.label}>
            {placeholder}
          </Label>
        )}
        <View style={[styles.caret, isOpen && styles.openCaret]}>
          <CaretDownIcon fill={theme.fontColor} />
        </View>
      </Pressable>
      {isOpen && (
        <OptionList close={close}>
          {options.map((entry, index) => {
            // biome-ignore lint/suspicious/noArrayIndexKey: rules and options of one name have no other.
            if (isRule(entry)) return <Seperator key={index} />;
            if (!isOption(entry)) return null;
            return (
              <DropdownOption
                // biome-ignore lint/suspicious/noArrayIndexKey: as above.
                key={index}
                option={entry}
                onPress={() => choose(entry as Option)}
                style={!label && styles.tall}
              />
            );
          })}
        </OptionList>
      )}
    </View>
  );
}

const isRule = (entry: unknown) => hasField(entry, 'isSeperator');
const isOption = (entry: unknown): entry is OptionLook =>
  hasField(entry, 'label') && !isRule(entry);
const hasField = (entry: unknown, name: string) =>
  typeof entry === 'object' && entry !== null && name in entry;

function OptionList({ close, children }: { close: () => void; children: ReactNode }) {
  useBackPress(() => {
    close();
    return true;
  });
  return (
    <View style={styles.list}>
      <ScrollView
        style={styles.scroller}
        alwaysBounceVertical={false}
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
    </View>
  );
}

type DropdownOptionProps = {
  option: OptionLook;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

const DropdownOption = ({ option, onPress, style }: DropdownOptionProps) => (
  <Touchable testID="dropdownOption" accessibilityRole="button" onPress={onPress}>
    <OptionContent {...option} style={style} />
  </Touchable>
);

const OptionContent = ({
  icon,
  label,
  info,
  style,
}: OptionLook & { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.option, style]}>
    {icon && <View style={styles.icon}>{icon}</View>}
    <Label style={styles.optionLabel}>
      {label}
      {info && (
        <Label color="placeholderColor" style={styles.info}>
          {`  ${info}`}
        </Label>
      )}
    </Label>
  </View>
);

const styles = StyleSheet.create({
  box: { width: '100%', minHeight: 72, borderRadius: 12 },
  outlined: { borderWidth: 1 },
  open: { zIndex: 1, borderWidth: 2 },
  closed: { flexGrow: 1, minHeight: 70, borderRadius: 11 },
  unlabelled: { justifyContent: 'center', paddingBottom: 8 },
  label: { marginTop: 12, marginLeft: 16, marginRight: 40 },
  caret: { position: 'absolute', top: 32, right: 24 },
  openCaret: { top: 31, right: 21 },
  list: { width: '100%', minHeight: 64, paddingBottom: 8 },
  scroller: { maxHeight: 400 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 18,
    paddingHorizontal: 16,
    paddingBottom: 10,
  },
  tall: { minHeight: 64 },
  value: { paddingTop: 12, paddingRight: 12, paddingBottom: 8 },
  icon: { marginRight: 16 },
  optionLabel: { flexShrink: 1 },
  info: { fontFamily: fonts.medium },
});
