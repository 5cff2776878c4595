import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { LAYER_ELEVATION } from '#components/overlay/elevation.ts';
import { useAnimCoverVertical } from '#utils/hooks/useAnimCoverVertical.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

interface Options {
  slidesIn: boolean;
  slidesOut: boolean;
  onClosed(): void;
}

/** A layer over its whole parent that closes only once, and ignores touches while it closes. */
export function useSlidingCover({ slidesIn, slidesOut, onClosed }: Options) {
  const { animationStyle, modalStyle, playAnim } = useAnimCoverVertical(slidesIn);
  const latestOnClosed = useLatest(onClosed);
  const isMounted = useIsMounted();
  const isClosing = useRef(false);
  const [takesTouches, setTakesTouches] = useState(true);
  useOnMount(() => {
    if (slidesIn) playAnim(1);
  });
  return {
    coverProps: {
      style: [modalStyle, { elevation: LAYER_ELEVATION }, animationStyle],
      pointerEvents: takesTouches ? 'auto' : 'box-only',
      accessibilityViewIsModal: true,
    } as const,
    /** Whether the parent is still waiting for a result from this cover. */
    isOpen: () => isMounted() && !isClosing.current,
    async close(): Promise<void> {
      if (isClosing.current) return;
      isClosing.current = true;
      setTakesTouches(false);
      Keyboard.dismiss();
      if (slidesOut) await playAnim(0);
      if (isMounted()) latestOnClosed.current();
    },
  };
}
