import { useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { isUnanswered } from '@/core/api/errors';
import { spaced } from '@/core/async';
import { useTracking } from '@/core/events/tracking';
import { useLatest } from '@/core/hooks/useLatest';
import type { AuthRoutes, ScreenProps } from '@/shell/routes';
import { Spinner } from '@/ui/feedback/Spinner';
import { AppOTPInput, type OTPInputHandle } from '@/ui/fields/AppOTPInput';
import { usePrefetchLoadingScreens } from '@/ui/loadingOverlay/loadingScreens';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { AuthScreen } from '../AuthScreen';
import { AuthTokenCache } from '../flow/AuthTokenCache';
import { findAuthFailure } from '../flow/authFailure';
import { useAuthFailure } from '../flow/useAuthFailure';
import { useAuthNavigation } from '../flow/useAuthNavigation';
import { LoginDescription, LoginHeading } from '../loginText';
import { useFocusOnShow } from '../useFocusOnShow';
import { useOTPVerificationForm } from './useOTPVerificationForm';

/** Takes the code that was texted to the member. */
export function OPTVerificationScreen({
  route,
  navigation,
}: ScreenProps<AuthRoutes, 'OPTVerification'>) {
  const { navigate, goBack, continueWithAuthResponse } = useAuthNavigation();
  const showFailure = useAuthFailure();
  const { borderBlue, red, yellow, textFieldBackgroundColor } = useTheme();
  const { log } = useTracking();
  const { code, submit, openManualVerification } = useOTPVerificationForm();
  const [isBusy, setBusy] = useState(false);
  const input = useRef<OTPInputHandle>(null);
  useFocusOnShow(input);
  usePrefetchLoadingScreens();

  const phoneNumber = AuthTokenCache.phone?.value ?? '';
  const savoraPhoneNumber = route.params?.savoraPhoneNumber;

  async function verify() {
    const sent = code.valueRef.current;
    // The member may have left, and another number may be waiting for its code by now.
    if (!sent || !navigation.isFocused()) return;
    setBusy(true);
    try {
      await continueWithAuthResponse(await submit());
    } catch (failure) {
      if (findAuthFailure(failure, ['expired token'])) showFailure(failure);
      // Another one has been typed meanwhile, and goes out next.
      else if (code.valueRef.current !== sent) return;
      else if (isUnanswered(failure)) {
        // The code may well be right.
        clearCode();
        showFailure(failure);
      } else invalidCode(sent);
    } finally {
      setBusy(false);
    }
  }
  const latestVerify = useLatest(verify);
  const [verifyNext] = useState(() => spaced(() => latestVerify.current(), 2000));

  function clearCode() {
    code.onChangeValue('');
    input.current?.clear();
  }

  function invalidCode(refused: string) {
    code.setValidationError('Invalid OTP Code');
    setTimeout(() => {
      if (code.valueRef.current !== refused) return;
      clearCode();
      if (navigation.isFocused()) input.current?.focus();
    }, 800);
  }

  async function textInstead() {
    await openManualVerification(savoraPhoneNumber);
    navigate('SMSVerificationPolling', { savoraPhoneNumber });
  }

  return (
    <AuthScreen onBack={goBack}>
      <LoginHeading>Enter verification code</LoginHeading>
      <LoginDescription
        style={styles.description}
      >{`Code texted to ${phoneNumber}`}</LoginDescription>
      <AppOTPInput
        ref={input}
        numberOfDigits={6}
        autoFocus={false}
        focusColor={borderBlue}
        focusStickBlinkingDuration={1000}
        otpBorder={code.invalid ? red : textFieldBackgroundColor}
        invalid={code.invalid}
        onFilled={(filled) => {
          Keyboard.dismiss();
          if (filled === code.valueRef.current) return;
          code.onChangeValue(filled);
          log('enter_2fa_code', { phone_number: phoneNumber });
          verifyNext();
        }}
      />
      {savoraPhoneNumber && (
        <Touchable accessibilityRole="button" onPressIn={textInstead} style={styles.textUs}>
          <Label style={styles.line}>
            {"Didn't get a code?  "}
            <Label color="borderBlue" style={styles.line}>
              Tap to text us instead
            </Label>
          </Label>
        </Touchable>
      )}
      {isBusy && (
        // A wrong code is refused before it shows. With the right one the restaurants are loaded.
        <Animated.View entering={FadeIn.delay(400)} style={styles.busy}>
          <Spinner color={yellow} />
        </Animated.View>
      )}
    </AuthScreen>
  );
}

const styles = StyleSheet.create({
  description: { marginBottom: 24 },
  textUs: { marginTop: 24, paddingVertical: 8 },
  line: { lineHeight: 22 },
  busy: { alignItems: 'center', marginTop: 24 },
});
