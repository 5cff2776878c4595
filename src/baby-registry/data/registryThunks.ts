import { signUpRequired } from '#api/client.ts';
import type { UserRecord } from '#api/records.ts';
import { selectUserKey } from '#app/slices/currentUser.ts';
import type { AppThunk } from '#app/store.ts';
import { watchAccount } from '#app/watchAccount.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { listOf } from '#utils/collections.ts';
import { loadWithSecondLook } from '#utils/promises.ts';
import { BR_APIClient } from './BR_APIClient.ts';
import type { BrApiResponse } from './BrBaseAPIClient.ts';
import type { BrState } from './babyRegistrySlice.ts';
import * as slice from './babyRegistrySlice.ts';
import { BR_CATEGORY_INTERNAL_ID, type UnreadBadgeTimestampType } from './brConstants.ts';
import { getBrUuid, getCategoryFromInternalId } from './brSelectors.ts';
import { clearBrEntities, deleteEntities } from './entitiesV2Slice.ts';
import type {
  BabyRegistry,
  BRCategory,
  BRPrefForm,
  BRShippingInfo,
  Goods,
  GoodsItem,
  UnreadBadges,
} from './records.ts';
import { recordsOf, registryRequest, request, resultOf } from './registryRequest.ts';
import { assembleBrSurveyQuestions } from './survey.ts';

/** Marks the registry to be fetched again before its next use. */
export const setBrDataExpired = () => slice.setExpired(true);

const loadRegistry = (create: boolean) => {
  let knownUuid = '';
  return request(
    (brUuid) => {
      knownUuid = brUuid;
      return BR_APIClient.getMyBabyRegistry(create);
    },
    (response, dispatch, getState) => {
      const { result, entities, isStale } = response;
      const [registry] = Object.entries(entities?.baby_registries ?? {});
      if (isStale) return registry && recordsOf(response);
      if (!registry) {
        // One that was created since the request left stays.
        if (getBrUuid(getState()) !== knownUuid) return undefined;
        dispatch(clearBrEntities());
        dispatch(slice.resetBrState());
        return undefined;
      }
      const feeds = listOf(result.br_category_feed_list);
      dispatch(slice.setBRId(registry[0]));
      dispatch(slice.setBRType(registry[1].type));
      dispatch(slice.setExpired(false));
      dispatch(slice.setDueDate(result.due_date));
      dispatch(slice.setQuestionList(listOf(result.question_list)));
      dispatch(slice.updateHomePromotions(listOf(result.home_promotions)));
      dispatch(
        slice.refreshFeedMap(
          Object.fromEntries(
            feeds.map(({ br_category, br_item_feed_list }) => [br_category, listOf(br_item_feed_list)]),
          ),
        ),
      );
      dispatch(slice.updateSampleRegistry(result.sample_registry));
      dispatch(slice.updateRollingKeyword(result.rolling_keyword));
      dispatch(slice.updateChecklist(result.checklist));
      return recordsOf(response);
    },
  );
};

/**
 * By user: the load in flight that creates a registry if she has none. Two at a time could create two, so its second
 * look creates none.
 */
const creations = new Map<string, ReturnType<ReturnType<typeof loadRegistry>>>();

/** Loads the user's registry, and creates one if she has none and `create` is set. */
export const fetchBabyRegistry =
  (create = true): ReturnType<typeof loadRegistry> =>
  (dispatch, getState) => {
    const { brId, expired } = getState().br;
    const isReload = Boolean(brId) || expired;
    if (!create || isReload) return dispatch(loadRegistry(create));
    const user = selectUserKey(getState());
    const creation =
      creations.get(user) ??
      loadWithSecondLook(
        () => dispatch(loadRegistry(true)),
        () => dispatch(loadRegistry(false)),
      ).finally(() => creations.delete(user));
    creations.set(user, creation);
    return creation;
  };

/** Loads the registry only if there is none yet, it has expired, or the caller forces it. */
export const getCurrentBabyRegistryCacheFirst =
  (force = false, create = true): AppThunk<Promise<BrState>> =>
  async (dispatch, getState) => {
    const { expired, brId } = getState().br;
    if (force || expired || !brId) await dispatch(fetchBabyRegistry(create));
    return getState().br;
  };

/** By user: the load in flight, or the one that found no registry. */
const searches = new WeakMap<UserRecord, Promise<BrState>>();

/**
 * Loads the registry unless it is in the store, and never creates one. All callers share one request, and the response
 * that there is no registry.
 */
export const findRegistry = (): AppThunk<Promise<BrState>> => (dispatch, getState) => {
  const user = getState().currentUser as UserRecord;
  const known = !getState().br.brId && searches.get(user);
  if (known) return known;
  const search = loadWithSecondLook(() => dispatch(getCurrentBabyRegistryCacheFirst(false, false)));
  searches.set(user, search);
  const forget = () => searches.delete(user);
  search.then(({ brId }) => brId && forget(), forget);
  return search;
};

