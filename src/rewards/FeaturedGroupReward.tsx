import { StyleSheet, View } from 'react-native';
import type { Brand, BrandGroup, Location, MemberOffer } from '@/domain/entities';
import { countLabel } from '@/domain/labels';
import { useSettings } from '@/domain/storeHooks';
import type { Reward } from '@/funds/offers/reward';
import { useRewards } from '@/funds/offers/rewardsQuery';
import { FirstVisitOfferTile } from '@/locations/tiles/FirstVisitOfferTile';
import { useNavigation } from '@/shell/useNavigation';
import { useModal } from '@/ui/modals/useModal';
import { spacing } from '@/ui/theme';
import { CollapsedRewardsTile } from './CollapsedRewardsTile';
import { ChallengeTile } from './challenges/ChallengeTile';
import { OfferTile } from './offers/OfferTile';
import { filterChallengesByBrand, filterOffersByBrand } from './rewardsOfPlace';

type FeaturedGroupRewardProps = { group: BrandGroup; brand?: Brand; location?: Location };

/** On a restaurant's page: the member's offers there or, without any, its challenges. */
export function FeaturedGroupReward(place: FeaturedGroupRewardProps) {
  const { country } = useSettings();
  const { active, creditBackOfferId } = useRewards();
  if (country !== 'US') return null;

  const offers = place.group.offers.filter((offer) => filterOffersByBrand(offer, place));
  if (offers.length > 0) return <Offers offers={offers} creditBackOfferId={creditBackOfferId} />;
  const challenges = active.filter((challenge) => filterChallengesByBrand(challenge, place));
  return <Challenges challenges={challenges} isBrandKnown={place.brand !== undefined} />;
}

type OffersProps = { offers: MemberOffer[]; creditBackOfferId?: number };

function Offers({ offers, creditBackOfferId }: OffersProps) {
  const { openModal } = useModal();
  const firstVisit = offers.find(({ type }) => type === 'first_visit_offer');
  const only = offers.length === 1 ? offers[0] : undefined;
  const open = (offer: MemberOffer) =>
    offer.claimId !== undefined && offer.claimId === creditBackOfferId
      ? openModal('CreditBackBalance')
      : openModal('RewardDetail', { offer });
  return (
    <View style={styles.offers}>
      {firstVisit && <FirstVisitOfferTile offer={firstVisit} onPress={() => open(firstVisit)} />}
      {only && !firstVisit && <OfferTile offer={only} onPress={() => open(only)} />}
      {!only && (
        <CollapsedRewardsTile
          label={`${countLabel(offers.length, 'Reward')} Available`}
          onPress={() => openModal('OffersSheet', { offers })}
        />
      )}
    </View>
  );
}

function Challenges({ challenges, isBrandKnown }: { challenges: Reward[]; isBrandKnown: boolean }) {
  const { openModal } = useModal();
  const navigation = useNavigation();
  const [reward] = challenges;
  if (!reward) return null;
  if (challenges.length > 1)
    return (
      <CollapsedRewardsTile
        label={`${challenges.length} Challenges Available Here`}
        onPress={() => navigation.navigate('Rewards', { scrollTo: 'challenges' })}
      />
    );
  return (
    <ChallengeTile
      reward={reward}
      showAvailableBadge
      showLogo={Boolean(reward.brandSlug) && !isBrandKnown}
      showLocationCount={reward.eligibleLocations?.length !== 1}
      onPress={() => openModal('RewardDetail', { reward })}
      style={styles.challenge}
    />
  );
}

const styles = StyleSheet.create({
  offers: { gap: spacing.small },
  challenge: { flexShrink: 1, marginBottom: 0 },
});
