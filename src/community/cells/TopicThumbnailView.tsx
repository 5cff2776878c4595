/*
 * Shows a small square preview of a topic's first image, with marks for a video, for several
 * photos and for "too much information". The layers are drawn in order, so the TMI cover lies over
 * the play icon and the photo count.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { Text } from '#components/j6/Text.tsx';
import { containsTMI, imagesInHtml, isVideoTopic } from '#utils/TopicUtils.ts';
import { PlayButton } from './PlayButton.tsx';
import { TmiCover } from './TmiCover.tsx';

interface Props {
  topic?: TopicRecord | null;
  style?: StyleProp<ViewStyle>;
}

export const TopicThumbnailView = memo(function TopicThumbnailView({ topic, style }: Props) {
  // A thumbnail makes a list of one, so "Photos" can appear only when the images come from the
  // topic's HTML. Three images there show the first one and "3 Photos".
  const images = topic?.thumbnail ? [topic.thumbnail] : imagesInHtml(topic?.desc, 99);
  const [uri] = images;
  // A topic without an image takes up no space at all, not even an empty grey box.
  if (!uri) return null;
  const isTmi = containsTMI(topic);
  return (
    <View style={[styles.box, style]}>
      <ResizeImage source={{ uri }} blurRadius={isTmi ? 50 : undefined} style={StyleSheet.absoluteFill} />
      {isVideoTopic(topic) && <PlayButton size={28} />}
      {images.length > 1 && (
        <View style={styles.band}>
          <Text style={styles.count}>{`${images.length} Photos`}</Text>
        </View>
      )}
      {isTmi && <TmiCover iosColor="#ffffffc0" fontSize={11} labelStyle={styles.tmi} />}
    </View>
  );
});

const styles = StyleSheet.create({
  box: {
    width: 68,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: J6Colors.gray,
  },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 20,
    justifyContent: 'center',
    backgroundColor: '#000000b3',
  },
  count: { textAlign: 'center', fontSize: 11, color: 'white' },
  tmi: { width: 34, height: 18 },
});
