/*
 * Renders the element in which a `WebSession` shows its pages, and lays the loading or error view
 * over it. The session lives as long as the component, reads the newest props through `latest`,
 * and reports back through `setState`.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native-web';
import type { WebViewProps } from 'react-native-webview';
import { LOAD_ERROR, type ViewState, WebSession } from './WebSession.ts';

type Source = { uri?: string; headers?: Record<string, string>; html?: string; baseUrl?: string };

/** The phone's web view. It shows what the stand-in back ends serve for an address (see `backend/sites/`). */
export function WebView({ ref, ...props }: WebViewProps & { ref?: Ref<WebSession['commands']> }) {
  const element = useRef<HTMLElement>(null);
  const latest = useRef(props);
  // Set during render, so that the session, made only once, does not keep the first render's
  // handlers.
  latest.current = props;
  const [state, setState] = useState<ViewState>(props.startInLoadingState ? 'loading' : 'idle');
  const [session] = useState(
    () => new WebSession({ props: () => latest.current, element: () => element.current, setState }),
  );
  useImperativeHandle(ref, () => session.commands, [session]);

  const { uri, html, baseUrl } = (props.source ?? {}) as Source;
  useEffect(() => {
    const { headers } = (latest.current.source ?? {}) as Source;
    // Only a change of `uri`, `html` or `baseUrl` opens the source again. The headers are read
    // from `latest`, so a new but equal headers object in a render causes no load.
    session.open(uri ? { url: uri, headers } : { url: baseUrl || 'about:blank', html: html ?? '' });
  }, [session, uri, html, baseUrl]);
  // Kept apart from the effect above, whose cleanup would run at each change of source.
  useEffect(() => () => session.close(), [session]);

  const {
    renderLoading = () => <ActivityIndicator style={styles.fill} />,
    renderError = () => <Text>Error loading page</Text>,
  } = props;
  return (
    <View style={[styles.fill, props.containerStyle]} testID={props.testID}>
      <View ref={element as never} style={[styles.fill, styles.page, props.style]} />
      {state !== 'idle' && (
        <View style={StyleSheet.absoluteFill}>
          {state === 'loading'
            ? renderLoading()
            : renderError(LOAD_ERROR.domain, LOAD_ERROR.code, LOAD_ERROR.description)}
        </View>
      )}
    </View>
  );
}

export default WebView;

const styles = StyleSheet.create({ fill: { flex: 1, overflow: 'hidden' }, page: { backgroundColor: 'white' } });
