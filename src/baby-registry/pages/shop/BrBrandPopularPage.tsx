/*
 * Lists popular brands in pages of ten, each brand with a title row and a sideways row of
 * products. A brand record holds just the uuids of its products, so the cells receive a uuid and
 * not a product. "See All" passes the whole record to the brand page, which then skips its own
 * brand request.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { type BrandRecord, getPopularBrands } from '#api/discover.ts';
import { BRPageNames } from '#app/BRPageNames.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { usePagedLoad } from '#components/list/usePagedLoad.ts';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { MoreLabel } from '#recommendations/cards/parts/MoreLabel.tsx';
import { GoodsVerticalCellLoader } from '#recommendations/components/shop/GoodsVerticalCell.tsx';
import { BrowseList, untilEmpty } from './BrowseList.tsx';
import { BrowsePage } from './BrowsePage.tsx';

/**
 * Also the size of the render batches, so a full first response can be drawn in the first batch.
 */
const PAGE_SIZE = 10;

export function BrBrandPopularPage() {
  // With pages of ten the offsets run 0, 10, 20. Four brands at offset 10 still lead to a request
  // at 20; the empty answer there ends the list.
  const list = usePagedLoad(async (offset) =>
    untilEmpty(await getPopularBrands(offset, PAGE_SIZE), offset + PAGE_SIZE),
  );
  // The key joins uuid and index, so a brand that turns up again on a later page still has a key
  // of its own.
  return (
    <BrowsePage title="Popular brand" impression={LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_POPULAR_BRAND}>
      <BrowseList
        list={list}
        keyExtractor={(brand, index) => `${brand?.uuid}-${index}`}
        initialNumToRender={PAGE_SIZE}
        maxToRenderPerBatch={PAGE_SIZE}
        windowSize={5}
        ItemSeparatorComponent={SectionSeparator}
        renderItem={({ item }) => <BrandGroup brand={item} />}
      />
    </BrowsePage>
  );
}

/**
 * The logo, the description and the product uuids may be missing; the name and "See All" are shown
 * regardless. A cell's key is the bare uuid, so one brand must not list the same product twice.
 */
function BrandGroup({ brand }: { brand: BrandRecord }) {
  const pageSource = BRPageNames.BrBrandPopularPage;
  // iOS scrolls to the top on a status bar tap only while a single scroll view on screen allows
  // it, so the sideways rows opt out in favour of the outer list.
  return (
    <View>
      <View style={styles.header}>
        {brand.main_image ? (
          <Image source={{ uri: brand.main_image }} resizeMode="contain" style={styles.logo} />
        ) : null}
        <View style={styles.texts}>
          <SemiboldText accessibilityRole="header" numberOfLines={1} style={styles.name}>
            {brand.name}
          </SemiboldText>
          {brand.description ? (
            <Text numberOfLines={1} style={styles.description}>
              {brand.description}
            </Text>
          ) : null}
        </View>
        <Touchable
          accessibilityRole="button"
          hitSlop={touchArea(60, 20)}
          onPress={() => PageNav.openBrandPage(brand.uuid, pageSource, brand)}
        >
          <MoreLabel />
        </Touchable>
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollsToTop={false}
        contentContainerStyle={styles.cells}
      >
        {brand.summary_goods_uuids?.map((uuid) => (
          <GoodsVerticalCellLoader key={uuid} goodsUuid={uuid} pageSource={pageSource} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  logo: { width: 40, height: 40, borderRadius: 5, borderWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.border },
  texts: { flex: 1 },
  name: { fontSize: 18 },
  description: { fontSize: 14, color: J6Colors.lightText },
  cells: { gap: 16, paddingHorizontal: 16, paddingBottom: 4 },
});
