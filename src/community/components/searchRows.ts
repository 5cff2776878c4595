import { searchGroup, searchReply, searchTopic } from '#api/search.ts';
import { reduxStore } from '#app/store.ts';
import { includesId } from '#utils/ids.ts';
import { mapGoodsToOption } from '#utils/productPolls.ts';

/**
 * A page of found topics, without those that the viewer has hidden, ready for their cells: polls have their products,
 * and `desc` is the content.
 */
export async function searchTopicRows(keyword: string, offset: number) {
  const { topics, map, next_offset, feed_ad_config } = await searchTopic(keyword, offset);
  const { hiddenTopics } = reduxStore.getState();
  const found = topics?.filter(({ id }) => !includesId(hiddenTopics, id));
  const items = found?.map((topic) => ({ ...mapGoodsToOption(topic, map), desc: topic.content }));
  return { items, next_offset, feed_ad_config };
}

export async function searchReplyRows(keyword: string, offset: number) {
  const { replies, next_offset } = await searchReply(keyword, offset);
  return { items: replies ?? undefined, next_offset };
}

export async function searchGroupRows(keyword: string, offset: number) {
  const { groups, next_offset } = await searchGroup(keyword, offset);
  return { items: groups, next_offset };
}
