import type { EventParams } from '#logging/EventParams.ts';
import type { AppInfoModule, HostModules, LaunchProps } from '#native-modules/host.ts';
import { type Account, type AccountName, accounts } from './accounts.ts';
import { betaBundles } from './betaBundles.ts';
import { copyAcross } from './copyAcross.ts';
import { cropImage } from './cropImage.ts';
import { sampleChats } from './sampleChats.ts';
import { getPhotos, videoPicker } from './sampleMedia.ts';

export type PhoneSystem = 'ios' | 'android';
export type AppCodeName = 'osma' | 'tarvo' | 'brinet' | 'pelk';

export interface HostSettings {
  phone: PhoneSystem;
  app: AppCodeName;
  account: AccountName;
  appearance: 'light' | 'dark';
  build: 'development' | 'production';
}

export const defaultSettings: HostSettings = {
  phone: 'ios',
  app: 'osma',
  account: 'member',
  appearance: 'light',
  build: 'development',
};

/** One native page container. */
export interface PageContainer {
  rootTag: number;
  url: string;
  /** The root component's launch props, in the form in which this platform passes them. */
  launchProps: LaunchProps;
  /** Presented containers begin a navigation stack of their own. */
  kind: 'root' | 'pushed' | 'presented';
  /** How far below the top of the screen the container begins. iOS shows a presented stack as a sheet. */
  top: number;
}

interface LoggedEvent {
  name: string;
  params: EventParams;
}

/** A sheet or an alert that the host shows over the pages. */
export interface HostPrompt {
  kind: 'sheet' | 'alert';
  title?: string;
  message?: string;
  /** A date that the user may change, as "2026-12-26". */
  date?: { value: string; min?: string; max?: string };
  buttons: { title: string; style?: 'cancel' | 'destructive' | 'default'; press(): void }[];
  /** Called when the user closes the prompt without a choice. A prompt that lacks it needs a button press. */
  cancel?(): void;
}

const ROOT_TAG_STEP = 10;

const SAMPLE_PHOTO = {
  uri: `data:image/svg+xml;base64,${btoa(
    '<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="900" viewBox="0 0 4 3"><path fill="#cfe3f5" d="M0 0h4v3H0z"/><path fill="#7fae86" d="M0 3l1.3-1.4L2.2 3l.7-.8L4 3z"/><circle fill="#f6c65b" cx="3.1" cy=".8" r=".4"/></svg>',
  )}`,
  width: 1200,
  height: 900,
};

const APP_IDS: Record<HostSettings['build'], Record<AppCodeName, Record<PhoneSystem, string>>> = {
  development: {
    osma: { ios: 'com.kemrose.nivodev', android: 'com.nivo.android.osma.dev' },
    tarvo: { ios: 'com.nivolux.tarvodev', android: 'com.nivo.android.tarvo.dev' },
    brinet: { ios: 'com.kemrose.brinetdev', android: 'com.nivo.android.brinet.dev' },
    pelk: { ios: 'com.nivolux.pelkdev', android: 'com.nivo.android.pelk.dev' },
  },
  production: {
    osma: { ios: 'com.kemrose.osma', android: 'com.nivo.android' },
    tarvo: { ios: 'com.nivolux.tarvo', android: 'com.nivo.android.ilo' },
    brinet: { ios: 'com.kemrose.brinet', android: 'com.nivo.android.cavelin' },
    pelk: { ios: 'com.nivolux.pelk', android: 'com.nivo.android.tollan' },
  },
};

/**
 * The stand-in for the native app: containers, the user, the modules that pages call. The browser page, the tests
 * and the phone run all use it; they only differ in how a device event reaches the script.
 */
export class StandInHost {
  containers: PageContainer[] = [];
  prompts: HostPrompt[] = [];
  /** The analytics events, oldest first. */
  events: LoggedEvent[] = [];
  /** URLs that the host opened itself: its own screens, the web, other apps. */
  opened: string[] = [];
  /** Short messages of the host: status bar on iOS, toasts on Android. */
  messages: string[] = [];
  clipboard = '';
  /** The latest notice on the screen: a message, or the name of what opened outside the pages. */
  notice = { count: 0, text: '' };
  /** Events that pages published, for the host among others. */
  published: { name: string; data: unknown }[] = [];
  /** Results of permission requests; one that is not listed is granted. */
  permissions: Record<string, string> = {};
  /** Native views that this host has registered. */
  nativeViews = [
    'QXRNStatusBar',
    'RCTVideo',
    'RNDFPNativeAdRequest',
    'RNDFPBannerView',
    'RNDFPBannerContainerView',
    'RNGADUnifiedNativeAdView',
    'RNGADMediaView',
    'RNNativoAdView',
  ];
  /** How far below the top of the screen iOS shows a presented stack. */
  sheetTop = 54;
  preferences: Record<string, string> = {};
  unreadMessages = 2;
  unreadNotifications = 3;
  chats = sampleChats();
  /** The ids of the running subscriptions to chat relations, on Android. */
  readonly chatSubscriptions = new Set<unknown>();
  readonly modules: HostModules;

