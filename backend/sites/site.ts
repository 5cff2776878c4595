/*
 * Routes requests by host name to small web sites and supplies the pieces their pages are built
 * from. A request whose host is listed goes to that site's own router, and the answer found there
 * is final; other requests fall through to the next handler. The page shell and the script helper
 * put each page together as one HTML text.
 */
import { Hono } from 'hono';
import { html, raw } from 'hono/html';
import type { BackendEnv } from '../index.ts';

/** Serves `pages` on these hosts only. Every other route of the stand-in ignores the host. */
export const site = (hostnames: string[], pages: Pick<Hono, 'fetch'>): Hono<BackendEnv> =>
  new Hono<BackendEnv>().use(async ({ req }, next) =>
    hostnames.includes(new URL(req.url).hostname) ? pages.fetch(req.raw) : next(),
  );

const STYLE = `
  body { margin: 0; font: 16px/1.4 system-ui, sans-serif; color: #333 }
  header { padding: 14px 16px; background: var(--brand); color: white; font-size: 20px; font-weight: 700 }
  main { padding: 16px 16px 48px }
  h1 { margin: 0 0 12px; font-size: 22px; line-height: 1.2 }
  a { color: var(--brand) }
  img { width: 64px; height: 64px; border-radius: 8px }
  img.large { display: block; width: 240px; height: 240px; margin: 0 auto 16px }
  .row { display: flex; align-items: center; gap: 12px; padding: 10px 0; border-bottom: 1px solid #eee }
  .row div { flex: 1 }
  small { display: block; color: #808080 }
  input { box-sizing: border-box; width: 100%; margin: 4px 0 12px; padding: 10px; border: 1px solid #ccc; border-radius: 8px; font: inherit }
  button { padding: 10px 18px; border: 0; border-radius: 20px; background: var(--brand); color: white; font: inherit }`;

interface Brand {
  name: string;
  color: string;
}

/**
 * The `html` tag escapes plain strings, so `name` and `title` may hold any text, while `content`
 * keeps its markup only if it was itself made with `html` or `raw`. `color` becomes the `--brand`
 * variable that STYLE reads.
 */
export const webPage = ({ name, color }: Brand, title: string, content: unknown) => html`
  <head><title>${title}</title><style>:root { --brand: ${color} } ${raw(STYLE)}</style></head>
  <body><header>${name}</header><main><h1>${title}</h1>${content}</main></body>`;

/** Serialises a value for use inside a script element. */
export const scriptValue = (value: unknown) => raw(JSON.stringify(value).replaceAll('<', '\\u003c'));

/** Prices are kept in millionths of a dollar. */
export const dollars = (price: number) => `$${(price / 1_000_000).toFixed(2)}`;
