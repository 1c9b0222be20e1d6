import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import type { AuthRoutes, ScreenProps } from '@/shell/routes';
import type { ButtonHandle } from '@/ui/buttons/Button';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { type FieldHandle, FormTextField } from '@/ui/fields/FormTextField';
import { TextInput } from '@/ui/fields/TextInput';
import { ReplayMask } from '@/ui/ReplayMask';
import { AuthScreen } from '../AuthScreen';
import { ContinueButton } from '../ContinueButton';
import { findAuthFailure } from '../flow/authFailure';
import { useAuthFailure } from '../flow/useAuthFailure';
import { useAuthNavigation } from '../flow/useAuthNavigation';
import { LoginDescription, LoginHeading } from '../loginText';
import { passwordField } from '../passwordField';
import { useFocusOnShow } from '../useFocusOnShow';
import { useEmailAuthForm } from './useEmailAuthForm';

/** Asks for the e-mail address, which tells whether there is an account. */
export function EmailConfirmationScreen({ route }: ScreenProps<AuthRoutes, 'EmailConfirmation'>) {
  const { continueWithAuthResponse, goBack } = useAuthNavigation();
  const showFailure = useAuthFailure();
  const { requiredEmailDisplay, requiredEmailLabel } = useAppConfig().login;
  const { log } = useTracking();
  const { email, hiddenPassword, loading, submit } = useEmailAuthForm(route.params?.email);
  const field = useRef<FieldHandle>(null);
  const continueButton = useRef<ButtonHandle>(null);
  useFocusOnShow(field);

  async function next() {
    if (!email.checkValidation()) return;
    const address = { email: email.valueRef.current };
    /** The new address is still to be sent. */
    const isCorrected = () => email.valueRef.current !== address.email;
    try {
      const response = await submit();
      if (isCorrected()) return;
      const isNew = ['signup_prompt', 'email_re_prompt'].includes(response.action);
      log(isNew ? 'enter_sign_up_email' : 'enter_login_email', address);
      if (response.action === 'email_re_prompt')
        email.setValidationError(
          'That email looks odd. Please verify it is correct and then press continue.',
        );
      else await continueWithAuthResponse(response);
    } catch (failure) {
      if (isCorrected() && !findAuthFailure(failure)) return;
      showFailure(failure, ['expired token']);
    }
  }

  return (
    <AuthScreen onBack={goBack}>
      <LoginHeading>Please enter your email</LoginHeading>
      {requiredEmailDisplay.length > 0 && (
        <LoginDescription>
          Enter a valid {requiredEmailLabel} email to get started.
        </LoginDescription>
      )}
      <FormTextField
        ref={field}
        label="Email"
        {...email}
        onAutoComplete={() => setTimeout(() => continueButton.current?.press(), 200)}
        onSubmitEditing={() => continueButton.current?.press()}
        importantForAutofill="yes"
        textContentType="emailAddress"
        keyboardType="email-address"
        autoComplete="email"
        autoCapitalize="none"
        autoCorrect={false}
        containerStyle={styles.field}
      />
      <ReplayMask aria-hidden style={styles.unseen}>
        <TextInput
          {...passwordField}
          tabIndex={-1}
          textContentType="password"
          autoComplete="current-password"
          value={hiddenPassword.value}
          onChangeText={(text) => {
            hiddenPassword.onChangeValue(text);
            setTimeout(next);
          }}
        />
      </ReplayMask>
      <ContinueButton buttonRef={continueButton} loading={loading} onPress={next} />
    </AuthScreen>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: 10 },
  unseen: { height: 0, overflow: 'hidden', pointerEvents: 'none' },
});
