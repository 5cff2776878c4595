import { setTimeout as sleep } from 'node:timers/promises';
import { createServer } from 'vite';
import type { TestProject } from 'vitest/node';
import { findChromium } from './chromium.ts';

declare module 'vitest' {
  interface ProvidedContext {
    address: string;
    chromium?: string;
  }
}

/** Serves the stand-in phone to all journeys as `npm start` does, on a free port. */
export default async function setup(project: TestProject) {
  project.provide('chromium', findChromium());
  const server = await createServer({
    logLevel: 'error',
    experimental: { bundledDev: true },
    // In a single run, a file that is saved meanwhile must not reload a journey's page.
    server: { port: 0, watch: project.config.watch ? {} : null },
  });
  await server.listen();
  // Until the bundles are there, the server answers with a page that waits for them.
  const { bundledDev } = server.environments.client;
  for (let tries = 0; tries < 3000 && !bundledDev?.hasBuildOutput; tries += 1) await sleep(100);
  project.provide('address', server.resolvedUrls?.local[0] ?? '');
  return () => server.close();
}
