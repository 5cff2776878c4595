/*
 * Shows rich text and the cards that can stand in it: products, registries, their buttons and
 * their icons. What a card offers depends on the product or registry it is given and on the user
 * in the store around it. The section therefore wraps everything in a user without a registry, and
 * wraps single cards again in one who has a registry; the nearest provider wins. Nothing that is
 * dispatched here ever finishes, so a card stays in the state that its tap brings about.
 */
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import { inAppLinkTarget } from '#app/settings.ts';
import { AddToRegistryButton } from '#community/cards/AddToRegistryButton.tsx';
import { BRStoryCard } from '#community/cards/BRStoryCard.tsx';
import { LoadingCard, UnavailableCard } from '#community/cards/CardFrame.tsx';
import { GoodsChannelIcons } from '#community/cards/GoodsChannelIcons.tsx';
import { GoodsElementCard } from '#community/cards/GoodsElementCard.tsx';
import { J6RichView } from '#community/content/J6RichView.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { picture, storeOf } from '../SampleStore.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Content';

/**
 * The store's name makes both the item's id and the host of its link, so it must be unique within
 * a product. Leaving the price out gives an offer without one, as the row of five icons uses.
 */
const offer = (store: string, price?: number, channel_type = 2): GoodsItemRecord => ({
  goods_item_uuid: store,
  goods_uuid: 'bottles',
  channel_type,
  price,
  link: `https://www.${store}.example/bottles`,
});
/**
 * The offers are not sorted by price: the lowest comes first, but the highest stands in the
 * middle. Its `goods_uuid` is the one that the sample registry contains.
 */
const bottles: GoodsRecord = {
  goods_uuid: 'bottles',
  brand: 'Tarn',
  title: 'Ripple bottle set with three sizes of teats and a brush',
  main_image: picture('bottle'),
  count_likes: 1250,
  count_replies: 1,
  goods_items: [offer('amazon', 27_990_000), offer('target', 31_500_000), offer('walmart', 29_000_000)],
};
/**
 * Has no brand, picture or counts, and its id is in no registry, so an owner can still add it.
 */
const lamp: GoodsRecord = {
  goods_uuid: 'lamp',
  title: 'Moonrise night light',
  showSponsoredTag: true,
  goods_items: [offer('littleacorn', 24_500_000, 1)],
};

/**
 * Two pictures, a title and the counts 3 of 12, against the nine pictures and the bare owner's
 * name of the next one. Together they cover a sparse and a crowded card.
 */
const registry = {
  uuid: 'br',
  title: 'Robin and Alex are waiting for a very small person',
  br_item_images: ['bottle', 'stroller'].map((kind) => picture(kind)),
  count_item_purchased: 3,
  count_item_added: 12,
};
const fullRegistry = {
  uuid: 'br2',
  owner_name: 'Ann',
  br_item_images: ['bear', 'seat', 'lamp', 'bag', 'book', 'jar', 'tube', 'pillow', 'clothes'].map((kind) =>
    picture(kind),
  ),
};

/** A user whose registry holds the bottles, or one without a registry. Adding never completes. */
function User({ owner, children }: { owner: boolean; children: ReactNode }) {
  // Only `has_registry_feature` tells the two users apart; the registry data is there for both.
  // The item counts as added because its `br_uuid` equals `brId` and its `goods_uuid` is that of
  // the bottles.
  const state = {
    currentUser: { id: 1, has_registry_feature: owner },
    br: { brId: 'mine' },
    shareBrPromo: { countAddBrItemAction: 1 },
    entities_v2: { br_items: { item: { uuid: 'item', goods_uuid: 'bottles', br_uuid: 'mine' } } },
  };
  // Every render makes a new store. That loses nothing, since the state is fixed and depends on
  // `owner` alone.
  const store = storeOf(state);
  // Copies the store with a `dispatch` whose promise never settles. Actions and thunks get no
  // further than this, so a tapped button stays at its adding state and no request goes out
  // through the store.
  const waiting = { ...store, dispatch: (() => new Promise(() => {})) as unknown as typeof store.dispatch };
  return <Provider store={waiting}>{children}</Provider>;
}

/**
 * Each line tries one thing that the parser or the layout must handle: a tag nested in a link, a
 * bare `<` that opens no tag, an in-app link, inline styles, a font size without a unit, bold text
 * with no spaces around it, and a list within a list. The picture states its size, 600 by 400, so
 * its ratio of 3:2 is known before it loads.
 */
