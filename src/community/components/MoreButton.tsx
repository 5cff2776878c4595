import { useRef } from 'react';
import { type StyleProp, TouchableOpacity, type View, type ViewStyle } from 'react-native';
import { Icon } from '../../components/Icon';
import { J6Colors } from '../../components/j6/J6Colors';

interface Props {
  /** Gets the button's view, at which a menu can open. */
  onPress: (anchor: View | null) => void;
  style?: StyleProp<ViewStyle>;
}

/** Three dots, behind which there is a menu. */
export function MoreButton({ onPress, style }: Props) {
  const anchor = useRef<View>(null);
  return (
    <TouchableOpacity
      ref={anchor}
      accessibilityRole="button"
      accessibilityLabel="More"
      hitSlop={10}
      onPress={() => onPress(anchor.current)}
      style={style}
    >
      <Icon name="more" size={20} color={J6Colors.lightText} />
    </TouchableOpacity>
  );
}
