import { useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { FocusRing, fieldBox } from '#nivo-ui/FieldFrame.tsx';
import { openBuiltInModal } from '#nivo-ui/modal/builtInModals.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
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

export function DropDown({ options, style, ...props }: Props) {
  const anchor = useRef<View>(null);
  const [expand, setExpand] = useState(props.expand ?? false);
  const [selected, setSelected] = useState(props.selected);
  const onItemSelected = useLatest(props.onItemSelected);

  const open = () => {
    openBuiltInModal('DropdownListMenu', {
      anchor,
      options,
      onItemSelected: (index) => {
        setSelected(index);
        setExpand(false);
        onItemSelected.current?.(index);
      },
      onClosed: () => setExpand(false),
    });
    setExpand(true);
  };
  useOnMount(() => {
    if (expand) open();
  });

  const option = selected === undefined ? undefined : options[selected];
  return (
    <View style={style}>
      <FocusRing ref={anchor} focused={expand} style={styles.outline}>
        <Pressable
          accessibilityRole="button"
          aria-expanded={expand}
          style={[fieldBox(expand), styles.row]}
          onPress={open}
        >
          {option && <DropDownOptionView {...option} withMargin={false} />}
          <Icon name={expand ? 'chevron-up' : 'chevron-down'} style={styles.arrow} />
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
