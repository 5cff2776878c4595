import type {
  GraphEntry,
  GraphFeedResponse,
  GroupRecord,
  Id,
  OffsetPage,
  ReplyRecord,
  ResponseMap,
  TopicRecord,
  UserRecord,
} from '#api/records.ts';
import type { CarSeatAnswer } from '#baby-registry/data/carSeatRecords.ts';
import { Flag } from '#utils/recordValues.ts';
import { makeComments } from './data/comments.ts';
import { type Goods, type GoodsOrigin, goodsId, makeAllGoods, makeGoods } from './data/goods.ts';
import { isRegular, makeGroups, makePeople, registryOf } from './data/people.ts';
import { PICTURES } from './data/pictures.ts';
import { makeRegistries, productsOf } from './data/registry.ts';
import { makeReviews, makeReviewTopic } from './data/reviews.ts';
import { byId, inTurn } from './data/tools.ts';
import { makeTopics } from './data/topics.ts';
import { Marks } from './Marks.ts';
import { Table } from './Table.ts';

/** A gift that one member has bought for another since the last reset. */
interface Gift {
  id: number;
  giver: UserRecord;
  receiverId: Id;
  purchaseUuid: string;
  /** The comment that holds the giver's message. */
  replyId?: Id;
  time_created: number;
}

/** Records that users create get ids above this one. */
const LAST_SAMPLE_ID = 900_000;

export const PAGE_SIZE = 20;

/** One page of a list; a negative offset ends it. */
export function pageOf<Entry>(
  entries: Entry[],
  offset: unknown = 0,
  size = PAGE_SIZE,
): [Entry[], Required<OffsetPage>] {
  const end = Number(offset) + size;
  return [entries.slice(Number(offset), end), { next_offset: end < entries.length ? end : -1 }];
}

export const newestFirst = (a: { time_created?: number }, b: { time_created?: number }) =>
  (b.time_created ?? 0) - (a.time_created ?? 0);

/** A topic's content as lists show it: spaces between its blocks, and no tracking pixel. */
const listText = (content: string) =>
  content.replace(/(<\/(?:p|li|h\d)>)(?=.)/g, '$1 ').replace(/<img[^>]*\/\/pixel\.[^>]*>/g, '');

/** The sample community: its records, the users' changes to them, and each user's view of them. */
export class Community {
  readonly marks = new Marks();
  readonly people = new Table<UserRecord>(makePeople());
  readonly groups = new Table<GroupRecord>(makeGroups());
  readonly goods: Goods[] = makeAllGoods();
  /** By user id. Ines has taken the quiz. */
  readonly carSeatAnswers = new Map<string, CarSeatAnswer[]>([
    ['102', [1, 2, 3].map((id) => ({ question_id: String(id), answer: 1 }))],
  ]);
  readonly topics = new Table<TopicRecord>([...makeTopics(), ...this.goods.map(makeReviewTopic)]);
  readonly registries = makeRegistries(productsOf(this));
  /** The latest gift comes first. */
  readonly gifts: Gift[] = [];
  private written?: Table<ReplyRecord>;
  private lastId = LAST_SAMPLE_ID;

  /** `keepFile` puts an uploaded file where pages can load it from. */
  constructor(private readonly keepFile: (name: string, file: Blob) => Promise<void>) {
    const people = this.people.all().filter(isRegular);
    const groups = this.groups.all();
    for (const [at, { id }] of people.entries()) {
      // The two users with accounts follow many people; some people have many followers, some none.
      for (let step = 1; step < (at < 2 ? 14 : 4 + (at % 5)); step += 1) {
        const followed = inTurn(people, ((at * step) % 17) + step + people.length - 6);
        if (followed.id !== id) this.marks.set(id, 'follow', followed.id);
      }
      for (const step of [0, 3, 5]) this.marks.set(id, 'join', inTurn(groups, at + step).id);
    }
    const [maya, ines] = people as [UserRecord, UserRecord];
    for (const { id, group_id, count_likes } of this.topics.all()) {
      if (group_id && (count_likes ?? 0) % 4 === 1) this.marks.set(maya.id, 'bookmark topic', id);
    }
    this.marks.set(maya.id, 'block', 109);
    for (const { goods_uuid } of this.goods.slice(6, 12)) this.marks.set(maya.id, 'browse goods', goods_uuid);
    // Of the sample guests, only Tom is a member: he gives from the other owner's account.
    this.marks.set(ines.id, 'give as guest', `${registryOf(maya.id)}-guest-tom`);
    this.marks.set(maya.id, 'give as guest', `${registryOf(ines.id)}-guest-tom`);
    this.marks.set(maya.id, 'vote', this.topicNamed('Where does your baby sleep').id, 2);
    this.marks.set(ines.id, 'vote', this.topicNamed('Light or sturdy').id, 1);
  }

  /** There are thousands of comments, so they are generated on first access. */
  get replies(): Table<ReplyRecord> {
    this.written ??= new Table([
      ...this.topics.all().flatMap((topic) => makeComments(topic, this.goods)),
      ...makeAllGoods().flatMap(makeReviews),
    ]);
    return this.written;
  }

