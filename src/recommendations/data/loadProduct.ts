import { getGoodsByUuidV2 } from '#api/goods.ts';
import type { GoodsRecord } from '#api/records.ts';
import { RefusedError } from '#utils/ApiErrors.ts';

/** A response without a product counts as a refusal. */
export async function loadProduct(goodsUuid: string): Promise<GoodsRecord> {
  const product = await getGoodsByUuidV2(goodsUuid);
  if (!product?.goods_uuid) throw new RefusedError({});
  return product;
}
