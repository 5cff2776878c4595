import type { AppThunk } from '../ConfigureStore';

/** Holds the registry's places in the store until its data layer fills them. */
export interface BrState {
  type?: string;
}

export const br = (state: BrState = {}): BrState => state;
export const entitiesV2 = (state: Record<string, unknown> = {}): Record<string, unknown> => state;
export const shareBrPromoReducer = (state: Record<string, unknown> = {}): Record<string, unknown> => state;

export const resetShareBrPromoStates = () => ({ type: 'update_share_br_promo_state/resetShareBrPromoStates' });
export const clearBrEntities = () => ({ type: 'entities-v2/clearBrEntities' });
export const resetBrState = () => ({ type: 'baby-registry/resetBrState' });
export const setBrDataExpired = (): AppThunk => () => {};
export const fetchBabyRegistry =
  (_create = true): AppThunk<Promise<unknown>> =>
  async () => {};
