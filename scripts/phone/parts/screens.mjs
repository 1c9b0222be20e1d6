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

export const views = {
  // By the time that anything is drawn there is a window.
  RNCSafeAreaProvider: {
    mounted: (view, { screen }) => screen.fire(view, 'topInsetsChange', metrics),
  },
  RNSScreen: { mounted: (view, { screen }) => screen.fire(view, 'topAppear') },
};
