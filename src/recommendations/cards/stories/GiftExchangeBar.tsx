/*
 * Draws the giver and the receiver of a gift side by side, with a round gift icon over the seam
 * between them. Taps on the users are disabled, so the bar leaves them to the card around it.
 */
import { StyleSheet, View } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { UserInfoBlock } from '#recommendations/cards/parts/UserInfoBlock.tsx';
import { IcGiveGift } from '#recommendations/img/ic_give_gift.tsx';

/**
 * Also the diameter of the gift circle, which therefore fills the bar from top to bottom.
 */
const HEIGHT = 44;
/**
 * Shared by the sender's half and the circle, so the circle looks like a bulge of that half into
 * the receiver's.
 */
const LIGHT_YELLOW = '#FFFAE9';

export function GiftExchangeBar({ sentUser, receiveUser }: { sentUser?: UserRecord; receiveUser?: UserRecord }) {
  const person = (user?: UserRecord) => (
    <UserInfoBlock user={user} avatarSize={32} hideBio disableUserClick textStyle={styles.name} />
  );
  return (
    <View style={styles.band}>
      <View style={[styles.half, styles.sender]}>{person(sentUser)}</View>
      <View style={[styles.half, styles.receiver]}>{person(receiveUser)}</View>
      <View style={styles.gift}>
        <IcGiveGift />
      </View>
    </View>
  );
}

/**
 * The circle is 44 wide and starts at the middle, so a left margin of -22 centres it on the seam.
 * It covers 22 of each half: the sender's right padding is exactly that, and the receiver's left
 * padding of 36 leaves 14 more.
 */
const styles = StyleSheet.create({
  band: { flexDirection: 'row', height: HEIGHT },
  half: { width: '50%', justifyContent: 'center' },
  sender: { paddingLeft: 14, paddingRight: HEIGHT / 2, backgroundColor: LIGHT_YELLOW },
  receiver: { paddingLeft: 36, paddingRight: 8, backgroundColor: 'rgba(71, 196, 38, 0.09)' },
  name: { fontSize: 14, lineHeight: 16 },
  gift: {
    position: 'absolute',
    left: '50%',
    alignItems: 'center',
    justifyContent: 'center',
    width: HEIGHT,
    height: HEIGHT,
    marginLeft: -HEIGHT / 2,
    borderRadius: HEIGHT / 2,
    backgroundColor: LIGHT_YELLOW,
  },
});
