import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { Touchable } from '#components/base/Touchable.tsx';

interface Props {
  source: PictureSource;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  onPress?: () => void;
}

export function ClickableImage({ source, style, imageStyle, onPress }: Props) {
  return (
    <Touchable accessibilityRole="imagebutton" style={style} onPress={onPress}>
      <PictureView source={source} style={imageStyle} />
    </Touchable>
  );
}
