import { FlatList, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { IgPostRecord } from '#api/people.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { SlideUpSheet } from '#components/overlay/SlideUpSheet.tsx';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { PostImage } from './PostImage.tsx';
import type { PostChoice } from './postChoice.ts';

const MAX_POSTS = 50;
const COLUMNS = 4;
const GAP = 5;

interface Props {
  timeline: IgPostRecord[];
  choice: PostChoice;
  /** The group whose posts are being chosen. */
  groupId: string;
  onToggle(iid: string): void;
  onClosed(): void;
}

/** The sheet that chooses one group's posts. Each tap takes effect at once, so both of its buttons only close it. */
export function PostPicker({ timeline, choice, groupId, onToggle, onClosed }: Props) {
  const side = (useWindowDimensions().width - (COLUMNS - 1) * GAP) / COLUMNS;
  const renderItem = useRowRenderer<IgPostRecord>(
    ({ item, index }) => {
      const owner = Object.keys(choice).find((id) => choice[id]?.includes(item.iid));
      const isChosen = owner === groupId;
      const isTaken = owner !== undefined && !isChosen;
      return (
        <Pressable
          accessibilityRole="checkbox"
          accessibilityLabel={`Post ${index + 1}`}
          aria-checked={isChosen}
          disabled={isTaken}
          onPress={() => onToggle(item.iid)}
        >
          <PostImage post={item} side={side} />
          {isChosen && (
            <View style={[StyleSheet.absoluteFill, styles.mask]}>
              <Icon name="round-checkbox-checked" size={28} />
            </View>
          )}
          {isTaken && <View style={[StyleSheet.absoluteFill, styles.veil]} />}
        </Pressable>
      );
    },
    { choice, side },
  );

  return (
    <SlideUpSheet duration={300} dimColor="rgba(0,0,0,0.8)" statusBarStyle="light-content" onClosed={onClosed}>
      {(close) => (
        <View style={styles.sheet}>
          <View style={styles.header}>
            <Touchable accessibilityRole="button" hitSlop={touchArea(24)} onPress={() => close()}>
              <Text style={styles.button}>Cancel</Text>
            </Touchable>
            <SemiboldText accessibilityRole="header" style={styles.title}>
              {'Select Posts   '}
            </SemiboldText>
            <Touchable accessibilityRole="button" hitSlop={touchArea(24)} onPress={() => close()}>
              <SemiboldText style={styles.button}>Done</SemiboldText>
            </Touchable>
          </View>
          <ListSeparator />
          <FlatList
            data={timeline.slice(0, MAX_POSTS)}
            keyExtractor={(_, index) => String(index)}
            renderItem={renderItem}
            numColumns={COLUMNS}
            columnWrapperStyle={styles.row}
            contentContainerStyle={{ paddingBottom: iosSafeBottomPadding() }}
          />
        </View>
      )}
    </SlideUpSheet>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flex: 1,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#00000040',
    boxShadow: '0 0 4px #00000040',
    backgroundColor: 'white',
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 52,
    paddingHorizontal: 16,
  },
  title: { fontSize: 17, color: J6Colors.darkText },
  button: { fontSize: 17, color: '#007aff' },
  row: { gap: GAP, marginBottom: GAP },
  mask: { alignItems: 'flex-end', borderWidth: 3, borderColor: J6Colors.nivoPurple, backgroundColor: '#5b62d233' },
  veil: { backgroundColor: '#ffffffcc' },
});
