// The yardstick of the app's start: the libraries that stand around every screen, and one screen.
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { Pressable, Text, TextInput } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Svg, { Circle } from 'react-native-svg';
import { Provider as StoreProvider } from 'react-redux';
import { useFontsReady } from '@/ui/theme/fonts';

const Stack = createNativeStackNavigator();
const store = configureStore({ reducer: () => ({}) });
const queryClient = new QueryClient();

const Screen = () => (
  <Animated.View>
    <Svg width={40} height={40}>
      <Circle cx={20} cy={20} r={20} />
    </Svg>
    <TextInput />
    <Pressable>
      <Text>Continue</Text>
    </Pressable>
  </Animated.View>
);

function App() {
  const hasFonts = useFontsReady();
  return (
    <GestureHandlerRootView>
      <QueryClientProvider client={queryClient}>
        <SafeAreaProvider>
          <StoreProvider store={store}>
            {hasFonts && (
              <NavigationContainer>
                <Stack.Navigator screenOptions={{ headerShown: false }}>
                  <Stack.Screen name="Screen" component={Screen} />
                </Stack.Navigator>
              </NavigationContainer>
            )}
          </StoreProvider>
        </SafeAreaProvider>
      </QueryClientProvider>
    </GestureHandlerRootView>
  );
}

registerRootComponent(App);
