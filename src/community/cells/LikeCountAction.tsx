/*
 * Shows an upvote button whose count moves as soon as it is pressed. LikeCountAction picks the
 * record's id as a key, and Counter holds the votes on screen and hands them to `toggleUpvote`,
 * whose result becomes the next state. TopicLikeAction is the same button for a topic, on white.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { toggleUpvote, type Upvotable } from '#community/components/toggleUpvote.ts';
import { UpvoteButton, type UpvoteButtonProps } from '#community/components/UpvoteButton.tsx';
import { useVotes } from '#community/components/useVotes.ts';
import { formatCount, pluralize } from '#utils/numbers.ts';

interface CounterProps extends Pick<UpvoteButtonProps, 'fontSize' | 'iconStyle' | 'textStyle' | 'onPress' | 'style'> {
  /** The noun after the count. */
  singularNoun?: string;
  pluralNoun?: string;
}

function Counter(props: CounterProps & Upvotable) {
  // Whatever is not named here travels on as the target of the vote, which is how `pageSource`
  // gets there from TopicLikeAction. A new prop that is only for display has to be taken out here
  // too.
  const { fontSize = 14, iconStyle, textStyle, style, singularNoun, pluralNoun, onPress, ...target } = props;
  const [votes, changeVotes] = useVotes(target);
  const count = formatCount(votes.count_likes);
  return (
    <UpvoteButton
      fontSize={fontSize}
      iconStyle={iconStyle}
      textStyle={textStyle}
      style={style}
      highlighted={Boolean(votes.liked)}
      text={singularNoun ? `${count} ${pluralize(votes.count_likes ?? 0, singularNoun, pluralNoun)}` : count}
      onPress={() => {
        onPress?.();
        changeVotes(toggleUpvote(target, { shown: votes }));
      }}
    />
  );
}

/** An upvote button with its count. */
export const LikeCountAction = memo(function LikeCountAction(props: CounterProps & Upvotable) {
  const { topic, goods, reply } = props;
  // A different id mounts a new Counter, so votes kept for one record can't show up on the next
  // one in a reused row.
  return <Counter key={topic?.id ?? goods?.goods_uuid ?? reply?.id} {...props} />;
});

interface TopicLikeActionProps extends Omit<CounterProps, 'iconStyle' | 'textStyle'> {
  topic: TopicRecord;
  pageSource?: string;
}

export const TopicLikeAction = ({ style, ...props }: TopicLikeActionProps) => (
  <LikeCountAction {...props} style={[styles.onWhite, style]} />
);

const styles = StyleSheet.create({ onWhite: { backgroundColor: 'white' } });
