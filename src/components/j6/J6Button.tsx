/*
 * Builds five button kinds from one shared factory, giving it the semibold text, the filter for
 * quick presses and the step that opens a page.
 */
import { type J6ButtonBaseProps, j6Buttons } from '#components/base/j6Buttons.tsx';
import type { LaunchProps, NavigatorOptions } from '#native-modules/host.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { SingleClickUtil } from '#utils/SingleClickUtil.ts';
import { SemiboldText } from './Text.tsx';

interface J6ButtonProps extends J6ButtonBaseProps {
  /** The page to show after `onPress`. */
  href?: string;
  initialProps?: LaunchProps;
  options?: NavigatorOptions;
}

export const { J6Button, BarButton, PillButton, BackButton, CloseButton } = j6Buttons<J6ButtonProps>({
  SemiboldText,
  singleClick: SingleClickUtil.singleClick,
  // Runs after `onPress`; without an `href`, or with an empty one, no page opens.
  afterPress({ href, initialProps, options }) {
    if (href) NativeNavigator.showURL(href, initialProps, options);
  },
});
