/*
 * Draws one notification: a round picture with an optional unread dot, the texts and the age. What
 * a row can do hangs on the target worked out from its record. With a target, a press hands it to
 * `onPress`; without one, a press does nothing and an unread row reports itself through `onSeen`
 * once it is on screen.
 */
import { useEffect } from 'react';
import { Pressable, View } from 'react-native';
import type { NotificationRecord } from '#api/inbox.ts';
import { circle } from '#components/base/circle.ts';
import { PictureView } from '#components/base/PictureView.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { appHas } from '#utils/apps.ts';
import { getDateStringShort } from '#utils/dates.ts';
import { getNtfCategory } from './getNtfCategory.ts';
import { Colors, Colorz, ThemeStyleSheet } from './ThemeStyleSheet.ts';
import { targetOf } from './targetOf.ts';
import { UnreadDot } from './UnreadDot.tsx';

interface Props {
  record: NotificationRecord;
  /**
   * Gets a target that is never empty, since a press on a row without one stops before this call.
   */
  onPress(target: string, record: NotificationRecord): void;
  /** Called for an unread row that has nothing to open. */
  onSeen(record: NotificationRecord): void;
}

function CategoryCircle({ record }: Pick<Props, 'record'>) {
  const styles = ThemeStyleSheet.selectStyle(sheets);
  const { thumbnail, category_type, category_icon, category_color } = record;
  // With the `notificationIcons` feature, icon and colour follow from the category type. Otherwise
  // they are the record's own, and a missing `category_icon` stays falsy so that no picture is
  // drawn.
  const { icon, bgColor } = appHas('notificationIcons')
    ? getNtfCategory(category_type)
    : { icon: category_icon && { uri: category_icon }, bgColor: category_color };
  // A thumbnail takes the place of the icon. It is 48 by 48 like the circle, which clips its
  // corners.
  return (
    <View style={[styles.circle, { backgroundColor: bgColor }]}>
      {thumbnail ? <ResizeImage source={{ uri: thumbnail }} style={styles.thumbnail} /> : null}
      {!thumbnail && icon ? <PictureView source={icon} style={styles.icon} /> : null}
    </View>
  );
}

export function NotificationRow({ record, onPress, onSeen }: Props) {
  const styles = ThemeStyleSheet.selectStyle(sheets);
  const { action_context: context } = record;
  // `??` passes on only from null or undefined, so an empty `button_text` does not fall back to
  // the link's text; the row then has no action label.
  const actionText = context?.button_text ?? context?.android_links?.[0]?.text;
  const target = targetOf(record);
  const isUnread = record.unread === 1;
  const open = () => target && onPress(target, record);

  // No press can mark such a row as read, so being shown has to do. The effect runs again when the
  // record is replaced by another object that is still unread.
  useEffect(() => {
    if (isUnread && !target) onSeen(record);
  }, [isUnread, target, onSeen, record]);

  // Without a target the row has no button role, so that screen readers do not offer a press that
  // does nothing. The tint serves both as the unread mark and as press feedback.
  return (
    <Pressable
      accessibilityRole={target ? 'button' : undefined}
      style={({ pressed }) => [styles.row, (isUnread || pressed) && styles.tinted]}
      onPress={open}
    >
      <View>
        <CategoryCircle record={record} />
        {isUnread && <UnreadDot />}
      </View>
      <View style={styles.texts}>
        <SemiboldText style={styles.title}>{record.title}</SemiboldText>
        <HighlightText
          text={record.text}
          textStyle={styles.text}
          highlightFont="semibold"
          highlightColor={Colors.darkText}
        />
        {actionText && target ? <SemiboldText style={styles.action}>{actionText}</SemiboldText> : null}
      </View>
      <Text style={styles.age}>{getDateStringShort(record.time_created)}</Text>
    </Pressable>
  );
}

const sheets = ThemeStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, padding: 16 },
  tinted: { backgroundColor: Colorz.purpleLight },
  circle: { ...circle(48), alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  thumbnail: { width: 48, height: 48 },
  icon: { width: 28, height: 28 },
  texts: { flex: 1, gap: 4 },
  title: { fontSize: 16, color: Colorz.darkText },
  text: { fontSize: 14, lineHeight: 17, color: Colorz.lightText },
  action: { marginTop: 4, fontSize: 14, color: J6Colors.nivoPurple },
  age: { fontSize: 14, color: J6Colors.lightText },
});
