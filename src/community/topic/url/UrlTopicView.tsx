/*
 * Renders a topic whose content is a web page: a bar above, the page with its loading cover and
 * progress line, and a toolbar below. One `web` object is handed to all of them, so they act on
 * the same page. The comments come in as children and stay in an overlay that is opened through a
 * ref.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { useWebPage } from '#components/web/useWebPage.ts';
import { WebFrame } from '#components/web/WebFrame.tsx';
import { WebProgressBar } from '#components/web/WebProgressBar.tsx';
import { Toast } from '#native-modules/Toast.ts';
import { isWebAddress } from '#utils/url.ts';
import { BrowserBar } from './BrowserBar.tsx';
import { CommentsOverlay, type CommentsOverlayHandle } from './CommentsOverlay.tsx';
import { type LinkTopicActions, WebToolbar } from './WebToolbar.tsx';

interface Props {
  topic: TopicRecord;
  actions: LinkTopicActions;
  onReport: () => void;
  children: ReactNode;
}

/**
 * One object for all renders, so that `useWebPage` is not given a new pace each time.
 */
const PACE = { waitsAt: 0.9, startMs: 1000, endMs: 500, stopMs: 0, restarts: true };

/** A link topic: a web page, with the comments in an overlay. */
export function UrlTopicView({ topic, actions, onReport, children }: Props) {
  const comments = useRef<CommentsOverlayHandle>(null);
  // Anything that is not a web address becomes undefined, and the effect below then opens nothing.
  const address = isWebAddress(topic.url_path) ? topic.url_path : undefined;
  const web = useWebPage({ initAddress: address, pace: PACE });
  // Follows an address that changes after mounting. The comparison with the current source keeps
  // the same page from being opened again when only `web` has changed.
  useEffect(() => {
    if (address && address !== web.source.uri) web.open(address);
  }, [address, web]);
  // The toolbar shows only while there is nothing to go back to. Once the reader has followed a
  // link, the bar on top remains.
  return (
    <>
      <BrowserBar topic={topic} address={address} web={web} onReport={onReport} />
      <View style={styles.page}>
        <WebFrame
          web={web}
          mediaPlaybackRequiresUserAction
          allowsInlineMediaPlayback
          startInLoadingState
          renderLoading={() => (
            <View style={styles.cover}>
              <Text style={styles.loading} onPress={web.reload}>
                Loading…
              </Text>
            </View>
          )}
          onError={() => Toast.showErrorMessage('Failed to load. Please try refreshing.')}
        />
        <WebProgressBar progress={web.progress} edge="top" />
      </View>
      {!web.canGoBack && (
        <WebToolbar topic={topic} web={web} actions={actions} onShowComments={() => comments.current?.show()} />
      )}
      <CommentsOverlay ref={comments}>{children}</CommentsOverlay>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  loading: { fontSize: 16, color: J6Colors.lightText },
});
