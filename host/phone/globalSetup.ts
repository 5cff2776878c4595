import type { TestProject } from 'vitest/node';
import type { PhoneSystem } from '../modules/StandInHost.ts';
import { type Build, buildScript } from './bundle.ts';

declare module 'vitest' {
  interface ProvidedContext {
    /** Paths of the bundles. */
    scripts: Record<PhoneSystem, Record<Build, string>>;
  }
}

async function buildBoth(system: PhoneSystem) {
  const [release, development] = await Promise.all([
    buildScript(system, 'release'),
    buildScript(system, 'development'),
  ]);
  return { release, development };
}

/** Builds the four bundles once for all workers, and again before each rerun in watch mode. */
export default async function setup(project: TestProject): Promise<void> {
  const build = async () => {
    const [ios, android] = await Promise.all([buildBoth('ios'), buildBoth('android')]);
    project.provide('scripts', { ios, android });
  };
  project.onTestsRerun(build);
  await build();
}
