/*
 * Sets up the stack for signing in and signing up: phone login, registration, the verification
 * steps and onboarding. The screens move between each other by route name, so the order of
 * declaration doesn't set the order of the steps.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { LoginScreen } from '@/auth/phone/LoginScreen';
import { PasswordCreateScreen } from '@/auth/signUp/PasswordCreateScreen';
import { RegisterScreen } from '@/auth/signUp/RegisterScreen';
import { EmailConfirmationScreen } from '@/auth/verification/EmailConfirmationScreen';
import { EmailVerificationPollingScreen } from '@/auth/verification/EmailVerificationPollingScreen';
import { OPTVerificationScreen } from '@/auth/verification/OPTVerificationScreen';
import { PasswordConfirmationScreen } from '@/auth/verification/PasswordConfirmationScreen';
import { SMSVerificationPollingScreen } from '@/auth/verification/SMSVerificationPollingScreen';
import { SNAVerificationScreen } from '@/auth/verification/SNAVerificationScreen';
import { LegacyOnboardingScreen } from '@/onboarding/legacy/LegacyOnboardingScreen';
import type { AuthRoutes } from '@/shell/routes';
import { pausedWhenHidden } from './hiddenScreens';
import { stackOptions } from './screenOptions';
import { sharedRouter } from './sharedRouter';

/**
 * The type parameter ties the names below to AuthRoutes, so a misspelt route fails to compile.
 */
const Stack = createNativeStackNavigator<AuthRoutes>();

/**
 * The start is named outright, so moving the declarations around doesn't change where the flow
 * begins. PasswordCreate and LegacyOnboarding switch off the swipe that would lead back to the
 * step before; on a native stack this option concerns iOS. Each getComponent hands back the same
 * module-level component every time, so a new render of the navigator doesn't remount a screen.
 */
export const AuthNavigation = () => (
  <Stack.Navigator
    initialRouteName="PhoneLogin"
    screenOptions={stackOptions}
    screenLayout={pausedWhenHidden}
    UNSTABLE_router={sharedRouter}
  >
    <Stack.Screen name="PhoneLogin" getComponent={() => LoginScreen} />
    <Stack.Screen name="Register" getComponent={() => RegisterScreen} />
    <Stack.Screen
      name="PasswordCreate"
      getComponent={() => PasswordCreateScreen}
      options={{ gestureEnabled: false }}
    />
    <Stack.Screen name="SNAVerification" getComponent={() => SNAVerificationScreen} />
    <Stack.Screen name="OPTVerification" getComponent={() => OPTVerificationScreen} />
    <Stack.Screen name="SMSVerificationPolling" getComponent={() => SMSVerificationPollingScreen} />
    <Stack.Screen
      name="EmailVerificationPolling"
      getComponent={() => EmailVerificationPollingScreen}
    />
    <Stack.Screen name="EmailConfirmation" getComponent={() => EmailConfirmationScreen} />
    <Stack.Screen name="PasswordConfirmation" getComponent={() => PasswordConfirmationScreen} />
    <Stack.Screen
      name="LegacyOnboarding"
      getComponent={() => LegacyOnboardingScreen}
      options={{ gestureEnabled: false }}
    />
  </Stack.Navigator>
);
