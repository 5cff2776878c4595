/**
 * One analytics event's flat record, snake-case keys. It is completed in place on its way to the host: the caller's
 * own record is the one that is sent.
 */
export type EventParams = Record<string, unknown>;
