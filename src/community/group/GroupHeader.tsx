/*
 * Draws the top of a group's page in two layers: a darkened picture that lies absolutely behind
 * the title bar, and a white block with what is known of the group. Both render what they are
 * given and keep no state, and joining is left to the caller's callback. Without a record the
 * block holds a placeholder of fixed height, and once the record is there, its optional parts
 * appear if they have something to show.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { GroupRecord } from '#api/records.ts';
import { defaultGroupBackground } from '#app/settings.ts';
import { Spinner } from '#common/Spinner.tsx';
import { memberLine } from '#community/cells/groups/groupParts.tsx';
import { GroupPicture } from '#community/components/GroupPicture.tsx';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { BoxNoneView } from '#components/j6/BoxNoneView.tsx';
import { BarButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { NAV_THEME } from '#components/NavigationBars/theme.ts';

/**
 * Also decides the overlap with the band: `about` has a top margin of -60 / 2 = -30, so the
 * content starts 30 above the block's own top edge.
 */
const PICTURE_SIZE = 60;

/** The darkened band behind the title bar. */
export const GroupBackdrop = ({ image, topInset }: { image?: string; topInset: number }) => (
  <View style={[styles.backdrop, { height: topInset + NAV_THEME.height }]}>
    <Image source={{ uri: image || defaultGroupBackground }} style={StyleSheet.absoluteFill} />
    <View style={[StyleSheet.absoluteFill, styles.shade]} />
  </View>
);

interface Props {
  group?: GroupRecord;
  isLoading: boolean;
  onJoin(): void;
}

/** The group's block under the band. Only the "Join" bar receives touches: a drag elsewhere scrolls the feed. */
export function GroupHeader({ group, isLoading, onJoin }: Props) {
  // With no record and no loading, after a failed request for example, the placeholder stays at
  // 150 but empty. The bar needs a record as well, because without one the membership is unknown.
  return (
    <BoxNoneView style={[styles.block, { marginTop: NAV_THEME.height }]}>
      {group ? <About group={group} /> : <View style={styles.placeholder}>{isLoading && <Spinner />}</View>}
      {group && !group.subscribed ? (
        <BarButton text="Join" style={styles.join} textStyle={styles.joinText} onPress={onJoin} />
      ) : null}
    </BoxNoneView>
  );
}

function About({ group }: { group: GroupRecord }) {
  // The default covers a record that comes without the list; the row of avatars is then left out,
  // as for an empty list.
  const { image, name, description, latest_members = [], members_display } = group;
  return (
    <View style={styles.about}>
      <GroupPicture image={image} name={name} size={PICTURE_SIZE} fontSize={24} />
      <SemiboldText accessibilityRole="header" numberOfLines={1} style={styles.name}>
        {name}
      </SemiboldText>
      {description ? (
        <Text numberOfLines={2} style={styles.description}>
          {description}
        </Text>
      ) : null}
      {latest_members.length > 0 && (
        <View style={styles.avatars}>
          {latest_members.map((user) => (
            <ProfileImage key={user.id} user={user} size={24} />
          ))}
        </View>
      )}
      {members_display ? <Text style={styles.members}>{memberLine(group)}</Text> : null}
    </View>
  );
}

/**
 * `pointerEvents: 'none'` on `placeholder` and `about` lets touches through to what lies behind.
 * `join` must not get it, or the bar could no longer be pressed.
 */
const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0 },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  block: { backgroundColor: 'white' },
  placeholder: { height: 150, pointerEvents: 'none' },
  about: {
    alignItems: 'center',
    gap: 6,
    marginTop: -PICTURE_SIZE / 2,
    paddingHorizontal: 24,
    paddingBottom: 12,
    pointerEvents: 'none',
  },
  name: { fontSize: 18, lineHeight: 24, color: J6Colors.darkText },
  description: { fontSize: 14, lineHeight: 18, textAlign: 'center' },
  avatars: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 2 },
  members: { fontSize: 14, lineHeight: 18, color: J6Colors.lightText },
  join: { height: 44, borderRadius: 0 },
  joinText: { fontSize: 16 },
});
