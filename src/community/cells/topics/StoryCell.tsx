import { memo } from 'react';
import { HighlightSearchText } from '#community/cells/HighlightSearchText.tsx';
import { StoryContent } from './StoryContent.tsx';
import { TopicRow } from './TopicRow.tsx';
import type { TopicCellProps } from './topicCellProps.ts';
import { topicCellStyles } from './topicCellStyles.ts';

/** A topic that presents a registry or a list of products. Only its group line is rendered above it, and always. */
export const StoryCell = memo(function StoryCell(props: TopicCellProps) {
  const { topic } = props;
  return (
    <TopicRow
      topic={topic}
      group={props.group}
      logCtx={props.logCtx}
      showBadge={false}
      keepsMenu={props.keepsMenu}
      onRecommendGroupDismissed={props.onRecommendGroupDismissed}
    >
      {topic.title ? (
        <HighlightSearchText
          text={topic.title}
          highlight={topic.highlight?.title}
          fontFamily="semibold"
          textStyle={topicCellStyles.title}
        />
      ) : null}
      <StoryContent topic={topic} showActions={props.showActions} />
    </TopicRow>
  );
});
