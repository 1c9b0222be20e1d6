import { BackHandler } from 'react-native';
import type { FollowBackButton, OnBackPress } from './backPress.types';

export const onBackPress: OnBackPress = (listener) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};

export const followBackButton: FollowBackButton = () => () => {};
