import { noConnectionError, SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { sessionGuard } from '@/core/session';
import { finishPendingReset } from '@/domain/heartbeat';
import { store } from '@/store/store';
import { AuthTokenCache } from './AuthTokenCache';
import { type AuthResponse, transformAuthResponse } from './authResponse';
import { PATIENCE } from './signIn';

type PhoneLogin = {
  cc: string;
  /** With the country's prefix: "+12125550101". */
  phoneNumber: string;
  /** Absent unless the member was asked. */
  marketingOptIn?: boolean;
};

type NewUser = { password: string; birthday: string; firstName: string; lastName: string };

const phoneToken = () => AuthTokenCache.phone?.token ?? undefined;
const emailToken = () => AuthTokenCache.email?.token ?? undefined;

/** The calls of the sign-in. Each answer names the next step: hand it to the router. */
const IN_TIME = { limit: PATIENCE };

export const authActions = {
  loginWithPhone: ({ cc, phoneNumber, marketingOptIn }: PhoneLogin) =>
    verify('/api/v5/verifications/phone', {
      cc,
      phone_number: phoneNumber,
      opt_in_sms: marketingOptIn,
      opt_in_sms_checkbox_shown: marketingOptIn !== undefined,
      opt_in_sms_source: 'signup',
      auth_source: 'user_app',
    }),

  /** The carrier confirms the phone while the address is read. What it answers doesn't matter. */
  async verifyWithSNA(snaUrl?: string) {
    if (snaUrl)
      await SavoraAPI()
        .get(snaUrl, IN_TIME)
        .catch(() => {});
    return verify('/api/v5/verifications/phone/verify', {
      phone_token: phoneToken(),
      verify_action: 'verify_sna',
      verification: 'sna',
    });
  },

  verifyWithOTP: (code: string) =>
    inOwnWords(
      verify('/api/v5/verifications/phone/verify', {
        phone_token: phoneToken(),
        verification_code: code,
        verify_action: 'verify_sms_otp',
        verification: 'otp_code',
      }),
    ),

  /** Whether the member's text message has arrived. Fails until it has. */
  checkOTPVerificationStatus: () =>
    verify('/api/v5/verifications/phone/verify', {
      phone_token: phoneToken(),
      verify_action: 'verify_sms_otp',
      verification: 'sms',
    }),

  initiateEmailVerification: (email: string, rePrompt: boolean) =>
    inOwnWords(
      verify('/api/v5/verifications/email', {
        verify_action: rePrompt ? 'email_re_prompt' : 'email_prompt',
        phone_token: phoneToken(),
        email,
      }),
    ),

  /** Whether the link in the e-mail has been followed. Fails until it has. */
  checkEmailVerificationStatus: () =>
    verify('/api/v5/verifications/email/verify', { email_token: emailToken() }),

  loginWithPassword: (password: string) =>
    verify('/api/v5/verifications/auth', {
      phone_token: phoneToken(),
      email_token: emailToken(),
      password,
    }),

  createUser: ({ password, birthday, firstName, lastName }: NewUser) =>
    verify('/api/v5/verifications/signup', {
      phone_token: phoneToken(),
      email_token: emailToken(),
      password,
      password_confirmation: password,
      birthday,
      first_name: firstName,
      last_name: lastName,
      tos_checkbox: true,
      opt_in_email: true,
      tos_agree_source: 'signup_app',
    }),
};

export const useAuthActions = () => authActions;

async function verify(path: string, body: Record<string, unknown>): Promise<AuthResponse> {
  // The wipe after a former session would take the tokens that this call earns.
  await finishPendingReset();
  const isCurrent = sessionGuard();
  try {
    const { data } = await SavoraAPI().post(path, body, IN_TIME);
    // An empty answer tells no outcome.
    if (typeof data === 'string') throw noConnectionError();
    if (isCurrent()) return transformAuthResponse(data, body);
  } catch (failure) {
    if (isCurrent()) throw failure;
  }
  // Somebody has signed in meanwhile: no screen waits for this answer any more.
  return new Promise(() => {});
}

const inOwnWords = (answer: Promise<AuthResponse>) =>
  answer.catch((failure) => {
    throw SavoraError.fromUnknown(failure);
  });

/** Asks for the verification e-mail once more. */
export const resendVerificationEmail = () =>
  SavoraAPI().post('/api/v5/verifications/email/resend', {
    email_token: emailToken(),
    auth_token: store.getState().user.token,
  });
