/*
 * Holds the names under which events travel on the bus and, at the type level, the data that goes
 * with them. `J6PubSubEvents` maps the keys used in code to the strings that cross to the host,
 * and `PayloadsByKey` describes payloads under those same keys. `EventData` joins the two by going
 * from a string back to the payload of its key. `publish`, `subscribe` and `useBusEvent` take
 * their data types from it, so an entry here is checked at both ends. Apart from the name table
 * nothing here exists at run time, so the shape of what the host really sends is not verified.
 */
import type { Id, ReplyRecord, TopicRecord, UserRecord } from '#api/records.ts';
import type { PageContextValue } from '#app/contexts.ts';
import type { ChatRelationEvent } from './host.ts';

/** Event names that this system and the host share. The host sees the names, the code uses the keys. */
export const J6PubSubEvents = {
  LAUNCH_APP: 'LAUNCH_APP',
  PAGE_LIFECYCLE: 'rn_page_lifecycle',
  TOPIC_INFO_UPDATED: 'TOPIC_INFO_UPDATED',
  REPLY_INFO_UPDATED: 'REPLY_INFO_UPDATED',
  GROUP_INFO_UPDATED: 'GROUP_INFO_UPDATED',
  GROUP_DISMISSED: 'GROUP_DISMISSED',
  SUBREPLY_ADDED: 'SUBREPLY_ADDED',
  MY_GROUPS_UPDATED: 'MY_GROUPS_UPDATED',
  TOPIC_CONTENT_UPDATED: 'event_forum_topic_updated',
  TOPIC_ADDED: 'event_forum_add_topic_success',
  USER_PROFILE_UPDATED: 'event_user_profile_updated',
  SYNC_FINISHED: 'event_sync_finished',
  CHAT_MENU_UPDATED: 'event_chat_menu_updated',
  NEW_TOPICS_AVAILABLE: 'event_new_topics_available',
  TOPICS_REFRESHED: 'event_topics_refreshed',
  SHOW_COMMUNITY_RED_DOT: 'event_show_community_red_dot',
  ONBOARDING_INTERESTS_DONE: 'event_onboarding_interests_done',
  PRODRECOMM_ONBOARDING_INTERESTS_DONE: 'event_prodrecomm_onboarding_interests_done',
  REPLY_ADDED: 'event_forum_reply_added',
  USER_VOTE_POLL: 'event_user_vote_poll',
  USER_VOTE_PRODUCT_POLL: 'event_user_vote_product_poll',
  COMMUNITY_USER_UPVOTE: 'event_community_user_upvote',
  BABY_REGISTRY_TO_CREATE: 'baby_registry_to_create',
  ANDROID_GROUP_CREATED: 'android_event_group_created',
  IMAGE_PICKER_DID_PICK_IMAGE: 'IMAGE_PICKER_DID_PICK_IMAGE',
  GIF_PICKER_DID_PICK_GIF: 'GIF_PICKER_DID_PICK_GIF',
  TOPIC_CREATED: 'TOPIC_CREATED',
  TOPIC_UPDATED: 'TOPIC_UPDATED',
  TOPIC_DELETED: 'TOPIC_DELETED',
  REPLY_CREATED: 'REPLY_CREATED',
  REPLY_DELETED: 'REPLY_DELETED',
  REGISTRY_REPLY_CREATED: 'REGISTRY_REPLY_CREATED',
  GIFT_EXCHANGE_REPLY_CREATED: 'GIFT_EXCHANGE_REPLY_CREATED',
  RECOMMENDATION_CREATED: 'RECOMMENDATION_CREATED',
  TR_EVENT_ADD_GEM_TO_HOME: 'TR_EVENT_ADD_GEM_TO_HOME',
  GOTO_FOLLOWING_TAB: 'GOTO_FOLLOWING_TAB',
  VIDEO_DID_START_PLAY: 'VIDEO_DID_START_PLAY',
  VIDEO_DID_END_PLAY: 'VIDEO_DID_END_PLAY',
  BATCH_IMPORTED_IG_POSTS: 'BATCH_IMPORTED_IG_POSTS',
  BR_ITEM_ADDED: 'BR_ITEM_ADDED',
  BR_CHANGED_GENERAL: 'BR_CHANGED_GENERAL',
  SHOW_BR_PROMO_DIALOG: 'SHOW_BR_PROMO_DIALOG',
  PRODUCT_AFF_LINK_VISITED: 'PRODUCT_AFF_LINK_VISITED',
  BR_ITEM_ADDED_IN_RN: 'BR_ITEM_ADDED_IN_RN',
  BR_UNREAD_BADGE_CHANGED: 'BR_UNREAD_BADGE_CHANGED',
  BROWSE_GOODS: 'BROWSE_GOODS',
  TPBR_START_INTERVIEW: 'tpbr_start_interview',
  TOPICDETAIL_REFRESH_SELF: 'TOPICDETAIL_REFRESH_SELF',
  DISMISS_TOOLTIP: 'dismiss_tooltip',
  SHOW_TOOLTIP: 'show_tooltip',
  POPUP_MODAL: 'dismiss_modal',
  SHOW_MODAL: 'show_modal',
  PUSH_PAGE: 'push_page',
  POP_PAGE: 'pop_page',
  CHANGE_PAGE_TAB: 'change_page_tab',
  AEROFLOW_FORM_SUBMITTED: 'aeroflow_form_submitted',
  SIMILAC_FORM_SUBMITTED: 'similac_form_submitted',
  BABY_NAME_CHANGED: 'baby_name_changed_event',
  EVENT_CHAT_V2_RELATION_RECEIVED_NEW_EVENT: 'event_chat_v2_relation_received_new_event',
  EVENT_CHAT_V2_MESSAGE_RECEIVED_NEW_EVENT: 'event_chat_v2_message_received_new_event',
  NOTIFICATION_ITEMS_READ: 'notification_items_read',
  NOTIFICATION_LIST_REFRESH: 'notification_list_refresh',
  CHAT_REQUESTS_PULLED: 'event_chat_requests_pulled',
  FOLLOWING_STATUS_UPDATED: 'event_following_status_updated',
  NOTIFICATION_UPDATED: 'event_notification_updated',
  CLICK_TOPIC_DETAIL_SHARE: 'event_click_topic_detail_share',
  DOUBLE_TAP_COMMUNITY_TAB: 'event_double_tap_community_tab',
  DOUBLE_TAP_RECOMMEND_TAB: 'event_double_tap_recommend_tab',
  DOUBLE_TAP_REGISTRY_TAB: 'event_double_tap_registry_tab',
  SHOW_MY_REGISTRY: 'event_show_my_registry',
  EVENT_RETAP_HOME_TAB: 'event_retap_home_tab',
  EVENT_SWITCH_HOME_TAB: 'event_switch_home_tab',
  BABY_REGISTRY_ACTIVATED: 'baby_registry_has_been_activated',
  BUNDLE_DID_UPDATE: 'QXRNNotificationBundleDidUpdate',
  BUNDLE_FAILED_UPDATE: 'QXRNNotificationBundleFailedUpdate',
  BUNDLE_DOWNLOAD_PROGRESS: 'QXRNNotificationBundleDownloadProgress',
} as const;

