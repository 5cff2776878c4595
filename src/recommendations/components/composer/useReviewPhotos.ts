import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import type { ComposerImage } from '#utils/ElementUtils.ts';

const MAX_PHOTOS = 8;

/** The photos under a review: added by the picker, deleted in the viewer. */
export function useReviewPhotos() {
  const component = useAnalyticsComponent();
  const [list, setList] = useState<ComposerImage[]>([]);
  return {
    list,
    isFull: list.length >= MAX_PHOTOS,
    pick(): void {
      Keyboard.dismiss();
      PageNav.openImagePicker(true, { pageSource: AppInfo.currentPageName(component) }, (_, image) => {
        const { uri, width, height } = image;
        setList((photos) => [...photos, { uri, width, height }].slice(0, MAX_PHOTOS));
      });
    },
    view(index: number): void {
      PageNav.openPhotoViewer({
        imgList: list.map(({ uri }) => uri),
        index,
        // The index refers to the viewer's own list, which shrinks together with this one.
        onDeleteImage: (deleted: number) => setList((photos) => photos.filter((_, place) => place !== deleted)),
        pageSource: AppInfo.currentPageName(component),
      });
    },
  };
}

export type ReviewPhotos = ReturnType<typeof useReviewPhotos>;
