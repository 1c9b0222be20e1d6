import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/core/colors';
import { formatCurrency } from '@/core/money';
import type { Brand, BrandGroup } from '@/domain/entities';
import { locationsLabel } from '@/domain/labels';
import { useClosestProximity } from '@/domain/position/proximityHooks';
import { getBrandGroup } from '@/domain/storeHooks';
import { BonusText } from '@/funds/cash/topUp/optionParts';
import { Image } from '@/ui/Image';
import { MarketIcon, PinIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { DarkGradient, Overlay } from '@/ui/tiles/pictureLayers';
import { BalanceContainer, BalanceText, Heading, InfoText } from '@/ui/typography';
import { Feature, logoBox, PictureName, pictureHeight } from './tileParts';

type BrandTileProps = {
  brand?: Brand;
  /** The card's subject when there is no brand. With it the card doesn't say what it is part of. */
  group?: BrandGroup;
  onPress: (subject: Brand | BrandGroup) => void;
  showBonus?: boolean;
  showBalance?: boolean;
  showLocations?: boolean;
  showProximity?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Inside the card, below what can be pressed. */
  children?: ReactNode;
};

/** The card of a brand, or of a whole group. */
export function BrandTile({
  brand,
  group: givenGroup,
  onPress,
  showBonus = true,
  showBalance = false,
  showLocations = true,
  showProximity = true,
  style,
  children,
}: BrandTileProps) {
  const { borderColor, tileColor } = useTheme();
  const ownGroup = getBrandGroup(brand?.groupId);
  const proximity = useClosestProximity(showProximity ? brand?.locations : null);
  const group = givenGroup ?? ownGroup;
  const subject = brand ?? group;
  if (!subject) return null;

  const isPartOfGroup = !givenGroup && group && group.brands.length > 1 && !group.isUniversal;
  const locationCount = brand?.locations.length ?? group?.locationsLength ?? 0;

  return (
    <View style={[styles.card, { borderColor, backgroundColor: tileColor }, style]}>
      <Touchable accessibilityRole="button" onPress={() => onPress(subject)} style={styles.target}>
        <BrandPicture subject={subject} partOf={isPartOfGroup ? group.name : undefined} />
        <View style={styles.content}>
          <View style={styles.texts}>
            <Heading numberOfLines={1}>{subject.name}</Heading>
            <View style={styles.features}>
              {showLocations && (
                <Feature icon={<MarketIcon />} label={locationsLabel(locationCount)} />
              )}
              {proximity && (
                <Feature
                  icon={<PinIcon height={14} width={14} fill={colors.yellow} />}
                  label={proximity.label}
                />
              )}
            </View>
          </View>
          {showBonus && group?.bonusLabel && <BonusText>{group.bonusLabel} Bonus</BonusText>}
          {showBalance && group && (
            <BalanceContainer>
              <BalanceText offer={group.offersAvailable}>
                {formatCurrency(group.conditionalBalance)}
              </BalanceText>
            </BalanceContainer>
          )}
        </View>
      </Touchable>
      {children}
    </View>
  );
}

type BrandPictureProps = { subject: Brand | BrandGroup; partOf?: string };

const BrandPicture = ({ subject: { header, logo, name }, partOf }: BrandPictureProps) => (
  <View style={styles.picture}>
    <Image source={header} style={StyleSheet.absoluteFill} />
    <Overlay style={partOf !== undefined && styles.aboveStrip}>
      <DarkGradient />
      {logo.dark ? (
        <Image source={logo.dark} contentFit="contain" style={styles.logo} />
      ) : (
        <PictureName mh={8}>{name}</PictureName>
      )}
    </Overlay>
    {partOf !== undefined && (
      <InfoText center color="white" numberOfLines={1} style={styles.strip}>
        Part of {partOf}
      </InfoText>
    )}
  </View>
);

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 16, overflow: 'hidden' },
  // The card cuts off what stands out.
  target: { borderRadius: 16, outlineOffset: -4 },
  picture: {
    height: pictureHeight(160),
    justifyContent: 'flex-end',
    backgroundColor: colors.darkGrey,
  },
  logo: logoBox(104),
  aboveStrip: { paddingBottom: 35 },
  strip: { paddingVertical: 8, backgroundColor: 'rgba(0, 0, 0, 0.65)' },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 72,
    paddingVertical: spacing.small,
    paddingHorizontal: spacing.screenPadding,
  },
  texts: { flex: 1, gap: 2 },
  features: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.small },
});
