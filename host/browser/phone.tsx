import { createRoot } from 'react-dom/client';
import { reduxStore } from '#app/store.ts';
import { registrySwitches } from '../../backend/registry.ts';
import { pressBackKey } from '../platform/react-native.ts';
import { samplePropsOf } from '../sampleRoutes.ts';
import { readChoices, writeChoices } from './choices.ts';
import { PhoneScreen } from './PhoneScreen.tsx';
import { startPhone } from './startPhone.ts';

const { url, registry, ...settings } = readChoices(window.location.search);
const { host, backend, Root } = startPhone(settings);
backend.pictures = `${window.location.origin}/pictures`;
backend.keepFile = async (name, file) => void (await fetch(`/pictures/${name}`, { method: 'PUT', body: file }));
if (registry !== 'inUse') registrySwitches[registry](backend.community);
host.open(url, samplePropsOf(url));

/** The address under which this phone shows again what it shows now. */
const address = () => writeChoices({ ...host.settings, registry, url: host.containers.at(-1)?.url ?? url });
host.watch(() => {
  if (address() !== window.location.search) window.history.replaceState(null, '', address());
});

/** What the page around the phone works with. */
const screenApi = {
  host,
  backend,
  store: { watch: reduxStore.subscribe, read: reduxStore.getState },
  pressBackKey,
  address,
};
export type ScreenApi = typeof screenApi;
Object.assign(window, { standIn: screenApi });

createRoot(document.getElementById('root') as HTMLElement).render(<PhoneScreen host={host} Root={Root} />);
