import { colors } from '@/core/colors';
import { useToast } from '@/ui/feedback/toast';
import { TickIcon } from '@/ui/icons/marks';

/** Tells the member that an offer is theirs now. */
export const showClaimToast = () =>
  useToast().showToast('Offer Successfully Claimed!', {
    variant: 'light',
    dismissible: true,
    icon: <TickIcon fill={colors.darkGreen} style={{ marginRight: 10 }} />,
  });
