import { Image } from 'react-native';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { type CropRequest, hostModule, type ImageSize } from '#native-modules/host.ts';
import { captureException } from '#utils/captureException.ts';

/** An image that the user picked; one without a size is measured first. */
export interface UploadImage extends Partial<ImageSize> {
  uri: string;
  /** The box that the uploaded copy must fit into, unless `displaySize` fixes its size. */
  maxWidth?: number;
  maxHeight?: number;
  displaySize?: ImageSize;
}

/** The images of a post's body, under arbitrary keys. */
export type PickedImages = Record<string, UploadImage>;

/** Images in the order in which they are sent, by the name of their form field. */
export type UploadImages = Record<string, UploadImage>[];

const MAX_SIDE = 640;

export function getImageSize(uri: string): Promise<ImageSize> {
  const measure = AppInfo.customGetImageSizeFunc();
  if (measure) return measure(uri);
  return new Promise((resolve, reject) => {
    Image.getSize(uri, (width, height) => resolve({ width, height }), reject);
  });
}

export function cropImage(uri: string, request: CropRequest): Promise<string> {
  return hostModule('ImageCropper').cropImage(uri, request);
}

/** Scales an image down into the box, never up. */
function scaledInto({ width, height }: ImageSize, maxWidth: number, maxHeight: number): ImageSize {
  const ratio = Math.max(width / maxWidth, height / maxHeight, 1);
  return { width: Math.round(width / ratio), height: Math.round(height / ratio) };
}

/** Writes the copy of an image that goes to the server. */
export async function autoCropImage(image: UploadImage): Promise<string> {
  const { uri, width, height } = image;
  const size = width && height && width > 0 && height > 0 ? { width, height } : await getImageSize(uri);
  const displaySize = image.displaySize ?? scaledInto(size, image.maxWidth || MAX_SIDE, image.maxHeight || MAX_SIDE);
  const cropData: CropRequest = { offset: { x: 0, y: 0 }, size, displaySize, resizeMode: 'cover' };
  try {
    return await cropImage(uri, cropData);
  } catch (error) {
    captureException(error, { captureContext: { extra: { cropData, imageInfo: image } } });
    throw error;
  }
}

interface FormPart {
  fieldName: string;
  headers: Record<string, string>;
  uri?: string;
  name?: string;
}

/**
 * Appends the prepared images in order. The back end matches an image by its URI in the content, so that URI must
 * arrive as the file name; React Native would rewrite it.
 */
export async function appendImages(form: FormData, images: UploadImages): Promise<void> {
  for (const [fieldName, image] of images.flatMap(Object.entries<UploadImage>)) {
    const file = { uri: await autoCropImage(image), name: image.uri, type: 'image/jpeg' };
    form.append(fieldName, file as unknown as Blob);
  }
  const phoneForm = form as unknown as { getParts(): FormPart[] };
  const getParts = phoneForm.getParts.bind(form);
  phoneForm.getParts = () =>
    getParts().map((part) => {
      if (!part.uri) return part;
      const filename = part.name?.replace(/["\r\n]/g, encodeURIComponent);
      const disposition = `form-data; name="${part.fieldName}"; filename="${filename}"`;
      return { ...part, headers: { ...part.headers, 'content-disposition': disposition } };
    });
}
