/*
 * Renders the composer that posts a new photo or video topic, or edits one when the props carry a
 * topic. Caption, switches and step live in the draft from useDraft; image, tags and group are
 * component state seeded from the props. The bar button leads to saveTopic, which checks these
 * values in a fixed order and hands one object to save from useSavePhoto. A new topic also has a
 * second step for choosing its group, which an edit does not get.
 */
import { useRef, useState } from 'react';
import { type TextInput as Input, Keyboard } from 'react-native';
import { getDefaultGroup } from '#api/groups.ts';
import type { TopicRecord } from '#api/records.ts';
import type { LocalPath } from '#app/pageRoute.ts';
import { clearPhotoTopic, editPhotoTopic, type PhotoTopicState } from '#app/slices/photoTopic.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { NavigationBar } from '#community/components/bars/NavigationBar.tsx';
import { ComposerFrame } from '#community/components/composer/ComposerFrame.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import type { VideoTag } from '#native-modules/host.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Toast } from '#native-modules/Toast.ts';
import { VideoPicker } from '#native-modules/VideoPicker.ts';
import type { ComposerImage } from '#utils/ElementUtils.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { containsTMI, isAnonymous } from '#utils/TopicUtils.ts';
import { titleProblem } from './checks.ts';
import { GroupSelector } from './GroupSelector.tsx';
import { CaptionRow, SectionRow, SwitchRow } from './PhotoRows.tsx';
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
import { tagNames, useSavePhoto } from './useSavePhoto.ts';

interface Props extends TopicComposerProps {
  /** The photo, or the video's cover. */
  image?: Partial<ComposerImage> | null;
  /** Makes a new topic a video topic. */
  videoPath?: LocalPath;
  /**
   * Seeds the selection at mount; a later change of this prop does not reach the state.
   */
  tags?: VideoTag[] | null;
}

const photoTopic: DraftSlice<PhotoTopicState> = {
  select: (state) => state.photoTopic,
  edit: editPhotoTopic,
  clear: clearPhotoTopic,
};

/**
 * The outer key follows whether there is a video to show, the inner one whether a topic is edited.
 * A photo topic with a video_url therefore reads 'Edit your Vlog'.
 */
const TITLES = {
  photo: { create: 'Post Photo', edit: 'Edit Photo' },
  video: { create: 'Post your Vlog', edit: 'Edit your Vlog' },
};

/**
 * Starting fields for an edit. A topic without a title gives '' so that the caption code can rely
 * on a string.
 */
const fieldsOf = (topic: TopicRecord): PhotoTopicState => ({
  title: topic.title ?? '',
  anonymous: isAnonymous(topic),
  tmi: containsTMI(topic),
  step: 0,
});

/**
 * Uses || so that an empty uri in the props also falls back to the edited topic's image. Without
 * either uri the result is undefined, so a truthy image is sure to have a uri.
 */
function imageOf(props: Props): ComposerImage | undefined {
  const uri = props.image?.uri || editedTopic(props)?.image;
  return uri ? { ...props.image, uri } : undefined;
}

/**
 * Breaks are dropped, not replaced by a space: 'a\r\n\nb' becomes 'ab'.
 */
const withoutLineBreaks = (text: string) => text.replace(/[\r\n]+/g, '');

/**
 * Shows a line strictly between 0 and 1, so nothing appears before the upload starts or after it
 * ends. 0.256 gives 25%, and 0.999 gives 99% because of the floor. The trailing newline puts the
 * general saving text on its own line.
 */
const uploadText = (progress: number) =>
  progress > 0 && progress < 1 ? `Uploading video... (${Math.floor(progress * 100)}%)\n` : '';

