/*
 * Serves three feeds of recommendations built by `feedItems` for the calling user. The daily and
 * ideas feeds use the offset as a page number and return it plus one, while the new feed is cut
 * into pages by `pageOf`.
 */
import { type Community, pageOf } from './community.ts';
import { DAILY_BATCHES, feedItems } from './data/feedItems.ts';
import { deny, registryResponse, serve } from './endpoints.ts';

const NEW_FEED_PAGE = 10;

/** The daily, new and ideas feeds of product recommendations. */
export const recommendationFeeds = (community: Community) =>
  serve(community.people, {
    'GET /forum/prod_recomm/prodrecomm_home_top_feeds': ({ offset, today_date }, me) => {
      // A missing date also parses to NaN and is denied.
      if (Number.isNaN(Date.parse(today_date))) deny('Which day is it?', 400);
      // Batches repeat: an offset equal to `DAILY_BATCHES` gives batch 0 again, while
      // `next_offset` keeps rising, so this feed has no end.
      const batch = Number(offset) % DAILY_BATCHES;
      return {
        result: { feeds: [feedItems(community, me).daily(batch, today_date)], next_offset: Number(offset) + 1 },
      };
    },
    'GET /forum/prod_recomm/prodrecomm_home_top_feeds_v2': ({ offset }, me) => ({
      result: { feed_items: feedItems(community, me).ideas(Number(offset)), next_offset: Number(offset) + 1 },
    }),
    'GET /forum/prod_recomm/br_home_new_feeds': ({ offset }, me) => {
      const [feed_items, next] = pageOf(feedItems(community, me).latest(), offset, NEW_FEED_PAGE);
      // Items without a topic are skipped, and polls are looked up for the topics of this page
      // alone.
      const topics = feed_items.flatMap(({ topic }) => topic ?? []);
      return { result: { feed_items, map: community.pollMap(topics, me), ...next } };
    },
    'POST /baby_registry/ad_event': () => registryResponse(),
  });
