/*
 * Supplies RecommendFeedList with the Ideas variant: its feeds, a footer and a floating bar with
 * the buttons for adding and sharing. Pages come from loadIdeas through useFeeds, whose loading
 * state and retry also drive the footer. The add button is at the same time the anchor of a
 * tutorial tooltip, and pressing either one leads to openDiscoverPage. The tooltip is offered
 * through useIdeasTabCheck, which hands over a test for whether Ideas is still on top.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getIdeasFeedV2 } from '#api/recommendations.ts';
import { useIdeasTabCheck, useTutorial } from '#baby-registry/components/tutorialTooltips.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { LoadingMoreFooter } from '#components/list/LoadingMoreFooter.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { KEY_TUTORIAL_ADD_ITEM } from '#native-modules/NativeStoragePrefs.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { LIST_PAGE_SOURCES } from '#recommendations/cards/cardTable.tsx';
import { FloatingBar } from '#recommendations/components/FloatingBar.tsx';
import { type FeedTabProps, RecommendFeedList } from '#recommendations/components/RecommendFeedList.tsx';
import { type TopFeedPage, useFeeds } from '#recommendations/data/useFeeds.ts';

/**
 * Turns a missing response, or one without these fields, into an empty page: undefined gives {
 * items: [], next_offset: 0 }, so callers need no check of their own.
 */
async function loadIdeas(offset: number): Promise<TopFeedPage> {
  const { feed_items = [], next_offset = 0 } = (await getIdeasFeedV2(offset)) ?? {};
  return { items: feed_items, next_offset };
}

/**
 * Discover opens as a separate page and the selected tab stays Ideas, so the visit to "add items"
 * has to be logged by hand. Button and tooltip share this function and therefore log alike.
 */
function openDiscoverPage(): void {
  const page_source = LIST_PAGE_SOURCES.ideas;
  PageNav.openDiscoverPage(page_source);
  LoggingEvent.PAGE_IMPRESSION_NIVO_REGISTRY_HOME({ type: 'add items', page_source });
}

/** The registry's summary, a page of ideas, and the new feed below them. */
export function RegistryIdeasList(props: FeedTabProps) {
  const feeds = useFeeds(loadIdeas, props.isOnScreen);
  // Filled by the button in the floating bar and read by the tooltip as its anchor. The ref has to
  // stay on that button, or the tooltip loses its place.
  const addButton = useRef<View>(null);

  const tutorial = useTutorial({
    key: KEY_TUTORIAL_ADD_ITEM,
    message: 'Click here to add items by stores or categories.',
    anchor: addButton,
    impressionEvent: LoggingData.PAGE_IMPRESSION_TOOLTIP_ADD_ITEM,
    clickEvent: LoggingData.BUTTON_CLICK_TOOLTIP_ADD_ITEM,
    onPress: openDiscoverPage,
  });
  useIdeasTabCheck(async (isOnTop) => {
    // isOnTop is asked after the wait, because the user may have left Ideas while isDue was
    // pending. If the tooltip is not due, it is not asked at all.
    if (!(await tutorial.isDue()) || !isOnTop()) return;
    tutorial.logImpression();
    await tutorial.show();
  });

  // The props are spread first, so the variant, feeds, footer and bar given here win over any
  // passed in.
  return (
    <RecommendFeedList
      {...props}
      variant="ideas"
      feeds={feeds}
      footer={
        <View style={styles.footer}>
          <LoadingMoreFooter loadingState={feeds.loadingState} noResult={feeds.noResult} onRetry={feeds.retry} />
        </View>
      }
      renderFloatingBar={(ref) => (
        <FloatingBar ref={ref} style={styles.bar}>
          <Touchable
            ref={addButton}
            accessibilityRole="button"
            style={[styles.button, styles.add]}
            onPress={openDiscoverPage}
          >
            <Icon name="plus" size={20} color="white" />
            <SemiboldText style={styles.addText}>Add Items</SemiboldText>
          </Touchable>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="Share"
            style={styles.button}
            onPress={() => props.onPressShare?.()}
          >
            <Icon name="share" color="white" />
          </Touchable>
        </FloatingBar>
      )}
    />
  );
}

/**
 * The later entry of a style array wins, so the add button is 174 wide and keeps the height of 50.
 * The share button stays 50 by 50, and a radius of 25, half of that, makes it round.
 */
const styles = StyleSheet.create({
  footer: { paddingBottom: 80 },
  bar: { gap: 12 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: J6Colors.nivoPurple,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.25)',
  },
  add: { width: 174, gap: 8 },
  addText: { fontSize: 18, color: 'white' },
});
