import { useRef, useState } from 'react';
import {
  Animated,
  Image,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  StyleSheet,
  View,
} from 'react-native';
import { type BrandRecord, getBrand, getBrandGoods } from '#api/discover.ts';
import { BRPageNames } from '#app/BRPageNames.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { BackButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { usePagedLoad } from '#components/list/usePagedLoad.ts';
import { NAV_THEME } from '#components/NavigationBars/theme.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';
import { BrandHeader } from './BrandHeader.tsx';
import { untilEmpty } from './BrowseList.tsx';
import { PRODUCTS_PER_PAGE, ProductList } from './ProductList.tsx';

interface Props {
  brandUuid: string;
  /** Saves the request for the brand. */
  sourceBrand?: BrandRecord;
}

export function BrBrandPage({ brandUuid, sourceBrand }: Props) {
  const brand = useBrand({ brandUuid, sourceBrand });
  const list = usePagedLoad(async (offset) =>
    untilEmpty(await getBrandGoods(brandUuid, offset, PRODUCTS_PER_PAGE), offset + PRODUCTS_PER_PAGE),
  );
  const { opacity, onScroll } = useTitleFade();
  const isIOS = Platform.OS === 'ios';
  const bar = { height: NAV_THEME.height + iosStatusBarHeight(), paddingTop: iosStatusBarHeight() };
  const fill = { backgroundColor: brand?.profile_color || J6Colors.darkText };

  return (
    <View style={styles.page}>
      <StatusBar statusBarStyle="light-content" />
      <View style={[styles.layer, bar, fill]}>
        {brand?.profile_image ? <Image source={{ uri: brand.profile_image }} style={StyleSheet.absoluteFill} /> : null}
      </View>
      <ProductList
        list={list}
        hideBrand
        pageSource={BRPageNames.BrBrandPage}
        progressViewOffset={bar.height}
        scrollEventThrottle={16}
        onScroll={onScroll}
        ListHeaderComponent={
          <View style={{ paddingTop: bar.height }}>{brand?.main_image ? <BrandHeader brand={brand} /> : null}</View>
        }
      />
      <Animated.View style={[styles.layer, bar, fill, { opacity: brand?.main_image ? opacity : 1 }]}>
        <SemiboldText numberOfLines={1} style={[styles.title, isIOS && styles.centred]}>
          {brand?.name}
        </SemiboldText>
      </Animated.View>
      <View style={[styles.back, bar]}>
        <BackButton text={isIOS ? 'Back' : ''} tintColor="white" onPress={NativeNavigator.popOrDismiss} />
      </View>
    </View>
  );
}

/** The brand, once it is known; the impression is logged then. */
function useBrand({ brandUuid, sourceBrand }: Props): BrandRecord | undefined {
  const component = useAnalyticsComponent();
  const isMounted = useIsMounted();
  const [brand, setBrand] = useState(sourceBrand);
  useOnMount(() => {
    const show = (known?: BrandRecord) => {
      if (!known || !isMounted()) return;
      setBrand(known);
      AppInfo.logV2(component, LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_BRAND_DETAIL, { target_type: known.name });
    };
    if (sourceBrand) show(sourceBrand);
    else getBrand(brandUuid).then(show, (error) => isMounted() && toastFailure(error));
  });
  return brand;
}

/** Fades the title in over the first 50 points of scrolling. A jump of 10 points or more is smoothed by a spring. */
function useTitleFade() {
  const [offset] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() =>
    offset.interpolate({ inputRange: [0, 50], outputRange: [0, 1], extrapolate: 'clamp' }),
  );
  const previous = useRef(0);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    if (Math.abs(y - previous.current) >= 10) Animated.spring(offset, { toValue: y, useNativeDriver: true }).start();
    else offset.setValue(y);
    previous.current = y;
  };
  return { opacity, onScroll };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  layer: { position: 'absolute', top: 0, left: 0, right: 0, justifyContent: 'center' },
  title: { marginLeft: 70, marginRight: 16, fontSize: 16, color: 'white' },
  centred: { marginLeft: 80, marginRight: 80, textAlign: 'center' },
  back: { position: 'absolute', top: 0, left: 0, justifyContent: 'center' },
});
