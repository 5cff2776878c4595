import type { ComponentType } from 'react';

/** What an opener may pass to its page. Any page may be told its source. */
export type PropsOf<Page> = Page extends ComponentType<infer Props> ? Partial<Props> & { pageSource?: string } : never;
