/*
 * Shows the chosen country in a box and, while open, lays the list of supported countries over it.
 * Whether the list is open is state of this component; which country is chosen belongs to the
 * parent, which passes value and hears of a choice through onChange. A press on the row, the back
 * button, a choice, the loss of focus and the parent's handle all end in the same open and close,
 * which report through onFocus and onBlur.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hasLeft } from '@/ui/fields/keepFocus';
import { ChevronIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';
import { useBackPress } from '@/ui/useBackPress';
import { findCountry, SUPPORTED_COUNTRIES, type SupportedCountry } from './countries';

export type CountrySelectorHandle = {
  /** Opens the list. */
  focus(): void;
  /**
   * Closes the list. On a closed one it does nothing, and onBlur isn't called.
   */
  blur(): void;
};

type CountrySelectorProps = {
  /** Empty counts as the first country. */
  value: string;
  onChange: (country: SupportedCountry) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  ref?: Ref<CountrySelectorHandle>;
};

/** The country of a phone number. Its list opens over the box. */
export function CountrySelector({ value, onChange, onFocus, onBlur, ref }: CountrySelectorProps) {
  const { type, textFieldBackgroundColor, borderColor } = useTheme();
  const [isOpen, setOpen] = useState(false);
  const row = useRef<View>(null);
  const selected = findCountry(value);

  const open = () => {
    setOpen(true);
    onFocus?.();
  };
  const close = () => {
    // The parent may call blur() at any time, for example after a tap beside the fields. onBlur
    // should follow only an opening.
    if (!isOpen) return;
    setOpen(false);
    onBlur?.();
  };
  // Else the keyboard's place on the page would go with the list.
  const closeAndStay = () => {
    row.current?.focus();
    close();
  };
  // There is no dependency list, so the handle is renewed with each render and its blur sees the
  // current isOpen.
  useImperativeHandle(ref, () => ({ focus: open, blur: close }));

  // Outside the light theme the border takes the colour of the box: it can't be seen, but still
  // takes up its point.
  const restingBorder = type === 'light' ? borderColor : textFieldBackgroundColor;
  return (
    <View onBlur={(event) => hasLeft(event) && close()} style={styles.place}>
      <View
        accessibilityRole="list"
        accessibilityLabel="Country Selector"
        style={[
          styles.box,
          { backgroundColor: textFieldBackgroundColor, borderColor: restingBorder },
        ]}
      >
        <Caption />
        {/* A menu item may not stand in a list by itself. */}
        <View role="listitem">
          <View role="menubar">
            <CountryRow ref={row} country={selected} isSelected onPress={isOpen ? close : open} />
          </View>
        </View>
      </View>
      {isOpen && (
        <Menu close={closeAndStay}>
          {SUPPORTED_COUNTRIES.map((country) => (
            <CountryRow
              key={country.value}
              country={country}
              onPress={() => {
                // The parent hears of the choice first, then of the closing: onChange runs before
                // onBlur.
                onChange(country);
                closeAndStay();
              }}
            />
          ))}
        </Menu>
      )}
    </View>
  );
}

/**
 * Covers the box and therefore repeats its caption. It is mounted only while the list is open, so
 * its back handler lives just as long.
 */
function Menu({ close, children }: { close: () => void; children: ReactNode }) {
  const { tileAction, borderBlue } = useTheme();
  useBackPress(() => {
    close();
    return true;
  });
  return (
    <View
      accessibilityRole="menu"
      accessibilityLabel="Country selection menu"
      style={[styles.menu, { backgroundColor: tileAction, borderColor: borderBlue }]}
    >
      <Caption />
      {children}
    </View>
  );
}

const Caption = () => (
  <InfoText aria-hidden numberOfLines={1} color="placeholderColor" style={styles.caption}>
    Country
  </InfoText>
);

type CountryRowProps = {
  country: SupportedCountry;
  isSelected?: boolean;
  onPress: () => void;
  ref?: Ref<View>;
};

/**
 * Serves as the row in the box and as an entry of the list. Only the box passes isSelected, so the
 * chevron appears there and not beside the chosen country in the list.
 */
function CountryRow({ country, isSelected, onPress, ref }: CountryRowProps) {
  const { value, label, icon: Flag } = country;
  return (
    <Touchable
      ref={ref}
      accessibilityRole="menuitem"
      accessibilityLabel={`Select ${label}`}
      accessibilityState={{ selected: isSelected }}
      hitSlop={10}
      onPress={onPress}
      style={styles.row}
    >
      <Flag />
      <Label style={styles.value}>{value}</Label>
      {isSelected && <ChevronIcon width={10} height={6} />}
    </Touchable>
  );
}

/** As in all fields. */
const CAPTION = 24;

/**
 * The sizes depend on each other. The box is 64 high: caption 24, row 38 and two borders of 1. Its
 * content starts 2 points in, after the padding of place and its own border; the menu starts at 0
 * with a border of 2, so its rows line up with the box.
 */
const styles = StyleSheet.create({
  // Above the field beside it and what stands below.
  place: { zIndex: 1, padding: 1 },
  box: { height: 64, paddingTop: CAPTION, borderWidth: 1, borderRadius: 12 },
  menu: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingTop: CAPTION,
    borderWidth: 2,
    borderRadius: 12,
  },
  caption: { position: 'absolute', top: 9, left: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 38, paddingHorizontal: 12 },
  value: { lineHeight: 20 },
});
