/*
 * Checks which aspect ratio the image's box has before and after loading. Neither the browser's
 * Image nor the size lookup works in jsdom, so both are faked: the test fires the load itself, and
 * the lookup answers at once with a fixed size or a failure.
 */
import { act, render } from '@testing-library/react';
import { Image } from 'react-native';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { J6Image } from './J6Image.tsx';

/** jsdom loads no images, so this fakes their loading, with the given size. */
function loadPictures(size: [number, number] | 'unknown') {
  const loaders: (() => void)[] = [];
  vi.stubGlobal(
    'Image',
    class {
      /**
       * Read when the load is fired, not in the constructor, because the handler is assigned only
       * after the object exists.
       */
      onload?: (event: object) => void;
      decode = async () => {};
      constructor() {
        loaders.push(() => this.onload?.({}));
      }
    },
  );
  const measure = vi
    .spyOn(Image, 'getSize')
    .mockImplementation(((_uri: string, found: (width: number, height: number) => void, failed: () => void) =>
      size === 'unknown' ? failed() : found(...size)) as never);
  // splice(0) empties the list while handing it over, so a second call would fire only loads begun
  // since the first.
  const load = () => act(async () => loaders.splice(0).forEach((loaded) => void loaded()));
  return { load, measure };
}

// 1000 by 250 gives 4, or 2 once limited. A size of 0 by 0 falls back to the default 3, and a
// failed lookup does too, but is then limited to 2. In the last case the source's own 300 by 600
// gives 0.5, so no lookup is made.
test.each([
  { size: [1000, 250], props: {}, ratio: 4 },
  { size: [1000, 250], props: { restrictAspectRatio: true }, ratio: 2 },
  { size: [0, 0], props: { defaultAspectRatio: 3 }, ratio: 3 },
  { size: 'unknown', props: { defaultAspectRatio: 3, restrictAspectRatio: true }, ratio: 2 },
  { size: [9, 9], source: { width: 300, height: 600 }, props: {}, ratio: 0.5, asks: 0 },
])('an image of $size with $props has the ratio $ratio', async ({ size, source, props, ratio, asks = 1 }) => {
  runOnPhone();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { load, measure } = loadPictures(size as [number, number]);
  const { container } = render(<J6Image source={{ uri: 'a', ...source }} {...props} />);
  const box = container.firstElementChild as HTMLElement;
  // The starting ratio is not limited: the fourth case begins at 3 and becomes 2 only after the
  // load.
  const first = 'defaultAspectRatio' in props ? props.defaultAspectRatio : 1;
  expect(box.style.aspectRatio).toBe(`${first} / 1`);
  await load();
  expect(box.style.aspectRatio).toBe(`${ratio} / 1`);
  expect(measure).toHaveBeenCalledTimes(asks);
});
