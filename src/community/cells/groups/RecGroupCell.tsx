/*
 * Draws a recommended group as a card: a banner made from the group's image, its picture, name,
 * description and member line, and a join button. A press on the card follows the link from
 * groupLink and reports the click to the log and to the server. A press on the button goes to the
 * toggle from useJoinGroup, whose joined state also sets the button's label and look.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { markClickRecommendGroup } from '#api/groups.ts';
import type { GroupRecord } from '#api/records.ts';
import { rowStyles } from '#community/cells/rowStyles.ts';
import { cardStyles } from '#community/cells/Strip.tsx';
import { GroupPicture } from '#community/components/GroupPicture.tsx';
import { NativeLinkHighlight } from '#community/components/NativeLinks.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { SingleClickUtil } from '#utils/SingleClickUtil.ts';
import { groupLink, memberLine } from './groupParts.tsx';
import { useJoinGroup } from './useJoinGroup.ts';

interface Props {
  group: GroupRecord;
  logCtx?: LogCtx;
  style?: StyleProp<ViewStyle>;
}

/** The card of a recommended group. */
export const RecGroupCell = memo(function RecGroupCell({ group, logCtx, style }: Props) {
  const { id: group_id, image, name } = group;
  // The button keeps this toggle in both states, so it can leave a joined group as well as join
  // one.
  const { joined, toggle } = useJoinGroup(group, () =>
    LoggingEvent.BTN_CLK_FORUM_RECOMMENDED_GROUPS_JOIN_ON_FEED({ group_id }),
  );
  // The request is not awaited and its failure is dropped, so a report that fails does not disturb
  // opening the group. Without the catch it would surface as an unhandled rejection. A missing
  // page source is sent as an empty string.
  const reportClick = () => {
    LoggingEvent.BTN_CLK_FORUM_RECOMMENDED_GROUPS_ENTER({ group_id });
    markClickRecommendGroup(group_id, logCtx?.pageSource ?? '').catch(() => {});
  };
  // The props from groupLink are spread first, so the style and onPress given after them win over
  // any of the same name.
  return (
    <NativeLinkHighlight
      {...groupLink(group, logCtx)}
      accessible={false}
      underlayColor={J6Colors.lightGray}
      style={[cardStyles.card, cardStyles.withButton, style]}
      onPress={SingleClickUtil.singleClick(group_id, reportClick)}
    >
      <View style={styles.banner}>
        {image ? <ResizeImage source={{ uri: image }} style={StyleSheet.absoluteFill} /> : null}
        <View style={styles.veil} />
      </View>
      <GroupPicture image={image} name={name} size={40} style={styles.image} />
      <View style={styles.texts}>
        <SemiboldText numberOfLines={1} style={rowStyles.name}>
          {name}
        </SemiboldText>
        <Text numberOfLines={2} style={[rowStyles.description, styles.description]}>
          {group.description}
        </Text>
        <Text numberOfLines={1} style={rowStyles.count}>
          {memberLine(group)}
        </Text>
      </View>
      <ButtonV2
        text={joined ? 'Joined' : 'Join'}
        type={joined ? 'outlined' : 'contained'}
        upperCase={false}
        style={cardStyles.button}
        textStyle={cardStyles.buttonText}
        onPress={toggle}
      />
    </NativeLinkHighlight>
  );
});

/**
 * The veil is rendered after the banner's image and so lies over it, as black at 0x33 of 0xFF, or
 * 20 percent. The picture is 40 high and its margin of -20 pulls it up by half, so it straddles
 * the banner's lower edge. The description's minimum height keeps the member line from moving up
 * when the text is short or missing.
 */
const styles = StyleSheet.create({
  banner: { alignSelf: 'stretch', height: 50, backgroundColor: J6Colors.nivoPurple40 },
  veil: { flex: 1, backgroundColor: '#00000033' },
  image: { marginTop: -20 },
  texts: { alignSelf: 'stretch', alignItems: 'center', gap: 3, marginTop: 6, paddingHorizontal: 10 },
  description: { minHeight: 36, textAlign: 'center' },
});
