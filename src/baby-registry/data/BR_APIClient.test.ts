/*
 * Runs the registry client against a mocked `fetch` and checks the requests it sends, what its
 * operations resolve to and how failures reach the caller. A table covers single operations; the
 * tests after it cover errors, image uploads, batched look-ups, the token, a change of account and
 * reads that overlap a change. Timers are fake, so anything that waits moves on only when a test
 * advances the clock. The mocks and the host are shared by the tests and renewed before each.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { updateCurrentUser } from '#app/slices/currentUser.ts';
import { reduxStore } from '#app/store.ts';
import { PhoneFormData } from '../../../host/platform/FormData.ts';
import { runOnPhone } from '../../../host/testing.tsx';
import { BR_APIClient } from './BR_APIClient.ts';
import { get as baseGet } from './BrBaseAPIClient.ts';

/**
 * Cut from the addresses before they are compared, so that expectations hold paths only.
 */
const BASE = 'https://osma.nivo.example/api';
const network = vi.fn<(url: string, init: RequestInit) => Promise<Response>>();
const warn = vi.fn();
/**
 * Replaced before each test, and once more by the image test, which needs an Android phone.
 */
let host = runOnPhone();

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', network);
  vi.stubGlobal('FormData', PhoneFormData);
  // Resetting drops the implementation as well as the recorded calls, so each test must set its
  // own response before it sends anything.
  network.mockReset();
  warn.mockClear();
  vi.spyOn(console, 'warn').mockImplementation(warn);
  host = runOnPhone();
  buildStore();
});

/**
 * Lists the requests as "METHOD path body", leaving out an absent body. `splice(0)` also empties
 * the record, so a second call would report only newer requests.
 */
const sent = () =>
  network.mock.calls.splice(0).map(([url, { method, body }]) => {
    return `${method} ${url.replace(BASE, '')}${body ? ` ${body}` : ''}`;
  });

/** A response with a value wherever an operation may read its result. */
const answer = {
  rc: 0,
  result: { unread_badges: { has_new_gift: true } },
  data: { alias_info: 'alias', gifter_count_info: ['gifter'], gifting_topic_infos: ['topic'], user_ids: [1] },
  timeline: ['node'],
};
/**
 * The path within `answer` that an operation should resolve to. The empty level stands for the
 * whole response, and 'nothing' is a key that `answer` lacks, so it yields undefined.
 */
type Level = '' | 'nothing' | 'result' | 'result.unread_badges' | `data.${keyof typeof answer.data}` | 'timeline';

const item = { uuid: 'i', goods_uuid: 'g' };

