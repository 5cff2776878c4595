/*
 * Maps the callbacks of a product carousel onto the purchase flow; the page must also render
 * `sheets`.
 */
import type { ReactNode } from 'react';
import type { GoodsRecord } from '#api/records.ts';
import { usePurchase } from '#baby-registry/components/usePurchase.tsx';
import { useFetchPartnerStoreStatus } from '#baby-registry/data/useFetchPartnerStoreStatus.ts';
import type { ProductActions } from './header/ProductsCarousel.tsx';

/** The actions on a poll's products, and the sheets for choosing a store. */
export function useProductActions(): Required<ProductActions> & { sheets: ReactNode } {
  // Called for its effect alone; nothing is returned to this hook.
  useFetchPartnerStoreStatus();

  const { buy, addToRegistry, sheets } = usePurchase('question page');
  // Pressing the summary and pressing the cart button both start the same purchase.
  const addToCart = (product: GoodsRecord) => buy(product, 'topic detail card');
  return {
    onPressAddToCartButton: addToCart,
    onClickGoodsItemsSummary: addToCart,
    onPressAddToRegistryButton: addToRegistry,
    sheets,
  };
}
