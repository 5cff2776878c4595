import { Platform, StyleSheet } from 'react-native';
import { WebView, type WebViewProps } from 'react-native-webview';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { followLinkOutside } from '#utils/contentLinks.ts';
import { isWebAddress } from '#utils/url.ts';
import type { WebPage } from './useWebPage.ts';

interface Props extends Omit<WebViewProps, 'source' | keyof WebPage['viewProps']> {
  web: WebPage;
  /** Refuses mail, phone and message links too, which otherwise open in their apps. */
  webLinksOnly?: boolean;
}

/** Whether a link may load in the web view. With `mayLeave`, a mail, phone or message link opens in its app. */
function mayLoad(url: string, mayLeave: boolean): boolean {
  if (isWebAddress(url) || /^about:/i.test(url)) return true;
  if (mayLeave) followLinkOutside(url);
  return false;
}

/** The web view of a `useWebPage`, with the common error view. It opens on http and https addresses only. */
export function WebFrame({ web, webLinksOnly, ...props }: Props) {
  const { uri, key } = web.source;
  const isAndroid = Platform.OS === 'android';
  const openInPlace = (url: string) => {
    if (mayLoad(url, !webLinksOnly)) web.inject(`location.href = ${JSON.stringify(url)}; true;`);
  };
  if (!isWebAddress(uri)) return <NetworkErrorView hideRefresh />;
  return (
    <WebView
      key={key}
      source={{ uri }}
      allowFileAccess={false}
      renderError={() => <NetworkErrorView style={[StyleSheet.absoluteFill, styles.error]} onRefresh={web.reload} />}
      {...props}
      // react-native-webview passes what its whitelist lacks to `Linking`.
      originWhitelist={['*']}
      // Android does not say whether a link was pressed.
      onShouldStartLoadWithRequest={({ url, navigationType }) =>
        mayLoad(url, !webLinksOnly && (isAndroid || navigationType === 'click'))
      }
      // Without a handler, Android opens new windows in the phone's browser. iOS opens them in place by itself.
      onOpenWindow={isAndroid ? ({ nativeEvent }) => openInPlace(nativeEvent.targetUrl) : undefined}
      {...web.viewProps}
    />
  );
}

const styles = StyleSheet.create({ error: { backgroundColor: 'white' } });
