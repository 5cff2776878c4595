/*
 * Shows up to three sub-comments in a box that links to their comment's page. The box and the
 * "Write a reply" row inside it both get their link from linkTo, so they share an address and
 * launch props and differ in whether the keyboard opens and in the text that is logged. The
 * sub-comments and their total come from the comment's record; the store supplies only the viewer,
 * for the picture beside the prompt.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ReplyRecord } from '#api/records.ts';
import { useAppSelector } from '#app/store.ts';
import { NativeLinkHighlight } from '#community/components/NativeLinks.tsx';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import type { LaunchProps } from '#native-modules/host.ts';
import { pageUrl } from '#native-modules/page-nav/pageUrl.ts';
import { pluralize } from '#utils/numbers.ts';
import { SubreplyCell } from './SubreplyCell.tsx';

interface Props {
  reply: ReplyRecord;
  /** The launch props of the comment's page. */
  pageProps: LaunchProps;
  /**
   * Receives a fixed label for the part that was pressed: "previous replies" for the box, "write a
   * reply" for the prompt.
   */
  logPress: (buttonText: string) => void;
}

const MAX_SUBREPLIES = 3;

/** A comment's first sub-comments; a tap opens all of them. */
export function SubrepliesPreview({ reply, pageProps, logPress }: Props): ReactNode {
  const currentUser = useAppSelector((state) => state.currentUser);
  const { count_replies = 0, replies = [] } = reply;
  // The total limits the list as well as the maximum does: a count of 2 with 3 loaded replies
  // shows 2, and a count of 0 shows none. For such counts this also keeps the hidden number below
  // from going negative.
  const shown = replies.slice(0, Math.min(MAX_SUBREPLIES, count_replies));
  if (shown.length === 0) return null;
  // With 12 sub-comments and 3 shown, 9 are hidden and the line announces 9 previous replies. At 0
  // the line is left out.
  const hidden = count_replies - shown.length;
  // popKeyboard comes after the spread, so it overrides a value of that name in pageProps.
  const linkTo = (popKeyboard: boolean, buttonText: string) => ({
    href: pageUrl`/community/comment/${reply.id}`,
    initialProps: { ...pageProps, popKeyboard },
    onPress: () => logPress(buttonText),
  });
  // An accessible view in React Native merges its children into one element for screen readers.
  // Turning that off on the outer link leaves the inner one reachable on its own.
  return (
    <NativeLinkHighlight {...linkTo(false, 'previous replies')} accessible={false} style={styles.box}>
      {hidden > 0 && (
        <SemiboldText style={styles.more}>
          View {hidden} previous {pluralize(hidden, 'reply', 'replies')}
        </SemiboldText>
      )}
      {shown.map((subreply, place) => (
        <RowBoundary key={subreply.id} record={subreply}>
          {place > 0 && <View style={styles.divider} />}
          <SubreplyCell reply={subreply} />
        </RowBoundary>
      ))}
      <NativeLinkHighlight {...linkTo(true, 'write a reply')} style={styles.write}>
        <ProfileImage user={currentUser} size={28} fontSize={10} />
        <Text numberOfLines={1} style={styles.prompt}>
          Write a reply...
        </Text>
      </NativeLinkHighlight>
    </NativeLinkHighlight>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: 10, marginLeft: 16, borderRadius: 8, backgroundColor: J6Colors.grayBg, overflow: 'hidden' },
  more: { paddingHorizontal: 12, paddingTop: 12, paddingBottom: 4, fontSize: 14, color: J6Colors.nivoPurple },
  divider: { height: StyleSheet.hairlineWidth, marginHorizontal: 12, backgroundColor: J6Colors.border },
  write: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, paddingTop: 4, paddingBottom: 12 },
  prompt: { flex: 1, marginLeft: 8, fontSize: 14, color: J6Colors.lightText },
});
