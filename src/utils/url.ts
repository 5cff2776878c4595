import type { LaunchProps } from '#native-modules/host.ts';

export interface UrlComponents {
  absolute?: string;
  /** With its colon and slashes: "https://". */
  protocol?: string;
  host?: string;
  hostname?: string;
  port?: string;
  path?: string;
  /** With "?", or empty. */
  query?: string;
  /** With "#", or empty. */
  hash?: string;
}

export type UrlParams = Record<string, unknown>;

const URL_PATTERN = /^(?:([^/]*:\/\/))?([^:/?#]*)(?::(\d+))?(\/?[^?#]*)(\?[^#]*)?(#.*)?$/s;

/** In-app URLs start with "/": a first segment without one is read as a host name. */
export function urlComponentsFromUrl(url: string | null | undefined): UrlComponents {
  const match = url ? URL_PATTERN.exec(url) : null;
  if (!match) return {};
  const [absolute, protocol, hostname, port, path, query = '', hash = ''] = match;
  return { absolute, protocol, host: port ? `${hostname}:${port}` : hostname, hostname, port, path, query, hash };
}

export function urlFromUrlComponents(components: UrlComponents | null | undefined): string {
  if (!components) return '';
  const { protocol, host, path, query, hash } = components;
  const withPrefix = (prefix: string, text?: string) =>
    !text || text.startsWith(prefix) ? (text ?? '') : prefix + text;
  const scheme = !protocol || protocol.endsWith('://') ? (protocol ?? '') : `${protocol}://`;
  return scheme + (host ?? '') + withPrefix('/', path) + withPrefix('?', query) + withPrefix('#', hash);
}

/** Whether a URL is ours to open: a path alone, or http and https on one of the given hosts, without a user in it. */
export function isOwnUrl(url: string, hostnames: readonly string[]): boolean {
  const { protocol, hostname, path } = urlComponentsFromUrl(url);
  if (hostname === undefined) return false;
  if (protocol && !/^https?:\/\/$/i.test(protocol)) return false;
  if (hostname && path && !path.startsWith('/')) return false;
  if (hostname) return hostnames.includes(hostname);
  // Browsers read a host after "https:///", "//" or "/\", and they skip tabs and line breaks.
  return !protocol && !/^\/\s*[/\\]/.test(url);
}

// As browsers do, this treats a backslash as a slash, and the part before an "@" as a user name.
const WEB_ADDRESS = /^(https?):\/\/(?:[^/\\?#]*@)?([^/\\?#:@\s]+)(?::(\d+))?(?=[/\\?#]|$)/i;

/** Whether this is an http or https address. */
export const isWebAddress = (url: unknown): url is string => typeof url === 'string' && WEB_ADDRESS.test(url);

/** The lower-case host name of an http or https address. */
export const webHostnameOf = (url = ''): string | undefined => WEB_ADDRESS.exec(url)?.[2]?.toLowerCase();

/** The host name for display, without "www.". */
export const siteNameOf = (url?: string): string => webHostnameOf(url)?.replace(/^www\./, '') ?? '';

/** The origin of an http or https address, as a page's `location.origin` gives it. */
export function originOf(url = ''): string | undefined {
  const [, scheme, hostname, port] = WEB_ADDRESS.exec(String(url).toLowerCase()) ?? [];
  if (!scheme) return undefined;
  const isDefaultPort = !port || port === (scheme === 'https' ? '443' : '80');
  return `${scheme}://${hostname}${isDefaultPort ? '' : `:${port}`}`;
}

/** A text that is not valid percent-encoding stays as it is. */
export function decodeIfEncoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** `encodeURIComponent` throws on half of an emoji, which a text that was cut may end with. */
export const encodeText = (text: string): string => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD'));

export function queryStringFromParams(
  params: UrlParams | null | undefined,
  orderKeys?: (keys: string[]) => string[] | undefined,
): string {
  if (!params) return '';
  const keys = Object.keys(params);
  return (orderKeys?.(keys) ?? keys).map((key) => `${encodeText(key)}=${encodeText(String(params[key]))}`).join('&');
}

export function queryParamsFromString(text: string | null | undefined): Record<string, string> {
  const params: Record<string, string> = {};
  if (!text) return params;
  for (const pair of text.slice(text.lastIndexOf('?') + 1).split('&')) {
    const at = pair.indexOf('=');
    const key = at < 0 ? pair : decodeIfEncoded(pair.slice(0, at));
    if (key && !Object.hasOwn(params, key)) params[key] = at < 0 ? '' : decodeIfEncoded(pair.slice(at + 1));
  }
  return params;
}

/** The parameters that a route's pattern captures from a path, or null when the path does not match. */
export function matchParams(path: string, pattern: string): Record<string, string> | null {
  const segments = path.split('/');
  const expected = pattern.split('/');
  if (expected.length > segments.length) return null;
  if (expected.length !== segments.length && expected.at(-1) !== '*') return null;
  const params: Record<string, string> = {};
  for (const [index, part] of expected.entries()) {
    const segment = segments[index] as string;
    if (part === '*') return params;
    if (part.startsWith(':')) params[part.slice(1)] = decodeIfEncoded(segment);
    else if (part !== segment) return null;
  }
  return params;
}

/** Encodes a value for use in a query. What is encoded already stays as it is; the "%ac" of "100%acrylic" is not. */
export function encodeParamValue(value: unknown): string {
  return String(value).replace(/(?:%[0-9A-Fa-f]{2})+|[^\w\-.~:/@!$'()*,;=]/gu, (part) =>
    decodeIfEncoded(part) === part ? encodeText(part) : part,
  );
}

export function appendRouteUrlParams(url: string, params?: UrlParams | LaunchProps | null): string {
  let result = url;
  for (const [key, value] of Object.entries(params ?? {})) {
    if (value === undefined) continue;
    const prefix = /[?&]$/.test(result) ? '' : result.indexOf('?') > 0 ? '&' : '?';
    result += `${prefix}${key}=${encodeParamValue(value)}`;
  }
  return result;
}

/** The URL with each parameter set, instead of any of the same name. An absent value sets nothing. */
export function updateQueries(url: string, params: UrlParams): string {
  if (!url) return url;
  const given = Object.fromEntries(Object.entries(params).filter(([, value]) => value != null));
  const [, base = '', query = '', hash = ''] = /^([^?#]*)\??([^#]*)(#.*)?$/s.exec(url) ?? [];
  const kept = query
    .split('&')
    .filter((pair) => pair && !Object.hasOwn(given, decodeIfEncoded(pair.replace(/=.*/s, ''))));
  return appendRouteUrlParams(kept.length ? `${base}?${kept.join('&')}` : base, given) + hash;
}

export const updateQuery = (url: string, key: string, value: unknown): string => updateQueries(url, { [key]: value });

const PRIVATE_PARAMS = ['token', 'passcode', 'email', 'next_url'];

/** Blanks the user's private values in every URL of a text, so that it can go into an error report. */
export function redactUrls(text: string): string {
  return text.replace(/([?&]([^=&#\s"\\]+)=)([^&#\s"\\]*)/g, (pair, prefix: string, name: string, value: string) => {
    if (PRIVATE_PARAMS.includes(name)) return prefix;
    // The value may be a URL itself.
    const inner = decodeIfEncoded(value);
    const redacted = inner === value ? inner : redactUrls(inner);
    return redacted === inner ? pair : prefix + encodeText(redacted);
  });
}
