/*
 * Renders two buttons side by side, each of which logs its own click event and then opens a
 * composer through PageNav. The page source and the hash tag go to the event and to the composer
 * alike, while the page id goes to the composer alone.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { PageNav } from '#native-modules/PageNav.ts';

/**
 * The bar's height in points. The bar's own style reads it too, so code that reserves room with
 * this constant stays in step with the bar.
 */
export const FLOAT_ACTIONS_HEIGHT = 68;

interface Props {
  /** The composers include this id in the events about what they post. */
  pageId?: string;
  pageSource?: string;
  hash_tag?: string;
}

/** The bar that opens the question composer and the recommendation composer. */
export const RecommendFloatActions = memo(function RecommendFloatActions({ pageId = '', pageSource, hash_tag }: Props) {
  const logParams = { page_source: pageSource, hash_tag };
  // A missing source or tag reaches the composers as an empty string, whereas the events above
  // keep it undefined.
  const query = { page_source: pageSource ?? '', hash_tag: hash_tag ?? '' };
  const ask = () => {
    LoggingEvent.BTN_CLK_PRODUCT_RECOM_ADD_QUESTION(logParams);
    PageNav.createQuestion(undefined, { channel_id: pageId, ...query });
  };
  // The page id travels as parent_page_id here, but as channel_id for a question.
  const recommend = () => {
    LoggingEvent.BTN_CLK_PRODUCT_RECOM_ADD_RECOMMEND(logParams);
    PageNav.createRecommendation(undefined, { parent_page_id: pageId, ...query });
  };
  const content = { tintColor: 'white', textStyle: styles.label, imageStyle: styles.icon };
  return (
    <View style={styles.bar}>
      <J6Button {...content} text="Ask a question" image="add-circle" style={styles.button} onPress={ask} />
      <J6Button
        {...content}
        text="Recommend"
        image="recommend"
        style={[styles.button, styles.green]}
        onPress={recommend}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 13,
    height: FLOAT_ACTIONS_HEIGHT,
    paddingHorizontal: 17,
    backgroundColor: J6Colors.nivoPurple2,
  },
  button: { flex: 1, height: 46, borderRadius: 8, backgroundColor: J6Colors.nivoPurple },
  green: { backgroundColor: J6Colors.nivoGreen },
  icon: { width: 18, height: 18, marginRight: 6 },
  label: { fontSize: 16 },
});
