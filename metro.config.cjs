const { execFileSync } = require('node:child_process');
const { readFileSync } = require('node:fs');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');
const { default: baseJSBundle } = require('metro/private/DeltaBundler/Serializers/baseJSBundle');
const { default: bundleToString } = require('metro/private/lib/bundleToString');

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

/**
 * Makes a release bundle define each module when it is first required: defining them all took as long as the rest of
 * the start-up. Modules keep their line numbers, which source maps depend on. This uses private functions of the pinned
 * Metro and saves only milliseconds, so it can be removed if an update breaks it.
 */
function defineAtFirstUse({ pre, post, modules }) {
  const sorted = modules.toSorted(([a], [b]) => a - b);
  const labels = sorted.map(([id]) => `case ${id}:`);
  return {
    pre: `${pre}__registerSegment(0,id=>{switch(id){${labels[0]}`,
    modules: sorted.map(([id, code], index) => [id, `${code}break;${labels[index + 1] ?? '}});'}`]),
    post,
  };
}

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  // Metro's own cache doesn't notice a changed Babel configuration.
  cacheVersion: readFileSync(`${__dirname}/babel.config.js`, 'utf8'),
  // The default is an absolute path, which would give each checkout a cache of its own.
  transformer: { asyncRequireModulePath: 'metro-runtime/src/modules/asyncRequire' },
  serializer: {
    customSerializer(entryPoint, preModules, graph, options) {
      const bundle = baseJSBundle(entryPoint, preModules, graph, options);
      return bundleToString(options.dev ? bundle : defineAtFirstUse(bundle)).code;
    },
    // Sets a release's build constants before the first module runs.
    getRunModuleStatement: (id, prefix) => `__DEV__||(${buildConstants});${prefix}__r(${id});`,
  },
});
