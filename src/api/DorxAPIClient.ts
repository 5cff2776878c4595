import type { UrlParams } from '#utils/url.ts';
import * as client from './client.ts';
import type { CouponRecord, Id, OfferRecord, Outcome } from './records.ts';
import { absoluteURL, fillPath, getBaseURLForApp } from './urls.ts';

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
