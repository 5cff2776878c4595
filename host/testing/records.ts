import type { StandInHost } from '../modules/StandInHost.ts';
import type { Phone } from './phones.tsx';

type WithBackend = Pick<Phone, 'backend'>;
type WithHost = Pick<Phone, 'host'>;

/** The requests to this endpoint, oldest first. */
export const requestsTo = ({ backend }: WithBackend, endpoint: string) =>
  backend.requests.filter((request) => request.endpoint === endpoint);

/** The queries of those requests. */
export const queriesTo = (phone: WithBackend, endpoint: string) =>
  requestsTo(phone, endpoint).map(({ path }) => Object.fromEntries(new URLSearchParams(path.split('?')[1])));

/** The JSON bodies of those requests. */
export const bodiesTo = (phone: WithBackend, endpoint: string) =>
  requestsTo(phone, endpoint).map(({ sent }) => JSON.parse(sent));

/** The POST requests so far, as [path, JSON body]. */
export const postsOf = ({ backend }: WithBackend) =>
  backend.requests.filter(({ method }) => method === 'POST').map(({ path, sent }) => [path, JSON.parse(sent)]);

/** The analytics events so far, as [name, parameters], without the version that every event carries. */
export const eventsOf = ({ host }: WithHost) =>
  host.events.map(({ name, params: { rn_version, ...params } }) => [name, params] as const);

/** Those of the events whose names match. */
export const eventsMatching = (phone: WithHost, names: RegExp) => eventsOf(phone).filter(([name]) => names.test(name));

/** The parameters of the events of this name, without the version. */
export const paramsOf = (phone: WithHost, name: string) =>
  eventsOf(phone).flatMap(([logged, params]) => (logged === name ? [params] : []));

/** The data of the bus events that the pages have published under this name. */
export const publishedAs = ({ host }: WithHost, name: string) =>
  host.published.filter((event) => event.name === name).map(({ data }) => data);

/**
 * Records the host's open and close calls, as [operation, ...arguments], instead of executing them. As after each of
 * them on a phone, a page is reported as active.
 */
export function recordNavigation(host: StandInHost): unknown[][] {
  const calls: unknown[][] = [];
  host.modules.NativeNavigator = new Proxy(host.modules.NativeNavigator, {
    get:
      (_, name) =>
      (...args: unknown[]) => {
        calls.push([name, ...args]);
        host.publish('rn_page_lifecycle', { state: 'active' });
      },
  });
  return calls;
}
