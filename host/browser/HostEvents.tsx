/*
 * Lets the user send the phone the events that a host would send, one button per entry of a table
 * from event name to data. A click passes both to the host's publish, and nothing is kept here. To
 * add an event, add an entry.
 */
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { ChatRelationStatus } from '#utils/recordValues.ts';
import type { StandInHost } from '../modules/StandInHost.ts';

/**
 * The times are taken once, when the module loads, so repeated clicks send the same change. The
 * user and the moved relation carry the same id, under keys that are spelled differently.
 */
const CHAT_CHANGE = {
  user: { firebaseId: 'u102', firstName: 'Ines' },
  moved: {
    firebaseID: 'u102',
    status: ChatRelationStatus.NORMAL,
    timeModified: Date.now(),
    unread: 1,
    lastMessage: { textPreview: 'Hello!', timeCreated: Date.now() },
  },
};

/** Events that the host sends, with data where pages read some. */
const HOST_EVENTS: Record<string, unknown> = {
  [J6PubSubEvents.SYNC_FINISHED]: undefined,
  event_notification_updated: undefined,
  event_chat_requests_pulled: undefined,
  event_following_status_updated: undefined,
  [J6PubSubEvents.CHAT_MENU_UPDATED]: true,
  [J6PubSubEvents.BR_ITEM_ADDED]: undefined,
  [J6PubSubEvents.TOPICDETAIL_REFRESH_SELF]: undefined,
  event_click_topic_detail_share: undefined,
  event_double_tap_community_tab: undefined,
  event_double_tap_recommend_tab: undefined,
  event_double_tap_registry_tab: undefined,
  event_show_my_registry: undefined,
  [J6PubSubEvents.EVENT_RETAP_HOME_TAB]: { tab_name: 'community' },
  [J6PubSubEvents.EVENT_SWITCH_HOME_TAB]: { tab_name: 'registry' },
  [J6PubSubEvents.BABY_NAME_CHANGED]: { baby_name: 'Robin' },
  [J6PubSubEvents.ANDROID_GROUP_CREATED]: undefined,
  [J6PubSubEvents.EVENT_CHAT_V2_MESSAGE_RECEIVED_NEW_EVENT]: undefined,
  // Android reads the change at the top level, iOS under `relationEvent`.
  [J6PubSubEvents.EVENT_CHAT_V2_RELATION_RECEIVED_NEW_EVENT]: { ...CHAT_CHANGE, relationEvent: CHAT_CHANGE },
  QXRNNotificationBundleDownloadProgress: { percent: 40 },
  QXRNNotificationBundleDidUpdate: undefined,
  QXRNNotificationBundleFailedUpdate: 'The bundle is damaged',
};

/** A button for each event of the host. */
export function HostEvents({ host }: { host?: StandInHost }) {
  // An entry whose data is undefined still gets its button, since Object.entries lists it too.
  // While the phone loads there is no host, and a click does nothing.
  return (
    <details>
      <summary>Events of the host</summary>
      {Object.entries(HOST_EVENTS).map(([name, data]) => (
        <button type="button" key={name} onClick={() => host?.publish(name, data)}>
          {name}
        </button>
      ))}
    </details>
  );
}
