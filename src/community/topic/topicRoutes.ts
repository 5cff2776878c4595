/*
 * Registers the topic page under two paths, with and without a slug, and derives its logging
 * context from the URL's parameters.
 */
import { CommunityPageNames } from '#app/CommunityPageNames.ts';
import { pageRoute } from '#app/pageRoute.ts';
import type { RouteParams, RouteRecord } from '#app/routes.ts';
import { TopicDetail } from './TopicDetail.tsx';

/** Older links pass their page source as the name of a parameter. */
const topicSourceKeys = [
  'health_log',
  'home_quellin',
  'home_gem',
  'giftbox',
  'quiz',
  'home_quellin_gem',
  'tarvo promotion feeds',
  'ios topic view from tarvo quellin gem',
  'ios topic view from tarvo hot topic gem',
  'ios topic view from tarvo apns',
  'ios topic view from tarvo notification',
  'ios topic view from tarvo bc scoop',
];
/**
 * The prefix admits names with a variable ending, such as home_topic_gem_42, which a fixed list
 * could not hold.
 */
const isSourceKey = (name: string) => topicSourceKeys.includes(name) || name.startsWith('home_topic_gem_');

function logCtxOf(params: RouteParams) {
  // An empty page_source must fall through as well, hence || and not ??: page_source=&quiz=1 gives
  // 'quiz'. If several names match, the first key of params wins.
  const pageSource = params.page_source || Object.keys(params).find(isSourceKey);
  return pageSource ? { logCtx: { pageSource, groupId: 0, categoryId: 0 } } : {};
}

export const topicRoutes: RouteRecord[] = ['/community/topic/:topic_id', '/community/topic/:topic_id/:slug'].map(
  (path) =>
    pageRoute({
      path,
      pageName: CommunityPageNames.TopicDetail,
      page: () => TopicDetail,
      keepsWriting: true,
      props: logCtxOf,
      launchOnly: ['logCtx'],
    }),
);
