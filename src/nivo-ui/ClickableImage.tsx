/*
 * Wraps a picture in a touchable that announces itself as an image button. The touch area is
 * worked out from both the box style and the picture's size, so a change to either style can alter
 * where presses register.
 */
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { type PictureSource, PictureView, pictureSize } from '#components/base/PictureView.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchAreaOf } from '#components/base/touchArea.ts';

interface Props {
  source: PictureSource;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
  onPress?: () => void;
}

export function ClickableImage({ source, style, imageStyle, accessibilityLabel, onPress }: Props) {
  return (
    <Touchable
      accessibilityRole="imagebutton"
      accessibilityLabel={accessibilityLabel}
      hitSlop={touchAreaOf(style, pictureSize(imageStyle))}
      style={style}
      onPress={onPress}
    >
      <PictureView source={source} style={imageStyle} />
    </Touchable>
  );
}
