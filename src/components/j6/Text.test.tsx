/*
 * Renders bold text on both simulated phones and compares the computed styles.
 */
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { BoldText } from './Text.tsx';

test('the caller may change what the font sets; Android makes text bold by weight', () => {
  const styleOn = (phone: 'ios' | 'android') => {
    runOnPhone({ phone });
    // The phone's name doubles as the text, so the second query can't match anything the first
    // render left in the document.
    const { getByText } = render(<BoldText style={{ color: 'rgb(1, 2, 3)' }}>{phone}</BoldText>);
    const { color, fontFamily, fontWeight } = getComputedStyle(getByText(phone));
    return { color, fontFamily, fontWeight };
  };
  expect(styleOn('ios')).toMatchObject({ color: 'rgb(1, 2, 3)', fontFamily: 'ProximaNova-Bold' });
  expect(styleOn('android')).toEqual({ color: 'rgb(1, 2, 3)', fontFamily: 'sans-serif', fontWeight: 'bold' });
});
