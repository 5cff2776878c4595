/*
 * Wraps a poll in a card container with a heading, in two variants. `PollCard` draws the title,
 * the two options and the reactions itself and sends presses to the topic page. `OldPollCard`
 * takes the first topic of the feed item and leaves the body to `ProductPollItem`, which has its
 * own logging and voting.
 */
import { StyleSheet } from 'react-native';
import type { FeedCardStyles } from '#api/recommendations.ts';
import type { TopicRecord } from '#api/records.ts';
import { ProductPollOptions } from '#community/components/poll/ProductPollOptions.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { CardContainer } from '#recommendations/cards/parts/CardContainer.tsx';
import { CardHeading } from '#recommendations/cards/parts/CardHeading.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import type { FeedCardProps } from '../feedCard.ts';
import { PollReactionRow } from './PollReactionRow.tsx';
import { ProductPollItem } from './ProductPollItem.tsx';

interface Props {
  topic?: TopicRecord;
  title?: string;
  feedStyle?: FeedCardStyles;
  pageSource: string;
}

/** A poll of two products. */
export function PollCard({ topic, title, feedStyle, pageSource }: Props) {
  // A missing topic removes the whole card, heading included.
  if (!topic) return null;
  const open = () => PageNav.openTopicById(topic.id);
  // The title colour uses `||`, so an empty string falls back to green as well as a missing one.
  // The card, the comments and the discussion button share `open` and lead to the same page.
  return (
    <CardContainer>
      <TapArea onPress={open}>
        <CardHeading title={title} color={feedStyle?.title_color || J6Colors.nivoGreen} />
        <SemiboldText numberOfLines={2} style={styles.title}>
          {topic.title}
        </SemiboldText>
        <ProductPollOptions topic={topic} pageSource={pageSource} style={styles.options} />
        <PollReactionRow topic={topic} pageSource={pageSource} onPressComments={open} onViewDiscussion={open} />
      </TapArea>
    </CardContainer>
  );
}

/** The poll of the day when it does not have exactly two products. */
export function OldPollCard({ feed, pageSource, onLogCardClick }: FeedCardProps) {
  // Topics after the first are ignored, and a missing or empty list renders nothing.
  const poll = feed.topics?.topics?.[0];
  if (!poll) return null;
  const open = () => {
    PageNav.openTopicById(poll.id);
    onLogCardClick?.(feed);
  };
  // `ProductPollItem` is pressable itself and takes the touches inside it, so this outer `open`
  // serves the heading.
  return (
    <CardContainer>
      <TapArea onPress={open}>
        <CardHeading text="**TOP POLL** OF THE DAY" color={feed.styles?.title_color} />
        <ProductPollItem topic={poll} logCtx={{ pageSource }} />
      </TapArea>
    </CardContainer>
  );
}

const styles = StyleSheet.create({
  title: { margin: 16, marginTop: 8, fontSize: 20, lineHeight: 24, color: J6Colors.darkText },
  options: { marginHorizontal: 16 },
});
