/*
 * Serves baby registries: setting them up, their items and categories, the gifts bought from them,
 * and the cards that list several registries. A registry is a set of tables keyed by uuid, held in
 * `community.registries` under the owner's id as a string. Handlers wrapped in `own` get the
 * caller's tables, store changed records back under the same uuid, and answer with uuids plus the
 * records these refer to. Removing something sets `time_removed` instead of deleting the entry, so
 * lists are read through `live`.
 */
import type { UserRecord } from '#api/records.ts';
import type {
  BabyRegistry,
  BRCategory,
  BRItem,
  BRPrefForm,
  BRShippingInfo,
  UnreadBadges,
} from '#baby-registry/data/records.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { escapeHtml } from '#utils/html.ts';
import { OrderStatus } from '#utils/OrderStatusUtil.ts';
import type { Community } from './community.ts';
import { picture } from './data/pictures.ts';
import {
  answerTo,
  byUuid,
  changed,
  goodsDetail,
  goodsEntities,
  isFulfilled,
  isLive,
  itemColumns,
  live,
  makeItem,
  makeRegistry,
  productsOf,
  QUESTIONS,
  type RegistryTables,
  record,
  setPref,
  uuidOf,
} from './data/registry.ts';
import { now } from './data/tools.ts';
import { registryResponse as answer, deny, type Endpoints, type Fields, serve } from './endpoints.ts';
import { registryExamples } from './registryGoods.ts';

const RC_ASK_FIRST = 9004;
const RC_INVALID_ALIAS = 9006;
const RC_NOT_EXIST = 9002;

/**
 * The uuid is written last, so a uuid among the sent fields can't part a record from its key in
 * the table.
 */
function changeRegistry({ baby_registries }: RegistryTables, fields: Partial<BabyRegistry>): void {
  for (const registry of Object.values(baby_registries)) {
    baby_registries[registry.uuid] = changed(registry, { ...fields, uuid: registry.uuid });
  }
}

/**
 * Switches that put every registry into a given state until the next reset. Two refusals need no switch: a bought gift
 * is removed only with force, and a taken alias is refused.
 */
export const registrySwitches = {
  wishlist({ registries }: Community) {
    for (const tables of registries.values()) changeRegistry(tables, { type: 'wishlist' });
  },
  // Takes back the "onboarded" answer by marking it as removed. Registries without that answer are
  // left alone.
  notOnboarded({ registries }: Community) {
    for (const { br_prefs } of registries.values()) {
      const mark = live(br_prefs).find(({ question_id }) => question_id === PrefQuestionId.ID_ONBOARDED);
      if (mark) br_prefs[mark.uuid] = changed(mark, { time_removed: now() });
    }
  },
  // Empties the map that the handlers share. A user gets a registry again once `my_registry` is
  // called with `create_br_if_not_exist` set to "1".
  none({ registries }: Community) {
    registries.clear();
  },
};

/**
 * Pairs each question with the uuid of its current answer, or undefined while it is unanswered;
 * the answers themselves travel in `br_prefs`.
 */
const questionList = ({ br_prefs }: RegistryTables) =>
  QUESTIONS.map((question) => ({
    ...question,
    br_pref: live(br_prefs).find(({ question_id }) => question_id === question.question_id)?.uuid,
  }));

