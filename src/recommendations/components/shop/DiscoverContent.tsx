/*
 * Loads the stores, brands, categories and recently viewed products in one request and shows each
 * group as a section with a button in its header. `useDiscoverHome` turns the reply into plain
 * lists, so the rendering code needs no checks for absent data. After that the recent list is kept
 * up to date by browse events, without another request. Most taps lead to a native page; the
 * stores' header button opens a dialog on this page instead.
 */
import { memo, type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getDiscoverHome } from '#api/discover.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import {
  CreateGoodsDialog,
  type CreateGoodsDialogHandle,
} from '#baby-registry/components/customProduct/CreateGoodsDialog.tsx';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { Loaded } from '#common/Loaded.tsx';
import { inOrder } from '#components/base/inOrder.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { MoreLabel } from '#recommendations/cards/parts/MoreLabel.tsx';
import { toastLoadError } from '#utils/errorText.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { GoodsVerticalCellLoader } from './GoodsVerticalCell.tsx';
import { TileGrid } from './TileGrid.tsx';

/**
 * Applies when a browse event adds a product, not to the list from the server. If 15 distinct
 * products were loaded, all 15 show until the next event cuts the list to 12.
 */
const MAX_RECENT = 12;

/**
 * Extends the result of `useLoad` with a different `retry`, so it can be passed to `Loaded` as it
 * is.
 */
function useDiscoverHome(pageSource: string) {
  const component = useAnalyticsComponent();
  const load = useLoad(async () => {
    // The toast is extra: the error must be thrown again, or the load would count as a success
    // with empty lists.
    const home = await getDiscoverHome().catch((error) => {
      toastLoadError(error);
      throw error;
    });
    // An empty reply or an absent field becomes an empty list, which the sections rely on when
    // they read `length`.
    const { stores = [], brands = [], categories = [], recent_browse_goods = [] } = home ?? {};
    // Logged only once the reply is in, since the event names the brands that were received,
    // joined by commas.
    AppInfo.logV2(component, LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_ADD_ITEM_POPULAR_BRAND, {
      target_type: brands.map(({ name }) => name).join(','),
      page_source: pageSource,
    });
    // A `Set` keeps the first occurrence of each id and the order. Duplicates must go because the
    // ids become the keys of the cells.
    return { stores, brands, categories, recent: [...new Set(recent_browse_goods.map(({ guid }) => guid))] };
  });
  // Puts the product at the front and drops its older entry: with `[a, b, c]`, viewing `b` gives
  // `[b, a, c]`. The cut comes after removing duplicates, so viewing a listed product again pushes
  // nothing out. Events without an id are ignored.
  useBusEvent(J6PubSubEvents.BROWSE_GOODS, ({ guid }) => {
    if (guid) load.update((home) => ({ ...home, recent: [...new Set([guid, ...home.recent])].slice(0, MAX_RECENT) }));
  });
  // A retry refreshes instead of starting over, so the error view stays on screen until a load succeeds.
  return { ...load, retry: load.refresh };
}

/** Stores, brands, recently viewed products and categories to add items from. */
export const DiscoverContent = memo(function DiscoverContent({ pageSource }: { pageSource: string }) {
  // The page source is a string, so `memo` can skip renders of the parent that leave it unchanged.
  const load = useDiscoverHome(pageSource);
  const dialog = useRef<CreateGoodsDialogHandle>(null);

  // The dialog is rendered beside the scroll view and only with loaded data, so its ref can be
  // null before that. Cells among the recent products add a suffix to the page source, for example
  // `home` becomes `home_keep_shopping`, which tells their taps from those elsewhere on the page.
  return (
    <Loaded load={load}>
      {({ stores, brands, categories, recent }) => (
        <>
          <ScrollView contentContainerStyle={styles.content}>
            <Section
              title="Popular Stores"
              entries={stores}
              button="Add from any store"
              onPress={() => dialog.current?.show()}
            >
              <View style={styles.stores}>
                {inOrder(stores, (store) => (
                  <Touchable
                    accessibilityRole="link"
                    accessibilityLabel={store.name}
                    style={styles.store}
                    onPress={() => PageNav.openStorePage(store, pageSource)}
                  >
                    <GoodsImage uri={store.main_image} containerStyle={styles.logoBox} imageStyle={styles.logo} />
                  </Touchable>
                ))}
              </View>
            </Section>
            <Section title="Popular Brands" entries={brands} onPress={() => PageNav.openBrandAllPage(pageSource)}>
              <TileGrid
                tiles={brands}
                imageOf={(brand) => brand.main_image}
                onPress={(brand) => PageNav.openBrandPage(brand.uuid, pageSource, brand)}
              />
            </Section>
            <Section
              title="Keep Shopping For..."
              entries={recent}
              onPress={() => PageNav.openBrowseHistoryPage(pageSource)}
            >
              <ScrollView
                horizontal
                showsHorizontalScrollIndicator={false}
                scrollsToTop={false}
                contentContainerStyle={styles.recent}
              >
                {recent.map((guid) => (
                  <GoodsVerticalCellLoader key={guid} goodsUuid={guid} pageSource={`${pageSource}_keep_shopping`} />
                ))}
              </ScrollView>
            </Section>
            <Section title="Categories" entries={categories} onPress={() => PageNav.openCategoryAllPage(pageSource)}>
              <TileGrid
                tiles={categories}
                imageOf={(category) => category.thumbnail_url}
                onPress={(category) => PageNav.openCategoryPage(category, pageSource)}
              />
            </Section>
          </ScrollView>
          <CreateGoodsDialog ref={dialog} shouldShow pageSource={pageSource} />
        </>
      )}
    </Loaded>
  );
});

interface SectionProps {
  title: string;
  /** A section without entries is left out. */
  entries: unknown[];
  /**
   * Text for the header's `MoreLabel`; when left out, the label gets `undefined`.
   */
  button?: string;
  /**
   * Runs for the button in the header only; the children handle their own taps.
   */
  onPress: () => void;
  children: ReactNode;
}

/**
 * The caller creates the children's elements even for an empty section, but they are never mounted
 * here, so no cell in them starts a lookup.
 */
function Section({ title, entries, button, onPress, children }: SectionProps) {
  if (entries.length === 0) return null;
  return (
    <>
      <View style={styles.header}>
        <SemiboldText accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </SemiboldText>
        <Touchable accessibilityRole="button" hitSlop={touchArea(60, 20)} onPress={onPress}>
          <MoreLabel text={button} />
        </Touchable>
      </View>
      {children}
    </>
  );
}

/**
 * Stores share a single row in equal widths, however many there are. A logo box gets its height
 * from its width: 89 wide makes it 53 high.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 100 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16, paddingTop: 24 },
  title: { flex: 1, fontSize: 16, color: J6Colors.darkText, textTransform: 'uppercase' },
  stores: { flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
  store: { flex: 1 },
  logoBox: { aspectRatio: 89 / 53 },
  logo: { width: '100%', height: '100%' },
  recent: { gap: 16, paddingHorizontal: 16 },
});
