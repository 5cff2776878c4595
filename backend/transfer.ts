/*
 * Copies the products of a store's registry into the user's own and lists the rules for valid
 * links. An import first checks whose registry it is, then turns the link into goods, adds the
 * items and finally records the import as a preference.
 */
import { BR_SOURCE_TRANSFER, PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import type { Community } from './community.ts';
import { live, makeItem, makeProduct, setPref, uuidOf } from './data/registry.ts';
import { deny, registryResponse, serve } from './endpoints.ts';
import { storeRegistryGoods, storeRegistryRules } from './sites/shops.ts';

/** Copies a registry that is kept at a store. */
export const transfer = (community: Community) =>
  serve(community.people, {
    'GET /baby_registry/valid_br_link_rules': () => registryResponse({ rules: storeRegistryRules }),
    'POST /baby_registry/async_transfer_br': ({ br_uuid, br_link }, me) => {
      const tables = community.registries.get(String(me.id));
      if (!tables || uuidOf(tables) !== br_uuid) return deny('This is not your registry.');
      for (const goods of storeRegistryGoods(br_link) ?? deny('We could not find a registry at this address.')) {
        // Products that already have a live item are skipped. The table is read anew on each pass,
        // so items added earlier in this loop count too.
        if (live(tables.br_items).some(({ goods_uuid }) => goods_uuid === goods.goods_uuid)) continue;
        const item = makeItem(tables, { source: BR_SOURCE_TRANSFER }, makeProduct(goods));
        tables.br_items[item.uuid] = item;
      }
      setPref(tables, { question_id: PrefQuestionId.ID_PRODUCTS_IMPORTED, answer: 'yes', type: 'single_input' });
      return registryResponse();
    },
  });
