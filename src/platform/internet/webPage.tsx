import { type SyntheticEvent, useEffect, useEffectEvent, useRef } from 'react';
import type { WebPageProps, WebPageView } from './webPage.types';

/** The page may do all that it does in a tab of its own, except lead the app away. */
const allowed = 'allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox';

export const WebPage: WebPageView = ({
  source = { html: '' },
  accessibilityLabel,
  javaScriptEnabled = true,
  scrollEnabled = true,
  ...page
}) => {
  const frame = useRef<HTMLIFrameElement>(null);
  // A page of another host gets no bridge, but may post to its parent. So may any other window.
  const receive = useEffectEvent(({ source: sender, data }: MessageEvent) => {
    if (sender === frame.current?.contentWindow && typeof data === 'string')
      page.onMessage?.({ nativeEvent: { data } });
  });
  useEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  const [content, origin] =
    'uri' in source ? [{ src: source.uri }, 'allow-same-origin'] : [{ srcDoc: source.html }, ''];
  return (
    <iframe
      ref={frame}
      {...content}
      title={accessibilityLabel ?? 'Web page'}
      sandbox={`${allowed} ${origin} ${javaScriptEnabled ? 'allow-scripts' : ''}`}
      scrolling={scrollEnabled ? 'auto' : 'no'}
      onLoad={(event) => {
        connect(event, page);
        page.onLoadEnd?.(event);
      }}
      style={{ flex: 1, border: 0, background: 'white' }}
    />
  );
};

/** Only pages of the app's own host let it in. In others a browser still scrolls to the fragment. */
function connect(
  { currentTarget: frame }: SyntheticEvent<HTMLIFrameElement>,
  { injectedJavaScript = '', onMessage }: WebPageProps,
) {
  const page = frame.contentDocument;
  if (!page?.body || !frame.contentWindow) return;
  const postMessage = (data: string) => onMessage?.({ nativeEvent: { data } });
  Object.assign(frame.contentWindow, { ReactNativeWebView: { postMessage } });
  const script = page.createElement('script');
  script.text = injectedJavaScript;
  page.body.append(script);
}
