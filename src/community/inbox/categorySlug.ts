/** A category's name in analytics. */
export const categorySlug = (title = ''): string => title.trim().toLowerCase().replace(/ /g, '-');
