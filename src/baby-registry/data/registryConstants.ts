/** Codes that the registry service and the pages exchange. */

/** The state of a registry item for one guest. */
export const ItemState = {
  STATE_TO_BUY: 0,
  STATE_TO_CONFIRM: 1,
  STATE_CONFIRM_YES: 2,
  STATE_DONE: 4,
  STATE_NO_NEED: 5,
} as const;
export type ItemStateValue = (typeof ItemState)[keyof typeof ItemState];

/** The owner's confirmation of a purchase. */
export const ConfirmStatus = { STATE_TO_CONFIRM: 0, STATE_CONFIRM_YES: 1, STATE_CONFIRM_NO: 2 } as const;

/** Result codes of the registry service. */
export const RCErrorCode = {
  RC_BR_INVALID_PASSCODE: 9000,
  RC_BR_ACCESS_DENIED: 9001,
  RC_BR_NOT_EXIST: 9002,
  RC_BR_USER_TOKEN_REQUIRED: 9003,
  RC_BR_AUTH_TOKEN_EXPIRED: 9008,
  RC_BR_AUTH_TOKEN_INVALID: 9009,
  RC_BR_AUTH_TOKEN_SCENE_NOT_MATCH: 9010,
  RC_BR_AUTH_TOKEN_SCENE_INVALID: 9011,
  RC_BR_ACCESS_SHIPPING_DENIED: 9012,
  RC_BR_MFA_ENABLED: 1030001,
} as const;

/** Date limits of the partner lead forms: days of a pregnancy, then years. */
export const Pregnancy = { LENGTH: 280, ALLOWED_AGE: 16, DEFAULT_BIRTHDAY: 28 } as const;

/** An item of a known product, or one added as a link. */
export const BR_ITEM_TYPE_GOODS = 0;
export const BR_ITEM_TYPE_LINK = 1;

/** Where a new registry item comes from; a sample's name follows the prefix. */
export const BR_SOURCE_NORMAL = 'normal';
export const BR_SOURCE_TRANSFER = 'transfer';
export const BR_SOURCE_CREATE = 'create';
export const BR_SOURCE_QUICK_ADD = 'quick_add';
export const BR_SOURCE_SAMPLE_PREFIX = 'sample_';

/** The `question_id` of each registry setting and preference. */
export const PrefQuestionId = {
  ID_EMAIL_VERIFIED: 'email_verified',
  ID_APPEARANCE_VERIFIED: 'appearance_verified',
  ID_BR_ALIAS: 'br_alias',
  ID_BR_TITLE: 'br_title',
  ID_SHOW_SHIPPING_INFO: 'show_shipping_info',
  ID_ONBOARDED: 'onboarded',
  ID_PASSCODE: 'passcode',
  ID_BABY_SHOWER: 'baby_shower',
  ID_SHOWER_DATE: 'shower_date',
  ID_PRODUCTS_IMPORTED: 'products_imported',
  ID_OWNER_DISPLAY_NAME: 'owner_display_name',
  ID_BR_SEARCHABLE: 'br_searchable',
  ID_HAVE_CLICK_SHARE: 'have_click_share',
  ID_HAVE_3RD_BR: 'have_3rd_br',
  ID_DUE_DATE_TS: 'due_date_ts',
  ID_SHOW_BRLINK_IN_PROFILE: 'show_brlink_in_profile',
  ID_FIRST_CHILD: 'first_child',
  ID_GENDER: 'gender',
  ID_ORGANIC: 'organic',
  ID_ECO: 'eco',
  ID_SPACE: 'space',
  ID_FEEDING: 'feeding',
  ID_WEATHER: 'weather',
  ID_SHIPPING_HABIT: 'shipping_habit',
  ID_PRICE: 'price',
  ID_LONG_TERM: 'long_term',
} as const;
