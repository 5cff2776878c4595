/*
 * Draws two headers in the same place, the full tag grid and a single row of tiny tags, and
 * cross-fades them. The fold's `progress` drives their opposite opacities, while `showTinyTags`
 * decides which one takes touches and is exposed to screen readers. That flag changes only when an
 * animation ends, so the outgoing header stays the active one during the fade. Both end with the
 * same children, which therefore appear to move up and down with the header.
 */
import { type ReactNode, useMemo } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import type { TagRecord } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import type { HeaderFold } from './useHeaderFold.ts';

/**
 * Sets both the number of rows and the width of a cell, so the computed height and the actual
 * wrapping agree.
 */
const CELLS_IN_ROW = 4;
/**
 * Three tags and "More" would fit in one row but still get two: 2 * 77 + 2 * 8 = 170. Eight tags
 * and "More" need three rows, 247.
 */
const ROW_HEIGHT = 77;
const GRID_PADDING = 8;
const TINY_TAGS = 5;
/**
 * The page subtracts this from the grid's height to get the fold threshold, so it must stay the
 * real height of the tiny row.
 */
export const TINY_TAGS_HEIGHT = 40;

/** The grid has a cell for "More", and room for two rows at least. */
export const tagGridHeight = (tagCount: number) =>
  Math.max(2, Math.ceil((tagCount + 1) / CELLS_IN_ROW)) * ROW_HEIGHT + 2 * GRID_PADDING;

interface Props {
  tags: TagRecord[];
  fold: HeaderFold;
  /** Rendered at the end of both headers. */
  children: ReactNode;
}

/** The tag grid and the row of tiny tags, which lie over the lists and fade into each other. */
export function TagHeaders({ tags, fold: { progress, showTinyTags, backToTop }, children }: Props) {
  const component = useAnalyticsComponent();
  // The complement of `progress`: at 0.25 the grid has opacity 0.75. It is memoised so that a
  // render does not build a new animated node.
  const gridOpacity = useMemo(() => progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }), [progress]);
  // A function, so that the page name is read when a tag is pressed and not when the header
  // renders.
  const source = () => ({ pageSource: AppInfo.currentPageName(component) });
  const openTag = ({ uuid, tag_name }: TagRecord) => {
    LoggingEvent.BTN_CLK_PRODUCT_RECOM_HOME_CATEGORY({ hash_tag: tag_name });
    PageNav.openTagPage(uuid, source());
  };

  // The tiny header comes second and so covers the top of the grid even while it is transparent.
  // Without `pointerEvents: 'none'` it would catch the touches meant for the first row of tags.
  return (
    <>
      <Animated.View
        aria-hidden={showTinyTags}
        style={[styles.header, showTinyTags && styles.off, { opacity: gridOpacity }]}
      >
        <View style={[styles.grid, { height: tagGridHeight(tags.length) }]}>
          {tags.map((tag) => (
            <Cell key={tag.uuid} name={tag.tag_name} onPress={() => openTag(tag)}>
              <Image source={{ uri: tag.icon_url }} style={styles.icon} />
            </Cell>
          ))}
          <Cell name="More" onPress={() => PageNav.openTags(source())}>
            <Icon name="more" size={32} color={J6Colors.nivoPurple} />
          </Cell>
        </View>
        {children}
      </Animated.View>
      <Animated.View
        aria-hidden={!showTinyTags}
        style={[styles.header, !showTinyTags && styles.off, { opacity: progress }]}
      >
        <View style={styles.tinyRow}>
          {tags.slice(0, TINY_TAGS).map((tag) => (
            <TinyCell key={tag.uuid} name={tag.tag_name} onPress={() => openTag(tag)}>
              <Image source={{ uri: tag.icon_url }} style={styles.tinyIcon} />
            </TinyCell>
          ))}
          <TinyCell name="Back to top" onPress={backToTop}>
            <Icon name="arrow-up" size={24} color={J6Colors.nivoPurple} />
          </TinyCell>
        </View>
        {children}
      </Animated.View>
    </>
  );
}

interface CellProps {
  name: string;
  onPress: () => void;
  children: ReactNode;
}

const Cell = ({ name, onPress, children }: CellProps) => (
  <Touchable accessibilityRole="button" style={styles.cell} onPress={onPress}>
    {children}
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
  </Touchable>
);

/**
 * Shows no text, so the name becomes the accessibility label. The spread passes on `onPress` and
 * the children.
 */
const TinyCell = ({ name, ...props }: CellProps) => (
  <Touchable {...props} accessibilityRole="button" accessibilityLabel={name} style={styles.tinyCell} />
);

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: 'white' },
  off: { pointerEvents: 'none' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'center', padding: GRID_PADDING },
  cell: { alignItems: 'center', justifyContent: 'center', gap: 6, width: `${100 / CELLS_IN_ROW}%`, height: ROW_HEIGHT },
  icon: { width: 32, height: 32, borderRadius: 8 },
  name: { maxWidth: '92%', fontSize: 13, color: J6Colors.darkText },
  tinyRow: { flexDirection: 'row', height: TINY_TAGS_HEIGHT },
  tinyCell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  tinyIcon: { width: 24, height: 24, borderRadius: 6 },
});
