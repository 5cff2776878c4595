/*
 * Plays one video over a black page, with a translucent title bar on top. The system's back button
 * and the bar's own button both leave through `popOrDismiss`, so the two ways out behave alike.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Video } from '#community/components/video/Video.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { useBackButton } from '#utils/hooks/useBackButton.ts';

/** Plays a chosen or stored video full screen. */
export function VideoPreview({ source }: { source?: { uri: string } }) {
  // Returning true marks the press as handled, as with React Native's `BackHandler`, so that it
  // does not also trigger the default action.
  useBackButton(() => {
    NativeNavigator.popOrDismiss();
    return true;
  });
  // Without a source the page stays black but keeps its bar, so the user can still leave. The bar
  // comes after the video because later siblings are drawn on top. Its tint belongs to the safe
  // area view, so it also covers the strip behind the status bar, while the title stays below that
  // strip.
  return (
    <View style={styles.page}>
      <StatusBar statusBarStyle="light-content" />
      {source && <Video source={source} autoplay style={styles.video} />}
      <SafeAreaView edges={['top']} style={styles.top}>
        <View style={styles.bar}>
          <SemiboldText accessibilityRole="header" style={styles.title}>
            Preview
          </SemiboldText>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="Back"
            hitSlop={touchArea(24)}
            style={styles.back}
            onPress={() => NativeNavigator.popOrDismiss()}
          >
            <Icon name={Platform.OS === 'ios' ? 'back' : 'back-android'} color="white" />
          </Touchable>
        </View>
      </SafeAreaView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'black' },
  video: { width: '100%', height: '100%' },
  top: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: '#00000055' },
  bar: { alignItems: 'center', justifyContent: 'center', height: 44 },
  title: { fontSize: 17, color: 'white' },
  back: { position: 'absolute', top: 10, left: 12 },
});
