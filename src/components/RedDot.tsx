import { StyleSheet, View, type ViewStyle } from 'react-native';
import { circle } from '#components/base/circle.ts';
import { J6Colors } from './j6/J6Colors.ts';

interface Props {
  size?: number;
  color?: string;
  borderSize?: number;
  borderColor?: string;
  /** The dot's position in its container. */
  pos?: Pick<ViewStyle, 'top' | 'right' | 'bottom' | 'left'>;
}

/** The unread dot, inside a ring that separates it from the background. */
export function RedDot(props: Props) {
  const { size = 8, color = J6Colors.iloPink, borderSize = 2, borderColor = 'white' } = props;
  const { pos = { top: -4, right: -10 } } = props;
  return (
    <View testID="red-dot" style={[styles.ring, circle(size + 2 * borderSize), { backgroundColor: borderColor }, pos]}>
      <View style={[circle(size), { backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { position: 'absolute', alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
