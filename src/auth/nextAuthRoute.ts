import type { AuthRoutes } from '@/shell/routes';
import type { AuthResponse } from './authResponse';

/** A route of the sign-in, with its parameters. */
export type AuthRoute = {
  [Name in keyof AuthRoutes]: [name: Name, params?: AuthRoutes[Name]];
}[keyof AuthRoutes];

/** The screen for the step that an answer asks for. None: the sign-in has come to its end. */
export function nextAuthRoute(response: AuthResponse, email?: string): AuthRoute | undefined {
  const { action, authToken, password, prefill, snaUrl, phoneNumber } = response;
  switch (action) {
    case 'login_success':
      return undefined;
    case 'verify_email':
      return ['EmailVerificationPolling', { skippable: Boolean(authToken) }];
    case 'sms_opt_in_prompt':
      return ['Login'];
    case 'email_prompt':
      return ['EmailConfirmation', { email }];
    case 'auth_prompt':
      return ['PasswordConfirmation', { password }];
    case 'signup_prompt':
      return ['Register', { firstName: prefill?.first_name, lastName: prefill?.last_name }];
    case 'verify_sna':
      return ['SNAVerification', { snaUrl: snaUrl ?? '', email }];
    case 'verify_sms_otp':
      return ['OPTVerification', { savoraPhoneNumber: phoneNumber?.toString(), email }];
    default:
      // The e-mail screen deals with "email_re_prompt" itself.
      throw new Error(
        'This app version is outdated, please update to login to your Savora account',
      );
  }
}
