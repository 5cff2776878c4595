/*
 * Shows a list of images in a pager with buttons for closing and, if the parent handles it,
 * deleting. The list is copied into state at the first render, and deletions change only that
 * state; the parent learns of each through a callback. The pager's ref tells which image is on
 * screen, and a zoomed image switches paging off so that the two gestures do not compete.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pager, type PagerHandle } from '#components/Pager.tsx';
import { ZoomableImage } from '#components/ZoomableImage.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { BoxNoneView } from './BoxNoneView.tsx';
import { J6Button } from './J6Button.tsx';

interface J6ImageViewerProps {
  /** The images' URLs. */
  imgList?: readonly string[];
  /** The image that is shown first. */
  index?: number;
  /** Shows the delete button; called with the index of the deleted image. */
  onDeleteImage?: (index: number) => void;
}

/** The page that shows images on the whole screen. */
export function J6ImageViewer({ imgList = [], index = 0, onDeleteImage }: J6ImageViewerProps) {
  // imgList is only the starting value: a new list passed in later does not change what is shown.
  const [images, setImages] = useState(imgList);
  const [zoomed, setZoomed] = useState(false);
  const pager = useRef<PagerHandle>(null);

  const deleteImage = () => {
    if (!pager.current) return;
    // The index counts in the list as it stands now, after earlier deletions. Once "a" of a, b, c
    // is gone, deleting "b" reports 0, not 1, so the parent must apply deletions in the order they
    // arrive.
    const deleted = pager.current.index;
    // Compared by place, not by URL, so a picture that is listed twice loses only one copy.
    const rest = images.filter((_, place) => place !== deleted);
    setImages(rest);
    // The zoomed image may be the one that goes. Left at true, this would keep the pager from
    // scrolling to the others.
    setZoomed(false);
    if (rest.length === 0) NativeNavigator.popOrDismiss();
    onDeleteImage?.(deleted);
  };

  return (
    <View style={styles.page}>
      <StatusBar statusBarStyle="light-content" />
      <Pager ref={pager} initialIndex={index} scrollEnabled={!zoomed}>
        {images.map((uri, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an image may be there twice
          <ZoomableImage key={`image-${place}-${uri}`} source={{ uri }} maximumZoom={3} onZoom={setZoomed} />
        ))}
      </Pager>
      <BoxNoneView style={styles.buttons}>
        <J6Button image="close" tintColor="white" accessibilityLabel="Close" onPress={NativeNavigator.popOrDismiss} />
        {onDeleteImage && (
          <J6Button image="delete" tintColor="white" accessibilityLabel="Delete" onPress={deleteImage} />
        )}
      </BoxNoneView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#333333' },
  buttons: {
    position: 'absolute',
    top: 40,
    left: 16,
    right: 16,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
});
