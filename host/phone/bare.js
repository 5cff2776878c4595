import { createElement } from 'react';
import { AppRegistry, Text, View } from 'react-native';

/** A text alone or, for comparison with a page, as many views as that has: every other one holds a text. */
function Bare({ views, initialProps }) {
  const rows = Math.floor((views ?? initialProps?.views ?? 0) / 3);
  const text = createElement(Text, null, 'Bare');
  if (!rows) return text;
  return Array.from({ length: rows }, (_, key) => createElement(View, { key }, text));
}

AppRegistry.registerComponent('main', () => Bare);
