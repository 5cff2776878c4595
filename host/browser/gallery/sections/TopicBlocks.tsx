/*
 * Shows the blocks of a topic and several sheets, fed with products, polls and gift givers that
 * are built once as the module loads. User supplies a Redux store with a fixed state, and one User
 * wraps the whole section. A second one, nested around a single poll, overrides it there to show
 * the voting tutorial's first-time case. Sheets that need a bounded area are put into Page, and
 * their close handlers do nothing.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import type { GoodsItemRecord, GoodsRecord, TopicRecord } from '#api/records.ts';
import { BabyRegistryConfirmPopup } from '#baby-registry/components/BabyRegistryConfirmPopup.tsx';
import { GiftForwardReceiveDialog } from '#baby-registry/components/GiftForwardReceiveDialog.tsx';
import { PlatformPurchaseSelectCard } from '#baby-registry/components/PlatformPurchaseSelectCard.tsx';
import { ShareBrPromoDialog } from '#baby-registry/components/ShareBrPromoDialog.tsx';
import { AddTagsDialog } from '#community/components/AddTagsDialog.tsx';
import { ProductPollOptions } from '#community/components/poll/ProductPollOptions.tsx';
import { ArticleChapterCard } from '#community/topic/header/ArticleChapterCard.tsx';
import { GiftRankCards } from '#community/topic/header/GiftRankCards.tsx';
import { TopicBanner } from '#community/topic/header/TopicBanner.tsx';
import { TopicRegistryPromos } from '#community/topic/header/TopicRegistryPromos.tsx';
import { makeTopics } from '../../../../backend/data/topics.ts';
import { people, picture, storeOf } from '../SampleStore.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Topic blocks and sheets';

/**
 * The title doubles as the item's id and, in lower case, as part of its link, so two offers with
 * the same title would share an id. The goods_uuid is fixed, which ties each offer to `seat`
 * below; another product with offers would need its own value here.
 */
const offer = (channel_title: string, price: number, channel_type: number): GoodsItemRecord => ({
  goods_item_uuid: channel_title,
  goods_uuid: 'seat',
  channel_type,
  price,
  link: `https://www.${channel_title.toLowerCase()}.example/seat`,
  add_to_baby_registry_link: 'https://store.example/add',
  buy_action_styles: { channel_title },
});
/**
 * The goods_uuid has to match the one that `offer` writes into the items.
 */
const seat: GoodsRecord = {
  goods_uuid: 'seat',
  title: 'Pebble car seat with a base that turns, and a name that needs two lines and more',
  main_image: picture('seat'),
  goods_items: [offer('Amazon', 249_000_000, 2), offer('Target', 255_500_000, 5)],
};
/**
 * Has no goods_items, so a poll always pairs a product that has offers with one that has none.
 */
const stroller: GoodsRecord = { goods_uuid: 'stroller', title: 'Linden stroller', main_image: picture('stroller') };

/**
 * The votes are matched to the products by position, but option_index counts from 1: [3, 1] gives
 * the seat option 1 with 3 votes and the stroller option 2 with 1 vote. A missing count becomes 0.
 * `more` is spread last, so it can add the viewer's vote and also replace any field set before it.
 */
const poll = (id: number, votes: number[], more: Partial<TopicRecord> = {}): TopicRecord => ({
  id,
  rich_options: [seat, stroller].map((goods, index) => ({
    option: '',
    option_index: index + 1,
    votes: votes[index] ?? 0,
    goods,
  })),
  ...more,
});

/** A fixed store, for a user who has or has not seen the voting tutorial. */
function User({ knowsPolls = true, children }: { knowsPolls?: boolean; children: ReactNode }) {
  // Number turns the flag into 1 or 0, so a user who has not seen the tutorial gets 0 as the time
  // of viewing it.
  const state = {
    currentUser: { id: 1 },
    br: {},
    entities_v2: { br_items: {} },
    simplePersist: { userViewProductPollTutorialMs: Number(knowsPolls) },
    productRecommendation: { userCreatedBabyRegistryStatus: { 5: true } },
  };
  // With nested providers the nearest one wins, so the inner User affects only its own poll. The
  // store is asked for again on each render, so changes made to it should not be relied on to
  // outlast one.
  return <Provider store={storeOf(state)}>{children}</Provider>;
}

