import { act, cleanup, fireEvent, type RenderResult, render, waitFor, within } from '@testing-library/react';
import type { ReactElement } from 'react';
import { afterAll, afterEach, expect, vi } from 'vitest';
import type { TopicRecord } from '#api/records.ts';
import type { PageContextValue } from '#app/contexts.ts';
import type { LaunchProps } from '#native-modules/host.ts';
import type { Backend } from '../../backend/index.ts';
import { defaultSettings, type HostSettings, type StandInHost } from '../modules/StandInHost.ts';
import { playPhone } from '../platform/react-native.ts';
import { pause } from './waits.ts';

const AN_HOUR = 3_600_000;

/** The back ends of the phones that the running test has started. */
const backends: Backend[] = [];
let disconnectPhone: (() => void) | undefined;

function stopPhone(): void {
  cleanup();
  disconnectPhone?.();
  disconnectPhone = undefined;
}

afterEach(() => {
  cleanup();
  const unserved = backends.splice(0).flatMap(({ requests }) => requests.filter(({ status }) => status === 501));
  expect(
    unserved.map(({ method, path }) => `${method} ${path}`),
    'Requests to endpoints that backend/ lacks',
  ).toEqual([]);
});
afterAll(stopPhone);

export interface Phone {
  host: StandInHost;
  backend: Backend;
  screen: RenderResult;
  /** Opens one more container, as the host does. */
  open(url: string, props?: LaunchProps): Promise<void>;
  /** Everything inside the container on top. */
  top(): ReturnType<typeof within<typeof import('@testing-library/dom').queries>>;
  /** The document in the web view of the container on top, once it has loaded. */
  webPage(): Promise<Document>;
  /** Waits for this text in that web view, also across page loads. */
  findOnWebPage(text: string | RegExp): Promise<HTMLElement>;
  pressOnWebPage(text: string | RegExp): Promise<void>;
  /** Presses what shows this text in the container on top, or in the host's prompt over it. */
  press(text: string | RegExp): Promise<void>;
  /** Presses what has this accessibility label there; the first, unless `index` names another. */
  pressLabel(label: string | RegExp, index?: number): Promise<void>;
  pressBack(): Promise<void>;
  /** Publishes an event on the bus, as the host does. */
  publish(name: string, data?: unknown): Promise<void>;
  /** The events logged under this name, oldest first. */
  eventsNamed(name: string): Record<string, unknown>[];
}

/** A host without pages, for modules that the test imports statically. */
export function runOnPhone(settings: Partial<HostSettings> = {}): StandInHost {
  return playPhone({ ...defaultSettings, ...settings });
}

/** For `beforeAll`: lets the modules that the test imports statically receive the events of those hosts. */
export async function connectBus(): Promise<void> {
  const { J6PubSub } = await import('#native-modules/J6PubSub.ts');
  const { NativeNavigator } = await import('#native-modules/NativeNavigator.ts');
  J6PubSub.connect();
  NativeNavigator.connect();
}

/** The client sends a request from a timer. The pause starts after that timer, and therefore ends after it. */
async function click(target: Element): Promise<void> {
  await act(async () => void fireEvent.click(target));
  await pause(0);
}

/** On real timers a page's toast stays until the next one: a busy machine can take longer to render it than it lasts. */
async function keepToasts(): Promise<void> {
  const { NivoToast } = await import('#components/toast/NivoToast.ts');
  for (const kind of ['normal', 'success', 'error'] as const) {
    const show = NivoToast[kind];
    NivoToast[kind] = (text, options) => show(text, vi.isFakeTimers() ? options : { ...options, duration: AN_HOUR });
  }
}

/**
 * Starts the product afresh on a stand-in phone. Modules imported before are not the ones that run: import what a test
 * needs of `src/` after this, dynamically.
 */
