import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, type TextInput as TextInputView, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { fonts, SCREEN_WIDTH, spacing, useTheme } from '../theme';
import { BaseText } from '../typography';
import { TextInput } from './TextInput';

export type OTPInputHandle = {
  focus(): void;
  /** Empties the cells. `onTextChange` isn't called. */
  clear(): void;
};

type AppOTPInputProps = {
  numberOfDigits?: number;
  autoFocus?: boolean;
  /** Of all cells but the one that is typed in. */
  otpBorder: string;
  /** Of the caret. */
  focusColor?: string;
  /** How long the caret takes to go and come back. */
  focusStickBlinkingDuration?: number;
  invalid?: boolean;
  onTextChange?: (code: string) => void;
  onFilled?: (code: string) => void;
  ref?: Ref<OTPInputHandle>;
};

/** A code that was sent to the member, a cell for each digit. */
export function AppOTPInput({
  numberOfDigits = 6,
  autoFocus = true,
  otpBorder,
  focusColor,
  focusStickBlinkingDuration = 1000,
  invalid,
  onTextChange,
  onFilled,
  ref,
}: AppOTPInputProps) {
  const { borderBlue, textFieldBackgroundColor, fontColor } = useTheme();
  const [code, setCode] = useState('');
  const [isFocused, setFocused] = useState(false);
  const input = useRef<TextInputView>(null);
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    clear: () => setCode(''),
  }));

  const change = (text: string) => {
    const digits = text.replace(/\D/g, '').slice(0, numberOfDigits);
    if (digits === code) return;
    setCode(digits);
    onTextChange?.(digits);
    if (digits.length === numberOfDigits) onFilled?.(digits);
  };

  return (
    <View>
      <View aria-hidden style={styles.cells}>
        {Array.from({ length: numberOfDigits }, (_, place) => {
          const isNext = isFocused && place === Math.min(code.length, numberOfDigits - 1);
          return (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a cell is known by its place.
              key={place}
              style={[
                styles.cell,
                {
                  borderColor: isNext ? borderBlue : otpBorder,
                  backgroundColor: textFieldBackgroundColor,
                },
              ]}
            >
              {isNext && !code[place] ? (
                <Caret color={focusColor ?? borderBlue} duration={focusStickBlinkingDuration} />
              ) : (
                <BaseText style={[styles.digit, { color: fontColor }]}>{code[place]}</BaseText>
              )}
            </View>
          );
        })}
      </View>
      <TextInput
        ref={input}
        accessibilityLabel={`Code, ${numberOfDigits} digits`}
        aria-invalid={invalid}
        value={code}
        onChangeText={change}
        autoFocus={autoFocus}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        // The keyboard offers the code of the text message that has just come in.
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        keyboardType="number-pad"
        inputMode="numeric"
        caretHidden
        style={styles.input}
      />
    </View>
  );
}

function Caret({ color, duration }: { color: string; duration: number }) {
  const isStill = useReducedMotion();
  const motion = {
    animationName: blink,
    animationDuration: duration,
    animationIterationCount: 'infinite',
  } as const;
  return <Animated.View style={[styles.caret, { backgroundColor: color }, !isStill && motion]} />;
}

const blink = { '0%': { opacity: 1 }, '50%': { opacity: 0 }, '100%': { opacity: 1 } };

const GAP = 16;
/** Six of them fill a phone's width. Wider screens leave room beside them. */
const CELL = (Math.min(SCREEN_WIDTH, 480) - 2 * spacing.screenPadding - 5 * GAP) / 6;

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', gap: GAP },
  cell: {
    width: CELL,
    aspectRatio: 0.7,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 0.12 * CELL,
    borderWidth: 2,
    borderRadius: 10,
  },
  digit: { fontFamily: fonts.bold, fontSize: 24, lineHeight: 28 },
  caret: { width: 2, height: 28, borderRadius: 1 },
  // Lies over the cells, so that a long press offers to paste. iOS ignores touches on what is fainter.
  input: {
    ...StyleSheet.absoluteFill,
    opacity: 0.02,
    color: 'transparent',
    // A press beyond the tiny text puts the caret behind it.
    fontSize: 1,
    // The cell shows the focus.
    ...Platform.select({ web: { outlineStyle: 'none' } as object }),
  },
});
