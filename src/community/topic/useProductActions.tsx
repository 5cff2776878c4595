import type { ReactNode } from 'react';
import type { GoodsRecord } from '#api/records.ts';
import { useAppDispatch } from '#app/store.ts';
import { usePurchase } from '#baby-registry/components/usePurchase.tsx';
import { fetchUserCreatedBabyRegistryStatusIfNeed } from '#baby-registry/data/partnerStoreStatus.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import type { ProductActions } from './header/ProductsCarousel.tsx';

/** The actions on a poll's products, and the sheets for choosing a store. */
export function useProductActions(): Required<ProductActions> & { sheets: ReactNode } {
  const dispatch = useAppDispatch();
  useOnMount(() => void dispatch(fetchUserCreatedBabyRegistryStatusIfNeed()).catch(() => {}));

  const { buy, addToRegistry, sheets } = usePurchase('question page');
  const addToCart = (product: GoodsRecord) => buy(product, 'topic detail card');
  return {
    onPressAddToCartButton: addToCart,
    onClickGoodsItemsSummary: addToCart,
    onPressAddToRegistryButton: addToRegistry,
    sheets,
  };
}
