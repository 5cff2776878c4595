import { StyleSheet, View, type ViewProps } from 'react-native';

interface Props extends Pick<ViewProps, 'style' | 'children'> {
  size: number;
  color?: string;
  borderWidth?: number;
  borderColor?: string;
}

export function CircleView({ size, color, borderWidth, borderColor, style, children }: Props) {
  const circle = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
  return <View style={[styles.centred, circle, { borderWidth, borderColor }, style]}>{children}</View>;
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
