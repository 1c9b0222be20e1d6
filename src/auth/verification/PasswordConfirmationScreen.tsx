import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { resetPassword } from '@/domain/member/currentUser';
import type { AuthRoutes, ScreenProps } from '@/shell/routes';
import { useNetworkAlert } from '@/ui/alert/networkAlert';
import { useAlert } from '@/ui/alert/useAlert';
import type { ButtonHandle } from '@/ui/buttons/Button';
import { type FieldHandle, FormTextField } from '@/ui/fields/FormTextField';
import { ReplayMask } from '@/ui/ReplayMask';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { AuthScreen } from '../AuthScreen';
import { ContinueButton } from '../ContinueButton';
import { AuthTokenCache } from '../flow/AuthTokenCache';
import { useAuthFailure } from '../flow/useAuthFailure';
import { useAuthNavigation } from '../flow/useAuthNavigation';
import { LoginHeading } from '../loginText';
import { passwordField } from '../passwordField';
import { useFocusOnShow } from '../useFocusOnShow';
import { usePasswordAuthForm } from './usePasswordAuthForm';

/** Takes the password of the account whose e-mail address is known by now. */
export function PasswordConfirmationScreen({
  route,
}: ScreenProps<AuthRoutes, 'PasswordConfirmation'>) {
  const { continueWithAuthResponse, goBack } = useAuthNavigation();
  const showFailure = useAuthFailure();
  const { alert } = useAlert();
  const { showError } = useNetworkAlert();
  const { borderBlue, red, green } = useTheme();
  const { log } = useTracking();
  const { password, submit } = usePasswordAuthForm();
  const [isSendingLink, setSendingLink] = useState(false);
  const field = useRef<FieldHandle>(null);
  const continueButton = useRef<ButtonHandle>(null);
  useFocusOnShow(field);

  const email = AuthTokenCache.email?.value ?? '';
  const handedOver = route.params?.password;

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the screen opens.
  useEffect(() => {
    if (!handedOver) return;
    password.onChangeValue(handedOver);
    continueButton.current?.press();
  }, []);

  async function next() {
    try {
      const response = await submit();
      if (!response) return;
      log('enter_login_password', { email });
      await continueWithAuthResponse(response);
    } catch (failure) {
      showFailure(failure);
    }
  }

  async function sendResetLink() {
    if (isSendingLink) return;
    setSendingLink(true);
    log('click_forgot_password', { email });
    try {
      await resetPassword(email);
      alert('Check your email.', 'We have sent a password reset link to your email address.', {
        status: 'success',
      });
    } catch (failure) {
      showError(failure);
    } finally {
      setSendingLink(false);
    }
  }

  return (
    <AuthScreen onBack={goBack}>
      <LoginHeading>Please sign in</LoginHeading>
      <FormTextField
        label="Email"
        value={email}
        editable={false}
        dimWhenDisabled={false}
        textContentType="emailAddress"
        autoComplete="email"
        containerStyle={styles.field}
      />
      <ReplayMask style={styles.field}>
        <FormTextField
          {...passwordField}
          ref={field}
          label="Password"
          {...password}
          borderColor={password.validationError ? red : password.value ? green : borderBlue}
          textContentType="password"
          autoComplete="current-password"
          returnKeyType="next"
          onAutoComplete={() => setTimeout(() => continueButton.current?.press())}
          // Phones empty the field without reporting a change.
          onEndEditing={({ nativeEvent: { text } }) => {
            if (!text && password.value) password.onChangeValue('');
          }}
          onSubmitEditing={() => continueButton.current?.press()}
        />
      </ReplayMask>
      <View style={styles.footer}>
        <Touchable
          accessibilityRole="button"
          aria-busy={isSendingLink}
          hitSlop={12}
          onPress={sendResetLink}
          style={isSendingLink && styles.busy}
        >
          <Label color="borderBlue" style={styles.forgot}>
            Forgot password?
          </Label>
        </Touchable>
        <ContinueButton buttonRef={continueButton} onPress={next} style={styles.button} />
      </View>
    </AuthScreen>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: 10 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 24,
  },
  busy: { opacity: 0.5 },
  forgot: { lineHeight: 24 },
  button: { marginTop: 0 },
});
