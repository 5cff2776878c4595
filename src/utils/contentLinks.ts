import { Linking } from 'react-native';
import { urlComponentsFromUrl } from './url.ts';

const SCHEMES = ['http', 'https', 'mailto', 'tel', 'sms'];

/** The developers' pages. Pages are found by path alone, whatever the URL's host. */
const DEVELOPER_PATH = /^\/(?:debug\/|community\/(?:debug|__debug__|share_br_promo)$)/;

/**
 * Whether a link that people or partners wrote into content may be opened: web, mail, phone and message addresses,
 * addresses without a scheme, and our own pages. A press on any other does nothing.
 */
export function mayFollowLink(url: string | null | undefined): url is string {
  if (!url) return false;
  const scheme = /^([^/?#:]*):/.exec(url)?.[1];
  if (scheme !== undefined && !SCHEMES.includes(scheme.trim().toLowerCase())) return false;
  return !DEVELOPER_PATH.test(urlComponentsFromUrl(url).path ?? '');
}

/**
 * The one way to open a link in content, or a store, partner or call-to-action address from a back end. Returns
 * whether the link passed the check and went to `opener`.
 */
export function followLink(url: string | null | undefined, opener: (url: string) => unknown): boolean {
  if (!mayFollowLink(url)) return false;
  opener(url);
  return true;
}

/** `followLink` for an address that leaves the app, such as a store's. */
export const followLinkOutside = (url: string | undefined): boolean =>
  followLink(url, (link) => Linking.openURL(link).catch(() => {}));
