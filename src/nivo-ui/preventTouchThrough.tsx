import type { ComponentType, SyntheticEvent } from 'react';
import { Platform, type ViewProps } from 'react-native';

const claimTouch = () => true;
const stopClick = { onClick: (event: SyntheticEvent) => event.stopPropagation() };

/** Wraps a view so that it catches every touch that its children don't handle, and none reaches the views behind. */
export function preventTouchThrough<Props extends ViewProps>(Component: ComponentType<Props>) {
  return function TouchBarrier(props: Props) {
    return <Component onStartShouldSetResponder={claimTouch} {...(Platform.OS === 'web' && stopClick)} {...props} />;
  };
}
