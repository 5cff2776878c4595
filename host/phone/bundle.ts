/*
 * Produces JavaScript bundles and Hermes bytecode by running the React Native command line and the
 * Hermes compiler as child processes. Results lie in a cache folder named after a hash of the
 * sources, so a call with unchanged sources only returns a path. Bytecode is stored beside its
 * script and disappears with it when the sources change.
 */
import { execFile } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import type { PhoneSystem } from '../modules/StandInHost.ts';

const run = promisify(execFile);
const root = fileURLToPath(new URL('../..', import.meta.url));
const cache = join(root, '.cache/phone');
/**
 * Keyed by Node's process.platform; on a platform without an entry, joining the path throws.
 */
const hermes = { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

export type Build = 'release' | 'development';

function contentKey(): string {
  const sources = readdirSync(join(root, 'src'), { recursive: true, withFileTypes: true })
    .filter((file) => file.isFile() && !file.name.includes('.test.'))
    .map((file) => join(file.parentPath, file.name));
  const others = ['index.js', 'babel.config.js', 'metro.config.cjs', 'package-lock.json', 'host/phone/bare.js'];
  const hash = createHash('sha256');
  // Sorting makes the key independent of the order in which the folder is read. Hashing paths
  // relative to the root lets a renamed file change the key, but not a moved checkout.
  for (const file of [...sources.sort(), ...others.map((name) => join(root, name))]) {
    hash.update(file.slice(root.length)).update(readFileSync(file));
  }
  return hash.digest('hex').slice(0, 16);
}

/** Bundles as a host app does, and returns the script's path. Unchanged sources reuse the last result. */
export async function buildScript(system: PhoneSystem, build: Build, entry = 'index.js'): Promise<string> {
  const folder = join(cache, contentKey());
  // For example android-release-bare.js, so systems, builds and entries share a folder without
  // clashing.
  const script = join(folder, `${system}-${build}-${basename(entry)}`);
  if (existsSync(script)) return script;

  mkdirSync(folder, { recursive: true });
  // Reached only when a script has to be built; it leaves no folder but the current key's.
  for (const old of readdirSync(cache)) {
    if (old !== basename(folder)) rmSync(join(cache, old), { recursive: true, force: true });
  }
  // The bundle gets its final name only when complete, so an interrupted build is not taken for a
  // cached one.
  const unfinished = `${script}.part`;
  // Split at spaces below, so no value in it may contain one.
  const options = `--platform ${system} --config metro.config.cjs --dev ${build === 'development'} --minify false --entry-file ${entry}`;
  await run(
    process.execPath,
    ['node_modules/react-native/cli.js', 'bundle', ...options.split(' '), '--bundle-output', unfinished],
    {
      cwd: root,
      // With a key the bundle sends crash reports, which the run counts as problems.
      env: { ...process.env, CRASH_REPORT_KEY: 'c0ffee'.padEnd(32, '0') },
    },
  );
  renameSync(unfinished, script);
  return script;
}

/** Compiles a script to the bytecode that phones get, and returns its path. */
export async function compileBytecode(script: string): Promise<string> {
  const bytecode = `${script}.hbc`;
  const compiler = join(root, 'node_modules/hermes-compiler/hermesc', hermes[process.platform as keyof typeof hermes]);
  if (!existsSync(bytecode)) await run(compiler, ['-O', '-w', '-emit-binary', '-out', bytecode, script]);
  return bytecode;
}

/** The paths of a release script and of its bytecode. */
export async function buildBundle(system: PhoneSystem, entry?: string) {
  const script = await buildScript(system, 'release', entry);
  return { script, bytecode: await compileBytecode(script) };
}
