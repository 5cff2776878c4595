import type { LaunchProps } from '../src/native-modules/host.ts';

interface SampleRoute {
  url: string;
  /** What the page can't do without. */
  props?: LaunchProps;
}

/** One page to look at for each registered route. */
export const sampleRoutes: Record<string, SampleRoute> = {
  '/debug/modal-demo': { url: '/debug/modal-demo' },
};

/** The launch properties that go with a URL of the list. */
export function samplePropsOf(url: string): LaunchProps | undefined {
  return Object.values(sampleRoutes).find((sample) => sample.url === url)?.props;
}
