import { SavoraError } from '@/core/api/errors';
import { EmailSmallIllustration } from '@/illustrations/Email';
import { Target } from '@/store/target';
import type { AlertAction, AlertConfig, AlertContext } from '@/ui/alert/alertConfig';
import { EmailVerificationIcon } from '@/ui/icons';
import { CURRENT_GLOBAL_THEME } from '@/ui/theme/themeProvider';
import { resendVerificationEmail } from '../flow/useAuthActions';
import { verificationReward } from './verificationReward';

const isTolvo = () => Target.current === 'tolvo';

/** Asks the member to confirm their address. Its getters are read each time it opens. */
export const EMAIL_VERIFICATION_ALERT: AlertConfig = {
  showCross: true,
  get icon() {
    return isTolvo() ? <EmailSmallIllustration /> : <EmailVerificationIcon />;
  },
  get title() {
    return `You haven’t verified your email with ${isTolvo() ? 'tolvo' : 'Savora'} yet`;
  },
  get body() {
    const reward = verificationReward();
    if (!reward) return 'Confirm your email to secure your Savora account';
    return `Claim your ${reward} automatically after confirming your email.`;
  },
  get actions(): AlertAction[] {
    return [
      {
        text: 'Resend email verification',
        style: 'normal',
        color: CURRENT_GLOBAL_THEME.accentColor,
        onPress: resend,
      },
      { text: 'Not now', style: 'cancel' },
    ];
  },
};

/** A failure stays on the alert: else the member would wait for a mail that was never sent. */
async function resend({ closeModal, updateAlert }: AlertContext) {
  try {
    await resendVerificationEmail();
    closeModal();
  } catch (failure) {
    const { title, message } = SavoraError.fromUnknown(failure);
    updateAlert({ title, body: message, status: 'error', icon: undefined });
  }
}
