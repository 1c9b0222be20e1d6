/*
 * Takes the member's phone number, sends it and acts on the answer. usePhoneAuthForm holds the
 * fields, LoginView draws them, and submit joins the two: it opens the next step, asks for consent
 * to text messages on this same screen, or shows why the call failed. A link can fill in the
 * number, but doesn't send it.
 */
import { useEffect, useState } from 'react';
import { SavoraError } from '@/core/api/errors';
import { useTracking } from '@/core/events/tracking';
import type { AuthRoutes, ScreenProps } from '@/shell/routes';
import { findAuthFailure } from '../flow/authFailure';
import { useAuthFailure } from '../flow/useAuthFailure';
import { useAuthNavigation } from '../flow/useAuthNavigation';
import { readPhoneNumber } from './countries';
import { LoginView } from './LoginView';
import { usePhoneAuthForm } from './usePhoneAuthForm';

/** Where every sign-in and sign-up starts. */
export function LoginScreen({ route }: ScreenProps<AuthRoutes, 'PhoneLogin'>) {
  const { continueWithAuthResponse, navigate } = useAuthNavigation();
  const showFailure = useAuthFailure();
  const { log } = useTracking();
  const form = usePhoneAuthForm();
  const [showTermsCheckbox, setTermsCheckboxVisibility] = useState(false);

  const phone = phoneOf(route.params);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new link fills in the form.
  useEffect(() => {
    // A link without a number leaves the fields as they are.
    if (phone === undefined) return;
    const { digits, country } = readPhoneNumber(phone);
    form.country.onChangeValue(country);
    form.phoneNumber.onChangeValue(digits);
  }, [phone]);

  async function submit() {
    // Kept because the member can go on typing while the call runs.
    const phone_number = form.fullNumber();
    /** The new number is still to be sent. */
    const isCorrected = () => form.fullNumber() !== phone_number;
    try {
      const response = await form.submit();
      // This answer is about a number that no longer stands in the field, so it must not open a
      // screen.
      if (isCorrected()) return;
      // Handled here and not by the router: the checkbox appears unticked, and the member presses
      // the button again.
      if (response.action === 'sms_opt_in_prompt') {
        setTermsCheckboxVisibility(true);
        form.smsTerms.onChangeValue(false);
        log('enter_sign_up_phone_number', { phone_number });
        return;
      }
      // While the checkbox is shown, LoginView logs the press as a sign-up instead.
      if (!showTermsCheckbox) log('enter_phone_number_to_login', { phone_number });
      await continueWithAuthResponse(response);
    } catch (failure) {
      // After a correction, only a failure that findAuthFailure recognises still gets through.
      if (isCorrected() && !findAuthFailure(failure)) return;
      const { type } = SavoraError.fromUnknown(failure);
      // The request for consent can also arrive as a failure. Here the checkbox keeps its value.
      if (type === 'sms_opt_in_prompt') setTermsCheckboxVisibility(true);
      // The field says itself what is wrong with the number.
      else if (type !== 'invalid_phone_number')
        showFailure(failure, ['forbidden', 'too many tries']);
    }
  }

  return (
    <LoginView
      form={form}
      submit={submit}
      showTermsCheckbox={showTermsCheckbox}
      setTermsCheckboxVisibility={setTermsCheckboxVisibility}
      openNetworkConfig={() => navigate('NetworkConfig')}
    />
  );
}

type LoginParams = { phone?: string; params?: { phone?: string } };

/** A link that opens the sign-in may have packed its parameters once more. */
const phoneOf = (params: LoginParams = {}) => params.params?.phone ?? params.phone;
