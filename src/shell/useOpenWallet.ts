import { NavigationRef } from '@/core/navigation';
import { useFeature } from '@/store/features';

/** Leads to a screen of the wallet from anywhere. The first screen of its tab stays beneath it. */
export function useOpenWallet() {
  const { discovery } = useFeature();
  return (screen: 'Wallet' | 'PaymentMethods' | 'ExpiringCredit' = 'Wallet') => {
    const isFirstScreen = !discovery.active && screen === 'Wallet';
    NavigationRef.current?.navigate('_Tabs', {
      screen: discovery.active ? 'Discovery' : 'Wallet',
      params: { screen, initial: isFirstScreen },
    });
  };
}
