/*
 * Shows a topic as a video card: a 16:9 screen on top, and below it a row with the upvote button,
 * the comment button and the latest activity. Pressing the video logs a click and opens the topic,
 * while the comment button goes to the video topic page. The vote state comes from useVotes, and
 * everything else is read straight from the topic.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { toggleUpvote } from '#community/components/toggleUpvote.ts';
import { UpvoteButton } from '#community/components/UpvoteButton.tsx';
import { useVotes } from '#community/components/useVotes.ts';
import { Video } from '#community/components/video/Video.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { BannerLogo } from '#img/banner_logo.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { getDateStringWithoutYear } from '#utils/dates.ts';
import { isNoComment } from '#utils/TopicUtils.ts';

interface Props {
  topic: TopicRecord;
  /** When false, a black box is rendered instead, so that only one tab has a player. */
  renderVideo: boolean;
  pageSource: string;
  channelTitle?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Prefers the last reply, but only when both a replier and a positive time are known. A topic with
 * a replier and a reply time of 0 falls back to its posting date, and one without any positive
 * time gives an empty string.
 */
function activityText({ replier, last_reply_time = 0, time_created = 0 }: TopicRecord): string {
  if (replier && last_reply_time > 0) return `Last reply ${getDateStringWithoutYear(last_reply_time)}`;
  return time_created > 0 ? `Posted ${getDateStringWithoutYear(time_created)}` : '';
}

export function TpbrVideoCard({ topic, renderVideo, pageSource, channelTitle, style }: Props) {
  // The same votes object feeds the highlight, the count and toggleUpvote, so a press toggles from
  // what is on screen. A count of 0 is shown as no text.
  const [votes, changeVotes] = useVotes({ topic });
  const { count_likes = 0 } = votes;
  const openTopic = () => {
    LoggingEvent.BUTTON_CLICK_BABY_REGISTRY_VIEW_UNBOXING_VIDEO({ target_type: channelTitle, page_source: pageSource });
    PageNav.openTopic(topic, pageSource);
  };
  const openComments = () => {
    // A video version of 0 makes the press do nothing.
    if (ForumBridge.getVideoVersion() > 0) PageNav.openVideoTopic(topic.id, topic.contest?.tag, pageSource, true);
  };
  // The player is mounted only while renderVideo is true, and autoplay is set whenever it mounts.
  // The logo ignores touches so that a press on it still reaches the video. The reply count uses a
  // ternary because a bare 0 from && would be rendered outside a Text, which React Native does not
  // allow.
  return (
    <View style={[styles.card, style]}>
      <View style={styles.screen}>
        {renderVideo && (
          <>
            <Video
              source={{ uri: topic.video_url ?? '' }}
              poster={topic.image || topic.thumbnail}
              autoplay
              adTag={topic.video_ad_tag}
              apsSlotUUID={topic.video_aps_slot_uuid}
              showMoreButton
              style={styles.player}
              onPress={openTopic}
            />
            <View pointerEvents="none" style={styles.logo}>
              <BannerLogo width={28} height={24} color="white" />
            </View>
          </>
        )}
      </View>
      <View style={styles.footer}>
        <UpvoteButton
          fontSize={18}
          highlighted={Boolean(votes.liked)}
          text={count_likes > 0 ? String(count_likes) : ''}
          onPress={() => changeVotes(toggleUpvote({ topic }, { shown: votes }))}
        />
        {!isNoComment(topic) && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="Comments"
            hitSlop={touchArea(20)}
            style={styles.comments}
            onPress={openComments}
          >
            <Icon name="comment" size={20} color={J6Colors.nivoPurple} />
            {topic.count_replies ? <SemiboldText style={styles.count}>{topic.count_replies}</SemiboldText> : null}
          </Touchable>
        )}
        <Text numberOfLines={1} style={styles.activity}>
          {activityText(topic)}
        </Text>
      </View>
    </View>
  );
}

/**
 * The aspect ratio sits on the screen and not on the player, so the card keeps its height without
 * a video. In a 360-wide parent the margins leave 328, which makes the screen 184.5 high.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 16, rowGap: 12 },
  screen: { aspectRatio: 16 / 9, overflow: 'hidden', backgroundColor: 'black' },
  player: { height: '100%' },
  logo: { position: 'absolute', right: 8, bottom: 8 },
  footer: { flexDirection: 'row', alignItems: 'center', columnGap: 20 },
  comments: { flexDirection: 'row', alignItems: 'center', columnGap: 5 },
  count: { fontSize: 18, color: J6Colors.nivoPurple },
  activity: { flex: 1, fontSize: 13, textAlign: 'right', color: J6Colors.lightText },
});
