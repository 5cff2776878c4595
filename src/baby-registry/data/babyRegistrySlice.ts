/*
 * Holds the state of the current user's registry, with the action creators and the reducer that
 * change it. Most actions replace one field with their payload. Those that touch the items by
 * category fall through to a second function, which returns the same map when there is nothing to
 * do, and the reducer then returns the same state. Nothing here fetches or saves: callers dispatch
 * the results of their requests, and no action updates another field as a side effect, apart from
 * the reset.
 */
import type { BrFeedItem, BrOnboardingQuestion, HomePromotion, SampleRegistry, UnreadBadges } from './records.ts';

export interface UnreadBadgesInfo {
  data: UnreadBadges;
  /** Seconds since 1970. */
  fetchAt: number;
}

/** The current user's registry state, apart from its records, which are in the entity tables. */
export interface BrState {
  /** Empty while the user has no registry, or it is not loaded. */
  brId: string;
  /** "wishlist" marks a wishlist; absent until a registry was loaded. */
  type?: string;
  /** Whether the registry must be fetched again before use. */
  expired: boolean;
  /** Seconds since 1970, 0 when there is none. */
  due_date: number;
  question_list: BrOnboardingQuestion[];
  home_promotions: HomePromotion[];
  /** The items of each category, newest first. */
  registry_feed_map: Record<string, BrFeedItem[]>;
  sample_registry: SampleRegistry;
  rolling_keyword: string;
  checklist: unknown[];
  /**
   * Null until the first badges are stored, and again after a reset.
   */
  unreadBadgesInfos: UnreadBadgesInfo | null;
}

/**
 * `type` is left out on purpose of the reset: an entry for it here, even an undefined one, would
 * overwrite the type that `resetBrState` keeps.
 */
const initialState: BrState = {
  brId: '',
  expired: false,
  due_date: 0,
  question_list: [],
  home_promotions: [],
  registry_feed_map: {},
  sample_registry: {},
  rolling_keyword: '',
  checklist: [],
  unreadBadgesInfos: null,
};

/**
 * Changes the id alone. The feeds, due date and other fields of an earlier registry stay until
 * they are replaced or reset.
 */
export const setBRId = (payload: string) => ({ type: 'baby-registry/setBRId', payload }) as const;
/**
 * Calling it without a value clears the type, which a reset does not do.
 */
export const setBRType = (payload?: string) => ({ type: 'baby-registry/setBRType', payload }) as const;
/**
 * Only sets the flag. Storing fresh feeds does not lower it, so the caller must dispatch false as
 * well.
 */
export const setExpired = (payload: boolean) => ({ type: 'baby-registry/setExpired', payload }) as const;
export const setDueDate = (payload?: number) => ({ type: 'baby-registry/setDueDate', payload }) as const;
/**
 * The default covers undefined, not null; a null payload would be stored as it is. The same holds
 * for the other creators with a default.
 */
export const setQuestionList = (payload: BrOnboardingQuestion[] = []) =>
  ({ type: 'baby-registry/setQuestionList', payload }) as const;
export const updateHomePromotions = (payload: HomePromotion[] = []) =>
  ({ type: 'baby-registry/updateHomePromotions', payload }) as const;
/**
 * Replaces the whole map, so categories that are absent from the payload disappear.
 */
export const refreshFeedMap = (payload: BrState['registry_feed_map']) =>
  ({ type: 'baby-registry/refreshFeedMap', payload }) as const;
export const addItemToFeedMap = (payload: { br_category: string; item: BrFeedItem }) =>
  ({ type: 'baby-registry/addItemToFeedMap', payload }) as const;
export const deleteItemFromFeedMap = (payload: { br_category: string; br_item: string }) =>
  ({ type: 'baby-registry/deleteItemFromFeedMap', payload }) as const;
/**
 * `from_category` must be the category that holds the item now; the item is not searched for
 * elsewhere.
 */
export const changeItemCategory = (payload: { from_category: string; to_category: string; br_item: string }) =>
  ({ type: 'baby-registry/changeItemCategory', payload }) as const;
/**
 * `to_category` may be missing when there is no general category; the items then stay where they
 * are.
 */
export const transferItemsToGeneralCategory = (payload: { from_category: string; to_category?: string }) =>
  ({ type: 'baby-registry/transferItemsToGeneralCategory', payload }) as const;
export const resetBrState = () => ({ type: 'baby-registry/resetBrState' }) as const;
export const updateSampleRegistry = (payload: SampleRegistry = {}) =>
  ({ type: 'baby-registry/updateSampleRegistry', payload }) as const;
export const updateRollingKeyword = (payload = '') =>
  ({ type: 'baby-registry/updateRollingKeyword', payload }) as const;
export const updateChecklist = (payload: unknown[] = []) =>
  ({ type: 'baby-registry/updateChecklist', payload }) as const;
export const setUnreadBadgeInfos = (payload: UnreadBadgesInfo) =>
  ({ type: 'baby-registry/setUnreadBadgeInfos', payload }) as const;

