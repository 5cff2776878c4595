import { type ColorValue, Platform, processColor } from 'react-native';
import { allRouters } from '#app/routes.ts';
import { handledHostnames } from '#app/settings.ts';
import { isOwnUrl, matchParams, urlComponentsFromUrl } from '#utils/url.ts';
import { hostModule, type LaunchProps, type NavigatorOptions } from './host.ts';
import { PopupMenuAndroid } from './PopupMenuAndroid.ts';
import { SharedCallbackBridge } from './SharedCallbackBridge.ts';

/** One entry of an action sheet or popup menu. */
export interface PopDialogItem {
  title: string | number;
  /** Passed to the action instead of the title. */
  value?: unknown;
  action?(value: unknown): void;
}

type Opening = 'showURL' | 'pushURL' | 'presentURL';

const LIGHT_STATUS_BAR = /^\/community\/(?:user\/\d+|group\/\d+|photo_viewer)(?:\?[^/]+)?$/i;

const host = () => hostModule('NativeNavigator');

function open(method: Opening, url: string, props: LaunchProps, options: NavigatorOptions): void {
  host()[method](url, SharedCallbackBridge.bridgeCallbacks(props), NativeNavigator.hackingOptions(url, options));
}

function choose(items: PopDialogItem[], index: number): void {
  const item = items[index];
  item?.action?.(item.value ?? item.title);
}

const titlesOf = (items: PopDialogItem[]) => items.map(({ title }) => String(title));

/** Opens and closes the host's page containers. Pages reach each other only by URL, through here. */
export const NativeNavigator = {
  /** Requests a light status bar for the pages that begin with an image. */
  hackingOptions: (url: string, options: NavigatorOptions = {}): NavigatorOptions =>
    LIGHT_STATUS_BAR.test(url) ? { preferredStatusBarStyle: 1, ...options } : options,
  shouldHandleHostname: (hostname?: string | null): boolean => !hostname || handledHostnames.includes(hostname),

  /** Opens a URL as a page when it is one of ours and has a route; otherwise the host decides. */
  openURL(url: string | null | undefined, props: LaunchProps = {}): void {
    if (!url) return;
    const { path } = urlComponentsFromUrl(url);
    const routed =
      path && isOwnUrl(url, handledHostnames) && allRouters().some((route) => matchParams(path, route.path));
    if (routed) NativeNavigator.safePresentURL(url, props);
    else host().openURL(url, props);
  },
  showURL: (url: string, props: LaunchProps = {}, options: NavigatorOptions = {}): void =>
    open('showURL', url, props, options),
  pushURL: (url: string, props: LaunchProps = {}, options: NavigatorOptions = {}): void =>
    open('pushURL', url, props, options),
  presentURL: (url: string, props: LaunchProps = {}, options: NavigatorOptions = {}): void =>
    open('presentURL', url, props, options),
  safePresentURL: (url: string, props: LaunchProps = {}, options: NavigatorOptions = {}): void =>
    open(Platform.OS === 'android' ? 'showURL' : 'presentURL', url, props, options),

  pop: (): void => host().pop(),
  dismiss: (): void => host().dismiss(),
  /** Closes the current container however it was opened. */
  popOrDismiss: (): void => host().popOrDismiss(),

  /** An action sheet; on Android, with an anchor, a menu at that view. */
  async popDialog(items: PopDialogItem[], anchor?: unknown): Promise<void> {
    const titles = titlesOf(items);
    if (Platform.OS === 'android' && anchor) {
      const actions = items.map(({ action }) => action);
      PopupMenuAndroid.popup(anchor, titles, actions);
      return;
    }
    const index = await host().popDialog?.(titles);
    if (index !== undefined) choose(items, index);
  },
  async popDialogWithTitle(title: string, items: PopDialogItem[], tintColor?: ColorValue): Promise<void> {
    const color = processColor(tintColor) ?? (Platform.OS === 'android' ? -1 : undefined);
    const index = await host().popDialogWithTitle?.(title, titlesOf(items), color as number | undefined);
    if (index !== undefined) choose(items, index);
  },
};
