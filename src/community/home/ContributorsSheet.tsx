/*
 * Shows the top contributors of one group in a sheet that slides up. The parent opens it by
 * mounting it with a group id and must unmount it in `onClosed`; the close button goes through the
 * `close` function that the sheet hands to its content.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '#api/records.ts';
import { GroupContributorsList } from '#community/components/feed/GroupContributorsList.tsx';
import { CloseButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { SlideUpSheet } from '#components/overlay/SlideUpSheet.tsx';

export const ContributorsSheet = ({ groupId, onClosed }: { groupId: Id; onClosed(): void }) => (
  <SlideUpSheet duration={300} closesOnBack={false} onClosed={onClosed}>
    {(close) => (
      <View style={styles.sheet}>
        <View style={styles.bar}>
          <SemiboldText style={styles.title}>Top Contributors</SemiboldText>
          <CloseButton tintColor={J6Colors.darkText} style={styles.close} onPress={() => close()} />
        </View>
        <GroupContributorsList groupId={String(groupId)} showNav={false} />
      </View>
    )}
  </SlideUpSheet>
);

/**
 * `overflow: 'hidden'` clips the content to the rounded top corners. The close button is
 * positioned absolutely, so it takes no room in the bar and the title stays centred.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, borderTopLeftRadius: 16, borderTopRightRadius: 16, overflow: 'hidden', backgroundColor: 'white' },
  bar: {
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  title: { fontSize: 17 },
  close: { position: 'absolute', top: 0, bottom: 0, left: 0, paddingHorizontal: 16 },
});
