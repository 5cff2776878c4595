/*
 * Answers the product discovery requests and the registry's entry-point requests, mostly from
 * fixed lists. The parts that depend on the user come from marks: one endpoint sets a mark for the
 * signed-in user, and a later request lists the marked targets again. Browsing works this way, and
 * so does the status of a user's own store registries.
 */
import { type Community, pageOf } from './community.ts';
import { brands, categories, shopCategories, stores } from './data/goods.ts';
import { partnerStorePage } from './data/partnerStores.ts';
import { serve } from './endpoints.ts';

/** The endpoints for discovering products and for the registry's entry points. */
export const discover = (community: Community) => {
  const { marks } = community;
  return serve(community.people, {
    'GET /forum/discover/home': (_fields, me) => ({
      result: {
        stores,
        brands: brands.slice(0, 6),
        categories,
        recent_browse_goods: marks.targets(me.id, 'browse goods').map((guid) => ({ guid })),
      },
    }),
    'GET /forum/discover/popular_categories': () => ({ result: { categories: shopCategories } }),
    'GET /forum/popular_brands': ({ offset, num }) => ({ result: pageOf(brands, offset, Number(num))[0] }),
    'GET /goods/browse_history': ({ offset, limit }, me) => {
      // The response carries no next offset, so the second value of pageOf is dropped.
      const [seen] = pageOf(marks.targets(me.id, 'browse goods'), offset, Number(limit));
      // A guid without a matching product becomes an empty array, which flatMap removes. With a
      // limit of 10 and two unknown guids, the page has 8 entries.
      const goods = seen.flatMap((guid) => community.goods.find(({ goods_uuid }) => goods_uuid === guid) ?? []);
      return {
        result: { user_recent_browse_goods_infos: goods.map((entry) => ({ goods: community.seeGoods(entry, me) })) },
      };
    },
    'POST /goods/browse_history': ({ guid }, me) => {
      marks.set(me.id, 'browse goods', guid);
      return { rc: 0 };
    },
    'GET /goods/affilicate_token': (_fields, me) => ({ result: { token: `friend-${me.id}` } }),

    'GET /forum/goods/get_user_created_baby_registry_status': (_fields, me) =>
      Object.fromEntries(marks.targets(me.id, 'own store registry').map((channel) => [channel, true])),
    'POST /forum/goods/save_user_created_baby_registry_status': ({ channel_type, created }, me) => {
      // The channel is the mark's target and the created field its value, so each store channel
      // keeps a separate status.
      marks.set(me.id, 'own store registry', channel_type, created);
      return { rc: 0 };
    },
    'GET /forum/should_show_baby_registry_entry': () => 1,
    'POST /forum/set_click_baby_registry_entry_ts': () => ({ rc: 0 }),
    'GET /babyreg/metadata': () => partnerStorePage(community),
    'POST /babyreg/log_sign_up_registry_click': () => ({ rc: 0 }),
  });
};
