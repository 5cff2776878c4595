/*
 * Exercises the registry's thunks, selectors and events through a started phone whose backend can
 * hold, fail or switch its answers. openRegistry starts the phone, waits for the user and bundles
 * what the tests need; a test then dispatches thunks and reads back the store, the requests sent,
 * the published changes, the toasts and the logged events. Many tests are about order: a hold has
 * to be placed before the request it should catch, and a user change or a product is slipped in
 * before the release. Others replace Date.now or move a fake clock to reach time limits.
 */
import { expect, test, vi } from 'vitest';
import type { HostSettings } from '../../../host/modules/StandInHost.ts';
import { advance, fakeTimers, startPhone } from '../../../host/testing.tsx';
import type { BRItem } from './records.ts';

/** Starts a phone with a signed-in user, and returns the registry modules that pages use. */
async function openRegistry(settings: Partial<HostSettings> = {}) {
  // The settings are spread last, so a test can replace the android default as well as add an
  // account or an app.
  const phone = await startPhone({ phone: 'android', ...settings });
  // These imports wait for startPhone, because static ones would evaluate the modules before the
  // phone is set up. The HostSettings and BRItem imports at the top can be static since they are
  // types and leave nothing to run.
  const [{ reduxStore }, { registrySwitches }, { NivoToast }, ...data] = await Promise.all([
    import('#app/store.ts'),
    import('../../../backend/registry.ts'),
    import('#components/toast/NivoToast.ts'),
    import('./registryThunks.ts'),
    import('./itemThunks.ts'),
    import('./brSelectors.ts'),
    import('./entitiesV2.ts'),
    import('#native-modules/J6PubSub.ts'),
    import('./RegistryStr.ts'),
    import('./brConstants.ts'),
    import('./shareBrPromo.ts'),
    import('./BR_APIClient.ts'),
    import('./entitiesV2Slice.ts'),
  ]);
  // The names are matched to the modules by position: `data` holds the ten imports after the first
  // three, in the order of the import calls. A module added in the middle above needs its name at
  // the same place here.
  const [
    thunks,
    itemThunks,
    selectors,
    { getEntityObs },
    { J6PubSub },
    { RegistryStr },
    constants,
    promo,
    client,
    slice,
  ] = data;
  const { getState, dispatch } = reduxStore;
  // Without this wait a test could dispatch its first load before there is a current user.
  await vi.waitFor(() => expect(getState().currentUser?.id).toBeTruthy());

  // The spies have no implementation of their own, so the real toasts still run and their calls
  // are merely recorded.
  const toasts = ['normal', 'success', 'error'].map((kind) => vi.spyOn(NivoToast, kind as 'normal'));
  const changes: unknown[] = [];
  // Subscribed before the test does anything, so no change is missed. The returned `changes` is
  // this same array and keeps growing, which is why tests can compare it at any later point.
  J6PubSub.subscribe({}, 'BR_CHANGED_GENERAL', (change) => changes.push(change));
  return {
    ...phone,
    ...thunks,
    ...itemThunks,
    ...selectors,
    ...promo,
    BR_APIClient: client.BR_APIClient,
    updatePurchaseOrder: slice.updatePurchaseOrder,
    RegistryStr,
    RegistryLink: constants.RegistryLink,
    registrySwitches,
    getEntityObs,
    getState,
    dispatch,
    changes,
    subscribe: J6PubSub.subscribe,
    // Grouped by kind, not by time: the texts of normal toasts come first, then success, then
    // error.
    toasted: () => toasts.flatMap((toast) => toast.mock.calls.map(([text]) => text)),
    // A match on part of the path, query included. Hence '/my_registry' counts both kinds of load,
    // while 'create_br_if_not_exist=1' picks those that may create a registry.
    requests: (path: string) => phone.backend.requests.filter((request) => request.path.includes(path)),
    /** The titles of a category's items, in the order of its feed. */
    feedOf(name: string) {
      const category = selectors.getBrCategories(getState()).find((entry) => entry.name === name);
      const feed = getState().br.registry_feed_map[category?.uuid ?? ''];
      return feed?.map(({ br_item, goods_detail }) => {
        // The item's own title wins over the product's, so a hooded towel added as 'My towel' is
        // listed under that name. The product's title is used when the item has none.
        const title = selectors.selectBrItem(getState(), br_item)?.goods_title;
        return title ?? selectors.selectGoods(getState(), goods_detail.goods)?.title;
      });
    },
    // Looks for the product's title, unlike feedOf, so an item that was given its own title is not
    // found by it. The cast hides the undefined that an unknown title may give; callers use titles
    // that the backend's sample registry has.
    itemNamed(title: string) {
      const goods = selectors.getGoodsList(getState()).find((entry) => entry.title === title);
      return selectors.getBrItemFromGoodsUuid(getState())(goods?.uuid ?? '') as BRItem;
    },
  };
}

