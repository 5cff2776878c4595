import { memo, type ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { TextElement } from './styledText.tsx';

/**
 * A string in which pairs of "**" mark runs, or the runs themselves: plain, marked, plain and so on. Pass names and
 * titles as runs, so that a "**" in them stays text.
 */
export type MarkedUp = string | readonly string[];

export function markedRuns(text: MarkedUp | null | undefined, children?: ReactNode): readonly string[] {
  if (Array.isArray(text)) return text;
  return String(text || (typeof children === 'string' ? children : '')).split('**');
}

interface RunsProps {
  runs: readonly string[];
  Plain: TextElement;
  Marked: TextElement;
  style?: StyleProp<TextStyle>;
  markedStyle?: StyleProp<TextStyle>;
  onPressMarked?: (run: string) => void;
}

export function Runs({ runs, Plain, Marked, style, markedStyle, onPressMarked }: RunsProps) {
  return runs.map((run, index) => {
    const press = onPressMarked && { onPress: () => onPressMarked(run), suppressHighlighting: true };
    return index % 2 === 0 ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: the runs have no ids and never move
      <Plain key={index} style={style}>
        {run}
      </Plain>
    ) : (
      // biome-ignore lint/suspicious/noArrayIndexKey: the runs have no ids and never move
      <Marked key={index} style={[style, markedStyle]} {...press}>
        {run}
      </Marked>
    );
  });
}

interface MarkdownTextProps {
  markdown?: MarkedUp | null;
  /** String children are the fallback when `markdown` is missing or empty. */
  children?: ReactNode;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  boldTextStyle?: StyleProp<TextStyle>;
  lightFont?: boolean;
  /** Sets plain runs semibold and marked ones bold. */
  boldFont?: boolean;
}

/** The `MarkdownText` of a text family: marked runs are one weight heavier. */
export function markdownText(family: Record<'Text' | 'LightText' | 'SemiboldText' | 'BoldText', TextElement>) {
  const { Text, LightText, SemiboldText, BoldText } = family;
  return memo(function MarkdownText(props: MarkdownTextProps) {
    const { markdown, children, numberOfLines, style, textStyle, boldTextStyle, lightFont, boldFont } = props;
    return (
      <Text numberOfLines={numberOfLines} style={[style, textStyle]}>
        <Runs
          runs={markedRuns(markdown, children)}
          Plain={boldFont ? SemiboldText : lightFont ? LightText : Text}
          Marked={boldFont ? BoldText : SemiboldText}
          style={textStyle}
          markedStyle={boldTextStyle}
        />
      </Text>
    );
  });
}
