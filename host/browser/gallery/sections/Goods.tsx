/*
 * Shows the parts that present a product: its image, its price, its counts and its search card.
 * The small specimens get hand-written records, while the three search cards share one product
 * built by the backend's own sample makers when the module loads. Each card differs from the next
 * by a single prop, so a difference in looks comes from that prop alone.
 */
import { GoodsImage } from '#common/GoodsImage.tsx';
import { GoodsPriceMinPlus } from '#common/GoodsPriceMinPlus.tsx';
import { UpvotesAndComments } from '#common/UpvotesAndComments.tsx';
import { GoodsSearchCard } from '#scenes/cards/GoodsSearchCard.tsx';
import { makeGoods } from '../../../../backend/data/goods.ts';
import { makeProduct } from '../../../../backend/data/registry.ts';
import { picture } from '../SampleStore.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Goods';

const { goods, offers } = makeProduct(makeGoods(['Trail stroller', 'Wayfern', 'Travel', 389.99, 'stroller', '52']));
/**
 * The picture is set after the spread so that it wins over an image in the made record. Adding
 * does nothing here, so a card keeps the state its props give it.
 */
const card = { goods: { ...goods, main_image: picture('stroller'), goods_items: offers }, onAdd: () => {} };

export function Section() {
  return (
    <>
      <Specimen name="GoodsImage: sponsored, without an image, smaller">
        <GoodsImage goods={{ main_image: picture('park'), showSponsoredTag: true }} />
        <GoodsImage />
        <GoodsImage uri={picture('sea')} imageStyle={{ width: 56, height: 56 }} />
      </Specimen>
      <Specimen name="GoodsPriceMinPlus: offers, an item's own price; UpvotesAndComments">
        <GoodsPriceMinPlus goodsItems={[{ price: 19_990_000 }, { price: 24_000_000 }]} />
        <GoodsPriceMinPlus brItem={{ init_price: 12.5 }} isSemibold />
        <UpvotesAndComments goods={{ count_likes: 3, count_replies: 1 }} />
      </Specimen>
      <Specimen name="GoodsSearchCard: to add, adding, added" wide>
        <GoodsSearchCard {...card} />
        <GoodsSearchCard {...card} isAdding />
        <GoodsSearchCard {...card} added />
      </Specimen>
    </>
  );
}
