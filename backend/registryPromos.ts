/*
 * Tells the registry home whether to show the sponsored product's promotion, and describes the
 * monthly giveaway. Closing the promotion stores a mark for the user in the community's shared
 * marks, and the next request for the promotion reads that mark.
 */
import type { GiftAwayInfo } from '#baby-registry/data/BR_APIClient.ts';
import type { Community } from './community.ts';
import { picture } from './data/pictures.ts';
import { registryResponse, serve } from './endpoints.ts';

/** The endpoints that the registry home calls before it shows an invitation. */
export const registryPromos = (community: Community) => {
  const { marks } = community;
  // Picked once, when the endpoints are set up, so goods added later don't change it. The last
  // sponsored goods win.
  const sponsored = community.goods.findLast(({ sponsored }) => sponsored)?.goods_uuid ?? '';

  return serve(community.people, {
    'GET /baby_registry/ad_promo': (_fields, me) =>
      registryResponse({ show: !marks.get(me.id, 'close ad promo', sponsored), goods: { goods_uuid: sponsored } }),
    'POST /baby_registry/ad_promo': (_fields, me) => {
      // Must use the same three keys as the read above. As the product's id is one of them, a
      // dismissal counts for that product only.
      marks.set(me.id, 'close ad promo', sponsored);
      return registryResponse();
    },
    'GET /baby_registry/gifting/gift_away_info': () =>
      registryResponse({
        header_img: picture('gifts', 'giveaway'),
        header_img_width: 600,
        header_img_height: 400,
        title: 'Win a $200 gift card',
        sub_title: 'Share your list in our giveaway topic. We pick a winner every month.',
        btn_text: 'Join the giveaway',
        topic_id: community.topicNamed('Gift exchange').id,
        reward_dollar: 200,
        br_intro_swiper_img: picture('prize', 'giveaway'),
      } satisfies GiftAwayInfo),
  });
};
