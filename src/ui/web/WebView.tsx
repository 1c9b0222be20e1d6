import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { openOutsideLink } from '@/core/links';
import { WebPage } from '@/platform/internet/webPage';
import { Spinner } from '../feedback/Spinner';
import { useTheme } from '../theme';

type LoadEvent = Parameters<NonNullable<WebViewProps['onLoadEnd']>>[0];

/** A page of the web, or inline content. Takes every setting of the phone's own web view. */
export function WebView({ source, style, onLoadEnd, ...page }: WebViewProps) {
  const { fontColor, tileColor } = useTheme();
  const [isLoading, setLoading] = useState(true);
  return (
    <View style={[styles.fill, style]}>
      <WebPage
        injectedJavaScript={scrollToSection}
        // Phones run scripts only in views that listen.
        onMessage={() => {}}
        onOutsideLink={(address) => void openOutsideLink(address).catch(() => {})}
        {...page}
        source={source && 'uri' in source ? { ...source, uri: marked(source.uri) } : source}
        onLoadEnd={(event: LoadEvent) => {
          setLoading(false);
          onLoadEnd?.(event);
        }}
      />
      {isLoading && (
        <View style={[styles.loading, { backgroundColor: tileColor }]}>
          <Spinner type="Bounce" size={50} color={fontColor} />
        </View>
      )}
    </View>
  );
}

/** Tells the network's own pages where they are shown. */
const marked = (address: string) => (address.includes('#') ? address : `${address}#viasavora`);

const scrollToSection = `
  (function () {
    var section = document.getElementById(location.hash.slice(1));
    if (section) section.scrollIntoView({ behavior: 'smooth', block: 'start' });
  })();
`;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
