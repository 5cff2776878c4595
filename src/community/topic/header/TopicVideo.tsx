/*
 * Shows a topic's video with its number of views, or a notice in its place while it is pending and
 * the viewer is not the author. The author of a pending video gets the player with a notice laid
 * over its top. A topic without a video address draws nothing.
 */
import { StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { useIsViewer } from '#community/components/people/UserBar.tsx';
import { Video } from '#community/components/video/Video.tsx';
import { Text } from '#components/j6/Text.tsx';
import { formatNumberWithCommas } from '#utils/numbers.ts';
import { isPending } from '#utils/TopicUtils.ts';

const Notice = ({ text, over }: { text: string; over?: boolean }) => (
  <View style={[styles.notice, over && styles.over]}>
    <Text style={styles.noticeText}>{text}</Text>
  </View>
);

/** Until a video has been reviewed, only its author sees it. */
export function TopicVideo({ topic }: { topic: TopicRecord }) {
  // This hook has to run before the early returns below, so that each render calls the same hooks.
  const isAuthor = useIsViewer(topic.user_id);
  const { video_url: uri, image, views = 0 } = topic;
  if (!uri) return null;
  if (isPending(topic) && !isAuthor) return <Notice text="This video is under review." />;
  return (
    <View>
      <Video
        source={{ uri }}
        poster={image}
        labelText={`${formatNumberWithCommas(views)} views`}
        style={styles.video}
      />
      {isPending(topic) && <Notice over text="Your video is successfully uploaded and under review." />}
    </View>
  );
}

const styles = StyleSheet.create({
  video: { width: '100%', aspectRatio: 1 },
  notice: { paddingVertical: 10, paddingHorizontal: 16, backgroundColor: '#fff3c4' },
  over: { position: 'absolute', top: 0, left: 0, right: 0 },
  noticeText: { fontSize: 14, lineHeight: 18, textAlign: 'center' },
});
