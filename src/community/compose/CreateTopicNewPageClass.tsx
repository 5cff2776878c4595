/*
 * Composes a new post or poll, or edits an existing one, on a single page. The title, poll options
 * and anonymity come from a draft and are changed through it, while the body stays in the rich
 * editor and is read through a ref when it is needed. Pressing the bar's action runs the checks
 * first, and only a post that passes them moves on. It is then saved at once when its group is
 * settled, or else a second step asks for the group and the same action saves it from there.
 */
import { useRef, useState } from 'react';
import { type TextInput as Input, StyleSheet } from 'react-native';
import type { GroupRecord, TopicRecord } from '#api/records.ts';
import { clearEditTopic, editNewTopic, type NewTopicState } from '#app/slices/newTopic.ts';
import { ComposerFrame } from '#community/components/composer/ComposerFrame.tsx';
import { J6RichEditor, type J6RichEditorHandle } from '#community/components/composer/editor/J6RichEditor.tsx';
import { NavigationBar } from '#community/components/composer/NavigationBar.tsx';
import { RichEditorToolBar } from '#community/components/composer/RichEditorToolBar.tsx';
import { useGoodsTool } from '#community/components/composer/useGoodsTool.tsx';
import { useInsertTools } from '#community/components/composer/useInsertTools.tsx';
import { FontStyles } from '#components/j6/FontStyles.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { Toast } from '#native-modules/Toast.ts';
import { ComposerConstants, elementsFromHtml, TextElement } from '#utils/ElementUtils.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { containsTMI, isAnonymous, isPollTopic } from '#utils/TopicUtils.ts';
import { answersProblem, contentProblem, keptAnswers, titleProblem } from './checks.ts';
import { GroupSelector } from './GroupSelector.tsx';
import { MIN_ANSWER_ROWS, PollAnswers } from './PollAnswers.tsx';
import {
  editedTopic,
  launchGroup,
  logClosePressed,
  savingTextOf,
  subtitleOf,
  type TopicComposerProps,
} from './topicComposers.ts';
import { type DraftSlice, useDraft } from './useDraft.ts';
import { useGroupStep } from './useGroupStep.ts';
import { useRegistryShare } from './useRegistryShare.ts';
import { type CheckedPost, useSavePost } from './useSavePost.ts';

interface Props extends TopicComposerProps {
  isPoll?: boolean;
  /** A post that shares the registry goes to the default group for registry stories. */
  forRegistryGroup?: boolean;
  /**
   * Sets whether the registry box starts checked. When it is left out, an edited topic starts
   * checked if it has a br_uuid.
   */
  shareRegistry?: boolean;
}

/**
 * The body is not among these fields, because it is read from the editor at saving time.
 */
type Fields = Pick<NewTopicState, 'title' | 'options' | 'numberOfOptions' | 'anonymous' | 'step'>;

/**
 * Built once outside the component, so useDraft gets the same object on every render.
 */
const newTopic: DraftSlice<Fields> = { select: (state) => state.newTopic, edit: editNewTopic, clear: clearEditTopic };

const TITLES = {
  post: { create: 'Create Topic', edit: 'Edit Topic' },
  poll: { create: 'Create Poll', edit: 'Edit Poll' },
};

/**
 * Turns a stored topic into the fields the form starts from. A topic that is not a poll gets no
 * options, so its numberOfOptions is MIN_ANSWER_ROWS; a poll with more options than that gets one
 * row for each.
 */
function fieldsOf(topic: TopicRecord): Fields {
  // A missing option becomes an empty string instead of being dropped, so the options after it
  // keep their positions.
  const options = isPollTopic(topic) ? (topic.options ?? []).map((option) => option?.option_text ?? '') : [];
  const numberOfOptions = Math.max(options.length, MIN_ANSWER_ROWS);
  return { title: topic.title ?? '', options, numberOfOptions, anonymous: isAnonymous(topic), step: 0 };
}

/** The body ends with a text block, so that the user can go on writing. */
function bodyOf(topic?: TopicRecord) {
  // A body of text and image becomes text, image, empty text. With no elements at all, at(-1) is
  // undefined and the result is a single empty text block, which is also safe ground for a missing
  // topic.
  const elements = elementsFromHtml(topic?.content, { lossless: true });
  return elements.at(-1)?.type === 'text' ? elements : [...elements, TextElement('')];
}

