/*
 * Shows one side's share as a number above a bar, with a check mark if the viewer chose it. One
 * progress value from `usePollProgress` slides number and bar up together, while `AnimatedNumber`
 * handles the figure.
 */
import { Animated, StyleSheet } from 'react-native';
import { IconCheck } from '#img/icon_check.tsx';
import { AnimatedNumber } from '#nivo-ui/AnimatedNumber.tsx';
import { FontStyles } from '#nivo-ui/FontStyles.ts';
import { usePollProgress } from '#utils/hooks/usePollProgress.ts';

interface Props {
  /** A whole percentage. */
  share: number;
  isHot: boolean;
  isLeft: boolean;
  /** Whether the viewer voted for this product. */
  isChosen: boolean;
  pictureHeight: number;
}

/**
 * Two shares have fixed heights: 100 gives 116 and 0 gives a stub of 6. Others scale with the
 * picture less 36: a share of 50 on a height of 236 gives 100.
 */
function barHeight(share: number, pictureHeight: number): number {
  if (share === 100) return 116;
  return share > 0 ? ((pictureHeight - 36) * share) / 100 : 6;
}

/** A product's share of the votes, as a bar that rises from the bottom of its image. */
export function ProductPollResult({ share, isHot, isLeft, isChosen, pictureHeight }: Props) {
  const height = barHeight(share, pictureHeight);
  const progress = usePollProgress();
  // At 0 the group is shifted down by the full bar height, and at 1 it rests at the bottom edge.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <>
      <Animated.View style={[styles.rising, { transform: [{ translateY }] }]}>
        <AnimatedNumber
          value={share}
          formatter={(count) => `${isHot ? '👍' : ''}${count}%`}
          style={[FontStyles.boldFont, styles.number]}
        />
        <Animated.View style={[styles.bar, { height }, share > 0 && styles.curved]} />
      </Animated.View>
      {isChosen && <IconCheck width={36} height={36} style={[styles.chosen, isLeft ? { left: 8 } : { right: 8 }]} />}
    </>
  );
}

/**
 * `curved` is applied to shares above 0, so the stub stays square.
 */
const styles = StyleSheet.create({
  rising: { position: 'absolute', bottom: 0, alignItems: 'center' },
  number: { marginBottom: 4, fontSize: 20, color: 'white' },
  bar: { width: 8, backgroundColor: 'white' },
  curved: { borderTopLeftRadius: 4, borderTopRightRadius: 4 },
  chosen: { position: 'absolute', top: 8 },
});
