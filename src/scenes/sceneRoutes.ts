/*
 * Defines the route of the global search page and turns its string parameters into the page's
 * props.
 */
import { CommunityPageNames } from '#app/CommunityPageNames.ts';
import { pageRoute } from '#app/pageRoute.ts';
import { GlobalSearchPage } from './global-search/GlobalSearchPage.tsx';

/** This route is listed in the community's table. */
export const globalSearchRoute = pageRoute({
  path: '/community/global-search',
  pageName: CommunityPageNames.GlobalSearchPage,
  page: () => GlobalSearchPage,
  keepsWriting: true,
  launchOnly: ['tabs'],
  // Without `page_source` the page gets an empty string. `tabs` of 'a,b' becomes ['a', 'b'] and
  // stays undefined when absent.
  props: ({ page_source = '' }, { tabs }) => ({ pageSource: page_source, tabs: tabs?.split(',') }),
});
