import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { IgPostRecord } from '#api/people.ts';
import type { GroupRecord } from '#api/records.ts';
import { memberLine } from '#community/cells/groups/groupParts.tsx';
import { rowStyles } from '#community/cells/rowStyles.ts';
import { GroupPicture } from '#community/components/GroupPicture.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PostImage } from './PostImage.tsx';

const POSTS_IN_A_ROW = 7;
/** The part of a row's width that is not images: insets, borders and gaps. */
const SPACING = 73;

interface Props {
  group: GroupRecord;
  posts?: IgPostRecord[];
  onPress(): void;
}

/** A group, with the posts that were chosen for it. */
export function GroupPostsRow({ group, posts, onPress }: Props) {
  const side = (useWindowDimensions().width - SPACING) / POSTS_IN_A_ROW;
  return (
    <Touchable accessibilityRole="button" activeOpacity={0.6} style={styles.row} onPress={onPress}>
      <View style={styles.group}>
        <GroupPicture image={group.image} name={group.name} size={40} style={styles.picture} />
        <View style={rowStyles.texts}>
          <SemiboldText style={rowStyles.name}>{group.name}</SemiboldText>
          <Text style={styles.members}>{memberLine(group)}</Text>
          {group.description ? (
            <Text numberOfLines={2} style={styles.description}>
              {group.description}
            </Text>
          ) : null}
        </View>
      </View>
      <View style={styles.box}>
        {posts?.map((post) => <PostImage key={post.iid} post={post} side={side} />) ?? (
          <Text style={styles.hint}>{'Select Posts for Share to this group '}</Text>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { gap: 12, paddingHorizontal: 16, paddingVertical: 20 },
  group: { flexDirection: 'row', gap: 12 },
  picture: { borderRadius: 3 },
  members: { fontSize: 13, color: J6Colors.darkText },
  description: { fontSize: 13, color: J6Colors.lightText },
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    gap: 5,
    minHeight: 54,
    padding: 4,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: '#d0d0d0',
    backgroundColor: J6Colors.nivoPurple3,
  },
  hint: { flex: 1, fontSize: 15, textAlign: 'center', color: J6Colors.lightText },
});
