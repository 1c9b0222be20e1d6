import { type Ref, type RefObject, useImperativeHandle, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { device } from '@/platform/system/device';
import { Spinner } from '@/ui/feedback/Spinner';
import { CurrencyFormField } from '@/ui/fields/CurrencyField';
import { parseCurrencyInput } from '@/ui/fields/currencyInput';
import type { FieldHandle } from '@/ui/fields/FormTextField';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';
import { CustomOptionText, OptionButton, OptionButtonRow, OptionButtonText } from './optionButtons';
import {
  FixedGratuity,
  ServiceChargeField,
  ServiceChargeRow,
  useServiceChargeLock,
} from './serviceChargeParts';
import { type TipOccasion, tipSubtitle, tipTitle } from './tipTexts';
import { type TipChoiceProps, useTipChoice } from './useTipChoice';

export type TipSelectorHandle = { focusTipField(): void; showAutoGratReminder(): void };

type TipSelectorProps = TipChoiceProps &
  TipOccasion & {
    /** The smallest tip above nothing. */
    minTipAmount: number;
    toggleServiceCharge?: (displayCharge: boolean) => void;
    onChangeServiceCharge?: (amount: number) => void;
    hideAutoGratuityLabel?: boolean;
    /** The bill comes from the register, and so does its gratuity. */
    isIntegratedLocation?: boolean;
    loading?: boolean;
    setCanShowContinueButton?: (canShow: boolean) => void;
    autoScrollRef?: RefObject<ScrollView | null>;
    ref?: Ref<TipSelectorHandle>;
  };

const ANDROID_KEYBOARD_TIME = 400;

/** The tip, and the service charge beside it. The page gives it its margins. */
export function TipSelector({ ref, ...props }: TipSelectorProps) {
  const { autoGratuity, autoGratuityConfig: config, hideAutoGratuityLabel } = props;
  const { tipAmount = 0, minTipAmount, isTippingDisabled, isIntegratedLocation } = props;
  const tip = useTipChoice(props);
  const tipField = useRef<FieldHandle>(null);
  const chargeField = useRef<FieldHandle>(null);
  const [isReminded, setReminded] = useState(false);
  const lock = useServiceChargeLock(config, () => setCharge(0));

  useImperativeHandle(ref, () => ({
    focusTipField: () => tipField.current?.focus(),
    showAutoGratReminder() {
      setReminded(true);
      chargeField.current?.focus();
    },
  }));

  function setCharge(amount: number) {
    props.onChangeServiceCharge?.(amount);
    tip.applyDefault();
  }

  function typeCustomTip() {
    tip.chooseCustom();
    if (device.platformName === 'android' && !tip.isFocused) {
      // The page's button would jump about while the keyboard rises.
      props.setCanShowContinueButton?.(false);
      setTimeout(() => props.setCanShowContinueButton?.(true), ANDROID_KEYBOARD_TIME);
    }
    tipField.current?.focus();
  }

  if (props.loading) return <TipSpinner />;

  const charge = autoGratuity?.amount.value ?? 0;
  const lacksCharge = isReminded && charge === 0;
  const isChargeTooLarge = charge > props.billAmount && charge > 0 && !props.isDelivery;
  const isTipTooSmall = tipAmount > 0 && tipAmount < minTipAmount;
  return (
    <View style={styles.selector}>
      {autoGratuity && !config && !hideAutoGratuityLabel && <FixedGratuity charge={autoGratuity} />}
      {!(isIntegratedLocation && isTippingDisabled) && (
        <View style={styles.lines}>
          <Heading>{tipTitle(props)}</Heading>
          {(!autoGratuity || hideAutoGratuityLabel) && (
            <InfoText color="secondaryTextColor" style={styles.line}>
              {tipSubtitle(props)}
            </InfoText>
          )}
        </View>
      )}
      {autoGratuity && config?.enabled && (
        <ServiceChargeRow
          charge={autoGratuity}
          config={config}
          onToggle={props.toggleServiceCharge}
        />
      )}
      <View>
        <View style={styles.fields}>
          {autoGratuity?.displayCharge && config && (
            <ServiceChargeField
              {...(isIntegratedLocation ? { editable: false } : lock)}
              ref={chargeField}
              amount={charge}
              onChange={setCharge}
              invalid={lacksCharge || isChargeTooLarge}
              onFocus={props.onFocus}
              autoScrollRef={props.autoScrollRef}
            />
          )}
          {!isTippingDisabled && (
            <CurrencyFormField
              {...tip.fieldEvents}
              ref={tipField}
              testID="TipField"
              label={autoGratuity ? 'Additional Tip' : 'Tip'}
              placeholder="$0.00"
              returnKeyType="done"
              value={parseCurrencyInput(tipAmount)}
              onChangeValue={({ value }) => tip.setTip(value ?? 0)}
              invalid={isTipTooSmall}
              autoScrollRef={props.autoScrollRef}
              containerStyle={styles.field}
            />
          )}
        </View>
        {lacksCharge && <ErrorLine text="Please enter the service charge amount" />}
        {isTipTooSmall && <ErrorLine text={`A tip should be at least $${minTipAmount}`} />}
        {isChargeTooLarge && <ErrorLine text="Service charge can not be more than bill amount." />}
        {!isTippingDisabled && (
          <OptionButtonRow>
            {props.presets.map((preset, index) => (
              <OptionButton
                // biome-ignore lint/suspicious/noArrayIndexKey: a restaurant may list a preset twice.
                key={index}
                testID={`TipOptionNumber${index + 1}`}
                accessibilityLabel={`Select ${preset.label} tip`}
                active={tip.isSelected(preset)}
                onPress={() => tip.choosePreset(preset)}
              >
                <OptionButtonText active={tip.isSelected(preset)}>{preset.label}</OptionButtonText>
              </OptionButton>
            ))}
            <OptionButton testID="TipOptionCustom" active={tip.isCustom} onPress={typeCustomTip}>
              <CustomOptionText active={tip.isCustom}>Custom</CustomOptionText>
            </OptionButton>
          </OptionButtonRow>
        )}
      </View>
    </View>
  );
}

/** Stands for the tip while the bill is read anew. */
export function TipSpinner() {
  const { fontColor } = useTheme();
  return (
    <View style={styles.spinner}>
      <Spinner type="Bounce" size={50} color={fontColor} />
    </View>
  );
}

const ErrorLine = ({ text }: { text: string }) => (
  <InfoText role="alert" color="red" mt={8} style={styles.line}>
    {text}
  </InfoText>
);

const styles = StyleSheet.create({
  selector: { gap: spacing.small },
  lines: { gap: spacing.tiny },
  line: { lineHeight: 18 },
  fields: { flexDirection: 'row', gap: 8 },
  field: { flex: 1 },
  spinner: { alignItems: 'center', paddingVertical: '20%' },
});
