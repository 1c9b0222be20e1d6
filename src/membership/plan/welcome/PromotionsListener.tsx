import { useEffect } from 'react';
import { permanentMMKVInstance, useStoredBoolean } from '@/core/keyValueStores';
import { useUser } from '@/domain/member/useUser';
import { useCashRates } from '@/domain/wallet/creditBack';
import { useFeature } from '@/store/features';
import { useOpenModals } from '@/ui/modals/useModal';
import { useSubscriptionMarketing } from '../subscriptionMarketing';
import { FREEMIUM_PROMOTION_FLAG } from './freemiumPromotion';

/** Welcomes a member on the free level, once that is asked for and nothing else is open. */
export function PromotionsListener() {
  const [isAskedFor] = useStoredBoolean(permanentMMKVInstance, FREEMIUM_PROMOTION_FLAG);
  return isAskedFor ? <PendingWelcome /> : null;
}

function PendingWelcome() {
  const { membership } = useFeature();
  const { currentPlan } = useCashRates();
  const country = useUser()?.country;
  const isQuiet = useOpenModals().length === 0;
  const { showMembershipInfo } = useSubscriptionMarketing();

  const isDue = membership.active && !currentPlan?.isPaid && country === 'US' && isQuiet;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once each time that it becomes due.
  useEffect(() => {
    if (isDue) showMembershipInfo();
  }, [isDue]);
  return null;
}
