import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatest } from '@/core/hooks/useLatest';
import type { AuthRoutes, ScreenProps } from '@/shell/routes';
import { Spinner } from '@/ui/feedback/Spinner';
import { SCREEN_HEIGHT, useTheme } from '@/ui/theme';
import { AuthScreen } from '../AuthScreen';
import { AuthTokenCache } from '../flow/AuthTokenCache';
import { useAuthActions } from '../flow/useAuthActions';
import { useAuthFailure } from '../flow/useAuthFailure';
import { useAuthNavigation } from '../flow/useAuthNavigation';
import { LoginDescription, LoginHeading } from '../loginText';

/** The carrier confirms the phone number. The member only waits. */
export function SNAVerificationScreen({
  route,
  navigation,
}: ScreenProps<AuthRoutes, 'SNAVerification'>) {
  const { yellow } = useTheme();
  const { verifyWithSNA } = useAuthActions();
  const { continueWithAuthResponse, goBack } = useAuthNavigation();
  const showFailure = useAuthFailure();

  const verify = useLatest(async () => {
    try {
      await continueWithAuthResponse(await verifyWithSNA(route.params?.snaUrl));
    } catch (failure) {
      // Without a question: there is nothing to stay here for.
      if (navigation.isFocused()) navigation.goBack();
      showFailure(failure, ['forbidden', 'too many tries']);
    }
  });
  useFocusEffect(
    useCallback(() => {
      verify.current();
    }, [verify]),
  );

  return (
    <AuthScreen onBack={goBack}>
      <View style={styles.content}>
        <Spinner type="WanderingCubes" size={80} color={yellow} />
        <LoginHeading center style={styles.heading}>
          Verifying your number
        </LoginHeading>
        <LoginDescription center>{AuthTokenCache.phone?.value}</LoginDescription>
      </View>
    </AuthScreen>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', marginTop: 0.3 * SCREEN_HEIGHT - 24 },
  heading: { marginTop: 32 },
});
