/*
 * Shows the bar below the suggestions: a button that adds the selected products and a checkbox
 * that selects or clears them together. It holds no state and derives its look from two counts and
 * the `saving` flag. When no candidates remain, the button stays pressable but calls `onDone`
 * instead of `onSave`, and the checkbox is locked.
 */
import { StyleSheet, View } from 'react-native';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { Res } from '#baby-registry/data/Res.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { formatCountWithUnit } from '#utils/numbers.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';

interface Props {
  /**
   * Products that can still be added. Zero switches the bar to its finished state.
   */
  candidateCount: number;
  /**
   * Expected to count a part of the candidates, because equality with `candidateCount` is read as
   * "everything is selected".
   */
  selectedCount: number;
  saving: boolean;
  onSave(): void;
  onToggleAll(): void;
  /** Called instead of `onSave` when nothing is left to add. */
  onDone(): void;
}

/**
 * The order of the checks matters: with no candidates the selection is empty too, so the second
 * test would hide the finished message. With 5 candidates, 0 selected gives "0 items are
 * selected", and 2 selected gives "Add 2 Products to My" plus the registry's name.
 */
function labelOf({ candidateCount, selectedCount }: Props): string {
  if (candidateCount === 0) return 'All products have been added.';
  if (selectedCount === 0) return '0 items are selected';
  return `Add ${formatCountWithUnit(selectedCount, 'Product', 'Products')} to My ${RegistryStr.Registry}`;
}

export function SaveBar(props: Props) {
  const { candidateCount, selectedCount } = props;
  const hasCandidates = candidateCount > 0;
  // With 0 of 5 selected there is nothing to save and the button is disabled. With 0 of 0 it has
  // to stay enabled, as it is then the way to go on.
  const isDisabled = hasCandidates && selectedCount === 0;
  // Also true for 0 of 0, so the box appears ticked once everything has been added.
  const isAllSelected = selectedCount === candidateCount;
  return (
    <View style={[styles.bar, { paddingBottom: iosSafeBottomPadding(12) }]}>
      <ButtonV2
        text={labelOf(props)}
        upperCase={false}
        color={Res.ColorOnboardingTheme}
        disabled={isDisabled}
        loading={props.saving}
        style={[styles.button, selectedCount === 0 && styles.faded]}
        textStyle={[styles.label, isDisabled && styles.disabledLabel]}
        onPress={hasCandidates ? props.onSave : props.onDone}
      />
      <Touchable
        accessibilityRole="checkbox"
        aria-checked={isAllSelected}
        disabled={!hasCandidates}
        hitSlop={touchArea(28, 44)}
        style={styles.all}
        onPress={props.onToggleAll}
      >
        {isAllSelected ? (
          <Icon name="round-checkbox-checked" size={28} color={Res.ColorOnboardingTheme} />
        ) : (
          <Icon name="round-checkbox" size={28} />
        )}
        <SemiboldText style={styles.allText}>All</SemiboldText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 16,
    paddingTop: 12,
    paddingLeft: 16,
    paddingRight: 26,
    backgroundColor: 'white',
    boxShadow: '0 -2px 8px rgba(69, 64, 112, 0.08)',
  },
  button: { flex: 1, height: 48 },
  faded: { opacity: 0.5 },
  label: { fontSize: 16, letterSpacing: 0 },
  disabledLabel: { color: J6Colors.darkText },
  all: { alignItems: 'center' },
  allText: { fontSize: 13 },
});
