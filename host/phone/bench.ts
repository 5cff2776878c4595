import { readFileSync, statSync } from 'node:fs';
import { performance } from 'node:perf_hooks';
import { setFlagsFromString } from 'node:v8';
import vm from 'node:vm';
import { defaultSettings, type PhoneSystem } from '../modules/StandInHost.ts';
import { buildBundle } from './bundle.ts';
import type { NativeView } from './NativeViews.ts';
import { Phone } from './Phone.ts';

const CONTAINERS = 10;
/** An ordinary topic, without the cards and polls that the plain page cannot show. */
const TOPIC = '/community/topic/5008';

/** These pages have no plain counterpart, and are timed alone. */
const HOMES = { 'the community home': '/community', 'the registry home': '/baby-registry/my-registry' };

const ROWS = {
  size: 'bytecode, MB',
  load: 'loading the script, ms',
  loadModules: 'modules run by then',
  first: 'opening a topic at first, ms',
  openModules: 'modules run by then',
  later: 'opening it again, ms',
  views: 'native views of the topic',
  comments: 'comments rendered',
  one: 'memory with 1 container, MB',
  many: `memory with ${CONTAINERS} containers, MB`,
};
/** The number of comments that the plain page renders. */
type PlainProps = { comments?: number };
type Figures = Record<keyof typeof ROWS, number>;

setFlagsFromString('--expose-gc');
// Phones run precompiled code, so V8 must keep what the first run has compiled.
setFlagsFromString('--no-flush-bytecode');
const collectGarbage = vm.runInNewContext('gc') as () => void;

async function heap(): Promise<number> {
  // It takes several collections to free the previous phone's memory.
  for (let step = 0; step < 3; step += 1) {
    collectGarbage();
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
  return process.memoryUsage().heapUsed / 1e6;
}

/** A host without ad views, since the plain page shows no ads. */
function startPhone(script: vm.Script, system: PhoneSystem): Phone {
  const phone = new Phone(script, { ...defaultSettings, phone: system });
  phone.host.nativeViews = [];
  return phone;
}

const countViews = (views: NativeView[]): number =>
  views.reduce((count, { children }) => count + 1 + countViews(children), 0);
const viewsOf = ({ views }: Phone) => countViews([...views.roots.values()].flat());

/** Returns a function that counts the bundle's modules that have run. */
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

async function countModules(script: vm.Script, system: PhoneSystem, props: PlainProps) {
  let count = () => 0;
  const watched = {
    runInContext(context: vm.Context) {
      count = watchModules(context);
      script.runInContext(context);
    },
  } as vm.Script;
  const phone = startPhone(watched, system);
  const loadModules = count();
  await phone.open(TOPIC, props);
  phone.switchOff();
  return { loadModules, openModules: count() };
}

/** The script's working time until its page is at rest, without waits and without native layout. */
async function timeOpening(phone: Phone, props: PlainProps, url = TOPIC): Promise<number> {
  const { views } = phone;
  const { takeEvents } = views;
  let layout = 0;
  views.takeEvents = (...args) => {
    const begin = performance.now();
    const events = takeEvents.apply(views, args);
    layout += performance.now() - begin;
    return events;
  };
  const before = performance.eventLoopUtilization();
  await phone.open(url, props);
  views.takeEvents = takeEvents;
  return performance.eventLoopUtilization(before).active - layout;
}

async function start(script: vm.Script, system: PhoneSystem, props: PlainProps) {
  collectGarbage();
  let load = 0;
  const timed = {
    runInContext(context: vm.Context) {
      const begin = performance.now();
      script.runInContext(context);
      load = performance.now() - begin;
    },
  } as vm.Script;
  const phone = startPhone(timed, system);
  // The sample comments are generated when they are first read.
  phone.backend.community.replies.all();
  const first = await timeOpening(phone, props);
  const views = viewsOf(phone);
  const comments = phone.texts().filter((text) => text === 'Reply').length;
  const later = await timeOpening(phone, props);
  phone.switchOff();
  return { load, first, later, views, comments };
}

async function openHome(script: vm.Script, system: PhoneSystem, url: string) {
  const phone = startPhone(script, system);
  phone.backend.community.replies.all();
  const first = await timeOpening(phone, {}, url);
  const views = viewsOf(phone);
  phone.switchOff();
  return { first, views };
}

async function measureMemory(script: vm.Script, system: PhoneSystem, props: PlainProps) {
  const before = await heap();
  const phone = startPhone(script, system);
  await phone.open(TOPIC, props);
  const one = (await heap()) - before;
  for (let count = 1; count < CONTAINERS; count += 1) await phone.open(TOPIC, props);
  const many = (await heap()) - before;
  phone.switchOff();
  return { one, many };
}

function medians(runs: Partial<Figures>[]): Partial<Figures> {
  const middle = (name: string) => runs.map((run) => run[name as keyof Figures] as number).sort((a, b) => a - b);
  return Object.fromEntries(Object.keys(runs[0] ?? {}).map((name) => [name, middle(name)[runs.length >> 1]]));
}

async function compare(system: PhoneSystem): Promise<void> {
  const bundles = [await buildBundle(system, 'host/phone/bare.js'), await buildBundle(system)];
  const apps = bundles.map(({ script, bytecode }) => ({
    script: new vm.Script(readFileSync(script, 'utf8')),
    figures: { size: statSync(bytecode).size / 1e6 } as Partial<Figures>,
  }));

  /**
   * The two apps alternate, so that the machine's load affects both alike. The first run only compiles and is
   * discarded.
   */
  async function measure(runs: number, take: (script: vm.Script) => Promise<Partial<Figures>>): Promise<void> {
    const taken = apps.map((): Partial<Figures>[] => []);
    for (let run = 0; run <= runs; run += 1) {
      for (const [at, { script }] of apps.entries()) taken[at]?.push(await take(script));
    }
    for (const [at, { figures }] of apps.entries()) Object.assign(figures, medians(taken[at]?.slice(1) ?? []));
  }

  const { comments } = await start(apps[1]?.script as vm.Script, system, {});
  const props = { comments };
  await measure(1, (script) => countModules(script, system, props));
  await measure(21, (script) => start(script, system, props));
  await measure(3, (script) => measureMemory(script, system, props));

  console.log(`\n${system.padEnd(32)}   plain page  these pages   ratio`);
  for (const [name, title] of Object.entries(ROWS)) {
    const [bare = 0, own = 0] = apps.map(({ figures }) => figures[name as keyof Figures]);
    const cells = [bare, own]
      .map((value) => (value < 100 ? value.toPrecision(3) : value.toFixed(0)).padStart(13))
      .join('');
    console.log(title.padEnd(31) + cells + (own / bare).toFixed(2).padStart(9));
  }
  for (const [title, url] of Object.entries(HOMES)) {
    const runs: Partial<Figures>[] = [];
    for (let run = 0; run < 8; run += 1) runs.push(await openHome(apps[1]?.script as vm.Script, system, url));
    const { first = 0, views } = medians(runs.slice(1));
    console.log(`opening ${title}: ${first.toFixed(0)} ms, ${views} native views`);
  }
}

console.log('Release bundles in Node, medians: a plain hand-written topic page, and these pages.');
await compare('ios');
await compare('android');
process.exit();
