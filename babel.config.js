export default {
  // Every import loads at its first use: an icon costs nothing before it is rendered, nor does the rest of its package.
  presets: [['@react-native/babel-preset', { lazyImportExportTransform: () => true }]],
  // parse5 hands its parts on as namespaces.
  plugins: ['@babel/plugin-transform-export-namespace-from'],
};
