import type { UrlParams } from '#utils/url.ts';
import { get, post } from './client.ts';
import type { TpbrMetadata } from './partnerStoreRecords.ts';
import type { GoodsRecord, OffsetPage, Outcome, WireFlag } from './records.ts';
import { fillPath } from './urls.ts';

export interface StoreRecord {
  name?: string;
  /** The store's logo. */
  main_image?: string;
  /** A value of `GoodsChannelTypes`. */
  channel_type: number;
  /** A small logo for the search field. */
  search_logo?: string;
  /** The store's search address, to which the encoded keyword is appended. */
  search_base_url?: string;
}

export interface BrandRecord {
  uuid: string;
  name?: string;
  description?: string;
  main_image?: string;
  goods_count?: number;
  /** The colour and the image of the band at the top of the brand's page. */
  profile_color?: string;
  profile_image?: string;
  /** The brand's web site. */
  affiliate_link?: string;
  summary_goods_uuids?: string[];
}

export interface GoodsCategoryRecord {
  uuid: string;
  name?: string;
  color?: string;
  thumbnail_url?: string;
  goods_count?: number;
  summary_goods_uuids?: string[];
}

/** Most of these responses nest their content under `result`. */
const getResult = async <Result>(path: string, params?: UrlParams) =>
  (await get<{ result?: Result } | undefined>(path, params))?.result;

interface DiscoverHome {
  stores?: StoreRecord[];
  brands?: BrandRecord[];
  recent_browse_goods?: { guid: string }[];
  categories?: GoodsCategoryRecord[];
}

export const getDiscoverHome = () => getResult<DiscoverHome>('/forum/discover/home');
export const getBrand = (brandUuid: string) => getResult<BrandRecord>(fillPath`/forum/brand/${brandUuid}`);
export const getStoreGoods = (channelType: number, offset: number, num = 20) =>
  getResult<GoodsRecord[]>(fillPath`/forum/store/${channelType}/goods`, { offset, num });
export const getCategoryGoods = (cuid: string, offset: number, limit = 20) =>
  getResult<OffsetPage & { goods_list?: GoodsRecord[] }>('/goods/get_top_goods_by_cuid', { offset, limit, cuid });
export const getBrandGoods = (brandUuid: string, offset: number, num = 20) =>
  getResult<GoodsRecord[]>(fillPath`/forum/brand/${brandUuid}/goods`, { offset, num });
export const getPopularBrands = (offset: number, num = 20) =>
  getResult<BrandRecord[]>('/forum/popular_brands', { offset, num });
export const getPopularCategories = async () =>
  (await getResult<{ categories?: GoodsCategoryRecord[] }>('/forum/discover/popular_categories'))?.categories ?? [];

export const addGoodsBrowseHistory = (goodsUuid: string) => post<Outcome>('/goods/browse_history', { guid: goodsUuid });
export const getBrowseHistoryGoods = (offset: number, limit = 20) =>
  getResult<{ user_recent_browse_goods_infos?: { goods: GoodsRecord }[] }>('/goods/browse_history', { offset, limit });

/** The text that affiliate links add to a store's link. */
export const getUserAffilicateToken = async () =>
  (await get<{ result: { token: string } }>('/goods/affilicate_token')).result.token;

export const getUserCreatedBabyRegistryStatus = () =>
  get<Record<string, boolean>>('/forum/goods/get_user_created_baby_registry_status');
export const saveUserCreatedBabyRegistryStatus = (channelType: number, created: WireFlag) =>
  post<Outcome>('/forum/goods/save_user_created_baby_registry_status', { channel_type: channelType, created });
/** Any truthy result means yes. */
export const shouldShowBabyRegistryEntry = () => get('/forum/should_show_baby_registry_entry');
/** `ts` is in seconds since 1970. */
export const setClickBabyRegistryEntryTs = (ts: number) =>
  post<Outcome>('/forum/set_click_baby_registry_entry_ts', { ts });
export const logSignUpBabyRegistryClick = (channelType: number) =>
  post<Outcome>('/babyreg/log_sign_up_registry_click', { channel_type: channelType });
export const getBabyRegistryPageMetadata = () => get<TpbrMetadata>('/babyreg/metadata');
