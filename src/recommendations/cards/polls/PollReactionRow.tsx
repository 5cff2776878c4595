/*
 * Adds a VIEW DISCUSSION button to `ReactionRow` as its child. The other props pass straight
 * through.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ReactionRow } from '#recommendations/cards/parts/ReactionRow.tsx';

type Props = ComponentProps<typeof ReactionRow> & { onViewDiscussion: () => void };

export function PollReactionRow({ onViewDiscussion, ...props }: Props) {
  // `style` comes after the spread, so the row keeps this height and these margins even if a
  // caller passes its own style.
  return (
    <ReactionRow {...props} style={styles.row}>
      <J6Button text="VIEW DISCUSSION" style={styles.pill} textStyle={styles.pillText} onPress={onViewDiscussion} />
    </ReactionRow>
  );
}

const styles = StyleSheet.create({
  row: { height: 30, margin: 16, marginTop: 22 },
  pill: { height: 30, paddingHorizontal: 8, borderRadius: 15, backgroundColor: J6Colors.nivoPurple3 },
  pillText: { fontSize: 14 },
});
