export const modules = (phone) => ({
  ExpoWebBrowser: phone.system === 'ios' ? iosBrowser(phone) : androidBrowser(phone),
});

function iosBrowser({ openedPages }) {
  let close;
  return {
    async openBrowserAsync(address) {
      if (!/^https?:/.test(address)) throw new Error('The provided URL is not valid.');
      openedPages.push(address);
      // The answer comes when the page is closed.
      return new Promise((resolve) => {
        close = resolve;
      });
    },
    async dismissBrowser() {
      if (!close) throw new Error('There is no web browser to dismiss');
      close({ type: 'dismiss' });
      close = undefined;
      return { type: 'dismiss' };
    },
  };
}

const androidBrowser = ({ openedPages }) => ({
  getCustomTabsSupportingBrowsersAsync: async () => ({ browserPackages: ['com.example.browser'] }),
  async openBrowserAsync(address) {
    openedPages.push(address);
    return { type: 'opened' };
  },
  async mayInitWithUrlAsync() {
    throw new Error('Cannot determine preferred package without satisfying it');
  },
  dismissBrowser: undefined,
});
