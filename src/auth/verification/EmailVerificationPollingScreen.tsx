import { StyleSheet, View } from 'react-native';
import { AppVerifiedIllustration } from '@/illustrations/AppVerifiedIllustration';
import type { AuthRoutes, ScreenProps } from '@/shell/routes';
import { useAlert } from '@/ui/alert/useAlert';
import { Button } from '@/ui/buttons/Button';
import { Spinner } from '@/ui/feedback/Spinner';
import type { ContextMenuAction } from '@/ui/modals/ContextMenu';
import { useModal } from '@/ui/modals/useModal';
import { useTheme } from '@/ui/theme';
import { AuthScreen } from '../AuthScreen';
import { AuthTokenCache } from '../flow/AuthTokenCache';
import { resendVerificationEmail, useAuthActions } from '../flow/useAuthActions';
import { useAuthFailure } from '../flow/useAuthFailure';
import { useAuthNavigation } from '../flow/useAuthNavigation';
import { LoginDescription, LoginHeading } from '../loginText';
import { useVerificationPolling } from './useVerificationPolling';
import { openHelpPrompt } from './verificationHelp';

/** Waits for the link in the verification e-mail. Who is signed in already needn't wait with it. */
export function EmailVerificationPollingScreen({
  route,
}: ScreenProps<AuthRoutes, 'EmailVerificationPolling'>) {
  const { yellow } = useTheme();
  const { openModal } = useModal();
  const { alert } = useAlert();
  const showFailure = useAuthFailure();
  const { goBack, skipVerificationStep } = useAuthNavigation();
  useVerificationPolling(useAuthActions().checkEmailVerificationStatus, 'verify_email');

  const skippable = route.params?.skippable;
  const email = AuthTokenCache.email?.value ?? '';
  const advice = skippable ? 'When you have a moment, check your' : 'Check your';

  async function resend() {
    try {
      await resendVerificationEmail();
      alert('Check your email.', 'We have sent you a new link.', { status: 'success' });
    } catch (failure) {
      showFailure(failure);
    }
  }

  const help = (
    <Button rounded label="Help" onPress={() => openModal('ContextMenu', { actions })} />
  );

  return (
    <AuthScreen onBack={goBack} corner={help}>
      <View style={styles.content}>
        <AppVerifiedIllustration height={200} />
        <LoginHeading center>
          {skippable ? 'Verify your email' : 'Verify your email\nto continue'}
        </LoginHeading>
        <LoginDescription center>
          {`${advice} ${email}\n inbox for a link to verify your account.`}
        </LoginDescription>
        {!skippable && (
          <>
            <Spinner size={60} color={yellow} />
            <Button rounded label="Resend" onPress={resend} style={styles.button} />
          </>
        )}
      </View>
      {skippable && (
        <Button rounded label="Done" onPress={skipVerificationStep} style={styles.done} />
      )}
    </AuthScreen>
  );
}

const actions = ["I didn't get an email", 'Email address is incorrect'].map(
  (reason): ContextMenuAction => ({ label: reason, onPress: () => openHelpPrompt(reason) }),
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 10 },
  button: { width: 180 },
  done: { alignSelf: 'flex-end', marginTop: 'auto' },
});
