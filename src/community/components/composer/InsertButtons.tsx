/*
 * Draws up to three icon buttons as a fragment, so they become direct children of the caller's own
 * row. A press goes straight to the matching optional handler, and no state is kept here.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon, type IconName } from '#components/Icon.tsx';

export interface InsertHandlers {
  onInsertImage?: () => void;
  onInsertGif?: () => void;
  onInsertSticker?: () => void;
}

interface ButtonProps {
  icon: IconName;
  label: string;
  disabled?: boolean;
  onPress?: () => void;
}

/**
 * The rest props carry `disabled` and `onPress` on to the touchable; `disabled` is also read here
 * to pick the lighter icon colour.
 */
function InsertButton({ icon, label, ...touch }: ButtonProps) {
  return (
    <Touchable
      {...touch}
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={touchArea(36)}
      style={styles.button}
    >
      <Icon name={icon} color={touch.disabled ? '#cccccc' : '#666666'} />
    </Touchable>
  );
}

export interface InsertButtonsProps extends InsertHandlers {
  /**
   * Leaving it out acts like 'enabled': 'hidden' is what removes the button, and 'disabled' is
   * what greys it.
   */
  photo?: 'enabled' | 'disabled' | 'hidden';
}

/** The photo, GIF and sticker buttons, for a row that the caller lays out. */
export function InsertButtons({ photo, onInsertImage, onInsertGif, onInsertSticker }: InsertButtonsProps) {
  return (
    <>
      {photo !== 'hidden' && (
        <InsertButton icon="add-photo" label="Add photo" disabled={photo === 'disabled'} onPress={onInsertImage} />
      )}
      <InsertButton icon="gif" label="Add GIF" onPress={onInsertGif} />
      <InsertButton icon="smile" label="Add sticker" onPress={onInsertSticker} />
    </>
  );
}

const styles = StyleSheet.create({ button: { padding: 6 } });