test('a late response that there is no registry does not take back the one created meanwhile', async () => {
  const { dispatch, getState, backend, ...page } = await openRegistry({ account: 'newcomer' });
  // With `once`, the hold catches the search and lets the creating load through. A lasting hold
  // would block that load too, and the await below would never get to release().
  const release = backend.hold('GET /baby_registry/my_registry', { once: true });
  const search = dispatch(page.findRegistry());
  await dispatch(page.fetchBabyRegistry());
  release();
  // Any non-empty id will do. The search itself was answered with no registry, so an id here shows
  // that it returned the one created in the meantime.
  expect((await search).brId).toMatch(/./);
  expect(page.selectCurrentBrInfo(getState())?.name).toBe('Nell');
});

test('loads that start together create one registry, but a reload shares no older load', async () => {
  const { dispatch, requests, ...page } = await openRegistry({ account: 'newcomer' });
  const load = () => dispatch(page.fetchBabyRegistry());
  const first = [load(), load()];
  dispatch(page.setBrDataExpired());
  await Promise.all([...first, load()]);
  // Three loads, two requests: the first pair shares one, and the load after setBrDataExpired
  // sends its own. Once the registry exists, simultaneous loads are not shared, so the next pair
  // adds two and makes four.
  expect(requests('/my_registry')).toHaveLength(2);
  await Promise.all([load(), load()]);
  expect(requests('/my_registry')).toHaveLength(4);
});

test('a product can be added while the first loads of the registry are lost', async () => {
  const { dispatch, backend, ...page } = await openRegistry({ account: 'newcomer' });
  fakeTimers();
  for (const load of [page.findRegistry, page.fetchBabyRegistry]) {
    // The release function is dropped, so this request stays unanswered for the whole test.
    backend.hold('GET /baby_registry/my_registry', { once: true });
    dispatch(load());
    // The request must be seen waiting before the loop goes on. Otherwise the next hold might be
    // placed while this load is still on its way, and it would be unclear which request each hold
    // has caught.
    await vi.waitFor(() => expect(page.requests('/my_registry').at(-1)?.status).toBe('waiting'));
  }
  const ensured = vi.fn();
  // Not awaited, because the promise may depend on the clock that the next line moves; awaiting it
  // here would block the test. The second call is made after the ten seconds, so both an early and
  // a late caller are covered.
  dispatch(page.ensureRegistry()).then(ensured);
  await advance(10_000);
  dispatch(page.ensureRegistry()).then(ensured);
  await vi.waitFor(() => expect(ensured.mock.calls).toEqual([[true], [true]]));
});

test('a lost load creates no registry for the next user', async () => {
  const { dispatch, getState, backend, host, ...page } = await openRegistry();
  fakeTimers();
  backend.hold('GET /baby_registry/my_registry', { once: true });
  for (const load of [page.fetchBabyRegistry(), page.fetchBabyRegistry()]) dispatch(load);
  host.signIn('newcomer');
  await vi.waitFor(() => expect(getState().currentUser?.first_name).toBe('Nell'));
  // No load is dispatched for the new user here; her search follows from the sign-in. Seeing it
  // before the clock moves keeps it apart from the second look that the lost load takes after ten
  // seconds.
  await vi.waitFor(() => expect(page.requests('create_br_if_not_exist=0')).toHaveLength(1));
  await advance(10_000);
  // One search for her own registry, and the second look of the lost load.
  await vi.waitFor(() => expect(page.requests('create_br_if_not_exist=0')).toHaveLength(2));
  // This one request is the held one, which both loads of the first user share. A second would
  // mean that the lost load was repeated with the right to create, now on behalf of the newcomer.
  expect(page.requests('create_br_if_not_exist=1')).toHaveLength(1);
});

