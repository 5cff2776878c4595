/*
 * Shows recommended groups as a strip of cards, or an empty view if there are none. It logs one
 * impression when it mounts. The strip gets a "See more" handler only if hasmore is set; a press
 * on it is logged and then opens the full list, with the current page named as its source.
 */
import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { GroupRecord, WireFlag } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { CardScroller, Strip } from '#community/cells/Strip.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { RecGroupCell } from './RecGroupCell.tsx';

/**
 * Applied before the gaps in the list are skipped, so an undefined entry uses up a place: one gap
 * among the first 8 entries leaves 7 cards.
 */
const MAX_CARDS = 8;

interface Props {
  groups?: (GroupRecord | undefined)[];
  /**
   * A missing or empty title is replaced by a default heading.
   */
  title?: string;
  hasmore?: WireFlag;
  logCtx?: LogCtx;
  style?: StyleProp<ViewStyle>;
}

/** The strip of recommended groups. */
export const GroupsCell = memo(function GroupsCell({ groups, title, hasmore, logCtx, style }: Props) {
  const component = useAnalyticsComponent();
  // This hook has to stay above the early return, because React needs the same hooks in the same
  // order on every render. The impression is thus logged for an empty list too.
  useOnMount(() => LoggingEvent.PAGE_IMP_FORUM_RECOMMENDED_GROUPS_LIST());
  if (!groups?.length) return <View />;

  const seeMore = () => {
    LoggingEvent.BTN_CLK_FORUM_RECOMMENDED_GROUPS_SEE_MORE();
    PageNav.openRecommendGroupsList({ pageSource: AppInfo.currentPageName(component) });
  };
  return (
    <Strip title={title || 'RECOMMENDED GROUPS'} onSeeMore={hasmore ? seeMore : undefined} style={style}>
      <CardScroller>
        {groups
          .slice(0, MAX_CARDS)
          .map((group) => group && <RecGroupCell key={group.id} group={group} logCtx={logCtx} />)}
      </CardScroller>
    </Strip>
  );
});