// Each row gives an operation, its arguments, the one request expected and the level of the
// result. Requests are written without the `/baby_registry` prefix, which the assertion adds. An
// update of the registry itself has no further path, hence the two spaces after its PUT.
test.each<[name: keyof typeof BR_APIClient, args: unknown[], request: string, level?: Level]>([
  ['getMyBabyRegistry', [], 'GET /my_registry?create_br_if_not_exist=1'],
  ['getMyBabyRegistry', [false], 'GET /my_registry?create_br_if_not_exist=0'],
  ['updateBabyRegistry', [{ name: 'A' }], 'PUT  {"baby_registry":{"name":"A"}}'],
  ['getBrConfig', ['br'], 'GET /config?br_uuid=br'],
  ['getBrOnboardingQuestions', ['br'], 'GET /onboarding_question?br_uuid=br'],
  ['updateBrPrefs', ['br', []], 'PUT /prefs {"br_uuid":"br","br_prefs":[]}'],
  ['updateBrShippingInfo', ['br', { zip: '1' }], 'PUT /shipping_info {"br_uuid":"br","br_shipping_info":{"zip":"1"}}'],
  ['sendVerifyEmail', ['a@b.example'], 'GET /send_verify_email?email=a%40b.example'],
  ['getUnreadBadges', [], 'GET /get_unread_badges', 'result.unread_badges'],
  [
    'updateUnreadBadgeTimestamp',
    ['last_visit_new_feed_tab_at'],
    'POST /save_unread_badge_timestamp {"ts_type":"last_visit_new_feed_tab_at"}',
    'nothing',
  ],
  ['asynctransferBrLink', ['br', 'l'], 'POST /async_transfer_br {"br_uuid":"br","br_link":"l"}'],
  ['getValidBrLinkRules', [], 'GET /valid_br_link_rules'],
  ['importRegistryLink', ['br', 'l'], 'POST /import_registry_link {"link":"l"}'],
  ['importRegistryLinkPageMeta', [], 'GET /import_registry_link_pagemeta'],
  ['getStaticPageMetaInfo', ['p'], 'GET /static/intro?page_type=p'],

  ['bunchCreateBrItem', ['br', [item]], 'POST /items/ {"br_items":[{"uuid":"i","goods_uuid":"g"}]}'],
  ['createBrItem', ['br', item], 'POST /item/ {"br_item":{"uuid":"i","goods_uuid":"g"}}'],
  ['getBrItem', ['br', 'a/b'], 'GET /item/a%2Fb'],
  ['updateBrItem', ['br', 'i', { goods_image: 'x' }], 'PUT /item/i {"br_item":{"goods_image":"x"}}'],
  ['deleteBrItem', ['br', 'i'], 'DELETE /item/i?force_remove=0 {}'],
  ['deleteBrItem', ['br', 'i', true], 'DELETE /item/i?force_remove=1 {}'],
  ['updateBrCategories', ['br', []], 'PUT /categories {"br_categories":[]}'],
  ['fetchQuickAdd', ['br'], 'GET /quick_add?br_uuid=br'],
  ['fetchSampleRegistry', ['br', 's'], 'GET /sample_registry?sample_type=s'],
  ['brCreateGoods', ['br', { title: 'T' }], 'POST /goods {"goods_origin":{"title":"T"}}'],
  ['brTransferGoods', ['br', 'l'], 'POST /transfer_goods {"link":"l"}'],
  ['searchBrGoods', ['cot'], 'GET /goods/search?keyword=cot&size=20'],
  ['searchGoodsAutoComplete', ['cot', 5], 'GET /goods/autocomplete?keyword=cot&size=5'],
  [
    'searchHit',
    ['cot', 'add', 'g', 3],
    'PUT /goods/search_hit {"keyword":"cot","hit_type":"add","goods_uuid":"g","index":3}',
  ],
  ['searchRecommend', [undefined, 0], 'GET /goods/recommend?tag_uuid=&offset=0'],
  [
    'logAdEvent',
    ['g', 'imp', 'quick_add', {}],
    'POST /ad_event {"goods_uuid":"g","event_type":"imp","placement":"quick_add","extra":{}}',
  ],
  ['fetchBRAdPromoInfo', [], 'GET /ad_promo'],
  ['setBRAdPromoShown', [], 'POST /ad_promo {}'],

  ['confirmReceived', ['br', 'o', ''], 'POST /confirm_received {"br_uuid":"br","order_uuid":"o","message":""}'],
  ['confirmPurchase', ['br', 'p', 1], 'POST /confirm_purchase {"br_uuid":"br","purchase_uuid":"p","confirm_status":1}'],
  [
    'remindAddPurchaseDetail',
    ['br', 'p', 'g'],
    'POST /remind_add_purchase_detail {"br_uuid":"br","purchase_uuid":"p","guest_uuid":"g"}',
  ],
  ['getAddressRequest', ['r'], 'GET /permission_request/r', 'result'],
  ['grantAddressRequest', ['r', 1], 'POST /permission_request/r/grant {"accept":1}', 'nothing'],
  ['requestShippingAddress', [{ a: 1 }], 'POST /guest/request_shipping_address {"a":1}', 'nothing'],
  ['fetchShippingInfoForGiver', ['br'], 'GET /nivo-giver/shipping-info?br_uuid=br'],
  [
    'checkBrShippingInfoExistsAndPreferShare',
    ['br'],
    'GET /nivo-giver/check-br-shipping-info-exists-and-prefer-share?br_uuid=br',
  ],
  [
    'sendReminderOwnerFillShippingInfoNotification',
    ['Ann', 'br'],
    'POST /gifting/send_reminder_fill_shipping_info_notification {"guest_name":"Ann","br_uuid":"br"}',
    'nothing',
  ],
  ['fetchTopicGiftingInfo', [5], 'GET /topic_gifting_info?topic_id=5'],
  ['fetchShareBRTopicInfo', [], 'GET /gifting/due_date_topic_info'],
  ['fetchGiftAwayInfo', [], 'GET /gifting/gift_away_info', 'result'],
  [
    'fetchGiftForwardFlowNodes',
    ['f'],
    'GET /gifting/guest_get_gift_forward_timeline_by_flow_uuid?flow_uuid=f',
    'timeline',
  ],
  ['getBrInfo', [7], 'GET /get_latest_br_alias_by_user_id?target_uid=7', 'data.alias_info'],
  ['remindUserGifterWantToSentGift', [7], 'GET /remind_user_gifter_want_to_sent_gift?target_uid=7', 'nothing'],
  ['getGifterCountInfos', [], 'GET /gifting_get_gifter_card_infos', 'data.gifter_count_info'],
  ['getGiftingTopicCard', [], 'GET /gifting_get_gifting_topic_card', 'data.gifting_topic_infos'],
  ['getUserIdsByGuestUuids', [['g']], 'POST /get_user_ids_by_guest_uuids {"guest_uuids":["g"]}', 'data.user_ids'],
  ['getPurchaseToken', ['p', 12], 'POST /generate_purchase_token {"br_purchase_uuid":"p","total_amount":12}', 'result'],

  [
    'postAeroflowFormPression',
    ['t', 'home'],
    'POST /third_party/aeroflow/impression {"token":"t","page_source":"home"}',
  ],
  ['getAeroflowPayers', [], 'GET /third_party/aeroflow/payers'],
  ['getAeroflowPreFillInfo', ['t'], 'GET /third_party/aeroflow/prefill_info?token=t'],
  ['getSimilacPreFillInfo', ['t'], 'GET /third_party/similac/prefill_info?token=t'],
  ['postAeroflowLeads', [{ a: 1 }], 'POST /third_party/aeroflow/leads {"a":1}'],
  ['postSimilacLeads', [{ a: 1 }], 'POST /third_party/similac/leads {"a":1}'],
  ['getCarSeatQuestions', [], 'GET /car_seat_questions'],
  ['bulkSaveAnwsers', [[]], 'POST /batch_save_car_seat_answers {"answers":[]}'],
  ['getRecommendCarSeats', [], 'GET /matched_car_seat_products'],
])('%s(%j)', async (name, args, request, level = '') => {
  // Builds a new response for each call, because the body of a `Response` can be read only once.
  network.mockImplementation(async () => Response.json(answer));
  const result = await (BR_APIClient[name] as (...args: unknown[]) => unknown)(...args);
  // Some operations return before their request has settled, as the unawaited reminder does.
  // Flushing timers and promises lets that work finish before the calls are counted.
  await vi.runAllTimersAsync();
  // biome-ignore lint/suspicious/noExplicitAny: any part of the response
  const expected = level.split('.').reduce((at: any, key) => (key ? at?.[key] : at), answer);
  // Replaces only the first space, the one after the method: 'GET /config?br_uuid=br' becomes 'GET
  // /baby_registry/config?br_uuid=br', and 'PUT  {…}' becomes 'PUT /baby_registry {…}'. The
  // one-element list also proves that a single request was sent.
  expect([sent(), result]).toEqual([[request.replace(' ', ' /baby_registry')], expected]);
});

