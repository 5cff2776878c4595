import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Id } from '#api/records.ts';
import { parseJson } from './parseJson.ts';

export const PersistKeys = {
  /** When the user gave her reason for leaving the car-seat quiz. */
  CAR_SEAT_LEAVE_REASON_SUBMIT_MS: 'CAR_SEAT_LEAVE_REASON_SUBMIT_MS',
  CAR_SEAT_POPUP_LAST_SHOW_MS: 'CAR_SEAT_POPUP_LAST_SHOW_MS',
  CAR_SEAT_POPUP_NOT_NOW_TIMES: 'CAR_SEAT_POPUP_NOT_NOW_TIMES',
  /** 1 once the user acted on a recommendation of the quiz. */
  CAR_SEAT_GET_OR_ADDTOBR_TAKEN: 'CAR_SEAT_GET_OR_ADDTOBR_TAKEN',
} as const;

/** Small values on the phone under a prefix of their own. Failures of the storage reach the caller. */
export class PersistStore {
  constructor(readonly prefixKey: string) {}

  getKey(key: string): string {
    return `${this.prefixKey}__${key}`;
  }

  /** Resolves to null for a value that was never stored or cannot be parsed. */
  async getItem<Value = number>(key: string): Promise<Value | null> {
    return (parseJson(await AsyncStorage.getItem(this.getKey(key))) as Value | undefined) ?? null;
  }

  async setItem(key: string, value: unknown): Promise<void> {
    await AsyncStorage.setItem(this.getKey(key), JSON.stringify(value));
  }
}

const stores = new Map<string, PersistStore>();

function storeOf(prefixKey: string): PersistStore {
  const store = stores.get(prefixKey) ?? new PersistStore(prefixKey);
  stores.set(prefixKey, store);
  return store;
}

export const getUserPersistStore = (userId: Id): PersistStore => storeOf(String(userId));

export const globalPersistStore = storeOf('global');
