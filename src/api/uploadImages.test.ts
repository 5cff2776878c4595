import { Image } from 'react-native';
import { expect, test, vi } from 'vitest';
import type { CropRequest } from '#native-modules/host.ts';
import { runOnPhone } from '../../host/testing.tsx';
import { autoCropImage, type UploadImage } from './uploadImages.ts';

const uri = 'file:///1.jpg';

test.each<[string, Omit<UploadImage, 'uri'>, [number, number]]>([
  ['a wide picture', { width: 1000, height: 750 }, [640, 480]],
  ['a tall picture', { width: 750, height: 1000 }, [480, 640]],
  ['a square', { width: 1280, height: 1280 }, [640, 640]],
  ['a small picture', { width: 500, height: 300 }, [500, 300]],
  ['a box without a width', { width: 1000, height: 750, maxWidth: 0, maxHeight: 240 }, [320, 240]],
  ['a fixed size', { width: 1000, height: 750, displaySize: { width: 256, height: 256 } }, [256, 256]],
  ['a picture without a size', { width: 0, height: 10 }, [640, 320]],
])('%s is written anew in its size', async (_name, image, [width, height]) => {
  const requests: CropRequest[] = [];
  runOnPhone().modules.ImageCropper.cropImage = async (_uri, request) => {
    requests.push(request);
    return 'file:///copy.jpg';
  };
  vi.spyOn(Image, 'getSize').mockImplementation(((_uri: string, done: (...size: number[]) => void) =>
    done(2000, 1000)) as never);
  expect(await autoCropImage({ uri, ...image })).toBe('file:///copy.jpg');
  expect(requests).toMatchObject([{ offset: { x: 0, y: 0 }, displaySize: { width, height }, resizeMode: 'cover' }]);
});

test('the Android host measures images itself', async () => {
  const host = runOnPhone({ phone: 'android' });
  host.modules.AppInfo.getImageSize = async () => ({ width: 64, height: 32 });
  const crop = vi.spyOn(host.modules.ImageCropper, 'cropImage').mockResolvedValue('');
  await autoCropImage({ uri });
  expect(crop).toHaveBeenCalledWith(uri, expect.objectContaining({ size: { width: 64, height: 32 } }));
});
