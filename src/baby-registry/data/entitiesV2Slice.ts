/*
 * Keeps the registry's records in one normalised store, with a table for each kind and the records
 * keyed by id. The action creators feed the reducer, whose writes go through `withRecords`, except
 * for clearing. Changed tables are copied and the others keep their reference, so a reference
 * comparison is enough to see what changed. Only the batch action checks the time columns; the
 * other actions store what they are given.
 */
import { getLogger } from '#utils/logger.ts';
import type { BRPurchaseOrder, Entities, TimeColumns } from './records.ts';

/** Every registry record that the service has sent. Starts empty in each run. */
export type EntitiesV2State = Entities;
export type EntityKey = keyof Entities;

const initialState: EntitiesV2State = {
  nivo_users: {},
  br_prefs: {},
  baby_registries: {},
  br_categories: {},
  br_items: {},
  br_purchases: {},
  br_purchase_orders: {},
  br_guests: {},
  goods_list: {},
  goods_items: {},
  br_shipping_infos: {},
  br_pref: {},
  br_shipping_info: {},
};

/** Observers detect changes by the time columns, so every record must have them. */
export function checkTimeColumns(record: Partial<TimeColumns>, key: string, id: string): void {
  // Null is a valid value here, because a record that was never removed may carry `time_removed:
  // null`. Only a column that is absent or undefined makes the check throw.
  const { time_created, time_modified, time_removed } = record;
  if (time_created !== undefined && time_modified !== undefined && time_removed !== undefined) return;
  throw new Error(
    `Invalid entity plain object! time columns was not provided, entity: ${key}, id: ${id}. Please check api response entities.`,
  );
}

export const batchAddEntities = (payload: Partial<Entities>) =>
  ({ type: 'entities-v2/batchAddEntities', payload }) as const;
export const addEntities = (payload: { key: EntityKey; entities: Record<string, object> }) =>
  ({ type: 'entities-v2/addEntities', payload }) as const;
export const updateEntity = (payload: { key: EntityKey; id: string; entity: object }) =>
  ({ type: 'entities-v2/updateEntity', payload }) as const;
export const deleteEntities = (payload: { key: EntityKey; ids: string[] }) =>
  ({ type: 'entities-v2/deleteEntities', payload }) as const;
export const clearBrEntities = () => ({ type: 'entities-v2/clearBrEntities' }) as const;

export const updatePurchaseOrder = (order: BRPurchaseOrder) =>
  updateEntity({ key: 'br_purchase_orders', id: order.uuid, entity: order });

/** Tables that get no records keep their identity. */
function withRecords(state: EntitiesV2State, key: string, records: Record<string, object>): EntitiesV2State {
  const table = state[key as EntityKey];
  // A record that arrives replaces the stored one with the same id as a whole; merging fields is
  // left to the caller. For a key without a table, `table` is undefined, which spreads to nothing,
  // so a new table is made.
  return table && !Object.keys(records).length ? state : { ...state, [key]: { ...table, ...records } };
}

type Action = ReturnType<
  typeof batchAddEntities | typeof addEntities | typeof updateEntity | typeof deleteEntities | typeof clearBrEntities
>;

export function entitiesV2Reducer(state = initialState, action: Action): EntitiesV2State {
  switch (action.type) {
    // Adds all of a response's records, or none.
    case 'entities-v2/batchAddEntities':
      // Each step works on the tables returned by the step before. A throw from `checkTimeColumns`
      // discards these copies, and the previous state stays in place.
      return Object.entries(action.payload).reduce((tables, [key, sent]) => {
        const records = sent ?? {};
        // An unexpected key is only logged; its records are still checked and stored.
        if (!(key in tables)) getLogger('Entities-v2')(`no expect entity key: ${key}`, 'error', records);
        for (const [id, record] of Object.entries(records)) checkTimeColumns(record, key, id);
        return withRecords(tables, key, records);
      }, state);
    case 'entities-v2/addEntities':
      return withRecords(state, action.payload.key, action.payload.entities);
    case 'entities-v2/updateEntity': {
      const { key, id, entity } = action.payload;
      // The given fields are laid over the stored record, so a partial `entity` is enough. An id
      // that is not stored yet gets a record with just these fields.
      return withRecords(state, key, { [id]: { ...state[key][id], ...entity } });
    }
    // Marks records as removed; they stay in their table.
    case 'entities-v2/deleteEntities': {
      const { key, ids } = action.payload;
      const time_removed = Math.floor(Date.now() / 1000);
      // Ids without a record are dropped, as they would otherwise get a record that holds nothing
      // but `time_removed`. If none is left, the state is returned unchanged.
      const known = ids.filter((id) => state[key][id]);
      return withRecords(state, key, Object.fromEntries(known.map((id) => [id, { ...state[key][id], time_removed }])));
    }
    case 'entities-v2/clearBrEntities': {
      // Only tables with records are replaced, so clearing an already empty store returns the same
      // state and triggers no change.
      const filled = Object.keys(initialState).filter((key) => Object.keys(state[key as EntityKey]).length > 0);
      return filled.length ? { ...state, ...Object.fromEntries(filled.map((key) => [key, {}])) } : state;
    }
    default:
      return state;
  }
}
