import type { AppDispatch, AppThunk, StoreState } from '#app/store.ts';
import { watchAccount } from '#app/watchAccount.ts';
import type { BrApiResponse } from './BrBaseAPIClient.ts';
import { getBrUuid } from './brSelectors.ts';
import type { Entities } from './records.ts';

/** Where an answer keeps the records that these keys of its result name by id. */
const TABLES: Record<string, string> = {
  goods: 'goods_list',
  goods_items: 'goods_items',
  goods_tags: 'goods_tags',
  br_item: 'br_items',
  br_categories: 'br_categories',
};

/** A result whose ids are replaced by the records that came with them, and the ids inside those too. */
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

type Finish<Answer, Result> = (answer: Answer, dispatch: AppDispatch, getState: () => StoreState) => Result;

/**
 * A request of the signed-in user. When somebody else is signed in by the time of the answer, it ends there, whatever
 * the answer is. What follows an answer happens at once.
 */
export const request =
  <Answer, Result>(
    call: (brUuid: string) => Promise<Answer>,
    finish: Finish<Answer, Result>,
  ): AppThunk<Promise<Result | null>> =>
  async (dispatch, getState) => {
    const isSameAccount = watchAccount();
    try {
      const answer = await call(getBrUuid(getState()));
      return isSameAccount() ? finish(answer, dispatch, getState) : null;
    } catch (error) {
      if (isSameAccount()) throw error;
      return null;
    }
  };

/** The same about the user's registry: without one, nothing is sent. */
export const registryRequest =
  <Answer, Result>(
    call: (brUuid: string) => Promise<Answer>,
    finish: Finish<Answer, Result>,
  ): AppThunk<Promise<Result | null>> =>
  async (dispatch, getState) =>
    getBrUuid(getState()) ? dispatch(request(call, finish)) : null;

export const resultOf = <Result>({ result }: BrApiResponse<Result>): Result => result;
export const recordsOf = ({ result, entities }: BrApiResponse) => denormalizeBrResponse(result, entities);
