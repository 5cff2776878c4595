/*
 * Compares the hand-written topic page with the app's own bundle on both systems, and then times
 * two home pages of the app alone. Runs use simulated phones, which receive an object with a
 * runInContext method in place of a plain script, so that each measurement can act just before and
 * after the bundle is evaluated. The comparison first learns how many comments the app renders and
 * gives that number to both bundles. It then gathers sizes, module counts, times and memory, and
 * prints their medians.
 */
import { readFileSync, statSync } from 'node:fs';
import { performance } from 'node:perf_hooks';
import { setFlagsFromString } from 'node:v8';
import vm from 'node:vm';
import { defaultSettings, type PhoneSystem } from '../modules/StandInHost.ts';
import { buildBundle } from './bundle.ts';
import { type NativeView, textViews } from './NativeView.ts';
import { Phone } from './Phone.ts';

const CONTAINERS = 10;
/** An ordinary topic, without the cards and polls that the plain page cannot show. */
const TOPIC = '/community/topic/5008';

/** These pages have no plain counterpart, and are timed alone. `row` is a text in the first row of the tab they show. */
const HOMES = {
  'the community home': { url: '/community', row: 'Sunday circle: breathing' },
  'the registry home': { url: '/baby-registry/my-registry', row: 'Edit item' },
};

/**
 * The keys tie each printed row to a figure: size is set when the apps are prepared, and the rest
 * come from the objects that countModules, start and measureMemory return. A key that nobody fills
 * is printed as 0.
 */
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
/**
 * V8 adds gc to contexts created after the flag is set, so it is taken from a fresh context, and
 * the flag has to come first.
 */
const collectGarbage = vm.runInNewContext('gc') as () => void;

