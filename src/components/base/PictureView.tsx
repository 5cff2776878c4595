import {
  type ColorValue,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { ICON_SIZE, Icon, type IconName } from '#components/Icon.tsx';
import type { Picture } from '#img/picture.tsx';

/** An icon name, one of the app's SVG components, or a source for React Native's `Image`. */
export type PictureSource = IconName | Picture | ImageSourcePropType;

const isPicture = (source: Picture | ImageSourcePropType): source is Picture =>
  typeof source === 'function' || (typeof source === 'object' && '$$typeof' in source);

interface Props {
  source: PictureSource;
  style?: StyleProp<ImageStyle>;
  /** The colour of an icon whose style sets no `tintColor`. */
  iconColor?: ColorValue;
}

/** Renders any `PictureSource` with an image style; `tintColor` colours icons and SVG components too. */
export function PictureView({ source, style, iconColor }: Props) {
  if (typeof source !== 'string' && !isPicture(source)) {
    return <Image source={source} resizeMode="contain" style={style} />;
  }
  const { width, height, tintColor, ...rest } = (StyleSheet.flatten(style) ?? {}) as ImageStyle & {
    width?: number;
    height?: number;
    tintColor?: string;
  };
  const viewStyle = rest as ViewStyle;
  if (typeof source === 'string') {
    return <Icon name={source} size={width ?? height} color={tintColor ?? (iconColor as string)} style={viewStyle} />;
  }
  const Artwork = source;
  return <Artwork width={width} height={height} color={tintColor} style={viewStyle} />;
}

/** The size set by the style; defaults to an icon's size. */
export function pictureSize(style: StyleProp<ImageStyle>): { width: number; height: number } {
  const { width, height } = StyleSheet.flatten(style) ?? {};
  return { width: Number(width ?? height) || ICON_SIZE, height: Number(height ?? width) || ICON_SIZE };
}
