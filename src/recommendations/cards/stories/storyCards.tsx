/*
 * Shows a community story, or a comment on one, as a card that opens its topic. `StoryFrame` holds
 * what the two share: the tap area, the optional heading and the optional card frame. Each card
 * checks that its feed item has the record it needs, and supplies the content and the action for a
 * tap.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RecommendFeedItem } from '#api/recommendations.ts';
import type { ReplyRecord } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { BRStoryCard } from '#community/cards/BRStoryCard.tsx';
import { StoryContent } from '#community/cells/topics/StoryContent.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { CardContainer } from '#recommendations/cards/parts/CardContainer.tsx';
import { CardHeading } from '#recommendations/cards/parts/CardHeading.tsx';
import { ReplyReactionRow } from '#recommendations/cards/parts/ReactionRow.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';

interface Props {
  feed: RecommendFeedItem;
  /** Shows the item's own title above the story. */
  showStoryType?: boolean;
  /** Leaves out the card frame. */
  unravelCard?: boolean;
}

/**
 * `area` collects what is left of the props, which is the tap handler and the children.
 */
function StoryFrame({ feed, showStoryType, unravelCard, ...area }: Props & { onPress(): void; children: ReactNode }) {
  const story = (
    <TapArea onPress={area.onPress}>
      {showStoryType && <CardHeading title={feed.title} color={feed.styles?.title_color} />}
      {area.children}
    </TapArea>
  );
  // `unravelCard` drops only the container; the tap area and the heading stay, so the story works
  // the same inside another card.
  return unravelCard ? story : <CardContainer>{story}</CardContainer>;
}

export function StoryCard(props: Props) {
  const { topic, type } = props.feed;
  // Without a topic there is neither content nor a page to open, so not even the frame is drawn.
  if (!topic) return null;
  return (
    <StoryFrame {...props} onPress={() => PageNav.openTopic(topic, type)}>
      <View style={styles.story}>
        <SemiboldText style={styles.title}>{topic.title}</SemiboldText>
        <StoryContent topic={topic} />
      </View>
    </StoryFrame>
  );
}

export function StoryCommentCard(props: Props) {
  // Must stay above the early return, since React needs the same hooks in the same order on each
  // render.
  const component = useAnalyticsComponent();
  const { reply, id } = props.feed;
  if (!reply) return null;
  // The page name is looked up at the moment of the tap, not during the render. A comment without
  // a `topic_id` is still shown, but a tap on it opens nothing.
  const open = () => {
    if (reply.topic_id) PageNav.openTopicWithProps(reply.topic_id, AppInfo.currentPageName(component), { replyId: id });
  };
  return (
    <StoryFrame {...props} onPress={open}>
      <StoryCommentContent reply={reply} />
    </StoryFrame>
  );
}

/**
 * The text and the registry card are each left out when their field is empty; the reactions are
 * drawn either way. The ternaries end in null because a bare `''` from `&&` would be a string
 * outside a `Text`, which React Native does not accept.
 */
function StoryCommentContent({ reply }: { reply: ReplyRecord }) {
  return (
    <>
      {reply.desc ? (
        <Text numberOfLines={3} style={styles.text}>
          {reply.desc}
        </Text>
      ) : null}
      {reply.br_uuid ? <BRStoryCard registry={reply.br_uuid} replyId={reply.id} style={styles.registry} /> : null}
      <ReplyReactionRow reply={reply} style={styles.bottomLine} />
    </>
  );
}

const styles = StyleSheet.create({
  story: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  title: { fontSize: 18, color: J6Colors.darkText },
  text: { marginTop: 12, marginHorizontal: 16, fontSize: 16, lineHeight: 20, color: J6Colors.black },
  registry: { marginTop: 16, marginHorizontal: 16 },
  bottomLine: { marginHorizontal: 16 },
});
