/*
 * Loads and changes the signed-in user's notifications and her notification settings. A read
 * builds its query with withUser, awaits get and hands back one part of the response. A write goes
 * out through postAsUser, and its pending request is passed to change together with an effect that
 * gives the altered record. unlessRefused looks at the response after change has settled, and data
 * is read last.
 */
import { AppInfo } from '#native-modules/AppInfo.ts';
import type { UrlParams } from '#utils/url.ts';
import { change, effectOn } from './changes.ts';
import { get, post, unlessRefused } from './client.ts';
import type { AdConfig, Id, WireFlag } from './records.ts';
import { fillPath } from './urls.ts';

export interface NotificationRecord {
  id: Id;
  title?: string;
  /** Pairs of "**" enclose highlighted text. */
  text?: string;
  /** Seconds since 1970. */
  time_created: number;
  unread?: WireFlag;
  category_type?: number;
  category_name?: string;
  category_color?: string;
  category_icon?: string;
  thumbnail?: string;
  url?: string;
  android_link?: string;
  action_context?: {
    android_links?: { url: string; text?: string }[];
    ios_link?: string;
    url?: string;
    button_text?: string;
  };
}

/** A group of the inbox's settings. */
export interface NotificationSetting {
  title?: string;
  icon?: string;
  subitems?: NotificationSettingItem[];
}

export interface NotificationSettingItem {
  id: Id;
  title?: string;
  description?: string;
  enabled?: WireFlag;
}

const notifications = '/forum/user/notifications';

const onNotification = effectOn<NotificationRecord>('unread');
const onSetting = effectOn<NotificationSettingItem>('enabled');

/** Every inbox request carries the signed-in user's id. */
const withUser = async (params: UrlParams = {}) => ({ user_id: (await AppInfo.getCurrentUser()).id, ...params });

/** Loads the newest page or, given the time of the last notification shown, the page after it. */
export const getNotifications = async (endNtfTs: number) =>
  (
    await get<{ data: { notifications?: NotificationRecord[]; ad_config?: AdConfig } }>(
      notifications,
      await withUser({ end_ntf_ts: endNtfTs }),
    )
  ).data;
/**
 * The path is appended to the notifications path, so it must start with a slash: "/4/read" posts
 * to /forum/user/notifications/4/read with the user's id in the body.
 */
const postAsUser = async (path: string, params?: UrlParams) =>
  post<{ data?: unknown }>(notifications + path, await withUser(params));
/**
 * The effect returns a copy with unread set to 0 and leaves the other fields as they were.
 */
export const setNotificationRead = async (ntfId: Id) =>
  unlessRefused(
    await change(
      postAsUser(fillPath`/${ntfId}/read`),
      onNotification(ntfId, (entry) => ({ ...entry, unread: 0 })),
    ),
  ).data;
export const getNotificationUnreadCount = async () =>
  (await get<{ data?: unknown }>(`${notifications}/unread_count`, await withUser())).data;
/**
 * An undefined response gives undefined settings here, whereas the unread count expects a response
 * object.
 */
export const getNotificationCustomize = async () =>
  (await get<{ settings?: NotificationSetting[] } | undefined>(`${notifications}/customize`, await withUser()))
    ?.settings;
export const updateNotificationCustomize = async (itemId: Id, enable: WireFlag) =>
  unlessRefused(
    await change(
      postAsUser(fillPath`/customize/${itemId}`, { enable }),
      onSetting(itemId, (item) => ({ ...item, enabled: enable })),
    ),
  ).data;
