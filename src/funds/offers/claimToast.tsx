import { colors } from '@/core/colors';
import CheckmarkIcon from '@/illustrations/Checkmark';
import { showToast } from '@/ui/feedback/toast';

/** Tells the member that an offer is theirs now. */
export const showClaimToast = () =>
  showToast('Offer Successfully Claimed!', {
    variant: 'light',
    dismissible: true,
    icon: <CheckmarkIcon stroke="white" fill={colors.darkGreen} style={{ marginRight: 10 }} />,
  });
