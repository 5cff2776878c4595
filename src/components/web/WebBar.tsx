/*
 * Lays out the buttons of a browser's title bar around a label and connects them to a `WebPage`.
 * It has no state of its own: `web` says whether a page is loading and which way its history goes,
 * and its functions do the work, except for closing and an optional reload of the caller's.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon, type IconName } from '#components/Icon.tsx';
import { QXIcons } from '#components/QXIcons.ts';
import type { WebPage } from './useWebPage.ts';
import { WebProgressBar } from './WebProgressBar.tsx';

interface Props {
  web: WebPage;
  /** The colour of every icon but "Stop". */
  tintColor?: string;
  /**
   * Applies to "Back" and "Forward" when there is no page in that direction.
   */
  disabledOpacity: number;
  showProgressBar?: boolean;
  style?: StyleProp<ViewStyle>;
  onClose(): void;
  /**
   * Takes the place of `web.reload` when given.
   */
  onReload?(): void;
  /** The label between the arrows. */
  children: ReactNode;
}

/** A browser's title bar: close, back, a label, forward, and stop or reload. */
export function WebBar(props: Props) {
  const { web, tintColor, disabledOpacity, showProgressBar = true, onReload = web.reload } = props;
  const icon = (name: IconName, style?: ViewStyle) => <Icon name={name} color={tintColor} style={style} />;
  // Calls `onPress` without arguments, so the press event never reaches functions such as
  // `web.reload` as a parameter.
  const button = (label: string, image: ReactNode, onPress: () => void, enabled = true) => (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={!enabled}
      style={[styles.button, !enabled && { opacity: disabledOpacity }]}
      onPress={() => onPress()}
    >
      {image}
    </Touchable>
  );
  const close = () => {
    // Stopped before the caller is told, so the animation does not run on after closing.
    web.progress.stopAnimation();
    props.onClose();
  };
  return (
    <View style={[styles.bar, props.style]}>
      {button('Close', icon(QXIcons.Close), close)}
      {button('Back', icon(QXIcons.ArrowLeft), web.goBack, web.canGoBack)}
      <View style={styles.label}>{props.children}</View>
      {button('Forward', icon(QXIcons.ArrowLeft, styles.turned), web.goForward, web.canGoForward)}
      {web.loading
        ? button('Stop', <Icon name={QXIcons.CloseCircle} />, web.stop)
        : button('Reload', icon(QXIcons.Refresh), onReload)}
      {showProgressBar && <WebProgressBar progress={web.progress} edge="bottom" />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ rotate: '180deg' }] },
  label: { flex: 1, paddingHorizontal: 4 },
});
