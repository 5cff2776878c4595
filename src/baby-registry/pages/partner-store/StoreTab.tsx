/*
 * Renders the scrolling content of one store, leaving out each section whose data is missing. Its
 * scroll offset goes two ways: into the shared animated value on the native side, and to
 * `onScroll` as a plain number. The products section records where it ends when it is laid out,
 * and the parent can later use the ref to scroll to that point. Sign-up buttons in the sections
 * receive the store's props, so that `doRegistry` knows the tab and the page source.
 */
import { type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { Animated, Image, type NativeScrollEvent, ScrollView, StyleSheet, View } from 'react-native';
import type { TpbrTab } from '#api/partnerStoreRecords.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { LightText, SemiboldText } from '#components/j6/Text.tsx';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { doRegistry, type StoreProps } from './doRegistry.ts';
import { Section } from './Section.tsx';
import { TpbrCommentsCarousel } from './TpbrCommentsCarousel.tsx';
import { TpbrVideoCard } from './TpbrVideoCard.tsx';
import { footerHideDistance } from './useFooterShift.ts';
import { WelcomeGoods } from './WelcomeGoods.tsx';

export interface StoreTabHandle {
  /** Scrolls the end of the products to this distance from the top of the screen. */
  scrollPastProducts(top: number): void;
}

/**
 * What remains of the props after destructuring is the `StoreProps` part, which is passed on whole
 * as `store`.
 */
interface Props extends StoreProps {
  ref?: Ref<StoreTabHandle>;
  /**
   * Passed to the video card as `renderVideo`, so that a tab in the background holds no player.
   */
  isCurrent: boolean;
  /**
   * Becomes the top padding of the content, which therefore starts below the header that lies over
   * it.
   */
  headerHeight: number;
  /** Follows the scroll offset. */
  scrollY: Animated.Value;
  onScroll(offset: number): void;
  onExpand(): void;
}

/** One store's page: reviews, video, welcome goods, steps and quotes. */
export function StoreTab({ ref, isCurrent, headerHeight, scrollY, onScroll, onExpand, ...store }: Props) {
  const { reviews, videoTopic, product_box, procedure, comments, channel_title } = store.tab;
  const scroller = useRef<ScrollView>(null);
  // Measured from the top of the inner View, so without the header's padding. A ref suffices
  // because no rendering depends on it.
  const productsEnd = useRef<number>(undefined);
  // There is no dependency list, so the handle is renewed on each render and uses the current
  // `headerHeight`. With a header of 300, products that end at 900 and a `top` of 131, it scrolls
  // to 300 + 900 - 131 = 1069. Before the products are laid out, or in a store without them, the
  // call does nothing.
  useImperativeHandle(ref, () => ({
    scrollPastProducts(top) {
      if (productsEnd.current)
        scroller.current?.scrollTo({ y: headerHeight + productsEnd.current - top, animated: true });
    },
  }));
  // The memo keeps one event handler between renders. An `onScroll` that is a new function on each
  // render would defeat it and attach the event anew.
  const followScroll = useMemo(
    () =>
      Animated.event<NativeScrollEvent>([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
        useNativeDriver: true,
        // The native driver moves `scrollY` without JavaScript, so this listener is how plain code
        // learns the offset.
        listener: ({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y),
      }),
    [scrollY, onScroll],
  );
  // An event with the native driver needs the Animated version of the scroll view; a plain
  // ScrollView cannot take it as `onScroll`.
  return (
    <Animated.ScrollView
      ref={scroller}
      contentContainerStyle={{ paddingTop: headerHeight, paddingBottom: footerHideDistance() }}
      scrollEventThrottle={16}
      onScroll={followScroll}
    >
      <View>
        {reviews && <Reviews {...reviews} />}
        {videoTopic && (
          <Section title={videoTopic.title}>
            <TpbrVideoCard
              topic={videoTopic}
              renderVideo={isCurrent}
              pageSource={store.pageSource}
              channelTitle={channel_title}
            />
          </Section>
        )}
        {product_box && (
          <Section
            title={product_box.title}
            onLayout={({ nativeEvent: { layout } }) => {
              // Runs again when the section changes its size or place, for example when more
              // products are shown, so the recorded end stays current. The inner View is the
              // parent that `layout.y` refers to.
              productsEnd.current = layout.y + layout.height;
            }}
          >
            <WelcomeGoods {...product_box} store={store} onExpand={onExpand} />
          </Section>
        )}
        {procedure && <Steps {...procedure} store={store} />}
        {comments && <TpbrCommentsCarousel comments={comments} />}
      </View>
    </Animated.ScrollView>
  );
}

/**
 * Comes first on the page and so goes without the divider. The text is the key, so two reviews in
 * a store must not have the same content.
 */
function Reviews({ title, items = [] }: NonNullable<TpbrTab['reviews']>) {
  return (
    <Section title={title} hideDivider>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.reviews}>
        {items.map(({ img, content }) => (
          <View key={content} style={styles.review}>
            <Image source={{ uri: img }} style={styles.reviewImage} />
            <SemiboldText numberOfLines={3} style={styles.reviewText}>
              {content}
            </SemiboldText>
          </View>
        ))}
      </ScrollView>
    </Section>
  );
}

/**
 * A step's button is optional and opens its own URL, while the logging details come from `store`.
 * Steps are keyed by name, which must be unique in the list.
 */
function Steps({ title, steps = [], tip, store }: NonNullable<TpbrTab['procedure']> & { store: StoreProps }) {
  return (
    <Section title={title}>
      {steps.map(({ icon, name, content, button }) => (
        <View key={name} style={styles.step}>
          <Image source={{ uri: icon }} style={styles.stepIcon} />
          <View style={styles.stepTexts}>
            <SemiboldText style={styles.stepName}>{name}</SemiboldText>
            <MarkdownText markdown={content} textStyle={styles.stepContent} />
            {button && (
              <VariantButton
                text={button.text}
                color={button.color}
                fontStyle="semibold"
                style={styles.stepButton}
                onPress={() => doRegistry(LoggingEvent.BUTTON_CLICK_BABY_REGISTRY_TO_CREATE, button.url, store)}
              />
            )}
          </View>
        </View>
      ))}
      {tip ? <LightText style={styles.tip}>{tip}</LightText> : null}
    </Section>
  );
}

/**
 * Some sizes depend on each other. The review image is 82 high because the card's 84 includes a
 * border of 1 on both edges. The last card's margin of 10 and the list's right padding of 6 add up
 * to the 16 on the left.
 */
const styles = StyleSheet.create({
  reviews: { paddingLeft: 16, paddingRight: 6 },
  review: {
    flexDirection: 'row',
    alignItems: 'center',
    width: 188,
    height: 84,
    marginRight: 10,
    overflow: 'hidden',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: J6Colors.border,
  },
  reviewImage: { width: 82, height: 82 },
  reviewText: { flex: 1, paddingHorizontal: 6, fontSize: 14, textAlign: 'center' },
  step: { flexDirection: 'row', columnGap: 16, marginHorizontal: 16 },
  stepIcon: { width: 56, height: 56 },
  stepTexts: { flex: 1, rowGap: 4 },
  stepName: { fontSize: 16 },
  stepContent: { fontSize: 15 },
  stepButton: { alignSelf: 'flex-start', marginTop: 6, paddingHorizontal: 16 },
  tip: { marginHorizontal: 16, fontSize: 14 },
});
