/*
 * Chooses what stands under a topic: registry promotions, or one button with the topic's own link.
 * TopicRegistryPromos loads the promotions and reports back through onLoadData, which sets the
 * state that lets CallToAction appear. The promotions stay mounted either way, because they do the
 * loading.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { Icon } from '#components/Icon.tsx';
import { BarButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { followLink } from '#utils/contentLinks.ts';
import { isProductLikeTopic, isPromotionTopic, isURLTopic } from '#utils/TopicUtils.ts';
import { TopicRegistryPromos } from './TopicRegistryPromos.tsx';

/**
 * Needs both a link and a title, since the title is the button's text. The abstract is optional,
 * and without url_icon a money icon takes its place. The click is logged before followLink decides
 * whether the address may be opened, so a refused link still leaves an event.
 */
function CallToAction({ topic }: { topic: TopicRecord }) {
  const { id, url_path: url, url_title: title, url_abstract, url_icon } = topic;
  if (isProductLikeTopic(topic) || isPromotionTopic(topic) || isURLTopic(topic) || !url || !title) return null;
  const open = () => {
    LoggingEvent.BTN_CLK_FORUM_TOPIC_CTA_BUTTON({ topic_id: id, url, button_text: title });
    followLink(url, NativeNavigator.openURL);
  };
  return (
    <View style={styles.box}>
      {url_abstract ? (
        <View style={styles.row}>
          {url_icon ? (
            <Image source={{ uri: url_icon }} style={styles.icon} />
          ) : (
            <Icon name="money" size={36} color={J6Colors.nivoPurple} />
          )}
          <Text style={styles.abstract}>{url_abstract}</Text>
        </View>
      ) : null}
      <BarButton text={title} style={styles.button} textStyle={styles.title} onPress={open} />
    </View>
  );
}

/** Partner stores' offers under a topic, or the topic's own link when there is no offer data. */
export function TopicOffers({ topic }: { topic: TopicRecord }) {
  // Starts as true so that the link does not flash up while the request is running. An empty list
  // of promos also counts as data and keeps the link away.
  const [hasPromos, setHasPromos] = useState(true);
  return (
    <>
      <TopicRegistryPromos topicId={topic.id} onLoadData={setHasPromos} />
      {!hasPromos && <CallToAction topic={topic} />}
    </>
  );
}

const styles = StyleSheet.create({
  box: { margin: 16, padding: 16, gap: 12, borderRadius: 8, backgroundColor: J6Colors.grayBg },
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 36, height: 36 },
  abstract: { flex: 1, marginLeft: 12, fontSize: 16, lineHeight: 20 },
  button: { paddingHorizontal: 12 },
  title: { fontSize: 16 },
});
