/*
 * Offers stored keywords as pressable pills, the user's history above the trending ones. Both
 * lists come from the store, and a pressed keyword goes to the parent through `onSearch` and is
 * logged under an event of its section. Clear empties the history in the store, and with it goes
 * the whole section.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { clearSearchHistory, selectSearchHistory, selectSearchTrending } from '#app/slices/search.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';

interface SectionProps {
  title: string;
  keywords: string[];
  /**
   * Sits at the right end of the header; the history puts its Clear button here.
   */
  action?: ReactNode;
  onPress(keyword: string): void;
}

function Section({ title, keywords, action, onPress }: SectionProps) {
  // Title and action go too, so Clear is not offered for an empty history.
  if (keywords.length === 0) return null;
  // Keywords become strings before duplicates are dropped, because the text is also the React key:
  // [2027, '2027', 'sleep'] gives the two pills 2027 and sleep. Repeated keys would confuse
  // React's matching of the pills.
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {action}
      </View>
      <View style={styles.pills}>
        {[...new Set(keywords.map(String))].map((keyword) => (
          <Touchable
            key={keyword}
            accessibilityRole="button"
            hitSlop={touchArea(80, 30)}
            style={styles.pill}
            onPress={() => onPress(keyword)}
          >
            <Text numberOfLines={1} style={styles.link}>
              {keyword}
            </Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

interface Props {
  /**
   * Adds a line above the sections; the keywords stay available below it.
   */
  showNoResult: boolean;
  onSearch(keyword: string): void;
}

/** The user's recent keywords and the trending ones. */
export function KeywordSections({ showNoResult, onSearch }: Props) {
  const dispatch = useAppDispatch();
  const history = useAppSelector(selectSearchHistory);
  const trending = useAppSelector(selectSearchTrending);
  return (
    <View>
      {showNoResult && <Text style={styles.noResult}>No result</Text>}
      <Section
        title="Search History"
        keywords={history}
        action={
          <Touchable accessibilityRole="button" hitSlop={touchArea(18)} onPress={() => dispatch(clearSearchHistory())}>
            <Text style={styles.link}>Clear</Text>
          </Touchable>
        }
        onPress={(keyword) => {
          // The keyword is passed on exactly as stored, including outer spaces, and the event
          // carries the same text.
          onSearch(keyword);
          LoggingEvent.BTN_CLK_FORUM_SEARCH_HISTORY_KEYWORD({ keyword });
        }}
      />
      <Section
        title="Trending"
        keywords={trending}
        onPress={(keyword) => {
          onSearch(keyword);
          LoggingEvent.BTN_CLK_FORUM_SEARCH_TRENDING_KEYWORD({ keyword });
        }}
      />
    </View>
  );
}

/**
 * A pill has a fixed height of 30, so a long keyword is held to the row's width by `maxWidth` and
 * cut to one line instead of wrapping.
 */
const styles = StyleSheet.create({
  noResult: { marginVertical: 24, fontSize: 18, textAlign: 'center' },
  section: { paddingHorizontal: 16, paddingVertical: 12 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 14, color: J6Colors.darkText },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 12 },
  pill: {
    maxWidth: '100%',
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: J6Colors.nivoPurple,
  },
  link: { fontSize: 14, color: J6Colors.nivoPurple },
});
