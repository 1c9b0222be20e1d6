import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';
import type { WebPageView } from './webPage.types';

export const WebPage: WebPageView = ({ onOutsideLink, ...page }) => (
  <WebView
    {...page}
    // With a list of its own the view would hand all other addresses to the system.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url }) => {
      const isPage = /^(https?|about):/i.test(url);
      if (!isPage) onOutsideLink?.(url);
      return isPage;
    }}
    // So would Android with every link that asks for a window of its own. An iPhone shows it in the view.
    {...(Platform.OS === 'android' && {
      onOpenWindow: ({ nativeEvent }: { nativeEvent: { targetUrl: string } }) =>
        onOutsideLink?.(nativeEvent.targetUrl),
    })}
  />
);
