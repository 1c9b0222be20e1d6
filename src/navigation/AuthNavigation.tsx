import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { EmailConfirmationScreen } from '@/auth/EmailConfirmationScreen';
import { EmailVerificationPollingScreen } from '@/auth/EmailVerificationPollingScreen';
import { LoginScreen } from '@/auth/LoginScreen';
import { OPTVerificationScreen } from '@/auth/OPTVerificationScreen';
import { PasswordConfirmationScreen } from '@/auth/PasswordConfirmationScreen';
import { PasswordCreateScreen } from '@/auth/PasswordCreateScreen';
import { RegisterScreen } from '@/auth/RegisterScreen';
import { SkipOnboarding } from '@/auth/SkipOnboarding';
import { SMSVerificationPollingScreen } from '@/auth/SMSVerificationPollingScreen';
import { SNAVerificationScreen } from '@/auth/SNAVerificationScreen';
import type { AuthRoutes } from '@/shell/routes';
import { pausedWhenHidden } from './hiddenScreens';
import { stackOptions } from './screenOptions';
import { sharedRouter } from './sharedRouter';

const Stack = createNativeStackNavigator<AuthRoutes>();

export const AuthNavigation = () => (
  <Stack.Navigator
    initialRouteName="Login"
    screenOptions={stackOptions}
    screenLayout={pausedWhenHidden}
    UNSTABLE_router={sharedRouter}
  >
    <Stack.Screen name="Login" component={LoginScreen} />
    <Stack.Screen name="Register" component={RegisterScreen} />
    <Stack.Screen
      name="PasswordCreate"
      component={PasswordCreateScreen}
      options={{ gestureEnabled: false }}
    />
    <Stack.Screen name="SNAVerification" component={SNAVerificationScreen} />
    <Stack.Screen name="OPTVerification" component={OPTVerificationScreen} />
    <Stack.Screen name="SMSVerificationPolling" component={SMSVerificationPollingScreen} />
    <Stack.Screen name="EmailVerificationPolling" component={EmailVerificationPollingScreen} />
    <Stack.Screen name="EmailConfirmation" component={EmailConfirmationScreen} />
    <Stack.Screen name="PasswordConfirmation" component={PasswordConfirmationScreen} />
    <Stack.Screen name="LegacyOnboarding" component={SkipOnboarding} />
  </Stack.Navigator>
);