// Each row gives a response, the fields expected on the error and the warnings logged. A failure
// of the connection or the status shows the user a general message and logs the detail; a refusal
// by the service shows the service's own words and logs nothing.
test.each<[string, () => Promise<Response>, object, string[]]>([
  [
    'no response',
    async () => {
      // `fetch` rejects only when no response arrives, so this case differs from the bad status
      // below, where a response exists.
      throw new TypeError('Network request failed');
    },
    { name: 'FetchError', message: 'An error occurred. Please wait a few moments and try again.' },
    ['FetchError: URL: https://osma.nivo.example/api/baby_registry/send_verify_email, ERR: Network request failed'],
  ],
  [
    'a bad status, whatever its envelope says',
    async () => Response.json({ rc: 5, err_msg: 'Secret' }, { status: 500 }),
    { name: 'FetchError', message: 'An error occurred. Please wait a few moments and try again.' },
    ['GET /baby_registry/send_verify_email: 500'],
  ],
  [
    'an unknown alias',
    async () => Response.json({ rc: 9006, err_msg: 'Taken' }),
    { name: 'Error', message: 'Taken' },
    [],
  ],
  [
    'a refusal',
    async () => Response.json({ rc: 9004, err_msg: 'Sure?' }),
    { name: 'ServerError', message: 'Sure?', json: { rc: 9004, err_msg: 'Sure?' } },
    [],
  ],
  [
    'a refusal without a word',
    async () => Response.json({ rc: 9001 }),
    { name: 'ServerError', message: 'Internal Server Error: 9001' },
    [],
  ],
  [
    'records without their times',
    async () => Response.json({ rc: 0, entities: { br_items: { i: { uuid: 'i' } } } }),
    { message: expect.stringContaining('entity: br_items, id: i.') },
    [],
  ],
])('%s fails the request once and at once', async (_name, respond, error, logged) => {
  network.mockImplementation(respond);
  // The clock is not advanced here, so a failure that waited for a retry delay would leave this
  // await hanging. If the request succeeded instead, the response would land in `failure` and not
  // match the error.
  const failure = await BR_APIClient.sendVerifyEmail('ann@mail.example').catch((thrown) => thrown);
  expect(failure).toMatchObject(error);
  expect(network).toHaveBeenCalledTimes(1);
  // `String` turns a call's argument list into text, so a call with one error compares as "name:
  // message".
  expect(warn.mock.calls.map(String)).toEqual(logged);
  // Matters most for the row whose record lacks its times: the rejected response must leave no
  // record behind.
  expect(reduxStore.getState().entities_v2.br_items).toEqual({});
});

