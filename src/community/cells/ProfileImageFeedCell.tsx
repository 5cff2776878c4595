/*
 * Draws one square tile of a two-column grid: the topic's image with its badges, then the title,
 * the likes and the comment count. `coverOf` chooses the image and tells how many photos there
 * are. The tile keeps no votes of its own; both the highlight and the count are read from `topic`,
 * so they change when the parent passes a changed record. A press on the tile opens the topic,
 * while the two counters have their own handlers.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { toggleUpvote } from '#community/components/toggleUpvote.ts';
import { UpvoteButton } from '#community/components/UpvoteButton.tsx';
import { DARK_BACKGROUND } from '#community/components/video/controls.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon, type IconName } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { Text } from '#components/j6/Text.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { pageUrl } from '#native-modules/page-nav/pageUrl.ts';
import { containsTMI } from '#utils/TopicUtils.ts';
import { CommentCount } from './CommentCount.tsx';
import { TmiCover } from './TmiCover.tsx';
import { COUNTER_FONT_SIZE } from './topics/topicCellStyles.ts';

interface Props {
  topic: TopicRecord;
  /** The position in the grid, from 0. */
  index: number;
  /** Two tiles fill a row at (window width - 47) / 2. */
  width: number;
}

/**
 * Chooses the tile's image and the number of photos behind the "Several photos" badge. A non-empty
 * list of large images settles both: three of them give the first one and a count of 3.
 */
function coverOf({ content_img_thumbnail_1024: large, content_img_thumbnail_256, thumbnail }: TopicRecord) {
  if (large?.length) return { uri: large[0], count: large.length };
  // Taking the values gives a plain list, and a missing field gives an empty one.
  const small = Object.values(content_img_thumbnail_256 ?? {});
  // An empty `thumbnail` also falls through to the first small image. The count comes from the
  // small images even when `thumbnail` is shown, and is at least 1, so a lone thumbnail gets no
  // badge. Without any image `uri` is undefined, and the placeholder icon stays visible.
  return { uri: thumbnail || small[0], count: small.length || 1 };
}

/** A tile of a profile's two-column image grid. */
export const ProfileImageFeedCell = memo(function ProfileImageFeedCell({ topic, index, width }: Props) {
  // The defaults cover missing counts. No likes leaves the upvote button without a number, whereas
  // no comments is shown as "0".
  const { count_likes = 0, count_replies = 0 } = topic;
  const { uri, count } = coverOf(topic);
  const isTmi = containsTMI(topic);
  return (
    <Touchable
      accessible={false}
      activeOpacity={0.8}
      style={[styles.tile, index % 2 === 0 ? styles.left : styles.right, { width }]}
      onPress={() => PageNav.openTopic(topic, 'profile image feed')}
    >
      <View style={[styles.square, { height: width }]}>
        <Icon name="image" size={40} color={J6Colors.border} />
        {uri ? (
          <ResizeImage source={{ uri }} blurRadius={isTmi ? 80 : undefined} style={StyleSheet.absoluteFill} />
        ) : null}
        {isTmi && <TmiCover iosColor="transparent" fontSize={18} labelStyle={styles.tmi} />}
        {count > 1 && <Badge icon="images" label="Several photos" />}
        {topic.video_url ? <Badge icon="add-video" label="Video" /> : null}
      </View>
      <Text numberOfLines={1} style={styles.title}>
        {topic.title?.replace(/[\r\n]/g, '')}
      </Text>
      <View style={styles.actions}>
        <UpvoteButton
          highlighted={Boolean(topic.liked)}
          fontSize={COUNTER_FONT_SIZE}
          text={count_likes > 0 ? String(count_likes) : ''}
          onPress={() => toggleUpvote({ topic })}
        />
        <CommentCount
          text={String(count_replies)}
          onPress={() => NativeNavigator.showURL(pageUrl`/community/topic/${topic.id}`)}
        />
      </View>
    </Touchable>
  );
});

const Badge = ({ icon, label }: { icon: IconName; label: string }) => (
  <View accessibilityLabel={label} style={styles.badge}>
    <Icon name={icon} size={16} color="white" />
  </View>
);

/**
 * The side margins of a row add up to 16 + 7 + 8 + 16 = 47, the number taken off the window width.
 * In a window of 375 each tile is 164 wide, and 2 × 164 + 47 fills the row exactly. Change the
 * margins and that formula together.
 */
const styles = StyleSheet.create({
  tile: { gap: 6, marginVertical: 8 },
  left: { marginLeft: 16, marginRight: 7 },
  right: { marginLeft: 8, marginRight: 16 },
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: J6Colors.grayBg,
  },
  tmi: { width: 95, height: 35 },
  badge: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: DARK_BACKGROUND,
  },
  title: { fontSize: 15, lineHeight: 20 },
  actions: { flexDirection: 'row', justifyContent: 'space-between' },
});
