import type { AuthRoutes, RootRoutes } from '@/shell/routes';
import type { User } from '@/store/records/user';
import type { AuthResponse } from './authResponse';

type RouteOf<Routes> = {
  [Name in keyof Routes]: [name: Name, params?: Routes[Name]];
}[keyof Routes];

/** A route that the sign-in leads to, with its parameters. */
export type AuthRoute = RouteOf<AuthRoutes> | RouteOf<Pick<RootRoutes, 'Loading' | 'Onboarding'>>;

const WEEK = 604_800_000;

/** The screen for the step that an answer asks for. None: the sign-in has come to its end. */
export function nextAuthRoute(response: AuthResponse, email?: string): AuthRoute | undefined {
  const { action, authToken, password, prefill, snaUrl, phoneNumber } = response;
  switch (action) {
    case 'login_success':
      return undefined;
    case 'verify_email':
      return ['EmailVerificationPolling', { skippable: Boolean(authToken) }];
    case 'sms_opt_in_prompt':
      return ['PhoneLogin'];
    case 'email_prompt':
      return ['EmailConfirmation', { email }];
    case 'auth_prompt':
      return ['PasswordConfirmation', { password }];
    case 'signup_prompt':
      return ['Register', { firstName: prefill?.first_name, lastName: prefill?.last_name }];
    case 'verify_sna':
      return ['SNAVerification', { snaUrl: snaUrl ?? '', email }];
    case 'verify_sms_otp':
      return ['OPTVerification', { savoraPhoneNumber: phoneNumber, email }];
    default:
      // The e-mail screen deals with "email_re_prompt" itself.
      throw new Error(
        'This app version is outdated, please update to login to your Savora account',
      );
  }
}

/** Where a member goes who has signed in. The newest are shown around first. */
export function routeAfterSignIn(
  { createdAt = 0, country }: Partial<User>,
  time: number,
): AuthRoute {
  if (createdAt > time - WEEK) return country === 'NZL' ? ['LegacyOnboarding'] : ['Onboarding'];
  return ['Loading', { showEmailVerificationToast: true, hasWaited: true }];
}
