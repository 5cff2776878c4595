/*
 * Draws a line through its text, unless the caller's `style` sets another `textDecorationLine`.
 */
import { StyleSheet, type TextProps } from 'react-native';
import { Text } from './Text.tsx';

export function StrikethroughText({ style, ...props }: TextProps) {
  return <Text {...props} style={[styles.struck, style]} />;
}

const styles = StyleSheet.create({ struck: { textDecorationLine: 'line-through' } });