test('an unknown person is asked to sign up', async () => {
  network.mockImplementation(async () => Response.json({ rc: 7000 }));
  await expect(BR_APIClient.getUnreadBadges()).rejects.toThrow('Signup required!');
  // Besides rejecting, the code 7000 opens the sign-up page on the host.
  expect(host.opened).toEqual(['Sign up']);
});

test('an item without an id is not requested', async () => {
  // The check in `pathWith` throws before anything is sent, and since the operation is async, the
  // caller sees a rejection.
  await expect(BR_APIClient.deleteBrItem('br', '')).rejects.toThrow();
  expect(network).not.toHaveBeenCalled();
});

test('an image travels in front of the item', async () => {
  host = runOnPhone({ phone: 'android' });
  // The picture is neither square nor the size of the target, so the 640 x 640 expected below can
  // only come from the size that the client asks for.
  host.modules.AppInfo.getImageSize = async () => ({ width: 1000, height: 750 });
  // Writes the requested size into the returned address, which makes it visible in the uploaded
  // part.
  host.modules.ImageCropper.cropImage = async (uri, { displaySize: { width, height } }) =>
    `copy of ${uri}, ${width} x ${height}`;
  network.mockImplementation(async () => Response.json(answer));
  const picture = { goods_image: 'file:///cot.jpg', goods_title: 'Cot' };
  await BR_APIClient.createBrItem('br', picture);
  const { headers, body } = network.mock.calls[0]?.[1] ?? {};
  expect(headers).toMatchObject({ 'Content-Type': 'multipart/form-data' });
  // The image part must precede the JSON. The JSON still holds the picture's original address,
  // while the uploaded part holds the cropped copy.
  expect((body as unknown as PhoneFormData).getParts()).toMatchObject([
    {
      fieldName: 'goods_image',
      uri: 'copy of file:///cot.jpg, 640 x 640',
      name: 'file:///cot.jpg',
      type: 'image/jpeg',
    },
    { fieldName: 'json_data', string: JSON.stringify({ br_item: picture }) },
  ]);
});

