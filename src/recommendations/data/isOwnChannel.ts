/** Whether an event comes from a composer that this page opened. The composer had the page's id as text in its URL. */
export const isOwnChannel = (channelId: unknown, pageId = '') => String(channelId ?? '') === pageId;
