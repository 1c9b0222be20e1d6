import { StyleSheet, View } from 'react-native';
import { OTPIllustration } from '@/illustrations/OTPIllustration';
import type { AuthRoutes, ScreenProps } from '@/shell/routes';
import { Button } from '@/ui/buttons/Button';
import { Spinner } from '@/ui/feedback/Spinner';
import { useTheme } from '@/ui/theme';
import { AuthScreen } from '../AuthScreen';
import { useAuthNavigation } from '../flow/useAuthNavigation';
import { LoginDescription, LoginHeading } from '../loginText';
import { useOTPVerificationForm } from './useOTPVerificationForm';
import { useVerificationPolling } from './useVerificationPolling';

/** Waits for the text message by which the member confirms their phone. */
export function SMSVerificationPollingScreen({
  route,
}: ScreenProps<AuthRoutes, 'SMSVerificationPolling'>) {
  const { yellow } = useTheme();
  const { goBack } = useAuthNavigation();
  const { openManualVerification, checkVerificationStatus } = useOTPVerificationForm();
  useVerificationPolling(checkVerificationStatus, 'verify_sms_otp');

  return (
    <AuthScreen onBack={goBack}>
      <View style={styles.content}>
        <OTPIllustration height={200} />
        <LoginHeading center>Waiting for your text</LoginHeading>
        <LoginDescription center>
          {'Once we receive your text your\naccount will be verified'}
        </LoginDescription>
        <Spinner size={60} color={yellow} />
        <Button
          rounded
          label="Try Again"
          onPress={() => openManualVerification(route.params?.savoraPhoneNumber)}
          style={styles.button}
        />
      </View>
    </AuthScreen>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 10 },
  button: { width: 180 },
});
