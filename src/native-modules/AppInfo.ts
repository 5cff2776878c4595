/*
 * Wraps the native module of the same name, so that callers need not know which members an older
 * host lacks. A missing member leads to a default, to no action, or to an error asking for an
 * upgrade, depending on the method. Both kinds of analytics event end in `_log`, which cleans the
 * caller's params in place before the host gets them; unified events are first completed from the
 * page context. The identity of the app is derived from the package id through the tables at the
 * top. Methods refer to `AppInfo` and not `this`, so they keep working when passed around as plain
 * functions.
 */
import { Linking, Platform } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { crashReporter } from '#app/crashReporter.ts';
import { packageManifest } from '#app/packageManifest.ts';
import { reduxStore } from '#app/store.ts';
import { type AnalyticsComponent, UnilogInfoManager } from '#app/UnilogInfoManager.ts';
import type { EventParams } from '#logging/EventParams.ts';
import { type AppInfoModule, hostModule } from './host.ts';

type CodeName = 'osma' | 'tarvo' | 'brinet' | 'pelk';
type AppName = 'nivo' | 'ilo' | 'cavelin' | 'tollan';

/**
 * Used on iOS only. The production, development and beta ids of an app share one code name, so
 * features can depend on the app without listing its builds. An id that is not listed gives an
 * empty code name.
 */
const CODE_NAMES: Record<string, CodeName> = {
  'com.nivolux.tarvo': 'tarvo',
  'com.nivolux.tarvodev': 'tarvo',
  'com.nivolux.tarvobeta': 'tarvo',
  'com.kemrose.osma': 'osma',
  'com.kemrose.nivodev': 'osma',
  'com.kemrose.nivobeta': 'osma',
  'com.nivolux.pelk': 'pelk',
  'com.nivolux.pelkdev': 'pelk',
  'com.nivolux.pelkbeta': 'pelk',
  'com.kemrose.brinet': 'brinet',
  'com.kemrose.brinetdev': 'brinet',
  'com.kemrose.brinetbeta': 'brinet',
};

/**
 * Keyed by code name, so an empty or unknown code name gives undefined.
 */
const APP_NAMES: Record<string, AppName> = { osma: 'nivo', tarvo: 'ilo', brinet: 'cavelin', pelk: 'tollan' };

/**
 * Ids are compared whole, not by prefix: "com.nivo.android.ilo" is production and
 * "com.nivo.android.ilo.dev" is not. A new production app has to be added here as well as to the
 * tables above.
 */
const PRODUCTION_PACKAGES = [
  'com.nivolux.tarvo',
  'com.kemrose.osma',
  'com.nivolux.pelk',
  'com.kemrose.brinet',
  'com.nivo.android',
  'com.nivo.android.cavelin',
  'com.nivo.android.tollan',
  'com.nivo.android.ilo',
];

const NO_BETA_BUNDLES = 'This beta build not support manual apply beta bundle, please upgrade your app.';
const notSupported = (member: string) => `This beta build not support ${member}, please upgrade your app.`;

/**
 * A symbol cannot clash with a property of the component, and `Object.keys` does not list it.
 */
const enteredAt = Symbol('enter-com-ms');
type Stamped = AnalyticsComponent & { [enteredAt]?: number };

/**
 * Kept in memory only, so a restart of the JavaScript code allows another request.
 */
let askedForReview = false;

/**
 * Looked up on every use and not kept, so a module replaced later, as tests do, takes effect.
 */
const host = () => hostModule('AppInfo');

/** Returns the host's member of this name, or throws an error that asks the developer to upgrade the app. */
function required<Name extends keyof AppInfoModule>(name: Name, message = notSupported(name)) {
  // The whole module is returned, not the bare member, so that callers invoke the member on its
  // module and it keeps its `this`.
  const module = host();
  if (!module[name]) throw new Error(message);
  return module as AppInfoModule & Required<Pick<AppInfoModule, Name>>;
}

/**
 * Both parts are optional: `event` serves hosts that can write to the calendar and `icsUrl` is the
 * fallback, so a link should carry both where it can.
 */
interface CalendarLink {
  event?: {
    name: { text: string };
    url: string;
    venue?: { address?: { localized_address_display?: string } };
    start: { utc: string };
    end: { utc: string };
  };
  icsUrl?: string;
}

