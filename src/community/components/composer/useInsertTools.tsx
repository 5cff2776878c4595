/*
 * Opens the native photo and GIF pickers or an in-page sticker keyboard, and inserts what the user
 * picks into the editor. `pressHandler` builds the three handlers, so that they share the same
 * steps. The editor is read from its ref only when a result arrives; if the ref is empty by then,
 * the result is dropped.
 */
import { type ReactNode, type RefObject, useRef } from 'react';
import { Keyboard } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { StickerKeyboard, type StickerKeyboardHandle } from '#community/components/stickers/StickerKeyboard.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import type { J6RichEditorHandle } from './editor/J6RichEditor.tsx';
import type { InsertHandlers } from './InsertButtons.tsx';

type InsertTool = 'PHOTO' | 'GIF' | 'STICKER';

/** Connects the photo, GIF and sticker buttons to an editor. The page renders `stickerKeyboard`. */
export function useInsertTools(
  editor: RefObject<J6RichEditorHandle | null>,
  onOpened?: (tool: InsertTool) => void,
): { handlers: InsertHandlers; stickerKeyboard: ReactNode } {
  const component = useAnalyticsComponent();
  const stickers = useRef<StickerKeyboardHandle>(null);
  // The page name is read at the press, not at render. `onOpened` follows directly after the
  // opening, so it does not tell that anything was picked.
  const pressHandler = (tool: InsertTool, open: (props: { pageSource: string }) => void) => () => {
    Keyboard.dismiss();
    open({ pageSource: AppInfo.currentPageName(component) });
    onOpened?.(tool);
  };
  return {
    handlers: {
      onInsertImage: pressHandler('PHOTO', (props) =>
        PageNav.openImagePicker(true, props, (_, image) => editor.current?.insertImageElement(image)),
      ),
      onInsertGif: pressHandler('GIF', (props) =>
        PageNav.openGifPicker(props, (gif) => editor.current?.insertGifElement(gif)),
      ),
      onInsertSticker: pressHandler('STICKER', () => stickers.current?.show()),
    },
    stickerKeyboard: (
      <StickerKeyboard
        ref={stickers}
        onSelectedSticker={(sticker) => {
          stickers.current?.hide();
          editor.current?.insertStickerElement(sticker);
        }}
      />
    ),
  };
}