/** Writes or edits a post or a poll. */
export function CreateTopicNewPageClass(props: Props) {
  const { isPoll = false, forRegistryGroup = false, pageSource } = props;
  const topic = editedTopic(props);
  const group = launchGroup(props);
  const type = isPoll ? 'poll' : 'post';
  const editor = useRef<J6RichEditorHandle>(null);
  const titleField = useRef<Input>(null);
  // The initializer runs on the first render only, so later renders hand the editor the same
  // elements and do not parse the content again.
  const [initElements] = useState(() => bodyOf(topic));
  const [selectedGroup, setSelectedGroup] = useState<GroupRecord>();
  // A new topic passes undefined here, so there are no stored fields to start from.
  const draft = useDraft(newTopic, topic && fieldsOf(topic));
  const { title, options, numberOfOptions, anonymous } = draft.fields;
  // Only a missing shareRegistry falls back to the topic: an explicit false stays false even when
  // the topic has a br_uuid.
  const startsChecked = props.shareRegistry ?? Boolean(topic?.br_uuid);
  const registry = useRegistryShare(editor, { type: 'topic', startsChecked, edited: topic });
  // The user must pick a group unless the topic is being edited, the page was launched with a
  // group, or a registry story goes to its default group. This is worked out on each render: with
  // forRegistryGroup set and no launch group, unchecking the registry box turns it from false to
  // true, and the bar's action from Post to Next.
  const needsGroup = !topic && !group && !(forRegistryGroup && registry.shareRegistry);
  const groupStep = useGroupStep(draft, !needsGroup, selectedGroup);
  const [save, saving] = useSavePost(topic, draft.clear);
  // The event name is put together from the mode and the tool, such as
  // BTN_CLK_FORUM_EDIT_TOPIC_ADD_ followed by the tool. A new tool therefore needs an event under
  // both the EDIT_TOPIC and the CREATE prefix.
  const tools = useInsertTools(editor, (tool) =>
    LoggingEvent[`BTN_CLK_FORUM_${topic ? 'EDIT_TOPIC' : 'CREATE'}_ADD_${tool}`]({ type }),
  );
  const goods = useGoodsTool(editor, {
    onInserted: (tgt_uuid) => AppInfo.log(LoggingData.BTN_CLK_FORUM_CREATE_ADD_PRODUCT_CARD, { tgt_uuid }),
  });

  useOnMount(() => {
    if (topic) LoggingEvent.PAGE_IMP_FORUM_EDIT_TOPIC({ topic_id: topic.id, group_id: topic.group_id });
    else LoggingEvent[`PAGE_IMP_FORUM_CREATE_${isPoll ? 'POLL' : 'POST'}`]({ page_source: pageSource });
  });

  // Gathers what is to be saved, or shows the first problem and returns undefined. The order is
  // title, then answers for a poll or body for a post, then registry, so one press shows one
  // message. A poll's body is not checked, as its description is optional.
  function checkParams(): CheckedPost | undefined {
    const content = editor.current?.getHtmlContent() ?? '';
    const answers = isPoll ? keptAnswers(options) : undefined;
    const badTitle = titleProblem('title', title.trim());
    const problem =
      badTitle ?? (answers ? answersProblem(answers) : contentProblem('content', content)) ?? registry.problem;
    if (problem) {
      Toast.showErrorMessage(problem);
      // The focus goes to the title only while the first step is showing; in the group step the
      // user just sees the message.
      if (badTitle && !groupStep.isShown) titleField.current?.focus();
      return undefined;
    }
    const warning = editor.current?.isImageTMI ?? false;
    const images = editor.current?.getImageToUpload() ?? {};
    // For a post, answers stays undefined; the title is trimmed here just as it was for the check.
    return { title: title.trim(), content, anonymous, warning, images, answers, brUuid: registry.brUuid };
  }

  // Serves both steps, so the fields are checked again when the user presses Post after picking a
  // group. A press during a running save does nothing, which keeps a double tap from saving twice.
  function saveTopic() {
    const post = !saving && checkParams();
    if (!post) return;
    if (groupStep.isShown) {
      // Until a group with an id has been picked, the press has no effect.
      if (selectedGroup?.id) save({ ...post, group: selectedGroup });
    } else if (needsGroup) {
      // Nothing is saved yet. The next press comes back to this function and takes the branch
      // above, because the group step is then shown.
      groupStep.open();
      LoggingEvent.BTN_CLK_FORUM_CREATE_NEXT({ type });
      LoggingEvent.PAGE_IMP_FORUM_CREATE_PICK_GROUP();
    } else save({ ...post, group });
  }

  function choosePrivacy() {
    // Returns a function for the dialog to call, so the draft changes when a choice is pressed and
    // not while the list is being built.
    const action = (anonymous: boolean) => () => draft.change({ anonymous });
    const choices = [
      { title: 'Public', action: action(false) },
      { title: 'Anonymous', action: action(true) },
    ];
    NativeNavigator.popDialogWithTitle('Post Privacy', choices, 'black');
  }

  const renderBar = (goBack: () => void) => {
    // Editing reads Done. A new topic reads Next while a group is still to be asked for, and Post
    // in the group step or when no group is needed.
    const action = topic ? 'Done' : needsGroup && !groupStep.isShown ? 'Next' : 'Post';
    const bar = {
      subtitle: subtitleOf(props),
      actions: [{ title: action, onPress: () => groupStep.pressBar(saveTopic) }],
      onBackPressed: goBack,
    };
    // Privacy can be changed from the first step's bar only; the group step has its own title and
    // a back button.
    return groupStep.isShown ? (
      <NavigationBar {...bar} title="Choose a Group" iosTitleFontSize={16} backButtonType="back" />
    ) : (
      <NavigationBar
        {...bar}
        title={TITLES[type][topic ? 'edit' : 'create']}
        iosTitleFontSize={18}
        subActionTitle={anonymous ? 'Anonymous' : 'Public'}
        onSubActionPress={choosePrivacy}
      />
    );
  };

  // An edited topic gets no second step, since needsGroup is false for it. The hasChanges callback
  // reads the editor when it is called, so it sees the current body, and a title of spaces alone
  // does not count as a change. Polls hide the registry and goods buttons.
  return (
    <ComposerFrame
      renderBar={renderBar}
      tools={
        <RichEditorToolBar
          {...tools.handlers}
          hideRegistryBtn={isPoll}
          hideGoodsBtn={isPoll}
          onInsertGoods={goods.onInsertGoods}
          shareRegistry={registry.shareRegistry}
          onCheckRegistry={registry.onCheckRegistry}
        />
      }
      secondStep={topic ? undefined : { ...groupStep, content: <GroupSelector onGroupSelected={setSelectedGroup} /> }}
      overlay={
        <>
          {goods.sheet}
          {tools.stickerKeyboard}
        </>
      }
      saving={saving}
      savingText={savingTextOf(topic)}
      hasChanges={() => Boolean(title.trim() || editor.current?.getHtmlContent())}
      onDiscard={draft.clear}
      onClosePressed={() => logClosePressed(topic, type)}
    >
      {registry.shareRegistry && <Text style={styles.hint}>Real stories will help you to receive more gifts. </Text>}
      <TextInput
        ref={titleField}
        value={title}
        placeholder={isPoll ? 'Question title' : 'Topic title'}
        placeholderTextColor="#BDBDBD"
        maxLength={ComposerConstants.TITLE_MAX_LENGTH}
        autoFocus={!groupStep.isShown}
        underlineColorAndroid="transparent"
        style={[FontStyles.semiboldFont, styles.title]}
        onChangeText={(title) => draft.change({ title })}
      />
      {isPoll && <PollAnswers options={options} numberOfOptions={numberOfOptions} onChange={draft.change} />}
      <J6RichEditor
        ref={editor}
        initElements={initElements}
        placeholder={isPoll ? 'Description (optional)' : 'Write something...'}
        autoFocus={false}
        showImageTMI
        imageTMI={containsTMI(topic)}
        onChange={registry.onEditorChange}
      />
    </ComposerFrame>
  );
}

const styles = StyleSheet.create({
  hint: {
    paddingVertical: 8,
    paddingHorizontal: 16,
    fontSize: 14,
    color: J6Colors.darkBrown,
    backgroundColor: '#FFF8DC',
  },
  title: {
    height: 52,
    marginHorizontal: 16,
    marginBottom: 8,
    paddingHorizontal: 0,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: J6Colors.border,
    fontSize: 18,
  },
});
