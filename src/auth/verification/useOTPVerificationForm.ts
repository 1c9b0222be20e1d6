import { wait } from '@/core/async';
import { encodeLink } from '@/core/links';
import { linking } from '@/platform/internet/linking';
import { composeMessage } from '@/platform/sharing/sms';
import { device } from '@/platform/system/device';
import { useTextInput } from '@/ui/fields/formInput';
import { useAuthActions } from '../flow/useAuthActions';

/** The two ways to prove a phone number: type the code that was sent there, or text us from it. */
export function useOTPVerificationForm() {
  const { verifyWithOTP, checkOTPVerificationStatus } = useAuthActions();
  const code = useTextInput();

  return {
    code,
    submit: () => verifyWithOTP(code.valueRef.current),
    openManualVerification,
    /** Whether the member's text message has arrived. Fails until it has. */
    checkVerificationStatus: checkOTPVerificationStatus,
  };
}

/** Opens a text message that only has to be sent. */
async function openManualVerification(recipient = ''): Promise<void> {
  const text = "'verify' my phone number.";
  // Its form is still sliding away.
  if (await composeMessage(recipient, text).catch(() => false)) return wait(500);
  const joint = device.platformName === 'ios' ? '&' : '?';
  await linking.openLink(encodeLink(`sms:${recipient}${joint}body=${text}`)).catch(() => {});
}
