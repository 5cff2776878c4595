/*
 * Plays one touch sequence on a `ZoomableImage` in a 414 by 896 window and reads the result from
 * the inner element's transform. The steps build on each other: each starts from the scale and
 * offset that the one before it left.
 */
import { createEvent, fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../host/testing.tsx';
import { ZoomableImage } from './ZoomableImage.tsx';

test('two fingers enlarge an image up to its limit, one moves it as far as its edges', () => {
  runOnPhone();
  const onZoom = vi.fn();
  const { container } = render(<ZoomableImage source={{ uri: 'a' }} maximumZoom={3} onZoom={onZoom} />);
  const box = container.firstElementChild as HTMLElement;
  const place = () => (box.firstElementChild as HTMLElement).style.transform;

  let time = 0;
  /** Fires a touch event; fingers are given as offsets from the window's centre. */
  const touch = (how: 'touchStart' | 'touchMove' | 'touchEnd', ...fingers: [x: number, y: number][]) => {
    const touches = fingers.map(([x, y], identifier) => ({
      identifier,
      target: box,
      pageX: 207 + x,
      pageY: 448 + y,
    }));
    // A `touchEnd` has no touches left, but it still has to name the finger that was lifted.
    const changedTouches = touches.length ? touches : [{ identifier: 0, target: box }];
    const event = createEvent[how](box, { touches, changedTouches });
    // Of two moves within a millisecond, the second is dropped.
    time += 16;
    Object.defineProperty(event, 'timeStamp', { value: time });
    fireEvent(box, event);
  };

  // One finger does nothing while the scale is 1.
  touch('touchStart', [-50, 0]);
  touch('touchMove', [-60, 0]);
  expect(place()).toBe('translateX(0px) translateY(0px) scale(1)');
  touch('touchStart', [-50, 0], [50, 0]);
  // The distance grows from 100 to 200, which doubles the scale; 400 would give 4 and is cut to
  // the limit of 3.
  touch('touchMove', [-100, 0], [100, 0]);
  expect(place()).toBe('translateX(0px) translateY(0px) scale(2)');
  touch('touchMove', [-200, 0], [200, 0]);
  expect(place()).toBe('translateX(0px) translateY(0px) scale(3)');

  // Lifting a finger restarts the gesture from here, so this move shifts nothing. The next one
  // adds 50 across, and its 1000 down is cut to 896 * (3 - 1) / 2 = 896.
  touch('touchMove', [-200, 0]);
  touch('touchMove', [-150, 1000]);
  expect(place()).toBe('translateX(50px) translateY(896px) scale(3)');
  touch('touchEnd');

  touch('touchStart', [-100, 0], [100, 0]);
  // 3 * 20 / 200 = 0.3 is raised to 1, where the offset limits are 0 and the image is centred
  // again.
  touch('touchMove', [-10, 0], [10, 0]);
  touch('touchEnd');
  expect(place()).toBe('translateX(0px) translateY(0px) scale(1)');
  // The step from scale 2 to 3 reports nothing, as only crossing 1 counts.
  expect(onZoom.mock.calls).toEqual([[true], [false]]);
});