export async function startPhone(settings: Partial<HostSettings> = {}): Promise<Phone> {
  stopPhone();
  vi.resetModules();
  // Parallel imports would each register a pending `vi.doMock`, and the test would hold another spy than the page.
  const platform = await import('../platform/react-native.ts');
  const { PhoneScreen } = await import('../browser/PhoneScreen.tsx');
  const phone = await import('../browser/startPhone.ts');
  await keepToasts();
  const { host, backend, Root, disconnect } = phone.startPhone({ ...defaultSettings, ...settings });
  disconnectPhone = disconnect;
  backends.push(backend);
  const screen = render(<PhoneScreen host={host} Root={Root} />);

  const top = () => {
    const layers = screen.container.querySelectorAll<HTMLElement>('.prompt, .container');
    const last = layers[layers.length - 1];
    if (!last) throw new Error('No container is open');
    return within(last);
  };

  const findOnWebPage = (text: string | RegExp) =>
    waitFor(() => {
      const frame = top().getByTitle<HTMLIFrameElement>('Web page');
      return within(frame.contentDocument?.body as HTMLElement).getByText(text);
    });

  return {
    host,
    backend,
    screen,
    top,
    async open(url, props) {
      await act(async () => void host.open(url, props, host.containers.length ? 'pushed' : 'root'));
      await pause(0);
    },
    async webPage() {
      const frame = await top().findByTitle<HTMLIFrameElement>('Web page');
      return frame.contentDocument as Document;
    },
    findOnWebPage,
    pressOnWebPage: async (text) => click(await findOnWebPage(text)),
    async press(text) {
      await pause(0);
      await click(await top().findByText(text));
    },
    pressLabel: async (label, index = 0) => click((await top().findAllByLabelText(label)).at(index) as HTMLElement),
    async pressBack() {
      await act(async () => platform.pressBackKey());
    },
    publish: (name, data) => act(async () => host.publish(name, data)),
    eventsNamed: (name) => host.events.filter((event) => event.name === name).map(({ params }) => params),
  };
}

/** A container that shows this page, on a freshly started phone. */
export async function openPage(
  url: string,
  { props, ...settings }: Partial<HostSettings> & { props?: LaunchProps } = {},
): Promise<Phone> {
  const phone = await startPhone(settings);
  await phone.open(url, props);
  return phone;
}

/** Renders only the element that `load` returns, on a freshly started phone. `load` imports its components itself. */
export async function openCell(
  load: (phone: Phone) => Promise<ReactElement>,
  settings?: Partial<HostSettings>,
): Promise<Phone> {
  const phone = await startPhone(settings);
  const { registerRouters } = await import('#app/routes.ts');
  const cell = await load(phone);
  registerRouters([{ path: '/cell', pageName: 'cell-page', disableAutoInjectProps: true, render: () => cell }]);
  await phone.open('/cell');
  return phone;
}

/** An empty page, for testing modals and other overlays. */
export async function openEmptyPage(settings?: Partial<HostSettings>): Promise<Phone & { page: PageContextValue }> {
  const phone = await openCell(async () => <></>, settings);
  return { ...phone, page: phone.host.published.at(-1)?.data as PageContextValue };
}

interface TopicChoices extends Partial<HostSettings> {
  query?: string;
  props?: LaunchProps;
  /** Changes the sample data before the page opens. */
  prepare?(topic: TopicRecord, backend: Backend): void;
}

/** The page of the sample topic with this title, on a freshly started phone. */
export async function openTopic(
  title: string,
  { query = '', props, prepare, ...settings }: TopicChoices = {},
): Promise<Phone & { topic: TopicRecord }> {
  const phone = await startPhone(settings);
  const topic = phone.backend.community.topicNamed(title);
  prepare?.(topic, phone.backend);
  await phone.open(`/community/topic/${topic.id}${query}`, props);
  return { ...phone, topic };
}

/** `openPage` over an empty page: a page can close itself only when it is not the root. */
export async function pushPage(url: string, settings?: Partial<HostSettings>, prepare?: (phone: Phone) => unknown) {
  const phone = await openEmptyPage(settings);
  await prepare?.(phone);
  await phone.open(url);
  return phone;
}
