/*
 * Loads the registry promotions of one topic and shows them as a strip of cells that scrolls
 * sideways. Once loading is over, one effect tells the owner whether the response had data, while
 * another logs an impression if there are offers to see. Without offers nothing is drawn, but the
 * owner is still told. A press on a cell logs the store and then follows the promotion's link.
 */
import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import type { Id } from '#api/records.ts';
import { fetchBabyRegistryPromos, type RegistryPromo } from '#api/topics.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { LightText, SemiboldText } from '#components/j6/Text.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { followLink } from '#utils/contentLinks.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { GoodsChannelTypes } from '#utils/recordValues.ts';

/**
 * Names used as target_type in the click event. A channel type that is not listed yields
 * undefined, and the event then goes out without a target_type.
 */
const STORES: Record<number, string> = {
  [GoodsChannelTypes.TYPE_AMAZON]: 'amazon',
  [GoodsChannelTypes.TYPE_TARGET]: 'target',
  [GoodsChannelTypes.TYPE_BBBABY]: 'buybuybaby',
};

interface Props {
  topicId: Id;
  /** Called with whether the response had data for this topic, even if it lists no offers. */
  onLoadData?: (hasData: boolean) => void;
}

/** Partner stores' promotions for starting a registry with them. */
export function TopicRegistryPromos({ topicId, onLoadData }: Props) {
  const { status, data } = useLoad(() => fetchBabyRegistryPromos(topicId));
  const { promos = [], note } = data ?? {};
  // Differs from hasPromos: a response with an empty promos list has data but no offers, while a
  // failed request or a response without data has neither.
  const hasData = Boolean(data);
  const hasPromos = promos.length > 0;
  // Nothing is reported while loading, because data is still absent then and the owner would take
  // that for a final "no". The callback is a dependency, so owners should pass a stable function
  // such as a state setter; a new function on each render would be called again each time.
  useEffect(() => {
    if (status !== 'loading') onLoadData?.(hasData);
  }, [status, hasData, onLoadData]);
  // Logs once when offers first appear, not on each render, and again only if the topic changes
  // while there are offers.
  useEffect(() => {
    if (hasPromos) LoggingEvent.PAGE_IMP_FORUM_TOPIC_BABY_REGISTRY_PROMOTE({ topic_id: topicId });
  }, [hasPromos, topicId]);

  // Must stay below the effects: hooks have to run on every render, and the owner needs its answer
  // even when nothing is drawn.
  if (!hasPromos) return null;
  const open = ({ channel_type, cta_link }: RegistryPromo) => {
    LoggingEvent.BTN_CLCK_FORUM_TOPIC_BABY_REGISTRY_TO_CREATE({
      target_type: STORES[channel_type],
      topic_id: topicId,
    });
    followLink(cta_link, PageNav.openUrl);
  };
  // Cells are keyed by channel_type, so the list should hold one promotion per channel.
  return (
    <View style={styles.strip}>
      <LightText style={styles.note}>{note}</LightText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cells}>
        {promos.map((promo) => (
          <RowBoundary key={promo.channel_type} record={promo}>
            <Touchable accessibilityRole="button" style={styles.cell} onPress={() => open(promo)}>
              <Image source={{ uri: promo.icon_url }} style={styles.icon} />
              <View style={styles.texts}>
                <SemiboldText numberOfLines={1} style={styles.title}>
                  {promo.title}
                </SemiboldText>
                <MarkdownText
                  lightFont
                  numberOfLines={2}
                  markdown={promo.description}
                  textStyle={styles.description}
                  boldTextStyle={styles.bold}
                />
                <View style={styles.link}>
                  <MarkdownText boldFont numberOfLines={1} markdown={promo.cta_text} textStyle={styles.linkText} />
                  <Icon name="arrow-right" size={14} color={J6Colors.highlightRed} />
                </View>
              </View>
            </Touchable>
          </RowBoundary>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * A cell is 304 wide; after 24 of padding, a 55 icon and a margin of 12, its texts get 213, which
 * is why they are cut to one or two lines.
 */
const styles = StyleSheet.create({
  strip: { paddingBottom: 12, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: J6Colors.border },
  note: { marginVertical: 12, marginHorizontal: 14, fontSize: 14, color: J6Colors.lightText },
  cells: { gap: 6, paddingHorizontal: 14 },
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    width: 304,
    minHeight: 85,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: J6Colors.lightGray,
  },
  icon: { width: 55, height: 55 },
  texts: { flex: 1, marginLeft: 12 },
  title: { fontSize: 14 },
  description: { fontSize: 12, lineHeight: 15, color: J6Colors.lightText },
  bold: { color: J6Colors.darkText },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 2 },
  linkText: { fontSize: 13, textDecorationLine: 'underline', color: J6Colors.highlightRed },
});
