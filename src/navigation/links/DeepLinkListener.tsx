import { useEffect } from 'react';
import { colors } from '@/core/colors';
import { useLatest } from '@/core/hooks/useLatest';
import { useSettings } from '@/domain/storeHooks';
import { showClaimToast } from '@/funds/offers/claimToast';
import { linking } from '@/platform/internet/linking';
import { DEEP_LINKS_REF } from '@/shell/deepLinks';
import { useFeature } from '@/store/features';
import type { AlertConfig } from '@/ui/alert/alertConfig';
import { useNetworkAlert } from '@/ui/alert/networkAlert';
import { useAlert } from '@/ui/alert/useAlert';
import { TickIcon, WarningTriangle } from '@/ui/icons/marks';
import { useOverlay } from '@/ui/loadingOverlay/LoadingOverlayProvider';
import { useModal } from '@/ui/modals/useModal';
import { getInitialDeepLink, handleDeepLink, receiveLink } from './deepLinkRouter';
import type { LinkedApp, Notice } from './linkedApp';
import { finishOptIn } from './notificationLink';

/** Mounted for as long as the app runs: it lends links what only the drawn app can do. */
export function DeepLinkListener() {
  const app = useLinkedApp();
  const latest = useLatest(app);
  useEffect(() => {
    DEEP_LINKS_REF.current = {
      getInitialDeepLink,
      handleDeepLink: (link, hideOverlayAtEnd) =>
        handleDeepLink(link, latest.current, hideOverlayAtEnd),
    };
    return linking.subscribe((link) => receiveLink(link, () => latest.current));
  }, [latest]);

  const thanksForOptIn = app.features.notificationIncentive.active;
  useEffect(() => {
    if (thanksForOptIn) finishOptIn(latest.current);
  }, [thanksForOptIn, latest]);
  return null;
}

function useLinkedApp(): LinkedApp {
  const features = useFeature();
  const modals = useModal();
  const { alert } = useAlert();
  const { showError } = useNetworkAlert();
  const { setIsVisible } = useOverlay();
  const { reloadCache } = useSettings();
  return {
    features,
    openModal: modals.forceOpenModal,
    closeModals: () => modals.closeAllModals(),
    isOpen: modals.isOpen,
    hasOpenModal: () => modals.getOpenModals().length > 0,
    alert: ({ title, body, look }) => alert(title, body, looks[look]),
    showError,
    showClaimToast,
    // What the link has opened is drawn beneath the overlay first.
    showOverlay: (isVisible) =>
      isVisible ? setIsVisible(true) : void requestAnimationFrame(() => setIsVisible(false)),
    reloadCache,
  };
}

const actions: AlertConfig['actions'] = [{ text: 'Continue', style: 'normal' }];

const looks: Record<Notice['look'], AlertConfig> = {
  success: { status: 'success' },
  verified: { icon: <TickIcon width={90} fill={colors.green} />, actions },
  warning: { icon: <WarningTriangle />, actions },
};
