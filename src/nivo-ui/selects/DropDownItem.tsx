/*
 * Draws one row of a drop-down list and reports a press on it by position. `DropDownItem` supplies
 * the background, the hover look and the press, and passes all its other props on to
 * `DropDownOptionView`, which lays out the picture and the texts. The content can therefore also
 * be drawn alone, without any reaction to a press. Neither component keeps state of its own.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { HoverableView } from '#nivo-ui/layout/HoverableView.tsx';
import { Text } from '#nivo-ui/Text.tsx';
import { TextStyles } from '#nivo-ui/TextStyles.ts';

export interface DropDownOption {
  icon?: PictureSource;
  left: string;
  right?: string;
  /** When false, `right` has no end margin. */
  withMargin?: boolean;
  /** The side margins of `left`. */
  marginHorizontal?: number;
}

/**
 * An empty `right` is treated like a missing one, so it leaves neither a text nor a margin behind.
 */
export function DropDownOptionView({ icon, left, right, withMargin = true, marginHorizontal }: DropDownOption) {
  return (
    <View style={styles.row}>
      {icon && <PictureView source={icon} style={styles.icon} />}
      <Text numberOfLines={1} style={[TextStyles.black_16_24, styles.text, styles.left, { marginHorizontal }]}>
        {left}
      </Text>
      {right ? (
        <Text style={[TextStyles.black_16_24, styles.text, withMargin && styles.endMargin]}>{right}</Text>
      ) : null}
    </View>
  );
}

interface Props extends DropDownOption {
  index: number;
  style?: StyleProp<ViewStyle>;
  onItemSelected: (index: number) => void;
}

/**
 * `index` comes back unchanged in `onItemSelected`, so it must be the option's position in the
 * caller's list. The row's own background follows `style` and wins over a background given there.
 */
export function DropDownItem({ index, style, onItemSelected, ...option }: Props) {
  return (
    <HoverableView
      style={[style, styles.item]}
      hoverStyle={[style, styles.hovered]}
      onPress={() => onItemSelected(index)}
    >
      <DropDownOptionView {...option} />
    </HoverableView>
  );
}

/**
 * A picture takes 16 + 24 + 8 = 48 across and 8 + 24 + 8 = 40 down, which fills the row's height
 * exactly. A `left` wider than 90 is cut to one line.
 */
const styles = StyleSheet.create({
  item: { backgroundColor: Color.White },
  hovered: { backgroundColor: Color.LightPurple2 },
  row: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', height: 40 },
  icon: { width: 24, height: 24, marginLeft: 16, marginRight: 8, marginVertical: 8, borderRadius: 12 },
  text: { letterSpacing: 0.04, textAlign: 'left' },
  left: { maxWidth: 90, lineHeight: 16 },
  endMargin: { marginRight: 12 },
});
