/*
 * Serves profiles, their feeds, and the relations between users. Handlers resolve the user in the
 * path with `find`, and pass people through `community.seePerson` so that the result depends on
 * who is asking. Follows, blocks and joined groups are read from the shared `marks`, in either
 * direction: `people` for who marked a target, `targets` for what a user marked. `activity`
 * decides which posts and comments a reader may see, and both the profile and the image feed build
 * on it.
 */
import type { GraphEntry, UserRecord } from '#api/records.ts';
import { imagesInHtml } from '#utils/html.ts';
import { isSameId } from '#utils/ids.ts';
import { type Community, newestFirst, pageOf } from './community.ts';
import { isRegular, registryOf } from './data/people.ts';
import { deny, type Endpoints, type Fields, refuse, serve } from './endpoints.ts';

/** The fields that a user may edit, besides her images. */
const EDITABLE = ['first_name', 'last_name', 'location', 'website', 'bio'];
/**
 * Settings stored as numbers: the update handler turns a sent `true` or `"1"` into 1.
 */
const SWITCHES = ['hide_posts', 'discoverable', 'hide_from_web_community', 'chat_off', 'signature_on'];

/** Profiles, and who follows, blocks and invites whom. */
export const people = (community: Community) => {
  const { marks } = community;
  const find = ({ uid }: Fields): UserRecord => community.people.get(String(uid)) ?? refuse('This person has left.');
  // Ids for which `seePerson` gives nothing are dropped, so a list can be shorter than the marks
  // behind it.
  const see = (ids: unknown[], me: UserRecord) => ids.flatMap((id) => community.seePerson(id as string, me) ?? []);

  // Makes the handlers for a relation and its undoing, which differ only in the value: 1 sets the
  // mark, 0 takes it back.
  const mark =
    (name: 'follow' | 'block', value: number): Endpoints[string] =>
    (fields, me) => {
      const { id } = find(fields);
      // Compared as strings, because an id can be a number in one place and a string in another.
      if (String(id) === String(me.id)) refuse('That’s you!');
      marks.set(me.id, name, id, value);
      return { result: 1 };
    };

  /** A user's posts and comments; other readers don't get the private ones. */
  const activity = (person: UserRecord, me: UserRecord): GraphEntry[] => {
    const isMine = String(person.id) === String(me.id);
    // Hiding posts also hides the comments, since nothing at all is returned to other readers.
    if (person.hide_posts && !isMine) return [];
    const own = ({ user_id }: { user_id?: unknown }) => String(user_id) === String(person.id);
    // The lowest bit of `flags` keeps a post from other readers: a post with flags 3 is left out
    // for them, one with flags 2 is not. The owner gets both.
    const posts = community.topics.all().filter((topic) => own(topic) && (isMine || !((topic.flags ?? 0) & 1)));
    // Answers to other comments are left out; only direct comments on a topic count. The result
    // below lists all posts before all comments, each group newest first, so it is not one
    // timeline.
    const comments = community.replies.all().filter((reply) => own(reply) && !reply.reply_to);
    return [
      ...posts
        .toSorted(newestFirst)
        .map(({ id, group_id }) => ({ topic: id, group: group_id, user: person.id, action: 'post' })),
      ...comments.toSorted(newestFirst).map(({ id, topic_id, goods }) => ({
        topic: topic_id,
        reply: id,
        goods: goods?.goods_uuid,
        user: person.id,
        action: 'comment',
      })),
    ];
  };
  // Used for both versions of the feed endpoint. `top_three` is taken from all rows, so it stays
  // the same on later pages, while `feeds` follows the offset. `br_info` is `false` for a person
  // without a registry.
  const profile: Endpoints[string] = (fields, me) => {
    const person = find(fields);
    const rows = activity(person, me);
    const [shown, next] = pageOf(rows, fields.offset);
    return {
      user: community.seePerson(person.id, me),
      top_three: community.graph(rows.slice(0, 3), me),
      feeds: community.graph(shown, me),
      br_info: community.registries.has(String(person.id)) && {
        uuid: registryOf(Number(person.id)),
        title: `${person.first_name}’s list`,
        br_link: `https://registry.nivo.example/${person.id}`,
      },
      ...next,
    };
  };

  return serve(community.people, {
    'GET /forum/user/self': (_fields, me) => ({ user: community.seePerson(me.id, me) }),
    'POST /forum/user/update': async (fields, me) => {
      if (fields.first_name === '') refuse('Please tell us your first name.');
      // Testing with `in` separates a field that was not sent, which stays as it is, from one sent
      // empty, which is cleared. The first name is the exception: an empty one is refused above,
      // before anything changes.
      for (const name of EDITABLE) if (name in fields) Object.assign(me, { [name]: fields[name] });
      for (const name of SWITCHES) if (name in fields) Object.assign(me, { [name]: Number(fields[name]) });
      for (const name of ['profile_image', 'background_image']) {
        // A string is skipped here; an uploaded file is stored first, and the user gets what
        // `store` returns.
        if (typeof fields[name] === 'object')
          Object.assign(me, { [name]: await community.store(fields[name] as File) });
      }
      return { rc: 0, user: community.seePerson(me.id, me) };
    },
    'GET /forum/user/:uid/new_feeds': profile,
    'GET /forum/user/:uid/new_feeds_v2': profile,
    'GET /forum/user/:uid/image_feeds': (fields, me) => {
      const person = find(fields);
      // Going through `activity` applies the same privacy rules as on the profile.
      const topics = community.topics.of(
        activity(person, me).flatMap(({ topic = 0, action }) => (action === 'post' ? topic : [])),
      );
      // Filtered before paging, so the offset counts pictured topics and a page isn't thinned out
      // afterwards.
      const pictured = topics.filter(({ thumbnail, content }) => thumbnail || imagesInHtml(content).length);
      const { topics: feeds, next_offset } = community.topicPage(pictured, fields.offset, me);
      return {
        user: community.seePerson(person.id, me),
        feeds: feeds.map((topic) => ({ ...topic, content_img_thumbnail_1024: imagesInHtml(topic.content, 0) })),
        next_offset,
      };
    },
    'GET /forum/user/:uid/gifting_feed': (fields) => {
      const person = find(fields);
      // The giver is compared by identity, the receiver by id. The giver is tested first, so a
      // gift to oneself is listed once, as sent.
      const bought = community.gifts.flatMap(({ giver, receiverId, replyId }) => {
        if (giver === person) return { type: 'sent', reply_id: replyId, receiver_user_id: receiverId };
        return isSameId(receiverId, person.id) ? { type: 'received', reply_id: replyId } : [];
      });
      // Regular users also get sample entries, at most `id % 6` of them: user 104 gets up to two,
      // one received and one sent. The third sample has no `reply_id`, which gives the feed an
      // entry without a linked comment.
      const chain = isRegular(person) ? community.repliesTo(community.topicNamed('Got one, give one').id) : [];
      const samples = chain.slice(0, Number(person.id) % 6).map((reply, at) => ({
        type: at % 2 ? 'sent' : 'received',
        reply_id: at === 2 ? undefined : reply.id,
        receiver_user_id: at % 2 ? reply.user_id : undefined,
      }));
      return { feed_items: [...bought, ...samples] };
    },
    'GET /forum/user/:uid/followers': (fields, me) => ({ users: see(marks.people('follow', find(fields).id), me) }),
    'GET /forum/user/:uid/followings': (fields, me) => ({ users: see(marks.targets(find(fields).id, 'follow'), me) }),
    'GET /forum/user/:uid/groups': (fields, me) => ({
      result: community.groups.of(marks.targets(find(fields).id, 'join')).map((group) => community.seeGroup(group, me)),
    }),
    'POST /forum/user/:uid/follow': mark('follow', 1),
    'POST /forum/user/:uid/unfollow': mark('follow', 0),
    'POST /forum/user/bulk_follow': ({ target_uids }, me) => {
      // Unknown ids are skipped, unlike in the single follow, so one person who has left doesn't
      // fail the whole request.
      for (const id of target_uids) if (community.people.has(String(id))) marks.set(me.id, 'follow', id);
      return { result: 1 };
    },
    'POST /forum/user/:uid/block': mark('block', 1),
    'POST /forum/user/:uid/unblock': mark('block', 0),
    'POST /forum/user/report/:uid': (fields) => ({ rc: find(fields) && 0 }),
    'GET /forum/users/blocked': (_fields, me) => ({ result: see(marks.targets(me.id, 'block'), me) }),
    'POST /forum/user/get_user_profiles_by_uids': ({ target_uids }, me) => ({ data: { users: see(target_uids, me) } }),

    'GET /forum/topic/top_contributors': (_fields, me) => community.topContributors(me),
    'GET /forum/group/top_contributors': ({ group_id }, me) => community.topContributors(me, group_id),
    'GET /forum/user/invite/friends': (_fields, me) => ({ data: see(marks.targets(me.id, 'follow'), me) }),
    'POST /forum/group/invite': ({ group_id }) =>
      community.groups.has(String(group_id)) ? { rc: 0 } : deny('This group is gone.'),
  });
};
