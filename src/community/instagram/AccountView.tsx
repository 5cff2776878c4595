/*
 * Shows an Instagram account with its photo, name and badge, and lets the user tick which parts to
 * copy. It keeps no state of its own: the ticks come in through `copied`, and a press hands the
 * new choice to the parent, which must pass it back for the box to change. The close button
 * depends on the parent as well.
 */
import { StyleSheet, View } from 'react-native';
import type { IgInfoRecord } from '#api/people.ts';
import { circle } from '#components/base/circle.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';

/** The parts of the account to copy into the community profile. */
export interface Copied {
  photo: boolean;
  description: boolean;
}

interface Props {
  /**
   * Its fields may be missing: without a photo URL the frame stays empty, and without
   * `is_verified` there is no badge.
   */
  info: IgInfoRecord;
  copied: Copied;
  /**
   * Receives a new object with both flags, not just the one that was pressed.
   */
  onChangeCopied(copied: Copied): void;
  /** Without it there is no close button. */
  onClose?: () => void;
}

export function AccountView({ info, copied, onChangeCopied, onClose }: Props) {
  // Called as a plain function, not rendered as a component. A component defined in here would be
  // a new type at each render, and React would mount its rows afresh.
  const tickRow = (part: keyof Copied, label: string) => (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={copied[part]}
      style={styles.tickRow}
      onPress={() => onChangeCopied({ ...copied, [part]: !copied[part] })}
    >
      <Icon name={copied[part] ? 'round-checkbox-checked' : 'round-checkbox'} size={28} />
      <SemiboldText style={styles.label}>{label}</SemiboldText>
    </Touchable>
  );
  return (
    <View style={styles.account}>
      <View style={styles.frame}>
        {info.profile_pic_url ? <ResizeImage source={{ uri: info.profile_pic_url }} style={circle(93)} /> : null}
      </View>
      <View style={styles.nameRow}>
        <Text numberOfLines={1} style={styles.name}>
          {info.username}
        </Text>
        {info.is_verified ? (
          <View accessible accessibilityLabel="Verified">
            <Icon name="check-circle" size={20} color={J6Colors.nivoPurple} />
          </View>
        ) : null}
      </View>
      <Text style={styles.notice}>We will get the following information to replace your Nivo community profile.</Text>
      <View>
        {tickRow('photo', 'Profile Photo')}
        {tickRow('description', 'Profile Description')}
      </View>
      {onClose && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Use another account"
          hitSlop={touchArea(29)}
          style={styles.close}
          onPress={onClose}
        >
          <Icon name="close-circle" size={29} color={J6Colors.grey} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * The frame of 103 loses 2 to the border on each side, which leaves 99, so the photo of 93 has a
 * white gap of 3 around it. `flexShrink` lets a long name give way and be cut, so that the badge
 * keeps its place in the row. The close button is positioned absolutely and takes no part in the
 * column's layout or gaps.
 */
const styles = StyleSheet.create({
  account: { alignItems: 'center', gap: 12, paddingTop: 8 },
  frame: {
    ...circle(103),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: J6Colors.nivoPurple1,
    backgroundColor: 'white',
  },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  name: { flexShrink: 1, fontSize: 24, color: '#333333' },
  notice: { marginHorizontal: 16, fontSize: 16, lineHeight: 21, textAlign: 'center', color: J6Colors.lightText },
  tickRow: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  label: { fontSize: 16 },
  close: { position: 'absolute', top: 0, left: 0 },
});