/**
 * Skips the first person and takes up to four more, with 12, 9, 6 and 3 gifts. The list is thus
 * already in falling order; a fifth giver would get 0.
 */
const ranking = Object.values(people)
  .slice(1, 5)
  .map((giver, index) => ({ giver, gift_count: 12 - 3 * index }));

/**
 * Spread into both dialogs at the end of the section, so they share the same ids and names.
 */
const modal = { pageId: 1, pageName: 'gallery', modalId: 'dialog', modalName: 'dialog', entryId: '1' };
/**
 * The first sample topic of group 14, or id 0 if that group has no topic.
 */
const topicWithOffers = makeTopics().find(({ group_id }) => group_id === 14)?.id ?? 0;
/**
 * Closing a sheet with this handler leaves it on show.
 */
const none = () => {};
/**
 * Gives a sheet a fixed height to lay itself out in, as the gallery has no phone screen around it.
 */
const Page = ({ children }: { children: ReactNode }) => <View style={{ height: 700 }}>{children}</View>;

export function Section() {
  // The gift time is in seconds, hence the division by 1000; subtracting 7200 puts it two hours
  // before the render.
  return (
    <User>
      <Specimen name="TopicBanner: all of it, and only a title" wide>
        <TopicBanner
          config={{
            backgroundColor: '#3f4479',
            foregroundColor: '#ffffff',
            backgroundImage: picture('night'),
            backgroundImageAspectRatio: 1.5,
            showNivoLogo: true,
            title: 'The long night of questions',
            disclaimer: 'Answers are no medical advice.',
            description: 'Midwives answer **from eight to midnight**, one question at a time.',
          }}
        />
        <TopicBanner config={{ title: 'Only a title' }} />
      </Specimen>
      <Specimen name="TopicRegistryPromos" wide>
        <TopicRegistryPromos topicId={topicWithOffers} />
      </Specimen>
      <Specimen name="ArticleChapterCard" wide>
        <ArticleChapterCard topicId={7100} />
      </Specimen>
      <Specimen name="GiftRankCards: the viewer has given nothing yet" wide>
        <GiftRankCards items={ranking} giftTimeModified={Date.now() / 1000 - 7200} />
      </Specimen>
      <Specimen name="ProductPollOptions: the first time, before the vote" wide>
        <User knowsPolls={false}>
          <ProductPollOptions topic={poll(1, [3, 1])} />
        </User>
        <ProductPollOptions topic={poll(2, [3, 1])} bottomBtnType="goods-channels" />
      </Specimen>
      <Specimen name="ProductPollOptions: after the vote" wide>
        <ProductPollOptions topic={poll(3, [3, 1], { voted: true, vote_index: 2 })} bottomBtnType="goods-channels" />
        <ProductPollOptions topic={poll(4, [4, 0], { voted: 1, vote_index: 1 })} />
      </Specimen>
      <Specimen name="ProductPollOptions: being composed" wide>
        <ProductPollOptions leftProduct={seat} />
      </Specimen>
      <Specimen name="AddTagsDialog" wide>
        <Page>
          <AddTagsDialog onPressClose={none} onAddTag={none} />
        </Page>
      </Specimen>
      <Specimen name="PlatformPurchaseSelectCard (Amazon asks first)" wide>
        <Page>
          <PlatformPurchaseSelectCard goods={seat} pageSource="gallery" onPressClose={none} />
        </Page>
      </Specimen>
      <Specimen name="BabyRegistryConfirmPopup" wide>
        <Page>
          <BabyRegistryConfirmPopup goodsItem={offer('Amazon', 0, 2)} pageSource="gallery" onPressClose={none} />
        </Page>
      </Specimen>
      <Specimen name="ShareBrPromoDialog, GiftForwardReceiveDialog" wide>
        <ShareBrPromoDialog {...modal} reason="gallery" />
        <GiftForwardReceiveDialog {...modal} topicId={1} />
      </Specimen>
    </User>
  );
}
