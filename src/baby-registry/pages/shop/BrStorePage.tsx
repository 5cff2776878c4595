/*
 * Lists a store's products and lets the user search the store's own site in a browser. The browser
 * address is the link between the two: submitting a search sets it, and closing the browser resets
 * it. A picked product goes from the browser to `addPicked`, whose callback puts the created
 * product at the top of the list. A spinner replaces the list during creation, but the rows are
 * held by this component and survive that.
 */
import { useState } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import { getStoreGoods, type StoreRecord } from '#api/discover.ts';
import type { GoodsRecord } from '#api/records.ts';
import { BRPageNames } from '#app/BRPageNames.ts';
import { useAddOutsideProduct } from '#baby-registry/components/customProduct/useCreateGoods.ts';
import { SearchField } from '#common/SearchField.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { usePagedLoad } from '#components/list/usePagedLoad.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { encodeText, isWebAddress } from '#utils/url.ts';
import { untilEmpty } from './BrowseList.tsx';
import { BrowsePage } from './BrowsePage.tsx';
import { PRODUCTS_PER_PAGE, ProductList } from './ProductList.tsx';
import { StoreBrowser } from './StoreBrowser.tsx';

export function BrStorePage({ store }: { store: StoreRecord }) {
  // The defaults let `toLowerCase` and the address check work on a record that lacks these fields.
  const { name = '', search_logo, search_base_url = '' } = store;
  const [text, setText] = useState('');
  const [browserAddress, setBrowserAddress] = useState('');
  const list = usePagedLoad(async (offset) =>
    untilEmpty(await getStoreGoods(store.channel_type, offset, PRODUCTS_PER_PAGE), offset + PRODUCTS_PER_PAGE),
  );
  // The created goods come in another shape than the rows, so the ids are copied to the names that
  // a row uses: `uuid` to `goods_uuid`, and the `uuid` of an offer to `goods_item_uuid`.
  const { addPicked, isCreating } = useAddOutsideProduct(BRPageNames.BrStorePage, ({ goods, goods_items }) => {
    const offers = goods_items.map((offer) => ({ ...offer, goods_item_uuid: offer.uuid }));
    const product = { ...goods, goods_uuid: goods.uuid, goods_items: offers } as GoodsRecord;
    // An older row of the same product is removed: adding B to the rows A, B gives B, A.
    list.setRows([product, ...list.getRows().filter((row) => row?.goods_uuid !== goods.uuid)]);
  });

  // Text of nothing but spaces is ignored. The event gets the text as typed, while the address
  // gets it trimmed: " Meadow sun" is logged with its space and searched without it.
  const search = () => {
    if (!text.trim()) return;
    LoggingEvent.BTN_CLK_PRODUCT_RECOM_SEARCH_THIRD_PARTY({ type: name.toLowerCase(), keyword: text });
    Keyboard.dismiss();
    setBrowserAddress(search_base_url + encodeText(text.trim()));
  };

  // This is `false` for a store without a searchable web address, and React renders nothing for
  // it.
  const searchField = isWebAddress(search_base_url) && (
    <SearchField
      value={text}
      placeholder={`Search any Items from ${name}`}
      returnKeyType="done"
      style={styles.field}
      onChangeText={setText}
      onSubmitEditing={search}
      onClear={() => setText('')}
    >
      {search_logo ? (
        <>
          <Image source={{ uri: search_logo }} resizeMode="contain" style={styles.logo} />
          <View style={styles.divider} />
        </>
      ) : null}
      <Icon name="search" size={18} color={J6Colors.grey} />
    </SearchField>
  );

  // The browser sits beside the page, outside the branch that the spinner replaces.
  return (
    <View style={styles.page}>
      <BrowsePage
        title={name}
        impression={LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_SEARCH_THIRD_PARTY}
        targetType={name}
      >
        {isCreating ? (
          <Spinner />
        ) : (
          <>
            {searchField}
            <ProductList list={list} keyboardDismissMode="on-drag" pageSource={BRPageNames.BrStorePage} />
          </>
        )}
      </BrowsePage>
      <StoreBrowser address={browserAddress} onClose={() => setBrowserAddress('')} onPick={addPicked} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  field: { height: 40, marginHorizontal: 16, marginVertical: 12, paddingLeft: 12 },
  logo: { width: 26, height: 26, borderRadius: 4 },
  divider: { alignSelf: 'stretch', width: 1, marginHorizontal: 4, backgroundColor: 'white' },
});
