/*
 * Saves the photo composer's topic, either as an update or as a new topic. A new video is uploaded
 * first, because the create request carries the key path that the upload returns. The request then
 * goes to `sendTopic` or `sendUpdate`, which deal with its outcome and close the composer.
 */
import { useState } from 'react';
import { createPhotoTopic, updateTopic } from '#api/posting.ts';
import type { GroupRecord, TopicRecord } from '#api/records.ts';
import { uploadVideo } from '#api/uploadVideo.ts';
import { savedRecord } from '#community/components/composer/savedRecord.ts';
import { type CloseComposer, useSave } from '#community/components/composer/useSave.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import type { VideoTag } from '#native-modules/host.ts';
import { type ComposerImage, ImageElement, imagesToUploadFromElements } from '#utils/ElementUtils.ts';
import { sendTopic, sendUpdate } from './sendTopic.ts';

interface Photo {
  caption: string;
  /** The photo, or the video's cover. */
  image: ComposerImage;
  anonymous: boolean;
  tmi: boolean;
}

type NewPhoto = Photo & { group: GroupRecord; video?: { path: string; tags: VideoTag[] } };
/**
 * The `topic` key tells an edit from a new photo. An edit has no field for a video, so it sends
 * only the image, the caption and the two flags.
 */
type EditedPhoto = Photo & { topic: TopicRecord };

interface Launch {
  pageSource?: string;
  tags?: VideoTag[] | null;
}

/**
 * Missing or null tags give an empty list, so callers can join the result without a check.
 */
export const tagNames = (tags?: VideoTag[] | null): string[] => (tags ?? []).map(({ tag }) => tag);

function update({ topic, caption, image, anonymous, tmi }: EditedPhoto, close: CloseComposer) {
  const images = imagesToUploadFromElements([ImageElement(image)]);
  // The nulls take the places in which `useSavePost` passes the content and the poll's answers;
  // `tmi` takes that of its `warning`.
  const request = updateTopic(topic.id, caption, null, anonymous, tmi, null, images);
  return sendUpdate(request, close, 'Failed to update the topic');
}

/** Saves a photo or video topic. `uploadProgress` is a fraction, and 0 while no video is being uploaded. */
export function useSavePhoto(launch: Launch, onSaved: () => void) {
  const [uploadProgress, setUploadProgress] = useState(0);

  async function upload(path: string) {
    LoggingEvent.BTN_CLK_UGC_VIDEO_ADD_VIDEO_POST();
    const keypath = await savedRecord(uploadVideo(path, setUploadProgress), 'keypath', 'Failed to upload the video');
    // Also reached when no key path came back, so that no old fraction is left behind.
    setUploadProgress(0);
    return keypath;
  }

  async function create({ group, caption, image, anonymous, tmi, video }: NewPhoto, close: CloseComposer) {
    const videoUrl = video && (await upload(video.path));
    // `videoUrl` is undefined for a plain photo too, hence the test for `video`. A video without a
    // key path ends here, before any topic is created and with the composer still open.
    if (video && !videoUrl) return;
    const tags = video && JSON.stringify(tagNames(video.tags));
    const request = createPhotoTopic(group.id, image, caption, '', anonymous, tmi, videoUrl, tags);
    // Logged once the request has started, so it also counts topics that then fail to post.
    LoggingEvent.BTN_CLK_FORUM_CREATE_DONE({ type: 'photo' });
    // Runs only after the topic has been created, as the event needs its id.
    const onCreated = ({ id }: TopicRecord) => {
      if (!video) return;
      LoggingEvent.FORUM_UGC_VIDEO_POSTED({
        video_id: id,
        from_page: launch.pageSource,
        tag_source: tagNames(launch.tags).join(','),
        video_tag: tagNames(video.tags).join('.'),
      });
    };
    await sendTopic(request, { group, join: 'all-but-known-members', pageSource: 'create-photo', close, onCreated });
  }

  // The test is for the key, not its value: a new photo must leave `topic` out rather than set it
  // to undefined.
  const [save, saving] = useSave<NewPhoto | EditedPhoto>(
    (photo, close) => ('topic' in photo ? update(photo, close) : create(photo, close)),
    { onSaved },
  );
  return { save, saving, uploadProgress };
}
