import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useRefState } from '@/core/hooks/useRefState';
import { haptics } from '@/platform/display/haptics';
import type { Offer } from '@/store/records/wallet';
import { Spinner } from '@/ui/feedback/Spinner';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { OfferTile, type OfferTileProps, unframed } from './offers/OfferTile';
import { sortLimitedTimeFirst } from './offers/offerOrder';
import { RewardsHeading } from './RewardsHeading';

type UnclaimedOffersProps = {
  offers?: Offer[];
  /** Resolves when the claim is over, however it went. */
  onClaimOffer: (offer: Offer) => Promise<unknown>;
  onOfferPress: (offer: Offer) => void;
};

const AT_FIRST = 3;

/** The offers that the member can still claim. */
export function UnclaimedOffers({ offers = [], onClaimOffer, onOfferPress }: UnclaimedOffersProps) {
  const [isExpanded, setExpanded] = useState(false);
  if (offers.length === 0) return null;
  const shown = sortLimitedTimeFirst(offers).slice(0, isExpanded ? undefined : AT_FIRST);

  function expand() {
    haptics.trigger('impactMedium');
    setExpanded(true);
  }

  return (
    <View>
      <RewardsHeading>Unclaimed Offers</RewardsHeading>
      <View style={styles.tiles}>
        {shown.map((offer) => (
          <UnclaimedOfferTile
            key={offer.id}
            offer={offer}
            onClaimOffer={() => onClaimOffer(offer)}
            onPress={() => onOfferPress(offer)}
          />
        ))}
      </View>
      {shown.length < offers.length && (
        <Animated.View exiting={FadeOut.duration(200)}>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="Show more unclaimed offers"
            onPress={expand}
            style={styles.more}
          >
            <Label style={styles.bold}>Show more</Label>
          </Touchable>
        </Animated.View>
      )}
    </View>
  );
}

type UnclaimedOfferTileProps = OfferTileProps & { onClaimOffer: () => Promise<unknown> };

export function UnclaimedOfferTile({ onClaimOffer, ...tile }: UnclaimedOfferTileProps) {
  const { borderColor, yellow } = useTheme();
  const [isBusy, setBusy, busy] = useRefState(false);

  async function claim() {
    if (busy.current) return;
    setBusy(true);
    await onClaimOffer().finally(() => setBusy(false));
  }

  return (
    <Animated.View entering={FadeIn} style={[styles.card, { borderColor }]}>
      <OfferTile {...tile} disabled={isBusy} style={unframed} />
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Claim offer"
        aria-busy={isBusy}
        disabled={isBusy}
        onPress={claim}
        style={[styles.claim, { backgroundColor: yellow }]}
      >
        {isBusy ? (
          <Spinner type="ThreeBounce" size={21} color="black" />
        ) : (
          <Label color="black" style={styles.bold}>
            Claim Now
          </Label>
        )}
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tiles: { gap: 12, marginHorizontal: spacing.screenPadding },
  card: { borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  claim: { alignItems: 'center', justifyContent: 'center', height: 44, outlineOffset: -4 },
  more: { alignSelf: 'center', marginTop: 4, paddingVertical: 14, paddingHorizontal: 24 },
  bold: { fontFamily: fonts.bold },
});