const texts = `
<h2>A heading</h2>
<p>A paragraph with a <strong>strong</strong> word, <a href="https://www.nivo.example/">a link with a <b>bold</b> piece</a>,
 <a href="/community/user/2" target="${inAppLinkTarget}">@Robin</a> and 2 < 3.</p>
<p style="color:#dd4b39;font-style:italic;text-decoration:underline">Red, slanted and underlined</p>
<p style="font-size:14">Small print</p>
<p>Before<b>apart</b>after</p>
<p><a data-style="pill-button" href="https://www.nivo.example/">See the offer</a></p>
<ol><li>First<ul><li>inside</li><li>again</li></ul></li><li>Second, which is long enough to need another line</li></ol>
<div><img src="${picture('park')}" data-width="600" data-height="400" /></div>
<div><sticker src="${picture('sticker')}" /></div>`;

/**
 * Custom tags that carry their content in attributes, first with many of them and then with few.
 * The percentages are strings with decimals, 66.666 and 33.334, which add up to 100, and a zero
 * shows an empty bar.
 */
const partner = `
<ad-card headline="The quiet pump that fits in a pocket and comes with everything" target-url="https://store.example/"
 price="$169.00" main-image="${picture('bottle', 2)}" star-rating="3.5" call-to-action-text="See it"
 call-to-action-left-icon-url="${picture('bag')}" call-to-action-left-icon-width="14" call-to-action-left-icon-height="14"></ad-card>
<ad-card headline="No picture, no stars" target-url="https://store.example/"></ad-card>
<ad-card-comment content="We have used it every day since March." username="Ann" avatar-url="${picture('face')}"></ad-card-comment>
<ad-card-comment content="Only a text."></ad-card-comment>
<poll-result title="Do you nap when the baby naps?"><poll-item title="Always" percent="66.666"></poll-item>
<poll-item title="I wish I could, but the laundry will not do itself" percent="33.334"></poll-item>
<poll-item title="What is a nap?" percent="0"></poll-item></poll-result>
<define-list><define-item title="Deductible" description="What you pay before the insurance does."></define-item>
<define-item title="Premium" description="What you pay every month."></define-item></define-list>`;

/**
 * One set of props for the three buttons, so that the user and the product alone decide which text
 * appears: `GET IT` without a registry, `ADD` for the lamp, `ADDED` for the bottles.
 */
const look = {
  normalText: 'GET IT',
  addText: 'ADD',
  addedText: 'ADDED',
  normalStyle: { width: 120, height: 40, borderRadius: 8, backgroundColor: J6Colors.nivoPurple3 },
  addedStyle: { backgroundColor: J6Colors.nivoPurple2 },
};

/**
 * The `goods-card` tag in the comment is empty: the product comes from the `goods` of the reply
 * passed beside the text.
 */
export function Section() {
  return (
    <User owner={false}>
      <Specimen name="J6RichView: what people write" wide>
        <J6RichView text={texts} />
      </Specimen>
      <Specimen name="J6RichView: what partners add" wide>
        <J6RichView text={partner} />
      </Specimen>
      <Specimen name="J6RichView: a comment about a product, in smaller letters" wide>
        <J6RichView
          text="<goods-card></goods-card><p>The <strong>best</strong> we had.</p>"
          reply={{ id: 1, goods: bottles }}
          showGoodsCardLowSection={false}
          textStyle={{ fontSize: 16, lineHeight: 22 }}
        />
      </Specimen>
      <Specimen name="GoodsElementCard: no registry, with one, and added" wide>
        <GoodsElementCard goods={bottles} showLowerSection />
        <User owner>
          <GoodsElementCard goods={lamp} showLowerSection dynamicPrice={12_500_000} />
          <GoodsElementCard goods={bottles} showLowerSection />
        </User>
        <GoodsElementCard goods={bottles} hideBorder />
      </Specimen>
      <Specimen name="Loading, and not available" wide>
        <LoadingCard style={{ height: 86 }} />
        <UnavailableCard what="Product" />
      </Specimen>
      <Specimen name="BRStoryCard: no registry, and with one" wide>
        <BRStoryCard registry={registry} />
        <User owner>
          <BRStoryCard registry={fullRegistry} />
        </User>
      </Specimen>
      <Specimen name="AddToRegistryButton: GET, ADD (tap it to see it adding), ADDED">
        <AddToRegistryButton {...look} goods={lamp} />
        <User owner>
          <AddToRegistryButton {...look} goods={lamp} />
          <AddToRegistryButton {...look} goods={bottles} />
        </User>
      </Specimen>
      <Specimen name="GoodsChannelIcons">
        <GoodsChannelIcons goodsItems={bottles.goods_items} />
        <GoodsChannelIcons goodsItems={lamp.goods_items} iconSize={24} />
        <GoodsChannelIcons goodsItems={['amazon', 'target', 'walmart', 'ikea', 'ebay'].map((store) => offer(store))} />
      </Specimen>
    </User>
  );
}
