/*
 * Shows a turning loader, with a caption beneath it when `text` is non-empty, in the middle of a
 * coloured layer. The layer is stretched over an outer view that takes the flexible space of its
 * parent, so `style` shapes the outer view while `bgColor` paints the layer.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TurningLoader } from '#components/TurningLoader.tsx';
import { Color } from './Color.ts';
import { SemiboldText } from './Text.tsx';

interface LoadingProps {
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
  text?: string;
}

/** Fills the space of its parent while something loads. */
export function Loading({ bgColor = Color.White, style, text }: LoadingProps) {
  return (
    <View style={[styles.area, style]}>
      <View style={[StyleSheet.absoluteFill, styles.layer, { backgroundColor: bgColor }]}>
        <TurningLoader turnDuration={900} />
        {text ? <SemiboldText style={styles.text}>{text}</SemiboldText> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  layer: { alignItems: 'center', justifyContent: 'center' },
  text: { width: '100%', maxWidth: 462, height: 48, marginTop: 28, fontSize: 40, textAlign: 'center' },
});
