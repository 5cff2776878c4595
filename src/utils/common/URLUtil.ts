export { updateQueries, updateQuery, urlComponentsFromUrl as getUrlComponentsFromUrl } from '#utils/url.ts';
