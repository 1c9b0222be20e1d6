import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hasReservationSupport } from '@/domain/catalog/reservationSupport';
import type { Brand, Location } from '@/domain/entities';
import { useLocationOpenStatus } from '@/domain/hours/openNow';
import { useLocationProximity } from '@/domain/position/proximityHooks';
import { getBrand, getBrandGroup } from '@/domain/storeHooks';
import { BasketIcon } from '@/ui/icons/food';
import { PercentageBubbleIcon } from '@/ui/icons/money';
import { DirectionsIcon } from '@/ui/icons/places';
import { CalendarIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { Bold, InfoText } from '@/ui/typography';
import { BrandButton } from '../BrandButton';
import { FirstVisitOfferTileHeader, PromotedRewardOuter } from '../FirstVisitOfferTile';
import { LocationMetadata } from '../LocationMetadata';
import { TagsList } from '../TagsList';
import { useBrandActions } from '../useBrandActions';
import { useDirections } from '../useDirections';
import { ExploreTileButton } from './ExploreTileButton';
import { type RewardDay, useTileReward } from './useTileReward';

type ExploreLocationTileProps = RewardDay & {
  location: Location;
  /** In place of booking, ordering and directions. */
  actions?: ReactNode;
  onPress: (location: Location) => void;
  style?: StyleProp<ViewStyle>;
};

/** A restaurant as it lies over the map: its reward, its facts, and what can be done there. */
export const ExploreLocationTile = memo(function ExploreLocationTile({
  location,
  actions,
  onPress,
  style,
  ...day
}: ExploreLocationTileProps) {
  const { tileColor } = useTheme();
  const brand = getBrand(location.brandSlug);
  const openStatus = useLocationOpenStatus(location.id);
  if (!brand) return null;
  const tags = [...location.tags, ...brand.tags];

  return (
    <View testID="exploreTile" style={[styles.tile, { backgroundColor: tileColor }, style]}>
      <Touchable accessibilityRole="button" onPress={() => onPress(location)} style={styles.facts}>
        <RewardLine location={location} {...day} />
        <View style={styles.body}>
          <BrandButton
            brand={brand}
            title={location.name}
            description={
              tags.some(({ featured }) => featured) && (
                <TagsList tags={tags} defaultColor="#A6A4AA" />
              )
            }
            info={<LocationMetadata location={location} openStatus={openStatus} />}
          />
        </View>
      </Touchable>
      <View style={styles.actions}>{actions ?? <Actions location={location} brand={brand} />}</View>
    </View>
  );
});

function RewardLine({ location, ...day }: RewardDay & { location: Location }) {
  const { tileAccent } = useTheme();
  const { offer, creditBack } = useTileReward(location, day);
  if (offer !== undefined) {
    const label = (
      <InfoText color="black">
        <Bold color="black">Offer:</Bold> {offer}
      </InfoText>
    );
    return <FirstVisitOfferTileHeader label={label} />;
  }
  if (!creditBack) return null;
  return (
    <PromotedRewardOuter color={tileAccent}>
      <PercentageBubbleIcon width={16} height={16} />
      <InfoText>{creditBack}</InfoText>
    </PromotedRewardOuter>
  );
}

function Actions({ location, brand }: { location: Location; brand: Brand }) {
  const { fontColor: fill } = useTheme();
  const group = getBrandGroup(location.groupId);
  const { openReservationModal, openOrderModal } = useBrandActions({ brand, group, location });
  const directToLocation = useDirections();
  const distance = useLocationProximity(location)?.value;
  const canBook = hasReservationSupport(location);
  const canOrder = location.integratedOrderingSupported;
  const isBeside = canBook || canOrder;

  return (
    <>
      {canBook && (
        <ExploreTileButton
          label={canOrder ? 'Book' : 'Book a table'}
          icon={<CalendarIcon width={14} height={16} fill={fill} />}
          onPress={() => openReservationModal()}
        />
      )}
      {canOrder && (
        <ExploreTileButton
          label="Order"
          icon={<BasketIcon height={SCREEN_WIDTH < 370 ? 12 : 16} fill={fill} />}
          onPress={openOrderModal}
        />
      )}
      <ExploreTileButton
        label={isBeside ? undefined : 'Directions'}
        accessibilityLabel="Directions"
        icon={<DirectionsIcon distance={distance} width={16} height={16} fill={fill} />}
        onPress={() => directToLocation(location)}
        style={isBeside && styles.square}
      />
    </>
  );
}

const RADIUS = 16;

const styles = StyleSheet.create({
  tile: { borderRadius: RADIUS, boxShadow: '0 2px 8px rgba(0, 0, 0, 0.22)' },
  facts: { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS, overflow: 'hidden' },
  body: { padding: spacing.small },
  actions: { flexDirection: 'row', gap: 8, padding: spacing.small, paddingTop: 0 },
  square: { flex: 0, flexBasis: 40, minWidth: 40 },
});
