import { type ColorValue, Platform, processColor } from 'react-native';
import { getMatchedRouters } from '#app/getMatchedRouters.ts';
import { handledHostnames } from '#app/settings.ts';
import { singleClickGuard } from '#utils/SingleClickUtil.ts';
import { isOwnUrl } from '#utils/url.ts';
import { hostModule, type LaunchProps, type NavigatorOptions } from './host.ts';
import { J6PubSub } from './J6PubSub.ts';
import { J6PubSubEvents } from './J6PubSubEvents.ts';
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

const guard = singleClickGuard();

/** A page still takes presses while the host opens or closes one, so a double tap would ask for the same step twice. */
const once = (step: string, take: () => void): void => guard.singleClick(step, take)();

/** The next step may equal the last one. */
function endStep(): void {
  guard.lastButton = undefined;
}

function open(method: Opening, url: string, props: LaunchProps, options: NavigatorOptions): void {
  once(url, () =>
    host()[method](url, SharedCallbackBridge.bridgeCallbacks(props), NativeNavigator.hackingOptions(url, options)),
  );
}

const close = (method: 'pop' | 'dismiss' | 'popOrDismiss') => () => once('close', () => host()[method]());

function choose(items: PopDialogItem[], index: number): void {
  const item = items[index];
  item?.action?.(item.value ?? item.title);
}

const titlesOf = (items: PopDialogItem[]) => items.map(({ title }) => String(title));

const ask = (items: PopDialogItem[], show: (titles: string[]) => Promise<number> | undefined): void => {
  const titles = titlesOf(items);
  once(titles.join(), async () => {
    const index = await show(titles);
    endStep();
    if (index !== undefined) choose(items, index);
  });
};

/** Opens and closes the host's page containers. Pages reach each other only by URL, through here. */
export const NativeNavigator = {
  /** The root tags of the containers that another one covers. The host may report that before they have rendered. */
  covered: new Set<number>(),

  /** Called once, at start-up. */
  connect(): void {
    J6PubSub.subscribe(NativeNavigator, J6PubSubEvents.PAGE_LIFECYCLE, (event) => {
      if (event?.state === 'active') {
        NativeNavigator.covered.delete(event.rootTag);
        endStep();
      } else if (event) NativeNavigator.covered.add(event.rootTag);
    });
  },

  /** Requests a light status bar for the pages that begin with an image. */
  hackingOptions: (url: string, options: NavigatorOptions = {}): NavigatorOptions =>
    LIGHT_STATUS_BAR.test(url) ? { preferredStatusBarStyle: 1, ...options } : options,
  shouldHandleHostname: (hostname?: string | null): boolean => !hostname || handledHostnames.includes(hostname),

  /** Opens a URL as a page when it is one of ours and has a route; otherwise the host decides. */
  openURL(url: string | null | undefined, props: LaunchProps = {}): void {
    if (!url) return;
    if (isOwnUrl(url, handledHostnames) && getMatchedRouters(url).length > 0)
      NativeNavigator.safePresentURL(url, props);
    else once(url, () => host().openURL(url, props));
  },
  showURL: (url: string, props: LaunchProps = {}, options: NavigatorOptions = {}): void =>
    open('showURL', url, props, options),
  pushURL: (url: string, props: LaunchProps = {}, options: NavigatorOptions = {}): void =>
    open('pushURL', url, props, options),
  presentURL: (url: string, props: LaunchProps = {}, options: NavigatorOptions = {}): void =>
    open('presentURL', url, props, options),
  safePresentURL: (url: string, props: LaunchProps = {}, options: NavigatorOptions = {}): void =>
    open(Platform.OS === 'android' ? 'showURL' : 'presentURL', url, props, options),

  pop: close('pop'),
  dismiss: close('dismiss'),
  /** Closes the current container however it was opened. */
  popOrDismiss: close('popOrDismiss'),

  /** An action sheet; on Android, with an anchor, a menu at that view. */
  popDialog(items: PopDialogItem[], anchor?: unknown): void {
    if (Platform.OS === 'android' && anchor) {
      const titles = titlesOf(items);
      const actions = items.map(({ action }) => (text: string) => {
        endStep();
        action?.(text);
      });
      once(titles.join(), () => PopupMenuAndroid.popup(anchor, titles, actions));
    } else {
      ask(items, (titles) => host().popDialog?.(titles));
    }
  },
  popDialogWithTitle(title: string, items: PopDialogItem[], tintColor?: ColorValue): void {
    const color = processColor(tintColor) ?? (Platform.OS === 'android' ? -1 : undefined);
    ask(items, (titles) => host().popDialogWithTitle?.(title, titles, color as number | undefined));
  },
};
