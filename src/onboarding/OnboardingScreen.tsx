import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import orange from '@/assets/images/login/orange.png';
import { useAnimatedKeyboard } from '@/auth/phone/useAnimatedKeyboard';
import { now } from '@/core/clock';
import { useLatest } from '@/core/hooks/useLatest';
import {
  defaultMMKVInstance,
  permanentMMKVInstance,
  useStoredBoolean,
} from '@/core/keyValueStores';
import { useUser } from '@/domain/member/useUser';
import { useSelector } from '@/domain/selectors';
import { canClaimOfferSelector } from '@/domain/wallet/walletSelectors';
import { useCashAccount } from '@/funds/cash/useCashAccount';
import { useBookingAssistant } from '@/funds/offers/bookingAssistantOffer';
import { useRewards } from '@/funds/offers/rewardsQuery';
import { deferredCode } from '@/gifting/deferredCode';
import type { RootRoutes, ScreenProps } from '@/shell/routes';
import { useFeature } from '@/store/features';
import { Target } from '@/store/target';
import { getLocalVideo } from '@/ui/localVideos';
import { Pager } from '@/ui/pager/Pager';
import { type OnboardingAccount, useOnboardingAccounts } from './accounts/onboardingAccounts';
import { OnboardingBackdrop, type VideoTrack } from './OnboardingBackdrop';
import { onboardingPageConfig } from './onboardingPageConfig';
import { onboardingPageList } from './pageList';
import { useOnboardingAuth } from './useOnboardingAuth';
import { WELCOME_CAROUSEL_CACHE_KEY } from './welcome/WelcomeCarousel';

export const DEFAULT_LOGIN_VIDEO = Target.select<VideoTrack>({
  tolvo: { id: 'default-video', poster: orange },
  default: {
    id: 'default-video',
    poster: require('@/assets/images/login/plating-dark.webp'),
    source: getLocalVideo('plating'),
  },
});

/** A new member's first pages. */
export function OnboardingScreen({ navigation }: ScreenProps<RootRoutes, 'Onboarding'>) {
  const auth = useOnboardingAuth(deferredCode.get());
  const [track, changeVideoTrack] = useState<VideoTrack | undefined>(DEFAULT_LOGIN_VIDEO);
  const accounts = useOnboardingAccounts();
  const pages = usePageList(accounts);
  const shared = {
    auth,
    changeVideoTrack,
    allowToClaim: useSelector(canClaimOfferSelector),
    firstReward: useFirstReward(),
    showSubscriptionLevels: useLevelToPromote(accounts),
    keyboardHeight: useAnimatedKeyboard().height,
  };

  /** A code that is still in the field goes on to the gifting tab. */
  function onAuthenticated() {
    defaultMMKVInstance.set('COMPLETED_ONBOARDING_TIME', now());
    const giftCode = auth.giftCode.valueRef.current;
    if (giftCode) deferredCode.keep(giftCode);
    else deferredCode.forget();
    navigation.replace('Loading', {
      forceUpdateCache: true,
      showEmailVerificationToast: true,
      ...(giftCode && { giftCode }),
    });
  }

  const field = useLatest(auth.giftCode);
  useFocusEffect(
    useCallback(() => {
      const code = deferredCode.get();
      if (code && !field.current.valueRef.current) field.current.onChangeValue(code);
      defaultMMKVInstance.set('STARTED_ONBOARDING_TIME', now());
    }, [field]),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: a list that empties later ends nothing.
  useEffect(() => {
    if (pages.length === 0) onAuthenticated();
  }, []);

  return (
    <View style={styles.screen}>
      <OnboardingBackdrop track={track} />
      <Pager
        config={onboardingPageConfig}
        pages={pages}
        pageProps={shared}
        closePager={onAuthenticated}
        // Leaving during a claim would hand its code to the gifting tab, to be refused as used.
        backHandler={auth.isClaiming ? () => true : undefined}
      />
    </View>
  );
}

/** Goes by the first wallet: what the member claims on the way doesn't change the pages. */
function usePageList(accounts: OnboardingAccount[]) {
  const user = useUser();
  const hasWallet = useSelector(({ wallet }) => wallet.lastUpdatedAt !== 0);
  const [snapshot, setSnapshot] = useState<OnboardingAccount[]>();
  if (!snapshot && user && hasWallet) setSnapshot(accounts);

  const [hasSeenCarousel] = useStoredBoolean(permanentMMKVInstance, WELCOME_CAROUSEL_CACHE_KEY);
  const { gifting, bookingAssistantModal } = useFeature();
  const { onboardingOffer } = useBookingAssistant();
  return onboardingPageList({
    country: user?.country,
    isTolvo: Target.current === 'tolvo',
    hasSeenCarousel: hasSeenCarousel === true,
    canClaimGifts: gifting.active,
    accounts: snapshot ?? [],
    isInvitedToBook: bookingAssistantModal.variant === 'treatment' && onboardingOffer !== undefined,
  });
}

function useFirstReward() {
  const token = useUser()?.token;
  const { active, update } = useRewards();
  const [first] = active;
  useEffect(() => {
    if (!first && token) update();
  }, [first, token, update]);
  return first;
}

function useLevelToPromote(accounts: OnboardingAccount[]) {
  const country = useUser()?.country;
  const { balanceUpsell, currentPlan, promotedSubscriptionLevel } = useCashAccount();
  const suits = balanceUpsell || accounts.every(({ type }) => type === 'offer');
  return suits && country === 'US' && !currentPlan ? promotedSubscriptionLevel : undefined;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
