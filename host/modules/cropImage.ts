/*
 * Draws the chosen part of an image at the display size and returns an object URL to a JPEG.
 */
import type { ImageCropperModule } from '#native-modules/host.ts';

/** Crops on a canvas. Tests have no canvas, and get the source URI back. */
export const cropImage: ImageCropperModule['cropImage'] = async (uri, { offset, size, displaySize }) => {
  if (typeof OffscreenCanvas === 'undefined') return uri;
  const picture = new Image();
  picture.src = uri;
  await picture.decode();
  const canvas = new OffscreenCanvas(displaySize.width, displaySize.height);
  // The larger ratio keeps the area read inside the crop: 600 by 400 shown at 300 by 300 gives
  // 0.75, so a centred 400 by 400 is drawn.
  const scale = Math.max(displaySize.width / size.width, displaySize.height / size.height);
  const [width, height] = [displaySize.width / scale, displaySize.height / scale];
  const [x, y] = [offset.x + (size.width - width) / 2, offset.y + (size.height - height) / 2];
  canvas.getContext('2d')?.drawImage(picture, x, y, width, height, 0, 0, displaySize.width, displaySize.height);
  return URL.createObjectURL(await canvas.convertToBlob({ type: 'image/jpeg' }));
};
