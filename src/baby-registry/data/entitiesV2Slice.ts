import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { getLogger } from '../../utils/logger';
import type { BRPurchaseOrder, Entities, TimeColumns } from './records';

/** Every registry record that the service has sent. Starts empty in each run. */
export type EntitiesV2State = Entities;
export type EntityKey = keyof Entities;

type Tables = Record<string, Record<string, TimeColumns>>;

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

/** Observers go by the time columns, so no record may come without them. */
export function checkTimeColumns(record: Partial<TimeColumns>, key: string, id: string): void {
  const { time_created, time_modified, time_removed } = record;
  if (time_created !== undefined && time_modified !== undefined && time_removed !== undefined) return;
  throw new Error(
    `Invalid entity plain object! time columns was not provided, entity: ${key}, id: ${id}. Please check api response entities.`,
  );
}

export const entitiesV2Slice = createSlice({
  name: 'entities-v2',
  initialState,
  reducers: {
    /** Takes an answer's records as a whole, or none of them. */
    batchAddEntities(state, { payload }: PayloadAction<Partial<Entities>>) {
      const tables = state as Tables;
      for (const [key, records] of Object.entries(payload)) {
        if (!tables[key]) getLogger('Entities-v2')(`no expect entity key: ${key}`, 'error', records);
        tables[key] ??= {};
        for (const [id, record] of Object.entries(records ?? {})) {
          checkTimeColumns(record, key, id);
          tables[key][id] = record;
        }
      }
    },
    addEntities(state, { payload }: PayloadAction<{ key: EntityKey; entities: Record<string, object> }>) {
      Object.assign(state[payload.key], payload.entities);
    },
    updateEntity(state, { payload }: PayloadAction<{ key: EntityKey; id: string; entity: object }>) {
      const table = state[payload.key] as Record<string, object>;
      table[payload.id] = Object.assign(table[payload.id] ?? {}, payload.entity);
    },
    /** Marks records as removed; they stay in their table. */
    deleteEntities(state, { payload }: PayloadAction<{ key: EntityKey; ids: string[] }>) {
      for (const id of payload.ids) {
        const record = state[payload.key][id];
        if (record) record.time_removed = Math.floor(Date.now() / 1000);
      }
    },
    clearBrEntities(state) {
      for (const key of Object.keys(initialState) as EntityKey[]) {
        if (Object.keys(state[key]).length > 0) state[key] = {};
      }
    },
  },
});

export const { batchAddEntities, addEntities, updateEntity, deleteEntities, clearBrEntities } = entitiesV2Slice.actions;

export const updatePurchaseOrder = (order: BRPurchaseOrder) =>
  updateEntity({ key: 'br_purchase_orders', id: order.uuid, entity: order });
