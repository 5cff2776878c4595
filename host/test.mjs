// Runs every check, side by side.
import { spawn } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';

const root = new URL('..', import.meta.url);
const reports = '.cache/tests';
const vitest = (project) =>
  `vitest/vitest.mjs run --project ${project} --reporter default --reporter json --outputFile ${reports}/${project}.json`;

// The packages' own scripts: Windows can't start those in node_modules/.bin.
const stages = {
  'lint and format': '@biomejs/biome/bin/biome ci --colors off .',
  'types of the pages': 'typescript/bin/tsc -p .',
  'types of everything': 'typescript/bin/tsc -p host',
  'unit tests': vitest('unit'),
  'phone run': vitest('phone'),
  'browser journeys': vitest('journeys'),
};

/** Counts a stage's passed and failed tests. A stage that fails without a failed test counts as one failure. */
function count(command, succeeded) {
  let passed = 0;
  let failed = 0;
  try {
    const report = JSON.parse(readFileSync(new URL(command.split(' ').at(-1), root), 'utf8'));
    passed = report.numPassedTests;
    failed = report.numFailedTests;
  } catch {
    // The stage runs no tests, or ended before them.
  }
  return { passed, failed: succeeded ? failed : Math.max(failed, 1) };
}

function run([name, command]) {
  const started = performance.now();
  const child = spawn(process.execPath, `node_modules/${command}`.split(' '), { cwd: root });
  process.on('SIGTERM', () => child.kill());
  let output = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream.on('data', (text) => {
      output += text;
    });
  }
  return new Promise((resolve) => {
    child.on('close', (code) => {
      const seconds = ((performance.now() - started) / 1000).toFixed(1);
      if (code !== 0) console.log(`\n${output.trim()}\n`);
      console.log(`${code === 0 ? 'passed' : 'FAILED'}: ${name} (${seconds} s)`);
      resolve(count(command, code === 0));
    });
  });
}

rmSync(new URL(reports, root), { recursive: true, force: true });
const counts = await Promise.all(Object.entries(stages).map(run));
const total = (kind) => counts.reduce((sum, count) => sum + count[kind], 0);
console.log(`${total('passed')} passed, ${total('failed')} failed`);
process.exitCode = total('failed') ? 1 : 0;
