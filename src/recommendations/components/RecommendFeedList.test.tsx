/*
 * Mounts the real `RecommendFeedList` in a test host with a fake backend and checks what it logs,
 * opens and draws. `openList` supplies the feed from plain arrays and adds a reader for card
 * impressions. The tests then tap buttons or publish an app event, and wait for the logged events,
 * since loading and logging are asynchronous. Several run for both variants, whose differences in
 * logging they pin down.
 */
import { fireEvent, waitFor } from '@testing-library/react';
import { View } from 'react-native';
import { expect, test } from 'vitest';
import type { RecommendFeedItem } from '#api/recommendations.ts';
import { openCell } from '../../../host/testing.tsx';

/** The list for a guest, over these items and an empty new feed. */
async function openList(variant: 'top' | 'ideas', batches: RecommendFeedItem[][]) {
  const phone = await openCell(
    async ({ backend }) => {
      // With no topics in the community, the cards on screen come from `batches` alone.
      backend.community.topics.clear();
      const { RecommendFeedList } = await import('./RecommendFeedList.tsx');
      const { useFeeds } = await import('#recommendations/data/useFeeds.ts');
      function List() {
        // The offset is used as an index into `batches`: 0 gives the first one and 1 the next, and
        // an index past the end gives an empty page.
        const feeds = useFeeds(async (offset) => ({ items: batches[offset] ?? [], next_offset: offset + 1 }));
        return <RecommendFeedList variant={variant} feeds={feeds} footer={<View />} renderFloatingBar={() => null} />;
      }
      return <List />;
    },
    { account: 'guest', phone: 'android' },
  );
  // The info card at the top logs an impression too. Its type is spelled differently in the two
  // variants, and the pattern matches both.
  const cardImpressions = () =>
    phone.eventsNamed('page_impression_top_recom_card').filter(({ card_type }) => !/info/i.test(String(card_type)));
  return { ...phone, cardImpressions };
}

/**
 * Makes one offer per store number, so `product('one', [5])` has the single item `one-5`, and an
 * empty list makes a product without offers. `more` adds or overrides fields.
 */
const product = (goods_uuid: string, stores: number[], more?: object) => ({
  goods_uuid,
  goods_items: stores.map((channel_type) => ({
    goods_uuid,
    goods_item_uuid: `${goods_uuid}-${channel_type}`,
    channel_type,
    trackable_affiliate_link: 'https://go.nivo.example/to',
  })),
  ...more,
});

test.each([
  ['top', 'PRODUCT_OF_THE_DAY', 'top_recom_card', 'Mon'],
  ['ideas', 'PRODUCT', 'product_card', undefined],
] as const)('in %s, GET opens the only store, and is only logged for several', async (variant, type, source, date) => {
  // One product is sold in two stores and the other in one, so the two outcomes of GET are seen
  // side by side.
  const items = [product('two', [2, 3]), product('one', [5])].map((goods) => ({ type, date: 'Mon', goods }));
  const phone = await openList(variant, [items]);
  for (const button of await phone.top().findAllByText('GET')) fireEvent.click(button);
  // Both buttons were tapped, yet one link opens: the one of the product with a single store.
  await waitFor(() => expect(phone.host.opened).toHaveLength(1));
  expect(phone.host.opened[0]).toContain(`page_source=cell-page__${source}&goods_item_uuid=one-5`);
  const logged = phone.eventsNamed('button_click_product_recom_add_to_cart');
  const common = { page_source: 'top_recom_card', card_type: type };
  // With several stores no offer has been chosen yet, so `type` is empty; with one, the store
  // number and the item's id are logged.
  expect(logged).toMatchObject([
    { ...common, type: '', tgt_uuid: 'two' },
    { ...common, type: 5, tgt_uuid: 'one', entity_uuid: 'one-5' },
  ]);
  // Compared apart from the rest, to show that the ideas variant leaves the date out although its
  // items have one.
  expect(logged.map((params) => params.date)).toEqual([date, date]);
  // A tap on GET must not count as a tap on the card as well.
  expect(phone.eventsNamed('button_click_top_recom_card')).toEqual([]);
});

test('a seen card is logged with its sponsored products; a day header is not', async () => {
  // The first product is not sponsored and must cause no report. The second has a visible tag and
  // no placement, the third a placement and no tag.
  const goods_list = [
    product('plain', []),
    product('tagged', [], { sponsored: true, showSponsoredTag: true }),
    product('placed', [], { sponsored: true, placement: 'hero' }),
  ];
  const phone = await openList('top', [
    [
      { type: 'DAILY_HEADER', title: 'Today' },
      { type: 'TOP_PRODUCTS_IN_SHOP', title: 'Acorn', date: 'Mon', goods_list },
    ],
  ]);
  const reports = () => phone.backend.requests.filter(({ path }) => path.includes('ad_event'));
  await waitFor(() => expect(reports()).toHaveLength(2));
  const params = {
    card_type: 'TOP_PRODUCTS_IN_SHOP',
    date: 'Mon',
    target_type: 'Acorn',
    type: 'product recommendation',
  };
  // A single entry, although two rows were seen: the header adds none.
  expect(phone.cardImpressions()).toMatchObject([params]);
  // A product without its own placement is reported as `top_products`, and `tag` is 1 only for the
  // one with `showSponsoredTag`. The card's own parameters travel along in `extra`.
  expect(reports().map(({ sent }) => JSON.parse(sent))).toMatchObject([
    { goods_uuid: 'tagged', event_type: 'imp', placement: 'top_products', extra: { ...params, tag: 1 } },
    { goods_uuid: 'placed', event_type: 'imp', placement: 'hero', extra: { ...params, tag: 0 } },
  ]);
});

test('the first day header stands closer to the top than the later ones', async () => {
  const days = ['Today', 'Yesterday'].map((title) => ({ type: 'DAILY_HEADER', title }));
  const phone = await openList('top', [days]);
  await phone.top().findByText('Today');
  // The margin is on the parent of the title's element, so this lookup depends on how the header
  // is nested.
  const gaps = days.map(({ title }) => phone.top().getByText(title).parentElement?.style.marginTop);
  expect(gaps).toEqual(['25px', '50px']);
});

test.each([
  ['top', 'STORY', 1],
  ['top', 'LISTICLE', 1],
  ['ideas', 'LISTICLE', 0],
] as const)('in %s, a %s that is seen twice logs two card and %i own impressions', async (variant, kind, count) => {
  // The two stories differ in title only. With the same type and id they count as one story for
  // the impression that is logged once.
  const story = (title: string) => [{ type: 'BR_STORY', id: 3, title, topic: { id: 7, show_as_br_story: kind } }];
  const phone = await openList(variant, [story('First'), story('Second')]);
  await waitFor(() => expect(phone.cardImpressions()).toHaveLength(1));
  // Retapping the tab refreshes the list, which brings the second card impression.
  await phone.publish('event_double_tap_recommend_tab');
  await waitFor(() => expect(phone.cardImpressions()).toHaveLength(2));
  // A count of 0 makes the expected array empty, and `toMatchObject` compares array lengths, so
  // the ideas variant must log none at all.
  expect(phone.eventsNamed(`page_impression_baby_registry_${kind.toLowerCase()}_card`)).toMatchObject(
    Array(count).fill({ page_source: 'recom_homepage_ideas', topic_id: 7 }),
  );
});
