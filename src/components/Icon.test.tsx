import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { runOnPhone } from '../../host/testing.tsx';
import { Icon, iconNames } from './Icon.tsx';

test('every icon has an outline', () => {
  runOnPhone();
  const { container } = render(iconNames.map((name) => <Icon key={name} name={name} />));
  expect(container.querySelectorAll('svg')).toHaveLength(iconNames.length);
  expect(container.innerHTML).not.toMatch(/NaN|undefined/);
});
