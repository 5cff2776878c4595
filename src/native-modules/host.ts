import { NativeModules } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import type { EventParams } from '#logging/EventParams.ts';

/** For the developer pages. Android's location permission goes through the platform. */
interface DeveloperToolsModule {
  showDevMenu?(): void;
  checkLocationPermission?(): Promise<unknown>;
  requestLocationPermission?(): Promise<unknown>;
}

/**
 * The host app's native modules. An optional member may be missing on older hosts; the wrappers check before each call.
 * React Native reads a module's constants once, so the host cannot change them while the script runs.
 */
export interface HostModules {
  AppInfo: AppInfoModule;
  ForumBridge: ForumBridgeModule;
  NativeNavigator: NativeNavigatorModule;
  PubSubEmitter: PubSubEmitterModule;
  PopupMenuAndroid?: PopupMenuAndroidModule;
  QXRNImagePicker?: QXRNImagePickerModule;
  QXRNVideoPicker?: QXRNVideoPickerModule;
  ImageCropper: ImageCropperModule;
  PhotoLibrary?: PhotoLibraryModule;
  StatusBarNotification?: StatusBarNotificationModule;
  NativePreferences?: NativePreferencesModule;
  DeveloperTools?: DeveloperToolsModule;
}

export function hostModule<Name extends keyof HostModules>(name: Name): HostModules[Name] {
  return NativeModules[name];
}

export interface AppInfoModule {
  /** iOS: the bundle id. Android: the code name of the app. */
  bundleId: string;
  packageName?: string;
  appVersion: string;
  buildNumber: string;
  deviceModel: string;
  deviceId: string;
  language: string;
  locale: string;
  timeZone: string;
  appsFlyerUid?: string;
  getCurrentUser(): Promise<UserRecord | null>;
  getUserToken(): Promise<string>;
  getSessionId(): Promise<string>;
  log(eventName: string, params: EventParams): void;
  setSoftInputMode?(options: { softInputMode: number }): void;
  setIdleTimerDisabled?(disabled: boolean): void;
  getUnreadNotificationsCount?(): Promise<number>;
  openNotifications?(): void;
  openNotificationSettingsPage?(): void;
  tick?(): void;
  getImageSize?(url: string): Promise<{ width: number; height: number }>;
  getAvailableBundles?(): Promise<{ commit_hash: string }[]>;
  downloadBundleFromUrl?(url: string, md5: string): void;
  applyBetaBundleByCommitHash?(commitHash: string): void;
  setDevServerHost?(host: string): void;
  getDevServerHost?(): Promise<string>;
  showSidebar?(pageSource: string): void;

  // No page calls these yet.
  getIdleTimerDisabled?(): Promise<boolean>;
  getNativeStorageObject?(key: string): Promise<unknown>;
  createEventInCalendar?(event: CalendarEvent): void;
  requestReview?(): void;
  getIsSidebarPresented?(): Promise<boolean>;
  hideSidebar?(value?: unknown): void;
  toggleSidebar?(value?: unknown): void;
}

interface CalendarEvent {
  title: string;
  description: string;
  location: string;
  /** Seconds since 1970. */
  startTime: number;
  endTime: number;
  allDay: boolean;
  rrule: string;
  rdate: string;
  availability: number;
}

/** The user's chat with one other user. */
export interface ChatRelation {
  /** The other user's `firebaseId`. */
  firebaseID: string;
  /** The other user's `rawUID`. */
  uid?: string;
  /** A `ChatRelationStatus`. */
  status?: number;
  unread?: number;
  hidden?: boolean;
  /** `timeCreated` is in milliseconds since 1970. */
  lastMessage?: { textPreview?: string; body?: string; timeCreated?: number };
  timeModified?: number;
}

export interface ChatUser {
  /** "u" and the user's id. */
  firebaseId: string;
  rawUID?: string;
  firstName?: string;
  profileImage?: string;
}

export type ChatRelationEvent = { user?: ChatUser } & Partial<
  Record<'added' | 'changed' | 'moved' | 'removed', ChatRelation>
>;

export interface ForumBridgeModule {
  baseURL: string;
  chatVersion?: number | string;
  videoVersion?: number | string;
  createGroup(): void;
  openChat(): void;
  /** iOS takes the user's id, Android the whole record. */
  chatWithUser(user: UserRecord | UserRecord['id']): void;
  getUnreadMessagesCount(): Promise<number>;
  share?(dialogTitle: string, text: string, message: string): unknown;
  showSignup?(): void;
  shareTo?(channel: string, imageUrl: string, text: string, linkUrl: string): void;
  saveImage?(imageUrl: string): void;
  subscribeChatRelationChange?(): unknown;
  unsubscribeChatRelationChange?(id: unknown): void;
  getChatV2Relations?(): Promise<ChatRelation[]>;
  getChatV2Users?(): Promise<ChatUser[]>;