/**
 * `as const` above keeps each value as its literal string. With plain `string` values `EventData`
 * could not tell one event from another.
 */
type Events = typeof J6PubSubEvents;

/** The payloads of the events that have one, grouped by publisher. */
interface PayloadsByKey {
  // Published by the host
  PAGE_LIFECYCLE: { rootTag: number; state: string };
  /**
   * The payload is the bare boolean. `useBusEvent` replaces only null or undefined, so `false`
   * passes its `??`, while absent data becomes `{}`, which is truthy.
   */
  CHAT_MENU_UPDATED: boolean;
  BABY_NAME_CHANGED: { baby_name: string };
  EVENT_RETAP_HOME_TAB: { tab_name: 'community' | 'registry' | 'inbox' };
  EVENT_SWITCH_HOME_TAB: { tab_name: string };
  /**
   * A direct subscriber must expect no data at all; through `useBusEvent` that case arrives as
   * `{}`, with `percent` undefined.
   */
  BUNDLE_DOWNLOAD_PROGRESS: { percent?: number } | undefined;
  /** iOS wraps the event in `relationEvent`. */
  EVENT_CHAT_V2_RELATION_RECEIVED_NEW_EVENT: ChatRelationEvent & { relationEvent?: ChatRelationEvent };
  // Published by pages for other pages
  TOPIC_INFO_UPDATED: { id: Id; update: Partial<TopicRecord> };
  /**
   * `update` carries just the fields that changed. A field set to `undefined` means "clear it" and
   * leaves iOS pages as null, which `withClearedFields` does for a property of exactly this name.
   */
  REPLY_INFO_UPDATED: { id: Id; update: Partial<ReplyRecord> };
  /**
   * The new value sits beside `id`, not inside an `update`, so `withClearedFields` passes this
   * payload on unchanged.
   */
  GROUP_INFO_UPDATED: { id: Id; subscribed: boolean };
  GROUP_DISMISSED: { id: Id };
  SUBREPLY_ADDED: { reply: ReplyRecord };
  /**
   * The record itself is the payload, with no wrapping property.
   */
  USER_PROFILE_UPDATED: UserRecord;
  NEW_TOPICS_AVAILABLE: { groupId?: Id; tabName?: string };
  TOPICS_REFRESHED: { groupId?: Id; tabName?: string };
  USER_VOTE_POLL: { topic: TopicRecord };
  /**
   * Carries an id and the vote, where `USER_VOTE_POLL` carries the whole topic. A subscriber has
   * to match `topicId` against the topic it holds.
   */
  USER_VOTE_PRODUCT_POLL: { topicId: Id; vote_index: number; time_modified: number };
  TOPIC_CREATED: { topic: TopicRecord; channelId?: unknown; page_source?: string };
  /**
   * The bare record, unlike `TOPIC_CREATED` and `REPLY_DELETED`, which wrap theirs. Subscribers
   * read its fields directly, with no `topic` in between.
   */
  TOPIC_DELETED: TopicRecord;
  REPLY_CREATED: { reply: ReplyRecord; channelId?: unknown };
  REPLY_DELETED: { reply: ReplyRecord };
  REGISTRY_REPLY_CREATED: { reply: ReplyRecord };
  GIFT_EXCHANGE_REPLY_CREATED: { topicId?: Id; replyId?: Id };
  RECOMMENDATION_CREATED: {
    pageId: unknown;
    /**
     * A literal type: publishing any other source fails to compile until it is added here.
     */
    page_source: 'add_recommend';
    goods_uuid?: string;
    topicId: Id;
    replyId: Id;
    formType: unknown;
  };
  VIDEO_DID_START_PLAY: { playerID: unknown };
  /**
   * Both fields are optional, so a missing `type` is a third case beside the two listed.
   */
  BR_CHANGED_GENERAL: { br_item?: unknown; type?: 'update' | 'delete' };
  SHOW_BR_PROMO_DIALOG: { reason: 'quick_add' | 'shipping_address_filled' };
  PRODUCT_AFF_LINK_VISITED: { goods_uuid: string };
  /**
   * The id is spelled `goodsUuid` here but `goods_uuid` in the event above. The spelling travels
   * with the data, so publishers and subscribers have to change together.
   */
  BR_ITEM_ADDED_IN_RN: { brItem: unknown; goodsUuid: string };
  BROWSE_GOODS: { guid: string; time_browse: number };
  DISMISS_TOOLTIP: PageContextValue;
  SHOW_TOOLTIP: PageContextValue;
  POPUP_MODAL: PageContextValue;
  SHOW_MODAL: PageContextValue;
  /**
   * `tabName` lies next to the fields of the page context, not in an object of its own.
   */
  CHANGE_PAGE_TAB: PageContextValue & { tabName: string };
  // Published by pages for the host
  LAUNCH_APP: { packageId: string };
  BABY_REGISTRY_TO_CREATE: { channelType: number };
  /**
   * Takes the whole topic, whereas `TOPIC_INFO_UPDATED` tells other pages just the changed fields.
   */
  TOPIC_UPDATED: { topic: TopicRecord };
  VIDEO_DID_END_PLAY: { playerID: unknown };
  PUSH_PAGE: PageContextValue;
  POP_PAGE: PageContextValue;
}

/** What subscribers of an event receive, by the event's name. */
export type EventData<Name extends string> = {
  /**
   * For 'rn_page_lifecycle' just `PAGE_LIFECYCLE` passes this test; the other keys give `never`,
   * which vanishes from the union and leaves `{ rootTag, state }`. For a name without a payload,
   * such as 'event_sync_finished', nothing is left, and the check below turns that into `unknown`.
   * Its brackets are needed because a bare `Data extends never` would distribute over `never` and
   * yield `never` again. A name typed merely as `string` passes for every key and gives the union
   * of all payloads.
   */
  [Key in keyof PayloadsByKey]: Events[Key] extends Name ? PayloadsByKey[Key] : never;
}[keyof PayloadsByKey] extends infer Data
  ? [Data] extends [never]
    ? unknown
    : Data
  : never;
