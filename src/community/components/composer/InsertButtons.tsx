import { StyleSheet } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon, type IconName } from '#components/Icon.tsx';

export interface InsertHandlers {
  onInsertImage?: () => void;
  onInsertGif?: () => void;
  onInsertSticker?: () => void;
}

function InsertButton({ icon, label, onPress }: { icon: IconName; label: string; onPress?: () => void }) {
  return (
    <Touchable accessibilityRole="button" accessibilityLabel={label} style={styles.button} onPress={onPress}>
      <Icon name={icon} color="#666666" />
    </Touchable>
  );
}

/** The photo, GIF and sticker buttons, for a row that the caller lays out. */
export function InsertButtons({ onInsertImage, onInsertGif, onInsertSticker }: InsertHandlers) {
  return (
    <>
      <InsertButton icon="add-photo" label="Add photo" onPress={onInsertImage} />
      <InsertButton icon="gif" label="Add GIF" onPress={onInsertGif} />
      <InsertButton icon="smile" label="Add sticker" onPress={onInsertSticker} />
    </>
  );
}

const styles = StyleSheet.create({ button: { padding: 6 } });
