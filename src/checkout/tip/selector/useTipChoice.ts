import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useUnmountCallback } from '@/core/hooks/useUnmountCallback';
import type { TipPreset } from '../tipPresets';
import { presetShare, tipShare } from './tipTexts';

/** Amounts are dollars. */
export type TipChoiceProps = {
  presets: TipPreset[];
  /** Absent: not set yet. */
  tipAmount?: number;
  /** Where the tip was chosen as a percentage. */
  tipShare?: number;
  /** Gets no tip when the page's own proposal is taken back. */
  onChangeText: (tip?: number, share?: number) => void;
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
    if (!isTippingDisabled) onChangeText(defaultPreset.value, defaultPreset.share);
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: each drawing brings new presets.
  useEffect(applyDefault, [defaultPreset?.value]);
  // Else it would pass for the member's choice when the page comes back, for another bill perhaps.
  useUnmountCallback(() => {
    if (isUntouched.current && !isTippingDisabled) onChangeText();
  });

  function setTip(tip: number, share?: number) {
    isUntouched.current = false;
    if (!isTippingDisabled) onChangeText(tip, share);
  }

  function setTyping(isTyping: boolean) {
    setFocused(isTyping);
    setCustomChosen(isTyping);
  }

  const isTip = ({ share, value }: TipPreset) =>
    props.tipShare === undefined ? value === tipAmount : share === props.tipShare;
  const isPreset = presets.some(isTip);
  const isCustom = (isFocused && tipAmount === 0) || !isPreset || isCustomChosen;
  return {
    isFocused,
    isCustom,
    isSelected: (preset: TipPreset) => isTip(preset) && !isCustom,
    applyDefault,
    setTip,
    chooseCustom: () => setTyping(true),

    choosePreset(preset: TipPreset) {
      setTyping(false);
      logPreset(preset);
      Keyboard.dismiss();
      setTip(preset.value, preset.share);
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
