/*
 * Splits a marked-up text into runs and renders them inside one outer Text, so numberOfLines
 * applies to the whole. Plain and marked runs each get their own font component.
 */
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { type MarkedUp, markedRuns, Runs } from '#components/base/markedText.tsx';
import { Color } from './Color.ts';
import { BoldText, LightText, SemiboldText, Text } from './Text.tsx';

/**
 * The keys double as the allowed values of textFont and highlightFont.
 */
const FONTS = { regular: Text, light: LightText, semibold: SemiboldText, bold: BoldText };

interface HighlightTextProps {
  text?: MarkedUp | null;
  /** String children are the fallback when `text` is missing or empty. */
  children?: ReactNode;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
  /**
   * Applied to the outer text and also handed to the runs, whereas `style` goes to the outer text
   * only.
   */
  textStyle?: StyleProp<TextStyle>;
  textFont?: keyof typeof FONTS;
  highlightFont?: keyof typeof FONTS;
  highlightColor?: string;
  /**
   * Comes after highlightColor in the style list, so a colour given here wins.
   */
  highlightTextStyle?: StyleProp<TextStyle>;
  onPressHighlightText?: (run: string) => void;
}

/** A text whose marked runs have a colour of their own and may be pressed. */
export function HighlightText(props: HighlightTextProps) {
  const { textFont = 'regular', highlightFont = 'regular', highlightColor = Color.Purple, textStyle } = props;
  return (
    <Text numberOfLines={props.numberOfLines} style={[props.style, textStyle]}>
      <Runs
        runs={markedRuns(props.text, props.children)}
        Plain={FONTS[textFont]}
        Marked={FONTS[highlightFont]}
        style={textStyle}
        markedStyle={[{ color: highlightColor }, props.highlightTextStyle]}
        onPressMarked={props.onPressHighlightText}
      />
    </Text>
  );
}