  newId(): number {
    this.lastId += 1;
    return this.lastId;
  }

  /** Whether a user has created the record since the last reset. */
  isNew(id: Id | undefined): boolean {
    return Number(id) > LAST_SAMPLE_ID && Number(id) <= this.lastId;
  }

  /** Stores an uploaded image and resolves to its URL. */
  async store(file: File): Promise<string> {
    const name = `uploads/${this.newId()}.jpg`;
    await this.keepFile(name, file);
    return `${PICTURES}/${name}`;
  }

  /** Adds a product that a user found in a store. */
  addGoods(origin: GoodsOrigin, goods_uuid = goodsId(origin.title), offerUuid?: string): Goods {
    const { title, link, brand = '', channel_type = 1, price = 0, main_image } = origin;
    const made = makeGoods([title, brand, 'General', price / 1_000_000, 'bear', String(channel_type)]);
    const offers = made.goods_items.map((offer) => ({
      ...offer,
      goods_item_uuid: offerUuid ?? offer.goods_item_uuid,
      original_price: undefined,
      goods_uuid,
      link,
      origin_link: link,
    }));
    const url = (typeof main_image === 'string' ? main_image : main_image?.url) ?? made.main_image;
    const goods = {
      ...made,
      goods_uuid,
      review_topic_id: this.newId(),
      main_image: url,
      images: [{ url }],
      tags: [],
      goods_items: offers,
    };
    this.goods.push(goods);
    this.topics.add(makeReviewTopic(goods));
    return goods;
  }

  topicNamed(title: string): TopicRecord {
    return this.topics.all().find((topic) => topic.title?.startsWith(title)) as TopicRecord;
  }

  /** The comments of a topic, or the sub-comments of a comment. */
  repliesTo(topicId: Id | undefined, replyTo: Id = 0): ReplyRecord[] {
    const [topic, comment] = [String(topicId), String(replyTo)];
    return this.replies.all().filter((reply) => String(reply.reply_to) === comment && String(reply.topic_id) === topic);
  }

  seePerson(id: Id | undefined, me: UserRecord): UserRecord | undefined {
    const person = this.people.get(String(id));
    const topics = this.topics.all().filter(({ user_id }) => String(user_id) === String(id));
    const isFollowed = this.marks.get(me.id, 'follow', String(id)) > 0;
    return (
      person && {
        ...person,
        email: person.id === me.id ? person.email : undefined,
        followers_count: this.marks.count('follow', person.id),
        posts_count: topics.length,
        upvote_count: topics.reduce((sum, { count_likes = 0 }) => sum + count_likes, 0),
        followed_by_viewer: isFollowed,
        is_following: isFollowed,
        blocked_by_viewer: this.marks.get(me.id, 'block', person.id) > 0,
      }
    );
  }

  seeGroup(group: GroupRecord, me: UserRecord): GroupRecord {
    const members = (group.members ?? 0) + this.marks.get(me.id, 'join', group.id);
    return {
      ...group,
      members,
      members_display: members.toLocaleString('en-US'),
      subscribed: this.marks.get(me.id, 'join', group.id) > 0,
      bookmarked: this.marks.get(me.id, 'bookmark group', group.id) > 0,
    };
  }

  seeTopic(topic: TopicRecord, me: UserRecord): TopicRecord {
    const { marks } = this;
    const { id } = topic;
    const replies = this.replies.all().filter(({ topic_id }) => topic_id === id);
    const last = replies.toSorted(newestFirst)[0];
    const group = this.groups.get(String(topic.group_id));
    const vote = marks.get(me.id, 'vote', id);
    const counted = <Option extends { option_index: number; votes?: number }>(options?: Option[]) =>
      options?.map((option) => ({
        ...option,
        votes:
          (option.votes ?? 0) +
          marks.people('vote', id).filter((by) => marks.get(by, 'vote', id) === option.option_index).length,
      }));
    return {
      ...topic,
      author: this.seePerson(topic.user_id, me),
      group: group && this.seeGroup(group, me),
      category_id: group?.category_id,
      desc: topic.content && listText(topic.content),
      liked: marks.get(me.id, 'like topic', id) > 0,
      disliked: marks.get(me.id, 'dislike topic', id) > 0,
      bookmarked: marks.get(me.id, 'bookmark topic', id) > 0,
      count_likes: (topic.count_likes ?? 0) + marks.count('like topic', id),
      count_replies: replies.length,
      count_subreplies: replies.filter(({ reply_to }) => reply_to).length,
      options: counted(topic.options),
      rich_options: counted(topic.rich_options),
      voted: vote > 0,
      vote_index: vote,
      replier: last && this.people.get(String(last.user_id)),
      last_reply_time: last?.time_created,
    };
  }

