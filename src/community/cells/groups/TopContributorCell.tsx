/*
 * Shows the first topics of a feed response as a column of wide cards in a titled strip. The
 * graph's entries carry only keys and a reason; the topics and groups are looked up in the
 * response's map. "See more" opens no page but publishes an event that asks for the following tab.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { GraphFeedResponse } from '#api/records.ts';
import { cardStyles, Strip } from '#community/cells/Strip.tsx';
import { TopicCell } from '#community/cells/topics/TopicCell.tsx';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { mapGoodsToOption } from '#utils/productPolls.ts';

/**
 * Limits the graph entries, not the cards drawn: if one of the first three has no topic in the
 * map, two cards appear and a fourth entry does not move up.
 */
const MAX_CARDS = 3;

interface Props {
  data?: GraphFeedResponse | null;
  title?: string;
  style?: StyleProp<ViewStyle>;
}

const goToFollowingTab = () => J6PubSub.publish(J6PubSubEvents.GOTO_FOLLOWING_TAB, {});

/**
 * memo compares props by identity, so a response that is changed in place would not be drawn
 * again.
 */
export const TopContributorCell = memo(function TopContributorCell({ data, title, style }: Props) {
  // Missing data, a missing graph and an empty one all draw nothing, so the title never stands
  // over an empty strip.
  if (!data?.graph?.length) return null;
  const { graph, map } = data;
  return (
    <Strip title={title} onSeeMore={goToFollowingTab} style={style}>
      <View style={styles.cards}>
        {graph.slice(0, MAX_CARDS).map((entry) => {
          // A topic that is not in the map makes this undefined, and React then renders nothing
          // for the entry.
          const topic = map?.topics?.[entry.topic ?? ''];
          return (
            topic && (
              <View key={topic.id} style={cardStyles.wide}>
                <TopicCell
                  topic={mapGoodsToOption(topic, map)}
                  group={map?.groups?.[entry.group ?? '']}
                  reason={entry.reason}
                  showReason
                  showAuthor
                  showBadge={false}
                  showGroup={false}
                  showActions={false}
                  expandVideo={false}
                />
              </View>
            )
          );
        })}
      </View>
    </Strip>
  );
});

const styles = StyleSheet.create({ cards: { gap: 12 } });
