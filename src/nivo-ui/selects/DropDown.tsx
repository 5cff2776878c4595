/*
 * Shows the chosen option in a field and opens the routed list menu anchored to it. The menu gets
 * the options and the hook's `choose`; the picked index comes back through the hook, which clears
 * `isOpen` before the handler here stores the index and tells the parent. The focus ring, the
 * chevron and `aria-expanded` follow `isOpen`.
 */
import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { FocusRing, fieldBox } from '#nivo-ui/FieldFrame.tsx';
import { useBuiltInModal } from '#nivo-ui/modal/useBuiltInModal.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { type DropDownOption, DropDownOptionView } from './DropDownItem.tsx';

interface Props {
  options: DropDownOption[];
  /** The index of the option shown at first. */
  selected?: number;
  /** Opens the menu on mount. */
  expand?: boolean;
  style?: StyleProp<ViewStyle>;
  onItemSelected?: (index: number) => void;
}

export function DropDown({ options, style, expand, onItemSelected, ...props }: Props) {
  // The prop gives just the starting value; later changes to it aren't picked up.
  const [selected, setSelected] = useState(props.selected);
  const menu = useBuiltInModal('DropdownListMenu', (index: number) => {
    setSelected(index);
    onItemSelected?.(index);
  });
  const open = () => menu.open({ options, onItemSelected: menu.choose });
  useOnMount(() => {
    if (expand) open();
  });

  // Compared with undefined because index 0 is valid. An index outside the list gives no option,
  // so only the arrow is drawn.
  const option = selected === undefined ? undefined : options[selected];
  return (
    <View style={style}>
      <FocusRing ref={menu.anchor} focused={menu.isOpen} style={styles.outline}>
        <Pressable
          accessibilityRole="button"
          aria-expanded={menu.isOpen}
          style={[fieldBox(menu.isOpen), styles.row]}
          onPress={open}
        >
          {option && <DropDownOptionView {...option} withMargin={false} />}
          <Icon name={menu.isOpen ? 'chevron-up' : 'chevron-down'} style={styles.arrow} />
        </Pressable>
      </FocusRing>
    </View>
  );
}

const styles = StyleSheet.create({
  outline: { margin: 0, borderRadius: 15 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', height: 56, padding: 0 },
  arrow: { marginLeft: 8, marginRight: 12 },
});
