import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { EmailVerificationPollingScreen } from '@/auth/EmailVerificationPollingScreen';
import { SkipOnboarding } from '@/auth/SkipOnboarding';
import { SMSVerificationPollingScreen } from '@/auth/SMSVerificationPollingScreen';
import type { AuthRoutes } from '@/shell/routes';
import { ComingScreen } from './ComingScreen';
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
    <Stack.Screen name="Login" component={ComingScreen} />
    <Stack.Screen name="Register" component={ComingScreen} />
    <Stack.Screen
      name="PasswordCreate"
      component={ComingScreen}
      options={{ gestureEnabled: false }}
    />
    <Stack.Screen name="SNAVerification" component={ComingScreen} />
    <Stack.Screen name="OPTVerification" component={ComingScreen} />
    <Stack.Screen name="SMSVerificationPolling" component={SMSVerificationPollingScreen} />
    <Stack.Screen name="EmailVerificationPolling" component={EmailVerificationPollingScreen} />
    <Stack.Screen name="EmailConfirmation" component={ComingScreen} />
    <Stack.Screen name="PasswordConfirmation" component={ComingScreen} />
    <Stack.Screen name="LegacyOnboarding" component={SkipOnboarding} />
  </Stack.Navigator>
);