  private readonly watchers = new Set<() => void>();
  private lastRootTag = 1;
  private lastChatSubscription = 0;

  constructor(
    readonly settings: HostSettings,
    private readonly emitDeviceEvent: (name: string, data: unknown) => void,
  ) {
    this.modules = {
      AppInfo: this.appInfo(),
      ForumBridge: {
        baseURL: 'https://osma.nivo.example',
        chatVersion: 2,
        videoVersion: 0,
        createGroup: () => this.openOutside('The host creates a group'),
        openChat: () => this.openOutside('The chat'),
        chatWithUser: () => this.openOutside('A chat with this user'),
        getUnreadMessagesCount: async () => this.unreadMessages,
        getChatV2Relations: async () => this.chats.map(({ relation }) => relation),
        getChatV2Users: async () => this.chats.map(({ user }) => user),
        subscribeChatRelationChange: async () => this.subscribeToChats(),
        unsubscribeChatRelationChange: (id) => void this.chatSubscriptions.delete(id),
        showSignup: () => this.openOutside('Sign up'),
        shareTo: (channel, imageUrl, _text, linkUrl) =>
          this.openOutside(`${channel === 'more' ? 'Share' : `Share to ${channel}`}: ${linkUrl || imageUrl}`),
        saveImage: () => {},
      },
      NativeNavigator: {
        openURL: (url) => this.openOutside(url),
        showURL: (url, props) => this.open(url, props, 'pushed'),
        pushURL: (url, props) => this.open(url, props, 'pushed'),
        presentURL: (url, props) => this.open(url, props, 'presented'),
        pop: () => this.close('pushed'),
        // Android pushes the pages that iOS presents, and dismisses whichever is on top.
        dismiss: () => this.close(settings.phone === 'ios' ? 'presented' : undefined),
        popOrDismiss: () => this.close(),
        popDialog: (titles) => this.choose(titles),
        popDialogWithTitle: (title, titles) => this.choose(titles, title),
      },
      DeveloperTools: { showDevMenu: () => this.openOutside('The developer menu') },
      PubSubEmitter: {
        publishEvent: (name, sent) => {
          const data = copyAcross(sent);
          this.published.push({ name, data });
          // iOS sends every event back to the script. On Android the script has already called its own subscribers.
          if (settings.phone === 'ios') setTimeout(() => this.publish(name, data), 0);
        },
        subscribeEvent: () => {},
        unsubscribeEvent: () => {},
        addListener: () => {},
        removeListeners: () => {},
      },
      ImageCropper: { cropImage },
      PopupMenuAndroid: {
        showPopupMenu: (_handle, titles, _onError, onSelect) => {
          this.choose(titles).then((index) => onSelect(index < 0 ? undefined : index));
        },
      },
      PhotoLibrary: {
        requestPermission: async () => (this.permissions.photos ?? 'granted') as 'granted',
        pickImage: async () => SAMPLE_PHOTO,
        getPhotos,
      },
      QXRNVideoPicker: videoPicker(),
      StatusBarNotification: {
        showMessage: (text) => this.message(text),
        showSuccessMessage: (text) => this.message(text),
        showErrorMessage: (text) => this.message(text),
        showWarningMessage: (text) => this.message(text),
      },
      NativePreferences: {
        setName: () => {},
        getItem: async (key) => this.preferences[key] ?? null,
        setItem: async (key, value) => {
          this.preferences[key] = value;
        },
      },
    };
  }

  get account(): Account {
    return accounts[this.settings.account];
  }

  /** Sends a host event to the pages. */
  publish(name: string, data?: unknown): void {
    this.emitDeviceEvent('newEvent', copyAcross({ name, data }));
  }

  /** Signs another user in, as the host does between two syncs. */
  signIn(account: AccountName): void {
    this.settings.account = account;
    this.publish('event_sync_finished');
    this.changed();
  }

  setAppearance(colorScheme: HostSettings['appearance']): void {
    this.settings.appearance = colorScheme;
    this.emitDeviceEvent('appearanceChanged', { colorScheme });
    this.changed();
  }

