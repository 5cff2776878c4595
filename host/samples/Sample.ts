import type { LaunchProps } from '#native-modules/host.ts';
import type { HostSettings } from '../modules/StandInHost.ts';

/** One page to look at: the desk lists it, and the phone run opens it on both phones and in bad weather. */
export interface Sample {
  /** The name in the desk's list. */
  name: string;
  url: string;
  /** A text or an accessibility label, or part of one, that proves the page is really there. */
  shows: string;
  props?: LaunchProps;
  /** Who is signed in, or which app runs, where the default does not do. */
  settings?: Partial<HostSettings>;
}
