import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { now } from '@/core/clock';
import { deepEqual } from '@/core/equality';
import { useTracking } from '@/core/events/tracking';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { useCatalogDownload } from '@/domain/catalog/useCatalogDownload';
import { countLabel } from '@/domain/labels';
import {
  getAvailableOffers,
  getBrandsTimestamp,
  useSelector,
  useSettings,
} from '@/domain/storeHooks';
import { rateLabel, useCashRates } from '@/domain/wallet/creditBack';
import { useCreditBackHistory } from '@/funds/cash/creditBackQuery';
import type { Reward } from '@/funds/offers/reward';
import { useRewards } from '@/funds/offers/rewardsQuery';
import { useClaimOffer } from '@/funds/offers/useClaimOffer';
import { useOfferSeenTracking } from '@/funds/offers/useOfferSeenTracking';
import { StickyOrderNotification } from '@/headers/banners/StickyOrderNotification';
import { Header } from '@/headers/Header';
import { HistoryHeaderButton } from '@/headers/historyButtons';
import { rewardsBadgeSeenFlag } from '@/shell/push/sessionFlags';
import type { TabRoutes } from '@/shell/routes';
import { useTabBarHeight } from '@/shell/tabBar';
import { useRefreshOnFocus } from '@/shell/useRefreshOnFocus';
import { useFeature } from '@/store/features';
import type { Offer } from '@/store/records/wallet';
import { LoadPart } from '@/ui/feedback/LoadPart';
import { LoadState } from '@/ui/feedback/LoadState';
import { useModal } from '@/ui/modals/useModal';
import { spacing, useTheme } from '@/ui/theme';
import { useScreenFocusTracking } from '@/ui/tracking';
import { CashBackBanner } from './CashBackBanner';
import { ChallengeTile } from './challenges/ChallengeTile';
import { isInCatalog } from './challenges/challengeFacts';
import { EmptyRewardsInfo } from './EmptyRewardsInfo';
import { EnableAlertsTile } from './EnableAlertsTile';
import { OfferTile } from './offers/OfferTile';
import { sortByExpiry } from './offers/offerOrder';
import { useOpenOffer } from './offers/useOpenOffer';
import { RewardsHeading } from './RewardsHeading';
import { UnclaimedOffers } from './UnclaimedOffers';
import { useEnableAlertsTile } from './useEnableAlertsTile';
import { useScrollToSection } from './useScrollToSection';

