/*
 * Simulates the on-screen keyboard. `setKeyboardHeight` stores the metrics and then emits the
 * events on `DeviceEventEmitter`, the emitter that `Keyboard.addListener` subscribes to.
 * `KeyboardAvoidingView` rereads the metrics at the "did" events and pads itself. The metrics
 * change before the first event, so a listener that asks for them sees the new state.
 */
import { useState, useSyncExternalStore } from 'react';
import type { KeyboardAvoidingViewProps, KeyboardMetrics, LayoutChangeEvent, LayoutRectangle } from 'react-native';
import { Dimensions, View, Keyboard as WebKeyboard } from 'react-native-web';
import { host } from './current.ts';
import { DeviceEventEmitter } from './deviceEvents.ts';

let metrics: KeyboardMetrics | undefined;

/** Reports the keyboard's new height to the script. Android sends no "will" events. */
export function setKeyboardHeight(height: number): void {
  // Hidden counts as 0, so hiding a hidden keyboard sends nothing.
  if (height === (metrics?.height ?? 0)) return;
  const window = Dimensions.get('window');
  const endCoordinates = { screenX: 0, screenY: window.height - height, width: window.width, height };
  // Undefined means hidden. The object is replaced only on a change: `useSyncExternalStore`
  // compares snapshots by identity, and a new object at each read would render without end.
  metrics = height ? endCoordinates : undefined;
  for (const phase of host.settings.phone === 'ios' ? ['Will', 'Did'] : ['Did']) {
    const name = `keyboard${phase}${height ? 'Show' : 'Hide'}`;
    DeviceEventEmitter.emit(name, { endCoordinates, duration: 0, easing: 'keyboard' });
  }
}

export const Keyboard = {
  ...WebKeyboard,
  addListener: DeviceEventEmitter.addListener,
  removeAllListeners: DeviceEventEmitter.removeAllListeners,
  isVisible: () => Boolean(metrics),
  metrics: () => metrics,
};

function watchKeyboard(changed: () => void): () => void {
  // Both phones send the "did" events, so these two are enough.
  const subscriptions = ['keyboardDidShow', 'keyboardDidHide'].map((name) => Keyboard.addListener(name, changed));
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

/** As on a phone, the overlap is computed from the view's frame in its parent. Every `behavior` acts as "padding". */
export function KeyboardAvoidingView({
  behavior,
  enabled = true,
  keyboardVerticalOffset = 0,
  contentContainerStyle: _contentContainerStyle,
  style,
  onLayout,
  ...props
}: KeyboardAvoidingViewProps) {
  const keyboard = useSyncExternalStore(watchKeyboard, Keyboard.metrics);
  const [frame, setFrame] = useState<LayoutRectangle>();
  const keepFrame = (event: LayoutChangeEvent) => {
    setFrame(event.nativeEvent.layout);
    onLayout?.(event);
  };
  // A frame at y 0 with height 800, a keyboard top at 596 and an offset of 44 give 248. Before the
  // first layout the overlap is 0.
  const overlap = keyboard && frame ? frame.y + frame.height - keyboard.screenY + keyboardVerticalOffset : 0;
  // Stands last in the style array, so it overrides the caller's own `paddingBottom` while the
  // keyboard overlaps.
  const padding = behavior && enabled && overlap > 0 && { paddingBottom: overlap };
  return <View {...props} style={[style, padding]} onLayout={keepFrame} />;
}
