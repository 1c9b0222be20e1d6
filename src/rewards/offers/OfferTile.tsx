/*
 * Turns an offer into a list tile in two layers. OfferTile derives the title, logo, amounts,
 * location label and end date from the offer, lets the caller's props replace them and hands the
 * result to CompletedOfferTile, which does the drawing. CompletedOfferTile also works from
 * finished values without an offer. When the limited-time design is on and the offer qualifies, a
 * frame with a header goes around the tile and takes over its border and margins.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageSource, ThemedImage } from '@/core/images';
import { countLabel, universalLocationsLabel } from '@/domain/labels';
import { useUser } from '@/domain/member/useUser';
import { getBrands } from '@/domain/storeHooks';
import { useFeature } from '@/store/features';
import type { Offer } from '@/store/records/wallet';
import { Image } from '@/ui/Image';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { RewardsStar } from '@/ui/tiles/RewardsStar';
import { Heading, InfoText, SubText } from '@/ui/typography';
import { LimitedTimeHeader } from './LimitedTimeHeader';
import { dollars, expiryNotice, expiryOf, needsManualClaim } from './offerFacts';
import { isLimitedTime } from './offerOrder';

/**
 * The offer is optional because the drawing reads it only for the manual claim check and the
 * redeemable days. Without it, the first counts as false and the second is left out.
 */
type CompletedOfferTileProps = Omit<ComponentProps<typeof Touchable>, 'children'> & {
  offer?: Offer;
  title: string;
  balance: number;
  /**
   * Both 0 and undefined leave the threshold out of the "off" line.
   */
  minSpend?: number;
  endDate?: Date;
  /** Stands in for the end date. */
  locationsCountLabel: string;
  logo?: ImageSource | ThemedImage;
  /**
   * When this is not set, the star takes the logo's place.
   */
  showLogo?: boolean;
  /** The logo has no margin. */
  fillImage?: boolean;
  /**
   * Matters only while the user is not verified, and a missing user counts as such. The amount
   * line then asks for the email first.
   */
  requiresEmailVerification?: boolean;
  hideChevron?: boolean;
};

/**
 * Each derived value can be replaced by the caller, but the offer itself is required.
 */
export type OfferTileProps = Partial<CompletedOfferTileProps> & { offer: Offer };

/** An offer in a list: who it is from, what it is worth and when it ends. */
export function OfferTile({ offer, style, ...given }: OfferTileProps) {
  const { borderColor } = useTheme();
  const { limitedTimeOfferDesign } = useFeature();
  const [brand, ...otherBrands] = getBrands(offer.brandSlugs);
  // Two or more brands, or a first visit offer, keep the offer's name as it is.
  const isOfBrand = brand && otherBrands.length === 0 && offer.type !== 'first_visit_offer';
  // With a brand named Olive, "Lunch Deal" becomes "Lunch Deal - Olive", while "Olive Lunch"
  // stays, as the name is already in it. The comparison is case-sensitive.
  const addsBrand = isOfBrand && !offer.name.includes(brand.name);
  const count = offer.eligibleLocations.length;
  // The given props are spread last, so they win over the derived ones, even where a caller passes
  // undefined explicitly. An offer's own logo fills the picture; a brand's logo keeps a margin.
  const tile = {
    offer,
    title: addsBrand ? `${offer.name} - ${brand.name}` : offer.name,
    logo: offer.logo ?? brand?.logo,
    showLogo: Boolean(offer.logo ?? brand?.logo.light ?? brand?.logo.dark),
    fillImage: Boolean(offer.logo),
    balance: offer.amount,
    minSpend: offer.minimumSpend,
    requiresEmailVerification: offer.requiresEmailVerification,
    locationsCountLabel:
      count > 0 ? countLabel(count, 'location') : `${universalLocationsLabel()}+ locations`,
    endDate: expiryOf(offer),
    ...given,
  };
  // The caller's style goes to the outermost view, which is the tile here and the frame below.
  // Inside the frame the tile gets the unframed style instead, or borders and margins would be
  // doubled.
  if (!limitedTimeOfferDesign.active || !isLimitedTime(offer))
    return <CompletedOfferTile {...tile} style={style} />;
  return (
    <View style={[styles.frame, { borderColor }, style]}>
      <LimitedTimeHeader offer={offer} />
      <CompletedOfferTile {...tile} style={unframed} />
    </View>
  );
}

