import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
} from 'expo-haptics';
import type { HapticKind, Haptics } from './haptics.types';

const play: Record<HapticKind, () => Promise<void>> = {
  notificationSuccess: () => notificationAsync(NotificationFeedbackType.Success),
  notificationError: () => notificationAsync(NotificationFeedbackType.Error),
  notificationWarning: () => notificationAsync(NotificationFeedbackType.Warning),
  impactMedium: () => impactAsync(ImpactFeedbackStyle.Medium),
  effectHeavyClick: () => impactAsync(ImpactFeedbackStyle.Heavy),
};

export const haptics: Haptics = {
  trigger: (kind) => {
    play[kind]().catch(() => {});
  },
};
