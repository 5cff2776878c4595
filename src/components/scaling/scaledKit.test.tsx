/*
 * Renders one scaled view on a mocked screen and reads the resulting DOM style. The screen is
 * twice the reference width and three times its height, so a length scaled by the wrong axis would
 * show.
 */
import { render } from '@testing-library/react';
import { createRef } from 'react';
import { Dimensions, type View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { scaledKit } from './scaledKit.tsx';

test('scales lengths by the width, leaves other numbers alone and passes the ref on', () => {
  runOnPhone();
  // This has to come before `scaledKit`, which reads the screen size when it is called.
  vi.spyOn(Dimensions, 'get').mockReturnValue({ width: 400, height: 300, scale: 1, fontScale: 1 });
  const { MView, MSize, scaleH } = scaledKit(200, 100);
  const ref = createRef<View>();
  render(
    <MView
      ref={ref}
      style={[
        { height: 10, width: '50%' },
        { marginTop: 3, opacity: 0.5, zIndex: 2 },
      ]}
    />,
  );
  const { style } = ref.current as unknown as HTMLElement;
  expect(style).toMatchObject({ height: '20px', width: '50%', marginTop: '6px', opacity: '0.5', zIndex: '2' });
  expect([MSize(), scaleH]).toEqual([0, 3]);
});
