import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import type { AuthResponse } from '../flow/authResponse';
import { useAuthFailure } from '../flow/useAuthFailure';
import { useAuthNavigation } from '../flow/useAuthNavigation';
import { pollVerification } from './verificationPolling';

/**
 * Goes on by itself once a verification outside the app is done, while the screen is in sight.
 * `step` is the one that the screen is for.
 */
export function useVerificationPolling(
  check: () => Promise<AuthResponse>,
  step: AuthResponse['action'],
) {
  const latest = useLatest({
    check,
    goOn: useAuthNavigation().continueWithAuthResponse,
    onExpired: useAuthFailure(),
  });
  useFocusEffect(
    useCallback(
      () =>
        pollVerification({
          check: () => latest.current.check(),
          isStillWaiting: ({ action, authToken }) => action === step && !authToken,
          goOn: (answer) => latest.current.goOn(answer),
          onExpired: (failure) => latest.current.onExpired(failure),
        }),
      [latest, step],
    ),
  );
}
