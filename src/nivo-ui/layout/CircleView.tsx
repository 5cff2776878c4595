/*
 * Draws a circular container that centres its children. The caller's `style` is last in the list,
 * so it wins over the size, colour and border given by the other props.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { circle } from '#components/base/circle.ts';

interface Props extends Pick<ViewProps, 'style' | 'children'> {
  size: number;
  color?: string;
  borderWidth?: number;
  borderColor?: string;
}

export function CircleView({ size, color, borderWidth, borderColor, style, children }: Props) {
  return (
    <View style={[styles.centred, circle(size), { backgroundColor: color, borderWidth, borderColor }, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
