/*
 * Serves the gift exchange: who gave how much, which topics show gifts, and how a gift was passed
 * on. The figures mix invented starting values with the gifts recorded in the community, so a new
 * purchase raises the counts on the next request. Gift chains are not stored as such; they are
 * rebuilt from the replies to one topic.
 */
import type { UserRecord } from '#api/records.ts';
import type { GiftForwardFlowNode } from '#baby-registry/data/records.ts';
import { isSameId } from '#utils/ids.ts';
import { OrderStatus } from '#utils/OrderStatusUtil.ts';
import type { Community } from './community.ts';
import { picture } from './data/pictures.ts';
import { inTurn, now } from './data/tools.ts';
import { registryResponse, serve } from './endpoints.ts';

/**
 * Chain steps take these statuses by position, so their order decides what each step shows: the
 * first step is a forwarded gift, the second one received by its owner.
 */
const FORWARD_STATUSES = [
  OrderStatus.STATUS_FORWARDED_GIFT,
  OrderStatus.STATUS_OWNER_RECEIVED,
  OrderStatus.STATUS_FORWARD_GIFT_TIMEOUT,
  OrderStatus.STATUS_ADMIN_PLACED,
  OrderStatus.STATUS_WAIT_FORWARD_GIFT,
  OrderStatus.STATUS_GIVER_PAYED,
];

/** Everybody is expecting in April. */
const DUE_DATE_GROUP = 14;

/** The registry service's endpoints for gifts between members of the community. */
export const gifting = (community: Community) => {
  // The topic and the gifters are looked up once, when the endpoints are made, so both must be in
  // the community by then. Gifts are read anew on each request.
  const exchange = community.topicNamed('Gift exchange');
  const gifters = community.people.all().filter(({ is_gifter }) => is_gifter);
  const giftCounts = (person: UserRecord) => {
    // indexOf compares object identity, so this needs the same record objects that the gifters
    // list was built from. Anybody else gets -1 and starts from zero.
    const place = gifters.indexOf(person);
    // A gifter's place sets the starting counts: place 0 gives 12 sent and 0 received, place 2
    // gives 8 sent and 2 received. Recorded gifts are added on top.
    const [sent, received] = place < 0 ? [0, 0] : [12 - place * 2, place];
    return {
      user_id: person.id,
      sent_count: sent + community.gifts.filter(({ giver }) => giver === person).length,
      received_count: received + community.gifts.filter(({ receiverId }) => isSameId(receiverId, person.id)).length,
    };
  };
  /** Each step is a comment in the chain; whoever received a gift sends the next one. */
  const giftFlow = (flow: string): GiftForwardFlowNode[] => {
    // A reply belongs to the flow when its content holds the marker with this uuid, so changing
    // how the marker is written breaks the lookup.
    const stories = community
      .repliesTo(community.topicNamed('Got one, give one').id)
      .filter(({ content }) => content?.includes(`gift-forward-flow-uuid="${flow}"`));
    // The receiver of a step is the author of the following story; for the last step that index
    // equals the list's length, which is why inTurn does the lookup. Times rise along the chain:
    // of three stories, the first lies 780,000 before now and the last 260,000.
    return stories.map(({ id, topic_id = 0, user_id = 0 }, at) => ({
      uuid: `${flow}-step-${at + 1}`,
      gifter_uid: user_id,
      receiver_uid: inTurn(stories, at + 1).user_id ?? 0,
      topic_id,
      story_reply_id: id,
      ext_order_status: inTurn(FORWARD_STATUSES, at),
      ext_order_status_time_modified: now() - (stories.length - at) * 260_000,
      ext_goods_title_summary: inTurn(community.goods, at * 3).title ?? '',
    }));
  };
  return serve(community.people, {
    'GET /baby_registry/topic_gifting_info': ({ topic_id }, me) => {
      // The topic id arrives as a string from the URL, so the exchange's id is converted before
      // the strict comparison.
      const is_gift_exchange_topic = topic_id === String(exchange.id);
      // The ranking leaves out the first gifter and gives the next three fixed counts of 9, 6 and
      // 3. It does not use giftCounts.
      const rank = gifters
        .slice(1, 4)
        .map(({ id }, at) => ({ giver: community.seePerson(id, me), gift_count: 9 - at * 3 }));
      const rank_info = { rank: is_gift_exchange_topic ? rank : [], time_modified: exchange.time_created };
      return registryResponse({ is_gift_exchange_topic, rank_info });
    },
    'GET /baby_registry/gifting/guest_get_gift_forward_timeline_by_flow_uuid': ({ flow_uuid }) =>
      registryResponse(null, {}, { timeline: giftFlow(flow_uuid) }),
    'GET /baby_registry/gifting/due_date_topic_info': () => {
      // Without such a group the fallback leaves the group fields undefined, and JSON omits them;
      // the topic id is still sent.
      const { id, name, image } = community.groups.of([DUE_DATE_GROUP])[0] ?? {};
      return registryResponse({ group_id: id, group_name: name, group_image: image, topic_id: exchange.id });
    },
    'GET /baby_registry/gifting_get_gifter_card_infos': () => ({
      gifter_count_info: community.people
        .all()
        .map(giftCounts)
        .filter((counts) => counts.sent_count || counts.received_count),
    }),
    'GET /baby_registry/gifting_get_gifting_topic_card': () => ({
      gifting_topic_infos: community.topics
        .all()
        .filter(({ group_id }) => group_id === 22)
        .slice(0, 6)
        .map(({ id, title }, at) => ({
          topic_id: id,
          topic_title: title,
          topic_image: { small: picture(at % 2 ? 'nursery' : 'park', at) },
          gifting_count: 26 - at * 5,
        })),
    }),
  });
};
