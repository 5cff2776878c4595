/**
 * Sent as the page_source of a like made on this page.
 */
export const PAGE_SOURCE = 'product detail page';
