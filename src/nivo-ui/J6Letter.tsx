import { LetterTile } from '#components/base/LetterTile.tsx';
import type { J6LetterProps } from '#components/j6/J6Letter.tsx';
import { Color } from './Color.ts';
import { Text } from './Text.tsx';

/** The initials of the first two words, or the first two characters of one word. */
export function initials(name: string | null | undefined): string {
  const text = name?.trim().toUpperCase();
  if (!text) return 'N';
  const [[first = '', second = ''] = [], [other = ''] = []] = text.split(' ').map((word) => [...word]);
  return first + (other || second);
}

/** Unlike the community library's `J6Letter`, this shows the initials of two words. */
export function J6Letter({ text, color = Color.Purple, fontSize = 20, style }: J6LetterProps) {
  return <LetterTile Text={Text} letters={initials(text)} color={color} fontSize={fontSize} style={style} />;
}
