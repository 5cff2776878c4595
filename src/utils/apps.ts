import { Platform } from 'react-native';
import type { StoreState } from '#app/store.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';

/** From this version on the iOS apps render the new navigation bar. */
const NEW_NAV_BAR_SINCE: Record<string, string> = { osma: '7.0', brinet: '4.5', pelk: '1.12', tarvo: '2.13' };

export const getCodeName = (): string => AppInfo.getCodeName();

const partsOf = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10));

/** -1, 0 or 1; "1.10" is above "1.9". A part that is not a number counts as equal to any other. */
export function compareVersions(a: string, b: string): -1 | 0 | 1 {
  const [left, right] = [partsOf(a), partsOf(b)];
  for (let index = 0; index < Math.max(left.length, right.length); index += 1) {
    const difference = (left[index] ?? 0) - (right[index] ?? 0);
    if (difference) return difference < 0 ? -1 : 1;
  }
  return 0;
}

export function userHasRegistry({ currentUser }: Pick<StoreState, 'currentUser'>): boolean {
  if (!currentUser) return false;
  return Boolean('has_registry_feature' in currentUser ? currentUser.has_registry_feature : currentUser.major);
}
export const hasRegistry = userHasRegistry;

/** Every app of the family has a registry. */
export const appHasRegistry = (): boolean => true;

const FEATURE_APPS = {
  articleSearch: ['osma', 'pelk'],
  /** Built-in icons for the inbox's categories, in place of the back end's. */
  notificationIcons: ['osma'],
  hiddenNotificationSettings: ['brinet'],
  /** Root pages have a light bar with artwork, and therefore dark titles. */
  illustratedNavBar: ['pelk'],
  registryChecklistEntry: ['brinet'],
};

export const appHas = (feature: keyof typeof FEATURE_APPS): boolean => FEATURE_APPS[feature].includes(getCodeName());

export function shouldShowBabyRegistryChecklistEntry(): boolean {
  const since = Platform.OS === 'android' ? '3.7.12' : '4.9.17';
  return appHas('registryChecklistEntry') && compareVersions(AppInfo.getAppVersion(), since) >= 0;
}

export function shouldUseNewNavBar(): boolean {
  if (Platform.OS === 'android') return true;
  const since = NEW_NAV_BAR_SINCE[AppInfo.getCodeName()];
  return since !== undefined && compareVersions(AppInfo.getAppVersion(), since) >= 0;
}
