/*
 * Connects a mutable `EditorBody` to React and to the caller's ref. Input events and handle
 * methods change the body first and then call `changed`, which copies the list into state and
 * notifies the caller. The body, the handle and the handlers are created once per mount, so the
 * memoized blocks can skip renders; current props reach them through `latest`. Selection and focus
 * are recorded in the body without a render, ready for the next insertion.
 */
import { type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import type { GifItem } from '#api/GiphyAPI.ts';
import type { StickerRecord } from '#api/stickers.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { Toast } from '#native-modules/Toast.ts';
import {
  BRCardElement,
  type ComposerElement,
  type ComposerImage,
  GoodsCardElement,
  htmlFromElements,
  ImageElement,
  imagesToUploadFromElements,
  StickerElement,
} from '#utils/ElementUtils.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { type BlockHandlers, MediaBlockView, TextBlockView } from './EditorBlocks.tsx';
import { EditorBody, type Elements, isTextBlock } from './EditorBody.ts';

interface Props {
  ref?: Ref<J6RichEditorHandle>;
  /**
   * Read at mount. Later changes of this prop are ignored, so new content has to come through
   * `setElements` on the handle.
   */
  initElements?: Elements;
  placeholder?: string;
  placeholderColor?: string;
  /** The minimum height of the last block, if it is a text. */
  minHeight?: number;
  autoFocus?: boolean;
  withScrollView?: boolean;
  /** Gives every image the check box "Blur picture as TMI". */
  showImageTMI?: boolean;
  /**
   * The starting value of the flag; from then on the editor holds it, and the caller reads it as
   * `isImageTMI`.
   */
  imageTMI?: boolean;
  /** Called after every change of a text or of the list. */
  onChange?: () => void;
}

export type J6RichEditorHandle = ReturnType<typeof operationsOf> & { readonly isImageTMI: boolean };

const MIN_TEXT_HEIGHT = 27;

/**
 * Builds the operations around one body. Those that alter the list call `changed` afterwards,
 * because React cannot notice a change inside the body by itself.
 */
function operationsOf(body: EditorBody, changed: () => void) {
  const insertBlockElement = (element: ComposerElement) => {
    body.insert(element);
    changed();
  };
  return {
    getHtmlContent: () => htmlFromElements(body.elements),
    getImageToUpload: () => imagesToUploadFromElements(body.elements),
    haveGoodsElement: () => body.has('goods-card'),
    haveBRElement: () => body.has('br-card'),
    setElements(elements: Elements) {
      body.replace(elements);
      changed();
    },
    insertBlockElement,
    insertImageElement(image?: ComposerImage | null) {
      if (image) insertBlockElement(ImageElement(image));
    },
    // `uri` comes after the spread, so the GIF's `url` becomes the image source even if the record
    // has a `uri` of its own.
    insertGifElement(gif?: Partial<GifItem> | null) {
      if (gif?.url) insertBlockElement(ImageElement({ ...gif, uri: gif.url } as ComposerImage));
    },
    insertStickerElement(sticker?: Partial<StickerRecord> | null) {
      if (sticker?.sticker_url) insertBlockElement(StickerElement(sticker.sticker_url));
    },
    insertGoodsElement: (goodsUuid: string) => insertBlockElement(GoodsCardElement(goodsUuid)),
    /** The uuid may be empty until the registry has loaded; `updateBRElement` sets it then. */
    insertBRElement: (brUuid: string) => insertBlockElement(BRCardElement(brUuid)),
    // Writes into the element in place and does not call `changed`: neither a render nor
    // `onChange` follows, but the next `getHtmlContent` works from the new uuid.
    updateBRElement(brUuid: string) {
      const card = body.elements.find((element) => element.type === 'br-card');
      if (card) card.br_uuid = brUuid;
    },
    deleteBRElement() {
      body.deleteAll('br-card');
      changed();
    },
    deleteElementAt(index: number) {
      // A block that is already gone has index -1, for which there is no entry. A second tap on
      // the same delete button thus does nothing.
      if (!body.blocks[index]) return;
      body.deleteAt(index);
      changed();
    },
  };
}

const hasText = (body: EditorBody) => body.blocks.some((block) => isTextBlock(block) && block.element.text);

/** The body editor of the composers: a column of texts, images, stickers and cards. */
export function J6RichEditor(props: Props) {
  const { ref, placeholder = 'Write something...', placeholderColor = '#BDBDBD', autoFocus = true } = props;
  const window = useWindowDimensions();
  // The lazy initializer keeps one body for the life of the editor, since a new one would lose the
  // typed text.
  const [body] = useState(() => new EditorBody(props.initElements));
  // Remembered so that autofocus stays with the block that was first at mount. Splitting a text
  // creates new blocks that mount new inputs, and those must not take the focus.
  const [firstBlock] = useState(body.blocks[0]);
  const [blocks, setBlocks] = useState(body.blocks);
  const [showsHint, setShowsHint] = useState(() => !hasText(body));
  const [imageTMI, setImageTMI] = useState(props.imageTMI ?? false);
  // The handle and the handlers are built once and would otherwise keep the `onChange` and the
  // flag of the first render.
  const latest = useLatest({ onChange: props.onChange, imageTMI });

  const [{ handle, handlers }] = useState(() => {
    // Typing leaves `body.blocks` the same array, so `setBlocks` changes nothing then. The hint
    // flips just when the first character appears or the last one goes: from 'H' to 'Hi' neither
    // state changes, and the editor does not render.
    const changed = () => {
      setBlocks(body.blocks);
      setShowsHint(!hasText(body));
      latest.current.onChange?.();
    };
    const handle: J6RichEditorHandle = {
      ...operationsOf(body, changed),
      // A getter, because a plain property would freeze the value the flag had when the handle was
      // built.
      get isImageTMI() {
        return latest.current.imageTMI;
      },
    };
    const handlers: BlockHandlers = {
      onType({ element }, text) {
        element.text = text;
        changed();
      },
      onSelect({ element }, { start, end }) {
        element.selection = { start, end };
      },
      onFocus(block) {
        // Ignores a focus event from a block that has been replaced. `insert` looks up the
        // cursor's position in the list, so the cursor must be a block that is still there.
        if (body.blocks.includes(block)) body.cursor = block;
      },
      onDelete: (block) => handle.deleteElementAt(body.blocks.indexOf(block)),
      onTMIChange: setImageTMI,
      onEmptyRegistry() {
        // The report can come when the card has already been removed, and the warning would then
        // make no sense.
        if (!handle.haveBRElement()) return;
        Toast.showWarningMessage(`Sorry, your ${RegistryStr.registry} can’t be shared when it is empty.`);
        handle.deleteBRElement();
      },
    };
    return { handle, handlers };
  });
  useImperativeHandle(ref, () => handle, [handle]);

  // False while any text has content; otherwise the first text block, or undefined if there is
  // none.
  const placeholderBlock = showsHint && blocks.find(isTextBlock);
  // In a window 800 high the last text is at least 600 high, which leaves a large area to tap. A
  // `minHeight` of 0 still gives 27.
  const lastHeight = Math.max(props.minHeight ?? window.height - 200, MIN_TEXT_HEIGHT);
  const column = blocks.map((block) =>
    isTextBlock(block) ? (
      <TextBlockView
        key={block.key}
        block={block}
        handlers={handlers}
        placeholder={block === placeholderBlock ? placeholder : undefined}
        placeholderColor={placeholderColor}
        minHeight={block === blocks.at(-1) ? lastHeight : MIN_TEXT_HEIGHT}
        autoFocus={autoFocus && block === firstBlock}
      />
    ) : (
      <MediaBlockView
        key={block.key}
        block={block}
        handlers={handlers}
        imageTMI={props.showImageTMI && block.element.type === 'image' ? imageTMI : undefined}
      />
    ),
  );
  return props.withScrollView ? <SteadyScrollView>{column}</SteadyScrollView> : <View>{column}</View>;
}

/** Restores its offset at every render, so that inserting or deleting a block does not move the view. */
function SteadyScrollView({ children }: { children: ReactNode }) {
  const view = useRef<ScrollView>(null);
  const offsetY = useRef(0);
  // Has no dependency list, so it runs after every render, and as a layout effect it does so
  // before the new frame is painted. The clamp to 0 is for the negative offsets that iOS reports
  // while the view bounces at the top.
  useLayoutEffect(() => view.current?.scrollTo({ y: Math.max(0, offsetY.current), animated: false }));
  return (
    <ScrollView
      ref={view}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="interactive"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        // Held in a ref and not in state, so that scrolling does not cause renders.
        offsetY.current = nativeEvent.contentOffset.y;
      }}
    >
      {children}
    </ScrollView>
  );
}
