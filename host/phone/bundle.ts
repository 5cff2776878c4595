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
const hermes = { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc' };

export interface Bundle {
  /** Path of the release script. */
  script: string;
  /** Path of the same in the form that phones get. */
  bytecode: string;
}

function contentKey(): string {
  const sources = readdirSync(join(root, 'src'), { recursive: true, withFileTypes: true })
    .filter((file) => file.isFile() && !file.name.includes('.test.'))
    .map((file) => join(file.parentPath, file.name));
  const others = ['index.js', 'babel.config.js', 'metro.config.cjs', 'package-lock.json', 'host/phone/bare.js'];
  const hash = createHash('sha256');
  for (const file of [...sources.sort(), ...others.map((name) => join(root, name))]) {
    hash.update(file.slice(root.length)).update(readFileSync(file));
  }
  return hash.digest('hex').slice(0, 16);
}

/** Builds a release bundle as a host app does; unchanged sources give the bundle that is there. */
export async function buildBundle(
  system: PhoneSystem,
  entry = 'index.js',
  config = 'metro.config.cjs',
): Promise<Bundle> {
  const folder = join(cache, contentKey());
  const script = join(folder, `${system}-${basename(entry)}`);
  const bytecode = `${script}.hbc`;
  if (existsSync(script)) return { script, bytecode };

  mkdirSync(folder, { recursive: true });
  for (const old of readdirSync(cache)) {
    if (old !== basename(folder)) rmSync(join(cache, old), { recursive: true, force: true });
  }
  const unfinished = `${script}.part`;
  const options = `--platform ${system} --config ${config} --dev false --minify false --entry-file ${entry}`.split(' ');
  await run(join(root, 'node_modules/.bin/react-native'), ['bundle', ...options, '--bundle-output', unfinished], {
    cwd: root,
    // The stand-in back ends take the crash reports.
    env: { ...process.env, CRASH_REPORT_KEY: 'c0ffee'.padEnd(32, '0') },
  });
  const compiler = join(root, 'node_modules/hermes-compiler/hermesc', hermes[process.platform as keyof typeof hermes]);
  await run(compiler, ['-O', '-w', '-emit-binary', '-out', bytecode, unfinished]);
  renameSync(unfinished, script);
  return { script, bytecode };
}
