import type { Screen } from './screen.types';

export const screen: Screen = {
  width: typeof innerWidth === 'undefined' ? 390 : innerWidth,
  height: typeof innerHeight === 'undefined' ? 844 : innerHeight,
  statusBarHeight: 0,
  softBarHeight: 0,
};