  // No page calls these yet.
  loadVideoContests?(): Promise<unknown[]>;
  showContest?(contest: unknown): void;
  addContestVideo?(): void;
  openVideoWithTag?(tag: string, contest: unknown, pageSource: string): void;
  startShare?(a: unknown, b: unknown, c: unknown): void;
  canShareTo?(channel: string, imageUrl: string, text: string, linkUrl: string): boolean;
  sendMail?(a: unknown, b: unknown): void;
  clearSubscribeChatRelationChange?(): void;
  getChatV2MessagesForRoomId?(roomId: string): Promise<unknown[]>;
  chatV2SafeTriggerWatchRoomMessageForRoomId?(roomId: string): void;
  chatV2StopWatchRoomMessageForRoomId?(roomId: string): void;
}

/** The props passed to another container: plain data, with functions as callback URLs. */
export type LaunchProps = Record<string, unknown>;
export type NavigatorOptions = { preferredStatusBarStyle?: number } & Record<string, unknown>;

interface NativeNavigatorModule {
  openURL(url: string, props: LaunchProps): void;
  showURL(url: string, props: LaunchProps, options: NavigatorOptions): void;
  pushURL(url: string, props: LaunchProps, options: NavigatorOptions): void;
  presentURL(url: string, props: LaunchProps, options: NavigatorOptions): void;
  pop(): void;
  dismiss(): void;
  popOrDismiss(): void;
  /** Resolves with the index of the chosen title, or another number when the user cancelled. */
  popDialog?(titles: string[]): Promise<number>;
  popDialogWithTitle?(title: string, titles: string[], tintColor: number | null | undefined): Promise<number>;
}

/** Android only: the platform's popup menu, anchored at the view of a handle. */
interface PopupMenuAndroidModule {
  showPopupMenu(
    viewHandle: number,
    titles: string[],
    onError: () => void,
    /** Called without an index when the menu is dismissed. */
    onSelect: (index?: number) => void,
  ): void;
}

interface PubSubEmitterModule {
  publishEvent(name: string, data: unknown): void;
  /** iOS only: asks the host to forward the events of this name. */
  subscribeEvent?(name: string): void;
  unsubscribeEvent?(name: string): void;
  addListener(eventType: string): void;
  removeListeners(count: number): void;
}

export interface QXRNImagePickerModule {
  pickImage(onPicked: (uri: string, height: number, width: number) => void, onCancel: () => void): void;
}

export interface CameraRollPhoto extends ImageSize {
  uri: string;
}

interface CameraRollRequest {
  first: number;
  /** The `end_cursor` of the previous page. */
  after?: string;
  assetType: string;
  /** iOS only. */
  groupTypes?: string;
}

export interface CameraRollPage {
  edges: { node: { image: CameraRollPhoto } }[];
  page_info: { has_next_page: boolean; end_cursor?: string };
}

/** The system's photo library. The permission and the picker are those of iOS. */
export interface PhotoLibraryModule {
  requestPermission?(): Promise<'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable'>;
  /** Resolves with null when the user cancels. */
  pickImage?(): Promise<({ uri: string } & ImageSize) | null>;
  getPhotos?(request: CameraRollRequest): Promise<CameraRollPage>;
}

export interface VideoTag {
  /** The text, which also identifies the tag. */
  tag: string;
  topics_cnt?: number;
}

export interface QXRNVideoPickerModule {
  openSelectDialog(
    options: object,
    onPicked: (videoUrl: string, coverImageUrl: string) => void,
    onError: (error: unknown) => void,
  ): void;
  selectVideoAndTags?(
    options: object,
    onDone: (video: { videoUrl: string; coverImageUrl: string; tags: VideoTag[] }) => void,
    onError: (error: unknown) => void,
  ): void;
  selectTags?(
    options: { selectedTags?: VideoTag[] },
    onDone: (result: { tags: VideoTag[] }) => void,
    onError: (error: unknown) => void,
  ): void;
}

export interface StatusBarNotificationModule {
  showMessage(text: string, duration: number): void;
  showSuccessMessage(text: string, duration: number): void;
  showErrorMessage(text: string, duration: number): void;
  showWarningMessage(text: string, duration: number): void;
}

export interface ImageSize {
  width: number;
  height: number;
}

export interface CropRequest {
  /** The part of the source to take, in its pixels. */
  offset: { x: number; y: number };
  size: ImageSize;
  /** The size of the copy, in pixels. */
  displaySize: ImageSize;
  /** Fills the display size, keeps the aspect ratio and cuts off what overflows. */
  resizeMode: 'cover';
}

export interface ImageCropperModule {
  /** Writes the copy to a new local file and gives its URI. */
  cropImage(uri: string, request: CropRequest): Promise<string>;
}

/** The platform's preferences: short strings by key. */
interface NativePreferencesModule {
  /** Android only: selects the store of this name. */
  setName?(name: string): void;
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<unknown>;
}
