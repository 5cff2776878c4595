import type { GroupRecord, Id } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import type { IconName } from '#components/Icon.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { VideoPicker } from '#native-modules/VideoPicker.ts';

export interface CreateTarget {
  /** The group that the composer starts with. */
  group?: GroupRecord;
  /** The group id that the analytics events carry. */
  groupId?: Id;
  /** The events' tab name and the composer's page source. */
  tabName: string;
  /** The photo composer's page source, if it differs from `tabName`. */
  photoPageSource?: string;
}

interface CreateAction {
  /** The short name, for the create row. */
  label: string;
  /** The long name, for the floating button. */
  title: string;
  icon: IconName;
  onPress(): void;
}

/** The four ways to start a topic. `vlog` is a list, which is empty on a host without a video picker. */
export function useCreateActions({ group, groupId, tabName, photoPageSource = tabName }: CreateTarget) {
  const component = useAnalyticsComponent();
  const params = { tab_name: tabName, group_id: groupId };
  const poll: CreateAction = {
    label: 'Poll',
    title: 'Create a Poll',
    icon: 'add-poll',
    onPress() {
      LoggingEvent.BTN_CLK_FORUM_CREATE_POLL(params);
      PageNav.createPoll(group, tabName);
    },
  };
  const post: CreateAction = {
    label: 'Post',
    title: 'Create a Post',
    icon: 'add-topic',
    onPress() {
      LoggingEvent.BTN_CLK_FORUM_CREATE_POST(params);
      PageNav.createTopic(group, tabName);
    },
  };
  const photo: CreateAction = {
    label: 'Photo',
    title: 'Share a Photo',
    icon: 'add-photo',
    onPress() {
      LoggingEvent.BTN_CLK_FORUM_CREATE_PHOTO(params);
      const pageSource = AppInfo.currentPageName(component);
      PageNav.openImagePicker(true, { pageSource }, (_images, image) =>
        PageNav.createPhoto(image, group, photoPageSource),
      );
    },
  };
  const vlog: CreateAction = {
    label: 'Vlog',
    title: 'Share a Vlog',
    icon: 'add-video',
    onPress: () => PageNav.createVideoTopic(group, tabName),
  };
  return { poll, post, photo, vlog: VideoPicker.supportVideoPicker() ? [vlog] : [] };
}
