/*
 * Fills the space of failed content with a picture, a heading and a Reload button, plus a close
 * button on request. It holds no state: Loaded and LoadingList pass their retry as onRefresh, and
 * replace this view once the status changes.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { CloseButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { NetworkErrorPicture } from '#img/network_error.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';

interface Props {
  /**
   * Optional: without it the Reload button still shows but does nothing, so a caller with nothing
   * to retry sets hideRefresh.
   */
  onRefresh?: () => void;
  hideRefresh?: boolean;
  /** Shows a button that closes the page. */
  showClose?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Replaces content that could not be loaded. */
export function NetworkErrorView({ onRefresh, hideRefresh = false, showClose = false, style }: Props) {
  // The close button is positioned absolutely, so it does not shift the centred content, and its
  // top offset comes from the iOS status bar height. Reload wraps onRefresh in a function so that
  // the press event is not passed on.
  return (
    <View style={[styles.view, style]}>
      <NetworkErrorPicture />
      <SemiboldText accessibilityRole="header" style={styles.title}>
        Network Error
      </SemiboldText>
      {showClose && (
        <CloseButton style={[styles.close, { top: iosStatusBarHeight() }]} onPress={NativeNavigator.popOrDismiss} />
      )}
      {!hideRefresh && (
        <Touchable
          accessibilityRole="button"
          hitSlop={touchArea(50, 20)}
          style={styles.reloadButton}
          onPress={() => onRefresh?.()}
        >
          <SemiboldText style={styles.reload}>Reload</SemiboldText>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The view grows to fill its parent, which must have height to spare for the centring to show.
 * LoadingList provides that by letting its empty content grow.
 */
const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  title: { marginTop: 32, fontSize: 18, color: J6Colors.darkText, textAlign: 'center' },
  close: { position: 'absolute', left: 8 },
  reloadButton: { marginTop: 9 },
  reload: {
    fontSize: 16,
    color: J6Colors.nivoPurple,
    textAlign: 'center',
    textDecorationLine: 'underline',
  },
});
