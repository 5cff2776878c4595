/*
 * Lays the same corner picture over each of the parent's four corners, turned to fit, and lets
 * touches through to whatever lies below.
 */
import { StyleSheet, View } from 'react-native';
import { inOrder } from '#components/base/inOrder.ts';
import { Corner5px } from '#img/corner_5px.tsx';

/** Covers its parent and makes its corners look round on a white page. */
export function J6CornerRadius() {
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      {inOrder(corners, (corner) => (
        <Corner5px style={[styles.corner, corner]} />
      ))}
    </View>
  );
}

/**
 * Going clockwise from the top left, each entry turns the picture by another 90 degrees, so the
 * unturned picture has to fit the top left.
 */
const corners = [
  { top: 0, left: 0 },
  { top: 0, right: 0, transform: [{ rotate: '90deg' }] },
  { bottom: 0, right: 0, transform: [{ rotate: '180deg' }] },
  { bottom: 0, left: 0, transform: [{ rotate: '270deg' }] },
];

const styles = StyleSheet.create({
  corner: { position: 'absolute' },
});
