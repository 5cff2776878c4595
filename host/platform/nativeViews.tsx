import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native-web';

/** Change something outside the page and show nothing in it. */
const unseen = ['QXRNStatusBar'];

/** A view that only the host can draw; the stand-in shows its name. */
export function requireNativeComponent(name: string) {
  return function NativeView({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
    if (unseen.includes(name)) return <View testID={name} />;
    return (
      <View testID={name} style={[{ backgroundColor: '#e8eaf2', justifyContent: 'center', overflow: 'hidden' }, style]}>
        {children ?? <Text style={{ color: '#7a7f95', fontSize: 12, textAlign: 'center' }}>{name}</Text>}
      </View>
    );
  };
}