test('a first load that comes after another one takes back no product added since, and is not repeated', async () => {
  const { dispatch, backend, ...page } = await openRegistry();
  const release = backend.hold('GET /baby_registry/my_registry', { once: true });
  const late = dispatch(page.fetchBabyRegistry());
  // Makes sure that the hold has caught the load, so that the search on the next line is answered
  // at once.
  await vi.waitFor(() => expect(page.requests('/my_registry')).toHaveLength(1));
  await dispatch(page.findRegistry());
  await dispatch(page.createBrItem({ goods_title: 'My towel', goods_uuid: 'goods-hooded-towel' }));
  release();
  expect(await late).toMatchObject({ baby_registry: page.getBrUuid(page.getState()) });
  expect(page.feedOf('Bath')).toContain('My towel');
  // The held load and the search. Although a product was added while the load was waiting, its
  // late answer leads to no third request.
  expect(page.requests('/my_registry')).toHaveLength(2);
});

test('a reload takes back none of the products that are added while it is repeated', async () => {
  const { dispatch, backend, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  const hold = () => backend.hold('GET /baby_registry/my_registry', { once: true });
  let release = hold();
  const reload = dispatch(page.fetchBabyRegistry());
  const titles = ['A', 'B', 'C'];
  for (const [added, goods_title] of titles.entries()) {
    // Request 1 was the first load and request 2 is the reload, so round 0 waits for two. Each
    // answer that an added product has overtaken makes the reload ask again: round 1 waits for
    // three requests and round 2 for four.
    await vi.waitFor(() => expect(page.requests('/my_registry')).toHaveLength(2 + added));
    await dispatch(page.createBrItem({ goods_title, goods_uuid: 'goods-hooded-towel' }));
    const respond = release;
    // The next hold is placed before the current answer goes out, so the repeated request cannot
    // slip past it. `respond` keeps the old release function, since `release` is overwritten here.
    // The hold of the last round is never released, so the reload has to settle without the answer
    // to any request that it catches.
    release = hold();
    respond();
  }
  await reload;
  expect(page.feedOf('Bath')).toEqual(expect.arrayContaining(titles));
});

test('a reload shows what is new although one of the products added meanwhile takes long', async () => {
  const { dispatch, backend, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  fakeTimers();
  const holdOnce = (endpoint: string) => backend.hold(endpoint, { once: true });
  const respond = holdOnce('GET /baby_registry/my_registry');
  const reload = dispatch(page.fetchBabyRegistry());
  await vi.waitFor(() => expect(page.requests('/my_registry')).toHaveLength(2));
  const confirmOne = holdOnce('POST /baby_registry/item/');
  // The second add gets a hold whose release function is dropped, so it is never confirmed. The
  // reload may therefore not wait for all pending adds to finish.
  holdOnce('POST /baby_registry/item/');
  for (const goods_title of ['A', 'B']) dispatch(page.createBrItem({ goods_title, goods_uuid: 'goods-hooded-towel' }));
  await vi.waitFor(() => expect(page.requests('/item/')).toHaveLength(2));
  // This switch is the news that the reload has to bring: the type in the store can become
  // 'wishlist' only if the backend's data is taken over despite the add that is still pending.
  page.registrySwitches.wishlist(backend.community);
  respond();
  await advance(1000);
  confirmOne();
  // One second before the confirmation and two after it. Nothing moves the clock later, so any
  // timer that the reload depends on has to run out within these three seconds.
  await advance(2000);
  await reload;
  expect(page.getState().br.type).toBe('wishlist');
});

test('a reload that a change has overtaken is not repeated for the next user', async () => {
  const { dispatch, getState, backend, host, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  const confirm = backend.hold('POST /baby_registry/item/');
  const adding = dispatch(page.createBrItem({ goods_title: 'A', goods_uuid: 'goods-hooded-towel' }));
  const reload = dispatch(page.fetchBabyRegistry());
  // The reload's answer has arrived while the add is still unconfirmed, so the reload is overtaken
  // by a change. The user has to switch in exactly this gap.
  await vi.waitFor(() => expect(page.requests('create_br_if_not_exist=1').at(-1)?.status).toBe(200));
  host.signIn('newcomer');
  await vi.waitFor(() => expect(getState().currentUser?.first_name).toBe('Nell'));
  confirm();
  await Promise.all([adding, reload]);
  // The first load and the reload. A third request would be the repeat, sent after the newcomer
  // had signed in.
  expect(page.requests('create_br_if_not_exist=1')).toHaveLength(2);
});

test('an item that the host has added outlasts an older response without it', async () => {
  const { dispatch, backend, host, ...page } = await openRegistry();
  const release = backend.hold('GET /baby_registry/my_registry', { once: true });
  const load = dispatch(page.fetchBabyRegistry());
  await vi.waitFor(() => expect(page.requests('/my_registry')).toHaveLength(1));
  // Sent straight to the backend, past the app's thunks, so the store knows nothing of the item
  // until the host publishes BR_ITEM_ADDED.
  await backend.fetch('https://osma.nivo.example/api/baby_registry/item/', {
    method: 'POST',
    headers: { Authorization: 'token-of-101' },
    body: JSON.stringify({ br_item: { goods_uuid: 'goods-hooded-towel', goods_title: 'My towel' } }),
  });
  host.publish('BR_ITEM_ADDED');
  // The first load is still held here, so the item must have come with another request that the
  // event set off. Releasing the older answer only afterwards tests that it does not overwrite the
  // newer state.
  await vi.waitFor(() => expect(page.feedOf('Bath')).toContain('My towel'));
  release();
  await load;
  expect(page.feedOf('Bath')).toContain('My towel');
});

test('the registry is kept until it is stale', async () => {
  const { dispatch, getState, requests, ...page } = await openRegistry();
  const state = await dispatch(page.getCurrentBabyRegistryCacheFirst());
  expect(state).toMatchObject({ expired: false, type: 'registry', question_list: { length: 3 } });
  expect(page.feedOf('Nursery')).toEqual(['Cellular cotton blanket', 'Moonrise night light', 'Linden convertible cot']);

  await dispatch(page.getCurrentBabyRegistryCacheFirst());
  expect(requests('/my_registry')).toHaveLength(1);
  // Passing true loads although the data is fresh, which makes two requests. Expired data makes
  // the plain call load as well, which makes three.
  await dispatch(page.getCurrentBabyRegistryCacheFirst(true));
  dispatch(page.setBrDataExpired());
  await dispatch(page.getCurrentBabyRegistryCacheFirst());
  expect(requests('/my_registry')).toHaveLength(3);
  expect(getState().br.expired).toBe(false);
});

test('the wording follows the registry, its link the app', async () => {
  const { dispatch, RegistryStr, RegistryLink, ...page } = await openRegistry();
  // Copied before the first load, so the later comparison shows that the link stays the same.
  // RegistryStr is read anew each time instead, because its words change from 'wishlist' to 'Baby
  // Registry' once the registry is loaded.
  const { BR_URL_PREFIX } = RegistryLink;
  expect([RegistryStr.registry, BR_URL_PREFIX]).toEqual(['wishlist', 'https://wishlist.nivo.example/']);
  await dispatch(page.fetchBabyRegistry());
  expect([RegistryStr.BabyRegistry, RegistryLink.BR_URL_PREFIX]).toEqual(['Baby Registry', BR_URL_PREFIX]);
  const brinet = await openRegistry({ app: 'brinet' });
  expect([brinet.RegistryStr.REGISTRY, brinet.RegistryLink.BR_URL_DOMAIN]).toEqual([
    'REGISTRY',
    'registry.nivo.example',
  ]);
});

test('a user without a registry gets one only where it may be made', async () => {
  const { dispatch, getState, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  page.registrySwitches.none(page.backend.community);
  expect(await dispatch(page.fetchBabyRegistry(false))).toBeUndefined();
  expect(getState().br).toMatchObject({ brId: '', type: 'registry', registry_feed_map: {} });
  expect([page.getGoodsList(getState()), page.selectCurrentBabyRegistry(getState())]).toEqual([[], null]);

  // Without a registry both thunks resolve to null instead of rejecting, and the preferences send
  // no request. The removal is still logged, with an empty br_uuid.
  expect(await dispatch(page.updateBrPrefs([]))).toBeNull();
  expect(await dispatch(page.removeBrItem('gone'))).toBeNull();
  expect(page.eventsNamed('nivo_registry_product_removed')).toMatchObject([{ br_uuid: '', tgt_uuid: 'gone' }]);
  expect(page.requests('/prefs')).toEqual([]);

  await dispatch(page.fetchBabyRegistry());
  expect(page.selectCurrentBrInfo(getState())).toMatchObject({ type: 'registry' });
});

test('an added item comes first in its category, and is marked new, counted, toasted and logged', async () => {
  const { dispatch, getState, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  const added: unknown[] = [];
  page.subscribe({}, 'BR_ITEM_ADDED_IN_RN', (item) => added.push(item));
  const own = { goods_uuid: 'goods-hooded-towel', goods_title: 'My towel', item_type: 0 };

  // 'search' is the page that the add came from and ends up as page_source in the logged event.
  // The item's own `source` is a different thing and becomes 'normal', since none was given.
  const created = await dispatch(page.createBrItem(own, 'search'));
  const { uuid, category_uuid, br_uuid } = (created as { br_item: BRItem }).br_item;
  expect(page.feedOf('Bath')?.[0]).toBe('My towel');
  expect(page.selectBrItem(getState(), uuid)).toMatchObject({ isNew: true, source: 'normal' });
  expect(getState().shareBrPromo.countAddBrItemAction).toBe(1);
  // An add publishes an empty change, whereas an edit or a removal names the item and a type.
  expect(page.changes).toEqual([{}]);
  expect(added).toEqual([{ brItem: { ...own, source: 'normal', br_uuid }, goodsUuid: 'goods-hooded-towel' }]);
  expect(page.toasted()).toEqual(['1 product has been added to your registry list!']);
  expect(page.eventsNamed('nivo_registry_product_added')).toEqual([
    {
      br_uuid,
      page_source: 'search',
      tgt_uuid: uuid,
      category: category_uuid,
      target_type: 0,
      number_value: 1,
      rn_version: '4.61.4',
    },
  ]);

  dispatch(page.unsetBrItemIsNewProperty(uuid));
  // An unknown uuid must be ignored: the check below would find an entry if the flag were written
  // for it.
  dispatch(page.unsetBrItemIsNewProperty('gone'));
  expect(page.selectBrItem(getState(), uuid)?.isNew).toBe(false);
  expect(page.selectBrItem(getState(), 'gone')).toBeNull();

  await dispatch(page.fetchBabyRegistry());
  expect(page.feedOf('Bath')?.[0]).toBe('My towel');
});

test('several items count as one add and keep their order', async () => {
  const { dispatch, getState, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  // Three items of the same product: they are told apart by their own titles and are not merged
  // into one.
  const items = ['A', 'B', 'C'].map((goods_title) => ({ goods_title, goods_uuid: 'goods-soft-brush-and-comb' }));
  const onAdded = vi.fn();
  const result = await dispatch(page.bunchCreateBrItems(items, 'quick', 'Done', onAdded));
  const uuids = result?.br_item_feed_list?.map(({ br_item }) => br_item);
  expect(page.feedOf('Bath')?.slice(0, 3)).toEqual(['A', 'B', 'C']);
  // The callback gets the uuids, then the text, then the page source, so the last two are swapped
  // compared with the call above.
  expect(onAdded.mock.calls).toEqual([[uuids, 'Done', 'quick']]);
  // The counter goes up per add action and not per item, so three items make 1 here, while the
  // event reports them as number_value 3.
  expect(getState().shareBrPromo.countAddBrItemAction).toBe(1);
  const [event] = page.eventsNamed('nivo_registry_product_added');
  expect(event).toEqual({ br_uuid: getState().br.brId, page_source: 'quick', number_value: 3, rn_version: '4.61.4' });
});

test('sharing is suggested at every third item, once a day, until the user has posted', async () => {
  const { dispatch, getState, ...page } = await openRegistry();
  const suggested = () => page.canShowShareBrPromoDialog(getState());
  expect(suggested()).toBe(false);
  await dispatch(page.fetchBabyRegistry());
  // No item has been added yet, and a count of 0 passes as a multiple of three. After one add the
  // dialog is off, but canShowShareBrPromo stays true, as it does not depend on that count.
  expect(suggested()).toBe(true);
  await dispatch(page.createBrItem({ goods_uuid: '' }));
  expect([suggested(), page.canShowShareBrPromo(getState())]).toEqual([false, true]);

  dispatch(page.updateShareBrPromoCount({ countAddBrItemAction: 3 }));
  const now = vi.spyOn(Date, 'now').mockReturnValue(100_000_000);
  // 100,000,000 − 13,600,000 is 86,400,000 ms, exactly one day, which is not enough yet. One
  // millisecond more brings the suggestion back.
  dispatch(page.updateShareBrPromoTs({ lastShownTs: 13_600_000 }));
  expect(suggested()).toBe(false);
  now.mockReturnValue(100_000_001);
  expect(suggested()).toBe(true);
  now.mockRestore();
  dispatch(page.updateShareBrPromoHas({ hasSharedBrStory: true }));
  expect(suggested()).toBe(false);
});

test('an edit sends the item when something changed, and moves it', async () => {
  const { dispatch, getState, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  const blanket = page.itemNamed('Cellular cotton blanket');
  const travel = page.getCategoryFromInternalId(getState())('travel')?.uuid as string;

  // An unchanged item resolves to false and sends nothing, so a caller can tell it from a saved
  // edit.
  expect(await dispatch(page.updateBrItem(blanket.uuid, blanket))).toBe(false);
  expect(page.requests('/item/')).toEqual([]);

  const notes: (string | undefined)[] = [];
  page.getEntityObs('BRItem', blanket.uuid).subscribe((item) => notes.push(item?.note));
  const edited = { ...blanket, category_uuid: travel, note: 'The blue one', goods_image: undefined };
  await dispatch(page.updateBrItem(blanket.uuid, edited));
  // The quantity was not edited and is sent all the same: the request carries the item, not just
  // the fields that differ.
  expect(JSON.parse(page.requests('/item/')[0]?.sent ?? '').br_item).toMatchObject({
    note: 'The blue one',
    quantity: 1,
  });
  expect([page.feedOf('Travel')?.[0], page.feedOf('Nursery')]).toEqual([
    'Cellular cotton blanket',
    ['Moonrise night light', 'Linden convertible cot'],
  ]);
  expect(page.toasted()).toEqual(['Saved']);
  // The observer reports the current item on subscribing, here without a note, and then once for
  // the edit. Moving the item between the feeds causes no further report.
  expect(notes).toEqual([undefined, 'The blue one']);

  const before = page.selectBrItem(getState(), blanket.uuid)?.must_have;
  await dispatch(page.toggleMustHave(blanket.uuid));
  expect(page.selectBrItem(getState(), blanket.uuid)?.must_have).toBe(before ? 0 : 1);
  expect(page.changes).toEqual([
    { br_item: blanket.uuid, type: 'update' },
    { br_item: blanket.uuid, type: 'update' },
  ]);
});

test('an item that somebody bought is removed only after confirmation', async () => {
  const { dispatch, getState, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  const { uuid } = page.itemNamed('Linden convertible cot');
  // The catch turns the rejection into a value to inspect. Had the removal gone through, its
  // result would fail the check on the next line.
  const refusal = await dispatch(page.removeBrItem(uuid)).catch((error) => error);
  expect(refusal).toMatchObject({ name: 'ServerError', json: { rc: 9004 } });
  expect([page.changes, page.itemNamed('Linden convertible cot').uuid]).toEqual([[], uuid]);

  await dispatch(page.removeBrItem(uuid, true));
  // The removed item is gone from the list of items, but its entity stays in the store with
  // time_removed set, so a page that still holds the uuid can read it.
  expect(page.getBrItemWithUuid(getState())(uuid)).toBeUndefined();
  expect(page.selectBrItem(getState(), uuid)?.time_removed).toBeGreaterThan(0);
  expect(page.feedOf('Nursery')).not.toContain('Linden convertible cot');
  expect(page.changes).toEqual([{ br_item: uuid, type: 'delete' }]);
});

test('a gift that the user confirms or thanks for shows at once, and stays', async () => {
  const { dispatch, getState, BR_APIClient, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  const { brId } = getState().br;
  const seen: string[] = [];
  page.getEntityObs('BabyRegistry', brId, ['brItems.purchases', 'purchaseOrders']).subscribe((registry) => {
    const bought = registry?.brItems.filter(({ purchasedQuantity }) => purchasedQuantity > 0).length;
    // Orders without a message add nothing, and an empty list prints as an empty text. Hence '2 '
    // stands for two bought items and no thanks.
    const thanks = registry?.purchaseOrders.flatMap(({ gift_thanks_message }) => gift_thanks_message ?? []);
    seen.push(`${bought} ${thanks}`);
  });

  const undecided = page.getPurchases(getState()).find(({ confirm_status }) => confirm_status === 0);
  await BR_APIClient.confirmPurchase(brId, undecided?.uuid ?? '', 1);
  const onItsWay = page.getPurchaseOrders(getState()).find(({ order_status }) => order_status === 2);
  const { result } = await BR_APIClient.confirmReceived(brId, onItsWay?.uuid ?? '', 'Thank you!');
  // The order from the answer is put into the store by hand here, while confirmPurchase above
  // needed no such step for the count to go from 2 to 3.
  dispatch(page.updatePurchaseOrder(result.order));
  await dispatch(page.fetchBabyRegistry());
  // Exactly three reports: the start, the confirmation and the thanks. The reload before this line
  // brings equal data and must not cause a fourth.
  expect(seen).toEqual(['2 ', '3 ', '3 Thank you!']);
});

test('the items of deleted categories move in front of the general ones', async () => {
  const { dispatch, getState, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  await dispatch(page.createBrItem({ goods_title: 'Old', goods_uuid: '' }));
  const [bath, travel] = [page.feedOf('Bath'), page.feedOf('Travel')] as [string[], string[]];
  const categories = page.getBrCategories(getState());
  const uuidOf = (name: string) => categories.find((category) => category.name === name)?.uuid as string;
  // Travel is named first on purpose: the expected General feed has the Bath items before those of
  // Travel, so the order of this list does not decide how the items are moved.
  const deleted = [uuidOf('Travel'), uuidOf('Bath')];
  // Any time other than 0 marks a category as removed; the 9 has no further meaning.
  const edited = categories.map((category) => ({ ...category, time_removed: deleted.includes(category.uuid) ? 9 : 0 }));
  await dispatch(page.updateBrCategories(edited, deleted));

  expect(page.feedOf('General')).toEqual([...bath, ...travel, 'Old']);
  expect(page.getBrCategories(getState()).map(({ name }) => name)).toEqual(['Nursery', 'Feeding', 'General']);
  await dispatch(page.fetchBabyRegistry());
  // Both sides are sorted, because after a reload just the set of items is compared and not their
  // order.
  expect(page.feedOf('General')?.toSorted()).toEqual([...bath, ...travel, 'Old'].toSorted());
});

test('settings show in the checklist, which knows fewer steps for a wishlist', async () => {
  const { dispatch, getState, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  const steps = () => page.getSettingListData(getState()).map(({ key, completed }) => `${key} ${completed}`);
  expect(steps()).toEqual([
    'update_email false',
    'verify_registry_details false',
    'shipping_info false',
    'product_preferences false',
    'shower_date false',
    'add_br_items false',
  ]);

  const br_uuid = getState().br.brId;
  const questions = await dispatch(page.fetchBrOnboardingQuestions());
  const answers = questions?.map(({ question_id }) => ({ question_id, br_uuid, answer: 'yes' })) as never[];
  await dispatch(page.updateBrPrefs([...answers, { br_uuid, question_id: 'email_verified', answer: '' }]));
  await dispatch(page.updateBrShippingInfo({ full_name: 'Maya', zip: '10001' }));
  page.registrySwitches.wishlist(page.backend.community);
  await dispatch(page.fetchBabyRegistry());
  // Four steps instead of six: shower_date and add_br_items do not apply to a wishlist. `steps`
  // reads the state on each call, so it reflects the reload.
  expect(steps()).toEqual([
    'update_email true',
    'verify_registry_details false',
    'shipping_info true',
    'product_preferences true',
  ]);
  expect(page.getSettingListData(getState())[1]?.title).toBe('Check wishlist details & privacy');
  // A refused answer rejects with the service's message, unlike the missing registry above, which
  // gives null.
  await expect(
    dispatch(page.updateBrPrefs([{ br_uuid, question_id: 'br_alias', answer: 'ines-102' }])),
  ).rejects.toThrow('This URL is taken.');
});

test('unread badges are requested every ten minutes, and after each visit', async () => {
  const { dispatch, ...page } = await openRegistry();
  const now = vi.spyOn(Date, 'now');
  const at = async (second: number) => {
    // The 999 ms guard the rounding. From 1000 to 1600 is exactly 600 seconds and asks nothing,
    // but a stamp cut to whole seconds and compared with 1600.999 would already be over the limit.
    // At 1601 the second request is due.
    now.mockReturnValue(second * 1000 + 999);
    await dispatch(page.refreshUnreadBadgeIfNeed());
    return page.requests('/get_unread_badges').length;
  };
  expect([await at(1000), await at(1600), await at(1601)]).toEqual([1, 1, 2]);
  now.mockRestore();

  const badges: unknown[] = [];
  page.subscribe({}, 'BR_UNREAD_BADGE_CHANGED', (changed) => badges.push(changed));
  await dispatch(page.updateUnreadBadgeTimestamp('last_visit_gift_received_page_at'));
  // The visit clears the gift badge alone; the one for the feed stays on.
  expect(badges).toEqual([{ has_new_gift: false, has_new_new_feed: true }]);
});

test("found and suggested products come with their stores' offers", async () => {
  const { dispatch, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  const [cot] = (await page.searchGoods('cot')()) ?? [];
  // The empty object matches any offer, but the array must have the same length, so this asks for
  // exactly two offers and checks the price of the first.
  expect(cot).toMatchObject({ title: 'Linden convertible cot', goods_items: [{ price: 249_000_000 }, {}] });
  const { br_category_feed_list } = await dispatch(page.getQuickAdd());
  expect(br_category_feed_list[0].goods_detail_list[0]).toMatchObject({ goods: cot && { uuid: cot.uuid } });
  const made = await dispatch(page.createGoods({ title: 'Mobile', link: 'https://shop.example/mobile' }));
  expect(made).toMatchObject({ goods: { title: 'Mobile' }, goods_items: [{ link: 'https://shop.example/mobile' }] });
});

test("one user's response does not reach the next user", async () => {
  const { dispatch, getState, host, backend, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  const seen: (string | undefined)[] = [];
  const maya = getState().br.brId;
  page.getEntityObs('BabyRegistry', maya).subscribe((registry) => seen.push(registry?.name));

  const releaseAdd = backend.hold('POST /baby_registry/item/');
  const releaseFetch = backend.hold('GET /baby_registry/my_registry');
  const releasePrefs = backend.hold('PUT /baby_registry/prefs');
  // The preferences fail as well as being late. The error belongs to the previous user, so it must
  // end as null like the two successful answers, and not as a rejection.
  backend.fault('PUT /baby_registry/prefs', { status: 500 });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const late = [
    dispatch(page.createBrItem({ goods_title: 'Late', goods_uuid: '' })),
    dispatch(page.fetchBabyRegistry()),
    dispatch(page.updateBrPrefs([])),
  ];
  host.signIn('other');
  await vi.waitFor(() => expect(getState().currentUser?.id).toBe(102));
  for (const answer of [releaseAdd, releaseFetch, releasePrefs]) answer();

  expect(await Promise.all(late)).toEqual([null, null, null]);
  expect([page.changes, page.toasted(), page.eventsNamed('nivo_registry_product_added')]).toEqual([[], [], []]);
  await dispatch(page.fetchBabyRegistry(false));
  expect(page.selectCurrentBrInfo(getState())?.name).toBe('Ines');
  expect(Object.keys(getState().entities_v2.baby_registries)).toEqual([getState().br.brId]);
  // The observer of the first user's registry hears once that it is gone and never receives the
  // next user's registry in its place.
  expect(seen).toEqual(['Maya', undefined]);
});

test('lists that the service leaves null are empty ones', async () => {
  const { dispatch, getState, ...page } = await openRegistry();
  await dispatch(page.fetchBabyRegistry());
  const result = { question_list: null, br_item_feed_list: null };
  // Builds a new Response for each call, because a body can be read only once and a shared one
  // would fail at the second request.
  const network = vi.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json({ rc: 0, result }));
  expect(await dispatch(page.fetchBrOnboardingQuestions())).toEqual([]);
  expect(getState().br.question_list).toEqual([]);
  const onAdded = vi.fn();
  await dispatch(page.bunchCreateBrItems([{ goods_title: 'A' }], 'quick', 'Done', onAdded));
  expect(onAdded.mock.calls).toEqual([[[], 'Done', 'quick']]);

  const status = await import('./partnerStoreStatus.ts');
  // This status is read from `data`, not from `result` as above, so the null has to be placed
  // there.
  network.mockImplementation(async () => Response.json({ rc: 0, data: null }));
  await dispatch(status.fetchUserCreatedBabyRegistryStatusIfNeed());
  expect(getState().productRecommendation.userCreatedBabyRegistryStatus).toEqual({});
  network.mockRestore();
});
