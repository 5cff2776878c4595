/*
 * Shows a pressable box with a group's picture, name and, if there is one, its description. A
 * press first logs the entry into the group and then opens the group's page, giving the current
 * page as the source. Without a group nothing is drawn.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import type { GroupRecord } from '../../api/records';
import { useAnalyticsComponent } from '../../app/UnilogInfoManager';
import { Icon } from '../../components/Icon';
import { J6Colors } from '../../components/j6/J6Colors';
import { SemiboldText, Text } from '../../components/j6/Text';
import { LoggingEvent } from '../../logging/LoggingEvent';
import { AppInfo } from '../../native-modules/AppInfo';
import { PageNav } from '../../native-modules/PageNav';
import { GroupPicture } from '../components/GroupPicture';
import type { LogCtx } from '../LogCtx';

interface Props {
  group?: GroupRecord | null;
  logCtx?: LogCtx;
  style?: StyleProp<ViewStyle>;
}

/** The group that a topic belongs to, above the topic. */
export const TopicGroupCell = memo(function TopicGroupCell({ group, logCtx, style }: Props) {
  // This hook has to stay above the early return: `group` may be null in one render and present in
  // the next, and React needs the same hooks in the same order each time.
  const component = useAnalyticsComponent();
  if (!group) return null;
  const { id, name, description, image, color } = group;
  const open = () => {
    // A cell without a `logCtx`, or with one that has no `env`, logs an empty type.
    LoggingEvent.BTN_CLK_FORUM_GROUP_ENTER({ group_id: id, type: logCtx?.env ?? '' });
    // The page name is looked up at the press, not during rendering, so it is the name that holds
    // at that moment.
    PageNav.openGroup(id, { pageSource: AppInfo.currentPageName(component) });
  };
  return (
    <TouchableOpacity accessibilityRole="link" activeOpacity={0.7} style={[styles.box, style]} onPress={open}>
      <GroupPicture image={image} name={name} color={color} size={40} />
      <View style={styles.texts}>
        <SemiboldText numberOfLines={1} style={styles.name}>
          {name}
        </SemiboldText>
        {description ? (
          <Text numberOfLines={2} style={styles.description}>
            {description}
          </Text>
        ) : null}
      </View>
      <Icon name="chevron-right" size={20} color={J6Colors.lightText} />
    </TouchableOpacity>
  );
});

/**
 * `texts` takes the width between the picture and the chevron, so long names are cut off instead
 * of pushing the chevron out of the box.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 12,
    borderWidth: 1,
    borderColor: J6Colors.lightBorder,
    borderRadius: 8,
    backgroundColor: J6Colors.lightGray,
  },
  texts: { flex: 1, marginHorizontal: 12 },
  name: { fontSize: 16, lineHeight: 20 },
  description: { marginTop: 2, fontSize: 14, lineHeight: 18, color: J6Colors.lightText },
});
