/*
 * Shows one of two banners, for upvoting or for commenting, depending on the prompt it is given.
 * It keeps no state: acting on a banner or closing it calls onSeen and logs an event, and the
 * parent decides what happens to the row.
 */
import { StyleSheet } from 'react-native';
import type { Id } from '#api/records.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { J6PromptRow } from '#components/j6/J6PromptRow.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { PromptComments, PromptThumbs } from './img/prompt_backgrounds.tsx';
import type { TopicPrompt } from './topicRows.ts';

interface Props {
  prompt: TopicPrompt;
  topicId: Id;
  onComment: () => void;
  /** Called when the viewer has acted on the prompt. */
  onSeen: (prompt: TopicPrompt) => void;
}

/** Invites a new user to take part. */
export function TopicPromptRow({ prompt, topicId: topic_id, onComment, onSeen }: Props) {
  // Any prompt other than this one gets the comment banner.
  const isUpvote = prompt === 'TopicDetailUpvote';
  // Shared by both banners; the logged type tells which of them was dismissed.
  const close = () => {
    onSeen(prompt);
    LoggingEvent.BTN_CLK_FORUM_TOPIC_PROMO_BANNERS_DISMISS({ topic_id, type: isUpvote ? 'upvote' : 'comment' });
  };
  // This banner has no main button, so closing it is the one way here to report it as seen.
  if (isUpvote) {
    return (
      <J6PromptRow
        body={"Upvote to make someone's day!\nUpvoting also helps you see more of the posts you love!"}
        backgroundImage={PromptThumbs}
        style={styles.upvote}
        onCloseButtonPress={close}
      />
    );
  }
  return (
    <J6PromptRow
      body={'Make your voice heard!\nChime in on conversations that are important to you!'}
      backgroundImage={PromptComments}
      buttonTitle="Add a comment"
      style={styles.comment}
      onMainButtonPress={() => {
        // Starting a comment counts as having seen the prompt, even if the viewer then leaves the
        // composer without writing.
        onComment();
        onSeen(prompt);
        LoggingEvent.BTN_CLK_FORUM_TOPIC_PROMO_BANNERS_ADD_COMMENT({ topic_id });
      }}
      onCloseButtonPress={close}
    />
  );
}

/**
 * Both banners share the colour of their border and differ in its side: above the upvote banner,
 * below the comment one.
 */
const band = { borderColor: J6Colors.grayBg };

const styles = StyleSheet.create({
  upvote: { ...band, borderTopWidth: 8 },
  comment: { ...band, borderBottomWidth: 8 },
});
