import { StyleSheet, View, type ViewProps } from 'react-native';
import { Color } from './Color.ts';

interface Props extends Pick<ViewProps, 'style' | 'children'> {
  focused?: boolean;
  failed?: boolean;
}

/** A field's box and its focus ring, which takes no layout space. */
export function FieldFrame({ focused, failed, style, children }: Props) {
  const borderColor = focused ? Color.Purple : failed ? Color.Red : Color.Border;
  return (
    <View style={[styles.ring, focused && styles.focusedRing]}>
      <View style={[styles.box, { borderColor }, style]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { margin: -3, borderWidth: 3, borderRadius: 16, borderColor: Color.Transparent },
  focusedRing: { borderColor: Color.LightPurple2 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
    backgroundColor: Color.White,
  },
});
