import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet, View } from 'react-native';

/** Dims its parent and takes its touches while a request runs. The props go to the indicator. */
export function MaskActivityIndicator({ color = 'white', ...indicator }: ActivityIndicatorProps) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.mask]}>
      <ActivityIndicator accessibilityLabel="Loading" {...indicator} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  mask: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000055' },
});
