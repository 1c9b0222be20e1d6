import { type Ref, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import type { AutoGratuity } from '@/payment/bill/paymentProvider';
import type { ServiceCharge } from '@/store/records/ticket';
import { CurrencyFormField } from '@/ui/fields/CurrencyField';
import { parseCurrencyInput } from '@/ui/fields/currencyInput';
import type { BasicFormFieldProps, FieldHandle } from '@/ui/fields/FormTextField';
import { Toggle } from '@/ui/fields/Toggle';
import { InfoIcon } from '@/ui/icons';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText, Label } from '@/ui/typography';
import { serviceChargeSentence } from './tipTexts';
import { useTapLock } from './useTapLock';

const UNLOCKING_TAPS = 8;

/** The app has worked the charge out of the typed amount. */
const isCalculated = (config?: AutoGratuity) =>
  Boolean(config?.calculate && (config.percent ?? 0) > 0);

/** A gratuity that the restaurant has put on the bill. */
export const FixedGratuity = ({ charge }: { charge: ServiceCharge }) => (
  <View style={styles.fixed}>
    <View style={styles.row}>
      <Heading style={styles.fill}>{charge.label || 'Auto Gratuity'}</Heading>
      <Heading>{formatCurrency(charge.amount)}</Heading>
    </View>
    <InfoText color="secondaryTextColor" style={styles.line}>
      {(charge.billCard && charge.disclaimer) ||
        'Gratuity & fees are charged to your payment card.'}
    </InfoText>
  </View>
);

type ServiceChargeRowProps = {
  charge: ServiceCharge;
  config: AutoGratuity;
  onToggle?: (displayCharge: boolean) => void;
};

/** Tells of the service charge in a typed amount, or asks whether there is one. */
export function ServiceChargeRow({ charge, config, onToggle }: ServiceChargeRowProps) {
  const { fontColor } = useTheme();
  const sentence = serviceChargeSentence(config);
  return (
    <>
      <View style={styles.row}>
        {config.optional ? (
          <Toggle
            testID="AutoGratToggle"
            accessibilityLabel={sentence}
            value={charge.displayCharge}
            onChange={onToggle}
          />
        ) : (
          <InfoIcon fill={fontColor} />
        )}
        <InfoText opacity={charge.displayCharge ? 1 : 0.3} style={[styles.fill, styles.line]}>
          {sentence}
        </InfoText>
      </View>
      {charge.displayCharge && !isCalculated(config) && (
        <Label style={styles.request}>Enter service charge amount from bill</Label>
      )}
    </>
  );
}

/** A calculated charge can be changed only after a burst of taps, which also clears it. */
export function useServiceChargeLock(config: AutoGratuity | undefined, clear: () => void) {
  const [isLocked, onLockTap, locked] = useTapLock(UNLOCKING_TAPS);
  const isCleared = useRef(false);
  return {
    editable: !isLocked || !isCalculated(config),
    onTouchStart() {
      onLockTap();
      if (!isCalculated(config) || locked.current || isCleared.current) return;
      isCleared.current = true;
      clear();
    },
  };
}

type ServiceChargeFieldProps = Pick<
  BasicFormFieldProps,
  'editable' | 'onTouchStart' | 'invalid' | 'onFocus' | 'autoScrollRef'
> & { amount: number; onChange: (amount: number) => void; ref: Ref<FieldHandle> };

export const ServiceChargeField = ({ amount, onChange, ...field }: ServiceChargeFieldProps) => (
  <CurrencyFormField
    {...field}
    testID="ServiceChargeField"
    label="Service Charge"
    placeholder="$0.00"
    returnKeyType="done"
    dimWhenDisabled={false}
    value={parseCurrencyInput(amount)}
    onChangeValue={({ value }) => onChange(value ?? 0)}
    containerStyle={styles.fill}
  />
);

const styles = StyleSheet.create({
  fixed: { gap: spacing.tiny, marginBottom: spacing.small },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  fill: { flex: 1 },
  line: { lineHeight: 18 },
  request: { fontFamily: fonts.bold },
});
