/*
 * Shows the kit's date inputs, selects and menus, both empty and filled. Some pickers start from
 * an initial value and keep their own state, while DateInput2 and Select2 get their value from
 * this section and report changes back to it. The multi-select menu is opened through a ref
 * instead of a prop. WindowLayer is rendered last, after the specimens.
 */
import type { Dayjs } from 'dayjs';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { ClickableText, DateInput, DateInput2, DropDown, MultiSelectMenu, Select, Select2 } from '#nivo-ui/index.ts';
import type { MultiSelectMenuHandle } from '#nivo-ui/selects/MultiSelectMenu.tsx';
import type { SelectValue } from '#nivo-ui/selects/SelectOptionView.tsx';
import { Specimen } from '../Specimen.tsx';
import { WindowLayer } from '../WindowLayer.tsx';

export const title = 'Kit pickers';

/**
 * Ten options whose values start at 1: index 0 becomes value 1 with the label "Week 1", so the
 * default value 3 picks "Week 3" and not the fourth entry.
 */
const weeks = Array.from({ length: 10 }, (_, index) => ({ value: index + 1, label: `Week ${index + 1}` }));
const lists = [
  { value: 'gifts', label: 'Gifts', icon: 'gift' as const },
  { value: 'saved', label: 'Saved', icon: 'bookmark' as const },
];
const totals = [
  { icon: 'gift' as const, left: 'Gifts', right: '12', marginHorizontal: 4 },
  { icon: 'cart' as const, left: 'Purchased by friends', right: '3', marginHorizontal: 4 },
];
const topics = [{ name: 'Sleep', selected: true }, { name: 'Feeding' }, { name: 'First steps' }];

export function Section() {
  // Starts undefined so that DateInput2 first shows its placeholder; a chosen day comes back
  // through the setter.
  const [date, setDate] = useState<Dayjs>();
  const [list, setList] = useState<SelectValue>();
  // One menu serves both texts: show is called with the anchor view to open under it, and without
  // an argument to open centred.
  const menu = useRef<MultiSelectMenuHandle>(null);
  const anchor = useRef<View>(null);
  return (
    <>
      <Specimen name="DateInput: empty, disabled; DateInput2" wide>
        <DateInput label="Due date" placeholder="Choose a day" initPickerDate="2027-03-15" minDate="2027-03-05" />
        <DateInput disabled initDate="2027-03-15" />
        <DateInput2 placeholder="Birthday" value={date} onChange={setDate} />
      </Specimen>
      <Specimen name="Select, Select2" wide>
        <Select label="Pregnancy week" options={weeks} defaultValue={3} />
        <Select2 placeholder="List" options={lists} value={list} onChange={setList} />
      </Specimen>
      <Specimen name="DropDown: chosen, empty" wide>
        <DropDown options={totals} selected={0} />
        <DropDown options={totals} />
      </Specimen>
      <Specimen name="MultiSelectMenu">
        <View ref={anchor}>
          <ClickableText onPress={() => menu.current?.show(anchor.current)}>Under its anchor</ClickableText>
        </View>
        <ClickableText onPress={() => menu.current?.show()}>Centred</ClickableText>
        <MultiSelectMenu ref={menu} options={topics} />
      </Specimen>
      <WindowLayer />
    </>
  );
}
