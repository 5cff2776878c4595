import { registryLinkHost, wishlistLinkHost } from '#app/settings.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import { originOf, webHostnameOf } from '#utils/url.ts';

/** The app's reply to a page's request. Without `args`, the request has failed. */
export interface BridgeReply {
  callbackName?: unknown;
  args?: unknown;
}

/** The hosts whose https pages are our own: only they get purchase tokens and the device id. */
export const ownHostsWith = (guestLink?: string): string[] =>
  [registryLinkHost, wishlistLinkHost, webHostnameOf(ForumBridge.getBaseURL()), webHostnameOf(guestLink)].filter(
    (host) => host !== undefined,
  );

export const isOwnPage = (url: string | undefined, ownHosts: string[]): boolean =>
  Boolean(originOf(url)?.startsWith('https:')) && ownHosts.includes(webHostnameOf(url) ?? '');

/**
 * A script runs in whichever page is shown when it arrives, so a script that holds a secret must check the page's host
 * itself.
 */
export function onOwnPage(ownHosts: string[], script: string, otherwise = ''): string {
  const isOwnHost = ownHosts.map((host) => `location.hostname === ${JSON.stringify(host)}`).join(' || ');
  return `if (location.protocol === "https:" && (${isOwnHost})) { ${script} } else { ${otherwise} } true;`;
}

export const getAppInfo = (isOwn: boolean) => ({
  deviceId: isOwn ? AppInfo.getDeviceId() : '',
  deviceModel: AppInfo.getDeviceModel(),
  codeName: AppInfo.getCodeName(),
  appName: AppInfo.getAppName(),
  appVersion: AppInfo.getAppVersion(),
  packageName: AppInfo.getPackageName(),
  bundleId: AppInfo.getBundleId(),
  buildName: AppInfo.getBuildNumber(),
  language: AppInfo.getLanguage(),
  locale: AppInfo.getLocale(),
  timeZone: AppInfo.getTimeZone(),
});

/** Web pages expect a JSON string, not an object. */
export const appInfoScript = (isOwn: boolean): string =>
  `window.___nivoAppInfo___ = ${JSON.stringify(JSON.stringify(getAppInfo(isOwn)))}; true;`;

/** Despite its name, the global holds the code name. */
export const appNameScript = (): string => `window.___nivoAppName___ = ${JSON.stringify(AppInfo.getCodeName())}; true;`;

export const replyScript = (reply: BridgeReply): string => `webviewCallback(${JSON.stringify(reply)}); true;`;
