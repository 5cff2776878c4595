/*
 * Draws the row of buttons under a web page: upvote and comments in a capsule, then bookmark,
 * share, and stop or reload. It holds no state of its own. Labels, counts and icons are derived
 * from `topic` and `web` on each render, and presses go straight to the callbacks or to `web`.
 */
import { StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { UpvoteButton } from '#community/components/UpvoteButton.tsx';
import type { IconName } from '#components/Icon.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import type { WebPage } from '#components/web/useWebPage.ts';
import { formatCount } from '#utils/numbers.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { isNoComment } from '#utils/TopicUtils.ts';

/**
 * The caller owns these actions. They get no arguments and return nothing; the toolbar sees their
 * outcome only through a changed `topic`.
 */
export interface LinkTopicActions {
  upvote: () => void;
  bookmark: () => void;
  share: () => void;
}

interface Props {
  topic: TopicRecord;
  web: WebPage;
  actions: LinkTopicActions;
  onShowComments: () => void;
}

/** The topic's actions, under the web page. */
export function WebToolbar({ topic, web, actions, onShowComments }: Props) {
  // The button has no text, so `name` is what a screen reader announces.
  const icon = (name: string, image: IconName, onPress: () => void) => (
    <J6Button
      accessibilityLabel={name}
      image={image}
      tintColor={J6Colors.darkText}
      style={styles.icon}
      onPress={onPress}
    />
  );
  // Both bookmark states call the same action, so the caller has to work out the direction. Stop
  // and Reload share one place and swap on `web.loading`. The bottom inset is padding on the outer
  // bar, so the row keeps its full height of 44 above it.
  return (
    <View style={[styles.bar, { paddingBottom: iosSafeBottomPadding() }]}>
      <View style={styles.row}>
        <View style={styles.capsule}>
          <UpvoteButton
            highlighted={Boolean(topic.liked)}
            fontSize={14}
            text={formatCount(topic.count_likes)}
            onPress={actions.upvote}
          />
          {!isNoComment(topic) && (
            <J6Button
              accessibilityLabel="Comments"
              text={formatCount(topic.count_replies)}
              image="comment"
              imageStyle={styles.commentIcon}
              textStyle={styles.count}
              onPress={onShowComments}
            />
          )}
        </View>
        {topic.bookmarked
          ? icon('Bookmarked', 'bookmarked', actions.bookmark)
          : icon('Bookmark', 'bookmark', actions.bookmark)}
        {icon('Share', 'share', actions.share)}
        {web.loading ? icon('Stop', 'close', web.stop) : icon('Reload', 'refresh', web.reload)}
      </View>
    </View>
  );
}

/**
 * The capsule's automatic right margin takes up the free width and pushes the icons to the right
 * edge. Its radius of 16 is half its height of 32, which gives it round ends.
 */
const styles = StyleSheet.create({
  bar: { backgroundColor: 'white', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: J6Colors.border },
  row: { flexDirection: 'row', alignItems: 'center', height: 44, paddingHorizontal: 12 },
  capsule: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    height: 32,
    marginRight: 'auto',
    paddingHorizontal: 14,
    borderRadius: 16,
    backgroundColor: J6Colors.nivoPurple3,
  },
  commentIcon: { width: 18, height: 18, marginRight: 5 },
  count: { fontSize: 14 },
  icon: { width: 44, height: 44 },
});
