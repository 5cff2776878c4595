/*
 * Serves pages of a fixed photo list and answers the video picker with one clip.
 */
import type { PhotoLibraryModule, QXRNVideoPickerModule } from '#native-modules/host.ts';

const SCENES = ['park', 'sea', 'nursery', 'night', 'kitchen'];

const CAMERA_ROLL = Array.from({ length: 75 }, (_, at) => ({
  node: { image: { uri: `/pictures/${SCENES[at % SCENES.length]}/${at}.svg`, width: 600, height: 400 } },
}));

/**
 * The cursor is the next photo's index as text. With 50 per page, the first ends at "50"; the
 * second holds the remaining 25 and reports no next page.
 */
export const getPhotos: PhotoLibraryModule['getPhotos'] = async ({ first, after = '0' }) => {
  const end = Number(after) + first;
  return {
    edges: CAMERA_ROLL.slice(Number(after), end),
    page_info: { has_next_page: end < CAMERA_ROLL.length, end_cursor: String(end) },
  };
};

export const SAMPLE_VIDEO = { path: '/pictures/video/clip.webm', cover: '/pictures/sea/clip.svg' };

/** This picker has no tag selector, so the in-app one opens. */
export const videoPicker = (): QXRNVideoPickerModule => ({
  // The callback runs before this call returns.
  openSelectDialog: (_options, onPicked) => onPicked(SAMPLE_VIDEO.path, SAMPLE_VIDEO.cover),
});
