const { execFileSync } = require('node:child_process');
const { readFileSync } = require('node:fs');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

function commitHash() {
  try {
    return execFileSync('git', ['rev-parse', 'HEAD'], { cwd: __dirname, encoding: 'utf8' }).trim();
  } catch {
    return '';
  }
}

const buildConstants = [
  `__COMMIT_HASH__=${JSON.stringify(commitHash())}`,
  `__BUILD_AT__=${Math.round(Date.now() / 1000)}`,
  `__CRASH_REPORT_KEY__=${JSON.stringify(process.env.CRASH_REPORT_KEY ?? '')}`,
];

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  // Metro's own cache doesn't notice a changed Babel configuration.
  cacheVersion: readFileSync(`${__dirname}/.babelrc`, 'utf8'),
  serializer: {
    // The first module to run finds the constants of a release there.
    getRunModuleStatement: (id, prefix) => `__DEV__||(${buildConstants});${prefix}__r(${id});`,
  },
});
