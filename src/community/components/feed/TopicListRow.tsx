/*
 * Chooses the component for a feed row: a topic record becomes a topic cell, and a string key
 * becomes a strip or an ad. The page supplies the groups strip and the ad settings, whereas the
 * two gift strips load their own data.
 */
import type { ReactNode, Ref } from 'react';
import type { TopicFeedResponse } from '#api/records.ts';
import type { AdRowHandle } from '#community/ads/AdCallToAction.tsx';
import { TopicListAd } from '#community/ads/AdRow.tsx';
import { GroupsCell } from '#community/cells/groups/GroupsCell.tsx';
import { TopicCell } from '#community/cells/topics/TopicCell.tsx';
import type { TopicCellProps } from '#community/cells/topics/topicCellProps.ts';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { TopGifterCell } from './gifts/TopGifterCell.tsx';
import { TopGiftForwardCell } from './gifts/TopGiftForwardCell.tsx';
import { type FeedRow, isAdRow } from './topicFeedRows.ts';

/**
 * The row itself supplies the topic and its group. Other cell props pass through untouched.
 */
interface Props extends Omit<TopicCellProps, 'topic' | 'group'> {
  row: FeedRow;
  isFirst: boolean;
  page?: TopicFeedResponse;
  isActive: boolean;
  adRef: Ref<AdRowHandle>;
}

/** One row of a topic feed, with the separator above it. An ad renders its own separator once it has loaded. */
export function TopicListRow({ row, isFirst, page, isActive, adRef, ...cell }: Props): ReactNode {
  // Returning early keeps the separator below away from ads. isAdRow gives a plain boolean and
  // does not narrow the type, which is why the topic branch still tests for a string.
  if (isAdRow(row)) {
    // Without ad settings this is undefined, and React renders nothing.
    return page?.feed_ad_config && <TopicListAd ref={adRef} adConfig={page.feed_ad_config} isActive={isActive} />;
  }
  const tabName = cell.logCtx?.tabName;
  return (
    <>
      {!isFirst && <SectionSeparator />}
      {typeof row !== 'string' && <TopicCell {...cell} topic={row} group={row.group} />}
      {row === 'gifters' && <TopGifterCell />}
      {row === 'gift-forward' && <TopGiftForwardCell />}
      {row === 'groups' && (
        <GroupsCell
          groups={page?.highlight_groups}
          title={page?.highlight_title}
          hasmore={page?.has_more}
          logCtx={{ pageSource: tabName, env: tabName }}
        />
      )}
    </>
  );
}
