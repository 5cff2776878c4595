/*
 * Draws the round add button and picks its images and colours. It reads from the store whether the
 * user has a registry, and only then hands `goods` and `pageSource` on to `AddToRegistryButton`.
 */
import { StyleSheet } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { useAppSelector } from '#app/store.ts';
import { AddToRegistryButton } from '#community/cards/AddToRegistryButton.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BtnAddGreen, BtnGreyAdded } from '#recommendations/img/add_buttons.tsx';
import { hasRegistry } from '#utils/apps.ts';

interface Props {
  goods: GoodsRecord;
  pageSource?: string;
}

/** A round add button, for registry owners only. */
export function RegistryIconButton(props: Props) {
  const isOwner = useAppSelector(hasRegistry);
  if (!isOwner) return null;
  return (
    <AddToRegistryButton
      {...props}
      normalStyle={styles.iconTouchArea}
      addImage={BtnAddGreen}
      addedImage={BtnGreyAdded}
      addingStyle={styles.addingDisc}
      addingIndicatorColor="white"
    />
  );
}

/**
 * The negative margin takes 10 from each side, so the 44-point touch area takes up 44 - 20 = 24
 * points in the layout, the size of `addingDisc`.
 */
const styles = StyleSheet.create({
  iconTouchArea: { width: 44, height: 44, margin: -10 },
  addingDisc: { width: 24, height: 24, borderRadius: 12, backgroundColor: J6Colors.nivoGreen },
});
