/*
 * Lists groups by interest, popularity or keyword, and records which ones a user joins, bookmarks
 * or dismisses. Membership is a join mark on the user, not a field that these handlers write to
 * the group. Handlers that change a mark answer with the user's current groups, read after the
 * change. Group records pass through seeGroup before they are sent, which gives it the user who
 * asks.
 */
import type { GroupRecord, Id, UserRecord } from '#api/records.ts';
import { type Community, pageOf } from './community.ts';
import { interests } from './data/people.ts';
import { hasKeyword } from './data/tools.ts';
import { type Endpoints, refuse, serve } from './endpoints.ts';

/**
 * The position is the recommend_type of a request and must match the order of the lists built in
 * the recommended endpoint. Type 2 pairs 'Hot Groups' with the third list.
 */
const LISTS = ['Featured Groups', 'Popular Groups', 'Hot Groups', 'Recommended Groups'];

/** Groups, the interests that they belong to, and membership. */
export const groups = (community: Community) => {
  const { marks } = community;
  const see = (list: GroupRecord[], me: UserRecord) => list.map((group) => community.seeGroup(group, me));
  // The list is read from the marks on each call, so it includes a join made just before.
  const mine = (me: UserRecord) => see(community.groups.of(marks.targets(me.id, 'join')), me);
  // Ids come as numbers from the interests and as strings from the URL, so both sides are compared
  // as strings.
  const ofInterest = (id: unknown) =>
    community.groups.all().filter(({ category_id }) => String(category_id) === String(id));
  const named = (keyword: string) =>
    community.groups.all().filter(({ name, description }) => hasKeyword(`${name} ${description}`, keyword));

  // Returns a handler for one kind of mark. Joining and dismissing fix the value in advance;
  // bookmarking passes none and takes it from the request.
  const mark =
    (name: 'join' | 'bookmark group' | 'dismiss group', value?: number): Endpoints[string] =>
    ({ group_id, bookmarked }, me) => {
      // An unknown group is refused before a mark is set. The mark uses the record's own id, not
      // the string from the path.
      const { id } = community.groups.get(String(group_id)) ?? refuse('This group is gone.');
      // The ?? operator lets the 0 of unsubscribe through; with || it would be replaced by the
      // request's bookmarked field.
      marks.set(me.id, name, id, value ?? bookmarked);
      return { rc: 0, groups: mine(me) };
    };
  const join = (ids: Id[], me: UserRecord) => {
    // The marks use the ids of the records found, in the same form as those set by a single
    // subscribe.
    for (const { id } of community.groups.of(ids)) marks.set(me.id, 'join', id);
    return { rc: 0, groups: mine(me) };
  };

  return serve(community.people, {
    'GET /forum/group/my_groups': (_fields, me) => ({ groups: mine(me) }),
    'GET /forum/group/recommended': ({ recommend_type, offset }, me) => {
      // The lists are rebuilt for each request from copies, so sorting and reversing leave the
      // stored order alone. The first moves the first three groups to the end, the third starts
      // from the fifth group and runs backwards, and the last leaves out groups the user has
      // joined.
      const all = community.groups.all();
      const lists = [
        [...all.slice(3), ...all.slice(0, 3)],
        all.toSorted((a, b) => (b.members ?? 0) - (a.members ?? 0)),
        all.slice(4).toReversed(),
        all.filter(({ id }) => !marks.get(me.id, 'join', id)),
      ];
      // The type is a string such as '1', which works as an array index. A type outside 0 to 3
      // finds no list and is refused.
      const [shown, { next_offset }] = pageOf(lists[recommend_type] ?? refuse('There is no such list.'), offset, 5);
      // This list ends with an offset of 0.
      return { title: LISTS[recommend_type], groups: see(shown, me), next_offset: Math.max(next_offset, 0) };
    },
    'GET /forum/group/discover': (_fields, me) => ({
      subscribed: mine(me),
      featured: see(community.groups.all().slice(3, 6), me),
      hot: see(community.groups.all().slice(7, 10), me),
      interestsSections: interests.slice(0, 3).map(({ id, name }) => ({
        title: name,
        groups: see(ofInterest(id), me),
        show_all_link: `/community/interest/${id}`,
        show_all_title: 'See all',
      })),
      popup: {
        id: 'welcome',
        title: 'Hello, **neighbour**',
        content: 'Twelve groups are open today.\nPick one and say hi.',
        ctaButton: true,
        ctaTitle: 'Browse groups',
        ctaLink: '/community/popular_groups',
        closeButton: true,
      },
    }),
    'GET /forum/group/default_video_group': (_fields, me) => ({ group: see(community.groups.of([15]), me)[0] }),
    'POST /core/group/id/default_br_story': () => ({ group_id: 22 }),
    'POST /forum/group/:group_id/subscribe': mark('join', 1),
    'POST /forum/group/:group_id/unsubscribe': mark('join', 0),
    'POST /forum/group/:group_id/bookmark': mark('bookmark group'),
    'POST /forum/group/bulk_subscribe': ({ group_ids }, me) => join(group_ids, me),
    'POST /forum/group/subscribe_default_groups': (_fields, me) => join([14, 15], me),

    'GET /forum/user/interests': ({ include_support }) => ({
      interests: interests.filter(({ name }) => include_support === '1' || name !== 'Mind and mood'),
      preselected: [2],
    }),
    'GET /forum/groups/:interest_id': ({ interest_id }, me) => ({ groups: see(ofInterest(interest_id), me) }),
    'GET /forum/groups_by_interests': ({ interests_ids }, me) => ({
      sections: (interests_ids as string).split(',').flatMap((id) => {
        // The first group is shown and the others wait behind it: an interest with three groups
        // sends one in groups and two in more_groups. An interest without groups yields no
        // section.
        const [first, ...others] = see(ofInterest(id), me);
        // Splitting the query gives strings, so the interest's id is converted before it is
        // compared.
        const interest = interests.find((known) => String(known.id) === id);
        return first ? [{ interest_id: id, title: interest?.name, groups: [first], more_groups: others }] : [];
      }),
    }),

    'POST /forum/recommend_group/view': () => ({ rc: 0 }),
    'POST /forum/recommend_group/click': () => ({ rc: 0 }),
    'POST /forum/recommend_group/dismiss': mark('dismiss group', 1),
    'GET /forum/groups/search/name/:keyword': ({ keyword }, me) => ({ rc: 0, searched: see(named(keyword), me) }),
    'GET /forum/group/search': ({ keyword, offset }, me) => {
      // Here the next offset is passed on as pageOf returns it, without the lower bound of 0 that
      // the recommended lists apply.
      const [shown, next] = pageOf(named(keyword), offset, 5);
      return { groups: see(shown, me), ...next };
    },
  });
};
