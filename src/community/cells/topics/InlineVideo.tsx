/*
 * Shows a topic's video in a 16:9 box: the player while the cell is visible, otherwise the poster
 * with a play button. Focus decides whether the player starts by itself. Each play is timed from
 * the player's onPlay to its onPause, and the length is logged at the pause.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { PlayButton } from '#community/cells/PlayButton.tsx';
import { Video } from '#community/components/video/Video.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';

interface Props {
  topic: TopicRecord;
  uri: string;
  tabName: string;
  isVisible?: boolean;
  isFocused?: boolean;
  onPress: () => void;
}

export function InlineVideo({ topic, uri, tabName, isVisible, isFocused = false, onPress }: Props) {
  // A ref, since the start time is never drawn and needs no new render. Undefined means that no
  // play is being timed.
  const startedAt = useRef<number>(undefined);
  const poster = topic.image || topic.thumbnail;
  const params = { from_page: tabName, video_id: topic.id };

  const logPlay = () => {
    startedAt.current = Date.now();
    LoggingEvent.FORUM_UGC_VIDEO_FEED_AUTOPLAY(params);
  };
  const logPause = () => {
    // Ignores a pause without a play before it, so one play is not logged twice.
    if (startedAt.current === undefined) return;
    // Never negative, even if the device clock is set back during the play.
    const seconds = Math.max(Date.now() - startedAt.current, 0) / 1000;
    startedAt.current = undefined;
    // With a video_length of 30, a pause after 30.2 seconds logs complete 1 and play_length
    // "30.2"; after exactly 30 it logs 0. An unknown length also gives 0.
    const complete = topic.video_length && seconds > topic.video_length ? 1 : 0;
    LoggingEvent.FORUM_UGC_VIDEO_FEED_PAUSE({ ...params, complete, play_length: String(seconds) });
  };

  return (
    <View style={styles.box}>
      {isVisible ? (
        <Video
          source={{ uri }}
          poster={poster}
          autoplay={isFocused}
          adTag={topic.video_ad_tag}
          apsSlotUUID={topic.video_aps_slot_uuid}
          showMoreButton
          style={StyleSheet.absoluteFill}
          onPress={onPress}
          onPlay={logPlay}
          onPause={logPause}
        />
      ) : (
        <>
          {poster ? <ResizeImage source={{ uri: poster }} style={StyleSheet.absoluteFill} /> : null}
          <PlayButton size={56} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: J6Colors.gray,
  },
});
