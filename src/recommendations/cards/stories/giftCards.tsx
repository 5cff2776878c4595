/*
 * Shows a gift exchange as a feed card, or as a bare cell that can stand without the frame. The
 * framed card adds a heading and reuses the cell for the rest. Both open the topic at the reply
 * through `openGift`, which also reports the click.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { J6RichView } from '#community/content/J6RichView.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { CardContainer } from '#recommendations/cards/parts/CardContainer.tsx';
import { CardHeading } from '#recommendations/cards/parts/CardHeading.tsx';
import { ReplyReactionRow } from '#recommendations/cards/parts/ReactionRow.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import type { FeedCardProps } from '../feedCard.ts';
import { GiftExchangeBar } from './GiftExchangeBar.tsx';

interface Props extends Pick<FeedCardProps, 'feed' | 'onLogCardClick'> {
  style?: StyleProp<ViewStyle>;
}

function openGift({ feed, onLogCardClick }: Props): void {
  // A reply without a topic has no page to open, so the tap does nothing and is not logged as a
  // click either.
  if (!feed.reply?.topic_id) return;
  PageNav.openTopicWithProps(feed.reply.topic_id, 'gift_exchange_card', { replyId: feed.reply.id });
  onLogCardClick?.(feed);
}

export function GiftExchangeCard(props: Props) {
  // The cell makes the same check, but its null would still leave the frame and the heading on
  // screen.
  if (!props.feed.reply) return null;
  // The caller's `style` goes to the outer area. The cell receives all the props too, so
  // `underHeading` must come after the spread to replace that style instead of applying it twice.
  return (
    <CardContainer>
      <TapArea style={props.style} onPress={() => openGift(props)}>
        <CardHeading title="GIFT IT FORWARD" color="#FFA800" />
        <GiftExchangeCell {...props} style={styles.underHeading} />
      </TapArea>
    </CardContainer>
  );
}

/**
 * An empty preview falls back to the full content, because of the `||`.
 */
export function GiftExchangeCell(props: Props) {
  const { reply, gifting_receiver } = props.feed;
  if (!reply) return null;
  return (
    <TapArea style={props.style} onPress={() => openGift(props)}>
      <GiftExchangeBar sentUser={reply.author} receiveUser={gifting_receiver} />
      <J6RichView text={reply.preview_content || reply.content} reply={reply} showGiftStatus style={styles.content} />
      <ReplyReactionRow reply={reply} style={styles.bottomLine} />
    </TapArea>
  );
}

const styles = StyleSheet.create({
  underHeading: { marginTop: 12 },
  content: { marginHorizontal: 16, marginVertical: 8 },
  bottomLine: { marginHorizontal: 16 },
});
