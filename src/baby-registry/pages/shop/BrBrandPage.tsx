/*
 * Shows one brand: a coloured band at the top, the brand's details, its products, and a title bar
 * that fades in while scrolling. The brand and the products load separately, so rows can appear
 * before the brand does, or without it when its request fails. One animated scroll value links the
 * list to the title bar. A brand without a main image gets no header details, and its title bar
 * stays opaque instead.
 */
import { useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { type BrandRecord, getBrand, getBrandGoods } from '#api/discover.ts';
import { BRPageNames } from '#app/BRPageNames.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { FadingTitleBar } from '#community/components/bars/FadingTitleBar.tsx';
import { useEasedScroll } from '#components/collapsing/useEasedScroll.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { usePagedLoad } from '#components/list/usePagedLoad.ts';
import { NAV_THEME } from '#components/NavigationBars/theme.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';
import { BrandHeader } from './BrandHeader.tsx';
import { untilEmpty } from './BrowseList.tsx';
import { PRODUCTS_PER_PAGE, ProductList } from './ProductList.tsx';

interface Props {
  brandUuid: string;
  /** When given, the brand is not requested. */
  sourceBrand?: BrandRecord;
}

export function BrBrandPage({ brandUuid, sourceBrand }: Props) {
  const brand = useBrand({ brandUuid, sourceBrand });
  // The next offset is computed here: a page that holds products at offset 0 leads to 20, then 40,
  // and an empty page gives -1. A short page therefore still causes one more request.
  const list = usePagedLoad(async (offset) =>
    untilEmpty(await getBrandGoods(brandUuid, offset, PRODUCTS_PER_PAGE), offset + PRODUCTS_PER_PAGE),
  );
  // The initializer runs on the first render only, so the list and the title bar keep sharing the
  // same value across renders.
  const [scrollY] = useState(() => new Animated.Value(0));
  const onScroll = useEasedScroll(scrollY);
  // The band, the refresh indicator and the list header's padding all use this height; they have
  // to change together to stay aligned.
  const barHeight = NAV_THEME.height + iosStatusBarHeight();
  const color = brand?.profile_color || J6Colors.darkText;

  return (
    <View style={styles.page}>
      <View style={[styles.band, { height: barHeight, backgroundColor: color }]}>
        {brand?.profile_image ? <Image source={{ uri: brand.profile_image }} style={StyleSheet.absoluteFill} /> : null}
      </View>
      <ProductList
        list={list}
        hideBrand
        pageSource={BRPageNames.BrBrandPage}
        progressViewOffset={barHeight}
        scrollEventThrottle={16}
        onScroll={onScroll}
        ListHeaderComponent={
          <View style={{ paddingTop: barHeight }}>{brand?.main_image ? <BrandHeader brand={brand} /> : null}</View>
        }
      />
      <FadingTitleBar
        title={brand?.name}
        color={color}
        scrollY={scrollY}
        opaqueAt={50}
        isAlwaysOpaque={!brand?.main_image}
        topInset={iosStatusBarHeight()}
      />
    </View>
  );
}

/** The brand, once it is known; the impression is logged then. */
function useBrand({ brandUuid, sourceBrand }: Props): BrandRecord | undefined {
  const component = useAnalyticsComponent();
  const isMounted = useIsMounted();
  const [brand, setBrand] = useState(sourceBrand);
  useOnMount(() => {
    // A late answer after unmounting is dropped, and so is an answer without a brand. The event
    // carries the brand's name, so it can't be logged earlier.
    const show = (known?: BrandRecord) => {
      if (!known || !isMounted()) return;
      setBrand(known);
      AppInfo.logV2(component, LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_BRAND_DETAIL, { target_type: known.name });
    };
    // The state already starts with a given brand, so here `show` mainly logs the impression. The
    // second argument of `then` handles a failed request, but not an error thrown inside `show`.
    if (sourceBrand) show(sourceBrand);
    else getBrand(brandUuid).then(show, (error) => isMounted() && toastFailure(error));
  });
  return brand;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  band: { position: 'absolute', top: 0, left: 0, right: 0 },
});
