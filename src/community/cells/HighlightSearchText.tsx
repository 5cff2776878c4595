import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { fontFace } from '#components/base/fonts.ts';
import { Runs } from '#components/base/markedText.tsx';
import type { TextElement } from '#components/base/styledText.tsx';
import { FontStyles } from '#components/j6/FontStyles.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { stripHtmlTags } from '#utils/html.ts';

const EMPHASIS = /<\/?em>/gi;
/** No entity decodes to this character. */
const MARKER = '\0';
const FACES = ['regular', 'semibold', 'bold'] as const;

interface SnippetProps {
  snippet: string;
  /** A whole title keeps its line breaks; an excerpt loses them and stands between "...". */
  whole?: boolean;
}

/** The runs of a search snippet, for the inside of a text; matched words are red. */
export function Snippet({ snippet, whole = false }: SnippetProps) {
  const marked = snippet.replace(EMPHASIS, MARKER);
  const runs = stripHtmlTags(whole ? marked : `...${marked}...`, false, whole).split(MARKER);
  return <Runs runs={runs} Plain={Text as TextElement} Marked={Text as TextElement} markedStyle={styles.match} />;
}

interface Props {
  /** Search snippets; the first one replaces `text`. */
  highlight?: string[];
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  fontFamily?: string;
  numberOfLines?: number;
}

export const HighlightSearchText = memo(function HighlightSearchText(props: Props) {
  const { highlight, text, textStyle, fontFamily, numberOfLines } = props;
  const face = FACES.find((name) => name === fontFamily);
  const snippet = highlight?.[0];
  return (
    <Text
      textBreakStrategy="simple"
      numberOfLines={numberOfLines}
      style={[FontStyles.baseStyle, face && fontFace(face), textStyle]}
    >
      {snippet ? <Snippet snippet={snippet} /> : text}
    </Text>
  );
});

const styles = StyleSheet.create({ match: { color: J6Colors.highlightRed } });
