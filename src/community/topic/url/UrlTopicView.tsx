import { type ReactNode, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import type { TopicRecord } from '#api/records.ts';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { BrowserBar } from './BrowserBar.tsx';
import { CommentsOverlay, type CommentsOverlayHandle } from './CommentsOverlay.tsx';
import { useWebPage } from './useWebPage.ts';
import { type LinkTopicActions, WebToolbar } from './WebToolbar.tsx';

interface Props {
  topic: TopicRecord;
  actions: LinkTopicActions;
  onReport: () => void;
  /** The comments. */
  children: ReactNode;
}

/** A link topic: a web page, with the comments in an overlay. */
export function UrlTopicView({ topic, actions, onReport, children }: Props) {
  const comments = useRef<CommentsOverlayHandle>(null);
  const web = useWebPage();
  const address = /^https?:\/\//i.test(topic.url_path ?? '') ? topic.url_path : undefined;
  const bar = {
    width: web.progress.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] }),
    opacity: web.progress.interpolate({ inputRange: [0, 0.95, 1], outputRange: [1, 1, 0] }),
  };
  return (
    <>
      <BrowserBar topic={topic} address={address} web={web} onReport={onReport} />
      <View style={styles.page}>
        {address ? (
          <WebView
            {...web.viewProps}
            source={{ uri: address }}
            allowFileAccess={false}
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
            renderError={() => <NetworkErrorView style={styles.cover} onRefresh={web.reload} />}
          />
        ) : (
          <NetworkErrorView hideRefresh />
        )}
        <Animated.View pointerEvents="none" style={[styles.progress, bar]} />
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
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  loading: { fontSize: 16, color: J6Colors.lightText },
  progress: { position: 'absolute', top: 0, left: 0, height: 4, backgroundColor: J6Colors.nivoPurple },
});