  open(url: string, props: LaunchProps = {}, kind: PageContainer['kind'] = 'root'): PageContainer {
    this.lastRootTag += ROOT_TAG_STEP;
    const all = {
      ...copyAcross(props),
      url,
      _isRootViewController: kind !== 'pushed',
      _isPresented: kind === 'presented',
    };
    const container: PageContainer = {
      rootTag: this.lastRootTag,
      url,
      launchProps: this.settings.phone === 'android' ? { initialProps: all } : all,
      kind,
      top: kind === 'presented' && this.settings.phone === 'ios' ? this.sheetTop : (this.containers.at(-1)?.top ?? 0),
    };
    this.containers = [...this.containers, container];
    this.lifecycle();
    this.changed();
    return container;
  }

  /** Closes the top container, but only if it is of `kind` when that is given. Dismissing closes a whole stack. */
  close(kind?: 'pushed' | 'presented'): void {
    const top = this.containers.at(-1);
    if (!top) return;
    if (top.kind === 'root') {
      this.tell('This is the first page: it stays open');
      return;
    }
    if (kind === 'presented') {
      const at = this.containers.findLastIndex((container) => container.kind === 'presented');
      if (at >= 0) this.containers = this.containers.slice(0, at);
    } else if (!kind || top.kind === kind) {
      this.containers = this.containers.slice(0, -1);
    }
    this.lifecycle();
    this.changed();
  }

  closeAll(): void {
    this.containers = [];
    this.changed();
  }

  ask(prompt: HostPrompt): void {
    this.prompts = [...this.prompts, prompt];
    this.changed();
  }

  /** Presses a button of the prompt on top, or closes the prompt when none is given. */
  answer(button?: HostPrompt['buttons'][number]): void {
    const prompt = this.prompts.at(-1);
    if (!prompt || (!button && !prompt.cancel)) return;
    this.prompts = this.prompts.slice(0, -1);
    this.changed();
    if (button) button.press();
    else prompt.cancel?.();
  }

  message(text: string): void {
    this.messages = [...this.messages, text];
    this.tell(text);
  }

  openOutside(url: string): void {
    this.opened = [...this.opened, url];
    this.tell(`Opens outside: ${url}`);
  }

  private tell(text: string): void {
    this.notice = { count: this.notice.count + 1, text };
    this.changed();
  }

  /** Calls the watcher after every change of what the host shows or has recorded. */
  watch(watcher: () => void): () => void {
    this.watchers.add(watcher);
    return () => this.watchers.delete(watcher);
  }

  private changed(): void {
    for (const watcher of this.watchers) watcher();
  }

  private lifecycle(): void {
    const top = this.containers.at(-1);
    for (const { rootTag } of this.containers) {
      this.publish('rn_page_lifecycle', { rootTag, state: rootTag === top?.rootTag ? 'active' : 'inactive' });
    }
  }

  /** Android delivers the existing relations as events, before the subscription's id. */
  private subscribeToChats(): number {
    for (const { user, relation } of this.chats) {
      this.publish('event_chat_v2_relation_received_new_event', { user, added: relation });
    }
    this.lastChatSubscription += 1;
    this.chatSubscriptions.add(this.lastChatSubscription);
    return this.lastChatSubscription;
  }

  private choose(titles: string[], title?: string): Promise<number> {
    return new Promise((resolve) => {
      const buttons = titles.map((text, index) => ({ title: text, press: () => resolve(index) }));
      this.ask({ kind: 'sheet', title, buttons, cancel: () => resolve(-1) });
    });
  }

  private appInfo(): AppInfoModule {
    const { phone, app, build } = this.settings;
    const appId = APP_IDS[build][app][phone];
    return {
      ...betaBundles(this),
      bundleId: phone === 'android' ? app : appId,
      packageName: phone === 'android' ? appId : undefined,
      appVersion: '7.9.0',
      buildNumber: '790',
      deviceModel: phone === 'android' ? 'Stand-in Android' : 'Stand-in iPhone',
      deviceId: 'stand-in-device',
      language: 'en',
      locale: 'en_US',
      timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
      getCurrentUser: async () => ({ ...this.account.user }),
      getUserToken: async () => this.account.token,
      getSessionId: async () => 'stand-in-session',
      log: (name, params) => {
        this.events = [...this.events, { name, params: { ...params } }];
        this.changed();
      },
      getUnreadNotificationsCount: async () => this.unreadNotifications,
      openNotifications: () => this.openOutside('Notifications'),
      openNotificationSettingsPage: () => this.openOutside('Notification settings'),
      setIdleTimerDisabled: () => {},
      tick: () => {},
      requestReview: () => this.message('The host asks for a review'),
      showSidebar: () => this.openOutside('The sidebar'),
    };
  }
}
