import { EMAIL_VERIFICATION_ALERT } from '@/auth/verification/emailVerificationAlert';
import { useTracking } from '@/core/events/tracking';
import { useMarketingPromos } from '@/funds/cash/marketingPromos';
import { usePromos } from '@/gifting/promoTiles';
import { useLocationAlert } from '@/shell/permissions/locationAlerts';
import { useNavigation } from '@/shell/useNavigation';
import { useNetworkAlert } from '@/ui/alert/networkAlert';
import { useAlert } from '@/ui/alert/useAlert';
import { useModal } from '@/ui/modals/useModal';
import type { News } from './newsFeed';
import { useOpenPromo } from './useOpenPromo';

export function useNewsActions() {
  const navigation = useNavigation();
  const { openModal, forceOpenModal } = useModal();
  const { fromConfig } = useAlert();
  const { showNetworkHelpAlert, showRecommendedNetworkAlert } = useNetworkAlert();
  const { showRequestPrompt } = useLocationAlert();
  const { log } = useTracking();
  const openPromo = useOpenPromo();
  const { update: updateMarketingPromos } = useMarketingPromos();
  const { updatePromos } = usePromos();

  function open(news: News) {
    switch (news.kind) {
      case 'howToPay':
        return forceOpenModal('HowToPay', { entryPoint: 'news_feed' });
      case 'introToSavora':
        return openModal('IntroToSavora');
      case 'email-verification':
        return fromConfig(EMAIL_VERIFICATION_ALERT);
      case 'network':
        return showNetworkHelpAlert();
      case 'wifi-available':
        return showRecommendedNetworkAlert();
      case 'missing-card':
        return openModal('AddCard', { skippable: true });
      case 'marketing-promo':
      case 'gifting-promo':
        log('click_promo_tout', { promo_type: news.promo.type, promo_id: news.promo.id });
        return openPromo(news.promo);
      case 'informational-promo':
        return openPromo(news.promo);
      case 'singleReward':
        return openModal('RewardDetail', { offer: news.offer });
      case 'multipleRewards':
        return navigation.navigate('Rewards', { scrollTo: 'rewards' });
      case 'challenge':
        return openModal('RewardDetail', { reward: news.challenge });
      case 'updateToPass':
        return navigation.navigate('PassMarketing');
      case 'location':
        return showRequestPrompt();
      case 'refer':
        return navigation.navigate('Referrals');
    }
  }

  /** Fetches the list that a promotion came from. */
  const refresh = ({ kind }: News) =>
    kind === 'marketing-promo' ? updateMarketingPromos() : updatePromos();

  return { open, refresh };
}