/** What the member can use or earn: credit back, offers and challenges. */
export function RewardsScreen() {
  const route = useRoute<RouteProp<TabRoutes, 'Rewards'>>();
  const { backgroundColor } = useTheme();
  const { notifications } = useFeature();
  const { notificationsSettings } = useSettings();
  const { openModal } = useModal();
  const { log } = useTracking();
  const { claim } = useClaimOffer();
  const openOffer = useOpenOffer();
  const rewards = useRewards();
  const { availableOffers, active, creditBackOfferId } = rewards;
  const hasCatalog = getBrandsTimestamp() > 0;
  const challenges = useSelector(
    (state) => (hasCatalog ? active.filter((reward) => isInCatalog(state, reward)) : active),
    deepEqual,
  );
  const catalog = useCatalogDownload();
  const creditBack = useCreditBackHistory();
  const offers = sortByExpiry(
    getAvailableOffers(false, false, true).filter(
      ({ claimId }) => claimId === undefined || claimId !== creditBackOfferId,
    ),
  );
  const alertsTile = useEnableAlertsTile(notifications.active && !notificationsSettings?.enabled);
  const sections = useScrollToSection(route.params, availableOffers);
  const tabBarHeight = useTabBarHeight();

  useScreenFocusTracking('visit_rewards_screen');
  useOfferSeenTracking(availableOffers);
  useRefreshOnFocus(rewards.update);
  useVisitMarks(creditBack.update);

  async function claimOffer({ code }: Offer) {
    await claim(code);
    creditBack.update();
  }

  function openChallenge(reward: Reward) {
    log('click_challenge', { challenge_id: reward.id });
    openModal('RewardDetail', { reward });
  }

  const hasOffers = offers.length > 0 || availableOffers.length > 0;
  return (
    <View style={[styles.fill, { backgroundColor }]}>
      <StickyOrderNotification />
      <RewardHeader count={offers.length} />
      {hasOffers && creditBack.balance.value > 0 && (
        <CashBackBanner balance={creditBack.balance} expiry={creditBack.balanceExpirationDate} />
      )}
      <ScrollView ref={sections.list} alwaysBounceVertical contentContainerStyle={styles.growing}>
        <View
          ref={sections.content}
          collapsable={false}
          style={[styles.content, alertsTile.visible && styles.aboveAlertsTile]}
        >
          {offers.length > 0 && (
            <View ref={sections.rewards} collapsable={false}>
              <RewardsHeading>Rewards</RewardsHeading>
              <View style={styles.offers}>
                {offers.map((offer) => (
                  <OfferTile key={offer.id} offer={offer} onPress={() => openOffer(offer)} />
                ))}
              </View>
            </View>
          )}
          <UnclaimedOffers
            offers={availableOffers}
            onClaimOffer={claimOffer}
            onOfferPress={openOffer}
          />
          {challenges.length > 0 && (
            <View ref={sections.challenges} collapsable={false}>
              <RewardsHeading>Challenges</RewardsHeading>
              {hasCatalog ? (
                challenges.map((reward) => (
                  <ChallengeTile
                    key={reward.id}
                    reward={reward}
                    onPress={() => openChallenge(reward)}
                  />
                ))
              ) : (
                <LoadPart name="Their restaurants" query={catalog} style={styles.missing} />
              )}
            </View>
          )}
          {hasOffers && rewards.firstRead && (
            <LoadPart name="More rewards" query={rewards.firstRead} style={styles.missing} />
          )}
          {!hasOffers &&
            challenges.length === 0 &&
            (rewards.firstRead ? <LoadState query={rewards.firstRead} /> : <EmptyRewardsInfo />)}
        </View>
      </ScrollView>
      {alertsTile.visible && (
        <View style={[styles.floating, { bottom: tabBarHeight + 16 }]}>
          <EnableAlertsTile
            pushNotificationOfferEligible={rewards.pushNotificationOfferEligible}
            onTap={alertsTile.markTapped}
            style={styles.shadow}
          />
        </View>
      )}
    </View>
  );
}

function RewardHeader({ count }: { count: number }) {
  const { tileColor, borderColor } = useTheme();
  const { currentPlan, variableRateSupported } = useCashRates();
  const withoutOffers = currentPlan?.isValid
    ? `Earning ${rateLabel(variableRateSupported, currentPlan.creditBackPercentLabel)} back`
    : 'Refer your friends to earn rewards';
  return (
    <Header
      title="Dining Rewards"
      subtitle={count > 0 ? `You have ${countLabel(count, 'available Reward')}` : withoutOffers}
      rightContent={<HistoryHeaderButton />}
      style={[styles.header, { backgroundColor: tileColor, borderColor }]}
    />
  );
}

/** Each visit takes the badge off the tab and brings the credit back up to date, once the tab shows. */
function useVisitMarks(refreshCreditBack: () => unknown) {
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => {
        refreshCreditBack();
        rewardsBadgeSeenFlag.set(true);
        defaultMMKVInstance.set('rewards-screen-timestamp', new Date(now()).toISOString());
      });
      return () => clearTimeout(timer);
    }, [refreshCreditBack]),
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  growing: { flexGrow: 1 },
  header: { padding: spacing.screenPadding, borderBottomWidth: 1 },
  content: { flexGrow: 1, gap: 24, paddingTop: 14, paddingBottom: 100 },
  aboveAlertsTile: { paddingBottom: 210 },
  offers: { gap: 12 },
  missing: { marginHorizontal: spacing.screenPadding },
  floating: { position: 'absolute', left: spacing.screenPadding, right: spacing.screenPadding },
  shadow: { boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)' },
});
