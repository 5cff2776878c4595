import type { LaunchProps } from '../src/native-modules/host.ts';

export interface SampleRoute {
  url: string;
  /** What the page can't do without. */
  props?: LaunchProps;
}

/** One page to look at for each registered route. */
export const sampleRoutes: Record<string, SampleRoute> = {};
