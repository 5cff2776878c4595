export default {
  // Every import loads at its first use, so an icon and its package cost nothing until the icon is rendered.
  presets: [['@react-native/babel-preset', { lazyImportExportTransform: () => true }]],
  // parse5 uses `export * as`.
  plugins: ['@babel/plugin-transform-export-namespace-from'],
};