test('cards share their requests, and each gets its own response', async () => {
  const cards = vi.fn();
  const failed = vi.fn();
  // Leaves out the card of the first uuid in each request, to show that a missing card does not
  // shift the others or fail the batch.
  network.mockImplementation(async (_url, { body }) => {
    const { br_uuid_list } = JSON.parse(body as string);
    return Response.json({ rc: 0, br_card_list: br_uuid_list.slice(1).map((uuid: string) => ({ uuid })) });
  });
  const ask = (id: string) =>
    BR_APIClient.batchRequestRegistry({ id, onSuccess: (card) => cards(id, card?.uuid), onError: failed });
  // Asks for 60 different cards, then for the last one again: 61 look-ups in all.
  for (let at = 0; at < 60; at += 1) ask(`br-${at}`);
  ask('br-59');
  await vi.runAllTimersAsync();
  const bodies = network.mock.calls.map(([url, { body }]) => [
    url.replace(BASE, ''),
    JSON.parse(body as string).br_uuid_list.length,
  ]);
  // The 60 different uuids travel as br-0 to br-50 and br-51 to br-59. The repeated br-59 is sent
  // once, or the second request would hold 10.
  expect(bodies).toEqual([
    ['/br/lurker/br_list', 51],
    ['/br/lurker/br_list', 9],
  ]);
  // Every look-up is answered, including the repeated one and those without a card. The first uuid
  // of a request, such as br-0, gets undefined.
  expect(cards).toHaveBeenCalledTimes(61);
  expect(cards).toHaveBeenCalledWith('br-0', undefined);
  expect(cards.mock.calls.filter(([, card]) => card === 'br-59')).toHaveLength(2);

  // Without `br_card_list` the whole batch fails, and the look-up hears of it through `onError`
  // instead of a thrown error.
  network.mockImplementation(async () => Response.json({ rc: 0 }));
  ask('br-1');
  await vi.runAllTimersAsync();
  expect(failed).toHaveBeenCalledWith('Failed to load wishlist');

  const gift = vi.fn();
  // The purchase `a` has an order and a purchase record, `b` only a purchase, and `c` neither, so
  // the results are the order, the purchase and undefined, in the order asked.
  const gifts = { orders: { a: { uuid: 'order' } }, purchases: { a: { uuid: 'a' }, b: { uuid: 'b' } } };
  network.mockImplementation(async () => Response.json({ rc: 0, result: gifts }));
  for (const id of ['a', 'b', 'c']) {
    BR_APIClient.batchRequestGiftOrderStatus({ id, onSuccess: (found) => gift(found?.uuid), onError: failed });
  }
  await vi.runAllTimersAsync();
  expect(gift.mock.calls).toEqual([['order'], ['b'], [undefined]]);
});

test('the token goes to no other host, and an id cannot leave its path segment', async () => {
  network.mockImplementation(async () => Response.json(answer));
  await baseGet('https://evil.example/x');
  await baseGet('/baby_registry/config');
  // The full address of another host goes without the `Authorization` header; a path on the
  // service's own host carries it.
  expect(network.mock.calls.map(([, { headers }]) => 'Authorization' in (headers ?? {}))).toEqual([false, true]);
  // Percent-encoding leaves ".." as it is, and address parsing would then drop the segment before
  // it, so such an id has to be refused. The count below stays at the two earlier requests.
  await expect(BR_APIClient.deleteBrItem('br', '..')).rejects.toMatchObject({ name: 'FetchError' });
  expect(network).toHaveBeenCalledTimes(2);
});

