/*
 * Draws the group of a topic as a bordered box with its picture, texts and an arrow, or nothing if
 * there is no group. A press first logs the entry and then opens the group's page in code, so the
 * box is a plain Touchable that takes the link role for screen readers.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { GroupRecord } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { GroupPicture } from '#community/components/GroupPicture.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { GroupTexts } from './groupParts.tsx';

interface Props {
  group?: GroupRecord | null;
  logCtx?: LogCtx;
  /**
   * Comes after the box's own styles, so it can override them.
   */
  style?: StyleProp<ViewStyle>;
}

/** The group that a topic belongs to, above the topic. */
export const TopicGroupCell = memo(function TopicGroupCell({ group, logCtx, style }: Props) {
  // This hook must run before the early return: a group that goes from null to a record would
  // otherwise change the number of hooks between renders, which React does not allow.
  const component = useAnalyticsComponent();
  if (!group) return null;
  const { id, name, image, color } = group;
  // The page name is looked up when the press happens, not when the box is drawn. The type falls
  // back to an empty string, so the event has that field even without a log context.
  const open = () => {
    LoggingEvent.BTN_CLK_FORUM_GROUP_ENTER({ group_id: id, type: logCtx?.env ?? '' });
    PageNav.openGroup(id, { pageSource: AppInfo.currentPageName(component) });
  };
  return (
    <Touchable accessibilityRole="link" activeOpacity={0.7} style={[styles.box, style]} onPress={open}>
      <GroupPicture image={image} name={name} color={color} size={40} />
      <GroupTexts group={group} showDescription />
      <Icon name="chevron-right" size={20} color={J6Colors.lightText} />
    </Touchable>
  );
});

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: J6Colors.lightBorder,
    borderRadius: 8,
    backgroundColor: J6Colors.lightGray,
  },
});
