import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavigationRef } from '@/core/navigation';
import { OnboardingScreen } from '@/onboarding/OnboardingScreen';
import { followBackButton } from '@/platform/system/backPress';
import type { RootRoutes, ScreenProps } from '@/shell/routes';
import { StatusBar, useStatusBarOption } from '@/ui/StatusBar';
import { useTheme } from '@/ui/theme';
import { AuthNavigation } from './AuthNavigation';
import { pausedWhenHidden } from './hiddenScreens';
import { DeepLinkListener } from './links/DeepLinkListener';
import { stackOptions } from './screenOptions';
import { sharedRouter } from './sharedRouter';

const Stack = createNativeStackNavigator<RootRoutes>();

type OuterScreen = 'App' | 'Loading' | 'NoConnection' | 'NetworkConfig' | 'TolvoTombstone';

type NavigationProps = {
  /** The screens that the start loads or owns. */
  screens: { [Name in OuterScreen]: ComponentType<ScreenProps<RootRoutes, Name>> };
};

export function Navigation({ screens }: NavigationProps) {
  const { backgroundColor, statusBarStyle } = useTheme();
  const statusBar = useStatusBarOption(statusBarStyle);
  useEffect(() => followBackButton(goBack), []);
  return (
    <View style={[styles.root, { backgroundColor }]}>
      <StatusBar barStyle={statusBarStyle} />
      <Stack.Navigator
        initialRouteName="Loading"
        screenOptions={{ ...stackOptions, ...statusBar }}
        screenLayout={pausedWhenHidden}
        UNSTABLE_router={sharedRouter}
      >
        <Stack.Screen name="App" getComponent={() => screens.App} options={fade} />
        <Stack.Screen name="Login" getComponent={() => AuthNavigation} options={fade} />
        <Stack.Screen name="NoConnection" getComponent={() => screens.NoConnection} />
        <Stack.Screen name="Loading" getComponent={() => screens.Loading} options={fade} />
        <Stack.Screen name="NetworkConfig" getComponent={() => screens.NetworkConfig} />
        <Stack.Screen name="TolvoTombstone" getComponent={() => screens.TolvoTombstone} />
        <Stack.Screen
          name="Onboarding"
          getComponent={() => OnboardingScreen}
          options={{ gestureEnabled: false }}
        />
      </Stack.Navigator>
      <DeepLinkListener />
    </View>
  );
}

function goBack(): boolean {
  const container = NavigationRef.current;
  if (!container?.canGoBack()) return false;
  container.goBack();
  return true;
}

const fade = { animation: 'fade' } as const;

const styles = StyleSheet.create({ root: { flex: 1 } });
