import { fileURLToPath } from 'node:url';
import { build, createServer, type InlineConfig, preview } from 'vite';
import type { TestProject } from 'vitest/node';
import { findChromium } from './chromium.ts';

/** The server of `npm start` sends each module by itself, so a bundled stand-in loads much faster. */
export type Server = 'bundled' | 'development';

declare module 'vitest' {
  interface ProvidedContext {
    addresses: Record<Server, string>;
    chromium?: string;
  }
}

const path = (name: string) => fileURLToPath(new URL(`../${name}`, import.meta.url));

const bundled = {
  logLevel: 'error',
  // React's warnings fail a journey, and only its development build has them.
  define: { 'process.env.NODE_ENV': '"development"' },
  preview: { port: 0 },
  build: {
    outDir: path('.cache/stand-in'),
    emptyOutDir: true,
    minify: false,
    rolldownOptions: {
      input: ['index', 'phone', 'gallery'].map((name) => path(`host/browser/${name}.html`)),
      shimMissingExports: true,
    },
  },
} satisfies InlineConfig;

const development = {
  logLevel: 'error',
  // A shared cache would be rebuilt under a running `npm start`, whose page then fails to load.
  cacheDir: path('.cache/vite-journeys'),
  server: { port: 0 },
} satisfies InlineConfig;

/** Serves the stand-in phone to all journeys, on free ports. */
export default async function setup(project: TestProject) {
  project.provide('chromium', findChromium());
  await build(bundled);
  project.onTestsRerun(async () => void (await build(bundled)));
  const servers = await Promise.all([preview(bundled), createServer(development).then((server) => server.listen())]);
  const [first = '', second = ''] = servers.map(({ resolvedUrls }) => resolvedUrls?.local[0]);
  project.provide('addresses', { bundled: first, development: second });
  return () => Promise.all(servers.map((server) => server.close()));
}
