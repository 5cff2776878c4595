/** An analytics event's flat params, with snake-case keys. The loggers add to the caller's object in place. */
export type EventParams = Record<string, unknown>;
