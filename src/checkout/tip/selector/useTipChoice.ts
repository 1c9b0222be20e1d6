import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import type { TipPreset } from '../tipPresets';
import { presetShare, tipShare } from './tipTexts';

/** Amounts are dollars. */
export type TipChoiceProps = {
  presets: TipPreset[];
  /** Absent: not set yet. */
  tipAmount?: number;
  onChangeText: (tip: number) => void;
  /** What tips are measured against in events, and the most that a service charge can be. */
  billAmount: number;
  isTippingDisabled?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
};

/** The tip follows the default preset until the member has chosen one, by a button or the field. */
export function useTipChoice(props: TipChoiceProps) {
  const { presets, tipAmount, onChangeText, billAmount, isTippingDisabled } = props;
  const { log } = useTracking();
  const [isFocused, setFocused] = useState(false);
  const [isCustomChosen, setCustomChosen] = useState(false);
  const isUntouched = useRef(tipAmount === undefined);

  const logPreset = (preset: TipPreset) =>
    log('click_tip_percentage', { tip_percent_value: presetShare(preset, billAmount) });

  const defaultPreset = presets.find((preset) => preset.default);
  function applyDefault() {
    if (!defaultPreset?.value || !isUntouched.current) return;
    logPreset(defaultPreset);
    if (!isTippingDisabled) onChangeText(defaultPreset.value);
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: each drawing brings new presets.
  useEffect(applyDefault, [defaultPreset?.value]);

  function setTip(tip: number) {
    isUntouched.current = false;
    if (!isTippingDisabled) onChangeText(tip);
  }

  function setTyping(isTyping: boolean) {
    setFocused(isTyping);
    setCustomChosen(isTyping);
  }

  const isPreset = presets.some(({ value }) => value === tipAmount);
  const isCustom = (isFocused && tipAmount === 0) || !isPreset || isCustomChosen;
  return {
    isFocused,
    isCustom,
    isSelected: ({ value }: TipPreset) => value === tipAmount && !isCustom,
    applyDefault,
    setTip,
    chooseCustom: () => setTyping(true),

    choosePreset(preset: TipPreset) {
      setTyping(false);
      logPreset(preset);
      Keyboard.dismiss();
      setTip(preset.value);
    },

    fieldEvents: {
      onPress() {
        if (isPreset) setTip(0);
      },
      onFocus() {
        setFocused(true);
        props.onFocus?.();
      },
      onBlur() {
        if (!isFocused) return;
        log('edit_tip_amount', { tip_percent_value: tipShare(tipAmount ?? 0, billAmount) });
        setTyping(false);
        props.onBlur?.();
      },
    },
  };
}