  /** A question with its first answers, as the question lists show it. */
  seeQuestion(topic: TopicRecord, me: UserRecord): TopicRecord {
    const answers = this.repliesTo(topic.id).slice(0, 3);
    return {
      ...this.seeTopic(topic, me),
      replies: answers.map((reply, at) => ({
        ...this.seeReply(reply, me),
        is_popular_answer: at === 0 && answers.length > 2,
      })),
    };
  }

  seeReply(reply: ReplyRecord, me: UserRecord): ReplyRecord {
    const subreplies = reply.reply_to ? [] : this.repliesTo(reply.topic_id, reply.id).toSorted(newestFirst);
    return {
      ...reply,
      author: this.seePerson(reply.user_id, me),
      mention_user_info: reply.mention_user ? this.people.get(String(reply.mention_user)) : undefined,
      liked: this.marks.get(me.id, 'like reply', reply.id) > 0,
      disliked: this.marks.get(me.id, 'dislike reply', reply.id) > 0,
      count_likes: (reply.count_likes ?? 0) + this.marks.count('like reply', reply.id),
      count_replies: subreplies.length,
      replies: subreplies.slice(0, 3).map((subreply) => this.seeReply(subreply, me)),
    };
  }

  seeGoods(goods: Goods, me: UserRecord): Goods & { liked: boolean; count_replies: number } {
    const { goods_uuid } = goods;
    return {
      ...goods,
      liked: this.marks.get(me.id, 'like goods', goods_uuid) > 0,
      count_likes: goods.count_likes + this.marks.count('like goods', goods_uuid),
      count_replies: this.repliesAbout(goods_uuid).length,
    };
  }

  /** The comments that recommend a product. Its reviews are the comments of its own topic. */
  repliesAbout(goodsUuid: string): ReplyRecord[] {
    return this.replies.all().filter(({ goods }) => goods?.goods_uuid === goodsUuid);
  }

  /** The topics that the reader may see, without the users and groups that she has blocked or dismissed. */
  feed(me: UserRecord): TopicRecord[] {
    return this.topics
      .all()
      .filter(
        ({ group_id, user_id }) =>
          group_id &&
          !this.marks.get(me.id, 'block', user_id ?? 0) &&
          !this.marks.get(me.id, 'dismiss group', group_id),
      );
  }

  /** A page of topics with the products that their polls name. */
  topicPage(topics: TopicRecord[], offset: unknown, me: UserRecord) {
    const [shown, next] = pageOf(topics, offset);
    return { topics: shown.map((topic) => this.seeTopic(topic, me)), map: this.pollMap(shown, me), ...next };
  }

  pollMap(topics: TopicRecord[], me: UserRecord, otherGoods: unknown[] = []): ResponseMap {
    const options = topics.flatMap(({ rich_options = [] }) => rich_options);
    const wanted = new Set([...options.map(({ goods }) => goods?.goods_uuid), ...otherGoods]);
    return {
      product_poll: Object.fromEntries(
        topics.map(({ id, rich_options = [] }) => [
          id,
          Object.fromEntries(rich_options.map((option) => [option.id, option.goods?.goods_uuid ?? ''])),
        ]),
      ),
      goods: Object.fromEntries(
        this.goods
          .filter(({ goods_uuid }) => wanted.has(goods_uuid))
          .map((goods) => [goods.goods_uuid, this.seeGoods(goods, me)]),
      ),
    };
  }

  /** The groups with the people whose topics were liked most there. */
  topContributors(me: UserRecord, groupId?: unknown): GraphFeedResponse {
    const rows = this.groups.all().map(({ id }) => ({
      group: id,
      top_contributors: this.feed(me)
        .filter(({ group_id, flags = 0, user_id }) => group_id === id && !(flags & Flag.Anonymous) && user_id !== me.id)
        .toSorted((a, b) => (b.count_likes ?? 0) - (a.count_likes ?? 0))
        .slice(0, 3)
        .map((topic) => ({ topic: topic.id, group: id, user: topic.user_id, reason: 'Top contributor of the week' })),
    }));
    const own = rows.find(({ group }) => String(group) === String(groupId));
    return this.graph(groupId ? (own?.top_contributors ?? []) : rows, me);
  }

  /** Feed rows with the records that they refer to. */
  graph(graph: GraphEntry[], me: UserRecord): GraphFeedResponse {
    const rows = graph.flatMap((row) => [row, ...(row.top_contributors ?? [])]);
    const named = (field: 'topic' | 'group' | 'reply' | 'user' | 'goods') => [
      ...new Set(rows.flatMap((row) => row[field] ?? [])),
    ];
    const topics = this.topics.of(named('topic'));
    return {
      graph,
      map: {
        ...this.pollMap(topics, me, named('goods')),
        topics: byId(topics.map((topic) => this.seeTopic(topic, me))),
        groups: byId(this.groups.of(named('group')).map((group) => this.seeGroup(group, me))),
        replies: byId(this.replies.of(named('reply')).map((reply) => this.seeReply(reply, me))),
        users: byId(
          [...named('user'), ...topics.map(({ user_id }) => user_id ?? 0)].flatMap(
            (id) => this.seePerson(id, me) ?? [],
          ),
        ),
      },
    };
  }
}
