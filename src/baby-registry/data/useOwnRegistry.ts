import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { getBrItemFromGoodsUuid, getBrUuid } from './brSelectors.ts';
import { findRegistry } from './registryThunks.ts';

/** Loads the member's registry for a component that shows something of it. She gets none if she has none yet. */
export function useOwnRegistry(): void {
  const dispatch = useAppDispatch();
  const isUnknown = useAppSelector((state) => {
    const { currentUser } = state;
    return Boolean(currentUser?.id) && !currentUser?.is_guest && !getBrUuid(state);
  });
  useEffect(() => {
    if (isUnknown) dispatch(findRegistry()).catch(() => {});
  }, [isUnknown, dispatch]);
}

/** The uuid of the item that was made of a product, if the product is on the member's registry. */
export function useRegistryItem(goodsUuid: string): string | undefined {
  useOwnRegistry();
  return useAppSelector((state) => getBrItemFromGoodsUuid(state)(goodsUuid)?.uuid);
}
