import type { AppDispatch, AppThunk, StoreState } from '#app/store.ts';
import { watchAccount } from '#app/watchAccount.ts';
import type { BrApiResponse } from './BrBaseAPIClient.ts';
import { getBrUuid } from './brSelectors.ts';
import type { Entities } from './records.ts';

/** The entity table for each key of a result that holds record ids. */
const TABLES: Record<string, string> = {
  goods: 'goods_list',
  goods_items: 'goods_items',
  goods_tags: 'goods_tags',
  br_item: 'br_items',
  br_categories: 'br_categories',
};

/** Replaces the ids in a result with the response's records, recursively. */
// biome-ignore lint/suspicious/noExplicitAny: a wire value of any shape
export function denormalizeBrResponse(value: unknown, entities?: Partial<Entities>): any {
  if (!entities || !value || typeof value !== 'object') return value;
  if (Array.isArray(value)) return value.map((entry) => denormalizeBrResponse(entry, entities));
  return Object.fromEntries(
    Object.entries(value).map(([key, child]) => {
      const table = (entities as Record<string, Record<string, unknown>>)[TABLES[key] ?? ''];
      const take = (entry: unknown) =>
        denormalizeBrResponse(table && typeof entry === 'string' ? table[entry] : entry, entities);
      return [key, Array.isArray(child) ? child.map(take) : take(child)];
    }),
  );
}

type Finish<Body, Result> = (response: Body, dispatch: AppDispatch, getState: () => StoreState) => Result;

/**
 * Wraps a request of the signed-in user. If the account has changed when the response arrives, the thunk ends there;
 * otherwise the response is handled synchronously.
 */
export const request =
  <Body, Result>(
    call: (brUuid: string) => Promise<Body>,
    finish: Finish<Body, Result>,
  ): AppThunk<Promise<Result | null>> =>
  async (dispatch, getState) => {
    const isSameAccount = watchAccount();
    try {
      const response = await call(getBrUuid(getState()));
      return isSameAccount() ? finish(response, dispatch, getState) : null;
    } catch (error) {
      if (isSameAccount()) throw error;
      return null;
    }
  };

/** Like `request`, for the user's registry: without a registry nothing is sent. */
export const registryRequest =
  <Body, Result>(
    call: (brUuid: string) => Promise<Body>,
    finish: Finish<Body, Result>,
  ): AppThunk<Promise<Result | null>> =>
  async (dispatch, getState) =>
    getBrUuid(getState()) ? dispatch(request(call, finish)) : null;

export const resultOf = <Result>({ result }: BrApiResponse<Result>): Result => result;
export const recordsOf = ({ result, entities }: BrApiResponse) => denormalizeBrResponse(result, entities);
