import type { UrlParams } from '#utils/url.ts';
import * as client from './client.ts';
import type { Id, Outcome, UserRecord } from './records.ts';
import { absoluteURL, fillPath, getBaseURLForApp } from './urls.ts';

export interface OfferRecord {
  id: Id;
  /** A value of `OfferType`. */
  type?: number;
  title?: string;
  subtitle?: string;
  content?: string;
  media?: { type: string; url: string }[];
  claims?: number;
  likes?: number;
  original_price?: string;
  discount_price?: string;
  coupon_code?: string;
  call_to_action?: string;
  target_url?: string;
  /** Seconds since 1970. */
  start_time?: number;
  end_time?: number;
  cover_image?: string;
  portrait_cover_image?: string;
  browser_content?: string;
  author?: Pick<UserRecord, 'profile_image' | 'first_name' | 'bio'>;
  add_to_cart_link?: string;
}

export interface CouponRecord {
  id: Id;
  /** The id of the partner's coupon behind this one. */
  coupon_id?: Id;
  /** A value of `CouponType`. */
  type?: number;
  coupon_name?: string;
  coupon_description?: string;
  coupon_code?: string;
  company_logo?: string;
  icon_url?: string;
  icon_name?: string;
  card_image_url?: string;
  /** Seconds since 1970, like the other times here. */
  start_time?: number;
  end_time?: number;
  /** 0 or missing while the coupon is unused. */
  time_used?: number;
  time_created?: number;
  target_url?: string;
  landing_page?: string;
}

/** The offers service uses the community back end's response format, at its own address. */
const serviceURL = (path: string) => absoluteURL(`${getBaseURLForApp('dorx')}/api`, path);

export const get = <Data = unknown>(path: string, params: UrlParams = {}) => client.get<Data>(serviceURL(path), params);
export const post = <Data = unknown>(path: string, body: UrlParams = {}) => client.post<Data>(serviceURL(path), body);

export const fetchOfferList = () => get('/offers/list/v2');
export const getOfferDetail = (offerId: Id) =>
  get<{ offer?: OfferRecord; related_offers?: OfferRecord[] }>(fillPath`/offers/${offerId}/detail`);
/** Takes one record for each group of questions, mapping a question's label to its answer. */
export const submitBusinessOffer = (answers: Record<string, unknown>[]) =>
  post<Outcome>('/offers/make_offer', { info: answers });
export const offersClaim = (offerId: Id) => post('/offers/claim', { offer_id: offerId });
export const likeOffer = (offerId: Id) => post('/offers/like', { offer_id: offerId });

export const fetchCouponList = () => get<{ my_coupons?: CouponRecord[] }>('/offers/my_coupons');
export const fetchLuckySpinConfig = () =>
  get<{
    remaining_chances?: number;
    /** Seconds since 1970. */
    next_spin_time?: number;
    broadcast_messages?: string[];
  }>('/offers/lucky_spin_config');
/** An `error_code` of 1 refuses the spin. */
export const luckySpin = () =>
  post<{ error_code?: number; error_message?: string; reward?: CouponRecord; my_coupons?: CouponRecord[] }>(
    '/offers/lucky_spin',
  );

/** Sends a partner's lead form; `error_msg` says why it was not accepted. */
export const caFormSubmit = (vertical: string, leadData: Record<string, unknown>) =>
  post<{ rc?: number; error_msg?: string }>('/offers/ca_form', { vertical, lead_data: leadData });

export interface BetaBundleRecord {
  commit_hash: string;
  submitter?: string;
  /** Seconds since 1970. */
  publish_at?: number;
  change_log?: string;
  feature_tag?: string;
  bundle_url: string;
  md5: string;
}
export const getBetaBundleInfos = () => get<{ result?: { bundles?: BetaBundleRecord[] } }>('/rn/get_beta_bundles');
