import { Platform } from 'react-native';
import type { NotificationRecord } from '#api/inbox.ts';

/** The URL that a notification opens on this platform. An empty link opens nothing; only a missing one falls back. */
export function targetOf({ action_context: context, android_link, url }: NotificationRecord): string | undefined {
  return Platform.OS === 'android'
    ? (context?.android_links?.[0]?.url ?? context?.url ?? android_link)
    : (context?.ios_link ?? context?.url ?? url);
}