/** Posts or edits a photo or a video. */
export function CreatePhoto(props: Props) {
  const topic = editedTopic(props);
  // Undefined during an edit even if a path was passed, which keeps the tag row, the tag check and
  // the default group to new videos. videoUri below covers both cases and drives wording and
  // preview.
  const newVideoPath = topic ? undefined : props.videoPath;
  const videoUri = props.videoPath || topic?.video_url;
  const component = useAnalyticsComponent();
  const captionBox = useRef<Input>(null);
  const [image, setImage] = useState(imageOf(props));
  const [selectedTags, setSelectedTags] = useState(props.tags ?? []);
  const [selectedGroup, setSelectedGroup] = useState(launchGroup(props));
  const draft = useDraft(photoTopic, topic && fieldsOf(topic));
  const { title, anonymous, tmi } = draft.fields;
  // The checked and saved form of the caption. The input shows the untrimmed title instead, so a
  // space typed at the end is not eaten before the next word.
  const caption = withoutLineBreaks(title.replace('\u200b', '')).trim();
  const groupStep = useGroupStep(draft, Boolean(selectedGroup), selectedGroup);
  const { save, saving, uploadProgress } = useSavePhoto(props, draft.clear);

  useOnMount(() => {
    // Keeps the screen awake while the composer is mounted; the cleanup below turns the idle timer
    // back on.
    AppInfo.setIdleTimerDisabled(true);
    if (newVideoPath) LoggingEvent.PAGE_IMP_UGC_VIDEO_ADD_VIDEO();
    // The user may choose a group before the default arrives, so the updater keeps an existing
    // choice. A failed request is ignored: the group stays empty and saveTopic asks for one.
    if (newVideoPath && !selectedGroup) {
      getDefaultGroup()
        .then(({ group }) => setSelectedGroup((chosen) => chosen ?? group))
        .catch(() => {});
    }
    if (topic) LoggingEvent.PAGE_IMP_FORUM_EDIT_TOPIC({ topic_id: topic.id, group_id: topic.group_id ?? '' });
    else LoggingEvent.PAGE_IMP_FORUM_CREATE_PHOTO({ page_source: props.pageSource });
    return () => AppInfo.setIdleTimerDisabled(false);
  });

  // The first failing check ends the attempt with its own message, in the order caption, photo,
  // group, tag.
  function saveTopic() {
    Keyboard.dismiss();
    // With the group step in front, the press confirms the choice and returns to the caption
    // instead of saving.
    if (groupStep.isShown) return groupStep.close();
    // Stops a second press from sending the topic twice.
    if (saving) return;
    const badCaption = titleProblem('caption', caption);
    if (badCaption) {
      captionBox.current?.focus();
      return Toast.showErrorMessage(badCaption);
    }
    if (!image) return Toast.showErrorMessage('Please choose a photo first.');
    const photo = { caption, image, anonymous, tmi };
    // An edit leaves here, so the group and tag checks below concern new topics.
    if (topic) return save({ ...photo, topic });
    // Tests the id, so a group object without one counts as no choice.
    if (!selectedGroup?.id) return Toast.showErrorMessage('Please choose a group first.');
    if (newVideoPath && !selectedTags.length) return Toast.showErrorMessage('Please choose a tag first.');
    save({
      ...photo,
      group: selectedGroup,
      video: newVideoPath ? { path: newVideoPath, tags: selectedTags } : undefined,
    });
  }

  // A video opens in the preview, so its cover cannot be replaced here; a photo opens the picker,
  // whose result becomes the new image.
  function pressImage() {
    const pageSource = AppInfo.currentPageName(component);
    if (videoUri) {
      LoggingEvent.BTN_CLK_UGC_VIDEO_ADD_VIDEO_PREVIEW();
      PageNav.videoPreview({ source: { uri: videoUri }, pageSource });
    } else PageNav.openImagePicker(true, { pageSource }, (_, picked) => setImage(picked));
  }

  function chooseTags() {
    LoggingEvent.BTN_CLK_UGC_VIDEO_ADD_VIDEO_SELECT_TOPIC();
    // A result without tags keeps the old selection, while an empty list replaces it.
    VideoPicker.selectTags(
      { selectedTags },
      (result) => setSelectedTags((old) => result?.tags ?? old),
      () => {},
    );
  }

  function chooseGroup() {
    groupStep.open();
    LoggingEvent.BTN_CLK_FORUM_CREATE_NEXT({ type: 'photo' });
    LoggingEvent.BTN_CLK_UGC_VIDEO_ADD_VIDEO_SHARE_TO_GROUP();
    LoggingEvent.PAGE_IMP_FORUM_CREATE_PICK_GROUP();
  }

  // Builds a switch handler for one draft field. Both directions change the draft, but only
  // turning on is logged.
  const toggleHandler = (field: 'tmi' | 'anonymous', logTurnedOn: () => void) => (isOn: boolean) => {
    draft.change({ [field]: isOn });
    if (isOn) logTurnedOn();
  };

  return (
    <ComposerFrame
      renderBar={(goBack) => (
        <NavigationBar
          title={groupStep.isShown ? 'Choose a Group' : TITLES[videoUri ? 'video' : 'photo'][topic ? 'edit' : 'create']}
          iosTitleFontSize={groupStep.isShown ? 16 : 18}
          subtitle={subtitleOf(props)}
          actions={[
            {
              title: topic || groupStep.isShown ? 'Done' : 'Post',
              show: 'always',
              onPress: () => groupStep.pressBar(saveTopic),
            },
          ]}
          backButtonType={groupStep.isShown ? 'back' : 'auto'}
          onBackPressed={goBack}
        />
      )}
      secondStep={topic ? undefined : { ...groupStep, content: <GroupSelector onGroupSelected={setSelectedGroup} /> }}
      saving={saving}
      savingText={uploadText(uploadProgress) + savingTextOf(topic)}
      hasChanges={() => Boolean(caption || image)}
      onDiscard={draft.clear}
      onClosePressed={() => logClosePressed(topic, 'photo')}
    >
      <CaptionRow
        imageUri={image?.uri}
        isVideo={Boolean(videoUri)}
        onPressImage={pressImage}
        inputRef={captionBox}
        caption={title}
        autoFocus={!groupStep.isShown}
        onChangeCaption={(text) => draft.change({ title: withoutLineBreaks(text) })}
      />
      <SwitchRow
        text={videoUri ? 'Blur video thumbnail as TMI' : 'Blur picture as TMI'}
        isChecked={tmi}
        onClick={toggleHandler('tmi', LoggingEvent.BTN_CLK_UGC_VIDEO_ADD_VIDEO_BLUR)}
      />
      <SwitchRow
        text="Post anonymously"
        isChecked={anonymous}
        onClick={toggleHandler('anonymous', LoggingEvent.BTN_CLK_UGC_VIDEO_ADD_VIDEO_ANONYMOUS)}
      />
      {newVideoPath ? (
        <SectionRow
          icon="hash"
          title="Vlog channel"
          value={selectedTags.length ? 'Edit' : 'Select'}
          details={tagNames(selectedTags).join(', ')}
          onPress={chooseTags}
        />
      ) : null}
      {!topic && (
        <SectionRow icon="share" title="Community group" value={selectedGroup?.name} hasArrow onPress={chooseGroup} />
      )}
    </ComposerFrame>
  );
}
