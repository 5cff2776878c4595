/*
 * Renders the section with a product's reviews and, below them, the questions whose answers name
 * the product. The lists arrive ready in `mentions`, and their order is kept. The section and each
 * review report their layout to `scroll`: React Native measures a view relative to its parent, so
 * a row's position alone does not say where it is on the page. The highlighted review also
 * receives the flash from `scroll`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GoodsRecord, Id } from '#api/records.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { CommentRow } from '#community/cells/comments/CommentRow.tsx';
import { ReplySummaryCell, replyTimeText } from '#community/cells/comments/ReplySummaryCell.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import { isSameId } from '#utils/ids.ts';
import { pluralize } from '#utils/numbers.ts';
import { uniqueId } from '#utils/uniqueId.ts';
import { PAGE_SOURCE } from './constants.ts';
import type { AnsweredQuestion } from './mentions.ts';
import { Section } from './Section.tsx';
import type { Mentions } from './useMentions.ts';
import type { ReviewScroll } from './useReviewScroll.ts';

/**
 * Shared by a question's title and its answers, so that both log the same event with the ids they
 * open.
 */
function openQuestion(topic_id: Id, reply_id: Id): void {
  BrAppInfo.log(LoggingData.BTN_CLCK_PRODUCT_RECOM_PRODUCT_DETAIL_SELECT_OTHER_QUESTION, { topic_id, reply_id });
  PageNav.openTopicById(topic_id, undefined, { reply_id });
}

function Question({ topic }: { topic: AnsweredQuestion }) {
  // The title leads to a particular answer only when there is exactly one. With two or more it
  // passes '0', so topic 5019 with two answers opens with `reply_id=0`, while a tap on an answer
  // passes that answer's own id.
  const onlyAnswer = topic.replies.length === 1 ? topic.replies[0] : undefined;
  return (
    <View style={styles.question}>
      <Touchable accessibilityRole="link" onPress={() => openQuestion(topic.id, onlyAnswer?.id ?? '0')}>
        <SemiboldText numberOfLines={2} style={styles.questionTitle}>
          {topic.title}
        </SemiboldText>
      </Touchable>
      {topic.replies.map((reply) => (
        <TapArea key={reply.id} onPress={() => openQuestion(reply.topic_id ?? topic.id, reply.id)}>
          <Text style={styles.date}>{replyTimeText(reply)}</Text>
          <ReplySummaryCell reply={reply} topic={topic} showsFollowButton keepsFollowButton />
        </TapArea>
      ))}
    </View>
  );
}

interface Props {
  product: GoodsRecord;
  mentions: Mentions;
  scroll: ReviewScroll;
}

/** The product's reviews, then the questions that were answered with it. */
export function Recommendations({ product, mentions, scroll }: Props) {
  const { reviews, questions, hiddenReplyIds, highlightedReplyId } = mentions;
  // React calls `uniqueId` once, on the first render, and keeps the result. Each visit to the form
  // from this page therefore carries the same parent id; calling it in the body would produce a
  // new one on every render.
  const [pageId] = useState(uniqueId);
  const writeReview = () => {
    BrAppInfo.log(LoggingData.BTN_CLK_PRODUCT_RECOM_ADD_RECOMMEND, { page_source: PAGE_SOURCE });
    PageNav.createRecommendation(undefined, { parent_page_id: pageId, goods_uuid: product.goods_uuid });
  };
  // `count_replies` comes with the product, while the reviews are counted from the list. With 2
  // and three reviews the title says 5. Hiding a review brings it to 4, but hiding an answer
  // changes nothing here, because `count_replies` stays as it was.
  const count = (product.count_replies ?? 0) + reviews.length;
  return (
    <Section
      title={`${pluralize(count, 'Recommendation')} (${count})`}
      action={
        <J6Button
          text="Write a review"
          image="add-circle"
          textStyle={styles.write}
          imageStyle={styles.writeIcon}
          onPress={writeReview}
        />
      }
      onLayout={scroll.onSectionLayout}
    >
      {reviews.map((reply) => (
        <View key={reply.id} style={styles.item} onLayout={(event) => scroll.onReviewLayout(reply.id, event)}>
          <RowBoundary record={reply}>
            <CommentRow
              reply={reply}
              hidden={hiddenReplyIds}
              hideTopicLink
              showBottomLine={false}
              flash={isSameId(reply.id, highlightedReplyId) ? scroll.flash : undefined}
            />
          </RowBoundary>
        </View>
      ))}
      {questions.map((topic) => (
        <View key={topic.id} style={styles.item}>
          <RowBoundary>
            <Question topic={topic} />
          </RowBoundary>
        </View>
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({
  write: { fontSize: 14 },
  writeIcon: { width: 18, height: 18, marginRight: 5 },
  item: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.border },
  question: { gap: 14, padding: 16 },
  questionTitle: { fontSize: 20, lineHeight: 26 },
  date: { marginBottom: 8, fontSize: 13, color: J6Colors.lightText },
});
