import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet, View } from 'react-native';

interface Props extends ActivityIndicatorProps {
  maskColor?: string;
}

/** Dims its parent and blocks its touches while a request runs. The other props go to the indicator. */
export function MaskActivityIndicator({ color = 'white', maskColor = '#00000055', ...indicator }: Props) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.mask, { backgroundColor: maskColor }]}>
      <ActivityIndicator accessibilityLabel="Loading" {...indicator} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  mask: { alignItems: 'center', justifyContent: 'center' },
});
