import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { toggleUpvote, type Upvotable, type UpvoteOptions } from '#community/components/toggleUpvote.ts';
import { UpvoteButton, type UpvoteButtonProps } from '#community/components/UpvoteButton.tsx';
import { useVotes } from '#community/components/useVotes.ts';
import { formatCount, pluralize } from '#utils/numbers.ts';

interface CounterProps
  extends Pick<UpvoteButtonProps, 'fontSize' | 'iconStyle' | 'textStyle' | 'onPress' | 'style'>,
    Pick<UpvoteOptions, 'pageSource' | 'logParams'> {
  /** The noun after the count. */
  singularNoun?: string;
  pluralNoun?: string;
}

function Counter({ topic, goods, reply, ...props }: CounterProps & Upvotable) {
  const { fontSize = 14, singularNoun, pluralNoun, pageSource, logParams, onPress, ...buttonProps } = props;
  const [votes, changeVotes] = useVotes({ topic, goods, reply });
  const count = formatCount(votes.count_likes);
  return (
    <UpvoteButton
      {...buttonProps}
      fontSize={fontSize}
      highlighted={Boolean(votes.liked)}
      text={singularNoun ? `${count} ${pluralize(votes.count_likes ?? 0, singularNoun, pluralNoun)}` : count}
      onPress={() => {
        onPress?.();
        changeVotes(toggleUpvote({ topic, goods, reply }, { shown: votes, pageSource, logParams }));
      }}
    />
  );
}

/** An upvote button with its count. */
export const LikeCountAction = memo(function LikeCountAction(props: CounterProps & Upvotable) {
  const { topic, goods, reply } = props;
  return <Counter key={topic?.id ?? goods?.goods_uuid ?? reply?.id} {...props} />;
});

type TopicLikeActionProps = Omit<CounterProps, 'iconStyle' | 'textStyle' | 'logParams'> & { topic: TopicRecord };

export const TopicLikeAction = ({ style, ...props }: TopicLikeActionProps) => (
  <LikeCountAction {...props} style={[styles.onWhite, style]} />
);

const styles = StyleSheet.create({ onWhite: { backgroundColor: 'white' } });
