import { type Context, Hono } from 'hono';
import type {
  BabyRegistry,
  BRCategory,
  BRItem,
  BRPrefForm,
  BRShippingInfo,
  TimeColumns,
  UnreadBadges,
} from '../src/baby-registry/data/records';
import { PrefQuestionId } from '../src/baby-registry/data/registryConstants';
import { OrderStatus } from '../src/utils/OrderStatusUtil';
import type { Community } from './community.ts';
import { picture } from './data/pictures.ts';
import {
  byUuid,
  changed,
  fillRegistry,
  goodsDetail,
  goodsEntities,
  isLive,
  makeItem,
  makeRegistry,
  productsOf,
  QUESTIONS,
  type RegistryTables,
  record,
  uuidOf,
} from './data/registry.ts';
import { now } from './data/tools.ts';
import { registryAnswer as answer } from './endpoints.ts';
import type { BackendEnv, Family } from './index.ts';

type Ask = Context<BackendEnv>;
/** A request's body. */
// biome-ignore lint/suspicious/noExplicitAny: each endpoint knows its own fields
type Fields = Record<string, any>;

/** One person's registry, and when she last looked at its news. */
interface UserRegistry {
  tables: RegistryTables;
  seen: Record<string, number>;
}

let community: Community;
let registries = new Map<number, UserRegistry>();

const refuse = (rc: number, err_msg: string) => Response.json({ rc, err_msg });

const RC_ASK_FIRST = 9004;
const RC_INVALID_ALIAS = 9006;
const RC_NOT_EXIST = 9002;

const live = <Entry extends TimeColumns>(table: Record<string, Entry>) => Object.values(table).filter(isLive);

const allProducts = () => productsOf(community);
const productOf = (goodsUuid: string) => allProducts().find(({ goods }) => goods.uuid === goodsUuid);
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

const questionList = ({ br_prefs }: RegistryTables) =>
  QUESTIONS.map((question) => ({
    ...question,
    br_pref: Object.values(br_prefs).find(({ question_id }) => question_id === question.question_id)?.uuid,
  }));

function newRegistry(userId: number, name: string, type?: string): UserRegistry {
  const registry = { tables: makeRegistry(userId, name, type), seen: {} };
  registries.set(userId, registry);
  return registry;
}

function setPref(tables: RegistryTables, { question_id, answer, type }: Omit<BRPrefForm, 'br_uuid'>) {
  const known = live(tables.br_prefs).find((pref) => pref.question_id === question_id);
  const pref = known
    ? changed(known, { answer })
    : record('pref', { br_uuid: uuidOf(tables), question_id, answer, type });
  tables.br_prefs[pref.uuid] = pref;
  return pref;
}

function changeRegistry({ baby_registries }: RegistryTables, fields: Partial<BabyRegistry>): void {
  for (const registry of Object.values(baby_registries)) {
    baby_registries[registry.uuid] = changed(registry, { ...fields, uuid: registry.uuid });
  }
}

const everybodys = () => [...registries.values()].map(({ tables }) => tables);

/**
 * Puts everybody's registry into a state that pages tell apart, until the next reset. Two refusals need no switch: a gift
 * that somebody has bought is only removed at the second word, and an alias that is taken is not given again.
 */
export const registrySwitches = {
  wishlist() {
    for (const tables of everybodys()) changeRegistry(tables, { type: 'wishlist' });
  },
  notOnboarded() {
    for (const tables of everybodys()) setPref(tables, { question_id: PrefQuestionId.ID_ONBOARDED, answer: 'no' });
  },
  none() {
    registries.clear();
  },
};

/** Takes JSON, or a form whose "json_data" comes with a picture. */
async function fieldsOf({ req }: Ask): Promise<Fields> {
  if (!req.header('Content-Type')?.startsWith('multipart/')) return req.json();
  const form = await req.parseBody();
  const fields = JSON.parse(form.json_data as string);
  fields.br_item.goods_image = await community.store(form.goods_image as File);
  return fields;
}

