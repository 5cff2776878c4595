/*
 * Mounts `TopicCell` in a simulated app and checks what a row shows, logs, publishes and opens.
 * `showCells` is the common entry: it merges partial props into a base topic and wraps each case
 * in its own `article`, so that the rows' texts can be compared one by one. The tests then read
 * the DOM, or the events, messages, requests and navigation that the host and the backend
 * recorded.
 */
import { fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { TopicRecord } from '#api/records.ts';
import { Flag } from '#utils/recordValues.ts';
import { openCell, recordNavigation } from '../../../../host/testing.tsx';
import type { TopicCellProps } from './topicCellProps.ts';

const base: TopicRecord = { id: 5001, group_id: 11, category_id: 1, title: 'Title' };
const video = { flags: Flag.Video, video_url: 'https://v.example/a.webm', thumbnail: 'https://v.example/a.jpg' };
const img = '<img src="https://p.example/a.jpg">';
/**
 * Option indexes count from 1 but the texts from 0, so `poll(1, 0)` makes "Option 0" with one vote
 * and "Option 1" with none.
 */
const poll = (...votes: number[]) => ({
  flags: Flag.Poll,
  options: votes.map((count, at) => ({ option_index: at + 1, option_text: `Option ${at}`, votes: count })),
});
/**
 * Mixes upper and lower case `em` tags, a foreign `b` tag and a line break; the table below
 * expects the plain words "A nap now" and "one nap" from them.
 */
const highlight = { title: ['A <EM>nap</EM> <b>now</b>'], content: ['one\n<em>nap</em>'] };

/**
 * Lets a case name just the props and topic fields that matter to it; `showCells` fills in the
 * rest.
 */
type Case = Omit<Partial<TopicCellProps>, 'topic'> & { topic?: Partial<TopicRecord> };

async function showCells(...cases: Case[]) {
  const phone = await openCell(async () => {
    const { TopicCell } = await import('./TopicCell.tsx');
    // The serialised props are the React key, so two cases in one call must differ in something.
    // The default `logCtx` comes before the spread and can be replaced, while the topic comes
    // last, so that a partial one is completed from `base`.
    const cells = cases.map((props) => (
      <article key={JSON.stringify(props)}>
        <TopicCell logCtx={{ tabName: 'hot' }} {...props} topic={{ ...base, ...props.topic }} />
      </article>
    ));
    return <>{cells}</>;
  });
  // A function rather than a value, so that each call reads the rows as they are then, in the
  // order of the cases.
  const texts = () => [...phone.screen.container.querySelectorAll('article')].map((cell) => cell.textContent);
  return { ...phone, texts, opened: recordNavigation(phone.host) };
}

test('shows the parts that its topic and flags ask for', async () => {
  // Only `Date` is faked: the clock stands still, so a time equal to `now` reads "just now", while
  // real timers go on serving the asynchronous parts.
  vi.useFakeTimers({ toFake: ['Date'] });
  // Topic times are in seconds, `Date.now()` in milliseconds.
  const now = Date.now() / 1000;
  // Each expected string is the whole text of a row with nothing between its parts: "1.50k1k" is
  // 1500 likes followed by 1000 replies. The product poll with empty `rich_options` is also marked
  // as a story, which pins down that the poll is chosen first; its 6 is 10 replies less 4
  // subreplies. Without `rich_options` the same flag gives a plain row.
  const table: [Case, string][] = [
    [{ topic: { desc: '<p>a &amp; b</p>', count_likes: 1500, count_replies: 1000 } }, 'Title\na & b1.50k1k'],
    [{ topic: { flags: Flag.NoComment, count_replies: 3, time_created: now } }, 'TitlePosted just now'],
    [{ topic: { replier: { id: 1 }, last_reply_time: now, ...poll(0) } }, 'TitleOption 0Last reply just now'],
    [{ topic: poll(1, 0) }, 'TitleOption 0Option 11 vote'],
    [{ topic: { flags: Flag.Announcement | Flag.Anonymous }, showAnonymousBadge: true }, 'PinnedAnonymousTitle'],
    [{ topic: { flags: Flag.Announcement | Flag.Anonymous }, showBadge: false, reason: 'Why' }, 'Title'],
    [
      { topic: { time_created: now }, group: { id: 11, name: 'Naps' }, showGroup: false, showTopicTime: true },
      'just now · Posted in NapsTitlePosted just now',
    ],
    [{ topic: { ...video, desc: 'unseen' } }, 'TitleSee More'],
    [{ topic: { ...video, flags: Flag.Video | Flag.Warning } }, 'TitleTMI'],
    [{ topic: { desc: img.repeat(3) } }, 'Title3 Photos'],
    [{ topic: { desc: img.repeat(3), thumbnail: video.thumbnail } }, 'Title'],
    [{ topic: { highlight } }, 'A nap now...one nap...'],
    [
      { topic: { highlight, desc: 'x', show_as_br_story: 'STORY', time_created: now } },
      '...A nap now......one nap...Posted just now',
    ],
    [
      {
        topic: {
          flags: Flag.ProductPoll,
          rich_options: [],
          show_as_br_story: 'STORY',
          count_replies: 10,
          count_subreplies: 4,
        },
      },
      'Title6VIEW DISCUSSION',
    ],
    [{ topic: { flags: Flag.ProductPoll } }, 'Title'],
  ];
  const cells = await showCells(...table.map(([props]) => props));
  expect(cells.texts()).toEqual(table.map(([, text]) => text));
  // Four matches, because two rows have the highlight, the plain one and the story, and each marks
  // the word once in its title and once in its content.
  expect(
    cells
      .top()
      .getAllByText('nap')
      .map((word) => getComputedStyle(word).color),
  ).toEqual(Array(4).fill('rgb(221, 75, 57)'));
});

test('a product poll that has lost a product offers no slot to add one', async () => {
  const rich_options = [{ option_index: 1, votes: 0, goods: { goods_uuid: 'g', title: 'Pram' } }];
  const cells = await showCells({ topic: { flags: Flag.ProductPoll, rich_options } });
  expect(cells.texts()[0]).toContain('Pram');
  expect(cells.texts()[0]).not.toContain('Add a Product');
});

// Each row gives the tab, the event it must log and the parameters. Only the general event carries
// `tab_name`, and the search event leaves out the group as well.
test.each([
  ['hot', 'button_click_forum_view_topic', { tab_name: 'hot', group_id: 11, topic_id: 5001 }],
  ['group', 'button_click_forum_group_view_topic', { group_id: 11, topic_id: 5001 }],
  ['search_topic', 'button_click_forum_click_search_result', { topic_id: 5001 }],
])('a press in the tab %s logs %s and opens the topic at its reply', async (tabName, name, params) => {
  const cells = await showCells({ logCtx: { tabName }, reply: { id: 9 } });
  await cells.press('Title');
  // Other kinds of events may be logged while the cell opens, so only the button events are
  // compared; there must be exactly one.
  expect(cells.host.events.filter((event) => event.name.startsWith('button'))).toEqual([
    { name, params: { ...params, rn_version: expect.any(String) } },
  ]);
  expect(cells.opened.map(([, url]) => url)).toEqual(['/community/topic/5001?reply_id=9']);
});

test('an upvote is published and sent, but does not show until the list hands in a new record', async () => {
  const cells = await showCells({ topic: { count_likes: 7 } });
  await cells.press('7');
  // The order matters: first the changed record, 7 likes plus the viewer's own making 8, then the
  // general upvote message.
  expect(cells.host.published.slice(-2)).toEqual([
    { name: 'TOPIC_INFO_UPDATED', data: { id: 5001, update: { liked: true, count_likes: 8 } } },
    { name: 'event_community_user_upvote', data: {} },
  ]);
  await vi.waitFor(() => expect(cells.backend.requests.at(-1)?.path).toContain('/forum/topic/5001/like'));
  expect(cells.eventsNamed('button_click_forum_upvote_topic')).toEqual([
    { tab_name: 'hot', group_id: 11, topic_id: 5001, rn_version: expect.any(String) },
  ]);
  // The row still says 7, since nobody handed it a new record, and the press on the button did not
  // also count as a press on the row.
  expect(cells.texts()).toEqual(['Title7']);
  expect(cells.opened).toEqual([]);

  fireEvent.click(cells.top().getByLabelText('Comments'));
  expect(cells.eventsNamed('button_click_forum_comment_topic')).toMatchObject([{ topic_id: 5001 }]);
  expect(cells.opened[0]?.[1]).toBe('/community/topic/5001');
});

test('only a visible row has a player, only the focused one starts, and its stop logs the time watched', async () => {
  const topic = { ...video, video_length: 3 };
  const cells = await showCells(
    { topic },
    { topic, isVisible: true },
    { topic: { ...topic, id: 2 }, isVisible: true, isFocused: true },
  );
  // Three rows but two players: the first row is not marked visible.
  const players = cells.screen.container.querySelectorAll('video');
  expect(players).toHaveLength(2);
  // The clock is faked only now, so that the watched time can be set by a jump. Both players
  // report that they have loaded, yet the autoplay list must hold the focused row's topic 2 alone.
  vi.useFakeTimers({ toFake: ['Date'] });
  for (const player of players) fireEvent.loadedData(player);
  await vi.waitFor(() =>
    expect(cells.eventsNamed('forum_ugc_video_feed_autoplay')).toMatchObject([{ from_page: 'hot', video_id: 2 }]),
  );
  // 4.5 seconds go by, more than the `video_length` of 3, so the pause event is expected to say
  // `complete: 1`. Unmounting is what stops the video here.
  vi.setSystemTime(Date.now() + 4500);
  cells.screen.unmount();
  expect(cells.eventsNamed('forum_ugc_video_feed_pause')).toMatchObject([
    { from_page: 'hot', video_id: 2, complete: 1, play_length: expect.stringMatching(/^\d+\.\d+$/) },
  ]);
});
