/*
 * Drives the entity streams and their reducer through a real Redux store. The tests dispatch
 * batches of records, collect what the streams emit, and mostly check how often they emit and
 * which objects keep their identity, since needless emissions mean needless renders. The last test
 * puts the streams under a rendered page. Views and the table reference live in the stream module
 * and outlast a single test, so each new store has to be connected before it is used.
 */
import { act, render, screen } from '@testing-library/react';
import { createRef, type Ref, useImperativeHandle } from 'react';
import { Text } from 'react-native';
import { connect, Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { babyRegistryReducer, setBRId } from './babyRegistrySlice.ts';
import { connectObs } from './connectObs.tsx';
import { getEntitiesObs, getEntityObs, setReduxStore } from './entitiesV2.ts';
import {
  batchAddEntities,
  clearBrEntities,
  deleteEntities,
  entitiesV2Reducer,
  updateEntity,
} from './entitiesV2Slice.ts';
import type { Entities } from './records.ts';
import type { BabyRegistryEntity, BRItemEntity } from './registryEntities.ts';

const makeStore = () =>
  legacy_createStore(combineReducers({ br: babyRegistryReducer, entities_v2: entitiesV2Reducer }));
let store: ReturnType<typeof makeStore>;
// Without the second call the streams would go on reading the previous test's tables.
beforeEach(() => {
  store = makeStore();
  setReduxStore(store, 'entities_v2');
});

/** Records by their uuid, live unless said otherwise. */
const table = (...records: { uuid: string }[]) =>
  Object.fromEntries(
    records.map((record) => [record.uuid, { time_created: 1, time_modified: 1, time_removed: 0, ...record }]),
  );
/**
 * The cast lets tests pass partial or deliberately wrong records.
 */
const add = (entities: { [Key in keyof Entities]?: object }) => store.dispatch(batchAddEntities(entities as never));
const tables = () => store.getState().entities_v2;

/** Collects what a stream emits from now on. */
function heard<Value>(stream: { subscribe(next: (value: Value) => void): unknown }): Value[] {
  const values: Value[] = [];
  stream.subscribe((value) => values.push(value));
  return values;
}

/**
 * One piece is wanted by default, in registry "br"; `fields` overrides any of it.
 */
const item = (uuid: string, fields: object = {}) => ({ uuid, br_uuid: 'br', goods_uuid: '', quantity: 1, ...fields });

test('one change in a registry of 500 items rebuilds only the entities that load it', () => {
  const uuids = Array.from({ length: 500 }, (_, at) => `item-${at}`);
  add({
    baby_registries: table({ uuid: 'br' }, { uuid: 'other' }),
    br_items: table(...uuids.map((uuid) => item(uuid))),
    br_prefs: table({ uuid: 'pref', br_uuid: 'br' } as never),
  });
  // The four kinds of observer differ in what they load: the items, only the preferences, another
  // registry, and each item by itself. Only those that reach the changed item may emit again.
  const registry = heard(getEntityObs('BabyRegistry', 'br', ['brItems.stillNeedQuantity']));
  const withoutItems = heard(getEntityObs('BabyRegistry', 'br', ['prefs']));
  const otherRegistry = heard(getEntityObs('BabyRegistry', 'other', ['brItems']));
  const items = uuids.map((uuid) => heard(getEntityObs('BRItem', uuid)));

  // The newer `time_modified` is what makes this a change; a new quantity with the old times would
  // be ignored.
  add({ br_items: table(item('item-7', { quantity: 3, time_modified: 2 })) });

  expect(registry).toHaveLength(2);
  // Compares the two lists by identity, position by position: the 499 other items must be the very
  // same objects.
  const [before, after] = registry.map((entity) => entity?.brItems ?? []);
  expect(after?.filter((entity, at) => entity !== before?.[at]).map(({ uuid }) => uuid)).toEqual(['item-7']);
  expect(after?.[7]?.stillNeedQuantity).toBe(3);
  expect(withoutItems).toHaveLength(1);
  expect(otherRegistry).toHaveLength(1);
  // Lists the positions of the item streams that emitted more than once.
  expect(items.flatMap((values, at) => (values.length > 1 ? [at] : []))).toEqual([7]);

  // A purchase changes only the item that was bought, and a response with many changes emits once.
  add({ br_purchases: table({ uuid: 'p', br_item_uuid: 'item-3', confirm_status: 1, quantity: 1 } as never) });
  expect(registry).toHaveLength(3);
  // One piece wanted minus one confirmed purchase leaves 0.
  expect(registry[2]?.brItems[3]?.stillNeedQuantity).toBe(0);
  add({ br_items: table(...uuids.map((uuid) => item(uuid, { time_modified: 3 }))) });
  // All 500 items changed, but in one dispatch, so the fourth emission is the only new one.
  expect(registry).toHaveLength(4);
});

test('an observer is notified when a record is added, modified or removed', () => {
  const direct = heard(getEntityObs('BRCategory', 'c'));
  const registry = heard(getEntityObs('BabyRegistry', 'br', ['categories']));
  // A missing record is reported as null at once, so an observer need not wait for it to arrive.
  expect(direct).toEqual([null]);

  add({ baby_registries: table({ uuid: 'br' }), br_categories: table({ uuid: 'c', br_uuid: 'br' } as never) });
  expect(registry.at(-1)?.categories).toHaveLength(1);

  // Neither this update nor the next batch changes a time column, so both streams stay at two
  // emissions although the stored name differs.
  store.dispatch(updateEntity({ key: 'br_categories', id: 'c', entity: { name: 'Unseen' } }));
  add({ br_categories: table({ uuid: 'c', br_uuid: 'br', name: 'Same times' } as never) });
  expect([direct.length, registry.length]).toEqual([2, 2]);

  // Removal marks the record and keeps it in the table. The registry's list drops it, while its
  // direct observer receives the entity with its removal time. The unknown id must do no harm.
  store.dispatch(deleteEntities({ key: 'br_categories', ids: ['c', 'unknown'] }));
  expect(registry.at(-1)?.categories).toEqual([]);
  expect(direct.at(-1)?.time_removed).toBeGreaterThan(0);

  store.dispatch(clearBrEntities());
  // Clearing takes the records out of the tables, so this time even the direct observer gets null.
  expect([direct.at(-1), registry.at(-1)]).toEqual([null, null]);

  // An entity that had no observer meanwhile counts as new.
  add({
    baby_registries: table({ uuid: 'br' }),
    br_categories: table({ uuid: 'c', br_uuid: 'br', name: 'Back' } as never),
  });
  expect(registry.at(-1)?.categories[0]?.name).toBe('Back');
});

test('patch paths say which relations are loaded', () => {
  add({
    baby_registries: table({ uuid: 'br' }),
    br_items: table(item('i', { goods_uuid: 'g' })),
    goods_list: table({ uuid: 'g', title: 'Cot', main_image: 'cot.png' } as never),
  });
  // The first value arrives during `subscribe`, so it can be read straight away.
  const loaded = (paths: string[]) => heard(getEntityObs('BabyRegistry', 'br', paths))[0] as BabyRegistryEntity;
  // A relation's property is set only when the relation was loaded, so `in` tells loaded from not
  // loaded, even for an empty list.
  const names = (entity: object) =>
    ['brItems', 'categories', 'goods', 'prefs', 'purchases'].filter((name) => name in entity);

  // `questionIdToPref` is computed, and asking for it brings in the `prefs` that it needs.
  expect(names(loaded(['questionIdToPref', 'purchases', 'brItems']))).toEqual(['brItems', 'prefs', 'purchases']);
  expect(names(loaded(['name', '']))).toEqual([]);
  const braced = loaded(['brItems.{stillNeedQuantity,safeGoodsImage}', 'shipInfos']).brItems[0] as BRItemEntity;
  // The title was not requested, but it works because the image already loads the product.
  expect([braced.stillNeedQuantity, braced.safeGoodsImage, braced.safeGoodsTitle]).toEqual([1, 'cot.png', 'Cot']);
  // Two separate paths for one relation do not add up. Paths are sorted first, so
  // "brItems.purchases" comes last and wins whatever the order here; braces are the way to load
  // both.
  const separate = loaded(['brItems.purchases', 'brItems.goods']).brItems[0] as BRItemEntity;
  expect(names(separate)).toEqual(['purchases']);
  // Relations may lead back to the start, since each step loads only what the rest of the path
  // names.
  expect(loaded(['brItems.goods.brItems.br']).brItems[0]?.goods?.brItems[0]?.br?.uuid).toBe('br');

  // Order and duplicates do not matter: both calls lead to one view and so to one shared stream.
  expect(getEntityObs('BabyRegistry', 'br', ['prefs', 'brItems'])).toBe(
    getEntityObs('BabyRegistry', 'br', ['brItems', 'prefs', 'prefs']),
  );
  // `combineLatest` of no streams would complete without a value, so the empty list is a case of
  // its own.
  expect(heard(getEntitiesObs('BRItem', []))).toEqual([[]]);
  expect(heard(getEntitiesObs('BRItem', ['gone', 'i']))).toMatchObject([[null, { uuid: 'i' }]]);
});

test('a wrong name or a record without its times fails the stream, and it stays failed', () => {
  const failures: string[] = [];
  const fail = { error: (error: Error) => failures.push(error.message) };
  // A wrong model or column name arrives through the stream's error callback, not as an exception
  // from the call.
  getEntityObs('Nobody' as never, 'x').subscribe(fail);
  getEntityObs('BRItem', 'x', ['gods.title']).subscribe(fail);
  // The first read accepts a record without times, as there is nothing to compare it with. The
  // second update forces a comparison, which fails the first observer; the later observer then
  // receives the same stored error. That makes two equal messages.
  store.dispatch(updateEntity({ key: 'br_items', id: 'half', entity: { uuid: 'half' } }));
  getEntityObs('BRItem', 'half').subscribe(fail);
  store.dispatch(updateEntity({ key: 'br_items', id: 'half', entity: { quantity: 2 } }));
  getEntityObs('BRItem', 'half').subscribe(fail);
  const missingTimes =
    'Invalid entity plain object! time columns was not provided, entity: br_items, id: half. Please check api response entities.';
  expect(failures).toEqual([
    'Nobody have not register',
    '"gods" column have not register in BRItem, check your "patchPaths" please.',
    missingTimes,
    missingTimes,
  ]);
});

test('a batch is taken as a whole or not at all, and a table without records costs no other', () => {
  add({ br_items: table(item('i', { note: 'old' })), goods_list: table({ uuid: 'g' }) });
  const before = tables();
  const listener = vi.fn();
  store.subscribe(listener);
  // The guest lacks `time_modified`. The valid item in the same batch must not be stored either,
  // so the tables keep their identity.
  expect(() =>
    add({
      br_items: table(item('i')),
      br_new: {},
      br_guests: { x: { uuid: 'x', time_created: 1, time_removed: 0 } },
    } as never),
  ).toThrow('entity: br_guests, id: x.');
  expect(tables()).toBe(before);

  add({
    br_items: { i: { uuid: 'i', time_created: 1, time_modified: 1, time_removed: null } },
    br_new: table({ uuid: 'n' }),
    goods_list: null,
  } as never);
  // A record in a batch replaces the stored one instead of being merged with it, so the old note
  // is gone. A null `time_removed` is accepted.
  expect(tables().br_items.i).not.toHaveProperty('note');
  expect(tables().goods_list).toBe(before.goods_list);

  store.dispatch(clearBrEntities());
  expect([tables().br_items, tables().goods_list]).toEqual([{}, {}]);
  // A table that first appeared in a batch is not among those that clearing empties.
  expect(Object.keys((tables() as never as { br_new: object }).br_new)).toEqual(['n']);
  const cleared = tables();
  store.dispatch(clearBrEntities());
  // Clearing empty tables returns the same state, so observers have nothing to do.
  expect(tables()).toBe(cleared);
});

test('a bound page follows the current registry, and a handle reaches it through both bindings', () => {
  interface Props {
    greeting: string;
    currentBR: BabyRegistryEntity | null;
    brId: string;
    ref?: Ref<{ scrollToTop(): string }>;
  }
  function Page({ greeting, currentBR, brId, ref }: Props) {
    // The handle is rebuilt with `brId`, which lets the last check prove that it belongs to the
    // current registry.
    useImperativeHandle(ref, () => ({ scrollToTop: () => `top of ${brId}` }), [brId]);
    return <Text>{`${greeting} ${currentBR?.name ?? 'nobody'}`}</Text>;
  }
  // A spy, so that the test can count how often the streams are created.
  const ask = vi.fn((_props: object, [brId]: string[]) => ({
    currentBR: getEntityObs('BabyRegistry', brId as string),
  }));
  const Observing = connectObs(ask, ['br.brId'])(Page);
  // `connect` supplies `brId` and forwards the ref; the observing component passes both on to the
  // page.
  const Bound = connect((state: ReturnType<typeof store.getState>) => ({ brId: state.br.brId }), null, null, {
    forwardRef: true,
  })(Observing as never) as unknown as (props: Pick<Props, 'greeting' | 'ref'>) => null;
  const page = createRef<{ scrollToTop(): string }>();
  const view = (greeting: string) => (
    <Provider store={store}>
      <Bound greeting={greeting} ref={page} />
    </Provider>
  );

  const { rerender } = render(view('Hello'));
  // Null counts as an emitted value, so the page renders before any registry exists.
  expect(screen.getByText('Hello nobody')).toBeTruthy();
  act(() => {
    add({ baby_registries: table({ uuid: 'a', name: 'Ann' } as never, { uuid: 'b', name: 'Bea' } as never) });
    store.dispatch(setBRId('a'));
  });
  // Props reach the page without new streams being made.
  rerender(view('Bye'));
  expect(screen.getByText('Bye Ann')).toBeTruthy();
  act(() => void store.dispatch(setBRId('b')));
  expect(screen.getByText('Bye Bea')).toBeTruthy();
  expect(page.current?.scrollToTop()).toBe('top of b');
  // Once on mount and once for each of the two ids; neither the added records nor the new greeting
  // asks again.
  expect(ask).toHaveBeenCalledTimes(3);
});
