import { windowSize } from '../screen.mjs';

export const modules = () => ({
  RNCSafeAreaContext: {
    getConstants: () => ({
      initialWindowMetrics: {
        frame: { x: 0, y: 0, ...windowSize },
        insets: { top: 47, right: 0, bottom: 34, left: 0 },
      },
    }),
  },
});

export const views = {
  RNSScreen: { mounted: (view, { screen }) => screen.fire(view, 'topAppear') },
};
