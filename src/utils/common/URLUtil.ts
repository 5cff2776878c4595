export { updateQueries, updateQuery, urlComponentsFromUrl as getUrlComponentsFromUrl } from '../url';
