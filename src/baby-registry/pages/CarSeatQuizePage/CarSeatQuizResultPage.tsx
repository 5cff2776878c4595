import { useRef, useState } from 'react';
import { Animated, Dimensions, FlatList, StyleSheet, View } from 'react-native';
import { carSeatDiscussionTopicId } from '#app/settings.ts';
import { useAppSelector } from '#app/store.ts';
import type { CarSeatRecommendation } from '#baby-registry/data/carSeatRecords.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { useSeenRows } from '#components/list/useSeenRows.ts';
import { getPencilSources, ICArrow, IconFillStyles, IconSizes } from '#components/system-icons/systemIcons.tsx';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { getUserPersistStore, PersistKeys } from '#utils/persistStore.ts';
import { iosSafeBottomPadding, iosStatusBarHeight } from '#utils/screen.ts';
import { CarSeatRecommendCard } from './CarSeatRecommendCard.tsx';
import { ResultHeader } from './img/quizPictures.tsx';
import { CarSeatQuizeStage, QUIZ_PURPLE, type Stage, useScreenLog } from './quiz.ts';
import { BackChevron } from './quizParts.tsx';
import { ResultFooter } from './ResultFooter.tsx';
import { useBackToTop } from './useBackToTop.ts';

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
  const [windowWidth] = useState(() => Dimensions.get('window').width);
  const [solidRecommends] = useState(() => recommends.filter(({ goods_uuid }) => goods_uuid));
  const [showRecommendsCount, setShowRecommendsCount] = useState(BATCH);
  const { showBackToTop, floatingAnim, onScroll } = useBackToTop();
  const margin = Math.max((windowWidth - CARD_WIDTH) / 2, 16);

  const log = useScreenLog('page_impression_car_seat_result');
  const logged = (btn_text: string, action: () => void) => () => {
    log('button_click_car_seat_result', { btn_text });
    action();
  };
  const seenRows = useSeenRows<CarSeatRecommendation>(({ goods_uuid }, order_id) =>
    log('page_impression_car_seat_result_product', { tgt_uuid: goods_uuid, order_id }),
  );

  function storeSetActionTaken(goodsUuid: string) {
    if (!solidRecommends.some(({ goods_uuid }) => goods_uuid === goodsUuid)) return;
    getUserPersistStore(userId ?? '')
      .setItem(PersistKeys.CAR_SEAT_GET_OR_ADDTOBR_TAKEN, 1)
      .catch(() => {});
  }
  useBusEvent(J6PubSubEvents.PRODUCT_AFF_LINK_VISITED, ({ goods_uuid }) => storeSetActionTaken(goods_uuid));
  useBusEvent(J6PubSubEvents.BR_ITEM_ADDED_IN_RN, ({ goodsUuid }) => storeSetActionTaken(goodsUuid));

  const renderItem = useRowRenderer<CarSeatRecommendation>(({ item, index }) => (
    <View style={{ marginHorizontal: margin }}>
      <CarSeatRecommendCard recommend={item} index={index} width={windowWidth - 2 * margin} />
    </View>
  ));

  const header = (
    <View style={{ paddingTop: 70 + iosStatusBarHeight() }}>
      <View style={styles.backdrop}>
        <ResultHeader />
      </View>
      <View style={[styles.titleRow, { marginLeft: margin }]}>
        <BoldText accessibilityRole="header" style={styles.title}>
          {'Based on your\nanswers,'}
        </BoldText>
        <VariantButton
          text="Edit Answers"
          type="outlined"
          color={QUIZ_PURPLE}
          fontStyle="semibold"
          fontSize={16}
          startIcon={getPencilSources(IconSizes.P20, IconFillStyles.Filled)}
          iconStyle={{ tintColor: QUIZ_PURPLE }}
          style={styles.edit}
          onPress={logged('Edit Answer', () => onNextStage(CarSeatQuizeStage.Editing))}
        />
      </View>
      <Text style={[styles.lead, { marginHorizontal: margin }, solidRecommends.length === 0 && styles.aloneOnBackdrop]}>
        we have come up with the following recommendations to get you started:
      </Text>
      <BackChevron style={styles.back} onPress={closePage} />
    </View>
  );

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
        scrollEventThrottle={16}
        onScroll={onScroll}
        ListHeaderComponent={header}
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
  backdrop: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 464,
    alignItems: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  back: { left: 0, padding: 16 },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1, fontSize: 28, lineHeight: 32, color: 'white' },
  edit: {
    paddingVertical: 6,
    paddingHorizontal: 8,
    borderWidth: 0,
    borderRadius: 0,
    borderTopLeftRadius: 14,
    borderBottomLeftRadius: 14,
  },
  lead: { marginTop: 12, marginBottom: 24, fontSize: 18, lineHeight: 23, color: 'white' },
  aloneOnBackdrop: { marginBottom: 200 },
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
