/*
 * Wraps content in React Native's keyboard avoiding view and chooses its vertical offset from two
 * contexts: whether the page is presented, and where its container begins.
 */
import { type ReactNode, useContext } from 'react';
import { KeyboardAvoidingView, type KeyboardAvoidingViewProps, Platform, StyleSheet, View } from 'react-native';
import { ContainerTopContext, PageRouteContext } from '#app/contexts.ts';
import { iosPresentTopGapHeight } from '#utils/screen.ts';

interface Props extends Pick<KeyboardAvoidingViewProps, 'behavior' | 'style' | 'children'> {
  /**
   * While this is true, Android gets the bare children, so `style` and `behavior` do nothing
   * there.
   */
  isIosOnly?: boolean;
}

/** Keeps a page's content above the keyboard. */
export function QXKeyboardAvoidingView({ isIosOnly = true, behavior = 'padding', style, children }: Props): ReactNode {
  // Both contexts are read before the early return, since hooks must run in the same order at
  // every render.
  const { isPresented } = useContext(PageRouteContext);
  const containerTop = useContext(ContainerTopContext);
  if (isIosOnly && Platform.OS === 'android') return children;
  return (
    <KeyboardAvoidingView
      behavior={behavior}
      keyboardVerticalOffset={isPresented ? 0 : containerTop}
      style={[styles.fill, style]}
    >
      {children}
      {/* On a presented page this takes the place of the offset. */}
      {isPresented && <View style={{ height: iosPresentTopGapHeight() }} />}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
