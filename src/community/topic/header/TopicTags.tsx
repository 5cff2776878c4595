/*
 * Shows a question's tags as a row of buttons that scrolls sideways, led by a button for adding
 * more. A press on a tag logs it and opens the tag's page, while adding is left to the owner. Tags
 * without a name are dropped first; the rest decide whether there is room for another, and only
 * then are the hidden ones taken out.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type { TagRecord } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';

/**
 * Hidden tags count towards this limit too: three visible and two hidden tags make five, and the
 * add button disappears.
 */
const MAX_TAGS = 5;
/** These tags only name the app in which a question was asked. */
const HIDDEN_TAGS = ['nivo cavelin', 'nivo tollan', 'ilo', 'nivo'];

interface Props {
  tags?: TagRecord[];
  onAddTags?: () => void;
}

export function TopicTags({ tags = [], onAddTags }: Props) {
  const component = useAnalyticsComponent();
  // Dropping nameless tags here also lets the code below call toLowerCase on each name.
  // HIDDEN_TAGS must be written in lower case, since names are lowered before they are compared.
  const given = tags.filter((tag) => tag.tag_name);
  const open = ({ uuid, tag_name }: TagRecord) => {
    LoggingEvent.BTN_CLK_PRODUCT_RECOM_TAG_SELECT({ hash_tag: tag_name, page_source: 'question page' });
    PageNav.openTagPage(uuid, { pageSource: AppInfo.currentPageName(component) });
  };
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tags}
    >
      {given.length < MAX_TAGS && (
        <J6Button
          text="Tags"
          image="add-circle"
          style={[styles.tag, styles.add]}
          textStyle={styles.text}
          imageStyle={styles.plus}
          onPress={onAddTags}
        />
      )}
      {given
        .filter(({ tag_name }) => !HIDDEN_TAGS.includes(tag_name.toLowerCase()))
        .map((tag) => (
          <J6Button
            key={tag.uuid}
            text={tag.tag_name}
            style={styles.tag}
            textStyle={styles.text}
            onPress={() => open(tag)}
          />
        ))}
    </ScrollView>
  );
}

/**
 * Without flexGrow 0 the ScrollView could stretch down the page. A radius of 15 on a height of 30
 * gives fully round ends.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginVertical: 12 },
  tags: { gap: 8, paddingHorizontal: 16 },
  tag: { height: 30, paddingHorizontal: 14, borderRadius: 15, backgroundColor: J6Colors.nivoPurple3 },
  add: { borderWidth: 1, borderColor: J6Colors.nivoPurple40, backgroundColor: 'white' },
  text: { fontSize: 14 },
  plus: { width: 16, height: 16, marginRight: 4 },
});
