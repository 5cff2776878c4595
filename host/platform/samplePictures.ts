/*
 * Adds a handler under `/pictures` to Vite's development and preview servers. A PUT keeps its body
 * in memory under its path. Other requests get that upload back, or else the sample video or a
 * drawing derived from the path; with none of these, the next handler takes over.
 */
import { readFileSync } from 'node:fs';
import type { Connect, Plugin } from 'vite';
import { drawPicture } from './drawPicture.ts';

/**
 * Serves the sample images as "/pictures/park/3.svg", one video for all video URLs, and the files that pages have
 * uploaded.
 */
export function samplePictures(): Plugin {
  const video = { type: 'video/webm', content: readFileSync(new URL('./sample.webm', import.meta.url)) };
  const uploads = new Map<string, typeof video>();

  const find = (path: string) => {
    // The path comes without the `/pictures` prefix, which Connect strips: "/park/3.svg" gives
    // kind "park", seed "3" and type "svg".
    const [, kind = '', seed = '', type] = /^\/(\w+)\/(.+)\.(\w+)$/.exec(path) ?? [];
    if (type === 'webm' || type === 'mp4') return video;
    const drawing = drawPicture(kind, seed);
    return drawing && { type: 'image/svg+xml', content: drawing };
  };

  const serve: Connect.NextHandleFunction = async (request, response, next) => {
    const path = decodeURIComponent(request.url ?? '');
    if (request.method === 'PUT') {
      const chunks: Buffer[] = [];
      for await (const chunk of request) chunks.push(chunk);
      uploads.set(path, { type: request.headers['content-type'] ?? '', content: Buffer.concat(chunks) });
      return response.end();
    }
    // Uploads go first, so an uploaded .mp4 is served instead of the sample video.
    const picture = uploads.get(path) ?? find(path);
    if (!picture) return next();
    response.setHeader('Content-Type', picture.type);
    response.end(picture.content);
  };
  const configureServer = ({ middlewares }: { middlewares: Connect.Server }) =>
    void middlewares.use('/pictures', serve);
  return { name: 'sample-pictures', configureServer, configurePreviewServer: configureServer };
}
