import { StyleSheet, View } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { BannerBackground } from './img/banner_background.tsx';

/** The explanation above a step's list. */
export function Banner({ lines, color = J6Colors.darkText }: { lines: string[]; color?: string }) {
  return (
    <View style={styles.banner}>
      <BannerBackground width="100%" height="100%" resizeMode="cover" style={StyleSheet.absoluteFill} />
      {lines.map((line) => (
        <Text key={line} style={[styles.line, { color }]}>
          {line}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { minHeight: 100, justifyContent: 'center' },
  line: { marginHorizontal: 16, fontSize: 16, lineHeight: 21, textAlign: 'center' },
});
