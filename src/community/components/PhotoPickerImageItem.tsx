/*
 * Lays out one pressable square photo for a grid and shows a tick, or the caller's marker, over it
 * while it is selected. The item holds no selection itself: a press only hands the photo to
 * `onClick`, and the parent answers through `selected`.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { IconCheck } from '#img/icon_check.tsx';

interface Props<Photo extends { uri: string }> {
  item: { image: Photo };
  selected?: boolean;
  /** Replaces the tick. */
  selectedMarker?: ReactNode;
  imageMargin?: number;
  imagesPerRow?: number;
  /** Defaults to the window's width. */
  containerWidth?: number;
  onClick?: (image: Photo) => void;
}

/** A square photo in the picker's grid. It keeps the size of its first render. */
export function PhotoPickerImageItem<Photo extends { uri: string }>(props: Props<Photo>) {
  const { item, selected = false, selectedMarker, imageMargin = 5, imagesPerRow = 3, onClick } = props;
  const window = useWindowDimensions();
  // A width of 0 also falls back to the window's width.
  const width = props.containerWidth || window.width;
  // There is one more gap than photos, since an item adds no left margin and the container has to
  // supply the first gap. With a width of 320, 3 photos and a margin of 5, the edge is (320 - 4 *
  // 5) / 3 = 100.
  const [edge] = useState((width - (imagesPerRow + 1) * imageMargin) / imagesPerRow);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Photo"
      aria-selected={selected}
      onPress={() => onClick?.(item.image)}
      style={{ marginRight: imageMargin, marginBottom: imageMargin }}
    >
      <ResizeImage source={{ uri: item.image.uri }} style={{ width: edge, height: edge }} />
      {selected &&
        (selectedMarker || (
          <View style={styles.marker}>
            <IconCheck />
          </View>
        ))}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  marker: { position: 'absolute', top: 5, right: 5 },
});
