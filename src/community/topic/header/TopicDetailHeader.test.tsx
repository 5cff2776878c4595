/*
 * Renders the whole topic header in a simulated phone and checks which blocks and texts appear.
 * `full` holds data for the blocks, so a test names only what it changes. `showHeaders` renders
 * one header for each change, all in one phone, and returns their queries in the same order, which
 * lets a test compare a table of cases with the headers by position.
 */
import { fireEvent, waitFor, within } from '@testing-library/react';
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import type { GoodsItemRecord, GoodsRecord, TopicRecord } from '#api/records.ts';
import { Flag } from '#utils/recordValues.ts';
import { openCell, recordNavigation } from '../../../../host/testing.tsx';
import type { TopicDetailHeaderProps } from './TopicDetailHeader.tsx';

/**
 * Offers get unique ids from their place, such as `A-0` and `A-1` for goods named `A`. The given
 * fields come last and override the defaults.
 */
const goods = (name: string, offers: Partial<GoodsItemRecord>[] = []): GoodsRecord => ({
  goods_uuid: name,
  title: name,
  goods_items: offers.map((offer, at) => ({
    goods_item_uuid: `${name}-${at}`,
    goods_uuid: name,
    channel_type: at,
    ...offer,
  })),
});
const option = (name: string, votes: number, option_index: number) => ({
  option: name,
  option_text: name,
  votes,
  option_index,
});
/**
 * `poll(1, 3)` gives two options with 1 and 3 votes. Their indexes start at 1, so the goods are
 * called "Product 1" and "Product 2".
 */
const poll = (...votes: number[]): Partial<TopicRecord> => {
  const options = votes.map((count, at) => option(`Choice ${at}`, count, at + 1));
  return { options, rich_options: options.map((each) => ({ ...each, goods: goods(`Product ${each.option_index}`) })) };
};

/** A topic with data for every block. */
const full: TopicRecord = {
  id: 7,
  user_id: 102,
  group_id: 3,
  title: 'The title',
  banner_config: { title: 'The banner' },
  is_countable: 1,
  count: 12,
  count_hint: 'The count',
  video_url: 'https://video.example/1.webm',
  views: 12345,
  content: '<p>The body</p>',
  tags_v2: [{ uuid: 'soft', tag_name: 'Soft' }],
  url_path: 'https://link.example',
  url_title: 'The link',
  ...poll(0, 0),
};

/** Renders headers for Maya (101), without store offers, and returns the queries for each. */
async function showHeaders(changes: Partial<TopicRecord>[], props: Partial<TopicDetailHeaderProps> = {}) {
  const phone = await openCell(async ({ backend }) => {
    // Makes the request for store offers fail, so that no offers mix with the texts under test.
    backend.fault('GET /forum/topic/:id/baby_registry_promos', { rc: 1 });
    const [{ TopicDetailHeader }, { reduxStore }, { mergeUsers }] = await Promise.all([
      import('./TopicDetailHeader.tsx'),
      import('#app/store.ts'),
      import('#app/slices/entities.ts'),
    ]);
    // The topic holds only the writer's id, 102; the name that the tests look for comes from the
    // store.
    reduxStore.dispatch(mergeUsers([{ id: 102, first_name: 'The writer' }]));
    // `props` comes last, so a test can replace the group or the ad.
    const more = { group: { id: 3, name: 'The group' }, adConfig: { ad_unit_id: '/0000/nivo/post' }, ...props };
    return (
      <>
        {changes.map((change, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they stay
          <View key={at} testID="header">
            <TopicDetailHeader topic={{ ...full, ...change }} {...more} />
          </View>
        ))}
      </>
    );
  });
  // A function rather than a list, so that each call queries the tree as it is at that moment.
  const headers = () =>
    phone
      .top()
      .getAllByTestId('header')
      .map((header) => within(header));
  return { ...phone, headers };
}

/**
 * One text that stands for each block. A string given to `queryByText` must match the whole text,
 * so "Comment" does not match "2 comments".
 */
