import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { DiscoveryScreen } from '@/home/legacy/DiscoveryScreen';
import { NewExploreScreen } from '@/home/NewExploreScreen';
import type { WalletRoutes } from '@/shell/routes';
import { useFeature } from '@/store/features';
import { ExpiringCreditScreen } from '@/wallet/creditBack/ExpringCreditScreen';
import { LegacyWalletScreen } from '@/wallet/LegacyWalletScreen';
import { PaymentMethodsScreen } from '@/wallet/paymentMethods/PaymentMethodsScreen';
import { WalletScreen } from '@/wallet/WalletScreen';
import { pausedWhenHidden } from './hiddenScreens';
import { stackOptions } from './screenOptions';
import { sharedRouter } from './sharedRouter';

const Stack = createNativeStackNavigator<WalletRoutes>();

/** The first tab. */
export function WalletStack() {
  const { discovery, newExploreScreen } = useFeature();
  return (
    <Stack.Navigator
      screenOptions={stackOptions}
      screenLayout={pausedWhenHidden}
      UNSTABLE_router={sharedRouter}
    >
      {discovery.active && (
        <Stack.Screen
          name="DiscoveryIndex"
          getComponent={() => (newExploreScreen.active ? NewExploreScreen : DiscoveryScreen)}
        />
      )}
      <Stack.Screen
        name="Wallet"
        getComponent={() => (discovery.active ? WalletScreen : LegacyWalletScreen)}
      />
      <Stack.Screen name="PaymentMethods" getComponent={() => PaymentMethodsScreen} />
      <Stack.Screen name="ExpiringCredit" getComponent={() => ExpiringCreditScreen} />
    </Stack.Navigator>
  );
}
