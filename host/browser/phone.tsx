import { createRoot } from 'react-dom/client';
import { pressBackKey } from '../platform/react-native.ts';
import { samplePropsOf } from '../sampleRoutes.ts';
import { readChoices } from './choices.ts';
import { PhoneScreen } from './PhoneScreen.tsx';
import { startPhone } from './startPhone.ts';

const { url, ...settings } = readChoices(window.location.search);
const { host, backend, Root } = startPhone(settings);
backend.pictures = `${window.location.origin}/pictures`;
backend.keepFile = async (name, file) => void (await fetch(`/pictures/${name}`, { method: 'PUT', body: file }));
host.open(url, samplePropsOf(url));

/** What the page around the phone works with. */
const screenApi = { host, backend, pressBackKey };
export type ScreenApi = typeof screenApi;
Object.assign(window, { standIn: screenApi });

createRoot(document.getElementById('root') as HTMLElement).render(<PhoneScreen host={host} Root={Root} />);
