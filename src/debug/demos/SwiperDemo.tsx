/*
 * Shows a full-window swiper with one page per colour. A single colour list is mapped twice, once
 * for the coloured backgrounds and once for the ringed numbers in front, so both layers have the
 * same length and order. Page numbers start at 0 in both.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { circle } from '#components/base/circle.ts';
import { Swiper } from '#components/carousel/Swiper.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { StatusBar } from '#native-modules/StatusBar.tsx';

export function SwiperDemo() {
  // The hook renders again when the window changes size, for example on rotation, so the pages and
  // the ring are sized afresh.
  const { width, height } = useWindowDimensions();
  // The colours also serve as React keys, so they must differ from one another.
  const colors = [J6Colors.nivoPurple, J6Colors.iloPink, J6Colors.nivoGreen, J6Colors.nivoOrange];
  return (
    <>
      <StatusBar statusBarStyle="light-content" />
      <Swiper
        width={width}
        height={height}
        backgrounds={colors.map((color, index) => (
          <View key={color} style={{ width, height, backgroundColor: color }}>
            <Text style={styles.title}>{`Page title for page ${index}`}</Text>
          </View>
        ))}
        frontends={colors.map((color, index) => (
          <View key={color} style={[styles.centred, { width, height }]}>
            <View style={[styles.centred, styles.ring, circle(width - 32)]}>
              <Text style={styles.number}>{index}</Text>
            </View>
          </View>
        ))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 100, fontSize: 24, color: 'white', textAlign: 'center' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  ring: { borderWidth: 4, borderColor: 'white' },
  number: { fontSize: 64, color: 'white' },
});
