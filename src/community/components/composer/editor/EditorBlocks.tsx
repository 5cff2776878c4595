/*
 * Renders single blocks of the editor: a text input for a text, and for other types the content
 * under a delete button. The views hold no editor state; they report events, with the block
 * concerned where it matters, to one shared set of handlers. Both views are memoized, which works
 * because an unchanged block keeps its object identity and the handlers stay the same. Typing
 * therefore does not re-render the other blocks.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodsElementContainerCard } from '#community/cards/GoodsElementContainerCard.tsx';
import { RoundCheckBox } from '#community/components/composer/RoundCheckBox.tsx';
import { J6TextView } from '#community/components/J6TextView.tsx';
import { StickerView } from '#community/components/stickers/StickerView.tsx';
import { aspectRatioOf } from '#community/content/aspectRatioOf.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { J6Image } from '#components/j6/J6Image.tsx';
import { CloseBtn } from '#img/close_btn.tsx';
import type { TextBlock } from '#utils/ElementUtils.ts';
import { ComposerRegistryCard } from './ComposerRegistryCard.tsx';
import type { Block } from './EditorBody.ts';

/** These stay the same while the editor is mounted, so that a block re-renders only when its own props change. */
export interface BlockHandlers {
  /**
   * The handlers take the block itself and not its index, because an index goes stale as soon as a
   * block is inserted or removed before it.
   */
  onType(block: Block<TextBlock>, text: string): void;
  onSelect(block: Block<TextBlock>, selection: TextBlock['selection']): void;
  onFocus(block: Block<TextBlock>): void;
  onDelete(block: Block): void;
  /**
   * Carries no block, since the flag applies to all images together.
   */
  onTMIChange(imageTMI: boolean): void;
  onEmptyRegistry(): void;
}

interface TextProps {
  block: Block<TextBlock>;
  handlers: BlockHandlers;
  placeholder?: string;
  placeholderColor: string;
  minHeight: number;
  autoFocus: boolean;
}

/**
 * `onType` writes the new text into the element and leaves the block object as it is, so `memo`
 * sees equal props and the input is not rendered again for its own typing. The rest props bring
 * the placeholder, the minimum height and the autofocus to the input.
 */
export const TextBlockView = memo(function TextBlockView({ block, handlers, placeholderColor, ...input }: TextProps) {
  return (
    <View style={styles.block}>
      <J6TextView
        {...input}
        text={block.element.text}
        placeholderTextColor={placeholderColor}
        style={styles.text}
        onChange={({ nativeEvent }) => handlers.onType(block, nativeEvent.text)}
        onSelectionChange={({ nativeEvent }) => handlers.onSelect(block, nativeEvent.selection)}
        onFocus={() => handlers.onFocus(block)}
      />
    </View>
  );
});

interface MediaProps {
  block: Block;
  handlers: BlockHandlers;
  /** Without it, an image has no check box. */
  imageTMI?: boolean;
}

/**
 * Looked up by element type. Types without an entry, such as the two cards, fall back to 'Delete
 * card'.
 */
const DELETE_LABELS: Record<string, string> = { image: 'Delete image', sticker: 'Delete sticker' };

/**
 * Returns null for a type it does not know. `MediaBlockView` then draws nothing at all, so no
 * delete button is left floating over an empty block.
 */
function renderContent({ element }: Block, handlers: BlockHandlers): ReactNode {
  switch (element.type) {
    case 'image':
      return (
        <J6Image
          source={{ uri: element.image.uri }}
          defaultAspectRatio={aspectRatioOf(element.image.width, element.image.height)}
          restrictAspectRatio
          style={styles.rounded}
        />
      );
    case 'sticker':
      return <StickerView url={element.src} style={styles.rounded} />;
    case 'goods-card':
      return <GoodsElementContainerCard goodsUuid={element.goods_uuid} showLowerSection={false} />;
    case 'br-card':
      // An empty registry is reported upwards, and the editor answers by taking this card out of
      // the list.
      return <ComposerRegistryCard detectedEmptyBR={handlers.onEmptyRegistry} />;
    default:
      return null;
  }
}

/** An image, a sticker or a card, with its delete button. */
export const MediaBlockView = memo(function MediaBlockView({ block, handlers, imageTMI }: MediaProps) {
  const content = renderContent(block, handlers);
  if (!content) return null;
  return (
    <View style={styles.block}>
      {content}
      {imageTMI !== undefined && (
        <RoundCheckBox
          text="Blur picture as TMI"
          isChecked={imageTMI}
          style={styles.tmi}
          textStyle={styles.tmiText}
          onClick={handlers.onTMIChange}
        />
      )}
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={DELETE_LABELS[block.element.type] ?? 'Delete card'}
        hitSlop={8}
        style={[styles.delete, block.element.type === 'sticker' && styles.deleteSticker]}
        onPress={() => handlers.onDelete(block)}
      >
        <CloseBtn width={24} height={24} />
      </Touchable>
    </View>
  );
});

/**
 * The offsets keep the two overlays apart: the delete button is 24 wide and 24 from the right, so
 * it ends at 48, and `tmi` starts at 56, leaving a gap of 8. As the block has a padding of 16, the
 * button sits 8 inside the right edge of the image.
 */
const styles = StyleSheet.create({
  block: { marginVertical: 6, paddingHorizontal: 16 },
  text: { paddingHorizontal: 0, fontSize: 16, lineHeight: 24 },
  rounded: { borderRadius: 8, overflow: 'hidden' },
  delete: { position: 'absolute', top: 8, right: 24 },
  deleteSticker: { top: 16 },
  tmi: {
    position: 'absolute',
    top: 8,
    right: 56,
    height: 24,
    paddingRight: 10,
    borderRadius: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.grey,
    backgroundColor: 'white',
  },
  tmiText: { fontSize: 12 },
});
