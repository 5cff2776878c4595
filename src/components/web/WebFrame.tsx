import { StyleSheet } from 'react-native';
import { WebView, type WebViewProps } from 'react-native-webview';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { isWebAddress } from '#utils/url.ts';
import type { WebPage } from './useWebPage.ts';

interface Props extends Omit<WebViewProps, 'source' | keyof WebPage['viewProps']> {
  web: WebPage;
  /** Refuses links that are not http or https, which otherwise open in other apps. */
  webLinksOnly?: boolean;
}

// react-native-webview passes a link that is not on its whitelist to `Linking`, so the whitelist must allow everything.
const WEB_LINKS_ONLY: WebViewProps = {
  originWhitelist: ['*'],
  onShouldStartLoadWithRequest: ({ url }) => isWebAddress(url) || /^about:/i.test(url),
};

/** The web view of a `useWebPage`, with the common error view. It opens on http and https addresses only. */
export function WebFrame({ web, webLinksOnly, ...props }: Props) {
  const { uri, key } = web.source;
  if (!isWebAddress(uri)) return <NetworkErrorView hideRefresh />;
  return (
    <WebView
      key={key}
      source={{ uri }}
      allowFileAccess={false}
      renderError={() => <NetworkErrorView style={[StyleSheet.absoluteFill, styles.error]} onRefresh={web.reload} />}
      {...props}
      {...(webLinksOnly && WEB_LINKS_ONLY)}
      {...web.viewProps}
    />
  );
}

const styles = StyleSheet.create({ error: { backgroundColor: 'white' } });
