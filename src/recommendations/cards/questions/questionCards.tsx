/*
 * Wraps questions from the feed in cards: one shows a single topic, the other the first topic of a
 * group under a heading, with a link to the rest. Both draw nothing when the question is missing
 * and leave its layout to questionItems. Taps are reported through onLogCardClick by the group
 * card alone.
 */
import { PageNav } from '#native-modules/PageNav.ts';
import { CardBottomAction } from '#recommendations/cards/parts/CardBottomAction.tsx';
import { CardContainer } from '#recommendations/cards/parts/CardContainer.tsx';
import { CardHeading } from '#recommendations/cards/parts/CardHeading.tsx';
import { CARD_PAGE_SOURCE, cardLogInfo, type FeedCardProps } from '../feedCard.ts';
import { QuestionItem, QuestionWithProducts } from './questionItems.tsx';

export function QuestionCard({ feed }: Pick<FeedCardProps, 'feed'>) {
  if (!feed.topic) return null;
  return (
    <CardContainer>
      <QuestionItem
        question={feed.topic}
        logCtx={{ pageSource: CARD_PAGE_SOURCE }}
        brPageSource="registry_home_new_questions"
      />
    </CardContainer>
  );
}

/** The top question of a category. */
export function QuestionGroupCard({ feed, onLogCardClick }: Pick<FeedCardProps, 'feed' | 'onLogCardClick'>) {
  // A missing group, a missing list and an empty list all end in undefined here, and the card is
  // then left out.
  const question = feed.topics?.topics?.[0];
  if (!question) return null;
  const openTag = () => {
    // Without a tag there is no page to open, so the tap is not logged either.
    if (!feed.tag_uuid) return;
    const props = { logInfo: cardLogInfo(feed), pageSource: CARD_PAGE_SOURCE };
    PageNav.openTagPage(feed.tag_uuid, props, { tab: 'top-questions' });
    onLogCardClick?.(feed);
  };
  return (
    <CardContainer>
      <CardHeading subtitle={feed.subtitle} title={feed.title} color={feed.styles?.bg_color} />
      <QuestionWithProducts
        question={question}
        showDivider={false}
        logCtx={{ pageSource: CARD_PAGE_SOURCE, card_type: feed.type, date: feed.date }}
        brPageSource="registry_home_registry_ideas_questions"
        onPress={() => onLogCardClick?.(feed)}
      />
      <CardBottomAction name="See all questions" onPress={openTag} />
    </CardContainer>
  );
}
