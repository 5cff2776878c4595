/*
 * Lists the matched seats in batches, with the header above the first card and a footer that
 * reveals more or opens the discussion. The matches are filtered once on mount and then sliced by
 * a growing count, so a new set of matches needs a fresh mount. Beside the list, two bus events
 * are watched so that acting on a matched seat is remembered for the user. Scrolling drives a
 * floating button that leads back to the top.
 */
import { useRef, useState } from 'react';
import { Animated, Dimensions, FlatList, type ListRenderItem, StyleSheet, View } from 'react-native';
import { carSeatDiscussionTopicId } from '#app/settings.ts';
import { useAppSelector } from '#app/store.ts';
import type { CarSeatRecommendation } from '#baby-registry/data/carSeatRecords.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { useSeenRows } from '#components/list/useSeenRows.ts';
import { ICArrow } from '#components/system-icons/systemIcons.tsx';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { getUserPersistStore, PersistKeys } from '#utils/persistStore.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { CarSeatRecommendCard } from './CarSeatRecommendCard.tsx';
import { ResultBackdrop } from './img/quizPictures.tsx';
import { CarSeatQuizeStage, type Stage, useScreenLog } from './quiz.ts';
import { ResultFooter } from './ResultFooter.tsx';
import { ResultHeader } from './ResultHeader.tsx';
import { useBackToTop } from './useBackToTop.ts';

/**
 * With five seats, the list shows 3 and the footer gets a hidden count of 2. One press raises the
 * limit to 6, and the hidden count becomes -1, so the footer has to cope with values below zero.
 */
const BATCH = 3;
const CARD_WIDTH = 364;

interface Props {
  recommends: CarSeatRecommendation[];
  onNextStage(stage: Stage): void;
}

/** The matched seats, three at a time. */
export function CarSeatQuizResultPage({ recommends, onNextStage }: Props) {
  const userId = useAppSelector((state) => state.currentUser?.id);
  const closePage = useClosePage();
  const list = useRef<FlatList<CarSeatRecommendation>>(null);
  // Read once on mount, so the margins and card widths derived from it stay fixed while the page
  // is shown.
  const [windowWidth] = useState(() => Dimensions.get('window').width);
  // Seats without a goods_uuid are dropped, since that id is the row key and what the card uses to
  // load its product.
  const [solidRecommends] = useState(() => recommends.filter(({ goods_uuid }) => goods_uuid));
  const [showRecommendsCount, setShowRecommendsCount] = useState(BATCH);
  const { showBackToTop, floatingAnim, onScroll } = useBackToTop();
  // Centres a card of 364, but never leaves less than 16 at the sides. A window of 428 gives
  // margins of 32 and a card of 364; a window of 390 would give 13, so 16 applies and the card
  // shrinks to 358.
  const margin = Math.max((windowWidth - CARD_WIDTH) / 2, 16);

  const log = useScreenLog('page_impression_car_seat_result');
  // Returns a handler instead of running the action, so it can be given straight to a press prop.
  // The click is logged first, before an action that may replace this page.
  const logged = (btn_text: string, action: () => void) => () => {
    log('button_click_car_seat_result', { btn_text });
    action();
  };
  const seenRows = useSeenRows<CarSeatRecommendation>(({ goods_uuid }, order_id) =>
    log('page_impression_car_seat_result_product', { tgt_uuid: goods_uuid, order_id }),
  );

  // Ignores products outside the matches, because the events can concern other goods too. The
  // check covers the filtered list in full, including seats not yet revealed. A failed write is
  // swallowed, so it never disturbs the page.
  function storeSetActionTaken(goodsUuid: string) {
    if (!solidRecommends.some(({ goods_uuid }) => goods_uuid === goodsUuid)) return;
    getUserPersistStore(userId ?? '')
      .setItem(PersistKeys.CAR_SEAT_GET_OR_ADDTOBR_TAKEN, 1)
      .catch(() => {});
  }
  // The two events name the product id differently: goods_uuid here, goodsUuid in the next one.
  useBusEvent(J6PubSubEvents.PRODUCT_AFF_LINK_VISITED, ({ goods_uuid }) => storeSetActionTaken(goods_uuid));
  useBusEvent(J6PubSubEvents.BR_ITEM_ADDED_IN_RN, ({ goodsUuid }) => storeSetActionTaken(goodsUuid));

  // Used by the first row or, when there are no seats, by the empty component, so Back and Edit
  // Answers stay reachable either way.
  const header = (
    <ResultHeader
      margin={margin}
      onBack={closePage}
      onEdit={logged('Edit Answer', () => onNextStage(CarSeatQuizeStage.Editing))}
    />
  );
  // The header is part of the first row: as a view of its own it could be clipped, and its backdrop would vanish from
  // behind the card.
  const renderItem: ListRenderItem<CarSeatRecommendation> = ({ item, index }) => (
    <>
      {index === 0 && header}
      <View style={{ marginHorizontal: margin }}>
        <RowBoundary record={item}>
          <CarSeatRecommendCard recommend={item} index={index} width={windowWidth - 2 * margin} />
        </RowBoundary>
      </View>
    </>
  );

  // The initial render count covers the full set of matches, not just the first batch, and is at
  // least 1 for an empty list. The empty component is given the backdrop's height because no card
  // is there to stretch it.
  return (
    <View style={styles.page}>
      <StatusBar statusBarStyle="light-content" />
      <FlatList
        {...seenRows}
        ref={list}
        data={solidRecommends.slice(0, showRecommendsCount)}
        keyExtractor={({ goods_uuid }) => String(goods_uuid)}
        renderItem={renderItem}
        initialNumToRender={Math.max(solidRecommends.length, 1)}
        removeClippedSubviews
        scrollEventThrottle={16}
        onScroll={onScroll}
        ListEmptyComponent={<View style={{ minHeight: ResultBackdrop.size.height }}>{header}</View>}
        ListFooterComponent={
          <ResultFooter
            margin={margin}
            hiddenCount={solidRecommends.length - showRecommendsCount}
            onMore={logged('Read more', () => setShowRecommendsCount(showRecommendsCount + BATCH))}
            onJoin={logged('Join discussion', () => PageNav.openTopicById(carSeatDiscussionTopicId))}
          />
        }
      />
      {showBackToTop && (
        <Animated.View
          style={[
            styles.floating,
            { right: margin, bottom: iosSafeBottomPadding(30), transform: [{ translateY: floatingAnim }] },
          ]}
        >
          <Touchable
            accessibilityRole="button"
            style={styles.top}
            onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
          >
            <ICArrow tintColor={J6Colors.nivoPurple} />
            <SemiboldText style={styles.topText}>TOP</SemiboldText>
          </Touchable>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#E2DFFF' },
  floating: { position: 'absolute' },
  top: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    borderWidth: 1,
    borderColor: J6Colors.nivoPurple,
    backgroundColor: 'white',
  },
  topText: { fontSize: 12, color: J6Colors.nivoPurple },
});
