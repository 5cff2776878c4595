import { hostModule, type QXRNVideoPickerModule, type VideoTag } from './host.ts';
import { communityPages } from './page-nav/communityPages.ts';

type OnError = (error: unknown) => void;

export interface PickedVideo {
  videoUrl: string;
  coverImageUrl: string;
  tags: VideoTag[];
}

const host = () => hostModule('QXRNVideoPicker') as QXRNVideoPickerModule;

/** The host's video picker. Pages check `supportVideoPicker` first and show no video entry without it. */
export const VideoPicker = {
  supportVideoPicker: (): boolean => Boolean(host()),
  openSelectDialog: (options: object, onPicked: (videoUrl: string, coverImageUrl: string) => void, onError: OnError) =>
    host().openSelectDialog({ ...options }, onPicked, onError),
  /** Hosts without tag support pick only the video. */
  selectVideoAndTags(options: object, onDone: (video: PickedVideo) => void, onError: OnError): void {
    const module = host();
    if (module.selectVideoAndTags) module.selectVideoAndTags(options, onDone, onError);
    else {
      const withoutTags = (videoUrl: string, coverImageUrl: string) => onDone({ videoUrl, coverImageUrl, tags: [] });
      VideoPicker.openSelectDialog({}, withoutTags, onError);
    }
  },
  supportSelectTags: (): boolean => Boolean(host().selectTags),
  /** Falls back to the in-app selector on hosts without a tag picker. */
  selectTags(
    options: { selectedTags?: VideoTag[] },
    onDone: (result: { tags: VideoTag[] }) => void,
    onError: OnError,
  ): void {
    const module = host();
    if (module.selectTags) module.selectTags(options, onDone, onError);
    else {
      communityPages.openTagSelector({
        onTagSelectDone: (tags: VideoTag[]) => onDone({ tags }),
        selected: options.selectedTags,
        pageSource: '',
      });
    }
  },
};
