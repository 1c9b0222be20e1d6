import { Dimensions, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { Screen } from './screen.types';

const isAndroid = Platform.OS === 'android';
const insets = initialWindowMetrics?.insets;
const window = Dimensions.get('window');

const statusBarHeight = insets?.top || StatusBar.currentHeight || 0;
const softBarHeight = isAndroid ? (insets?.bottom ?? 0) : 0;

export const screen: Screen = {
  width: window.width,
  // The window of Android may or may not include its bars; the screen always does.
  height: isAndroid
    ? Dimensions.get('screen').height - softBarHeight - statusBarHeight
    : window.height,
  statusBarHeight,
  softBarHeight,
};
