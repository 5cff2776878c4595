/*
 * Turns HTML into native text, lists, images and cards. parseContent splits the text into blocks,
 * and renderBlock sends each one to renderParagraph, to renderElement or, for a list, to
 * renderItem, which calls renderBlock again for the blocks inside an item. The props travel down
 * whole as "view", so that every level can reach the styles, the topic and the link callback. A
 * press on a link or a pill ends in openLink.
 */
import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { ContentHtml, Id, ReplyRecord } from '#api/records.ts';
import { inOrder } from '#components/base/inOrder.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { followLink } from '#utils/contentLinks.ts';
import { renderElement } from './contentElements.tsx';
import { type ContentBlock, type ContentLink, parseContent, type TextPiece, type TextRun } from './parseContent.ts';

export interface J6RichViewProps {
  text?: ContentHtml | null;
  /**
   * Without it, opened links are not logged.
   */
  topicId?: Id;
  /** The comment that the text belongs to. */
  reply?: ReplyRecord;
  /** Shows the order status on gift cards. */
  showGiftStatus?: boolean;
  /**
   * Counts as true when left out; the card renderers set that default.
   */
  showGoodsCardLowSection?: boolean;
  transparent?: boolean;
  cardStyle?: StyleProp<ViewStyle>;
  paragraphStyle?: StyleProp<ViewStyle>;
  /**
   * Reaches paragraphs and links, but neither list markers nor pills.
   */
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** Called after a link has been opened. */
  onClickLink?: (href: string) => void;
}

/**
 * followLink gets the steps as a callback, so logging, opening and onClickLink happen only if and
 * when it runs them.
 */
function openLink({ href, inApp }: ContentLink, { topicId, onClickLink }: J6RichViewProps): void {
  followLink(href, () => {
    if (topicId) LoggingEvent.BTN_CLK_FORUM_TOPIC_CLICK_LINK({ topic_id: topicId, link: href });
    if (inApp) NativeNavigator.showURL(href);
    else NativeNavigator.openURL(href);
    onClickLink?.(href);
  });
}

interface RenderContext {
  view: J6RichViewProps;
  /**
   * The image addresses of the whole body, so that a picture inside a list item gets the full list
   * too.
   */
  images: string[];
}

/** A plain piece renders as a bare string, since most comments are a single one. */
const renderPiece =
  (style: StyleProp<TextStyle>) =>
  ({ text, bold, style: own }: TextPiece): ReactNode => {
    if (!bold && !own) return text;
    const Piece = bold ? SemiboldText : Text;
    return <Piece style={[style, own]}>{text}</Piece>;
  };

const renderRun =
  (view: J6RichViewProps) =>
  ({ link, pieces }: TextRun): ReactNode => {
    if (!link) return inOrder(pieces, renderPiece(view.textStyle));
    // Later styles win, so a color in textStyle replaces the purple of links.
    const style = [styles.link, !link.inApp && styles.underlined, view.textStyle];
    return (
      <Text accessibilityRole="link" style={style} onPress={() => openLink(link, view)}>
        {inOrder(pieces, renderPiece(style))}
      </Text>
    );
  };

const paragraphText = (view: J6RichViewProps) => [styles.paragraph, styles.text, view.paragraphStyle];

/**
 * Joins the pieces into one string, which drops their own weights: "go " and a bold "on" become
 * "go on".
 */
function renderPill(link: ContentLink, pieces: TextPiece[], view: J6RichViewProps): ReactNode {
  return (
    <View style={[styles.paragraph, view.paragraphStyle]}>
      <Touchable accessibilityRole="link" style={styles.pill} onPress={() => openLink(link, view)}>
        <SemiboldText style={styles.pillText}>{pieces.map(({ text }) => text).join('')}</SemiboldText>
        <Icon name="arrow-right" size={16} color={J6Colors.nivoPurple} />
      </Touchable>
    </View>
  );
}

function renderParagraph(runs: TextRun[], view: J6RichViewProps): ReactNode {
  const [first] = runs;
  // Looking at the first run is enough: the parser gives the text of a pill its own paragraph,
  // with a single run.
  if (first?.link?.pill) return renderPill(first.link, first.pieces, view);
  return (
    <Text style={[paragraphText(view), view.transparent && styles.transparent, view.textStyle]}>
      {inOrder(runs, renderRun(view))}
    </Text>
  );
}

/**
 * The place counts from 0, so the first item of an ordered list gets "1. ". A nested list starts
 * over, because its items go through their own inOrder call.
 */
const renderItem =
  (ordered: boolean, context: RenderContext) =>
  (blocks: ContentBlock[], place: number): ReactNode => (
    <View style={styles.item}>
      <Text style={paragraphText(context.view)}>{ordered ? `${place + 1}. ` : '• '}</Text>
      <View style={styles.itemContent}>{inOrder(blocks, renderBlock(context))}</View>
    </View>
  );

const renderBlock =
  (context: RenderContext) =>
  (block: ContentBlock): ReactNode => {
    const { view, images } = context;
    if (block.kind === 'paragraph') return renderParagraph(block.runs, view);
    // A paragraph carries its margins itself, while lists and elements need this wrapper for the
    // same spacing.
    return (
      <View style={[styles.paragraph, view.paragraphStyle]}>
        {block.kind === 'list'
          ? inOrder(block.items, renderItem(block.ordered, context))
          : renderElement(block, view, images)}
      </View>
    );
  };

/** The body of a topic, a comment or an offer. */
export const J6RichView = memo(function J6RichView(view: J6RichViewProps) {
  const html = view.text ?? '';
  // Results are cached by text and shared by the views that show it, so the blocks and images must
  // not be modified while rendering.
  const { blocks, images } = parseContent(html);
  return (
    // The key resets the children's state when the text changes.
    <View key={html} style={view.style}>
      {inOrder(blocks, renderBlock({ view, images }))}
    </View>
  );
});

const styles = StyleSheet.create({
  paragraph: { marginVertical: 6 },
  text: { fontSize: 18, lineHeight: 24 },
  transparent: { backgroundColor: 'transparent' },
  link: { color: J6Colors.nivoPurple },
  underlined: { textDecorationLine: 'underline' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    height: 36,
    paddingHorizontal: 16,
    borderRadius: 18,
    backgroundColor: '#f0f1f7',
  },
  pillText: { fontSize: 16, color: J6Colors.nivoPurple },
  item: { flexDirection: 'row', alignItems: 'flex-start' },
  itemContent: { flex: 1 },
});
