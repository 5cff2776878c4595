import type { Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { Color } from './Color.ts';

interface RingProps extends Pick<ViewProps, 'style' | 'children'> {
  focused?: boolean;
  ref?: Ref<View>;
}

interface FrameProps extends RingProps {
  failed?: boolean;
  ringStyle?: StyleProp<ViewStyle>;
}

/** The ring takes no layout space. */
export function FocusRing({ focused, style, ...view }: RingProps) {
  return <View {...view} style={[styles.ring, focused && styles.focusedRing, style]} />;
}

/** The style of a field's outlined box; focus wins over failure. */
export function fieldBox(focused?: boolean, failed?: boolean) {
  return [styles.box, { borderColor: focused ? Color.Purple : failed ? Color.Red : Color.Border }];
}

/** A field's box in its focus ring. The ref and the style go to the box. */
export function FieldFrame({ focused, failed, ringStyle, style, ...view }: FrameProps) {
  return (
    <FocusRing focused={focused} style={ringStyle}>
      <View {...view} style={[styles.row, fieldBox(focused, failed), style]} />
    </FocusRing>
  );
}

const styles = StyleSheet.create({
  ring: { alignSelf: 'stretch', margin: -3, borderWidth: 3, borderRadius: 16, borderColor: Color.Transparent },
  focusedRing: { borderColor: Color.LightPurple2 },
  row: { flexDirection: 'row', alignItems: 'center' },
  box: { padding: 16, borderWidth: 1, borderRadius: 12, backgroundColor: Color.White },
});
