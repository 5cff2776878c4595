/*
 * Serves the Instagram side of a profile: looking up an account, binding and unbinding it, and
 * copying its picture, bio and posts into the community. The accounts are fixed samples, while the
 * `bound` map inside `instagram` records who has connected which name. Binding has to come first,
 * because both import endpoints refuse a user who has no entry there. Imported posts become
 * ordinary topics, and the map starts afresh when a reset calls `instagram` again.
 */
import type { IgInfoRecord, IgPostRecord } from '#api/people.ts';
import { escapeHtml } from '#utils/html.ts';
import type { Community } from './community.ts';
import { picture } from './data/pictures.ts';
import { inTurn, now } from './data/tools.ts';
import { membersOnly, refuse, serve } from './endpoints.ts';

type Post = IgPostRecord & { caption: string };

const SCENES = ['park', 'kitchen', 'sea', 'nursery', 'night', 'desk', 'bear'];

/**
 * Ids and captions count from 1 but the picture names from 0: the third post of `maya` is
 * `maya-3`, "Day 3", with a picture named `maya-2`.
 */
const timelineOf = (name: string, length: number): Post[] =>
  Array.from({ length }, (_, at) => ({
    iid: `${name}-${at + 1}`,
    display_url: picture(inTurn(SCENES, at), `${name}-${at}`),
    caption: `Day ${at + 1}`,
  }));

/** The accounts that can be looked up, by the id of the user who may bind them. */
const ACCOUNTS: Record<string, IgInfoRecord> = {
  101: {
    username: 'maya.makes',
    profile_pic_url: picture('face', 'maya.makes'),
    biography: 'Knitting very small socks',
    followers: 1840,
    is_verified: true,
    timeline: timelineOf('maya', 60),
  },
  102: { username: 'ines.and.teo', profile_pic_url: picture('face', 'ines.and.teo'), timeline: timelineOf('ines', 9) },
};

/** A user's Instagram account, and the import of its posts. */
export const instagram = (community: Community) => {
  // User 102 starts out connected, so both import endpoints work for her without a bind. Keys are
  // strings, hence `String(me.id)` at each use.
  const bound = new Map([['102', 'ines.and.teo']]);

  return serve(community.people, {
    'GET /instagram_info': ({ username }) => Object.values(ACCOUNTS).find((info) => info.username === username) ?? null,
    'GET /forum/user/ig_campaign_verify_username': ({ user_name }, me) => {
      membersOnly(me);
      // A missing name is tested as an empty string, which fails because the pattern wants 1 to 30
      // characters.
      if (!/^[\w.]{1,30}$/.test(user_name ?? '')) refuse('There is no such account.');
      return { data: { image_url: encodeURIComponent(picture('sticker', user_name)) } };
    },
    'GET /forum/user/instagram_username': (_fields, me) => ({ data: { name: bound.get(String(me.id)) } }),
    'POST /forum/user/bind_instagram_username': ({ username }, me) => {
      membersOnly(me);
      // The name must be the one listed under the caller's own id: user 101 can bind `maya.makes`,
      // but for user 102 the same name gives `success: false`. That is an ordinary response, not a
      // refusal.
      const success = Boolean(username) && ACCOUNTS[me.id]?.username === username;
      if (success) bound.set(String(me.id), username);
      return { data: { success } };
    },
    'POST /forum/user/unbind_instagram_username': (_fields, me) => {
      bound.delete(String(me.id));
      return { rc: 0 };
    },
    'POST /forum/user/update_from_ig': ({ profile_image, bio }, me) => {
      if (!bound.has(String(me.id))) refuse('Please connect your account first.');
      // A field that is missing or null keeps its present value; an empty bio does overwrite the
      // old one.
      Object.assign(me, { profile_image: profile_image ?? me.profile_image, bio: bio ?? me.bio });
      return { rc: 0 };
    },
    'POST /forum/user/create_topics_from_ig': ({ data }, me) => {
      if (!bound.has(String(me.id))) refuse('Please connect your account first.');
      const byGroup = Object.entries<Post[]>(data);
      // All groups are checked before the first topic is added, so one unknown group can't leave a
      // half-finished import.
      if (byGroup.some(([groupId]) => !community.groups.get(groupId))) refuse('This group is gone.');
      for (const [groupId, posts] of byGroup) {
        for (const { caption, display_url = '' } of posts) {
          community.topics.add({
            id: community.newId(),
            user_id: me.id,
            group_id: Number(groupId),
            time_created: now(),
            title: caption,
            content: `<img src="${escapeHtml(display_url)}">`,
          });
        }
      }
      return { rc: 0 };
    },
  });
};
