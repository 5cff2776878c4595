import { createElement } from 'react';
import { AppRegistry, StyleSheet, Text, TouchableOpacity, View } from 'react-native';

/** A text alone or, for comparison with a page, a plain list: each row has a text and a button, and is six views. */
function Bare({ rows, initialProps }) {
  const count = rows ?? initialProps?.rows;
  if (!count) return createElement(Text, null, 'Bare');
  return Array.from({ length: count }, (_, key) =>
    createElement(
      View,
      { key, style: styles.row },
      createElement(Text, { style: styles.text }, `Row ${key}`),
      createElement(TouchableOpacity, { style: styles.button }, createElement(Text, { style: styles.label }, 'Open')),
    ),
  );
}

AppRegistry.registerComponent('main', () => Bare);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 16 },
  text: { flex: 1, fontSize: 16, color: '#333333' },
  button: { paddingHorizontal: 12 },
  label: { fontSize: 14, color: '#5b62d2' },
});
