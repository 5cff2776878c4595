/*
 * Starts the phone's page: reads the choices from the URL, sets up the backend and the browser
 * helpers, opens the first page and renders the screen. From then on, changes in the host or the
 * backend are written back to the URL, so a reload restores them.
 */
import { createRoot } from 'react-dom/client';
import { reduxStore } from '#app/store.ts';
import { registrySwitches } from '../../backend/registry.ts';
import { pressBackKey } from '../platform/react-native.ts';
import { samplePropsOf } from '../sampleRoutes.ts';
import type { Sample } from '../samples/Sample.ts';
import { readChoices, sampleOf, writeChoices } from './choices.ts';
import { dragScrollers } from './dragScrollers.ts';
import { restoreFaults, writeFaults } from './faults.ts';
import { PhoneScreen } from './PhoneScreen.tsx';
import { pushStickyHeaders } from './pushStickyHeaders.ts';
import { recordProblems } from './recordProblems.ts';
import { serveImagesLocally } from './serveImagesLocally.ts';
import { showKeyboardOnFocus } from './showKeyboardOnFocus.ts';
import { startPhone } from './startPhone.ts';

/**
 * Runs before the other calls here, so that problems during their start are recorded too.
 */
const problems = recordProblems();
const choices = readChoices(window.location.search);
/**
 * What is left after taking these out goes to startPhone as its settings.
 */
const { url, sample: _sample, keyboard, registry, faults, ...settings } = choices;
const { host, backend, Root } = startPhone(settings);
serveImagesLocally(backend);
if (registry !== 'inUse') registrySwitches[registry](backend.community);
restoreFaults(backend, faults);
if (keyboard === 'on') showKeyboardOnFocus();
dragScrollers();
pushStickyHeaders();

/** The most recently opened sample. */
let sample = sampleOf(choices);

function openSample(next: Sample): void {
  // Set before the host changes, because its watcher calls `address`, which compares the top page
  // with this sample.
  sample = next;
  host.closeAll();
  host.open(next.url, next.props);
}

/** The URL that restores the phone's current state. */
function address(): string {
  const top = host.containers.at(-1);
  const page = top && { url: top.url, sample: top.url === sample?.url ? sample.name : '' };
  // Later spreads win, so live values replace the initial choices. With no page open, `page` is
  // undefined and adds nothing.
  return writeChoices({ ...choices, ...host.settings, ...page, faults: writeFaults(backend) });
}

host.open(url, sample ? sample.props : samplePropsOf(url));
const keepAddress = () => {
  // Replacing the entry keeps the browser's history from growing with each change.
  if (address() !== window.location.search) window.history.replaceState(null, '', address());
};
host.watch(keepAddress);
backend.watch(keepAddress);

/** Exposed to the desk and to scripts as `window.standIn`. */
const screenApi = {
  host,
  backend,
  problems,
  store: { watch: reduxStore.subscribe, read: reduxStore.getState },
  pressBackKey,
  openSample,
  address,
};
export type ScreenApi = typeof screenApi;
Object.assign(window, { standIn: screenApi });

createRoot(document.getElementById('root') as HTMLElement).render(<PhoneScreen host={host} Root={Root} />);
