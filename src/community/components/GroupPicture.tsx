import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { J6Letter } from '#components/j6/J6Letter.tsx';

interface Props {
  image?: string;
  name?: string;
  /** The colour of the initials. */
  color?: string;
  size: number;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** The image of a group or contest, or else its first letters. */
export function GroupPicture({ image, name, color, size, fontSize, style }: Props) {
  const box = [styles.box, { width: size, height: size }, style];
  return image ? (
    <ResizeImage source={{ uri: image }} style={box as StyleProp<ImageStyle>} />
  ) : (
    <J6Letter text={name} color={color} fontSize={fontSize} style={box} />
  );
}

const styles = StyleSheet.create({ box: { borderRadius: 4 } });
