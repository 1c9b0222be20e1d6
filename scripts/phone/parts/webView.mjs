/** An iPhone's web views have cookies of their own. Android's share them with the app's requests. */
export const modules = ({ system, storage }) => ({
  WebPages: {
    async forgetAll() {
      storage.pageData.clear();
      if (system === 'ios') storage.pageCookies.clear();
    },
  },
});

let latestLock = 0;

/** The page leads to an address: in the view itself, or in a window of its own. */
export function followLink(view, url, { system, screen, call }, inNewWindow) {
  const navigation = { url, lockIdentifier: ++latestLock };
  if (system === 'ios') screen.fire(view, 'topShouldStartLoadWithRequest', navigation);
  else if (!inNewWindow)
    call('RNCWebViewMessagingModule').onShouldStartLoadWithRequest({
      messagingModuleName: view.props.messagingModuleName,
      nativeEvent: navigation,
    });
  else if (view.props.hasOnOpenWindowEvent) screen.fire(view, 'topOpenWindow', { targetUrl: url });
  else throw new Error(`Android opens ${url} without asking the app`);
}
