import { useRoute } from '@react-navigation/native';
import { now } from '@/core/clock';
import { NavigationRef } from '@/core/navigation';
import { formatPhoneNumber } from '@/domain/labels';
import { OTPIllustration } from '@/illustrations/OTPIllustration';
import { useNavigation } from '@/shell/useNavigation';
import { store } from '@/store/store';
import { useAlert } from '@/ui/alert/useAlert';
import { AuthTokenCache } from './AuthTokenCache';
import type { AuthResponse } from './authResponse';
import { type AuthRoute, nextAuthRoute, routeAfterSignIn } from './nextAuthRoute';
import { enter } from './signIn';

type Open = (...route: AuthRoute) => void;

/** Every sign-in screen hands its answers to `continueWithAuthResponse`, which opens the next step. */
export function useAuthNavigation() {
  const navigation = useNavigation();
  const { name, params } = useRoute();
  const { alert, withError } = useAlert();

  const navigate = navigation.navigate as Open;
  // A verification that is done is nothing to go back to.
  const open =
    name === 'SNAVerification' || name === 'OPTVerification'
      ? (navigation.replace as Open)
      : navigate;

  function goBack() {
    // A late failure must not close the screen that the member has gone on to.
    if (!navigation.isFocused()) return;
    const { phone } = AuthTokenCache;
    const [first, second, third] = navigation.getState().routes;
    const isPhoneVerified =
      first?.name === 'PhoneLogin' && second && second.name !== 'OPTVerification' && !third;
    if (!isPhoneVerified || !phone?.token) return navigation.goBack();
    const number = formatPhoneNumber(phone.value ?? '', phone.cc ?? 'US');
    alert('Edit phone number?', `${number} has already been verified.`, {
      icon: <OTPIllustration height={120} />,
      actions: [
        {
          text: 'Edit Phone Number',
          style: 'cancel',
          onPress({ closeModal }) {
            navigation.goBack();
            closeModal();
          },
        },
        { text: 'Cancel', style: 'normal' },
      ],
    });
  }

  return {
    navigate: navigation.navigate,
    goBack,
    /**
     * Signs the member in when the answer has a token, then opens the next step. Fails when this
     * version doesn't know the step.
     */
    async continueWithAuthResponse(response: AuthResponse) {
      if (response.authToken)
        await enter(response.authToken).catch((failure) => withError(failure));
      const route = nextAuthRoute(response, (params as { email?: string } | undefined)?.email);
      if (!route) finish();
      else if (navigation.isFocused()) open(...route);
      // Who has gone back meanwhile stays where they are, unless they are signed in by now.
      else if (response.authToken) navigate(...route);
    },
    /** Goes on with an e-mail address that is still to be verified. */
    skipVerificationStep: finish,
  };
}

/** Leaves the sign-in for good. Not once more, when a late answer finds the member in the app. */
function finish() {
  const root = NavigationRef.current;
  if (root?.getRootState()?.routes.at(-1)?.name !== 'Login') return;
  const [name, params] = routeAfterSignIn(store.getState().user, now());
  root.reset({ routes: [{ name, params }] });
}
