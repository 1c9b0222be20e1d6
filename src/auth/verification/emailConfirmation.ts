import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';

/** Confirms the member's e-mail address with the token of the link that was sent there. */
export async function confirmEmail(token: string): Promise<void> {
  // The token is the rest of the link's path: escaped already, and it may hold slashes.
  const segments = token.split('/').map(decodeURIComponent);
  await SavoraAPI().get(apiPath`/api/v5/current_user/confirm_email/${segments}`);
}

/** Sends the member a new link. */
export const resendConfirmation = () =>
  SavoraAPI().post('/api/v5/current_user/resend_confirmation_token');
