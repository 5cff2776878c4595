/*
 * Renders the comment composer around a rich editor that holds the body itself, reached through a
 * ref. Registry, insert and product tools act on that editor, and its change callback feeds their
 * state back to the toolbar. Pressing Post reads the HTML, checks it and passes it to the save
 * callback, which sends it, announces the new comment, closes the page and may open the topic.
 */
import { useContext, useRef, useState } from 'react';
import { Keyboard, Platform } from 'react-native';
import { createReplyToTopicV2 } from '#api/posting.ts';
import type { Id, TopicRecord } from '#api/records.ts';
import { PageContext } from '#app/contexts.ts';
import { clearNewReply, editNewReply } from '#app/slices/newReply.ts';
import { useAppDispatch } from '#app/store.ts';
import { NavigationBar } from '#community/components/bars/NavigationBar.tsx';
import { ComposerFrame } from '#community/components/composer/ComposerFrame.tsx';
import { J6RichEditor, type J6RichEditorHandle } from '#community/components/composer/editor/J6RichEditor.tsx';
import { RichEditorToolBar } from '#community/components/composer/RichEditorToolBar.tsx';
import { savedRecord } from '#community/components/composer/savedRecord.ts';
import { useGoodsTool } from '#community/components/composer/useGoodsTool.tsx';
import { useInsertTools } from '#community/components/composer/useInsertTools.tsx';
import { useSave } from '#community/components/composer/useSave.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Toast } from '#native-modules/Toast.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { contentProblem } from './checks.ts';
import { markShareTutorialDisplayed, useRegistryShare } from './useRegistryShare.ts';

interface Props {
  /** The topic to comment on; its id alone will do. */
  topic?: TopicRecord | null;
  title?: string | null;
  /** The body starts with the user's registry card. */
  shareRegistry?: boolean;
  /** After posting, the topic opens at the new comment. */
  forwardToTopic?: boolean;
}

/** Writes a comment on a topic. */
export function CreateReplyNewPageClass({ topic, title, shareRegistry = false, forwardToTopic }: Props) {
  const dispatch = useAppDispatch();
  const { pageName } = useContext(PageContext);
  const editor = useRef<J6RichEditorHandle>(null);
  // The zeros serve logging when no topic or group is known; post() checks the real topic id
  // before saving.
  const ids = { topic_id: topic?.id ?? 0, group_id: topic?.group_id ?? 0 };
  const registry = useRegistryShare(editor, { type: 'comment', startsChecked: shareRegistry });
  // The tool name completes the key of the event, so each tool the hook reports needs a matching
  // LoggingEvent entry.
  const tools = useInsertTools(editor, (tool) => LoggingEvent[`BTN_CLK_FORUM_TOPIC_COMMENT_ADD_${tool}`](ids));
  const goods = useGoodsTool(editor, { sheetStyle: Platform.OS === 'android' && { paddingTop: 56 } });
  // Mirrors the editor's content in state, because a change behind a ref does not render the
  // toolbar again. While true, it disables the product button and so limits a comment to one
  // product.
  const [hasGoods, setHasGoods] = useState(false);
  // Has to do both jobs, as the editor takes one change callback: the registry hook follows its
  // card and the product flag is refreshed.
  const onEditorChange = () => {
    registry.onEditorChange();
    setHasGoods(Boolean(editor.current?.haveGoodsElement()));
  };

  useOnMount(() => {
    LoggingEvent.PAGE_IMP_FORUM_CREATE_COMMENT(ids);
    // Puts the topic in the store for as long as the page is mounted; the cleanup clears it,
    // however the page ends.
    if (topic) dispatch(editNewReply({ topic }));
    return () => void dispatch(clearNewReply());
  });

  // Runs after validation, so the content is known to be acceptable and topicId to be set.
  const [save, saving] = useSave(async ({ topicId, content }: { topicId: Id; content: string }, close) => {
    // One value serves the request, the log entry and the choice of events below.
    const { brUuid } = registry;
    Keyboard.dismiss();
    const request = createReplyToTopicV2(topicId, content, editor.current?.getImageToUpload(), brUuid);
    LoggingEvent.BTN_CLK_FORUM_TOPIC_COMMENT_DONE({ ...ids, br_uuid: brUuid });
    const reply = await savedRecord(request, 'comment', 'Failed to post the comment.');
    // A failed save stops here: nothing is published and the page stays open with its text for
    // another try.
    if (!reply) return;
    Toast.showSuccessMessage('Your comment is successfully posted!');
    J6PubSub.publish(J6PubSubEvents.REPLY_CREATED, { reply });
    // Published in addition to REPLY_CREATED, when the comment carries a registry.
    if (brUuid) J6PubSub.publish(J6PubSubEvents.REGISTRY_REPLY_CREATED, { reply });
    // Closing comes first and returns the function that takes the follow-up navigation, so the
    // topic does not open on top of a finished composer.
    const openNext = close();
    if (forwardToTopic) openNext(() => PageNav.openTopicWithProps(topicId, pageName, { replyId: reply.id }));
    markShareTutorialDisplayed();
  });

  function post() {
    if (saving) return;
    const content = editor.current?.getHtmlContent() ?? '';
    // The content's own problem comes first; the registry's is reported when the content has none.
    const problem = contentProblem('comment', content) ?? registry.problem;
    if (problem) Toast.showErrorMessage(problem);
    else if (topic?.id) save({ topicId: topic.id, content });
  }

  return (
    <ComposerFrame
      renderBar={(goBack) => (
        <NavigationBar
          title={title || 'Add Comment'}
          subtitle={topic?.title ? `To: ${topic.title}` : undefined}
          actions={[{ title: 'Post', show: 'always', onPress: post }]}
          onBackPressed={goBack}
        />
      )}
      tools={
        <RichEditorToolBar
          {...tools.handlers}
          disableGoodsBtn={hasGoods}
          onInsertGoods={goods.onInsertGoods}
          shareRegistry={registry.shareRegistry}
          onCheckRegistry={registry.onCheckRegistry}
        />
      }
      overlay={
        <>
          {goods.sheet}
          {tools.stickerKeyboard}
        </>
      }
      saving={saving}
      savingText="Creating comment..."
      hasChanges={() => Boolean(editor.current?.getHtmlContent())}
    >
      <J6RichEditor ref={editor} onChange={onEditorChange} />
    </ComposerFrame>
  );
}
