/*
 * Shows the upvote, comment and bookmark buttons of a topic. It keeps no state: the buttons read
 * `liked` and `bookmarked` from the topic and hand the opposite value to the callbacks, so a new
 * topic has to come in before those values change here. Commenting is handled in place, by logging
 * the click and then opening the reply page.
 */
import { StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { UpvoteButton } from '#community/components/UpvoteButton.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { isNoComment } from '#utils/TopicUtils.ts';

interface Props {
  topic: TopicRecord;
  /**
   * Passed on as `shareRegistry` when a reply is created.
   */
  isGiftExchangeTopic?: boolean;
  onUpvote?: (liked: boolean) => void;
  onBookmark?: (bookmarked: boolean) => void;
}

export function TopicActionBar({ topic, isGiftExchangeTopic = false, onUpvote, onBookmark }: Props) {
  const component = useAnalyticsComponent();
  const { id: topic_id, group_id, liked, bookmarked } = topic;
  const comment = () => {
    LoggingEvent.BTN_CLK_FORUM_TOPIC_OP_COMMENT({ topic_id, group_id });
    PageNav.createReply({
      topic,
      shareRegistry: isGiftExchangeTopic,
      pageSource: AppInfo.currentPageName(component),
    });
  };
  const buttonProps = { textStyle: styles.text, imageStyle: styles.icon };
  // A missing `liked` or `bookmarked` counts as false, so the first press sends true. A topic that
  // takes no comments loses the middle button, and the other two share its width.
  return (
    <View style={styles.bar}>
      <UpvoteButton highlighted={Boolean(liked)} style={styles.upvote} onPress={() => onUpvote?.(!liked)} />
      {!isNoComment(topic) && (
        <J6Button {...buttonProps} text="Comment" image="comment" style={styles.comment} onPress={comment} />
      )}
      <J6Button
        {...buttonProps}
        text={bookmarked ? 'Bookmarked' : 'Bookmark'}
        image={bookmarked ? 'bookmarked' : 'bookmark'}
        style={styles.bookmark}
        onPress={() => onBookmark?.(!bookmarked)}
      />
    </View>
  );
}

/**
 * With all three buttons the flex values add up to 3.1, so a bar 310 wide gives them 90, 100 and
 * 120.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: 48,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: J6Colors.border,
  },
  // The flex values fit each button's longest text on small phones.
  upvote: { flex: 0.9 },
  comment: { flex: 1 },
  bookmark: { flex: 1.2 },
  text: { fontSize: 16 },
  icon: { width: 20, height: 20, marginRight: 5 },
});
