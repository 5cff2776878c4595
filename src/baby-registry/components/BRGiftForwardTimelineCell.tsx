/*
 * Draws one step in the timeline of a gift passed from one user to another, with dots on the left
 * and a sentence with the status on the right. Both users are loaded by id, and nothing is drawn
 * until they have arrived. The sentence is then laid out first, and its measured height decides
 * how many small dots the left column needs to lead to the next step.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getUsersByIds } from '#api/people.ts';
import type { UserRecord } from '#api/records.ts';
import type { GiftForwardFlowNode } from '#baby-registry/data/records.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { getOrderStatusName, OrderStatus } from '#utils/OrderStatusUtil.ts';

/**
 * The numbers serve as React keys. A title higher than 30, which at font size 18 normally means
 * more than one line, gets all five dots; a lower one gets the last three. A dot takes 4 plus a
 * margin of 8, so they fill 60 or 36.
 */
const DOTS = [1, 2, 3, 4, 5];

type User = UserRecord | undefined;

/**
 * Missing data shortens the sentence instead of breaking it: without a summary, names or time, a
 * forwarded gift reads "Someone sent a gift to Someone."
 */
function sentenceOf(step: GiftForwardFlowNode, gifter: User, receiver: User): string {
  const { ext_goods_title_summary: summary, ext_order_status_time_modified: time } = step;
  const gift = summary || 'a gift';
  const order = summary ? `The order ${summary}` : 'The order';
  // `||` also replaces an empty first name.
  const nameOf = (user: User) => user?.first_name || 'Someone';
  // The time is in seconds, as `dayjs.unix` expects, and is shown in the device's time zone; 0
  // counts as no date.
  const onDate = time ? ` on ${dayjs.unix(time).format('MM/DD/YYYY')}` : '';
  switch (step.ext_order_status) {
    case OrderStatus.STATUS_FORWARDED_GIFT:
    case OrderStatus.STATUS_WAIT_FORWARD_GIFT:
      return `${nameOf(gifter)} sent ${gift} to ${nameOf(receiver)}${onDate}.`;
    case OrderStatus.STATUS_FORWARD_GIFT_TIMEOUT:
      return `${nameOf(receiver)} did not gift it forward after receiving ${gift}.`;
    case OrderStatus.STATUS_ADMIN_PLACED:
      return `${order} is placed and processed${onDate}.`;
    case OrderStatus.STATUS_OWNER_RECEIVED:
      return `${order} is confirmed received${onDate}.`;
    default:
      // A status not listed above leaves the title empty, while the status line below it is still
      // shown.
      return '';
  }
}

interface Props {
  step: GiftForwardFlowNode;
  highlighted: boolean;
  isLast: boolean;
}

/** One step of a forwarded gift; a tap opens its story. */
export function BRGiftForwardTimelineCell({ step, highlighted, isLast }: Props) {
  const { gifter_uid, receiver_uid } = step;
  // The second argument joins both ids, so it changes when either of them does.
  const { data: users } = useLoad(() => getUsersByIds([gifter_uid, receiver_uid]), `${gifter_uid} ${receiver_uid}`);
  // Undefined until the first layout; until then the left column stays empty, so no wrong number
  // of dots appears.
  const [titleHeight, setTitleHeight] = useState<number>();

  // This return must stay below the hooks, which React needs to run in the same order on every
  // render.
  if (!users) return null;
  // Relies on the users coming back in the order of the requested ids; otherwise giver and
  // receiver would be swapped in the sentence.
  const [gifter, receiver] = users;
  const query = { reply_id: step.story_reply_id, page_source: 'gift-froward-timeline' };
  return (
    <Touchable
      accessibilityRole="button"
      style={styles.cell}
      onPress={() => PageNav.openTopicById(step.topic_id, undefined, query)}
    >
      <View style={styles.line}>
        {titleHeight !== undefined && (
          <>
            <View style={[styles.dot, highlighted && styles.purple]}>
              <View style={[styles.innerDot, highlighted && styles.ringed]} />
            </View>
            {!isLast && DOTS.slice(titleHeight > 30 ? 0 : 2).map((dot) => <View key={dot} style={styles.smallDot} />)}
          </>
        )}
      </View>
      <View style={[styles.texts, isLast && styles.last]}>
        <SemiboldText
          style={[styles.title, highlighted && styles.highlighted]}
          onLayout={({ nativeEvent }) => setTitleHeight(nativeEvent.layout.height)}
        >
          {sentenceOf(step, gifter, receiver)}
        </SemiboldText>
        <Text style={styles.status}>Gift status: {getOrderStatusName(step.ext_order_status)}</Text>
      </View>
    </Touchable>
  );
}

/**
 * `line` is as wide as the big dot, so the centred small dots stand right below it. `last` and
 * `highlighted` work by being listed after the style they override.
 */
const styles = StyleSheet.create({
  cell: { flexDirection: 'row' },
  line: { width: 12, marginTop: 5, marginRight: 12, alignItems: 'center' },
  dot: {
    width: 12,
    height: 12,
    marginBottom: 8,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: J6Colors.border,
  },
  innerDot: { width: 8, height: 8, borderRadius: 4, backgroundColor: J6Colors.grey },
  purple: { backgroundColor: J6Colors.nivoPurple },
  ringed: { borderWidth: 1, borderColor: 'white', backgroundColor: J6Colors.nivoPurple },
  smallDot: { width: 4, height: 4, marginBottom: 8, borderRadius: 2, backgroundColor: J6Colors.border },
  texts: { flex: 1, paddingBottom: 8 },
  last: { paddingBottom: 16 },
  title: { fontSize: 18, color: J6Colors.darkText },
  highlighted: { color: J6Colors.nivoPurple },
  status: { fontSize: 14, color: J6Colors.lightText },
});
