/*
 * Drives list pages on a simulated phone, once as iOS and once as Android, and checks how they
 * page and what they keep. Some tests change the backend's community data, others wrap
 * `phone.backend.fetch` to shorten or fail a response and to record the requested offsets. Such
 * preparation comes before `phone.open`, because opening a page triggers its first requests. The
 * assertions then read the rendered texts or the recorded offsets.
 */
import { describe, expect, test } from 'vitest';
import type { GraphEntry, TopicRecord } from '#api/records.ts';
import { startPhone } from './startPhone.ts';

/** The first page of a list, as the service sends it. */
interface Data {
  feeds: { graph: GraphEntry[] };
  topics: TopicRecord[];
}

describe.each(['ios', 'android'] as const)('%s', (phoneSystem) => {
  test('an upvote in a thread of 150 answers is still there after a scroll to its end and back', async () => {
    const phone = startPhone({ phone: phoneSystem });
    const { replies } = phone.backend.community;
    const comment = replies.get('50030060');
    for (let time = 1; time <= 150; time += 1) {
      // Ids and creation times rise together, so answer 150 is the newest. Answer 135 alone among
      // them gets 70 likes, which gives the press below a label that no other added answer shares.
      replies.add({
        ...comment,
        id: 800_000 + time,
        reply_to: comment?.id,
        content: `Answer ${time}`,
        count_likes: time === 135 ? 70 : 0,
        time_created: 2_000_000_000 + time,
      });
    }
    await phone.open('/community/comment/50030060');
    await phone.press('70 Upvotes');
    // Compares whole texts, so "Answer 10" does not end the loop early. Scrolling goes on until
    // the oldest added answer is rendered.
    while (!phone.texts().includes('Answer 1')) await phone.scroll('Answer 150', 'end');
    await phone.scroll('Answer 150', 'start');
    // The press raised 70 to 71, and the count must survive the way to the end and back.
    expect(phone.texts()).toContain('71 Upvotes');
  });

  // Each row holds a name, the page to open, the end of the endpoint's path and a function that
  // shortens the data. That function must change `data` in place, because its return value is
  // ignored.
  const shortPages: [string, string, string, (data: Data) => void][] = [
    ['a profile, after one post', '/community/user/116', '/new_feeds_v2', ({ feeds }) => feeds.graph.splice(1)],
    [
      'a profile, after posts on deleted topics',
      '/community/user/116',
      '/new_feeds_v2',
      ({ feeds }) => feeds.graph.fill({ topic: 'deleted' }),
    ],
    [
      'the questions, after one of them',
      '/daily_essential',
      '/product_question/tag_hot',
      (data) => Object.assign(data, { topics: data.topics.slice(0, 1), next_offset: 20 }),
    ],
  ];
  test.each(shortPages)('%s, loads its next page by itself', async (_list, url, endpoint, shorten) => {
    const phone = startPhone({ phone: phoneSystem });
    // Taken before the replacement below, which would otherwise call itself.
    const { fetch } = phone.backend;
    const offsets: (string | null)[] = [];
    phone.backend.fetch = async (request) => {
      const response = await fetch(request);
      const { pathname, searchParams } = new URL((request as Request).url);
      if (!pathname.endsWith(endpoint)) return response;
      offsets.push(searchParams.get('offset'));
      // Only the first page is shortened; later ones pass through as they came.
      if (offsets.length > 1) return response;
      // A response body can be read once, so the changed data has to travel in a new response.
      const body = await response.json();
      shorten(body.data);
      return Response.json(body);
    };
    await phone.open(url);
    await phone.wait(3000);
    // Nothing scrolls here, so the page itself must have asked for offset 20. A third request
    // would fail the test too.
    expect(offsets).toEqual(['0', '20']);
  });

  test('a feed without posts shows that its next page has failed, and requests it once', async () => {
    const phone = startPhone({ phone: phoneSystem });
    const { fetch } = phone.backend;
    const offsets: (string | null)[] = [];
    phone.backend.fetch = async (request) => {
      const { pathname, searchParams } = new URL((request as Request).url);
      if (!pathname.endsWith('/hot_topics')) return fetch(request);
      offsets.push(searchParams.get('offset'));
      // The first page is empty but names a next offset. Later ones carry their failure in the
      // inner `rc`, while the outer one stays 0.
      return Response.json({ rc: 0, data: offsets.length === 1 ? { topics: [], next_offset: 20 } : { rc: 1 } });
    };
    await phone.open('/community/group/22');
    await phone.wait(3000);
    expect(phone.texts()).toContain('Try again!');
    // A retry without a press would add another offset during the wait.
    expect(offsets).toEqual(['0', '20']);
  });

  test('all muted users are rendered without a scroll', async () => {
    const phone = startPhone({ phone: phoneSystem });
    const { marks, people } = phone.backend.community;
    // User 101 does the blocking below, so it is left out of the blocked ones.
    const others = people.all().filter(({ id }) => String(id) !== '101');
    for (const { id } of others) marks.set(101, 'block', id, 1);
    await phone.open('/community/blocked_users');
    // A list that renders only its first rows would show fewer labels than there are blocked
    // users.
    expect(phone.texts().filter((text) => text === 'Blocked')).toHaveLength(others.length);
  });

  test('a list of products says where it ends', async () => {
    const phone = startPhone({ phone: phoneSystem });
    await phone.open('/baby-registry/browse-history');
    await phone.scroll('Soft brush and comb', 'end');
    await phone.waitFor('No more data');
  });
});