/**
 * The union of what the creators return. Their `as const` keeps each `type` a literal, which lets
 * the switches narrow the payload. A new creator must be listed here before the reducer can handle
 * its action.
 */
type Action = ReturnType<
  | typeof setBRId
  | typeof setBRType
  | typeof setExpired
  | typeof setDueDate
  | typeof setQuestionList
  | typeof updateHomePromotions
  | typeof refreshFeedMap
  | typeof addItemToFeedMap
  | typeof deleteItemFromFeedMap
  | typeof changeItemCategory
  | typeof transferItemsToGeneralCategory
  | typeof resetBrState
  | typeof updateSampleRegistry
  | typeof updateRollingKeyword
  | typeof updateChecklist
  | typeof setUnreadBadgeInfos
>;

type FeedMap = BrState['registry_feed_map'];

/**
 * Applies the actions that concern the feeds. It never mutates `map`, and returning the very same
 * object signals that nothing changed, which the reducer relies on.
 */
function feedMapAfter(map: FeedMap, action: Action): FeedMap {
  switch (action.type) {
    case 'baby-registry/refreshFeedMap':
      return action.payload;
    case 'baby-registry/addItemToFeedMap': {
      const { br_category, item } = action.payload;
      const feed = map[br_category] ?? [];
      // A fetch that resolved before the add may have brought the item already.
      if (!br_category || feed.some(({ br_item }) => br_item === item.br_item)) return map;
      // The new item goes first, to keep the newest-first order: adding c to a feed of x, y gives
      // c, x, y. An unknown category is created with this one item.
      return { ...map, [br_category]: [item, ...feed] };
    }
    case 'baby-registry/deleteItemFromFeedMap': {
      const { br_category, br_item } = action.payload;
      const feed = map[br_category];
      // Removing the last item leaves the category with an empty list. For a known category the
      // map is copied even if the item was not in it.
      return feed ? { ...map, [br_category]: feed.filter((entry) => entry.br_item !== br_item) } : map;
    }
    case 'baby-registry/changeItemCategory': {
      const { from_category, to_category, br_item } = action.payload;
      const source = map[from_category];
      const moved = source?.find((entry) => entry.br_item === br_item);
      // Moving within one category must stop here: in the object below the second key would
      // overwrite the filtered list, and the item would jump to the front.
      if (!source || !moved || !to_category || from_category === to_category) return map;
      // With a = x, y and b = z, moving y from a to b gives a = x and b = y, z. The target
      // category is created if it is missing.
      return {
        ...map,
        [from_category]: source.filter((entry) => entry.br_item !== br_item),
        [to_category]: [moved, ...(map[to_category] ?? [])],
      };
    }
    case 'baby-registry/transferItemsToGeneralCategory': {
      const { from_category, to_category } = action.payload;
      if (!from_category || !to_category || from_category === to_category) return map;
      // Takes the old category out of the map, unlike a move, which leaves it in place even when
      // empty. An unknown category counts as having no items.
      const { [from_category]: moved = [], ...rest } = map;
      // The moved items keep their order and go before those already there: a = x, y merged into b
      // = z leaves only b = x, y, z.
      return { ...rest, [to_category]: [...moved, ...(map[to_category] ?? [])] };
    }
    default:
      return map;
  }
}

export function babyRegistryReducer(state = initialState, action: Action): BrState {
  switch (action.type) {
    case 'baby-registry/setBRId':
      return { ...state, brId: action.payload };
    case 'baby-registry/setBRType':
      return { ...state, type: action.payload };
    case 'baby-registry/setExpired':
      return { ...state, expired: action.payload };
    case 'baby-registry/setDueDate':
      // A missing date becomes 0, the value for none, so the field is always a number.
      return { ...state, due_date: action.payload || 0 };
    case 'baby-registry/setQuestionList':
      return { ...state, question_list: action.payload };
    case 'baby-registry/updateHomePromotions':
      return { ...state, home_promotions: action.payload };
    // The type stays: the wording follows the last registry until another one is loaded.
    case 'baby-registry/resetBrState':
      return { ...state, ...initialState };
    case 'baby-registry/updateSampleRegistry':
      return { ...state, sample_registry: action.payload };
    case 'baby-registry/updateRollingKeyword':
      return { ...state, rolling_keyword: action.payload };
    case 'baby-registry/updateChecklist':
      return { ...state, checklist: action.payload };
    case 'baby-registry/setUnreadBadgeInfos':
      return { ...state, unreadBadgesInfos: action.payload };
    // Feed actions arrive here, as do actions meant for other reducers.
    default: {
      const registry_feed_map = feedMapAfter(state.registry_feed_map, action);
      // Keeping the old state object when the map is unchanged spares subscribers that compare by
      // reference a needless update.
      return registry_feed_map === state.registry_feed_map ? state : { ...state, registry_feed_map };
    }
  }
}
