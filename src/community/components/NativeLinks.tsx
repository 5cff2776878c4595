import type { ReactNode } from 'react';
import { Platform, Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import type { LaunchProps, NavigatorOptions } from '#native-modules/host.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { followLink } from '#utils/contentLinks.ts';

interface NativeLinkProps {
  /** The in-app page to open after `onPress`. It passes the link check, so it may come from a back end. */
  href?: string;
  initialProps?: LaunchProps;
  options?: NavigatorOptions;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  accessible?: boolean;
  accessibilityLabel?: string;
  children?: ReactNode;
}

/** Turns a link's props into those of its touchable. */
function linkTo(method: 'showURL' | 'presentURL', { href, initialProps, options, onPress, ...touch }: NativeLinkProps) {
  const press = () => {
    onPress?.();
    followLink(href, (url) => NativeNavigator[method](url, initialProps, options));
  };
  return { accessibilityRole: 'link', ...touch, onPress: press } as const;
}

/** Presents its page. Coloured while pressed on iOS, with the platform's ripple on Android. */
export function NativeLinkHighlight({ underlayColor, ...props }: NativeLinkProps & { underlayColor?: string }) {
  const link = linkTo('presentURL', props);
  return (
    <Pressable
      {...link}
      android_ripple={{}}
      style={({ pressed }) => [link.style, pressed && Platform.OS === 'ios' && { backgroundColor: underlayColor }]}
    />
  );
}

/** Shows its page in the current stack. */
export const NativeLinkOpacity = (props: NativeLinkProps) => <Touchable {...linkTo('showURL', props)} />;

/** Like `NativeLinkOpacity`, with Android's ripple. */
export const NativeLinkNativeFeedback = (props: NativeLinkProps) => (
  <Pressable {...linkTo('showURL', props)} android_ripple={{}} />
);
