import type { StyleProp, ViewStyle } from 'react-native';
import { LetterTile } from '#components/base/LetterTile.tsx';
import { isAlphaNumeric } from '#utils/text.ts';
import { J6Colors } from './J6Colors.ts';
import { Text } from './Text.tsx';

/** The one or two initials of a name, which may arrive as a number; "N", for nivo, when there is no name. */
export function avatarLetters(name: string | null | undefined): string {
  const text = name?.toString().trim().toUpperCase();
  if (!text) return 'N';
  const [first = ''] = text;
  if (!isAlphaNumeric(first)) return first;
  return isAlphaNumeric(text.charAt(1)) ? text.slice(0, 2) : first;
}

const LETTER_COLORS = ['rgb(255,139,102)', 'rgb(254,68,68)', 'rgb(251,188,5)', 'rgb(89,103,208)'] as const;

/** A user's colour is her id modulo 4. Ids may exceed safe integers, so only the last two digits are used. */
export function letterColor(userId: string | number | null | undefined): string {
  return LETTER_COLORS[Number(String(userId ?? 0).slice(-2)) % 4] ?? LETTER_COLORS[0];
}

export interface J6LetterProps {
  text?: string | null;
  color?: string;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** Initials that replace a missing image. */
export function J6Letter({ text, color = J6Colors.nivoPurple, fontSize, style }: J6LetterProps) {
  return <LetterTile Text={Text} letters={avatarLetters(text)} color={color} fontSize={fontSize || 20} style={style} />;
}
