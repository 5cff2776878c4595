/** Addresses of the maker's services and sites. */

/** The public web site; the host maps some of its pages to native screens. */
export const webSiteBase = 'https://www.nivo.example';

/** The registry's own link host. */
export const registryLinkHost = 'registry.nivo.example';

/** Hosts whose URLs `NativeNavigator` may open itself. Compared as written. */
export const handledHostnames = [
  'nivo.example',
  'www.nivo.example',
  'osma.nivo.example',
  'staging-osma.nivo.example',
  'staging1-osma.nivo.example',
  'staging2-osma.nivo.example',
  registryLinkHost,
];

/** Hosts whose links `PageNav.openUrl` keeps inside the app. */
export const appLinkHostnames = [
  registryLinkHost,
  'www.babyregistry.example',
  'nivo.example',
  'nivo.nivo.example',
  'ilo.nivo.example',
  'cavelin.nivo.example',
  'tollan.nivo.example',
];
