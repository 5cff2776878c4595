/*
 * Shows an icon above a text in a dark box. The parent alone decides when it appears and goes,
 * through `showAlert`; there is no timer here. The layer takes the window's size rather than its
 * parent's, so the box is centered in the window if the parent starts at the window's top left
 * corner.
 */
import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { SemiboldText } from './Text.tsx';

interface J6AlertProps {
  showAlert: boolean;
  iconUrl: PictureSource;
  copyCodeText: string;
}

/** A short notice over the page, such as "Copied"; touches pass through it. */
export const J6Alert = memo(function J6Alert({ showAlert, iconUrl, copyCodeText }: J6AlertProps) {
  const { width, height } = useWindowDimensions();
  // The hook above runs even while hidden, because React needs the same hooks in each render.
  if (!showAlert) return null;
  return (
    <View pointerEvents="none" style={[styles.layer, { width, height }]}>
      <View style={styles.box}>
        <PictureView source={iconUrl} iconColor="white" style={styles.picture} />
        <SemiboldText style={styles.text}>{copyCodeText}</SemiboldText>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, zIndex: 10, alignItems: 'center', justifyContent: 'center' },
  box: { width: 160, height: 160, alignItems: 'center', borderRadius: 10, backgroundColor: 'rgba(0,0,0,0.6)' },
  picture: { width: 64, height: 48, marginTop: 15, marginBottom: 18 },
  text: { fontSize: 24, color: 'white' },
});
