import type { LaunchProps } from '#native-modules/host.ts';

interface SampleRoute {
  url: string;
  /** What the page can't do without. */
  props?: LaunchProps;
}

/** One page to look at for each registered route. */
export const sampleRoutes: Record<string, SampleRoute> = {
  '/community/topic/:topic_id': { url: '/community/topic/5003' },
  '/community/topic/:topic_id/:slug': { url: '/community/topic/5009/where-does-your-baby-sleep' },
  '/community/article/chapter/:chapter_id': { url: '/community/article/chapter/1' },
  '/community/photo_viewer': {
    url: '/community/photo_viewer',
    props: { imgList: ['park', 'sea', 'night'].map((scene) => `/pictures/${scene}/1.svg`), index: 1 },
  },
  '/debug/tooltip-demo': { url: '/debug/tooltip-demo' },
  '/debug/modal-demo': { url: '/debug/modal-demo' },
  '/debug/top-nav-v2': { url: '/debug/top-nav-v2' },
  '/debug/profile-image': { url: '/debug/profile-image' },
  '/debug/navigation-bar': { url: '/debug/navigation-bar' },
};

/** The launch properties that go with a URL of the list. */
export function samplePropsOf(url: string): LaunchProps | undefined {
  return Object.values(sampleRoutes).find((sample) => sample.url === url)?.props;
}