/** The registry service. Every user has one registry, which keeps her changes. */
export const registry = (community: Community) => {
  // These are the community's own objects, so a switch that changes `registries` takes effect on
  // the next request.
  const { marks, registries } = community;
  // Gives undefined for an item that isn't tied to a known product, such as one the user described
  // herself. Callers have to allow for that.
  const productOf = (goodsUuid?: string) => productsOf(community).find(({ goods }) => goods.uuid === goodsUuid);
  const allRegistries = () => [...registries.values()];

  /** A handler that needs the caller's registry. */
  const own =
    (handle: (tables: RegistryTables, fields: Fields, me: UserRecord) => unknown): Endpoints[string] =>
    (fields, me) =>
      handle(registries.get(String(me.id)) ?? deny('You have no registry yet.', RC_NOT_EXIST), fields, me);

  // Refers to the item and its purchases by uuid, so the response must also carry the item
  // records. An item without a known product gets empty goods in the same shape.
  const feedItem = (tables: RegistryTables, { uuid, goods_uuid }: BRItem) => {
    const product = productOf(goods_uuid);
    return {
      br_item: uuid,
      goods_detail: product ? goodsDetail(product) : { goods: '', goods_items: [] },
      purchase_with_goods_list: live(tables.br_purchases)
        .filter(({ br_item_uuid }) => br_item_uuid === uuid)
        .map((purchase) => ({ br_purchase: purchase.uuid })),
    };
  };
  // Shared by the endpoints for one item and for several. The items are stored, and the feed keeps
  // the order in which they were sent.
  const addItems = (tables: RegistryTables, added: Partial<BRItem>[]) => {
    const items = added.map((item) => makeItem(tables, item, productOf(item.goods_uuid)));
    Object.assign(tables.br_items, byUuid(items));
    // Items without a known product contribute no goods here, but still appear in the feed.
    const sold = items.flatMap(({ goods_uuid }) => productOf(goods_uuid) ?? []);
    return {
      feed: items.map((item) => feedItem(tables, item)),
      entities: { br_items: byUuid(items), ...goodsEntities(sold) },
    };
  };
  /** An item with an image arrives as a multipart form. */
  const sentItem = async ({ br_item, json_data, goods_image }: Fields): Promise<Partial<BRItem>> =>
    json_data ? { ...JSON.parse(json_data).br_item, goods_image: await community.store(goods_image) } : br_item;

  // Denies only a uuid that isn't in the table. A removed item keeps its entry, so it is still
  // found.
  const itemOf = ({ br_items }: RegistryTables, { uuid }: Fields) =>
    br_items[uuid] ?? deny('This item is no longer there.', RC_NOT_EXIST);
  // A function, so that the denial happens only when a lookup to the left of `??` finds nothing.
  const noGift = () => deny('This gift is no longer there.', RC_NOT_EXIST);
  const questions = own((tables) => answer({ question_list: questionList(tables) }, { br_prefs: tables.br_prefs }));

  return serve(community.people, {
    'GET /baby_registry/my_registry': ({ create_br_if_not_exist }, { id, first_name = '' }) => {
      // Creation has to be asked for with the string "1". An existing registry is never replaced
      // by this.
      if (!registries.has(String(id)) && create_br_if_not_exist === '1') {
        registries.set(String(id), makeRegistry(id, first_name));
      }
      const tables = registries.get(String(id));
      // Having no registry is a normal answer here, unlike in the handlers wrapped in `own`, which
      // deny with `RC_NOT_EXIST`.
      if (!tables) return answer({ question_list: [] });
      // Reversed once, before the items are split by category, so that later entries of the table
      // come first in each category.
      const items = live(tables.br_items).reverse();
      return answer(
        {
          baby_registry: uuidOf(tables),
          due_date: Number(answerTo(tables, PrefQuestionId.ID_DUE_DATE_TS) ?? 0),
          question_list: questionList(tables),
          home_promotions: [{ link: '/baby-registry/discover', icon: picture('logo', 'Brands'), text: 'Brands' }],
          br_category_feed_list: live(tables.br_categories).map(({ uuid }) => ({
            br_category: uuid,
            br_item_feed_list: items
              .filter(({ category_uuid }) => category_uuid === uuid)
              .map((item) => feedItem(tables, item)),
          })),
          sample_registry: registryExamples,
          rolling_keyword: 'stroller',
          checklist: [],
        },
        { ...tables, ...goodsEntities(productsOf(community)) },
      );
    },
    'PUT /baby_registry': own((tables, { baby_registry }) => {
      changeRegistry(tables, baby_registry);
      return answer({ baby_registry: uuidOf(tables) }, { baby_registries: tables.baby_registries });
    }),
    'PUT /baby_registry/prefs': own((tables, fields) => {
      const forms = fields.br_prefs as BRPrefForm[];
      // Undefined when the request changes other answers and no alias.
      const alias = forms.find(({ question_id }) => question_id === PrefQuestionId.ID_BR_ALIAS)?.answer;
      // The caller's own tables are left out, so saving an unchanged alias again is not a clash.
      const isTaken = allRegistries().some(
        (other) => other !== tables && answerTo(other, PrefQuestionId.ID_BR_ALIAS) === alias,
      );
      // The test for undefined is needed because a registry without an alias would otherwise equal
      // a request without one and count as taken. A null alias is tested as an empty string and
      // fails, as does "my list" because of its space; "my-list_2" passes.
      if (alias !== undefined && (isTaken || !/^[\w-]+$/.test(alias ?? ''))) {
        deny('This URL is taken. Please try another one.', RC_INVALID_ALIAS);
      }
      // Comes after the alias check, so a refused alias leaves the other answers of the same
      // request unsaved too.
      const prefs = forms.map((form) => setPref(tables, form));
      return answer({ br_prefs: prefs.map(({ uuid }) => uuid) }, { br_prefs: byUuid(prefs) });
    }),
    'PUT /baby_registry/shipping_info': own((tables, { br_shipping_info }) => {
      const [known] = live(tables.br_shipping_infos);
      const br_uuid = uuidOf(tables);
      // Updates the present address if there is one and otherwise starts a new record. `br_uuid`
      // is set last, so the address stays with the caller's registry whatever was sent.
      const info = changed<BRShippingInfo>(known ?? record('shipping', { br_uuid }), { ...br_shipping_info, br_uuid });
      tables.br_shipping_infos[info.uuid] = info;
      return answer({ br_shipping_info: info.uuid }, { br_shipping_infos: byUuid([info]) });
    }),
    'PUT /baby_registry/categories': own((tables, fields) => {
      const categories = fields.br_categories as BRCategory[];
      // Looked up before the loop changes any category; this is where the items of a removed
      // category go.
      const general = live(tables.br_categories).find(({ internal_id }) => internal_id === 'general');
      const moved: BRItem[] = [];
      for (const category of categories) {
        tables.br_categories[category.uuid] = changed(category, {});
        // Only a category sent as removed gives up its items. Without a general category they stay
        // where they are.
        if (isLive(category) || !general) continue;
        for (const item of live(tables.br_items)) {
          if (item.category_uuid !== category.uuid) continue;
          // Collected first and stored together after the loop; the same list tells the client
          // which items have moved.
          moved.push(changed(item, { category_uuid: general.uuid }));
        }
      }
      Object.assign(tables.br_items, byUuid(moved));
      return answer(
        { br_categories: categories.map(({ uuid }) => uuid) },
        { br_categories: tables.br_categories, br_items: byUuid(moved) },
      );
    }),
    'GET /baby_registry/config': questions,
    'GET /baby_registry/onboarding_question': questions,
    'GET /baby_registry/get_unread_badges': (_fields, { id }) => {
      const seenAt = (news: string) => marks.get(id, 'see registry news', news);
      // A user without a registry has no purchases, hence no gift badge.
      const purchases = live(registries.get(String(id))?.br_purchases ?? {});
      // The gift badge compares each purchase with the last visit, so it comes back with a newer
      // purchase. The feed badge only asks whether there was a visit, so it stays off after the
      // first one.
      const unread_badges: UnreadBadges = {
        has_new_gift: purchases.some(
          ({ purchase_time = 0 }) => purchase_time > seenAt('last_visit_gift_received_page_at'),
        ),
        has_new_new_feed: !seenAt('last_visit_new_feed_tab_at'),
      };
      return answer({ unread_badges });
    },
    'POST /baby_registry/save_unread_badge_timestamp': ({ ts_type }, me) => {
      // `ts_type` is used as the key as it was sent. It clears a badge only if it equals one of
      // the two names read in `get_unread_badges`.
      marks.set(me.id, 'see registry news', ts_type, now());
      return answer();
    },

    'POST /baby_registry/items/': own((tables, { br_items }) => {
      const { feed, entities } = addItems(tables, br_items);
      return answer({ br_item_feed_list: feed }, entities);
    }),
    'POST /baby_registry/item/': own(async (tables, fields) => {
      // The item is awaited first because a sent image must be stored before the item can refer to
      // it.
      const { feed, entities } = addItems(tables, [await sentItem(fields)]);
      return answer(feed[0], entities);
    }),
    'GET /baby_registry/item/:uuid': own((tables, fields) => {
      const item = itemOf(tables, fields);
      return answer(feedItem(tables, item), { br_items: byUuid([item]) });
    }),
    'PUT /baby_registry/item/:uuid': own(async (tables, fields) => {
      const known = itemOf(tables, fields);
      // The known uuid is set last, so an edit can't move the item to another key and cut it off
      // from its purchases.
      const item = changed(known, { ...itemColumns(await sentItem(fields)), uuid: known.uuid });
      tables.br_items[item.uuid] = item;
      return answer({ br_item: item.uuid }, { br_items: byUuid([item]) });
    }),
    'DELETE /baby_registry/item/:uuid': own((tables, fields) => {
      const known = itemOf(tables, fields);
      const isBought = live(tables.br_purchases).some(({ br_item_uuid }) => br_item_uuid === known.uuid);
      // One live purchase is enough to ask first. The client repeats the request with
      // `force_remove` set to "1" once the user agrees.
      if (isBought && fields.force_remove !== '1') {
        deny('Somebody has bought this item for you. Remove it anyway?', RC_ASK_FIRST);
      }
      // The entry stays in the table with a removal time, and the response carries it so that the
      // client learns of the change.
      const item = changed(known, { time_removed: now() });
      tables.br_items[item.uuid] = item;
      return answer(null, { br_items: byUuid([item]) });
    }),

    'POST /baby_registry/confirm_purchase': own((tables, { purchase_uuid, confirm_status }) => {
      const known = tables.br_purchases[purchase_uuid] ?? noGift();
      const purchase = changed(known, { confirm_status, confirm_time: now() });
      tables.br_purchases[known.uuid] = purchase;
      return answer({ br_purchase: known.uuid }, { br_purchases: byUuid([purchase]) });
    }),
    'POST /baby_registry/confirm_received': own((tables, { order_uuid, message }, me) => {
      const known = tables.br_purchase_orders[order_uuid] ?? noGift();
      // The status is the guard against confirming twice: after the first time it is
      // `STATUS_OWNER_RECEIVED`, so a second request is denied and adds no second thank-you.
      if (known.order_status !== OrderStatus.STATUS_ADMIN_PLACED) deny('This gift is not on its way.');
      const order = changed(known, {
        order_status: OrderStatus.STATUS_OWNER_RECEIVED,
        gift_thanks_message: message,
        owner_received_time: now(),
      });
      tables.br_purchase_orders[known.uuid] = order;
      // A thank-you appears as the owner's comment in the gift exchange.
      const reply = message
        ? community.replies.add({
            id: community.newId(),
            topic_id: community.topicNamed('Gift exchange').id,
            reply_to: 0,
            user_id: me.id,
            content: escapeHtml(message),
            time_created: now(),
          })
        : null;
      // Without a message `reply` is null and the gift exchange stays as it was; the order is
      // marked as received either way.
      return answer({ order, reply }, { br_purchase_orders: byUuid([order]) });
    }),
    'POST /baby_registry/get_user_ids_by_guest_uuids': ({ guest_uuids }) => ({
      user_ids: (guest_uuids as string[]).flatMap((uuid) => marks.people('give as guest', uuid).map(Number)),
    }),

    'GET /baby_registry/get_latest_br_alias_by_user_id': ({ target_uid }) => {
      // A user without a registry gets empty strings instead of a denial.
      const tables = registries.get(target_uid);
      const alias_info = tables
        ? { uuid: uuidOf(tables), alias: answerTo(tables, PrefQuestionId.ID_BR_ALIAS) }
        : { uuid: '', alias: '' };
      return answer(null, {}, { data: { alias_info } });
    },
    'GET /baby_registry/remind_user_gifter_want_to_sent_gift': () => answer(),
    'GET /baby_registry/send_verify_email': () => answer(),

    'POST /br/lurker/br_list': ({ br_uuid_list }) => {
      // Searches all registries, not just the caller's. Uuids that match nothing are left out, so
      // there can be fewer cards than uuids. Both counts look at live items only.
      const br_card_list = allRegistries().flatMap((tables) =>
        Object.values(tables.baby_registries)
          .filter(({ uuid }) => br_uuid_list.includes(uuid))
          .map(({ uuid, name }) => ({
            uuid,
            title: '',
            owner_name: name,
            guest_link: `https://registry.nivo.example/${answerTo(tables, PrefQuestionId.ID_BR_ALIAS)}`,
            br_item_images: live(tables.br_items).flatMap((item) => productOf(item.goods_uuid)?.goods.main_image ?? []),
            count_item_purchased: live(tables.br_items).filter((item) => isFulfilled(tables, item)).length,
            count_item_added: live(tables.br_items).length,
          })),
      );
      return answer(null, {}, { br_card_list });
    },
    'POST /br/lurker/br_purchase_list': ({ br_purchase_uuids }) => {
      const purchases = allRegistries().flatMap(({ br_purchases }) => live(br_purchases));
      return answer(null, {}, { br_purchase_list: purchases.filter(({ uuid }) => br_purchase_uuids.includes(uuid)) });
    },
    'POST /br/lurker/br_purchase_order_list': ({ br_purchase_uuids: uuids }) => {
      // Turns the matching entries into an object keyed by the given column. Orders are keyed by
      // the purchase they belong to and purchases by their own uuid, so one purchase uuid finds
      // both. If two orders name the same purchase, the later one stays.
      const wanted = <Entry extends object>(entries: Entry[], key: keyof Entry) =>
        Object.fromEntries(entries.filter((entry) => uuids.includes(entry[key])).map((entry) => [entry[key], entry]));
      const orders = allRegistries().flatMap(({ br_purchase_orders }) => live(br_purchase_orders));
      const purchases = allRegistries().flatMap(({ br_purchases }) => live(br_purchases));
      return answer({ orders: wanted(orders, 'br_purchase_uuid'), purchases: wanted(purchases, 'uuid') });
    },
  });
};
