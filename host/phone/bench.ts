import { readFileSync, statSync } from 'node:fs';
import { setFlagsFromString } from 'node:v8';
import vm from 'node:vm';
import { defaultSettings, type PhoneSystem } from '../modules/StandInHost.ts';
import { sampleRoutes } from '../sampleRoutes.ts';
import { buildBundle } from './bundle.ts';
import type { NativeView } from './NativeViews.ts';
import { Phone } from './Phone.ts';

const CONTAINERS = 10;

const ROWS = {
  size: 'bytecode, MB',
  load: 'loading the script, ms',
  loadModules: 'modules run by then',
  open: 'opening the first page, ms',
  openModules: 'modules run by then',
  views: 'native views of the first page',
  topic: 'opening a topic, ms',
  topicViews: 'native views of the topic',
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

/** Tells how many of the bundle's modules have run. */
function watchModules(context: vm.Context): () => number {
  type Define = (factory: (...given: unknown[]) => void, ...rest: unknown[]) => void;
  let define: Define;
  let count = 0;
  const counting: Define = (factory, ...rest) =>
    define(
      (...given) => {
        count += 1;
        factory(...given);
      },
      ...rest,
    );
  Object.defineProperty(context, '__d', {
    get: () => counting,
    set(real: Define) {
      define = real;
    },
  });
  return () => count;
}

async function countModules(script: vm.Script, system: PhoneSystem) {
  let count = () => 0;
  const watched = {
    runInContext(context: vm.Context) {
      count = watchModules(context);
      script.runInContext(context);
    },
  } as vm.Script;
  const phone = new Phone(watched, { ...defaultSettings, phone: system });
  const loadModules = count();
  await phone.open('/community');
  phone.switchOff();
  return { loadModules, openModules: count() };
}

async function start(script: vm.Script, system: PhoneSystem) {
  collectGarbage();
  let load = 0;
  const timed = {
    runInContext(context: vm.Context) {
      const begin = performance.now();
      script.runInContext(context);
      load = performance.now() - begin;
    },
  } as vm.Script;
  const phone = new Phone(timed, { ...defaultSettings, phone: system });
  const begin = performance.now();
  await phone.open('/community');
  phone.switchOff();
  return { load, open: phone.views.changedAt - begin, views: viewsOf(phone) };
}

async function measureMemory(script: vm.Script, system: PhoneSystem) {
  const before = await heap();
  const phone = new Phone(script, { ...defaultSettings, phone: system });
  await phone.open('/community');
  const one = (await heap()) - before;
  for (let count = 1; count < CONTAINERS; count += 1) await phone.open('/community');
  const many = (await heap()) - before;
  phone.switchOff();
  return { one, many };
}

/** The bare page draws as many views as it is told. */
async function openTopic(script: vm.Script, system: PhoneSystem, views: number) {
  collectGarbage();
  const phone = new Phone(script, { ...defaultSettings, phone: system });
  // The sample comments are written when they are first read.
  phone.backend.community.replies.all();
  const begin = performance.now();
  await phone.open(sampleRoutes.Topics?.[0]?.url ?? '', { views });
  const figures = { topic: phone.views.changedAt - begin, topicViews: viewsOf(phone) };
  phone.switchOff();
  return figures;
}

function medians(runs: Partial<Figures>[]): Partial<Figures> {
  const middle = (name: string) => runs.map((run) => run[name as keyof Figures] as number).sort((a, b) => a - b);
  return Object.fromEntries(Object.keys(runs[0] ?? {}).map((name) => [name, middle(name)[runs.length >> 1]]));
}

async function compare(system: PhoneSystem): Promise<void> {
  const bundles = [
    await buildBundle(system, 'host/phone/bare.js', 'host/phone/bare.metro.config.cjs'),
    await buildBundle(system),
  ];
  const apps = bundles.map(({ script, bytecode }) => ({
    script: new vm.Script(readFileSync(script, 'utf8')),
    figures: { size: statSync(bytecode).size / 1e6 } as Partial<Figures>,
  }));

  /** Taking turns spreads the machine's moods over both. The first run only compiles. */
  async function measure(runs: number, take: (script: vm.Script) => Promise<Partial<Figures>>): Promise<void> {
    const taken = apps.map((): Partial<Figures>[] => []);
    for (let run = 0; run <= runs; run += 1) {
      for (const [at, { script }] of apps.entries()) taken[at]?.push(await take(script));
    }
    for (const [at, { figures }] of apps.entries()) Object.assign(figures, medians(taken[at]?.slice(1) ?? []));
  }

  await measure(1, (script) => countModules(script, system));
  await measure(60, (script) => start(script, system));
  await measure(7, (script) => measureMemory(script, system));
  let views = 0;
  await measure(15, async (script) => {
    const figures = await openTopic(script, system, views);
    views = Math.max(views, figures.topicViews);
    return figures;
  });

  console.log(`\n${system.padEnd(32)}React Native   these pages   ratio`);
  for (const [name, title] of Object.entries(ROWS)) {
    const [bare = 0, own = 0] = apps.map(({ figures }) => figures[name as keyof Figures]);
    const cells = [bare, own].map((value) => value.toPrecision(3).padStart(13)).join('');
    console.log(title.padEnd(31) + cells + (own / bare).toFixed(2).padStart(9));
  }
}

console.log('Release bundles in Node, medians: a new React Native app that shows one text, and these pages.');
console.log('For the topic, the new app shows texts in as many views.');
await compare('ios');
await compare('android');
process.exit();
