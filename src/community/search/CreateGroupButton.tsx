/*
 * Logs a press on the button and then leaves the creation of the group to the native bridge.
 */
import { StyleSheet, View } from 'react-native';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';

function createGroup(): void {
  LoggingEvent.BTN_CLK_FORUM_CREATE_GROUP({ page: 'search_group' });
  ForumBridge.createGroup();
}

/** The band under the found groups, which opens the host's screen for creating a group. */
export function CreateGroupButton() {
  // The safe-area padding is a margin outside the band's fixed height, so the button of 40 points
  // keeps 10 above and below it within the 60.
  return (
    <View style={[styles.band, { marginBottom: iosSafeBottomPadding() }]}>
      <VariantButton text="Create a group" fontSize={16} style={styles.button} onPress={createGroup} />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { height: 60, alignItems: 'center', justifyContent: 'center' },
  button: { width: 200, height: 40, paddingVertical: 0, borderRadius: 35 },
});
