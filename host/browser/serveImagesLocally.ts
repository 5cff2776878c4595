import { defaultProductImage, trackingPixelHost } from '#app/settings.ts';
import { PICTURES } from '../../backend/data/pictures.ts';
import type { Backend } from '../../backend/index.ts';
import { redirectImages } from '../platform/Image.tsx';

const BLANK = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1"/>';

/** The generated image that stands in for a file of an outside host, such as the image host. */
function sampleOf(url: string): string {
  if (url === defaultProductImage) return '/pictures/glyph/1.svg';
  if (url.endsWith('-banner.png')) return '/pictures/banner/1.svg';
  if (url.includes('/customer-service-')) return `/pictures/face/${url.length + url.charCodeAt(url.length - 5)}.svg`;
  if (url.includes('/car_seat_intro_page/banner')) return '/pictures/road/1.svg';
  if (/car_?seat/.test(url)) return `/pictures/seat/${url.slice(-8, -7)}.svg`;
  const [, kind, name] = /(?:(logo|circle)_)?([a-z]+)[\w-]*\.\w+$/.exec(url.slice(url.lastIndexOf('/'))) ?? [];
  if (kind === 'logo') return `/pictures/wordmark/${name}.svg`;
  return `/pictures/${kind ? 'logo' : 'nursery'}/${name}.svg`;
}

/** Makes the development server the source of all images, and keeps uploaded ones there. */
export function serveImagesLocally(backend: Backend): void {
  const { origin } = window.location;
  backend.pictures = `${origin}/pictures`;
  backend.keepFile = async (name, file) => void (await fetch(`/pictures/${name}`, { method: 'PUT', body: file }));
  redirectImages((url) => {
    if (!url.startsWith('http') || url.startsWith(origin)) return url;
    if (url.startsWith(PICTURES)) return url.replace(PICTURES, backend.pictures);
    return url.includes(`//${trackingPixelHost}/`) ? BLANK : sampleOf(url);
  });
}
