import { sessionGuard } from '@/core/session';
import type { BrandGroup } from '@/domain/entities';
import { universalLocationsLabel } from '@/domain/labels';
import { selectSettings } from '@/domain/selectors';
import { prefetchReferrals } from '@/gifting/referrals/referralsQuery';
import { resetToExplore } from '@/shell/resetToExplore';
import type { CreditOption } from '@/store/records/cash';
import { store } from '@/store/store';
import type { AlertContext } from '@/ui/alert/alertConfig';
import { MODAL_PROVIDER_REF } from '@/ui/modals/useModal';

/** Tells the member what they have bought: cash, or credit of this group. */
export function showPurchaseSuccess({ creditAmount }: CreditOption, group?: BrandGroup) {
  // Without the member's link the prompt would only flash, and take the keyboard from them.
  if (isAskedToRefer()) prefetchReferrals();
  return MODAL_PROVIDER_REF.current?.forceOpenModal('Alert', {
    title: 'Purchase Successful',
    body: group
      ? `We've added $${creditAmount} to your House Account!`
      : `We've added $${creditAmount} to your Savora Pass! Claim your balance at ${universalLocationsLabel()}+ restaurants, cafes and nightclubs.`,
    status: 'success',
    actions: [{ text: 'Start exploring locations', style: 'normal', onPress: startExploring }],
  });
}

const REFERRAL_DELAY = 5000;

const isAskedToRefer = () => selectSettings(store.getState()).country === 'US';

function startExploring(alert: AlertContext) {
  alert.closeModal();
  // A member who left the purchase while it took long may have opened the same page again.
  MODAL_PROVIDER_REF.current?.closeAllModals();
  resetToExplore();
  if (!isAskedToRefer()) return;

  const isCurrent = sessionGuard();
  setTimeout(() => {
    const modals = MODAL_PROVIDER_REF.current;
    if (isCurrent() && modals?.getOpenModals().length === 0)
      modals.openModal('ReferralPrompt', { type: 'top-up' });
  }, REFERRAL_DELAY);
}
