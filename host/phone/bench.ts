import { readFileSync, statSync } from 'node:fs';
import { setFlagsFromString } from 'node:v8';
import vm from 'node:vm';
import { defaultSettings, type PhoneSystem } from '../modules/StandInHost.ts';
import { sampleRoutes } from '../sampleRoutes.ts';
import { buildBundle } from './bundle.ts';
import type { NativeView } from './NativeViews.ts';
import { Phone } from './Phone.ts';

const RUNS = 15;
const CONTAINERS = 10;
/** Of the plain list that a topic is compared with: 600 native views. */
const LIST_ROWS = 100;

const ROWS = {
  size: 'bytecode, MB',
  load: 'loading the script, ms',
  open: 'opening the first page, ms',
  views: 'native views of the first page',
  topic: 'a plain list / a topic, ms',
  topicViews: 'native views of the two',
  one: 'memory with 1 container, MB',
  many: `memory with ${CONTAINERS} containers, MB`,
};
type Figures = Record<keyof typeof ROWS, number>;

setFlagsFromString('--expose-gc');
// Phones get compiled code: what the first run has compiled stays.
setFlagsFromString('--no-flush-bytecode');
const collectGarbage = vm.runInNewContext('gc') as () => void;

async function heap(): Promise<number> {
  // What a former phone leaves goes in steps.
  for (let step = 0; step < 3; step += 1) {
    collectGarbage();
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
  return process.memoryUsage().heapUsed / 1e6;
}

const countViews = (views: NativeView[]): number =>
  views.reduce((count, { children }) => count + 1 + countViews(children), 0);
const viewsOf = ({ views }: Phone) => countViews([...views.roots.values()].flat());

/** Where there are no topics, a plain list opens. */
async function openTopic(script: vm.Script, system: PhoneSystem) {
  const phone = new Phone(script, { ...defaultSettings, phone: system });
  // The sample comments are written when they are first read.
  phone.backend.community.replies.all();
  collectGarbage();
  const start = performance.now();
  await phone.open(sampleRoutes['/community/topic/:topic_id']?.url ?? '', { rows: LIST_ROWS });
  const figures = { topic: phone.views.changedAt - start, topicViews: viewsOf(phone) };
  phone.switchOff();
  return figures;
}

async function measure(script: vm.Script, system: PhoneSystem): Promise<Omit<Figures, 'size'>> {
  const before = await heap();
  let load = 0;
  const timed = {
    runInContext(context: vm.Context) {
      const start = performance.now();
      script.runInContext(context);
      load = performance.now() - start;
    },
  } as vm.Script;
  const phone = new Phone(timed, { ...defaultSettings, phone: system });

  const start = performance.now();
  await phone.open('/community');
  const open = phone.views.changedAt - start;
  const views = viewsOf(phone);
  const one = (await heap()) - before;
  for (let count = 1; count < CONTAINERS; count += 1) await phone.open('/community');
  const many = (await heap()) - before;
  phone.switchOff();
  return { load, open, views, one, many, ...(await openTopic(script, system)) };
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] as number;

async function compare(system: PhoneSystem): Promise<void> {
  const entries = await Promise.all(
    ['host/phone/bare.js', 'index.js'].map(async (entry) => {
      const { script, bytecode } = await buildBundle(system, entry);
      const size = statSync(bytecode).size / 1e6;
      return { script: new vm.Script(readFileSync(script, 'utf8')), runs: [] as Figures[], size };
    }),
  );
  // The first run only compiles. Taking turns spreads the machine's moods over both.
  for (const { script } of entries) await measure(script, system);
  for (let run = 0; run < RUNS; run += 1) {
    for (const { script, runs, size } of entries) runs.push({ size, ...(await measure(script, system)) });
  }

  console.log(`\n${system.padEnd(32)}React Native   these pages   ratio`);
  for (const [name, title] of Object.entries(ROWS)) {
    const [bare = 0, own = 0] = entries.map(({ runs }) => median(runs.map((run) => run[name as keyof Figures])));
    const cells = [bare, own].map((value) => value.toPrecision(3).padStart(13)).join('');
    console.log(title.padEnd(31) + cells + (own / bare).toFixed(2).padStart(9));
  }
}

await compare('ios');
await compare('android');
process.exit();