/** The host's information about the user, the app and the device. Every analytics event goes through here. */
export const AppInfo = {
  setAndroidInputSoftMode(mode: number): void {
    // Members called with `?.` are those an older host may lack; the call then does nothing.
    if (Platform.OS === 'android') host().setSoftInputMode?.({ softInputMode: mode });
  },
  setIdleTimerDisabled(disabled: boolean): void {
    host().setIdleTimerDisabled?.(disabled);
  },
  async getIdleTimerDisabled(): Promise<boolean> {
    return (await host().getIdleTimerDisabled?.()) ?? false;
  },

  /** Until somebody signs in, the host may report null; the record is then empty. */
  getCurrentUser: () =>
    host()
      .getCurrentUser()
      .then((user) => user ?? ({} as UserRecord)),
  getUserToken: (): Promise<string> => host().getUserToken(),
  getSessionId: (): Promise<string> => host().getSessionId(),
  async getNativeStorageObject(key: string): Promise<unknown> {
    const module = host();
    // There is no default here, since an empty result would look like a key with nothing stored.
    // The method is async, so callers see a rejected promise and not a direct throw.
    if (!module.getNativeStorageObject) throw new Error('Native Storage Module Unavailable.');
    return module.getNativeStorageObject(key);
  },

  currentPageName(component: AnalyticsComponent): string {
    return UnilogInfoManager.getUnilogContext(component)?.pageName ?? '';
  },
  recordEnterTime(component: AnalyticsComponent): void {
    // The stamp belongs to this very object. `logV2` reads it from the component it is given, not
    // from the page around it, so pass the same component to both. A second call restarts the
    // time.
    (component as Stamped)[enteredAt] = Date.now();
  },

  /**
   * Logs a unified event. Params that the caller left empty (including 0, false and "") are filled from the page's
   * context.
   */
  logV2(component: AnalyticsComponent, eventName: string, params: EventParams = {}): void {
    // The context may come from a page further up the tree. Without one the page, tab and duration
    // stay as the caller gave them.
    const context = UnilogInfoManager.getUnilogContext(component);
    if (context) {
      params.page_source ||= context.pageSource;
      params.page_type ||= context.pageName;
      // With no tab selected this leaves the key set to undefined, which `_log` then removes.
      params.tab_name ||= context.currTabName;
      const entered = (component as Stamped)[enteredAt];
      // Milliseconds become seconds: entering at 1000 and logging at 2500 gives 1.5. The
      // comparison with undefined lets a stamp of 0 count, as a fake clock can produce one.
      if (entered !== undefined) params.duration ||= (Date.now() - entered) / 1000;
    }
    // Outside the condition, because the source that opened the app is known even for a component
    // without a page.
    params.open_source ||= UnilogInfoManager.openAppPageSource;
    AppInfo._log(eventName, params);
  },
  /** Logs a legacy event with the caller's params unchanged. */
  log(eventName: string, params: EventParams = {}): void {
    AppInfo._log(eventName, params);
  },
  // The last step for both kinds of event. It changes the object it is given, so a caller that
  // reuses its params sees keys removed and the version added.
  _log(eventName: string, params: EventParams = {}): void {
    if (!eventName) console.warn('Event name should not be empty! Check loggings!');
    // `== null` matches null and undefined but keeps 0, false and empty texts. `Object.keys`
    // returns a separate list, so deleting while looping skips nothing.
    for (const key of Object.keys(params)) if (params[key] == null) delete params[key];
    // Set after the clean-up and without a condition, so a version given by the caller is
    // replaced.
    params.rn_version = packageManifest.version;
    host().log(eventName, params);
    crashReporter.addBreadcrumb('log', eventName);
  },

  supportNotifications(): boolean {
    const module = host();
    // Showing notifications needs both the unread count and the screen, so a host with one of them
    // counts as unsupported.
    return Boolean(module.getUnreadNotificationsCount && module.openNotifications);
  },
  async getUnreadNotificationsCount(): Promise<number> {
    return (await host().getUnreadNotificationsCount?.()) ?? 0;
  },
  openNotifications(): void {
    host().openNotifications?.();
  },
  openNotificationSettingsPage(): void {
    host().openNotificationSettingsPage?.();
  },

  createEventInCalendar(link: CalendarLink = {}): void {
    const module = host();
    // The default parameter covers only undefined; `?? {}` also lets a null link through to the
    // warning below.
    const { event, icsUrl } = link ?? {};
    if (Platform.OS === 'android' && module.createEventInCalendar && event) {
      // The host takes whole seconds where JavaScript dates count milliseconds: 10:00 UTC on 26
      // December 2026 becomes 1798279200.
      const seconds = (date: string) => new Date(date).getTime() / 1000;
      module.createEventInCalendar({
        title: event.name.text,
        description: `Check more info at:${event.url}`,
        location: event.venue?.address?.localized_address_display ?? '',
        startTime: seconds(event.start.utc),
        endTime: seconds(event.end.utc),
        allDay: false,
        rrule: '',
        rdate: '',
        availability: 0,
      });
    } else if (icsUrl) {
      // A link that cannot be opened is ignored, so no unhandled rejection arises.
      Linking.openURL(icsUrl).catch(() => {});
    } else {
      console.warn('Wrong params');
    }
  },

  getBundleId: (): string => host().bundleId,
  getAppVersion: (): string => host().appVersion,
  getBuildNumber: (): string => host().buildNumber,
  getDeviceModel: (): string => host().deviceModel,
  getDeviceId: (): string => host().deviceId,
  getLanguage: (): string => host().language,
  getLocale: (): string => host().locale,
  getTimeZone: (): string => host().timeZone,
  getAppsFlyerUid: (): string => host().appsFlyerUid || '',

  /** Whether the user's registry is a wishlist; before it is loaded, the app decides. */
  get isWishlist(): boolean {
    const type = reduxStore.getState().br?.type;
    // An empty or missing type falls through to the app, where everything but brinet counts as a
    // wishlist.
    return type ? type === 'wishlist' : !AppInfo.isBrinet;
  },
  // Goes by the package id, because the code name is the same for production, development and
  // beta.
  isProduction: (): boolean => PRODUCTION_PACKAGES.includes(AppInfo.getPackageName()),
  getPackageName: (): string => (Platform.OS === 'android' ? (host().packageName ?? '') : host().bundleId),
  get appName(): AppName | undefined {
    return AppInfo.getAppName();
  },
  getAppName: (): AppName | undefined => APP_NAMES[AppInfo.getCodeName()],
  get codeName(): string {
    return AppInfo.getCodeName();
  },
  // The Android host reports the code name itself as its `bundleId`, so no table is needed there;
  // compare `getPackageName`, which reads another member for the real id.
  getCodeName: (): string =>
    Platform.OS === 'android' ? AppInfo.getBundleId() : (CODE_NAMES[AppInfo.getBundleId()] ?? ''),
  get isBrinet(): boolean {
    return AppInfo.getCodeName() === 'brinet';
  },
  get isPelk(): boolean {
    return AppInfo.getCodeName() === 'pelk';
  },
  get isOsma(): boolean {
    return AppInfo.getCodeName() === 'osma';
  },
  get isTarvo(): boolean {
    return AppInfo.getCodeName() === 'tarvo';
  },

  /** Notifies the iOS host that the user pulled a list to refresh. */
  tick(): void {
    if (Platform.OS === 'ios') host().tick?.();
  },
  /** Requests the store review, once per app run. */
  requestReview(): void {
    if (askedForReview) return;
    // Set before the host is called, so a failing call or a host without the member also uses up
    // the one request.
    askedForReview = true;
    if (Platform.OS === 'ios') host().requestReview?.();
  },
  // Hands over the host's function without calling it. The result is false on iOS and undefined on
  // an Android host without it, so callers must test it first.
  customGetImageSizeFunc: () => Platform.OS === 'android' && host().getImageSize,

  // From here on a missing member throws before anything is called. The three bundle methods share
  // one message, while the rest name the missing member.
  getAvailableBundles: () => required('getAvailableBundles', NO_BETA_BUNDLES).getAvailableBundles(),
  downloadBundleFromUrl: (url: string, md5: string) =>
    required('downloadBundleFromUrl', NO_BETA_BUNDLES).downloadBundleFromUrl(url, md5),
  applyBetaBundleByCommitHash: (commitHash: string) =>
    required('applyBetaBundleByCommitHash', NO_BETA_BUNDLES).applyBetaBundleByCommitHash(commitHash),
  setDevServerHost: (address: string) => required('setDevServerHost').setDevServerHost(address),
  getDevServerHost: () => required('getDevServerHost').getDevServerHost(),
  getIsSidebarPresented: () => required('getIsSidebarPresented').getIsSidebarPresented(),
  showSidebar: (pageSource: string) => required('showSidebar').showSidebar(pageSource),
  hideSidebar: (value?: unknown) => required('hideSidebar').hideSidebar(value),
  toggleSidebar: (value?: unknown) => required('toggleSidebar').toggleSidebar(value),
};
