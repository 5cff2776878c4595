import { useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import type { HomeTabs } from '#recommendations/components/frame/homeTabs.tsx';
import { useDebouncedCallback } from '#utils/hooks/useDebounce.ts';

const FOLD_MS = 300;
const BACK_TO_TOP_MS = 1000;
/** The lists of the other tabs are scrolled this far past the threshold. */
const MARGIN = 10;

export type HeaderFold = ReturnType<typeof useHeaderFold>;

/** Folds the header while the selected list is scrolled beyond `threshold`, and keeps the other lists in sync. */
export function useHeaderFold({ index, lists }: Pick<HomeTabs, 'index' | 'lists'>, threshold: number) {
  /** 0 with the tag grid, 1 with the tiny tags. */
  const [progress] = useState(() => new Animated.Value(0));
  const [showTinyTags, setShowTinyTags] = useState(false);
  const playingAnimation = useRef(false);
  const returningToTop = useRef(false);
  const endReturnLater = useDebouncedCallback(() => {
    returningToTop.current = false;
  }, BACK_TO_TOP_MS);

  const playTagsAnimation = (folds: boolean) => {
    playingAnimation.current = true;
    Animated.timing(progress, {
      toValue: folds ? 1 : 0,
      duration: FOLD_MS,
      easing: Easing.inOut(Easing.ease),
      isInteraction: false,
      useNativeDriver: true,
    }).start(() => {
      setShowTinyTags(folds);
      playingAnimation.current = false;
    });
  };

  return {
    progress,
    showTinyTags,
    onScrollY(tab: number, y: number) {
      const folds = y > threshold;
      if (returningToTop.current || playingAnimation.current || tab !== index || folds === showTinyTags) return;
      for (const list of lists.filter((_, at) => at !== tab)) {
        list.current?.scrollTo?.(threshold + (folds ? MARGIN : -MARGIN));
      }
      playTagsAnimation(folds);
    },
    backToTop() {
      returningToTop.current = true;
      for (const list of lists) list.current?.scrollTo?.(0);
      endReturnLater();
      playTagsAnimation(false);
    },
  };
}
