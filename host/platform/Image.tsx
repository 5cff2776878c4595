import type { ImageProps } from 'react-native';
import { Image as WebImage } from 'react-native-web';
import { defaultProductImage, imageHost } from '#app/settings.ts';

/** The generated image that stands in for a file of the image host. */
function sampleOf(uri: string): string {
  if (uri === defaultProductImage) return '/pictures/glyph/1.svg';
  if (uri.endsWith('-banner.png')) return '/pictures/banner/1.svg';
  if (uri.includes('/customer-service-')) return `/pictures/face/${uri.length + uri.charCodeAt(uri.length - 5)}.svg`;
  if (uri.includes('/car_seat_intro_page/banner')) return '/pictures/night/1.svg';
  if (/car_?seat/.test(uri)) return `/pictures/seat/${uri.slice(-8, -7)}.svg`;
  const [, kind, name] = /(?:(logo|circle)_)?([a-z]+)[\w-]*\.\w+$/.exec(uri.slice(uri.lastIndexOf('/'))) ?? [];
  if (kind === 'logo') return `/pictures/wordmark/${name}.svg`;
  return `/pictures/${kind ? 'logo' : 'nursery'}/${name}.svg`;
}

function StandInImage({ source, ...props }: ImageProps) {
  const uri = (source as { uri?: string } | undefined)?.uri;
  return <WebImage {...props} source={uri?.startsWith(imageHost) ? { uri: sampleOf(uri) } : source} />;
}

export const Image = Object.assign(StandInImage, {
  getSize: (...args: Parameters<typeof WebImage.getSize>) => WebImage.getSize(...args),
  prefetch: WebImage.prefetch,
});
