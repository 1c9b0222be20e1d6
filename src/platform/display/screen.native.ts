import { Dimensions, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { Screen } from './screen.types';

const isAndroid = Platform.OS === 'android';
const insets = initialWindowMetrics?.insets;
const window = Dimensions.get('window');

/** A push can start Android's app without a window, whose bars can't be measured then. */
const usual = isAndroid ? { statusBar: 24, softBar: 48 } : { statusBar: 0, softBar: 0 };
const statusBarHeight = insets?.top || StatusBar.currentHeight || usual.statusBar;
const softBarHeight = isAndroid && insets ? insets.bottom : usual.softBar;

export const screen: Screen = {
  width: window.width,
  // The window of Android may or may not include its bars; the screen always does.
  height: isAndroid
    ? Dimensions.get('screen').height - softBarHeight - statusBarHeight
    : window.height,
  statusBarHeight,
  softBarHeight,
};
