/*
 * Pairs an editor ref with state: `onChange` copies the editor's current HTML into `content`,
 * while the images to upload are read through the ref only when asked for.
 */
import { useRef, useState } from 'react';
import type { J6RichEditorHandle } from '#community/components/composer/editor/J6RichEditor.tsx';
import { useInsertTools } from '#community/components/composer/useInsertTools.tsx';

/** The content and the tools of a `RichTextField`. The page renders `stickerKeyboard`. */
export function useRichText() {
  const editor = useRef<J6RichEditorHandle>(null);
  const [content, setContent] = useState('');
  return {
    ...useInsertTools(editor),
    editor,
    content,
    // Without a mounted editor the ref is null and the content becomes an empty string.
    onChange: () => setContent(editor.current?.getHtmlContent() ?? ''),
    getImageToUpload: () => editor.current?.getImageToUpload() ?? {},
  };
}

export type RichText = ReturnType<typeof useRichText>;
