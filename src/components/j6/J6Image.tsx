import { memo, type ReactNode, useState } from 'react';
import {
  ActivityIndicator,
  Image,
  ImageBackground,
  type ImageProps,
  type ImageStyle,
  type ImageURISource,
  Platform,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { clamp } from '#utils/numbers.ts';

interface Props extends Pick<ImageProps, 'resizeMode' | 'onLoad' | 'onLoadStart' | 'onLoadEnd'> {
  source?: ImageURISource;
  /** Android: shown when the source has no URL. */
  defaultSource?: ImageURISource;
  /** Used until the image's own ratio is known, and when it cannot be found. */
  defaultAspectRatio?: number;
  /** Keeps the image's ratio between the two limits. */
  restrictAspectRatio?: boolean;
  minRestrictAspectRatio?: number;
  maxRestrictAspectRatio?: number;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  children?: ReactNode;
}

/** An image that takes its height from its width and its own aspect ratio. */
export const J6Image = memo(function J6Image(props: Props) {
  const { source, defaultSource, minRestrictAspectRatio: min = 0.5, maxRestrictAspectRatio: max = 2 } = props;
  const defaultRatio = props.defaultAspectRatio || 1;
  const [ratio, setRatio] = useState(defaultRatio);
  const [loading, setLoading] = useState(true);
  const shownUri = useLatest(source?.uri);

  const found = (width = 0, height = 0) => {
    const own = width > 0 && height > 0 ? width / height : defaultRatio;
    setRatio(props.restrictAspectRatio ? clamp(own, min, max) : own);
  };
  const measure = () => {
    const { uri, width, height } = source ?? {};
    if (!uri || (width && height)) {
      found(width, height);
      return;
    }
    Image.getSize(
      uri,
      (...size) => {
        if (shownUri.current === uri) found(...size);
      },
      () => {
        console.warn(`failed to get image size of: ${uri}`);
        if (shownUri.current === uri) found();
      },
    );
  };

  return (
    <ImageBackground
      source={Platform.OS === 'android' && defaultSource && !source?.uri ? defaultSource : source}
      resizeMode={props.resizeMode ?? 'cover'}
      resizeMethod="resize"
      style={[styles.box, props.style, { height: undefined, aspectRatio: ratio }]}
      // A source with a width and height would otherwise render at that size.
      imageStyle={[styles.picture, props.imageStyle]}
      onLoadStart={props.onLoadStart}
      onLoad={(event) => {
        measure();
        props.onLoad?.(event);
      }}
      onLoadEnd={() => {
        setLoading(false);
        props.onLoadEnd?.();
      }}
    >
      {loading && <ActivityIndicator />}
      {props.children}
    </ImageBackground>
  );
});

/** Android decodes the image whole and scales it while rendering. */
export const ScaleImage = (props: ImageProps) => <Image resizeMethod="scale" {...props} />;

/** Android decodes the image at about the size of its box. */
export const ResizeImage = (props: ImageProps) => <Image resizeMethod="resize" {...props} />;

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#efefef' },
  picture: { width: '100%', height: '100%' },
});
