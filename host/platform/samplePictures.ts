import type { Plugin } from 'vite';
import { drawPicture } from './drawPicture.ts';

/** Serves the sample data's pictures as "/pictures/park/3.svg", and keeps what pages upload while it runs. */
export function samplePictures(): Plugin {
  const uploads = new Map<string, { type: string; content: Buffer }>();
  return {
    name: 'sample-pictures',
    configureServer(server) {
      server.middlewares.use('/pictures', async (request, response, next) => {
        const path = decodeURIComponent(request.url ?? '');
        if (request.method === 'PUT') {
          const chunks: Buffer[] = [];
          for await (const chunk of request) chunks.push(chunk);
          uploads.set(path, { type: request.headers['content-type'] ?? '', content: Buffer.concat(chunks) });
          response.end();
          return;
        }
        const upload = uploads.get(path);
        const [, kind = '', seed = ''] = /^\/(\w+)\/(.+)\.svg$/.exec(path) ?? [];
        const picture = upload?.content ?? drawPicture(kind, seed);
        if (!picture) return next();
        response.setHeader('Content-Type', upload?.type ?? 'image/svg+xml');
        response.end(picture);
      });
    },
  };
}
