import type { CouponRecord } from '#api/DorxAPIClient.ts';
import type { PictureSource } from '#components/base/PictureView.tsx';
import { couponValidity } from '#offers/data/couponValidity.ts';
import {
  KissCard,
  MysteryGiftCard,
  MysteryGiftIcon,
  SecondChanceCard,
  SecondChanceIcon,
  UnicornCard,
} from './img/coupons.tsx';

export interface ReelCard {
  icon_name?: string;
  cardImgSource?: PictureSource;
  /** Shown on the coupon paper and in the result popup. */
  iconImgSource?: PictureSource;
}

export type Reward = CouponRecord & ReelCard & { validity: string };

/** The `icon_name` of the reward that costs no chance and offers another spin. */
export const SECOND_CHANCE = '2nd-chance';

export const BUILD_IN_COUPONS: ReelCard[] = [
  { icon_name: SECOND_CHANCE, cardImgSource: SecondChanceCard, iconImgSource: SecondChanceIcon },
  { icon_name: 'gift_box', cardImgSource: MysteryGiftCard, iconImgSource: MysteryGiftIcon },
  { icon_name: 'kiss', cardImgSource: KissCard },
  { icon_name: 'unicorn', cardImgSource: UnicornCard },
];

export const ICON_NAME_2_BUILD_IN_COUPONS = new Map(BUILD_IN_COUPONS.map((card) => [card.icon_name, card]));

const remote = (uri?: string) => (uri ? { uri } : undefined);

/** A won coupon with its images: the built-in ones for a known name, else the service's. */
export function rewardOf(coupon: CouponRecord): Reward {
  const images = ICON_NAME_2_BUILD_IN_COUPONS.get(coupon.icon_name) ?? {
    cardImgSource: remote(coupon.card_image_url),
    iconImgSource: remote(coupon.icon_url),
  };
  return { ...coupon, ...images, validity: couponValidity(coupon) };
}
