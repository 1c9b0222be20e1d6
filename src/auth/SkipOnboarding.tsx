import { useEffect } from 'react';
import { useNavigation } from '@/shell/useNavigation';

/** Stands in for the introduction of new members, which is still to be built: they go straight in. */
export function SkipOnboarding() {
  const navigation = useNavigation();
  useEffect(() => {
    navigation.replace('Loading', { showEmailVerificationToast: true });
  }, [navigation]);
  return null;
}
