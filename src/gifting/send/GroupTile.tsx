import { type ComponentProps, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { formatCurrency } from '@/core/money';
import { isVynGroup } from '@/domain/catalog/isVynGroup';
import type { BrandGroup, Location, MemberOffer } from '@/domain/entities';
import { brandsLabel, locationsLabel } from '@/domain/labels';
import { useClosestProximity, useSortedLocations } from '@/domain/position/proximityHooks';
import { getCashBalance, getGroupLocations } from '@/domain/storeHooks';
import { BrandList } from '@/locations/tiles/BrandList';
import { ExpandingLocationsList } from '@/locations/tiles/ExpandingLocationsList';
import { openRestaurantPage } from '@/shell/openRestaurantPage';
import { Image } from '@/ui/Image';
import {
  ChevronRightIcon,
  LowBalanceIcon,
  MarketIcon,
  OfferIcon,
  PinIcon,
  StarIcon,
} from '@/ui/icons';
import { Seperator } from '@/ui/layout/separators';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { NotificationInner } from '@/ui/tiles/NotificationInner';
import { OfferDuration } from '@/ui/tiles/OfferDuration';
import { DarkGradient, Overlay } from '@/ui/tiles/pictureLayers';
import { BalanceContainer, BalanceText, InfoText, Label } from '@/ui/typography';
import { bonusRangeText, needsTopUp } from './groupRules';
import {
  Feature,
  LocationSeperator,
  logoBox,
  PictureName,
  pictureHeight,
  TileName,
} from './tileParts';

type GroupTileProps = ComponentProps<typeof Touchable> & {
  group: BrandGroup;
  /** Tells of the group's first offer, and counts it in the balance. */
  includeOffers?: boolean;
  /** A low balance may ask to be topped up. */
  showCreditNotification?: boolean;
  /** Where there are several. */
  showBrands?: boolean;
  alwaysShowBrands?: boolean;
  showExpander?: boolean;
  showLocations?: boolean;
  disableBrandButtons?: boolean;
};

/** A restaurant group, with what the member can spend there. */
export function GroupTile({
  group,
  includeOffers = true,
  showCreditNotification = true,
  showBrands = true,
  alwaysShowBrands = false,
  showExpander = true,
  showLocations = false,
  disableBrandButtons = false,
  style,
  ...touchable
}: GroupTileProps) {
  const { borderColor, tileColor } = useTheme();
  const cashBalance = getCashBalance();
  const offer = includeOffers && group.offersAvailable ? group.offers[0] : undefined;
  const balance = group.getConditionalBalance(includeOffers ? 1 : 0, false);

  const hasBrandButtons = !touchable.disabled && !disableBrandButtons;
  const brands = ((showBrands && group.brands.length > 1) || alwaysShowBrands) && (
    <View style={!hasBrandButtons && styles.untouchable}>
      <Seperator />
      <BrandList
        brands={group.brands}
        hideBorder
        showExpander={showExpander}
        onPress={
          hasBrandButtons
            ? ({ slug }) => openRestaurantPage({ groupId: group.id, brandId: slug })
            : undefined
        }
      />
    </View>
  );

  return (
    // A press anywhere is the card's. Only its upper part is a button to a screen reader, which
    // wouldn't reach the buttons inside a button.
    <Touchable
      testID="groupTile"
      activeOpacity={0.85}
      {...touchable}
      accessible={false}
      focusable={false}
      style={[styles.card, { borderColor, backgroundColor: tileColor }, style]}
    >
      <Touchable
        accessibilityRole="button"
        activeOpacity={0.85}
        disabled={touchable.disabled}
        onPress={touchable.onPress}
        style={styles.inside}
      >
        <GroupPicture group={group} />
        {offer && <OfferBanner {...offer} />}
        <TileName>{group.name}</TileName>
        <Seperator />
        <View style={styles.summary}>
          <Features group={group} />
          <BalanceContainer>
            <BalanceText offer={Boolean(offer)}>{formatCurrency(balance)}</BalanceText>
          </BalanceContainer>
        </View>
      </Touchable>
      {showCreditNotification && needsTopUp(group, cashBalance) && (
        <LowBalancePrompt group={group} />
      )}
      {brands}
      {showLocations && <GroupLocations group={group} disabled={touchable.disabled} />}
    </Touchable>
  );
}

type GroupProps = { group: BrandGroup };

const GroupPicture = ({ group }: GroupProps) => (
  <View style={styles.picture}>
    <Image source={group.header} style={StyleSheet.absoluteFill} />
    <Overlay>
      {!isVynGroup(group) && <DarkGradient />}
      {group.logo.dark ? (
        <Image source={group.logo.dark} contentFit="contain" style={styles.logo} />
      ) : (
        <PictureName testID="groupTileName" mh={32}>
          {group.name}
        </PictureName>
      )}
    </Overlay>
  </View>
);

function OfferBanner({ expiresAt, howToRedeem }: MemberOffer) {
  if (!expiresAt) return null;
  return (
    <View style={styles.offer}>
      <OfferIcon />
      <View style={styles.offerTexts}>
        <Label color="white" style={styles.bold}>
          Your promo credit expires <OfferDuration date={expiresAt} />
        </Label>
        <InfoText color="white" numberOfLines={2}>
          {howToRedeem || 'Visit and Pay with Savora to keep it!'}
        </InfoText>
      </View>
    </View>
  );
}

function Features({ group }: GroupProps) {
  const { brands, locationsLength } = group;
  const isVyn = isVynGroup(group);
  const proximity = useClosestProximity(
    brands.length === 1 && !isVyn ? brands[0]?.locations : null,
  );
  return (
    <View style={styles.features}>
      {proximity && (
        <Feature
          icon={<PinIcon height={14} width={14} fill={colors.yellow} />}
          label={proximity.label}
        />
      )}
      {brands.length > 1 && <Feature icon={<StarIcon />} label={brandsLabel(brands.length)} />}
      <Feature icon={<MarketIcon />} label={locationsLabel(locationsLength)} />
      {isVyn && <Feature icon={<StarIcon />} label="Best of New Zealand" />}
    </View>
  );
}

function LowBalancePrompt({ group }: GroupProps) {
  const { fontColor } = useTheme();
  const { openModal } = useModal();
  return (
    <>
      <Seperator />
      <Touchable
        accessibilityRole="button"
        onPress={() => openModal('TopUp', { group, selectedOption: group.creditOptions[0] })}
        style={[styles.inside, styles.prompt]}
      >
        <NotificationInner
          type="offer"
          icon={<LowBalanceIcon />}
          title="Your balance is getting low"
          description={bonusRangeText(group.creditOptions)}
        />
        <ChevronRightIcon height={16} fill={fontColor} />
      </Touchable>
    </>
  );
}

const LOCATIONS_AT_A_TIME = 20;

function GroupLocations({ group, disabled }: GroupProps & { disabled?: boolean }) {
  const [count, setCount] = useState(LOCATIONS_AT_A_TIME);
  const locations = useSortedLocations(useMemo(() => getGroupLocations(group), [group]));

  function open(location: Location) {
    const brandId = location.getBrand()?.slug;
    const groupId = location.getGroup()?.id;
    if (brandId === undefined || groupId === undefined) return;
    openRestaurantPage({ groupId, brandId, locationId: location.id });
  }

  return (
    <>
      <Seperator />
      <View style={styles.locations}>
        <ExpandingLocationsList
          locations={locations.slice(0, count)}
          totalLocationLength={group.locationsLength}
          incrementCount={LOCATIONS_AT_A_TIME}
          setLocationCount={setCount}
          onLocationPress={open}
          itemSeparator={<LocationSeperator mb={15} />}
          showChevron
          disabled={disabled}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 16, overflow: 'hidden' },
  // The card cuts off what stands out.
  inside: { borderRadius: 16, outlineOffset: -4 },
  untouchable: { pointerEvents: 'none' },
  picture: { height: pictureHeight(146), backgroundColor: colors.darkGrey },
  logo: logoBox(114),
  offer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    height: 65,
    paddingHorizontal: spacing.screenPadding,
    backgroundColor: colors.green,
  },
  offerTexts: { flex: 1, gap: 3 },
  bold: { fontFamily: fonts.bold },
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    paddingVertical: spacing.small,
    paddingHorizontal: spacing.screenPadding,
  },
  locations: { paddingTop: 15, paddingHorizontal: spacing.screenPadding },
  features: { flex: 1, marginTop: -4 },
  prompt: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 80,
    paddingHorizontal: spacing.screenPadding,
  },
});
