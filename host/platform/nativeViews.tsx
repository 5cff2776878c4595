import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native-web';

const LABEL = { position: 'absolute', width: '100%', color: '#7a7f95', fontSize: 12, textAlign: 'center' } as const;

/** A view that only the host can draw; the stand-in shows its name. Without a size in its style it has none. */
export function requireNativeComponent(name: string) {
  return function NativeView({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
    return (
      <View testID={name} style={[{ backgroundColor: '#e8eaf2', justifyContent: 'center', overflow: 'hidden' }, style]}>
        {children ?? <Text style={LABEL}>{name}</Text>}
      </View>
    );
  };
}
