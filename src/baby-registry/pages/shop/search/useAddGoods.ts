/*
 * Adds found products to the registry and tracks which adds are still running. A ref holds the set
 * that guards against repeats, and a state array mirrors it so that rows re-render.
 */
import { useContext, useRef, useState } from 'react';
import { PageContext } from '#app/contexts.ts';
import { reduxStore } from '#app/store.ts';
import { addToRegistry } from '#baby-registry/components/addToRegistry.ts';
import { registryItemOf } from '#baby-registry/data/foundGoods.ts';
import type { GoodsWithItems } from '#baby-registry/data/registryThunks.ts';

export const SEARCH_SOURCE = 'search';

export type GoodsAdder = ReturnType<typeof useAddGoods>;

/** Adds products to the registry. The page holds the guard, because a product can be listed in several places. */
export function useAddGoods(openerSource = '') {
  const page = useContext(PageContext);
  // A ref, because two quick taps can come before a re-render. The second would still see the old
  // state, but it already finds the uuid here.
  const inFlight = useRef(new Set<string>());
  const [addingUuids, setAddingUuids] = useState<string[]>([]);

  // The set and its copy in state change together. With A running, adding B publishes [A, B]; when
  // A finishes first, [B] remains.
  async function add(goods: GoodsWithItems): Promise<void> {
    if (inFlight.current.has(goods.uuid)) return;
    setAddingUuids([...inFlight.current.add(goods.uuid)]);
    const origin = { page, pageSource: SEARCH_SOURCE, promoSource: openerSource };
    await reduxStore.dispatch(addToRegistry(registryItemOf(goods), origin));
    inFlight.current.delete(goods.uuid);
    setAddingUuids([...inFlight.current]);
  }

  return { add, addingUuids };
}
