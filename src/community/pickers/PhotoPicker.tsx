/*
 * Shows the photos of the device in a grid and reports each tap to a callback. `PhotoPicker` first
 * asks for permission and mounts the grid only when it is granted. The grid reads the library page
 * by page through `useCameraRoll` and keeps the selection in its own state, started from the
 * `selected` prop. In single mode the first pick also closes the page.
 */
import { type ReactNode, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { LoadingList } from '#common/LoadingList.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { PhotoPickerImageItem } from '#community/components/PhotoPickerImageItem.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { LoadingMoreFooter } from '#components/list/LoadingMoreFooter.tsx';
import { usePagedLoad } from '#components/list/usePagedLoad.ts';
import { type CameraRollPhoto, hostModule } from '#native-modules/host.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useStateFromProp } from '#utils/hooks/useStateFromProp.ts';
import { PermissionAndroidUtil } from '#utils/PermissionAndroidUtil.ts';

interface Props {
  maximum?: number;
  imagesPerRow?: number;
  /** Closes the page at the first pick. */
  selectSingleItem?: boolean;
  assetType?: string;
  groupTypes?: string;
  selected?: CameraRollPhoto[];
  /** Called at every tap, including one that deselects a photo or exceeds the maximum. */
  callback?: ((selected: CameraRollPhoto[], image: CameraRollPhoto) => void) | null;
  selectedMarker?: ReactNode;
}

const PAGE_SIZE = 60;
const MARGIN = 5;

const encodePath = (uri: string) => encodeURIComponent(uri).replace(/%3A|%2F/g, decodeURIComponent);

/** The library continues from a cursor, so the list's offset only counts the pages. */
function useCameraRoll({ assetType = 'Photos', groupTypes = 'SavedPhotos' }: Props) {
  // Kept in a ref because it must be current at the next read and has no effect on what is
  // rendered.
  const cursor = useRef<string>(undefined);
  const readPage = async (pagesRead: number) => {
    const isAndroid = Platform.OS === 'android';
    // Without the host's module `page` is undefined, which below gives no items and an offset of
    // -1.
    const page = await hostModule('PhotoLibrary')?.getPhotos?.({
      first: PAGE_SIZE,
      assetType,
      ...(cursor.current && { after: cursor.current }),
      ...(!isAndroid && { groupTypes }),
    });
    const images = page?.edges.map(({ node }) => node.image) ?? [];
    // An empty page leaves the cursor where it was.
    if (images.length) cursor.current = page?.page_info.end_cursor;
    // The offset goes 0, 1, 2 and so on while the library reports another page, and -1 when it
    // does not.
    return {
      items: isAndroid ? images.map((image) => ({ ...image, uri: encodePath(image.uri) })) : images,
      next_offset: page?.page_info.has_next_page ? pagesRead + 1 : -1,
    };
  };
  // Photos have no id here, so the URI identifies them, as it does in the selection and in the
  // grid's keys.
  return usePagedLoad(readPage, { keyOf: ({ uri }) => uri });
}

function PhotoGrid(props: Props) {
  const { maximum = 15, imagesPerRow = 4, selectSingleItem = false, callback, selectedMarker } = props;
  const roll = useCameraRoll(props);
  const [selected = [], setSelected] = useStateFromProp(props.selected);
  // A ref rather than state, so that a second tap sees it even before the next render.
  const isClosing = useRef(false);
  const isSelected = (image: CameraRollPhoto) => selected.some(({ uri }) => uri === image.uri);

  // Returns the selection that a tap leads to, without changing state. A selected photo is taken
  // out; another is appended while there is room, so with 15 of 15 selected a new tap returns the
  // same list. In single mode the old selection is dropped first, and the new photo replaces it.
  function selectionAfter(image: CameraRollPhoto) {
    if (isSelected(image)) return selected.filter(({ uri }) => uri !== image.uri);
    const kept = selectSingleItem ? [] : selected;
    return kept.length < maximum ? [...kept, image] : kept;
  }

  function select(image: CameraRollPhoto) {
    // Once a pick has closed the page, further taps are ignored, or they would close another page
    // and call back again.
    if (isClosing.current) return;
    const selection = selectionAfter(image);
    setSelected(selection);
    // Closed first: the callback may open the next page.
    isClosing.current = selectSingleItem && selection.length === 1;
    if (isClosing.current) NativeNavigator.popOrDismiss();
    callback?.(selection, image);
  }
  // Rows outlive a render.
  const latestSelect = useLatest(select);

  // `isSelected` is a new function at each render. Given as `extraData`, it tells the list to draw
  // its rows again when the selection changes.
  return (
    <LoadingList
      list={roll}
      numColumns={imagesPerRow}
      keyExtractor={({ uri }) => uri}
      extraData={isSelected}
      renderItem={({ item }) => (
        <PhotoPickerImageItem
          item={{ image: item }}
          selected={isSelected(item)}
          selectedMarker={selectedMarker}
          imageMargin={MARGIN}
          imagesPerRow={imagesPerRow}
          onClick={(image) => latestSelect.current(image)}
        />
      )}
      pullToRefresh={false}
      empty={<Text style={styles.message}>No photo</Text>}
      ListFooterComponent={
        !roll.hasEnded && roll.status !== 'failed' ? (
          <LoadingMoreFooter
            loadingState={roll.loadingState === 'failed' ? 'failed' : 'loading'}
            onRetry={roll.retry}
          />
        ) : null
      }
      contentContainerStyle={styles.grid}
    />
  );
}

const REFUSALS = {
  denied: 'No photo',
  neverAskAgain: 'Please grant storage access permission in android application setting page',
};

/** Android's picker over the camera roll. iOS uses the host's. */
export function PhotoPicker(props: Props) {
  // Undefined until the request is answered; meanwhile only the title bar is shown.
  const [permission, setPermission] = useState<'granted' | keyof typeof REFUSALS>();
  // The two callbacks report a grant and a lasting refusal. The promise fills in 'denied' only if
  // neither has set a value, and it needs the updater for that, since `permission` in this closure
  // is still the undefined of the first render.
  useOnMount(() => {
    PermissionAndroidUtil.requestPermission(
      () => setPermission('granted'),
      () => setPermission('neverAskAgain'),
    ).then(() => setPermission((known) => known ?? 'denied'));
  });
  // Returning true marks the press as handled, so nothing else acts on it.
  useBackButton(() => {
    NativeNavigator.dismiss();
    return true;
  });
  return (
    <TitledPage title="Choose a Photo">
      {permission === 'granted' ? (
        <PhotoGrid {...props} />
      ) : (
        permission && <Text style={styles.message}>{REFUSALS[permission]}</Text>
      )}
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  grid: { paddingTop: MARGIN, paddingLeft: MARGIN },
  message: { padding: 32, fontSize: 16, color: J6Colors.lightText, textAlign: 'center' },
});
