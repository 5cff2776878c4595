import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { BrFeedItem, BrOnboardingQuestion, HomePromotion, SampleRegistry, UnreadBadges } from './records';

export interface UnreadBadgesInfo {
  data: UnreadBadges;
  /** Seconds since 1970. */
  fetchAt: number;
}

/** The current user's registry beyond its records, which the entity tables hold. */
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
  unreadBadgesInfos: UnreadBadgesInfo | null;
}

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

export const babyRegistrySlice = createSlice({
  name: 'baby-registry',
  initialState,
  reducers: {
    setBRId(state, { payload }: PayloadAction<string>) {
      state.brId = payload;
    },
    setBRType(state, { payload }: PayloadAction<string | undefined>) {
      state.type = payload;
    },
    setExpired(state, { payload }: PayloadAction<boolean>) {
      state.expired = payload;
    },
    setDueDate(state, { payload }: PayloadAction<number | null | undefined>) {
      state.due_date = payload || 0;
    },
    setQuestionList(state, { payload }: PayloadAction<BrOnboardingQuestion[]>) {
      state.question_list = payload;
    },
    updateHomePromotions(state, { payload }: PayloadAction<HomePromotion[]>) {
      state.home_promotions = payload;
    },
    refreshFeedMap(state, { payload }: PayloadAction<BrState['registry_feed_map']>) {
      state.registry_feed_map = payload;
    },
    addItemToFeedMap(
      { registry_feed_map: map },
      { payload }: PayloadAction<{ br_category: string; item: BrFeedItem }>,
    ) {
      const { br_category, item } = payload;
      if (br_category) map[br_category] = [item, ...(map[br_category] ?? [])];
    },
    deleteItemFromFeedMap(
      { registry_feed_map: map },
      { payload }: PayloadAction<{ br_category: string; br_item: string }>,
    ) {
      const { br_category, br_item } = payload;
      if (map[br_category]) map[br_category] = map[br_category].filter((entry) => entry.br_item !== br_item);
    },
    changeItemCategory(
      { registry_feed_map: map },
      { payload }: PayloadAction<{ from_category: string; to_category: string; br_item: string }>,
    ) {
      const { from_category, to_category, br_item } = payload;
      const source = map[from_category];
      const moved = source?.find((entry) => entry.br_item === br_item);
      if (!source || !moved || !to_category || from_category === to_category) return;
      map[from_category] = source.filter((entry) => entry.br_item !== br_item);
      map[to_category] = [moved, ...(map[to_category] ?? [])];
    },
    transferItemsToGeneralCategory(
      { registry_feed_map: map },
      { payload }: PayloadAction<{ from_category: string; to_category?: string }>,
    ) {
      const { from_category, to_category } = payload;
      if (!from_category || !to_category || from_category === to_category) return;
      map[to_category] = [...(map[from_category] ?? []), ...(map[to_category] ?? [])];
      delete map[from_category];
    },
    /** The type stays: the wording follows the last registry until another one is loaded. */
    resetBrState(state) {
      Object.assign(state, initialState);
    },
    updateSampleRegistry(state, { payload }: PayloadAction<SampleRegistry>) {
      state.sample_registry = payload;
    },
    updateRollingKeyword(state, { payload }: PayloadAction<string>) {
      state.rolling_keyword = payload;
    },
    updateChecklist(state, { payload }: PayloadAction<unknown[]>) {
      state.checklist = payload;
    },
    setUnreadBadgeInfos(state, { payload }: PayloadAction<UnreadBadgesInfo>) {
      state.unreadBadgesInfos = payload;
    },
  },
});

export const { resetBrState } = babyRegistrySlice.actions;
