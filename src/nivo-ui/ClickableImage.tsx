import { type ImageStyle, type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import { type PictureSource, PictureView } from '../components/base/PictureView';

interface Props {
  source: PictureSource;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  onPress?: () => void;
}

export function ClickableImage({ source, style, imageStyle, onPress }: Props) {
  return (
    <TouchableOpacity accessibilityRole="imagebutton" style={style} onPress={onPress}>
      <PictureView source={source} style={imageStyle} />
    </TouchableOpacity>
  );
}