const BLOCKS = {
  banner: 'The banner',
  count: 'The count',
  group: 'The group',
  title: 'The title',
  writer: 'The writer',
  video: '12,345 views',
  poll: 'Vote below to see results!',
  body: 'The body',
  products: 'Shop recommended products',
  tags: 'Soft',
  link: 'The link',
  ad: 'Ad',
  comment: 'Comment',
  recommendations: 'Recommendation',
};

test('each block shows under its own condition', async () => {
  const { ProductPoll, ProductQuestion, Poll } = Flag;
  // The blocks of an ordinary topic; most cases below are this list with something added or
  // removed. A product topic has its own list, with tags and recommendations in place of group,
  // link, ad and comment.
  const plain = 'banner count group title writer video body link ad comment';
  const product = 'banner count title writer video body tags recommendations';
  // The number of options matters as well as the flags: with `ProductPoll`, two options give the
  // poll and three give the carousel, while three options with both poll flags give both blocks.
  const cases: [Partial<TopicRecord>, string][] = [
    [{}, plain],
    [{ flags: Poll }, `${plain} poll`],
    [{ flags: Poll, options: [] }, plain],
    [{ flags: ProductPoll }, `${product} poll`],
    [{ flags: ProductPoll, ...poll(0, 0, 0) }, `${product} products`],
    [{ flags: ProductPoll | Poll, ...poll(0, 0, 0) }, `${product} poll products`],
    [{ flags: ProductQuestion }, product],
    [{ flags: Flag.Promotion }, plain.replace('group ', '').replace('link ', '')],
    [{ flags: Flag.ArticleTopic }, plain.replace('group ', '').replace('writer ', '')],
    [{ flags: Flag.Anonymous }, plain.replace('writer ', '')],
    [{ flags: Flag.NoComment }, plain.replace(' comment', '')],
    [{ flags: Flag.URL }, plain.replace('link ', '')],
    [{ flags: Flag.Pending }, plain.replace('video ', '')],
    [
      { banner_config: { hideTitle: true, hideAuthor: true } },
      plain.replace('banner ', '').replace('title writer ', ''),
    ],
    [{ banner_config: undefined, is_countable: 0, video_url: '', content: '' }, 'group title writer link ad comment'],
  ];
  const phone = await showHeaders(cases.map(([change]) => change));
  // The link can appear late. Nine of the cases expect it, so nine matches mean that the headers
  // are ready to compare.
  await waitFor(() => expect(phone.top().getAllByText('The link')).toHaveLength(9));
  const shown = phone
    .headers()
    .map(({ queryByText }) => Object.entries(BLOCKS).flatMap(([block, text]) => (queryByText(text) ? [block] : [])));
  // Both sides are sorted, so this checks which blocks are present and not their order on the
  // page.
  expect(shown.map((blocks) => blocks.sort().join(' '))).toEqual(
    cases.map(([, blocks]) => blocks.split(' ').sort().join(' ')),
  );
});

test('a poll between two products shows its current result', async () => {
  // In the third case, 12.5% rounds to 13 and 87.5% to 88. The last case has another author, so
  // the viewer is invited to vote and sees no shares although there is a vote.
  const cases: [Partial<TopicRecord>, string[]][] = [
    [poll(1, 3), ['25%', '👍75%', '4 people participated']],
    [poll(2, 2), ['50%', '50%', '4 people participated']],
    [poll(1, 7), ['13%', '👍88%', '8 people participated']],
    [poll(0, 0), ['Vote below to see results!']],
    [{ ...poll(0, 1), voted: true }, ['Thanks for participating!', '1 people participated']],
    [{ ...poll(0, 1), user_id: 102 }, ['Vote below to see results!', '1 people participated']],
  ];
  // After a vote, each product shows its own share.
  const lines = ({ voted }: Partial<TopicRecord>) =>
    voted ? /^(Thanks for|\d+ people).*/ : /^((👍)?\d+%|Vote below.*|\d+ people.*)$/u;
  // The viewer is user 101, so she is the author unless a case sets another `user_id`.
  const { headers } = await showHeaders(
    cases.map(([change]) => ({ flags: Flag.ProductPoll, user_id: 101, ...change })),
  );
  const shown = headers().map(({ getAllByText }, at) => getAllByText(lines(cases[at]?.[0] ?? {})));
  expect(shown.map((texts) => texts.map(({ textContent }) => textContent))).toEqual(cases.map(([, texts]) => texts));
});

