import { type RefObject, useEffect, useState } from 'react';
import { useAppSelector } from '#app/store.ts';
import { getBrUuid } from '#baby-registry/data/brSelectors.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import type { J6RichEditorHandle } from '#community/components/composer/editor/J6RichEditor.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { KEY_TUTORIAL_SHARE, NativeStoragePrefs } from '#native-modules/NativeStoragePrefs.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

interface Options {
  type: 'topic' | 'comment';
  startsChecked: boolean;
  /** Set for an edit, whose body has its own card. The topic's uuid is used while the store has none. */
  edited?: { br_uuid?: string };
}

/** The toolbar's "Share registry" box, and the card that it keeps in the editor. */
export function useRegistryShare(editor: RefObject<J6RichEditorHandle | null>, options: Options) {
  const { type, startsChecked, edited } = options;
  const [shareRegistry, setShareRegistry] = useState(startsChecked);
  const ownUuid = useAppSelector(getBrUuid);
  const uuid = ownUuid || edited?.br_uuid || '';

  useOnMount(() => {
    if (startsChecked && !edited) editor.current?.insertBRElement(uuid);
  });
  useEffect(() => {
    if (shareRegistry && ownUuid) editor.current?.updateBRElement(ownUuid);
  }, [editor, shareRegistry, ownUuid]);

  return {
    shareRegistry,
    /** The registry to send with the post. */
    brUuid: shareRegistry ? uuid : undefined,
    /** The reason why the post cannot be sent yet, if there is one. */
    problem: shareRegistry && !uuid ? `Sorry, your ${RegistryStr.registry} has not loaded yet.` : undefined,
    onCheckRegistry() {
      setShareRegistry(!shareRegistry);
      if (shareRegistry) {
        editor.current?.deleteBRElement();
        return;
      }
      if (!editor.current?.haveBRElement()) editor.current?.insertBRElement(uuid);
      AppInfo.log(LoggingData.BUTTON_CLICK_FORUM_CREATE_WITH_BR, { type, success: ownUuid ? 1 : 0 });
    },
    onEditorChange() {
      if (!editor.current?.haveBRElement()) setShareRegistry(false);
    },
  };
}

export function markShareTutorialDisplayed(): void {
  new NativeStoragePrefs().setTutorialDisplayed(KEY_TUTORIAL_SHARE, true).catch(() => {});
}