/** The registry service: every person has one registry, which keeps what is done to it. */
export const registry: Family = (members) => {
  community = members;
  registries = new Map();
  const maya = newRegistry(101, 'Maya');
  fillRegistry(maya.tables, allProducts().slice(0, 12));
  setPref(maya.tables, { question_id: PrefQuestionId.ID_ONBOARDED, answer: 'yes' });
  fillRegistry(newRegistry(102, 'Ines', 'wishlist').tables, allProducts().slice(12, 18));

  const app = new Hono<BackendEnv>().basePath('/api');
  const own = (context: Ask) => registries.get(context.get('userId'))?.tables;

  /** A handler that needs the caller's registry. */
  const withRegistry =
    (handle: (tables: RegistryTables, context: Ask, fields: Fields) => Response) => async (context: Ask) => {
      const tables = own(context);
      const fields = context.req.method === 'GET' ? {} : await fieldsOf(context);
      return tables ? handle(tables, context, fields) : refuse(RC_NOT_EXIST, 'You have no registry yet.');
    };

  app.get('/baby_registry/my_registry', (context) => {
    const userId = context.get('userId');
    if (userId && !registries.has(userId) && context.req.query('create_br_if_not_exist') === '1') {
      newRegistry(userId, `Owner ${userId}`);
    }
    const tables = own(context);
    if (!tables) return answer({ question_list: [] });
    const items = live(tables.br_items).reverse();
    const dueDate = live(tables.br_prefs).find(({ question_id }) => question_id === PrefQuestionId.ID_DUE_DATE_TS);
    return answer(
      {
        baby_registry: uuidOf(tables),
        due_date: Number(dueDate?.answer ?? 0),
        question_list: questionList(tables),
        home_promotions: [{ link: '/baby-registry/discover', icon: picture('logo', 'Brands'), text: 'Brands' }],
        br_category_feed_list: live(tables.br_categories).map(({ uuid }) => ({
          br_category: uuid,
          br_item_feed_list: items
            .filter(({ category_uuid }) => category_uuid === uuid)
            .map((item) => feedItem(tables, item)),
        })),
        sample_registry: {
          description: 'See what other parents chose',
          entries: [
            {
              image_v2: picture('nursery', 'first'),
              link: '/baby-registry/sample-registry?sample_type=first_baby_essentials',
            },
          ],
        },
        rolling_keyword: 'stroller',
        checklist: [],
      },
      { ...tables, ...goodsEntities(allProducts()) },
    );
  });

  app.put(
    '/baby_registry',
    withRegistry((tables, _context, { baby_registry }) => {
      changeRegistry(tables, baby_registry);
      return answer({ baby_registry: uuidOf(tables) }, { baby_registries: tables.baby_registries });
    }),
  );

  app.put(
    '/baby_registry/prefs',
    withRegistry((tables, context, fields) => {
      const forms = fields.br_prefs as BRPrefForm[];
      const alias = forms.find(({ question_id }) => question_id === PrefQuestionId.ID_BR_ALIAS)?.answer;
      const taken = [...registries].some(
        ([userId, other]) =>
          userId !== context.get('userId') &&
          live(other.tables.br_prefs).some(({ question_id, answer }) => question_id === 'br_alias' && answer === alias),
      );
      if (alias !== undefined && (taken || !/^[\w-]+$/.test(alias ?? ''))) {
        return refuse(RC_INVALID_ALIAS, 'This URL is taken. Please try another one.');
      }
      const prefs = forms.map((form) => setPref(tables, form));
      return answer({ br_prefs: prefs.map(({ uuid }) => uuid) }, { br_prefs: byUuid(prefs) });
    }),
  );

  app.put(
    '/baby_registry/shipping_info',
    withRegistry((tables, _context, { br_shipping_info }) => {
      const [known] = live(tables.br_shipping_infos);
      const br_uuid = uuidOf(tables);
      const info = changed<BRShippingInfo>(known ?? record('shipping', { br_uuid }), { ...br_shipping_info, br_uuid });
      tables.br_shipping_infos[info.uuid] = info;
      return answer({ br_shipping_info: info.uuid }, { br_shipping_infos: byUuid([info]) });
    }),
  );

  app.put(
    '/baby_registry/categories',
    withRegistry((tables, _context, fields) => {
      const categories = fields.br_categories as BRCategory[];
      const general = live(tables.br_categories).find(({ internal_id }) => internal_id === 'general');
      const moved: BRItem[] = [];
      for (const category of categories) {
        tables.br_categories[category.uuid] = changed(category, {});
        if (isLive(category) || !general) continue;
        for (const item of live(tables.br_items)) {
          if (item.category_uuid !== category.uuid) continue;
          moved.push(changed(item, { category_uuid: general.uuid }));
        }
      }
      Object.assign(tables.br_items, byUuid(moved));
      return answer(
        { br_categories: categories.map(({ uuid }) => uuid) },
        { br_categories: tables.br_categories, br_items: byUuid(moved) },
      );
    }),
  );

  for (const path of ['/baby_registry/config', '/baby_registry/onboarding_question']) {
    app.get(
      path,
      withRegistry((tables) => answer({ question_list: questionList(tables) }, { br_prefs: tables.br_prefs })),
    );
  }

  app.get('/baby_registry/get_unread_badges', (context) => {
    const mine = registries.get(context.get('userId'));
    const seenGifts = mine?.seen.last_visit_gift_received_page_at ?? 0;
    const unread_badges: UnreadBadges = {
      has_new_gift: live(mine?.tables.br_purchases ?? {}).some(({ purchase_time = 0 }) => purchase_time > seenGifts),
      has_new_new_feed: !mine?.seen.last_visit_new_feed_tab_at,
    };
    return answer({ unread_badges });
  });
  app.post('/baby_registry/save_unread_badge_timestamp', async (context) => {
    const { ts_type } = await context.req.json();
    const mine = registries.get(context.get('userId'));
    if (mine) mine.seen[ts_type] = now();
    return answer();
  });

  const addItems = (tables: RegistryTables, added: Partial<BRItem>[]) => {
    const items = added.map((item) => makeItem(tables, item, productOf(item.goods_uuid ?? '')));
    Object.assign(tables.br_items, byUuid(items));
    const sold = items.flatMap(({ goods_uuid }) => productOf(goods_uuid) ?? []);
    return {
      feed: items.map((item) => feedItem(tables, item)),
      entities: { br_items: byUuid(items), ...goodsEntities(sold) },
    };
  };
  app.post(
    '/baby_registry/items/',
    withRegistry((tables, _context, { br_items }) => {
      const { feed, entities } = addItems(tables, br_items);
      return answer({ br_item_feed_list: feed }, entities);
    }),
  );
  app.post(
    '/baby_registry/item/',
    withRegistry((tables, _context, { br_item }) => {
      const { feed, entities } = addItems(tables, [br_item]);
      return answer(feed[0], entities);
    }),
  );

  const itemPath = '/baby_registry/item/:uuid';
  const noItem = () => refuse(RC_NOT_EXIST, 'This item is no longer there.');
  const itemOf = (tables: RegistryTables, context: Ask) => tables.br_items[context.req.param('uuid') ?? ''];
  app.get(
    itemPath,
    withRegistry((tables, context) => {
      const item = itemOf(tables, context);
      return item ? answer(feedItem(tables, item), { br_items: byUuid([item]) }) : noItem();
    }),
  );
  app.put(
    itemPath,
    withRegistry((tables, context, { br_item }) => {
      const known = itemOf(tables, context);
      if (!known) return noItem();
      const item = changed(known, { ...br_item, uuid: known.uuid });
      tables.br_items[item.uuid] = item;
      return answer({ br_item: item.uuid }, { br_items: byUuid([item]) });
    }),
  );
  app.delete(
    itemPath,
    withRegistry((tables, context) => {
      const known = itemOf(tables, context);
      if (!known) return noItem();
      const isBought = live(tables.br_purchases).some(({ br_item_uuid }) => br_item_uuid === known.uuid);
      if (isBought && context.req.query('force_remove') !== '1') {
        return refuse(RC_ASK_FIRST, 'Somebody has bought this item for you. Remove it anyway?');
      }
      const item = changed(known, { time_removed: now() });
      tables.br_items[item.uuid] = item;
      return answer(null, { br_items: byUuid([item]) });
    }),
  );

  app.post(
    '/baby_registry/confirm_purchase',
    withRegistry((tables, _context, { purchase_uuid, confirm_status }) => {
      const known = tables.br_purchases[purchase_uuid];
      if (!known) return refuse(RC_NOT_EXIST, 'This gift is no longer there.');
      const purchase = changed(known, { confirm_status, confirm_time: now() });
      tables.br_purchases[known.uuid] = purchase;
      return answer({ br_purchase: known.uuid }, { br_purchases: byUuid([purchase]) });
    }),
  );
  app.post(
    '/baby_registry/confirm_received',
    withRegistry((tables, _context, { order_uuid, message }) => {
      const known = tables.br_purchase_orders[order_uuid];
      if (!known) return refuse(RC_NOT_EXIST, 'This gift is no longer there.');
      const order = changed(known, {
        order_status: OrderStatus.STATUS_OWNER_RECEIVED,
        gift_thanks_message: message,
        owner_received_time: now(),
      });
      tables.br_purchase_orders[known.uuid] = order;
      return answer({ order, reply: null }, { br_purchase_orders: byUuid([order]) });
    }),
  );

  const aliasOf = ({ br_prefs }: RegistryTables) =>
    live(br_prefs).find(({ question_id }) => question_id === PrefQuestionId.ID_BR_ALIAS)?.answer;
  app.get('/baby_registry/get_latest_br_alias_by_user_id', (context) => {
    const tables = registries.get(Number(context.req.query('target_uid')))?.tables;
    const uuid = Object.keys(tables?.baby_registries ?? {})[0] ?? '';
    return answer(null, {}, { data: { alias_info: { uuid, alias: tables ? aliasOf(tables) : '' } } });
  });
  app.get('/baby_registry/remind_user_gifter_want_to_sent_gift', () => answer());
  app.get('/baby_registry/send_verify_email', () => answer());

  app.post('/br/lurker/br_list', async (context) => {
    const { br_uuid_list } = await context.req.json();
    const br_card_list = everybodys().flatMap((tables) =>
      Object.values(tables.baby_registries)
        .filter(({ uuid }) => br_uuid_list.includes(uuid))
        .map(({ uuid, name }) => ({
          uuid,
          title: '',
          owner_name: name,
          guest_link: `https://registry.nivo.example/${aliasOf(tables)}`,
          br_item_images: live(tables.br_items).flatMap((item) => productOf(item.goods_uuid)?.goods.main_image ?? []),
          count_item_purchased: live(tables.br_purchases).length,
          count_item_added: live(tables.br_items).length,
        })),
    );
    return answer(null, {}, { br_card_list });
  });
  app.post('/br/lurker/br_purchase_list', async (context) => {
    const { br_purchase_uuids } = await context.req.json();
    const purchases = everybodys().flatMap(({ br_purchases }) => live(br_purchases));
    return answer(null, {}, { br_purchase_list: purchases.filter(({ uuid }) => br_purchase_uuids.includes(uuid)) });
  });
  app.post('/br/lurker/br_purchase_order_list', async (context) => {
    const { br_purchase_uuids: uuids } = await context.req.json();
    const wanted = <Entry extends object>(entries: Entry[], key: keyof Entry) =>
      Object.fromEntries(entries.filter((entry) => uuids.includes(entry[key])).map((entry) => [entry[key], entry]));
    const all = everybodys();
    const orders = all.flatMap(({ br_purchase_orders }) => live(br_purchase_orders));
    const purchases = all.flatMap(({ br_purchases }) => live(br_purchases));
    return answer({ orders: wanted(orders, 'br_purchase_uuid'), purchases: wanted(purchases, 'uuid') });
  });

  return app;
};
