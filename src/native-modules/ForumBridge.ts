import { Platform } from 'react-native';
import { webSiteBase } from '../app/settings';
import { hostModule } from './host';
import { NativeNavigator } from './NativeNavigator';

const host = () => hostModule('ForumBridge');

/** What the host owns around the community. */
export const ForumBridge = {
  /** Android's host opens its sign-up for the web site's page. */
  showSignup(): void {
    if (Platform.OS === 'android') NativeNavigator.openURL(`${webSiteBase}/signup`);
    else host().showSignup?.();
  },
  getBaseURL: (): string => host().baseURL,
};
