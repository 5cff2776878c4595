/*
 * Draws the card of an earlier weekly report and opens that report when pressed.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { cardFrame } from './cardFrame.ts';
import { getWeekTitle } from './getWeekTitle.ts';
import type { WeeklyReport } from './resolveReport.ts';

interface Props {
  week: WeeklyReport['pastWeeks'][number];
  /**
   * The type of the report now on screen, handed on so that the earlier one opens for the same
   * type.
   */
  reportType?: string;
}

/**
 * The date serves twice: formatted as the card's title, and unchanged as the parameter that
 * selects the report. A card dated 2022-08-21 is titled "Week of Aug 14 - Aug 20" but opens with
 * date=2022-08-21. A tag without a name loses its "Popular in" line, and the card stays usable
 * through its title.
 */
export const PastWeekCard = ({ week: { tag, date }, reportType }: Props) => (
  <Touchable
    accessibilityRole="button"
    style={[cardFrame, styles.card]}
    onPress={() => PageNav.openWeeklyReport({ report_type: reportType, date, page_source: 'past week' })}
  >
    <View style={styles.texts}>
      <Text style={styles.week}>{getWeekTitle(date)}</Text>
      {tag.tag_name ? <SemiboldText style={styles.tag}>{`Popular in ${tag.tag_name}`}</SemiboldText> : null}
    </View>
    <Image source={{ uri: tag.icon_url }} style={styles.icon} />
  </Touchable>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  texts: { flex: 1, gap: 4 },
  week: { fontSize: 14, color: J6Colors.lightText },
  tag: { fontSize: 18, color: J6Colors.darkText },
  icon: { width: 40, height: 40, borderRadius: 10 },
});
