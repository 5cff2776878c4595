/*
 * Draws a row of overlapping profile pictures, followed by a chip such as "+12" for the users who
 * are not pictured. Callers pass the users they have records for and, separately, the full count,
 * which may be much larger.
 */
import { StyleSheet, View } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { formatNumberWithCommas } from '#utils/numbers.ts';

const MAX_AVATARS = 6;
const SIZE = 30;
/**
 * The distance from one avatar to the next. It is smaller than SIZE, so the margin becomes 20 - 30
 * = -10 and neighbours overlap by 10.
 */
const STEP = 20;

interface Props {
  users: UserRecord[];
  /** The total number of users. Those beyond the shown avatars are counted on a chip. */
  total?: number;
  ringColor?: string;
  chipColor?: string;
}

export function AvatarStrip({ users, total = 0, ringColor = 'white', chipColor = J6Colors.nivoPurple2 }: Props) {
  const shown = users.slice(0, MAX_AVATARS);
  // With 7 users and a total of 1234, six are pictured and the chip reads "+1,228". A total that
  // is omitted or below the number shown gives zero or less, and then there is no chip.
  const others = total - shown.length;
  // The chip takes up a place of its own, so a positive total without any user records still draws
  // the strip. Six avatars and a chip make 7 places and a minimum width of 24 * 7 + 5 = 173.
  const places = shown.length + (others > 0 ? 1 : 0);
  if (places === 0) return null;
  return (
    // The strip grows with a long count instead of cutting its digits off.
    <View style={[styles.strip, { minWidth: 24 * places + 5 }]}>
      {shown.map((user) => (
        <ProfileImage
          key={user.id}
          user={user}
          size={SIZE}
          showBadge={false}
          borderColor={ringColor}
          style={styles.avatar}
        />
      ))}
      {others > 0 && (
        <View style={[styles.chip, { borderColor: ringColor, backgroundColor: chipColor }]}>
          <SemiboldText style={styles.count}>{`+${formatNumberWithCommas(others)}`}</SemiboldText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', height: SIZE, overflow: 'hidden' },
  avatar: { marginRight: STEP - SIZE },
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 26,
    height: 26,
    paddingHorizontal: 5,
    borderRadius: 13,
    borderWidth: 1,
  },
  count: { fontSize: 11, color: J6Colors.nivoPurple },
});
