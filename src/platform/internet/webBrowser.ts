import type { WebBrowser } from './webBrowser.types';

export const webBrowser: WebBrowser = {
  async open(address) {
    // The page gets no hold on the app's own.
    window.open(address, '_blank', 'noopener');
  },
  prepare() {},
  close: async () => {},
};
