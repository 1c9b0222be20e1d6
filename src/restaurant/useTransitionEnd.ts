import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import type { HomeRoutes } from '@/shell/routes';

/** Calls back whenever the screen has finished sliding in or out. A browser slides nothing. */
export function useTransitionEnd(onEnd: () => void) {
  const navigation = useNavigation<NativeStackNavigationProp<HomeRoutes>>();
  const latest = useLatest(onEnd);
  useEffect(
    () => navigation.addListener('transitionEnd', () => latest.current()),
    [navigation, latest],
  );
}
