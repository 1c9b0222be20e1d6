import { SavoraAPI } from '@/core/api/SavoraAPI';
import { encodeLink } from '@/core/links';

/** Confirms the member's e-mail address with the token of the link that was sent there. */
export async function confirmEmail(token: string): Promise<void> {
  // A crafted token could otherwise lead to any other path of the server.
  if (token.split('/').some((segment) => /^(\.|%2e){1,2}$/i.test(segment)))
    throw new Error('No token looks like this');
  await SavoraAPI().get(`/api/v5/current_user/confirm_email/${encodeLink(token)}`);
}

/** Sends the member a new link. */
export const resendConfirmation = () =>
  SavoraAPI().post('/api/v5/current_user/resend_confirmation_token');