/**
 * Loads the registry before something is added to it. A member without one gets one, and a guest is asked to sign up.
 * Resolves to false if another user has signed in meanwhile.
 */
export const ensureRegistry = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (getState().currentUser?.is_guest) throw signUpRequired();
  const isSameAccount = watchAccount();
  await dispatch(findRegistry());
  if (!isSameAccount()) return false;
  const { brId } = await dispatch(getCurrentBabyRegistryCacheFirst());
  if (!isSameAccount()) return false;
  if (!brId) throw new Error('The service has created no registry');
  return true;
};

export const updateBabyRegistry = (registry: Partial<BabyRegistry>) =>
  request(() => BR_APIClient.updateBabyRegistry(registry), resultOf);

export const fetchBrConfig = () =>
  registryRequest(BR_APIClient.getBrConfig, ({ result }, dispatch) => {
    dispatch(slice.setQuestionList(listOf(result.question_list)));
    return result;
  });

/** Loads the onboarding questions with the user's answers. */
export const fetchBrOnboardingQuestions = () =>
  registryRequest(BR_APIClient.getBrOnboardingQuestions, ({ result, entities }, dispatch) => {
    dispatch(slice.setQuestionList(listOf(result.question_list)));
    return (result.question_list ?? []).map(assembleBrSurveyQuestions(entities?.br_prefs ?? {}));
  });

function publishChange({ result }: BrApiResponse) {
  J6PubSub.publish(J6PubSubEvents.BR_CHANGED_GENERAL, {});
  return result;
}

export const updateBrPrefs = (prefs: BRPrefForm[]) =>
  registryRequest((brUuid) => BR_APIClient.updateBrPrefs(brUuid, prefs), publishChange);

export const updateBrShippingInfo = (info: Partial<BRShippingInfo>) =>
  registryRequest((brUuid) => BR_APIClient.updateBrShippingInfo(brUuid, info), publishChange);

/** Sends the categories in their new order; the items of deleted ones move to the general category. */
export const updateBrCategories =
  (categories: BRCategory[], deletedUuids: string[]): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const general = getCategoryFromInternalId(getState())(BR_CATEGORY_INTERNAL_ID.general);
    return dispatch(
      request(
        (brUuid) => BR_APIClient.updateBrCategories(brUuid, categories),
        ({ result }) => {
          for (const uuid of deletedUuids) {
            dispatch(deleteEntities({ key: 'br_categories', ids: [uuid] }));
            dispatch(slice.transferItemsToGeneralCategory({ from_category: uuid, to_category: general?.uuid }));
          }
          return result;
        },
      ),
    );
  };

export const getQuickAdd = () => registryRequest(BR_APIClient.fetchQuickAdd, recordsOf);
export const getSampleRegistry = (sampleType: string) =>
  registryRequest((brUuid) => BR_APIClient.fetchSampleRegistry(brUuid, sampleType), recordsOf);

export const sendVerifyEmail = (email: string) =>
  request(
    () => BR_APIClient.sendVerifyEmail(email),
    (response) => response,
  );

export type GoodsWithItems = Goods & { goods_items: GoodsItem[] };

/** This thunk does not use the store, so it can also be called without one. A response may hold no list. */
export const searchGoods = (keyword: string) => async (): Promise<GoodsWithItems[] | undefined> => {
  const { matched_goods } = recordsOf(await BR_APIClient.searchBrGoods(keyword, 20)) ?? {};
  return matched_goods?.map(({ goods, goods_items = [] }: { goods: Goods; goods_items: GoodsItem[] }) => ({
    ...goods,
    goods_items,
  }));
};

const BADGES_MAX_AGE_SECONDS = 600;

/** Loads the unread badges when they are more than ten minutes old. */
export const refreshUnreadBadgeIfNeed =
  (force = false): AppThunk<Promise<UnreadBadges | null>> =>
  async (dispatch, getState) => {
    const now = Math.floor(Date.now() / 1000);
    const known = getState().br.unreadBadgesInfos;
    if (!force && known && known.fetchAt + BADGES_MAX_AGE_SECONDS >= now) return known.data;
    return dispatch(
      request(BR_APIClient.getUnreadBadges, (data) => {
        dispatch(slice.setUnreadBadgeInfos({ data, fetchAt: now }));
        return data;
      }),
    );
  };

/** Reports to the service that the user has seen something new, and publishes the remaining badges. */
export const updateUnreadBadgeTimestamp =
  (type: UnreadBadgeTimestampType): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSeen = await dispatch(
      request(
        () => BR_APIClient.updateUnreadBadgeTimestamp(type),
        () => true,
      ),
    );
    const badges = isSeen && (await dispatch(refreshUnreadBadgeIfNeed(true)));
    if (badges) J6PubSub.publish(J6PubSubEvents.BR_UNREAD_BADGE_CHANGED, badges);
  };
