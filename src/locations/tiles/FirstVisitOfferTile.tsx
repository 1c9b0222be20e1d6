/*
 * Draws offers in two shapes: a bordered tile of its own with an accent bar on top, and a slim row
 * below the other lines of a restaurant's tile. The first-visit row only composes the amount label
 * and leaves the rest to the general row. The header and its bar are exported separately, so that
 * other tiles can carry the same top with a different label or colour.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Offer } from '@/store/records/wallet';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { Seperator } from '@/ui/layout/separators';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { RewardsStar } from '@/ui/tiles/RewardsStar';
import { Bold, InfoText, Title } from '@/ui/typography';

/**
 * The components supply their own content, so callers may pass anything a touchable takes except
 * children.
 */
type PressProps = Omit<ComponentProps<typeof Touchable>, 'children'>;

/**
 * Only the two texts are required, so a caller can pass a small object in place of a whole wallet
 * record.
 */
type FirstVisitOfferTileProps = PressProps & { offer: Pick<Offer, 'amountLabel' | 'details'> };

export function FirstVisitOfferTile({ offer, style, ...press }: FirstVisitOfferTileProps) {
  const { borderColor, tileColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      {...press}
      style={[styles.tile, { borderColor, backgroundColor: tileColor }, style]}
    >
      <FirstVisitOfferTileHeader label={<Bold color="black">First Visit Offer</Bold>} />
      <View style={styles.content}>
        <Title center>{offer.amountLabel}</Title>
        <InfoText center mt={12} color="secondaryTextColor">
          {offer.details}
        </InfoText>
      </View>
    </Touchable>
  );
}

/** The bar in the accent colour at the top of a tile that has an offer. */
export function FirstVisitOfferTileHeader({ label }: { label: ReactNode }) {
  // The star and the text are black in either theme, because they stand on the accent colour and
  // not on the tile.
  const { accentColor } = useTheme();
  return (
    <PromotedRewardOuter color={accentColor}>
      <RewardsStar size={16} fill="black" />
      <InfoText color="black" numberOfLines={1} style={styles.shrinking}>
        {label}
      </InfoText>
    </PromotedRewardOuter>
  );
}

export const PromotedRewardOuter = ({
  color,
  children,
}: {
  color: string;
  children: ReactNode;
}) => <View style={[styles.bar, { backgroundColor: color }]}>{children}</View>;

type FirstVisitOfferRowProps = PressProps & { amount: number; minimumSpend?: number };

export function FirstVisitOfferRow({ amount, minimumSpend, ...press }: FirstVisitOfferRowProps) {
  // An amount of 10 with a minimum of 50 gives "$10 off $50+". A minimum that is missing or 0
  // gives "$10 off".
  const amountLabel = minimumSpend ? `$${amount} off $${minimumSpend}+` : `$${amount} off`;
  return <PromotedOfferRow {...press} prefix="First Visit:" offer={{ amountLabel }} />;
}

/**
 * The row needs no details, only the label, which is why the first-visit row can hand it an object
 * made on the spot.
 */
type PromotedOfferRowProps = PressProps & { prefix: string; offer: Pick<Offer, 'amountLabel'> };

/** An offer below the other lines of a restaurant's tile. */
export function PromotedOfferRow({ prefix, offer, style, ...press }: PromotedOfferRowProps) {
  const { yellow, fontColor } = useTheme();
  return (
    <>
      <Seperator style={styles.separator} />
      <Touchable
        // Without an action of its own it leaves the press to the tile around it.
        accessibilityRole={press.onPress && 'button'}
        disabled={!press.onPress}
        {...press}
        style={[styles.row, style]}
      >
        <RewardsStar size={18} fill={yellow} />
        <InfoText style={styles.rowText}>
          <Bold>{prefix}</Bold> {offer.amountLabel}
        </InfoText>
        <ChevronRightIcon height={12} fill={fontColor} />
      </Touchable>
    </>
  );
}

/**
 * The tile hides its overflow so that the bar on top follows the rounded corners. The separator's
 * negative margin equals the screen padding, so the line runs to the edges of a parent that is
 * padded by that amount. In the row the text takes the free width, which pushes the arrow to the
 * far end.
 */
const styles = StyleSheet.create({
  tile: {
    marginHorizontal: spacing.screenPadding,
    borderWidth: 1,
    borderRadius: 16,
    overflow: 'hidden',
  },
  content: { alignItems: 'center', paddingVertical: 32, paddingHorizontal: spacing.screenPadding },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: '100%',
    height: 42,
    paddingHorizontal: spacing.small,
  },
  shrinking: { flexShrink: 1 },
  separator: { marginHorizontal: -spacing.screenPadding, marginVertical: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  rowText: { flex: 1 },
});
