/*
 * Holds two looks of `AddToRegistryButton`: a text pill that is drawn for everyone, and a round
 * icon that is drawn for registry owners only. Both spread the caller's props first and then set
 * their own texts, images and styles, so a caller can't replace the look.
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

interface PillProps extends Props {
  /** For a coloured background. */
  outlined?: boolean;
  /** Replaces the button's own handling of GET. */
  addToCart?: (goods: GoodsRecord) => void;
}

/** GET for users without a registry; ADD or ADDED for owners. */
export function RegistryPillButton({ outlined, ...props }: PillProps) {
  // One colour serves both the GET text and the adding indicator, so they match on either
  // background.
  const color = outlined ? J6Colors.darkText : J6Colors.nivoPurple;
  // `outlined` is taken out of the props above and turned into styles here. When it is set,
  // `addedStyle` and `addedTextStyle` are false, so the grey fill and white text of the added
  // state go to the filled pill only.
  return (
    <AddToRegistryButton
      {...props}
      successMessage="This product has been added!"
      normalText="GET"
      normalStyle={[styles.pill, outlined ? styles.outlined : styles.filled]}
      normalTextStyle={{ fontSize: 14, color }}
      addText="ADD"
      addingIndicatorColor={color}
      addedText="ADDED"
      addedImage="check"
      addedImageStyle={styles.tick}
      addedStyle={!outlined && styles.added}
      addedTextStyle={!outlined && styles.addedText}
    />
  );
}

/** A round add button, for registry owners only. */
export function RegistryIconButton(props: Props) {
  const isOwner = useAppSelector(hasRegistry);
  // The store hook has to run before this return, because hooks must be called in the same order
  // on every render.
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

const styles = StyleSheet.create({
  pill: { width: 74, height: 30, borderRadius: 15 },
  filled: { backgroundColor: J6Colors.nivoPurple3 },
  outlined: { borderWidth: 1, borderColor: J6Colors.darkText },
  tick: { width: 11, height: 11, marginRight: 1 },
  added: { backgroundColor: '#9197a3' },
  addedText: { color: 'white' },
  iconTouchArea: { width: 44, height: 44, margin: -10 },
  addingDisc: { width: 24, height: 24, borderRadius: 12, backgroundColor: J6Colors.nivoGreen },
});
