/*
 * Lists the popular categories of products, headed by a strip of promotions for users with a
 * registry. Nothing loads on mount; the parent calls `triggerFirstLoad` through the ref when the
 * tab is selected. That call, a pull and a retry all go through the same `load`, which notes that
 * a load has been started. Later selections of the tab therefore leave the list as it is.
 */
import { useImperativeHandle, useRef } from 'react';
import { Image, Platform, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { type GoodsCategoryRecord, getPopularCategories } from '#api/discover.ts';
import { useAppSelector } from '#app/store.ts';
import { useOwnRegistry } from '#baby-registry/data/useOwnRegistry.ts';
import { LoadingList } from '#common/LoadingList.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { EVERY_ROW } from '#components/list/everyRow.ts';
import { usePagedLoad } from '#components/list/usePagedLoad.ts';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { CategorySection2 } from '#recommendations/components/shop/CategorySection2.tsx';
import { scrollYProps, type TabPageProps, topInsetProps } from '#recommendations/components/tabPage.tsx';
import { hasRegistry } from '#utils/apps.ts';
import { followLink } from '#utils/contentLinks.ts';
import { useAction } from '#utils/hooks/useAction.ts';

type Props = Pick<TabPageProps, 'ref' | 'contentInsetTop' | 'onScrollYUpdate'>;

/** The popular categories. They load when the tab is first selected. */
export function RecommendShopList({ ref, contentInsetTop, onScrollYUpdate }: Props) {
  const userHasRegistry = useAppSelector(hasRegistry);
  const categories = usePagedLoad(async () => ({ items: await getPopularCategories() }), { loadOnMount: false });
  // A ref rather than state, since nothing on screen depends on it. It is set when a load starts,
  // not when it succeeds, so after a failure only a pull or a retry loads again, not another tap
  // on the tab.
  const triggeredFirstLoad = useRef(false);
  const [load] = useAction(() => {
    triggeredFirstLoad.current = true;
    return categories.refresh();
  });
  // The parent may call this on every selection; from the second time on it does nothing.
  useImperativeHandle(ref, () => ({
    triggerFirstLoad() {
      if (!triggeredFirstLoad.current) load();
    },
  }));

  return (
    <LoadingList<GoodsCategoryRecord>
      list={{ ...categories, refresh: load, retry: load }}
      renderItem={({ item }) => <CategorySection2 category={item} pageSource="recom_homepage_shop" />}
      keyExtractor={({ uuid }) => String(uuid)}
      {...EVERY_ROW}
      removeClippedSubviews
      ListHeaderComponent={userHasRegistry && !categories.refreshing ? <Promotions /> : null}
      ItemSeparatorComponent={SectionSeparator}
      ListFooterComponent={null}
      contentContainerStyle={styles.content}
      {...(Platform.OS === 'ios' && topInsetProps(contentInsetTop, { belowStatusBar: true }))}
      {...scrollYProps(onScrollYUpdate)}
    />
  );
}

/**
 * The list drops this header while it refreshes, so it is mounted anew afterwards and its hooks
 * start over.
 */
function Promotions() {
  useOwnRegistry();
  const promotions = useAppSelector((state) => state.br.home_promotions);
  // Sized to leave a tile cut off at the edge, which hints at scrolling. On a screen 376 wide,
  // (376 - 16) / 4.5 - 8 gives 72; with the gap of 8, four tiles end at 336, and 40 of the fifth
  // remain visible.
  const width = (useWindowDimensions().width - 16) / 4.5 - 8;
  // The separator stays even when there are no promotions.
  return (
    <>
      {promotions?.length ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          scrollsToTop={false}
          contentContainerStyle={styles.strip}
        >
          {promotions.map(({ icon, text, link }, index) => (
            <Touchable
              // biome-ignore lint/suspicious/noArrayIndexKey: two promotions may share a link
              key={`${link}-${index}`}
              accessibilityRole="link"
              style={{ width }}
              onPress={() => followLink(link, NativeNavigator.openURL)}
            >
              <Image source={{ uri: icon }} resizeMode="contain" style={{ width, height: width }} />
              <Text numberOfLines={2} style={styles.promotion}>
                {text}
              </Text>
            </Touchable>
          ))}
        </ScrollView>
      ) : null}
      <SectionSeparator />
    </>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 8, padding: 16 },
  promotion: { marginTop: 6, fontSize: 13, color: J6Colors.darkText, textAlign: 'center' },
  content: { paddingBottom: 100 },
});
