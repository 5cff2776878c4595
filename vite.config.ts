import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';
import { defineConfig } from 'vitest/config';
import { samplePictures } from './host/platform/samplePictures.ts';
import { reactNativePlatform, replacedPackages } from './host/platform/vite-plugin.ts';

const { dependencies } = JSON.parse(readFileSync(new URL('./package.json', import.meta.url), 'utf8'));

const cache = (name: string) => fileURLToPath(new URL(`./.cache/${name}`, import.meta.url));

const resolve = {
  extensions: ['.web.tsx', '.web.ts', '.web.jsx', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.mjs', '.json'],
  mainFields: ['browser', 'module', 'main'],
};

// All packages that use React are bundled in one run, or React would load twice.
const optimizer = {
  enabled: true,
  include: [
    ...Object.keys(dependencies).filter((name) => name !== 'react-native' && !replacedPackages.includes(name)),
    'react-native-web',
    'react/jsx-runtime',
    'react/jsx-dev-runtime',
    'react-dom',
    'react-dom/client',
    '@testing-library/react',
    'scheduler',
  ],
  rolldownOptions: { plugins: [reactNativePlatform()], resolve },
};

// On two busy cores, the first page of a fresh checkout takes minutes to load, and Hermes minutes to compile a bundle.
// What never appears ends a test sooner: the waits have limits of their own, from ten seconds to two minutes.
const patience = { testTimeout: 1_200_000, hookTimeout: 1_200_000 };

/**
 * The dev server loses track of files that are added or deleted, as many are at once by a branch switch. A restart closes
 * the port for a moment, so it waits until the pages have most likely reloaded.
 */
const restartOnAddOrDelete: Plugin = {
  name: 'restart-on-add-or-delete',
  configureServer(server) {
    let timer: NodeJS.Timeout;
    server.watcher.add(['src', 'host', 'backend']).on('all', (event, path) => {
      if (event === 'change' || !/\.tsx?$/.test(path)) return;
      clearTimeout(timer);
      timer = setTimeout(() => server.restart(), 2000);
    });
  },
};

export default defineConfig({
  root: 'host/browser',
  cacheDir: cache('vite'),
  plugins: [reactNativePlatform(), samplePictures(), !process.env.VITEST && restartOnAddOrDelete],
  define: { __DEV__: 'true', global: 'globalThis' },
  resolve,
  // The browser gets a few bundles, not a thousand modules. Vitest loads each module by itself.
  experimental: { bundledDev: !process.env.VITEST },
  build: {
    rolldownOptions: {
      input: ['index', 'phone', 'gallery'].map((name) => `host/browser/${name}.html`),
      checks: { moduleLevelDirective: false },
    },
  },
  test: {
    root: '.',
    // Three workers leave a developer's machine usable.
    maxWorkers: process.env.CI ? undefined : 3,
    exclude: ['**/node_modules/**'],
    experimental: { fsModuleCache: true, fsModuleCachePath: cache('modules') },
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          environment: 'jsdom',
          // Loading jsdom takes longer than running most files, so they share a worker; the set-up file isolates them.
          isolate: false,
          // Rendering makes much short-lived garbage, which a larger young generation collects less often.
          execArgv: ['--max-semi-space-size=64'],
          restoreMocks: true,
          ...patience,
          expect: { poll: { timeout: 10_000 } },
          setupFiles: 'host/vitest.setup.ts',
          include: ['**/*.test.{ts,tsx}'],
          exclude: ['**/node_modules/**', 'host/phone/**', 'e2e/**'],
          server: { deps: { inline: [/react-native/] } },
          deps: { optimizer: { client: optimizer } },
        },
      },
      {
        extends: true,
        test: {
          name: 'phone',
          environment: 'node',
          include: ['host/phone/**/*.test.ts'],
          globalSetup: 'host/phone/globalSetup.ts',
          execArgv: ['--max-semi-space-size=64'],
          // Each phone has a context of its own, so the files can share a worker's compiled bundles.
          isolate: false,
          ...patience,
        },
      },
      {
        extends: true,
        test: {
          name: 'journeys',
          environment: 'node',
          include: ['e2e/*.test.ts'],
          globalSetup: 'e2e/setup.ts',
          ...patience,
        },
      },
    ],
  },
});
