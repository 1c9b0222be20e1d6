import { SavoraError } from '@/core/api/errors';
import { entryOf, textOf } from '@/core/wire';
import { AuthTokenCache } from './AuthTokenCache';

const actions = [
  'login_success',
  'signup_prompt',
  'email_prompt',
  'email_re_prompt',
  'auth_prompt',
  'sms_opt_in_prompt',
  'verify_sna',
  'verify_email',
  'verify_sms_otp',
] as const;

/** The step that the backend asks for next. */
type AuthAction = (typeof actions)[number];

type Token = string | null;

/** What every verification call is answered with. */
export type AuthResponseRecord = {
  verify_action: AuthAction;
  auth_token?: Token;
  phone_token?: Token;
  email_token?: Token;
  sna_url?: string;
  phone_number?: string | number;
  prefill?: { first_name?: string; last_name?: string };
};

export type AuthResponse = {
  action: AuthAction;
  /** The member's bearer token: the step has signed them in. */
  authToken?: Token;
  phoneToken?: Token;
  emailToken?: Token;
  /** With "verify_sna": the address by which the carrier confirms the phone. */
  snaUrl?: string;
  /** With "verify_sms_otp": our own number, which the member may text instead of typing a code. */
  phoneNumber?: string;
  /** With "signup_prompt": what the form starts with. */
  prefill?: { first_name?: string; last_name?: string };
  /** Filled in by the phone and refused: the password screen tries it once more. Never sent by the backend. */
  password?: string;
};

/** What a verification call sends, as far as the tokens that it earns belong to it. */
type AuthRequest = { phone_number?: string; cc?: string; email?: string };

const toCamelCase = (name: string) =>
  name.replace(/_([a-z\d])/g, (_, letter: string) => letter.toUpperCase());

/** Reads an answer and keeps its tokens for the steps that follow. */
export function transformAuthResponse(record: unknown, request: AuthRequest = {}): AuthResponse {
  const { verifyAction, ...others } = Object.fromEntries(
    Object.entries(record ?? {}).map(([name, value]) => [toCamelCase(name), value]),
  );
  const response: AuthResponse = {
    ...others,
    action: verifyAction,
    snaUrl: textOf(others.snaUrl),
    phoneNumber: textOf(others.phoneNumber),
    prefill: entryOf(others.prefill, ({ first_name, last_name }) => ({
      first_name: textOf(first_name),
      last_name: textOf(last_name),
    })),
  };
  if (!isKnown(response))
    throw new SavoraError(
      `This app version is outdated, please update to login to your Savora account. Invalid action: ${verifyAction}`,
      'Something went wrong',
    );
  keepTokens(response, request);
  return response;
}

const isKnown = ({ action, authToken, phoneToken, emailToken }: AuthResponse) =>
  actions.includes(action) &&
  [authToken, phoneToken, emailToken].every((token) => token == null || typeof token === 'string');

/** A number or an address stays with its token until a request sends another one. */
function keepTokens(response: AuthResponse, { phone_number, cc, email }: AuthRequest) {
  const { phoneToken, emailToken } = response;
  const { phone } = AuthTokenCache;
  if ('phoneToken' in response)
    AuthTokenCache.phone = {
      token: phoneToken,
      value: phone_number || phone?.value,
      cc: cc || phone?.cc,
    };
  if ('emailToken' in response)
    AuthTokenCache.email = { token: emailToken, value: email || AuthTokenCache.email?.value };
  if ('phoneToken' in response || 'emailToken' in response) AuthTokenCache.save();
}
