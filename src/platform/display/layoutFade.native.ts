import { LayoutAnimation, Platform } from 'react-native';
import type { FadeNextLayout } from './layoutFade.types';

export const fadeNextLayout: FadeNextLayout = (milliseconds) => {
  if (Platform.OS !== 'ios') return;
  const { linear } = LayoutAnimation.Types;
  const { opacity } = LayoutAnimation.Properties;
  LayoutAnimation.configureNext(LayoutAnimation.create(milliseconds, linear, opacity));
};