test("a topic's statistics leave out zero counts", async () => {
  // 3700 seconds is just over one hour, which reads "1 hour ago".
  const time_created = Date.now() / 1000 - 3700;
  const three = poll(1, 2);
  // The votes are the sum of the options, 1 + 2. Recommendations are the replies without the
  // subreplies: 5 - 5 leaves the bare word without a number, and 5 - 3 gives 2.
  const { headers } = await showHeaders([
    { count_likes: 1, count_replies: 0, flags: Flag.Poll, ...three, time_created },
    { count_likes: 0, count_replies: 2, time_created },
    { flags: Flag.ProductQuestion, count_likes: 0, count_replies: 5, count_subreplies: 5 },
    { flags: Flag.ProductQuestion, count_likes: 2, count_replies: 5, count_subreplies: 3 },
  ]);
  const [voted, commented, noAnswer, answered] = headers();
  voted?.getByText('1 upvote • 3 votes • 1 hour ago');
  commented?.getByText('2 comments • 1 hour ago');
  noAnswer?.getByText('Upvote');
  noAnswer?.getByText('Recommendation');
  answered?.getByText('2 Upvotes');
  answered?.getByText('2 Recommendations');
});

test('a question takes five tags, and does not show those of the apps', async () => {
  const tagged = (...names: string[]) => ({
    flags: Flag.ProductQuestion,
    tags_v2: names.map((tag_name) => ({ uuid: `tag-${tag_name}`, tag_name })),
  });
  // Each list contains one tag of an app, which counts but is not shown. The first has five tags,
  // so "Tags" is gone although only four are visible; the second has four, so "Tags" still stands
  // beside the three visible ones.
  const phone = await showHeaders([tagged('a', 'b', 'c', 'd', 'NIVO'), tagged('a', 'b', 'c', 'Ilo')]);
  const [five, four] = phone.headers();
  const shown = (header = five) =>
    ['Tags', 'a', 'b', 'c', 'd', 'NIVO', 'Ilo'].filter((tag) => header?.queryByText(tag));
  expect(shown(five)).toEqual(['a', 'b', 'c', 'd']);
  expect(shown(four)).toEqual(['Tags', 'a', 'b', 'c']);
  // Recording starts before the press, so that the press is in the list.
  const opened = recordNavigation(phone.host);
  await phone.press('d');
  expect(opened).toEqual([['pushURL', '/daily_essential/tags/tag-d', { pageSource: 'cell-page' }, {}]]);
  expect(phone.eventsNamed('button_click_product_recom_tag_select')).toEqual([
    { hash_tag: 'd', page_source: 'question page', rn_version: expect.any(String) },
  ]);
});

test('results sort the products of a poll by their votes; products without a store’s registry are bought', async () => {
  const actions = { onPressAddToCartButton: vi.fn(), onClickGoodsItemsSummary: vi.fn() };
  // Products 2 and 3 tie with 5 votes and keep their order, and product 1 with 1 vote moves to the
  // end.
  const phone = await showHeaders([{ flags: Flag.ProductPoll, ...poll(1, 5, 5) }], {
    showPollResult: true,
    ...actions,
  });
  const titles = phone.top().getAllByText(/^Product \d$/);
  expect(titles.map(({ textContent }) => textContent)).toEqual(['Product 2', 'Product 3', 'Product 1']);
  expect(phone.top().getAllByText('Most Votes')).toHaveLength(1);
  // The second button belongs to Product 3. These goods have no offers and therefore no registry
  // link, so the press goes to the cart callback.
  fireEvent.click(phone.top().getAllByText('GET IT')[1] as HTMLElement);
  expect(actions.onPressAddToCartButton.mock.calls).toEqual([[expect.objectContaining({ title: 'Product 3' })]]);
});

test('the compact header is one line', async () => {
  const phone = await showHeaders([{}], { hidesContent: true });
  expect(phone.top().getByTestId('header').textContent).toBe('The title');
  // The buttons come from `TopicTools` and carry no text, which is why the title is the header's
  // whole text.
  expect(phone.top().getAllByRole('button')).toHaveLength(2);
});
