import { StyleSheet, View, type ViewProps } from 'react-native';
import { formatCurrency, type Money } from '@/core/money';
import type { Location } from '@/domain/entities';
import { useLocationProximity } from '@/domain/position/proximityHooks';
import { useDirections } from '@/locations/tiles/useDirections';
import { ClockIcon, DirectionsIcon, PinIcon, StoreIcon, WarningTriangle2 } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';
import { MenuHeaderButton, MenuHeaderButtons, MenuHeaderContent } from './menuHeaderRows';

type OrderLocationInfoProps = ViewProps & {
  location?: Location;
  showDirections?: boolean;
  isDelivery: boolean;
  pickupLabel?: string;
  onPressTime?: () => void;
  deliveryAddress?: string;
  /** The member seems to be somewhere else. */
  addressRequiresAttention?: boolean;
  onPressDeliveryLocation?: () => void;
  deliveryLabel?: string;
  deliveryCharge?: Money | number;
};

/** Where an order is made, and when it is picked up or where it goes. */
export function OrderLocationInfo({
  location,
  showDirections,
  isDelivery,
  pickupLabel,
  onPressTime,
  deliveryAddress,
  addressRequiresAttention,
  onPressDeliveryLocation,
  deliveryLabel,
  deliveryCharge,
  ...view
}: OrderLocationInfoProps) {
  const charge = deliveryCharge ? ` • ${formatCurrency(deliveryCharge)} Delivery` : '';
  return (
    <MenuHeaderButtons {...view}>
      <MenuHeaderButton icon={StoreIcon}>
        <MenuHeaderContent heading={location?.name} detail={location?.address} />
        {showDirections && location && <DirectionsButton location={location} />}
      </MenuHeaderButton>
      {isDelivery ? (
        <>
          <MenuHeaderButton icon={PinIcon} onPress={onPressDeliveryLocation} style={styles.next}>
            <MenuHeaderContent
              heading="Delivery Location"
              detail={deliveryAddress || 'Set your location'}
            />
          </MenuHeaderButton>
          {addressRequiresAttention && <DistanceWarning />}
          {deliveryLabel ? (
            <MenuHeaderButton icon={ClockIcon} style={styles.next}>
              <MenuHeaderContent heading="Delivery Time" detail={deliveryLabel + charge} />
            </MenuHeaderButton>
          ) : null}
        </>
      ) : (
        <MenuHeaderButton icon={ClockIcon} onPress={onPressTime} style={styles.next}>
          <MenuHeaderContent heading="Order pickup" detail={pickupLabel} />
        </MenuHeaderButton>
      )}
    </MenuHeaderButtons>
  );
}

function DirectionsButton({ location }: { location: Location }) {
  const theme = useTheme();
  const proximity = useLocationProximity(location);
  const directToLocation = useDirections();
  const borderColor = theme.type === 'light' ? theme.borderColor : theme.textFieldBackgroundColor;
  return (
    <Touchable
      testID="directionsButton"
      accessibilityRole="button"
      accessibilityLabel="Directions"
      onPress={() => directToLocation(location)}
      style={[styles.directions, { backgroundColor: theme.tileAccent, borderColor }]}
    >
      <DirectionsIcon distance={proximity?.value} height={18} fill={theme.fontColor} />
    </Touchable>
  );
}

function DistanceWarning() {
  const { red, white } = useTheme();
  return (
    <View style={[styles.warning, { backgroundColor: red }]}>
      <WarningTriangle2 fill={white} />
      <InfoText color={white} style={styles.warningText}>
        This looks far from you, please verify address
      </InfoText>
    </View>
  );
}

const styles = StyleSheet.create({
  next: { marginTop: 28 },
  directions: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 1,
  },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 8,
    marginHorizontal: spacing.screenPadding,
    padding: 10,
    borderRadius: 8,
  },
  warningText: { flex: 1, marginLeft: 4, lineHeight: 18 },
});
