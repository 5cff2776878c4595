/*
 * Serves a short article about walking at any slug under `/read/`; only the title changes with the
 * address.
 */
import { Hono } from 'hono';
import type { BackendEnv } from '../index.ts';

const STYLE =
  'body{margin:0 auto;max-width:38em;padding:24px;font:18px/1.6 Georgia,serif;color:#333}h1{line-height:1.2}a{color:#5b62d2}';

/** The articles on our public web site. */
export const articles = () =>
  new Hono<BackendEnv>().get('/read/:slug', (context) => {
    // The title comes from the slug alone: `what-to-take-along` becomes “What to take along”. Only
    // the first letter is raised, so names inside a slug stay in lower case.
    const words = context.req.param('slug').replaceAll('-', ' ');
    const title = words.charAt(0).toUpperCase() + words.slice(1);
    return context.html(`<head><title>${title}</title><style>${STYLE}</style></head><body>
      <h1>${title}</h1>
      <p>Put your phone in your pocket after this page. Walk to the first tree, and say hello to it.</p>
      <p>Then walk a little slower than you want to. Shade counts double, and so does water.</p>
      <p><a href="/read/what-to-take-along">What to take along</a></p>
      <p>If your feet swell, sit down. Nobody gives out medals here, only lemonade.</p></body>`);
  });