export function CompletedOfferTile({
  offer,
  title,
  balance,
  minSpend,
  endDate,
  locationsCountLabel,
  logo,
  showLogo,
  fillImage,
  requiresEmailVerification,
  hideChevron,
  style,
  ...press
}: CompletedOfferTileProps) {
  const theme = useTheme();
  const isVerified = useUser()?.isVerified;
  // Without an end date there is no notice, and the footer shows the location label in its place.
  const expiry = endDate && expiryNotice(endDate, offer ? needsManualClaim(offer) : false);
  return (
    <Touchable
      accessibilityRole="button"
      activeOpacity={0.9}
      {...press}
      style={[
        styles.frame,
        styles.tile,
        { borderColor: theme.borderColor, backgroundColor: theme.tileColor },
        style,
      ]}
    >
      <View style={[styles.picture, { backgroundColor: theme.textFieldBackgroundColor }]}>
        {showLogo ? (
          <Image
            source={logo}
            contentFit="contain"
            style={[StyleSheet.absoluteFill, !fillImage && styles.logo]}
          />
        ) : (
          <RewardsStar size={53} fill={theme.accentColor} />
        )}
      </View>
      <View style={styles.texts}>
        <Heading numberOfLines={1}>{title}</Heading>
        {requiresEmailVerification && !isVerified ? (
          <InfoText color="secondaryTextColor" style={styles.amount}>
            Verify email then spend {dollars(minSpend)}+
          </InfoText>
        ) : (
          <InfoText color="secondaryTextColor" style={styles.amount}>
            {dollars(balance)} off{minSpend ? ` ${dollars(minSpend)}+` : ''}
            {offer?.redeemableDaysShort ? (
              <InfoText color="accentColor"> {offer.redeemableDaysShort}</InfoText>
            ) : null}
          </InfoText>
        )}
        <View style={[styles.footer, { borderColor: theme.separatorColor }]}>
          <SubText color="secondaryTextColor" style={styles.expiry}>
            <SubText color={expiry?.isUrgent ? 'accentColor' : 'secondaryTextColor'}>
              {expiry?.text ?? locationsCountLabel}
            </SubText>
            {' • Terms Apply'}
          </SubText>
          {!hideChevron && <ChevronRightIcon height={12} fill={theme.fontColor} />}
        </View>
      </View>
    </Touchable>
  );
}

/** For a tile inside a frame of another's. */
export const unframed = { marginHorizontal: 0, borderWidth: 0, borderRadius: 0, outlineOffset: -3 };

/**
 * The tile is drawn with the frame style as well. A style passed in comes last in the list, which
 * is how unframed can reset the border, radius and side margins to 0.
 */
const styles = StyleSheet.create({
  frame: {
    marginHorizontal: spacing.screenPadding,
    borderWidth: 1,
    borderRadius: 12,
    overflow: 'hidden',
  },
  tile: { flexDirection: 'row', alignItems: 'center', gap: spacing.small, padding: 16 },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    width: ResponsiveSize(76),
    height: ResponsiveSize(76),
    borderRadius: 8,
    overflow: 'hidden',
  },
  logo: { margin: 12 },
  texts: { flex: 1 },
  amount: { marginTop: 5, lineHeight: ResponsiveSize(18) },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 8,
    paddingTop: 9,
    borderTopWidth: 1,
  },
  expiry: { flex: 1 },
});
