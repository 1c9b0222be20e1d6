import type { ComponentType } from 'react';

/** What this app uses of a phone's web view. The phone's own takes all of its other settings too. */
export type WebPageProps = {
  /** An address, or the content itself. */
  source?: { uri: string } | { html: string };
  accessibilityLabel?: string;
  javaScriptEnabled?: boolean;
  scrollEnabled?: boolean;
  /** Runs in every page once it has loaded. */
  injectedJavaScript?: string;
  /** A page called `ReactNativeWebView.postMessage`. */
  onMessage?(event: { nativeEvent: { data: string } }): void;
  /** On phones: the page leads to an address that no page shows, such as a call or another app. */
  onOutsideLink?(address: string): void;
  /** A page has loaded, or failed to. */
  onLoadEnd?(event: unknown): void;
};

export type WebPageView = ComponentType<WebPageProps>;