async function heap(): Promise<number> {
  // It takes several collections to free the previous phone's memory.
  for (let step = 0; step < 3; step += 1) {
    collectGarbage();
    // Yields to the event loop between collections, so that pending callbacks can finish and let
    // go of what they hold.
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
  return process.memoryUsage().heapUsed / 1e6;
}

/**
 * Has React render as on a phone: after everything that has arrived by then, so that responses that come together
 * render together.
 */
function scheduleLikePhones(context: vm.Context): void {
  type Work = (didTimeout: boolean) => Work | null;
  const names = ['Immediate', 'UserBlocking', 'Normal', 'Low', 'Idle'];
  // Priorities are numbered from 1: Immediate is 1, Normal is 3, Idle is 5.
  context.nativeRuntimeScheduler = {
    ...Object.fromEntries(names.map((name, index) => [`unstable_${name}Priority`, index + 1])),
    // Ignores the priority and queues a timer, so work runs in the order of the timers, after the
    // current turn of the event loop.
    unstable_scheduleCallback(_priority: number, work: Work) {
      const task: { work: Work | null } = { work };
      const run = () => {
        // Work may return a continuation, which replaces it on the task and runs in a further
        // timer. Anything else ends the task.
        task.work = task.work?.(false) ?? null;
        if (task.work) context.setTimeout(run);
      };
      context.setTimeout(run);
      return task;
    },
    unstable_cancelCallback(task: { work: Work | null }) {
      // The timer still fires, but finds no work to call.
      task.work = null;
    },
    unstable_getCurrentPriorityLevel: () => 3,
    // React is never asked to pause, so a render is not cut into time slices.
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_now: context.nativePerformanceNow,
  };
}

/** A host without ad views, since the plain page shows no ads. */
function startPhone(script: vm.Script, system: PhoneSystem): Phone {
  // Installs the scheduler before the bundle is evaluated, so that React Native can find it while
  // its modules load.
  const scheduled = {
    runInContext(context: vm.Context) {
      scheduleLikePhones(context);
      script.runInContext(context);
    },
  } as vm.Script;
  const phone = new Phone(scheduled, { ...defaultSettings, phone: system });
  // Set before the caller opens a page, since the pages are rendered only then.
  phone.host.nativeViews = [];
  return phone;
}

/**
 * Counts the given views and all their descendants: a view with two children, one of which has a
 * child, gives 4.
 */
const countViews = (views: NativeView[]): number =>
  views.reduce((count, { children }) => count + 1 + countViews(children), 0);
const viewsOf = ({ views }: Phone) => countViews([...views.roots.values()].flat());

/** Returns a function that counts the bundle's modules that have run. */
function watchModules(context: vm.Context): () => number {
  type Define = (factory: (...given: unknown[]) => void, ...rest: unknown[]) => void;
  let define: Define;
  let count = 0;
  // Wraps each module's factory when the module is defined, but counts only when the factory runs.
  // Metro runs it at the first require, so modules that are defined and never required are left
  // out.
  const counting: Define = (factory, ...rest) =>
    define(
      (...given) => {
        count += 1;
        factory(...given);
      },
      ...rest,
    );
  // The bundle's own prelude assigns __d. The setter keeps that real function, while later reads
  // get the counting one. The property must exist before the script starts, or the definitions
  // would bypass the count.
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
  // Read right after the start, before any page opens. The later count includes this one: 300
  // modules at load and 150 more for the page are reported as 300 and 450.
  const loadModules = count();
  await phone.open(TOPIC, props);
  phone.switchOff();
  return { loadModules, openModules: count() };
}

/**
 * The script's working time until its page is at rest, without waits and without native layout. `onCommit` gets each new
 * state of the page's views, and the working time so far.
 */
async function timeOpening(
  phone: Phone,
  props: PlainProps,
  url = TOPIC,
  onCommit?: (views: NativeView[], time: number) => void,
): Promise<number> {
  const { views } = phone;
  const { takeEvents, roots } = views;
  const { set } = roots;
  // The active time of the event loop leaves out the time spent idle waiting for events, such as
  // timers.
  const before = performance.eventLoopUtilization();
  let excluded = 0;
  // Adds up work that belongs to the measurement or the simulated phone. With 120 ms active and 15
  // ms excluded, the result is 105 ms.
  const exclude = <Result>(work: () => Result): Result => {
    const begin = performance.now();
    const result = work();
    excluded += performance.now() - begin;
    return result;
  };
  const time = () => performance.eventLoopUtilization(before).active - excluded;
  views.takeEvents = (...args) => exclude(() => takeEvents.apply(views, args));
  // Reads the time before the callback, whose own cost is then excluded, so inspecting one commit
  // does not inflate this or later figures.
  roots.set = (tag, committed) => {
    const now = time();
    exclude(() => onCommit?.(committed, now));
    return set.call(roots, tag, committed);
  };
  await phone.open(url, props);
  // Restored because the same phone is timed more than once, and wrappers would otherwise nest.
  views.takeEvents = takeEvents;
  roots.set = set;
  return time();
}

async function start(script: vm.Script, system: PhoneSystem, props: PlainProps) {
  // Clears the garbage of the previous run, so that its collection is less likely to fall into
  // this one's times.
  collectGarbage();
  let load = 0;
  const timed = {
    // The timer sits inside the wrapper of startPhone, so setting up the scheduler is not part of
    // the load time.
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
  // Views and comments are counted before the second opening, which adds another container with
  // views of its own.
  const views = viewsOf(phone);
  // Each rendered comment has one "Reply" button, while the topic's says "Comment" on the plain
  // page, so this text counts the comments.
  const comments = phone.texts().filter((text) => text === 'Reply').length;
  const later = await timeOpening(phone, props);
  phone.switchOff();
  return { load, first, later, views, comments };
}

async function openHome(script: vm.Script, system: PhoneSystem, { url, row }: (typeof HOMES)[keyof typeof HOMES]) {
  const phone = startPhone(script, system);
  phone.backend.community.replies.all();
  let firstRow: { rowTime: number; rowViews: number } | undefined;
  // Keeps the first commit whose texts include the row, and ignores the later ones.
  const restTime = await timeOpening(phone, {}, url, (views, rowTime) => {
    if (!firstRow && textViews(views).some(({ text }) => text.includes(row))) {
      firstRow = { rowTime, rowViews: countViews(views) };
    }
  });
  // Without this, a changed sample text would yield missing figures instead of a clear failure.
  if (!firstRow) throw new Error(`"${row}" does not appear on ${url}`);
  const restViews = viewsOf(phone);
  phone.switchOff();
  return { ...firstRow, restTime, restViews };
}

async function measureMemory(script: vm.Script, system: PhoneSystem, props: PlainProps) {
  const before = await heap();
  const phone = startPhone(script, system);
  await phone.open(TOPIC, props);
  const one = (await heap()) - before;
  // Starts at 1 because one container is already open; nine more make ten. Both results are
  // relative to the heap before the phone started.
  for (let count = 1; count < CONTAINERS; count += 1) await phone.open(TOPIC, props);
  const many = (await heap()) - before;
  phone.switchOff();
  return { one, many };
}

/**
 * Takes each figure's median separately, so the result may combine values from different runs. Of
 * 21 runs it takes the eleventh in order, and of an even number the upper of the middle two.
 */
function medians<Run extends Partial<Record<string, number>>>(runs: Run[]): Run {
  const middle = (name: string) => runs.map((run) => run[name] as number).sort((a, b) => a - b);
  return Object.fromEntries(Object.keys(runs[0] ?? {}).map((name) => [name, middle(name)[runs.length >> 1]])) as Run;
}

async function compare(system: PhoneSystem): Promise<void> {
  // The order matters below: index 0 is the plain page and index 1 the app.
  const bundles = [await buildBundle(system, 'host/phone/bare.js'), await buildBundle(system)];
  // Each script is compiled to one vm.Script, which all its runs share, so code compiled in the
  // first run can serve the later ones.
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
    // The bound is inclusive: asking for 21 runs makes 22, and the first is dropped.
    for (let run = 0; run <= runs; run += 1) {
      for (const [at, { script }] of apps.entries()) taken[at]?.push(await take(script));
    }
    // Merges into the same object, so that figures from the separate measurements add up to a full
    // table.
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
    // Small values keep three significant digits and large ones none after the point: 12.345
    // prints as 12.3, and 1234.4 as 1234.
    const cells = [bare, own]
      .map((value) => (value < 100 ? value.toPrecision(3) : value.toFixed(0)).padStart(13))
      .join('');
    // A ratio above 1 means that the app's page needs more than the plain one.
    console.log(title.padEnd(31) + cells + (own / bare).toFixed(2).padStart(9));
  }
  for (const [title, home] of Object.entries(HOMES)) {
    const runs: Awaited<ReturnType<typeof openHome>>[] = [];
    // Eight runs leave seven after the first is dropped, so the median is the fourth in order.
    for (let run = 0; run < 8; run += 1) runs.push(await openHome(apps[1]?.script as vm.Script, system, home));
    const { rowTime, rowViews, restTime, restViews } = medians(runs.slice(1));
    console.log(`opening ${title}, until its first row shows: ${rowTime.toFixed(0)} ms, ${rowViews} native views`);
    console.log(`opening ${title}, until all is at rest: ${restTime.toFixed(0)} ms, ${restViews} native views`);
  }
}

console.log('Release bundles in Node, medians: a plain hand-written topic page, and these pages.');
await compare('ios');
await compare('android');
// Ends the process even if something still keeps the event loop alive.
process.exit();
