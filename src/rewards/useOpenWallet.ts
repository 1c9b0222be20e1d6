import { useNavigation } from '@/shell/useNavigation';
import { useFeature } from '@/store/features';

/** The wallet stands inside the first tab, or is the first tab. */
export function useOpenWallet() {
  const navigation = useNavigation();
  const { discovery } = useFeature();
  return () =>
    discovery.active
      ? navigation.navigate('Discovery', { screen: 'Wallet' })
      : navigation.navigate('Wallet');
}
