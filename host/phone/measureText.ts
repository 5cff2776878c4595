import { isInput, type NativeView, type Props } from './NativeView.ts';

const DEFAULT_FONT_SIZE = 14;
/**
 * Both are multiples of the font size. The width is on the narrow side, so that the estimate alone pushes nothing off
 * the screen.
 */
const LETTER_WIDTH = 0.46;
const LINE_HEIGHT = 1.2;

interface Word {
  text: string;
  width: number;
  height: number;
}

function wordsOf(text: string, { fontSize, lineHeight }: Props): Word[] {
  const size = fontSize ?? DEFAULT_FONT_SIZE;
  return (text.match(/\n|[^\s]+ ?| /g) ?? []).map((word) => ({
    text: word,
    width: word === '\n' ? 0 : word.length * size * LETTER_WIDTH,
    height: lineHeight ?? size * LINE_HEIGHT,
  }));
}

function wordsIn({ type, props, children }: NativeView, outer: Props): Word[] {
  if (type === 'RCTRawText') return wordsOf(String(props.text), outer);
  if (!type.endsWith('Text')) return [{ text: '', width: Number(props.width) || 0, height: Number(props.height) || 0 }];
  const font = { fontSize: props.fontSize ?? outer.fontSize, lineHeight: props.lineHeight ?? outer.lineHeight };
  return children.flatMap((child) => wordsIn(child, font));
}

/** The estimated lines of a text or an input, wrapped at `maxWidth`, before `numberOfLines` cuts them. */
export function linesOf(view: NativeView, maxWidth: number): Word[] {
  const { props } = view;
  const words = isInput(view) ? wordsOf(props.text || props.placeholder || ' ', props) : wordsIn(view, {});
  const lines: Word[] = [];
  for (const word of words) {
    const line = lines.at(-1);
    // Half a point of slack, because Yoga rounds the measured width.
    if (!line || line.text.endsWith('\n') || line.width + word.width > maxWidth + 0.5) lines.push({ ...word });
    else {
      line.text += word.text;
      line.width += word.width;
      line.height = Math.max(line.height, word.height);
    }
  }
  return lines;
}

/** The estimated size of a text or an input. */
export function measureText(view: NativeView, maxWidth: number): { width: number; height: number } {
  const limit = isInput(view) && !view.props.multiline ? 1 : view.props.numberOfLines || undefined;
  const all = linesOf(view, maxWidth);
  const lines = all.slice(0, limit);
  const width = all.length > lines.length ? maxWidth : Math.max(0, ...lines.map((line) => line.width));
  return {
    width: Math.min(width === Infinity ? (lines[0]?.width ?? 0) : width, maxWidth),
    height: lines.reduce((sum, line) => sum + line.height, 0),
  };
}