test('the former user’s response does not reach the caller', async () => {
  await vi.runAllTimersAsync();
  network.mockImplementation(async () => {
    // The account changes while the request is in flight, so the response belongs to the former
    // user and must be rejected although it arrived intact.
    reduxStore.dispatch(updateCurrentUser({ id: 102 }));
    return Response.json(answer);
  });
  await expect(BR_APIClient.getBrConfig('br')).rejects.toMatchObject({ name: 'AccountChangedError' });
});

test('a response that may lack a change is dropped and requested again, but neither for ever nor without need', async () => {
  // Records without these times are refused, as the error table shows, so the fake ones need them.
  const times = { time_created: 1, time_modified: 1, time_removed: 0 };
  const answers: (() => void)[] = [];
  let gets = 0;
  // A PUT stays pending until the test calls its entry in `answers`, while a GET is answered
  // immediately. Each GET stores a record named after its number, which tells whose response
  // reached the store.
  network.mockImplementation(async (_url, { method }) => {
    if (method === 'PUT') await new Promise<void>((resolve) => answers.push(resolve));
    else gets += 1;
    return Response.json({ rc: 0, entities: method === 'GET' ? { br_items: { [`from GET ${gets}`]: times } } : {} });
  });
  const stored = () => Object.keys(reduxStore.getState().entities_v2.br_items);
  const outcome = vi.fn();

  const change = BR_APIClient.updateBabyRegistry({});
  BR_APIClient.getBrConfig('br').then(outcome);
  await vi.advanceTimersByTimeAsync(2000);
  // GET 1 was answered while the change was pending. Two seconds later its record is still not
  // stored and the caller still waits.
  expect([gets, stored(), outcome.mock.calls.length]).toEqual([1, [], 0]);
  answers.pop()?.();
  await change;
  await vi.advanceTimersByTimeAsync(0);
  // Once the change is done, the read is sent again, and only the second response is stored and
  // delivered.
  expect([gets, stored(), outcome.mock.calls.length]).toEqual([2, ['from GET 2'], 1]);

  // This change stays unanswered, to show what becomes of a read when a change does not finish.
  const hanging = BR_APIClient.updateBabyRegistry({});
  BR_APIClient.getBrConfig('br').then(outcome);
  const atOnce = vi.fn();
  // These operations use `getDespiteChanges`, so they have to resolve with the clock standing
  // still, although a change is pending.
  for (const request of [
    BR_APIClient.sendVerifyEmail('ann@mail.example'),
    BR_APIClient.fetchQuickAdd('br'),
    BR_APIClient.fetchSampleRegistry('br', 'on_the_go'),
    BR_APIClient.searchBrGoods('cot'),
    BR_APIClient.searchGoodsAutoComplete('cot'),
    BR_APIClient.getValidBrLinkRules(),
    BR_APIClient.searchRecommend('', 0),
    BR_APIClient.fetchShareBRTopicInfo(),
  ]) {
    request.then(atOnce);
  }
  await vi.advanceTimersByTimeAsync(0);
  expect(atOnce).toHaveBeenCalledTimes(8);
  await vi.advanceTimersByTimeAsync(3000);
  // The 11 GETs are the 2 from before, 1 for `getBrConfig` and 8 for the operations above.
  // `getBrConfig` has now resolved without a repeat, so waiting for a change ends within three
  // seconds.
  expect([gets, outcome.mock.calls.length]).toEqual([11, 2]);
  answers.pop()?.();
  await hanging;

  // Now every GET makes a change of its own before it is answered, so no response is ever free of
  // an overlapping change.
  network.mockImplementation(async (_url, { method }) => {
    if (method === 'GET') {
      gets += 1;
      await BR_APIClient.updateBabyRegistry({});
    }
    return Response.json({ rc: 0 });
  });
  await BR_APIClient.getBrConfig('br');
  // Three more than the 11 before: the read is repeated twice, and the third response is accepted.
  expect(gets).toBe(14);
});
