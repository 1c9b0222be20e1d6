/*
 * Recognises e-mail confirmation links and carries them out: the token from the path is confirmed,
 * the user is told the outcome, and after a success the user is loaded again. A refused token
 * leads to a new e-mail instead, while failures that end the link go back to the caller.
 */
import { confirmEmail, resendConfirmation } from '@/auth/verification/emailConfirmation';
import { verificationReward } from '@/auth/verification/verificationReward';
import { reloadUser } from '@/domain/member/currentUser';
import { navigateToTab } from './appRoutes';
import type { ArrivedLink, LinkedApp } from './linkedApp';
import { answerTo, awaitHeartbeat, endsLink, inSession } from './linkWaits';

/**
 * The group takes what follows the slash: "/verify-email/abc" gives "abc", a bare "/verify-email"
 * gives an empty token, which skips confirmation and only navigates.
 */
const confirmation = /^\/(?:verify-email|enterprise_user_confirmation)\/?(.*)/;

export const isEmailLink = ({ path }: ArrivedLink) => confirmation.test(path);

/** Confirms the e-mail address that the link was sent to. */
export async function followEmailLink({ path }: ArrivedLink, app: LinkedApp): Promise<void> {
  app.showOverlay(false);
  const token = path.match(confirmation)?.[1];
  try {
    if (token) await answerTo(confirmEmail(token));
  } catch (failure) {
    // Rethrown before the resend, so that such a failure isn't reported as an expired link.
    if (endsLink(failure)) throw failure;
    // Not awaited: the alert doesn't wait for it, and the catch prevents an unhandled rejection.
    resendConfirmation().catch(() => {});
    return app.alert({
      title: 'Expired Link',
      body: 'This verification link has expired, we have sent another to your email',
      look: 'warning',
    });
  }
  if (token) {
    // The offer that waited for it can be used from now on.
    await awaitHeartbeat();
    app.alert({ title: 'Email Verified', body: describeReward(), look: 'verified' });
    await inSession(reloadUser());
  }
  // The router handles these links before it closes modals, so one may still be open here; the tab
  // then stays as it is.
  if (!app.hasOpenModal()) navigateToTab('Discovery');
}

function describeReward(): string {
  const reward = verificationReward();
  if (!reward)
    return 'Your email has been verified, you will now be eligible for promotions and rewards!';
  return `Your email has been verified, you can now use your ${reward} during checkout!`;
}
