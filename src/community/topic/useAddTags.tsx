/*
 * Runs the adding of tags from opening the dialog to reporting the result; `onAdded` is called
 * only after the request has succeeded.
 */
import { useState } from 'react';
import { userAddTagsToTopic } from '#api/posting.ts';
import type { Id } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { AddTagsDialog, splitTags } from '#community/components/AddTagsDialog.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { Toast } from '#native-modules/Toast.ts';

/** Lets the viewer add tags to a topic. The page renders `sheet`. */
export function useAddTags(topicId: Id, onAdded: () => void) {
  const [pickingTags, setPickingTags] = useState(false);

  // The dialog closes before the request is sent, so typed tags are not kept for another try. On
  // failure neither the success message nor `onAdded` follows.
  const add = async (text: string) => {
    setPickingTags(false);
    const request = userAddTagsToTopic(topicId, splitTags(text));
    if (!(await succeeded(request, 'Failed to add the tags, please try again later.'))) return;
    Toast.showSuccessMessage('Your tags are successfully added!', 3000);
    onAdded();
  };

  // `sheet` is false while closed, so each opening mounts a new dialog.
  return {
    open() {
      LoggingEvent.BTN_CLCK_PRODUCT_RECOM_TAG_ADD({ page_source: 'question page' });
      setPickingTags(true);
    },
    sheet: pickingTags && <AddTagsDialog onPressClose={() => setPickingTags(false)} onAddTag={add} />,
  };
}
