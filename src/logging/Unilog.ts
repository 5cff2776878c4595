import type { AnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import type { EventParams } from './EventParams.ts';
import { madeOnFirstUse } from './madeOnFirstUse.ts';
import { UnilogEvents } from './UnilogEvents.ts';

type EventNames = typeof UnilogEvents;

/** Sends its key's event with the caller's params, completed from the component's page context. */
type UnifiedLogger = (component: AnalyticsComponent, params?: EventParams) => void;

/** "PAGE_IMP_BIRTHINFO_PAGE_1" gives "PageImpBirthinfoPage_1". */
type Joined<Key extends string> = Key extends `${infer Part}_${infer Rest}`
  ? `${Word<Part>}${Joined<Rest>}`
  : Word<Key>;
type Word<Part extends string> = Part extends `${number}` ? `_${Part}` : Capitalize<Lowercase<Part>>;

const keyOf = (member: string) => member.replace(/[A-Z]/g, '_$&').toUpperCase().slice('LOG_'.length);

/** A logger for each key of `UnilogEvents`: `logPageImpAddPhoto` for `PAGE_IMP_ADD_PHOTO`. */
export const Unilog = madeOnFirstUse<{
  readonly [Key in keyof EventNames as `log${Joined<Key>}`]: UnifiedLogger;
}>((member) => {
  const key = keyOf(member) as keyof EventNames;
  return key in UnilogEvents
    ? (component, params = {}) => AppInfo.logV2(component, UnilogEvents[key], params)
    : undefined;
});
