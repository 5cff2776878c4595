const { resolve } = require('node:path');
const { getDefaultConfig } = require('@react-native/metro-config');

/** What a new app has. */
module.exports = getDefaultConfig(resolve(__dirname, '../..'));
