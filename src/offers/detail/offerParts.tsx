/*
 * Holds the pieces that the offer layouts share: the description, a dividing line and the bottom
 * bar with its main button. They keep no state and get everything through props.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OfferRecord } from '#api/DorxAPIClient.ts';
import { J6RichView } from '#community/content/J6RichView.tsx';
import type { IconName } from '#components/Icon.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';

export interface OfferDetailProps {
  offer: OfferRecord;
  relatedOffers?: OfferRecord[];
}

/**
 * Memoized because the coupon layout renders again on scrolling and claiming; with the same offer
 * object the rich text is skipped. The callback here just logs a followed link.
 */
export const OfferDescription = memo(function OfferDescription({ offer }: { offer: OfferRecord }) {
  const logLink = (link: string) =>
    LoggingEvent.BTN_CLK_OFFER_OF_THE_DAY_THIRD_PARTY_EXTERNAL_LINK({ link, reference_id: offer.id });
  return <J6RichView text={offer.content} style={styles.description} onClickLink={logLink} />;
});

export const OfferRule = () => <View style={styles.rule} />;

/** The bar under an offer's scrolling content: one row of buttons, and optionally a line above it. */
export function OfferBar({ above, children }: { above?: ReactNode; children: ReactNode }) {
  return (
    <View style={[styles.bar, { paddingBottom: BAR_PADDING + iosSafeBottomPadding() }]}>
      {above}
      <View style={styles.buttons}>{children}</View>
    </View>
  );
}

/**
 * The fixed props come after the spread and therefore win. With `flex: 1`, several buttons in one
 * bar share its width equally.
 */
export function CallToAction(props: { text: string; image?: IconName; onPress(): void }) {
  return (
    <J6Button
      {...props}
      tintColor="white"
      style={styles.action}
      textStyle={styles.actionText}
      imageStyle={styles.icon}
    />
  );
}

/**
 * Must stay above `styles`, which reads it as the module loads; OfferBar reads it later, at
 * render.
 */
const BAR_PADDING = 14;

const styles = StyleSheet.create({
  description: { marginTop: 12, marginHorizontal: 16 },
  rule: { height: 1, marginHorizontal: 16, backgroundColor: '#dbdbdb' },
  bar: {
    paddingTop: BAR_PADDING,
    paddingHorizontal: 16,
    backgroundColor: 'white',
    boxShadow: '0 -2px 6px rgba(0, 0, 0, 0.1)',
  },
  buttons: { flexDirection: 'row', gap: 12 },
  action: { flex: 1, height: 40, paddingHorizontal: 8, borderRadius: 4, backgroundColor: J6Colors.nivoPurple },
  actionText: { fontSize: 20 },
  icon: { width: 22, height: 22, marginRight: 8 },
});
