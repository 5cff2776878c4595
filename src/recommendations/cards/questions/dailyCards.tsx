/*
 * Renders two cards of the daily feed: a heading with date and title, and a question card that
 * opens its topic or starts a new question or recommendation. Every way out of the question card
 * carries the same page source and the feed's date. The two buttons log their click first and then
 * navigate, whereas a tap on the card itself hands its context to the topic page.
 */
import { StyleSheet, View } from 'react-native';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { CardContainer } from '#recommendations/cards/parts/CardContainer.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import type { FeedCardProps } from '../feedCard.ts';

const PAGE_SOURCE = 'recom_homepage_dailypick';

/**
 * index must be the header's position in the list: the one at 0 gets a top margin of 25, and later
 * ones get 50 to set them off from the cards above.
 */
export function DailyHeaderCard({ feed, index }: Pick<FeedCardProps, 'feed'> & { index: number }) {
  return (
    <View style={[styles.header, { marginTop: index === 0 ? 25 : 50 }]}>
      <Text style={styles.date}>{feed.date}</Text>
      <BoldText accessibilityRole="header" style={styles.day}>
        {feed.title}
      </BoldText>
    </View>
  );
}

export function DailyQuestionCard({ feed, pageId = '' }: Pick<FeedCardProps, 'feed' | 'pageId'>) {
  const { topic, date } = feed;
  // An entry without a topic draws nothing, and the handlers below can rely on topic.id.
  if (!topic) return null;
  // Spread into both the log events and the navigation params, so that a click and the screen it
  // opens report the same source and date.
  const source = { page_source: PAGE_SOURCE, date };
  const ask = () => {
    LoggingEvent.BTN_CLK_PRODUCT_RECOM_ADD_QUESTION({ ...source, topic_id: topic.id });
    PageNav.createQuestion(undefined, { channel_id: pageId, ...source });
  };
  const recommend = () => {
    LoggingEvent.BTN_CLK_PRODUCT_RECOM_ADD_RECOMMEND({ ...source, topic_id: topic.id });
    // Differs from createQuestion above, which names the page channel_id and gets no topic: here
    // the page is parent_page_id and the topic's id goes along.
    PageNav.createRecommendation(undefined, { parent_page_id: pageId, topic_id: topic.id, ...source });
  };
  // logCtx spells its key pageSource while the params above use page_source, so the source object
  // cannot simply be spread into it.
  return (
    <CardContainer>
      <TapArea onPress={() => PageNav.openTopicById(topic.id, { logCtx: { pageSource: PAGE_SOURCE, date } })}>
        <Text style={styles.kind}>{feed.title}</Text>
        <SemiboldText style={styles.question}>{topic.title}</SemiboldText>
        <View style={styles.bar}>
          <J6Button
            text="Ask a question"
            image="add-circle"
            style={styles.button}
            textStyle={styles.buttonText}
            imageStyle={[styles.icon, { tintColor: J6Colors.nivoPurple }]}
            onPress={ask}
          />
          <View style={styles.divider} />
          <J6Button
            text="Recommend"
            image="recommend"
            style={styles.button}
            textStyle={styles.buttonText}
            imageStyle={[styles.icon, { tintColor: J6Colors.nivoGreen }]}
            onPress={recommend}
          />
        </View>
      </TapArea>
    </CardContainer>
  );
}

/**
 * Margins do not collapse in React Native, so the space between kind and question is 6 + 0 = 6;
 * the single-side values override the margin of 16. The divider has no height of its own and
 * stretches to the bar's.
 */
const styles = StyleSheet.create({
  header: { marginHorizontal: 16 },
  date: { fontSize: 14, color: J6Colors.darkText },
  day: { fontSize: 24, color: J6Colors.darkText },
  kind: { margin: 16, marginBottom: 6, fontSize: 14, lineHeight: 18, color: J6Colors.lightText },
  question: { margin: 16, marginTop: 0, fontSize: 18, lineHeight: 24, color: J6Colors.darkText },
  bar: { flexDirection: 'row', height: 54, borderTopWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.border },
  button: { flex: 1 },
  buttonText: { fontSize: 16, color: J6Colors.darkText },
  icon: { width: 18, height: 18, marginRight: 6 },
  divider: { width: StyleSheet.hairlineWidth, backgroundColor: J6Colors.border },
});
