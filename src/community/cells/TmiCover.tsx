import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';

interface Props {
  /** The overlay's colour on iOS. On Android it is always light grey. */
  iosColor: string;
  fontSize: number;
  labelStyle: StyleProp<ViewStyle>;
}

/** Covers the image of a topic that is marked "too much information". */
export const TmiCover = ({ iosColor, fontSize, labelStyle }: Props) => (
  <View
    style={[
      StyleSheet.absoluteFill,
      styles.centred,
      { backgroundColor: Platform.OS === 'ios' ? iosColor : J6Colors.gray },
    ]}
  >
    <View style={[styles.centred, styles.label, labelStyle]}>
      <SemiboldText style={[styles.text, { fontSize }]}>TMI</SemiboldText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  label: { borderRadius: 4, backgroundColor: '#DC2A34' },
  text: { color: 'white' },
});
