/*
 * Runs a GIF search page that shows a grid of categories while the keyword is empty and a paged
 * grid of results for any other keyword. A typed search and a tapped category both end in
 * `startSearch`, whose state decides which of the two grids is mounted. Results come page by page
 * from `gifPage`. A tapped result goes through `choose`, which hands it to the callback and then
 * closes the page.
 */
import { type ReactNode, useRef, useState } from 'react';
import { FlatList, Platform, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { GifItem } from '#api/GiphyAPI.ts';
import { gifCategoryList } from '#api/stickers.ts';
import { Loaded } from '#common/Loaded.tsx';
import { LoadingList } from '#common/LoadingList.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { J6Search, type J6SearchHandle } from '#components/j6/J6Search.tsx';
import { Text } from '#components/j6/Text.tsx';
import { usePagedLoad } from '#components/list/usePagedLoad.ts';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useStatusBarInset } from '#utils/hooks/useStatusBarInset.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { gifPage } from './gifPage.ts';
import { GifAttribution } from './img/gif_attribution.tsx';

interface Category {
  title: string;
  url: string;
}

/**
 * A response that is not an array becomes an empty list, so the grid gets an array whatever the
 * service sends. A rejected request still rejects and is left to `useLoad`.
 */
async function loadCategories(): Promise<Category[]> {
  const categories = await gifCategoryList();
  return Array.isArray(categories) ? categories : [];
}

function Cell(props: { uri: string; label: string; onPress: () => void; children?: ReactNode }) {
  const { width } = useWindowDimensions();
  // Two cells and the gap fill the window: at a width of 391, each cell is (391 - 1) / 2 = 195
  // wide. The height is half the window rounded up, 196 here, and stays at 200 for windows wider
  // than 400.
  const size = { width: (width - GAP) / 2, height: Math.min(Math.ceil(width / 2), 200) };
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={props.label} style={styles.cell} onPress={props.onPress}>
      <ResizeImage source={{ uri: props.uri }} resizeMode="cover" style={size} />
      {props.children}
    </Pressable>
  );
}

function Categories({ categories, onChoose }: { categories: Category[]; onChoose: (title: string) => void }) {
  const renderItem = useRowRenderer<Category>(({ item: { title, url } }) => (
    <Cell uri={url} label={title} onPress={() => onChoose(title)}>
      <Text numberOfLines={1} style={styles.category}>
        {title}
      </Text>
    </Cell>
  ));
  return <FlatList {...GRID} data={categories} renderItem={renderItem} />;
}

function Results({ keyword, onChoose }: { keyword: string; onChoose: (gif: GifItem) => void }) {
  // The URL identifies a row here and in `keyExtractor` below, so change both together.
  const gifs = usePagedLoad((offset) => gifPage(keyword, offset), { keyOf: ({ url }) => url });
  return (
    <LoadingList
      {...GRID}
      list={gifs}
      keyExtractor={({ url }) => url}
      renderItem={({ item }) => <Cell uri={item.downsampled ?? item.url} label="GIF" onPress={() => onChoose(item)} />}
      initialNumToRender={8}
      onEndReachedThreshold={0.1}
      pullToRefresh={false}
      empty={<Text style={styles.noResult}>No result!</Text>}
    />
  );
}

/** Finds a GIF by category or keyword, and passes it to `callback`. */
export function SearchGif({ callback }: { callback?: ((gif: GifItem) => void) | null }) {
  // The load belongs to the page and not to `Categories`, which is unmounted during a search, so
  // its state is still there when the box is cleared.
  const categories = useLoad(loadCategories);
  // The count is the results' React key, so that each search mounts a new list.
  const [search, setSearch] = useState({ keyword: '', count: 0 });
  // A ref changes at once, whereas state would still read false for a second tap that arrives
  // before the next render.
  const isChosen = useRef(false);
  const box = useRef<J6SearchHandle>(null);
  // The count rises even if the keyword is the same: searching "hugs" twice goes from count 1 to 2
  // and starts over from the first page.
  const startSearch = (keyword: string) => setSearch(({ count }) => ({ keyword, count: count + 1 }));
  const chooseCategory = (title: string) => {
    // Text that isn't empty is ignored by `onChangeText`, so filling the box would not search by
    // itself; the next line does.
    box.current?.type(title);
    startSearch(title);
  };
  // Back leaves without calling `callback`. Returning true marks the press as handled, as with
  // React Native's `BackHandler`.
  useBackButton(() => {
    NativeNavigator.dismiss();
    return true;
  });

  const paddingTop = useStatusBarInset();

  // The flag is set before the callback runs and is not reset, so one page hands over at most one
  // GIF however often the cells are tapped while it closes.
  function choose(gif: GifItem) {
    if (isChosen.current) return;
    isChosen.current = true;
    callback?.(gif);
    NativeNavigator.popOrDismiss();
  }

  // Typing alone does not search: `onChangeText` acts on empty text only, which brings the
  // categories back, and other text waits for `onSearch`. The foot lies over the end of the grid,
  // which is why `styles.grid` has padding at the bottom.
  return (
    <View style={[styles.page, { paddingTop }]}>
      <J6Search
        ref={box}
        placeholder="Search for GIFs"
        text={search.keyword}
        style={Platform.OS === 'ios' ? styles.barIos : styles.barAndroid}
        onSearch={startSearch}
        onChangeText={(text) => text || startSearch('')}
      />
      {search.keyword ? (
        <Results key={search.count} keyword={search.keyword} onChoose={choose} />
      ) : (
        <Loaded load={categories} loading={<Spinner style={styles.spinner} />}>
          {(loaded) => <Categories categories={loaded} onChoose={chooseCategory} />}
        </Loaded>
      )}
      <View
        accessible
        accessibilityLabel="Powered by Giphy"
        style={[styles.foot, { paddingBottom: iosSafeBottomPadding() }]}
      >
        <GifAttribution />
      </View>
    </View>
  );
}

/**
 * `styles` reads this while the module loads, and `GRID` reads `styles`, so these three must keep
 * their order. `Cell` reads it only when it renders.
 */
const GAP = 1;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  barIos: { marginVertical: 5 },
  barAndroid: { elevation: 4 },
  spinner: { flexGrow: 0 },
  row: { gap: GAP, marginBottom: GAP },
  grid: { paddingBottom: 50 },
  cell: { backgroundColor: J6Colors.border },
  category: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    padding: 8,
    fontSize: 18,
    color: 'white',
    backgroundColor: '#88888850',
  },
  noResult: { padding: 32, fontSize: 16, color: J6Colors.lightText, textAlign: 'center' },
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center', backgroundColor: 'black' },
});

/**
 * Shared by both grids so that they look alike. With "handled", a tap on a cell counts while the
 * keyboard is open; by default the first tap would only close the keyboard.
 */
const GRID = {
  numColumns: 2,
  columnWrapperStyle: styles.row,
  contentContainerStyle: styles.grid,
  keyboardShouldPersistTaps: 'handled',
} as const;
