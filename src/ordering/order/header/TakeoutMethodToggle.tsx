import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Label, SubText } from '@/ui/typography';
import { useCurrentOrder } from '../CurrentOrderProvider';
import { useModeChoice } from './useModeChoice';

/** Pickup or delivery. */
export function TakeoutMethodToggle() {
  const { order } = useCurrentOrder();
  const { onSelectPickup, onSelectDelivery } = useModeChoice(order);
  const { isDelivery, requestedPickupDate, timeEstimation, deliveryAvailable } = order;
  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      <ToggleButton
        label="Pickup"
        active={!isDelivery}
        info={requestedPickupDate ? 'Scheduled' : `ASAP • ${timeEstimation} min`}
        onPress={onSelectPickup}
      />
      <ToggleButton
        label="Delivery"
        active={isDelivery}
        disabled={!deliveryAvailable}
        info={deliveryAvailable ? (order.deliveryEtaLabel ?? 'Set your location') : 'Not available'}
        onPress={onSelectDelivery}
      />
    </View>
  );
}

type ToggleButtonProps = {
  label: string;
  info?: string;
  active: boolean;
  /** Only dims the label: a press tells the member why it can't be chosen. */
  disabled?: boolean;
  onPress: () => void;
};

export function ToggleButton({ label, info, active, disabled, onPress }: ToggleButtonProps) {
  const theme = useTheme();
  const color = active ? theme.white : theme.fontColor;
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={active}
      onPress={onPress}
      style={[styles.button, { backgroundColor: active ? theme.borderBlue : theme.tileAction }]}
    >
      <Label color={color} opacity={disabled ? 0.6 : 1} style={styles.label}>
        {label}
      </Label>
      {info ? (
        <SubText center color={color} opacity={0.6} style={styles.info}>
          {info}
        </SubText>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: spacing.screenPadding,
    marginTop: spacing.screenPadding,
    marginBottom: 6,
    marginHorizontal: spacing.screenPadding,
  },
  button: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: spacing.screenPadding,
    borderRadius: 8,
  },
  label: { fontFamily: fonts.bold },
  info: { marginTop: 6 },
});
