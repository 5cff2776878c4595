import { registryLinkHost, wishlistLinkHost } from '#app/settings.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import { originOf } from '#utils/url.ts';

/** The app's reply to a page's request. Without `args`, the request has failed. */
export interface BridgeReply {
  callbackName?: unknown;
  args?: unknown;
}

/** The origins of our own pages: only they get purchase tokens and the device id. */
export const ownOriginsWith = (guestLink?: string): string[] =>
  [`https://${registryLinkHost}`, `https://${wishlistLinkHost}`, ForumBridge.getBaseURL(), guestLink]
    .map((url) => originOf(url)?.replace(/^http:/, 'https:'))
    .filter((origin) => origin !== undefined);

export const isOwnPage = (url: string | undefined, ownOrigins: string[]): boolean =>
  ownOrigins.includes(originOf(url) ?? '');

/**
 * A script runs in whichever page is shown when it arrives, so a script that holds a secret must check the page's
 * origin itself.
 */
export function onOwnPage(ownOrigins: string[], script: string, otherwise = ''): string {
  // A page may have replaced the methods of arrays and texts, but not its location or an operator.
  const isOwn = ownOrigins.map((origin) => `location.origin === ${JSON.stringify(origin)}`).join(' || ');
  return `if (${isOwn}) { ${script} } else { ${otherwise} } true;`;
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
