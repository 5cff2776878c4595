/*
 * Renders five tiles, one more than a row holds, and expects all the names in order straight after
 * the first render, with no layout event fired.
 */
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { runOnPhone } from '../../../../host/testing.tsx';
import { TileGrid } from './TileGrid.tsx';

test('tiles render before the grid is measured, so that nothing below them moves', () => {
  runOnPhone();
  const tiles = ['Nestling', 'Dimmet', 'Tarn', 'Perchwell', 'Wayfern'].map((name) => ({ name }));
  const { container } = render(<TileGrid tiles={tiles} imageOf={() => undefined} onPress={() => {}} />);
  expect(container.textContent).toBe('NestlingDimmetTarnPerchwellWayfern');
});
