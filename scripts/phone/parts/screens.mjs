import { windowSize } from '../screen.mjs';

const metrics = {
  frame: { x: 0, y: 0, ...windowSize },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};

export const modules = ({ hasWindow }) => ({
  RNCSafeAreaContext: {
    getConstants: () => ({ initialWindowMetrics: hasWindow ? metrics : null }),
  },
});

const isWithinScreen = ({ parent }) =>
  parent !== undefined && (parent.name === 'RNSScreen' || isWithinScreen(parent));

export const views = {
  // By the time that anything is drawn there is a window.
  RNCSafeAreaProvider: {
    mounted: (view, { screen }) => screen.fire(view, 'topInsetsChange', metrics),
  },
  RNSScreenStack: { attached() {} },
  RNSScreen: {
    mounted(view, { screen, system }) {
      if (system === 'ios' && !view.props.statusBarStyle && !isWithinScreen(view))
        throw new Error('The status bar takes its colour from the phone, not from the page');
      screen.fire(view, 'topAppear');
    },
  },
};
