/*
 * Lays out one user as a horizontal row: avatar, name and optional bio on the left, the caller's
 * control on the right. The user comes in as a record through the props, and the row keeps no
 * state and reads no store. With a press handler the left part becomes a button; without one it is
 * a plain view with the same layout. The separator is exported on its own, for lists that want a
 * line between rows.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';

interface Props {
  user: UserRecord;
  /** Called for a press on the avatar or the texts. */
  onPress?: () => void;
  /**
   * Even when true, a user without a bio gets no second line.
   */
  showBio?: boolean;
  nameLines?: number;
  nameStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** The control at the right. */
  children?: ReactNode;
}

/** A user's avatar, name and bio, with a control at the right. */
export function PersonRow({ user, onPress, showBio = true, nameLines = 1, nameStyle, style, children }: Props) {
  // Built once, so that the pressable and the plain variant below cannot drift apart.
  const person = (
    <>
      <ProfileImage user={user} size={40} />
      <View style={styles.texts}>
        <SemiboldText numberOfLines={nameLines} style={[styles.name, nameStyle]}>
          {user.first_name}
        </SemiboldText>
        {showBio && user.bio ? (
          <Text numberOfLines={1} style={styles.bio}>
            {user.bio}
          </Text>
        ) : null}
      </View>
    </>
  );
  // The children stay outside the touchable, so pressing the control does not also call onPress.
  return (
    <View style={[styles.row, style]}>
      {onPress ? (
        <Touchable accessibilityRole="button" style={styles.person} onPress={onPress}>
          {person}
        </Touchable>
      ) : (
        <View style={styles.person}>{person}</View>
      )}
      {children}
    </View>
  );
}

export const PersonSeparator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, backgroundColor: 'white' },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  texts: { flex: 1 },
  name: { fontSize: 18, lineHeight: 24, color: J6Colors.darkText },
  bio: { fontSize: 14, lineHeight: 18, color: J6Colors.lightText },
  separator: {
    height: 1,
    backgroundColor: '#f9fafa',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
});
