import type { LaunchProps } from '#native-modules/host.ts';
import type { HostSettings } from '../modules/StandInHost.ts';

/** A sample page: the desk lists it, and the phone run opens it on both phones, also with failing requests. */
export interface Sample {
  /** The name in the desk's list and in the phone run. */
  name: string;
  url: string;
  /** A text or an accessibility label, or part of one, that only the loaded page has. */
  shows: string;
  props?: LaunchProps;
  /** The user or app, where the default does not fit. With `phone`, the sample runs on that one only. */
  settings?: Partial<HostSettings>;
}
