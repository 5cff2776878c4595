/*
 * Shows the baby registry's sheets and small parts in one place. All of them are rendered under a
 * single small Redux store, and the rest of what they need comes in as props. Sheets that normally
 * open as modals are placed straight on the page, so they are given the modal's identifying props
 * by hand.
 */
import { View } from 'react-native';
import { Provider } from 'react-redux';
import type { GoodsItemRecord } from '#api/records.ts';
import { GiftForwardTimelineSheet } from '#baby-registry/components/GiftForwardTimelineSheet.tsx';
import { ProductGetBottomSheet } from '#baby-registry/components/ProductGetBottomSheet.tsx';
import { ShareRegistryPanel } from '#baby-registry/components/share/ShareRegistryPanel.tsx';
import { InfoSheet } from '#baby-registry/components/tasks/InfoSheet.tsx';
import { TPBRSheet } from '#baby-registry/components/tasks/TPBRSheet.tsx';
import { ChannelIcon } from '#common/ChannelIcon.tsx';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { picture, storeOf } from '../SampleStore.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Registry';

/** This store loads nothing: it holds only what the sheets read. */
const store = storeOf({
  br: { brId: '' },
  entities_v2: { br_prefs: {} },
  productRecommendation: { userCreatedBabyRegistryStatus: { 2: true } },
});

/**
 * Builds one shop's offer from its name, which also serves as the item's id and React key, so
 * names must be distinct. The link's host is the name in lower case without spaces: "Little Acorn"
 * becomes "littleacorn". The parameter hides the Redux store of the same name inside this
 * function.
 */
const offer = (store: string, price?: number): GoodsItemRecord => ({
  goods_item_uuid: store,
  goods_uuid: 'cot',
  channel_type: 1,
  price,
  cta_text: `Buy at ${store}`,
  link: `https://www.${store.toLowerCase().replaceAll(' ', '')}.example/cot`,
});
/**
 * Covers the cases the icons and the product sheet must handle: several well-known shops, one
 * offer without a price, and a shop with an invented name.
 */
const offers = [
  offer('Amazon', 249_000_000),
  offer('Target', 252_500_000),
  offer('Walmart'),
  offer('Little Acorn', 999_000),
];
/**
 * Spread into the product and timeline sheets, which take these props when a modal container opens
 * them; here nothing else would supply them.
 */
const modal = { pageId: 1, pageName: 'gallery', modalId: 'sheet', modalName: 'sheet', entryId: '1' };

/**
 * Both timelines ask for the same highlighted step, but the second names the flow "none", for the
 * case without steps. The info sheets use their number of lines as key, which works because the
 * two samples have 2 and 1; a further sample with either count would clash. The transfer handler
 * ignores the task and the link and calls refuse at once, so any link shows the refusal.
 */
export function Section() {
  return (
    <Provider store={store}>
      <Specimen name="ChannelIcon">
        {offers.map((goodsItem) => (
          <ChannelIcon key={goodsItem.goods_item_uuid} goodsItem={goodsItem} />
        ))}
        <ChannelIcon goodsItem={{ link: 'https://www.babystore.example/' }} iconSize={48} />
        <ChannelIcon goodsItem={{}} />
      </Specimen>
      <Specimen name="ProductGetBottomSheet" wide>
        <View style={{ flex: 1 }}>
          <ProductGetBottomSheet
            {...modal}
            pageSource="gallery"
            goods={{
              goods_uuid: 'cot',
              brand: 'Nestling',
              title: 'Linden convertible cot with a drawer and a long name',
              count_likes: 2,
              count_replies: 1,
              goods_items: offers,
            }}
          />
        </View>
      </Specimen>
      <Specimen name="GiftForwardTimelineSheet: with a highlighted step, without steps" wide>
        {['flow-1', 'none'].map((flowUuid) => (
          <View key={flowUuid} style={{ backgroundColor: '#F7F7F7' }}>
            <GiftForwardTimelineSheet {...modal} flowUuid={flowUuid} highlightNodeUuid="flow-1-step-2" />
          </View>
        ))}
      </Specimen>
      <Specimen name="ShareRegistryPanel: a row of icons" wide>
        <ShareRegistryPanel name="Maya's Baby Registry" link="https://registry.nivo.example/maya" style={{ flex: 1 }} />
      </Specimen>
      <Specimen name="InfoSheet: numbered lines, one line" wide>
        {[
          ['Open your registry in the store’s app.', 'Tap Share, then Copy link.'],
          ['Tap **Share** in the store’s app.'],
        ].map((lines) => (
          <View key={lines.length} style={{ width: '100%' }}>
            <InfoSheet template={{ title: 'How to find your link', lines, footer: 'Your registry must be public.' }} />
          </View>
        ))}
      </Specimen>
      <Specimen name="TPBRSheet: every link is refused" wide>
        <View style={{ flex: 1 }}>
          <TPBRSheet
            task={{ task_id: 1, tpbr_type: 'amazon', icon: picture('logo') }}
            onPressTransfer={(_task, _link, refuse) => refuse()}
          />
        </View>
      </Specimen>
      <Specimen name="NetworkErrorView" wide>
        <View style={{ flex: 1, height: 420 }}>
          <NetworkErrorView showClose />
        </View>
      </Specimen>
    </Provider>
  );
}
