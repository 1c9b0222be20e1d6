import { SavoraAPI } from '@/core/api/SavoraAPI';
import { useTracking } from '@/core/events/tracking';
import { defaultMMKVInstance, useStoredBoolean } from '@/core/keyValueStores';
import { usePersistedQuery } from '@/core/queryCache';
import { sessionGuard } from '@/core/session';
import { share } from '@/shell/sharing';
import { useBranding } from '@/ui/enterprises/appConfig';
import { showToast } from '@/ui/feedback/toast';
import { invitation, useReferralDetails } from './referralDetails';
import { getReferrals, noReferrals, REFERRALS_QUERY } from './referralsQuery';

export const showMissingLinkToast = () =>
  showToast('Unable to fetch referral code. \nPlease try again later', {
    duration: 3000,
    hapticFeedback: 'notificationError',
  });

/** The friends whom the member has invited, and the link to invite more. */
export function useReferrals() {
  const details = useReferralDetails();
  const { appName } = useBranding();
  const { log } = useTracking();
  const {
    data: summary = noReferrals,
    loading,
    firstRead,
    update,
  } = usePersistedQuery(REFERRALS_QUERY, getReferrals, {});
  const [hasLooked, setDiscovered] = useStoredBoolean(defaultMMKVInstance, 'referrals-discovered');
  const totalCount = summary.pendingCount + summary.completedCount;

  const updateReferralList = async () => (await update()) ?? noReferrals;

  async function remindReferral(id: number): Promise<void> {
    await SavoraAPI()
      .post('/api/v5/current_user/remind_user', undefined, { params: { referral_id: id } })
      .catch(() => {});
    await update();
  }

  async function shareReferral(): Promise<void> {
    const isCurrent = sessionGuard();
    const link = summary.link ?? (await updateReferralList()).link;
    if (!isCurrent()) return;
    if (!link) return showMissingLinkToast();
    setDiscovered(true);
    share({ message: invitation(details, appName, link) });
    log('share_referral_info');
  }

  return {
    details,
    loading,
    firstRead,
    ...summary,
    /** The member knows of the programme: it is no longer "New". */
    discovered: hasLooked === true || totalCount > 0,
    setDiscovered,
    remindReferral,
    shareReferral,
    totalCount,
    updateReferralList,
  };
}
