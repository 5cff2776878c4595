/*
 * Shows a category's name and item count, and folds or unfolds its rows when pressed. A section
 * counts as folded when its `data` is empty, so `itemsCount` has to carry the number by itself.
 * Unfolding is reported at once, but folding first measures the header, because the parent must
 * know whether it was stuck.
 */
import { useRef } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { HEADER_HEIGHT, stickingLine } from './listLayout.ts';
import { logFolding, type MyRegistrySection } from './useFolding.ts';

interface Props {
  section: MyRegistrySection;
  onUnfold: () => void;
  /** `isStuck`: the header sticks to the top of the list, over its own rows. */
  onFold: (isStuck: boolean) => void;
}

export function CategoryHeader({ section, onUnfold, onFold }: Props) {
  const { itemsCount, data } = section;
  const name = String(section.name ?? '');
  // Needed by `measure`. `collapsable={false}` on the same view keeps Android from flattening it
  // away, which would leave nothing to measure.
  const view = useRef<View>(null);
  const isFolded = data.length === 0;

  const toggleCollapse = () => {
    if (isFolded) onUnfold();
    else {
      // The result arrives in a callback, so `onFold` runs after `toggleCollapse` has returned and
      // after the event is logged.
      view.current?.measure((_x, _y, _width, height, _pageX, pageY) => {
        const [top, bottom] = [PixelRatio.roundToNearestPixel(pageY), PixelRatio.roundToNearestPixel(pageY + height)];
        // Stuck means that the line lies within the header, edges included. With the line at 100,
        // a header from 100 to 140 is stuck and one from 150 to 190 is not. Rounding to whole
        // pixels keeps a tiny fraction in the measured position from deciding.
        onFold(top <= stickingLine() && stickingLine() <= bottom);
      });
    }
    logFolding(isFolded ? 'unfold' : 'fold', name);
  };

  return (
    <View ref={view} collapsable={false} style={styles.ground}>
      <Touchable accessibilityRole="button" aria-expanded={!isFolded} style={styles.header} onPress={toggleCollapse}>
        <SemiboldText numberOfLines={1} style={styles.name}>
          {`${name.toUpperCase()} (${itemsCount})`}
        </SemiboldText>
        <Icon name={isFolded ? 'chevron-down' : 'chevron-up'} size={20} color={J6Colors.lightText} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: 'white' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, height: HEADER_HEIGHT, paddingHorizontal: 16 },
  name: { flex: 1, fontSize: 15, color: J6Colors.lightText },
});
