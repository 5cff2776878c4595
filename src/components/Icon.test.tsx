/*
 * Renders the whole icon set at once, so that a name without a usable shape fails here.
 */
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { runOnPhone } from '../../host/testing.tsx';
import { Icon, type IconName, iconNames } from './Icon.tsx';

test('every icon has an outline, and a filled one looks different', () => {
  runOnPhone();
  const { container } = render(iconNames.map((name) => <Icon key={name} name={name} />));
  expect(container.querySelectorAll('svg')).toHaveLength(iconNames.length);
  expect(container.innerHTML).not.toMatch(/NaN|undefined/);
  // Each icon renders one svg, in the order of `iconNames`, so a name's position finds its
  // drawing.
  const shapeOf = (name: IconName) => container.querySelectorAll('svg')[iconNames.indexOf(name)]?.innerHTML;
  // Both names share one glyph, so only the fill can tell them apart.
  expect(shapeOf('liked')).not.toBe(shapeOf('like'));
});
