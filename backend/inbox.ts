/*
 * Builds each user's inbox from two sources: a fixed set of notifications made once at the start,
 * and gift deliveries derived from the community's gifts on each request. Deliveries come first,
 * and notificationsOf then decides which entries are unread. The list and the unread count both go
 * through it, so they agree. Read and muted states are marks on the user, while the notifications
 * themselves are shared.
 */
import type { NotificationRecord, NotificationSetting } from '#api/inbox.ts';
import type { UserRecord } from '#api/records.ts';
import { isSameId } from '#utils/ids.ts';
import { type Community, PAGE_SIZE } from './community.ts';
import { isRegular } from './data/people.ts';
import { picture } from './data/pictures.ts';
import { inTurn, now } from './data/tools.ts';
import { serve } from './endpoints.ts';
import { adConfig } from './topics.ts';

/**
 * These numbers are sent as category_type, and they also decide below where a notification leads.
 */
const [REMINDER, OVULATION, COMMUNITY, NEWS, ARTICLE] = [0, 2, 4, 5, 6];

/**
 * Positions in this table become the ids of the settings, so inserting or moving an entry would
 * attach stored mutes to a different setting.
 */
const SETTINGS: Record<string, string[]> = {
  Community: ['Comments on your posts', 'Upvotes', 'New followers'],
  'Cycle reminders': ['Period', 'Ovulation'],
  'Nivo news': ['Articles', 'Offers'],
};

export const inbox = (community: Community) => {
  const { marks } = community;
  const names = community.people
    .all()
    .filter(isRegular)
    .map(({ first_name }) => first_name);
  const topics = community.topics.all().filter(({ group_id }) => group_id);
  // Taken once, so the times of the fixed notifications stay the same between requests and paging
  // by time works.
  const started = now();

  // Ids run from 8000 to 8044 and stay the same while the backend runs, so a read mark keeps
  // pointing to its notification.
  const notifications = Array.from({ length: 45 }, (_, at): NotificationRecord => {
    const topic = inTurn(topics, at * 5);
    const name = inTurn(names, at * 3);
    // The remainder picks one of six kinds in rotation: entry 7 gives 7 % 6 = 1, an upvote. The
    // thumbnail below tests for the same remainder, so the upvote row must stay second.
    const [category_type, title, text] = [
      [COMMUNITY, 'New comment', `**${name}** commented on “${topic.title}”`],
      [COMMUNITY, 'Upvoted', `**${name}** and 3 others liked “${topic.title}”`],
      [REMINDER, 'How was today?', 'Ten seconds are enough for a good log.'],
      [ARTICLE, 'For your week', '**Sleep, and how to find some**: a new chapter is open.'],
      [OVULATION, 'Your fertile days begin', 'Today and the next five days.'],
      [NEWS, 'Sunday circle', 'Breathing, tea, no advice. Six o’clock.'],
    ][at % 6] as [number, string, string];
    const page = category_type === COMMUNITY ? `/community/topic/${topic.id}` : '/community';
    // Ovulation entries get an empty link; the others open their topic or the community page.
    const link = category_type === OVULATION ? '' : page;
    // The gaps grow with the square of the position: entry 0 is 300 before the start, entry 10 is
    // 40,300 before it. The list therefore runs from newest to oldest.
    return {
      id: 8000 + at,
      title,
      text,
      time_created: started - 300 - at * at * 400,
      category_type,
      category_name: title,
      category_color: '#EEFAFF',
      category_icon: picture('logo', title),
      thumbnail: at % 6 === 1 ? picture('face', 103 + at) : '',
      url: link,
      android_link: link,
      action_context:
        at % 5 === 0
          ? { android_links: [{ url: link, text: 'Have a look' }], ios_link: link, button_text: 'Have a look' }
          : {},
    };
  });
  /** A gift arrives at once. Its notification is the only link to the thank-you note. */
  const deliveries = (me: UserRecord) =>
    community.gifts
      .filter(({ receiverId }) => isSameId(receiverId, me.id))
      .map(({ id, giver, purchaseUuid, time_created }): NotificationRecord => {
        const link = `/baby-registry/gift-confirm?purchaseUuid=${purchaseUuid}`;
        return {
          id,
          title: 'Your gift has arrived',
          text: `Send **${giver.first_name}** a thank-you note.`,
          time_created,
          category_type: COMMUNITY,
          category_name: 'Gifts',
          category_color: '#EEFAFF',
          category_icon: picture('logo', 'Gifts'),
          url: link,
          android_link: link,
        };
      });
  // Just the first five places can be unread, counted with deliveries in front. With two gifts,
  // three fixed notifications remain among them. Reading one does not make the sixth unread,
  // because places do not shift.
  const notificationsOf = (me: UserRecord) =>
    [...deliveries(me), ...notifications].map((entry, at) => ({
      ...entry,
      unread: at < 5 && !marks.get(me.id, 'read notification', entry.id) ? 1 : 0,
    }));

  const path = '/forum/user/notifications';
  return serve(community.people, {
    // An end_ntf_ts of '0' asks for the first page. Later pages take entries strictly older than
    // the given time, so the entry with that time is not repeated. Unread states are set before
    // this filter, from places in the whole list.
    [`GET ${path}`]: ({ end_ntf_ts }, me) => ({
      data: {
        notifications: notificationsOf(me)
          .filter(({ time_created }) => end_ntf_ts === '0' || time_created < Number(end_ntf_ts))
          .slice(0, PAGE_SIZE),
        ad_config: adConfig,
      },
    }),
    // The serve function adds its own data field around this one, so the client finds rc two
    // levels down.
    [`POST ${path}/:ntf_id/read`]: ({ ntf_id }, me) => {
      marks.set(me.id, 'read notification', ntf_id);
      return { data: { rc: 0 } };
    },
    // The count covers the whole inbox and not one page, and it cannot exceed five.
    [`GET ${path}/unread_count`]: (_fields, me) => ({
      data: { unread_count: notificationsOf(me).filter(({ unread }) => unread).length },
    }),
    // An id is the group's position times ten, plus the item's position, plus one: 'Ovulation' is
    // 1 * 10 + 1 + 1 = 12. Ids stay distinct for up to ten items in a group. A setting without a
    // mute mark is enabled.
    [`GET ${path}/customize`]: (_fields, me) => ({
      settings: Object.entries(SETTINGS).map(
        ([title, items], group): NotificationSetting => ({
          title,
          icon: picture('logo', title),
          subitems: items.map((item, at) => ({
            id: group * 10 + at + 1,
            title: item,
            description: 'On your phone and in this inbox',
            enabled: !marks.get(me.id, 'mute notification', group * 10 + at + 1),
          })),
        }),
      ),
    }),
    [`POST ${path}/customize/:item_id`]: ({ item_id, enable }, me) => {
      // The mark means muted, so the switch is stored inverted: enabling an item sets its mark to
      // false.
      marks.set(me.id, 'mute notification', item_id, !enable);
      return { data: { rc: 0 } };
    },
  });
};
