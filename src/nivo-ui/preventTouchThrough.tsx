import type { ComponentType, SyntheticEvent } from 'react';
import { Platform, type ViewProps } from 'react-native';

const claimTouch = () => true;
const stopClick = { onClick: (event: SyntheticEvent) => event.stopPropagation() };

/** Makes a view that takes every touch that its children leave, so that none reaches what lies behind. */
export function preventTouchThrough<Props extends ViewProps>(Component: ComponentType<Props>) {
  return function TouchBarrier(props: Props) {
    return <Component onStartShouldSetResponder={claimTouch} {...(Platform.OS === 'web' && stopClick)} {...props} />;
  };
}
