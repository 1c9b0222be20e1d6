import { useRoute } from '@react-navigation/native';
import { setVPNDetectedFlag } from '@/core/regionBlocking';
import { startSession } from '@/core/session';
import { finishPendingReset, startHeartbeat } from '@/domain/heartbeat';
import { useNavigation } from '@/shell/useNavigation';
import { setCountry } from '@/store/settingsSlice';
import { store } from '@/store/store';
import { setUser } from '@/store/userSlice';
import { useAlert } from '@/ui/alert/useAlert';
import type { AuthResponse } from './authResponse';
import { getCurrentUser } from './currentUser';
import { nextAuthRoute } from './nextAuthRoute';

/** Every sign-in screen hands its answers to `continueWithAuthResponse`, which opens the next step. */
export function useAuthNavigation() {
  const navigation = useNavigation();
  const { email } = (useRoute().params ?? {}) as { email?: string };
  const { withError } = useAlert();

  const finish = () => navigation.navigate('Loading', { showEmailVerificationToast: true });

  return {
    navigate: navigation.navigate,
    goBack: () => navigation.goBack(),
    /** Signs the member in when the answer has a token. Fails for a step that this version doesn't know. */
    async continueWithAuthResponse(response: AuthResponse) {
      if (response.authToken) await signIn(response.authToken).catch(withError);
      const route = nextAuthRoute(response, email);
      if (route) navigation.navigate(...(route as Parameters<typeof navigation.navigate>));
      else finish();
    },
    /** Ends the sign-in with an e-mail address that is still to be verified. */
    skipVerificationStep: finish,
  };
}

async function signIn(token: string) {
  await finishPendingReset();
  const user = await getCurrentUser(token);
  startSession();
  store.dispatch(setUser(user));
  if (user.country) store.dispatch(setCountry(user.country));
  setVPNDetectedFlag(false);
  await startHeartbeat({ forceStale: true });
}
