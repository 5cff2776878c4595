// Installs the packages when they are missing or not the ones that the lock file names.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

const packagesIn = (file) => JSON.parse(readFileSync(new URL(`../${file}`, import.meta.url), 'utf8')).packages;

function upToDate() {
  try {
    const installed = packagesIn('node_modules/.package-lock.json');
    return Object.entries(packagesIn('package-lock.json')).every(
      ([path, { version, optional }]) => path === '' || optional || installed[path]?.version === version,
    );
  } catch {
    return false;
  }
}

if (!upToDate()) {
  const { status } = spawnSync('npm ci', { cwd: new URL('..', import.meta.url), stdio: 'inherit', shell: true });
  process.exitCode = status ?? 1;
}
