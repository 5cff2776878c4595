/*
 * Lists the givers by rank, with the viewer among them under the name "You". The ranking comes in
 * as a prop while the viewer loads separately, so the list can render before she is known and
 * gains or renames her row afterwards. Rank is nothing but the position in the list: `withViewer`
 * must keep the order, and the heading, medals and numbers all follow from its result. A tap on a
 * row opens that giver's profile.
 */
import { StyleSheet, View } from 'react-native';
import type { GiftRankItem, UserRecord } from '#api/records.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { IcRank1, IcRank2, IcRank3 } from '#img/ic_rank.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { isSameId } from '#utils/ids.ts';
import { timeFromNow } from '#utils/timeFromNow.ts';

/**
 * Indexed by position: 0 to 2 give a medal, and from 3 on `at` returns undefined.
 */
const MEDALS = [IcRank1, IcRank2, IcRank3];

interface Props {
  /** Sorted by rank, best first. */
  items: GiftRankItem[];
  /** Seconds since 1970; 0 when not known. */
  giftTimeModified?: number;
}

/** Adds the viewer's own row, named "You", to the ranking. */
function withViewer(items: GiftRankItem[], viewer?: UserRecord): GiftRankItem[] {
  if (!viewer) return items;
  const isViewer = ({ giver }: GiftRankItem) => isSameId(giver.id, viewer.id);
  // The viewer goes last with 0 gifts, which keeps the best-first order. The check for an existing
  // row prevents a second one, and with it a duplicate React key.
  const ranking = items.some(isViewer) ? items : [...items, { giver: viewer, gift_count: 0 }];
  // Copies the row and the giver before renaming, since both belong to the caller. With Ann 5, Bea
  // 4 and no row for the viewer, the result is Ann 5, Bea 4, You 0.
  return ranking.map((item) => (isViewer(item) ? { ...item, giver: { ...item.giver, first_name: 'You' } } : item));
}

/** The ranking of the givers in a gift-exchange topic. */
export function GiftRankCards({ items, giftTimeModified = 0 }: Props) {
  const component = useAnalyticsComponent();
  const { data: viewer } = useLoad(() => AppInfo.getCurrentUser());
  // Tests `items` and not `ranking`, so that an empty ranking stays hidden instead of showing the
  // viewer alone with 0 gifts.
  if (items.length === 0) return null;
  const ranking = withViewer(items, viewer);
  return (
    <View style={styles.block}>
      <View style={styles.heading}>
        <View style={styles.rule} />
        <View>
          <SemiboldText style={styles.title}>{`TOP ${ranking.length} GIFTERS`}</SemiboldText>
          {giftTimeModified ? <Text style={styles.updated}>{`Updated ${timeFromNow(giftTimeModified)}`}</Text> : null}
        </View>
        <View style={styles.rule} />
      </View>
      {ranking.map(({ giver, gift_count }, index) => {
        // Also decides the row's look: a row with a medal gets the tinted background, and index 3
        // is the first to show a number, 4.
        const Medal = MEDALS.at(index);
        return (
          <RowBoundary key={giver.id} record={giver}>
            <Touchable
              accessibilityRole="button"
              style={[styles.row, Medal && styles.best]}
              onPress={() =>
                PageNav.openProfile(giver.id, UnilogInfoManager.genPageSource(component, 'gift-rank-card'))
              }
            >
              <View style={styles.rank}>
                {Medal ? <Medal /> : <SemiboldText style={styles.number}>{index + 1}</SemiboldText>}
              </View>
              <ProfileImage user={giver} size={36} showBadge={false} borderWidth={0} />
              <SemiboldText numberOfLines={1} style={styles.name}>
                {giver.first_name}
              </SemiboldText>
              <Icon name="gift2" size={18} color={J6Colors.nivoPurple} />
              <SemiboldText style={styles.count}>{gift_count}</SemiboldText>
            </Touchable>
          </RowBoundary>
        );
      })}
    </View>
  );
}

/**
 * The radius of `best` is half the row height of 52, which rounds the ends fully. The fixed width
 * of `rank` keeps the pictures aligned below each other, whether a medal or a number stands before
 * them.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: 16, paddingVertical: 8 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 12 },
  rule: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: J6Colors.grey },
  title: { fontSize: 14, textAlign: 'center' },
  updated: { fontSize: 12, textAlign: 'center', color: J6Colors.lightText },
  row: { flexDirection: 'row', alignItems: 'center', height: 52, marginBottom: 4, paddingHorizontal: 12 },
  best: { borderRadius: 26, backgroundColor: J6Colors.lightGray },
  rank: { width: 32, alignItems: 'center', marginRight: 8 },
  number: { fontSize: 16, color: J6Colors.lightText },
  name: { flex: 1, marginHorizontal: 12, fontSize: 16 },
  count: { minWidth: 24, marginLeft: 6, fontSize: 16, textAlign: 'right' },
});
