import { makerDomain, services } from '#app/settings.ts';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import { encodeText, isOwnUrl, queryStringFromParams, type UrlParams, urlComponentsFromUrl } from '#utils/url.ts';

/** The base URL of one of our services on the host's stage: development, staging or production. */
export function getBaseURLForApp(codeName: string): string {
  const { protocol = 'https://', hostname = '', port } = urlComponentsFromUrl(ForumBridge.getBaseURL());
  const service = services[codeName];
  if (port) return service ? `${protocol}${hostname}:${service.developmentPort}` : '';
  const stage = /^[^-]+(?=-)/.exec(hostname);
  if (stage) return `${protocol}${stage[0]}-${codeName}.${makerDomain}`;
  return service?.productionURL ?? '';
}

/** Resolves a path against a base URL; an absolute URL stays as it is. */
export function absoluteURL(base: string, path: string): string {
  if (path.includes('://')) return path;
  return path.startsWith('/') ? base + path : `${base}/${path}`;
}

function withQuery(url: string, params: UrlParams): string {
  const given = Object.entries(params).filter(([, value]) => value !== undefined);
  const query = queryStringFromParams(
    Object.fromEntries(given.map(([key, value]) => [key, typeof value === 'boolean' ? Number(value) : value])),
  );
  if (!query) return url;
  return `${url}${url.includes('?') ? '&' : '?'}${query}`;
}

/** The URL of a page on the flagship app's web host, whichever app runs. */
export function makeWebURL(path: string, params: UrlParams = {}): string {
  return withQuery(absoluteURL(getBaseURLForApp('osma'), path), params);
}

/** The URL of an endpoint of the host's community back end. */
export function makeURL(path: string, params: UrlParams = {}, withApi = true): string {
  if (!path) return path;
  return withQuery(absoluteURL(ForumBridge.getBaseURL() + (withApi ? '/api' : ''), path), params);
}

/** Template tag for paths: keeps each value inside its own segment. */
export function fillPath(texts: TemplateStringsArray, ...values: (string | number)[]): string {
  return String.raw({ raw: texts }, ...values.map((value) => encodeText(String(value))));
}

const isPlainHttp = (url: string) => /^http:/i.test(url);

/** Whether the URL belongs to one of our services, which may learn who the user is. */
export function isServiceURL(url: string): boolean {
  const bases = [ForumBridge.getBaseURL(), ...Object.keys(services).map(getBaseURLForApp)];
  // The token is never sent over plain http to a service that uses https.
  const reachable = isPlainHttp(url) ? bases.filter(isPlainHttp) : bases;
  return isOwnUrl(
    url,
    reachable.map((base) => urlComponentsFromUrl(base).hostname ?? ''),
  );
}
