/*
 * Lets the user write a product question and sends it. The title, description and tags live in
 * separate state, and the save callback gathers them into one request when Post is pressed. A
 * topic that comes back is either published to the page that opened the composer or, when there is
 * no such page, opened after the composer has closed. While a save runs, a mask covers the form
 * and Post is disabled.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { unlessRefused } from '#api/client.ts';
import { createProductQuestionProduct } from '#api/posting.ts';
import { MaskActivityIndicator } from '#common/MaskActivityIndicator.tsx';
import { ComposerFrame } from '#community/components/composer/ComposerFrame.tsx';
import { savedRecord } from '#community/components/composer/savedRecord.ts';
import { useSave } from '#community/components/composer/useSave.ts';
import { fontFace } from '#components/base/fonts.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { TextInput } from '#components/j6/TextInput.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { RichTextField } from '#recommendations/components/composer/RichTextField.tsx';
import { useRichText } from '#recommendations/components/composer/useRichText.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { afterClosing } from './afterClosing.ts';
import { ComposerBar } from './ComposerBar.tsx';
import { TagRow } from './TagRow.tsx';
import { useTags } from './useTags.tsx';

interface Props {
  /** The opener's channel. With one, the opener shows the new question itself. */
  parentPageId?: string;
  pageSource?: string;
  date?: string;
  hash_tag?: string;
}

const NEXT_PAGE_SOURCE = { page_source: 'add_question' };

/** Asks the community a product question: a title, tags and an optional description. */
export function ReomdAskQuestionPage({ parentPageId, pageSource, date, hash_tag }: Props) {
  const [title, setTitle] = useState('');
  const description = useRichText();
  const tags = useTags();
  // The page impression and the Post click carry the same parameters, so the two events can be
  // matched.
  const logParams = { page_source: pageSource, date, hash_tag };
  useOnMount(() => LoggingEvent.PAGE_IMP_PRODUCT_RECOM_ADD_QUESTION(logParams));

  const [save, saving] = useSave<void>(
    async (_, close) => {
      // Logged before the request is made, so a refused post that is tried again counts as two
      // clicks.
      LoggingEvent.BTN_CLK_PRODUCT_RECOM_POST_QUESTION(logParams);
      Keyboard.dismiss();
      const images = description.getImageToUpload();
      // The tags travel as one JSON string, for example '["crib","Car seat"]', not as a list.
      const tagsJson = JSON.stringify(tags.list);
      const request = createProductQuestionProduct(title.trim(), description.content, false, images, tagsJson, false);
      const topic = await savedRecord(request.then(unlessRefused), 'result', 'Failed to create question.');
      // Returning before close() keeps the composer open with its text and tags, so the user can
      // press Post again.
      if (!topic) return;
      if (parentPageId) {
        J6PubSub.publish(J6PubSubEvents.TOPIC_CREATED, { topic, channelId: parentPageId, ...NEXT_PAGE_SOURCE });
      }
      const openNext = close();
      // The opener has already received the topic through the event above, so opening its page
      // here too would show the question twice.
      if (parentPageId) return;
      openNext(() => afterClosing(() => PageNav.openTopicById(topic.id, undefined, NEXT_PAGE_SOURCE)));
    },
    { closePage: NativeNavigator.popOrDismiss },
  );

  // The title is trimmed here as it is in the request, so a title of three spaces counts as empty.
  // The description is not checked because it is optional.
  const canPost = title.trim() !== '' && tags.list.length > 0 && !saving;
  return (
    <ComposerFrame
      saving={saving}
      renderBar={(close) => (
        <ComposerBar title="New Question" canPost={canPost} onClose={close} onPost={() => save()} />
      )}
      overlay={
        <>
          {description.stickerKeyboard}
          {tags.dialog}
          {saving && <MaskActivityIndicator />}
        </>
      }
    >
      <TextInput
        autoFocus
        multiline
        scrollEnabled={false}
        maxLength={100}
        placeholder='Add a title (E.g. "What is the best car seat of the year?")'
        placeholderTextColor="#BDBDBD"
        value={title}
        style={[styles.title, fontFace('semibold')]}
        onChangeText={setTitle}
      />
      <RichTextField text={description} placeholder="Write a description (optional)" />
      <TagRow tags={tags} isRequired />
    </ComposerFrame>
  );
}

const styles = StyleSheet.create({
  title: {
    minHeight: 76,
    marginBottom: 6,
    paddingHorizontal: 16,
    paddingTop: 12,
    paddingBottom: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
    fontSize: 20,
    lineHeight: 26,
    textAlignVertical: 'top',
  },
});
