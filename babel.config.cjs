module.exports = {
  presets: ['@react-native/babel-preset'],
  // parse5 hands its parts on as namespaces.
  plugins: ['@babel/plugin-transform-export-namespace-from'],
};
