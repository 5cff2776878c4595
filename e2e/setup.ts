import { createServer } from 'vite';
import type { TestProject } from 'vitest/node';
import { findChromium } from './chromium.ts';

declare module 'vitest' {
  interface ProvidedContext {
    address: string;
    chromium?: string;
  }
}

/** Serves the stand-in phone to all journeys, on any free port. */
export default async function setup(project: TestProject) {
  project.provide('chromium', findChromium());
  const server = await createServer({ server: { port: 0 }, logLevel: 'error' });
  await server.listen();
  project.provide('address', server.resolvedUrls?.local[0] ?? '');
  return () => server.close();
}
