import { useRef, useState } from 'react';
import { Keyboard, Platform, type ScrollView, StyleSheet } from 'react-native';
import { wait } from '@/core/async';
import { config } from '@/core/config';
import { useTracking } from '@/core/events/tracking';
import type { AuthRoutes, ScreenProps } from '@/shell/routes';
import { HyperLink } from '@/ui/buttons/HyperLink';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { ErrorAnchor } from '@/ui/fields/ErrorAnchor';
import { type FieldHandle, FormTextField } from '@/ui/fields/FormTextField';
import { validateAllInputs } from '@/ui/fields/formInput';
import { TextInput } from '@/ui/fields/TextInput';
import { ReplayMask } from '@/ui/ReplayMask';
import { useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';
import { AuthScreen } from '../AuthScreen';
import { ContinueButton } from '../ContinueButton';
import { AuthTokenCache } from '../flow/AuthTokenCache';
import { useAuthFailure } from '../flow/useAuthFailure';
import { useAuthNavigation } from '../flow/useAuthNavigation';
import { LoginHeading } from '../loginText';
import { passwordField } from '../passwordField';
import { Agreement } from './Agreement';
import { useRegistrationForm } from './useRegistrationForm';

/** The second half of a sign-up. It works together with the phone's own password manager. */
export function PasswordCreateScreen({ route }: ScreenProps<AuthRoutes, 'PasswordCreate'>) {
  const { continueWithAuthResponse, goBack } = useAuthNavigation();
  const showFailure = useAuthFailure();
  const { log } = useTracking();
  const { borderBlue, red, green } = useTheme();
  const form = useRegistrationForm({ ...route.params, email: AuthTokenCache.email?.value });
  const { password, passwordConfirm, terms, email } = form;
  const [isFilledIn, setFilledIn] = useState(false);
  const [isTermsMissing, setTermsMissing] = useState(false);
  const scroll = useRef<ScrollView>(null);
  const first = useRef<FieldHandle>(null);
  const second = useRef<FieldHandle>(null);

  const arePasswordsReady = validateAllInputs([password, passwordConfirm]);
  const isSecondLocked = isFilledIn && password.value === passwordConfirm.value;
  /** There is nothing to repeat yet, or it is done. */
  const leadsBack = () => isSecondLocked || !password.valueRef.current.trim();
  // The phone offers a known password for an empty field, and to keep the one that is typed.
  const isNew = !isFilledIn && password.value.trim() !== '';
  const shared = {
    ...passwordField,
    textContentType: isNew ? 'newPassword' : 'password',
    autoComplete: isNew ? 'new-password' : 'current-password',
  } as const;

  const repeatAgain = () => passwordConfirm.value && passwordConfirm.onChangeValue('');
  const closeKeyboardWhenReady = () =>
    validateAllInputs([password, passwordConfirm]) && Keyboard.dismiss();

  function leave() {
    password.onChangeValue('');
    passwordConfirm.onChangeValue('');
    log('click_sign_up_back_button');
    setTimeout(goBack, 200);
  }

  function checkForBlankPassword() {
    if (!password.valueRef.current) password.setValidationError('Password is required');
    else if (!passwordConfirm.valueRef.current)
      passwordConfirm.setValidationError('Password confirmation is required');
    else return false;
    return true;
  }

  async function next() {
    Keyboard.dismiss();
    // Phones empty a field with a suggested password as it is left.
    await wait(200);
    if (checkForBlankPassword()) return;
    if (!terms.value) return setTermsMissing(true);
    try {
      await continueWithAuthResponse(await form.submit());
    } catch (failure) {
      showFailure(failure);
    }
  }

  return (
    <AuthScreen onBack={leave} scrollRef={scroll}>
      <LoginHeading>Set your password</LoginHeading>
      {email !== '' && (
        // For the password manager, which files the password under it.
        <TextInput
          accessibilityLabel="Email"
          tabIndex={-1}
          value={email}
          textContentType="emailAddress"
          autoComplete="email"
          style={styles.unseen}
        />
      )}
      <ReplayMask style={styles.field}>
        <FormTextField
          {...shared}
          ref={first}
          autoFocus
          label="Password"
          {...password}
          onChangeValue={(text) => {
            password.onChangeValue(text);
            if (text !== passwordConfirm.valueRef.current) setFilledIn(false);
            else closeKeyboardWhenReady();
          }}
          borderColor={!password.value ? borderBlue : password.isInputValid() ? green : red}
          onAutoComplete={() => {
            setFilledIn(true);
            repeatAgain();
          }}
          onKeyPress={({ nativeEvent: { key } }) => {
            if (key.length > 1 && key !== 'Backspace' && key !== 'Enter') return;
            setFilledIn(false);
            repeatAgain();
          }}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => second.current?.focus()}
          // Phones empty the field, or fill it, without reporting a change.
          onEndEditing={({ nativeEvent: { text } }) => {
            if (!text || password.checkValidation(text)) password.onChangeValue(text);
            log('enter_sign_up_password');
          }}
        />
      </ReplayMask>
      <ReplayMask style={styles.field}>
        <FormTextField
          {...shared}
          ref={second}
          label="Confirm Password"
          {...passwordConfirm}
          onChangeValue={(text) => {
            passwordConfirm.onChangeValue(text);
            closeKeyboardWhenReady();
          }}
          borderColor={passwordConfirm.value ? green : borderBlue}
          autoScrollRef={scroll}
          fieldPointerEvents={isSecondLocked ? 'none' : 'auto'}
          onPress={() => isSecondLocked && first.current?.focus()}
          onFocus={() => leadsBack() && first.current?.focus()}
          // Else the Tab key would never get past this field.
          tabIndex={Platform.OS === 'web' && leadsBack() ? -1 : undefined}
          onEndEditing={() => log('confirm_sign_up_password')}
        />
      </ReplayMask>
      <Terms
        active={terms.value}
        invalid={isTermsMissing}
        onChange={(agreed) => {
          log('check_sign_up_terms_agreement');
          terms.onChangeValue(agreed);
          if (agreed) setTermsMissing(false);
        }}
      />
      <ContinueButton disabled={!arePasswordsReady} onPress={next} />
    </AuthScreen>
  );
}

const TERMS_MISSING = 'You must accept our terms of use to continue';

type TermsProps = { active: boolean; invalid: boolean; onChange: (agreed: boolean) => void };

function Terms(box: TermsProps) {
  const { branding, links } = useAppConfig();
  const { appName } = branding;
  const url = links.policies.value || config.POLICIES_PAGE || '';
  return (
    <>
      <Agreement label="I agree to the terms" {...box}>
        <InfoText style={styles.terms}>
          I agree to {appName}'s <HyperLink label="Terms of Use" url={url} /> and{' '}
          <HyperLink label="Privacy Policy" url={url} /> and{' '}
          <HyperLink label="Notice of Financial Incentive" url={url} />, which includes receiving
          marketing emails from {appName}.
        </InfoText>
      </Agreement>
      {box.invalid && <ErrorAnchor>{TERMS_MISSING}</ErrorAnchor>}
    </>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', left: -9999, width: 100, pointerEvents: 'none' },
  field: { marginTop: 10 },
  terms: { flex: 1, lineHeight: 20 },
});
