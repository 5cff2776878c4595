/*
 * Feeds `TagList` with the questions and polls of a tag and keeps them current through bus events.
 * `useTagRows` loads the pages from the endpoint that `listType` selects, and the subscriptions
 * then work on the same `list`: a deletion or a vote changes the loaded rows in place, while a new
 * answer or question asks the server again.
 */
import { getTagHotProductQuestionTopics, getTagNewProductQuestionTopics } from '#api/recommendations.ts';
import type { TopicRecord } from '#api/records.ts';
import { changeRows } from '#community/components/recordUpdates.ts';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { ProductPollItem } from '#recommendations/cards/polls/ProductPollItem.tsx';
import { QuestionItem } from '#recommendations/cards/questions/questionItems.tsx';
import { isOwnChannel } from '#recommendations/data/isOwnChannel.ts';
import { usePollVotes } from '#recommendations/data/pollVotes.ts';
import { isSameId, keyOfRecord } from '#utils/ids.ts';
import { mapGoodsToOption } from '#utils/productPolls.ts';
import { isProductPollTopic } from '#utils/TopicUtils.ts';
import { ListEntry, type ListEntryProps } from './ListEntry.tsx';
import { TagList, type TagListProps } from './TagList.tsx';
import { useTagRows } from './useTagRows.ts';

interface Props extends TagListProps, ListEntryProps {
  /**
   * Selects the endpoint, and also decides whether a newly created topic refreshes the list.
   */
  listType: 'hot' | 'new';
}

/** The product questions and product polls of a tag. */
export function TagQuestionList(props: Props) {
  const { ref, listType, tagUuid, shouldRenderWeeklyReportEntry, shouldRenderRegistryEntry, ...listProps } = props;
  const list = useTagRows(ref, keyOfRecord, async (offset) => {
    const request = listType === 'hot' ? getTagHotProductQuestionTopics : getTagNewProductQuestionTopics;
    // A response without topics becomes an empty page. The products of a poll come beside the
    // topics in `map`, so they are joined to each topic before it becomes a row.
    const { topics = [], map, next_offset } = await request(tagUuid, offset);
    return { items: topics.map((topic) => mapGoodsToOption(topic, map)), next_offset };
  });

  // Reads the rows through `getRows()` at the time of the event. An event may carry the id as a
  // string where the record has a number, hence `isSameId` instead of `===`.
  const isListed = (topicId: TopicRecord['id'] | undefined) => list.getRows().some(({ id }) => isSameId(id, topicId));
  useBusEvent(J6PubSubEvents.TOPIC_DELETED, ({ id }) => {
    // Rows are replaced only if the topic is in them, so deletions elsewhere leave this list
    // alone.
    if (isListed(id)) list.setRows(list.getRows().filter((topic) => !isSameId(topic.id, id)));
  });
  useBusEvent(J6PubSubEvents.REPLY_CREATED, ({ reply }) => {
    // An answer to a topic that is not loaded here causes no request.
    if (reply?.id && isListed(reply.topic_id)) list.refresh();
  });
  useBusEvent(J6PubSubEvents.TOPIC_CREATED, ({ topic, channelId }) => {
    // The hot list ignores new topics. For the new list with page id 7, a topic created in channel
    // 8 is skipped and one from channel 7 refreshes.
    if (listType === 'new' && topic?.id && isOwnChannel(channelId, props.pageId)) list.refresh();
  });
  // The vote is applied to the rows already loaded, without a request.
  usePollVotes((applyVote) => changeRows(list, applyVote));

  return (
    <TagList
      {...listProps}
      list={list}
      renderItem={renderTopic}
      ListHeaderComponent={
        <ListEntry
          shouldRenderWeeklyReportEntry={shouldRenderWeeklyReportEntry}
          shouldRenderRegistryEntry={shouldRenderRegistryEntry}
        />
      }
      ItemSeparatorComponent={SectionSeparator}
    />
  );
}

/**
 * Kept outside the component so that the list gets the same function on every render.
 */
const renderTopic = ({ item }: { item: TopicRecord }) =>
  isProductPollTopic(item) ? (
    <ProductPollItem topic={item} logCtx={{ pageSource: 'recommend_tab' }} />
  ) : (
    <QuestionItem question={item} brPageSource="registry_home_category_detail_questions" />
  );
