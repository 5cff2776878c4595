/*
 * Draws the registry check box, the products button and the insert buttons in one wrapping row.
 * The caller holds the state: the bar shows the flags it is given and reports presses through the
 * callbacks. What it finds out for itself is whether the keyboard is showing, whether the app has
 * a registry, and what the registry is called.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { appHasRegistry } from '#utils/apps.ts';
import { useKeyboardShowing } from '#utils/hooks/useKeyboardShowing.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { InsertButtons, type InsertHandlers } from './InsertButtons.tsx';
import { RoundCheckBox } from './RoundCheckBox.tsx';

interface Props extends InsertHandlers {
  /**
   * The check box shows this value. A click calls `onCheckRegistry` without the new value, so the
   * caller has to work out the next state itself.
   */
  shareRegistry?: boolean;
  onCheckRegistry?: () => void;
  hideRegistryBtn?: boolean;
  hideGoodsBtn?: boolean;
  disableGoodsBtn?: boolean;
  onInsertGoods?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The row of tools under the block editor. Where they don't fit, the insert buttons get a row of their own. */
export function RichEditorToolBar(props: Props) {
  // `props` is also kept whole because the insert handlers are spread into `InsertButtons` below.
  // No `photo` is declared among them, so the photo button is normally shown and enabled.
  const { shareRegistry, onCheckRegistry, hideRegistryBtn, hideGoodsBtn, disableGoodsBtn, style } = props;
  // The safe area at the bottom needs no padding while the keyboard covers it. With an inset of
  // 34, the bottom padding is 42 when the keyboard is hidden and 8 when it shows.
  const keyboardShowing = useKeyboardShowing();
  const { registry } = useRegistryStr();
  return (
    <View style={[styles.bar, { paddingBottom: 8 + (keyboardShowing ? 0 : iosSafeBottomPadding()) }, style]}>
      {!hideRegistryBtn && appHasRegistry() && (
        <RoundCheckBox
          text={`Share ${registry}`}
          isChecked={shareRegistry}
          style={styles.pill}
          onClick={() => onCheckRegistry?.()}
        />
      )}
      {!hideGoodsBtn && (
        <VariantButton
          type="text"
          text="Products"
          startIcon="cart"
          disabled={disableGoodsBtn}
          style={[styles.pill, styles.goods]}
          textStyle={[styles.goodsText, disableGoodsBtn && styles.dimmed]}
          iconStyle={[styles.goodsIcon, disableGoodsBtn && styles.dimmed]}
          onPress={props.onInsertGoods}
        />
      )}
      <View style={styles.inserts}>
        <InsertButtons {...props} />
      </View>
    </View>
  );
}

/**
 * The automatic left margin of `inserts` pushes those buttons to the right edge, also when they
 * have wrapped into a second row.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 4,
    paddingTop: 8,
    paddingHorizontal: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: J6Colors.border,
    backgroundColor: 'white',
  },
  pill: { height: 32, paddingLeft: 4, paddingRight: 8, borderRadius: 16, backgroundColor: J6Colors.grayButton },
  goods: { paddingLeft: 8, paddingVertical: 0 },
  goodsText: { color: J6Colors.darkText },
  goodsIcon: { width: 18, height: 18 },
  dimmed: { opacity: 0.5 },
  inserts: { flexDirection: 'row', gap: 4, marginLeft: 'auto' },
});
