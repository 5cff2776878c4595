/*
 * Shows a strip of the members with the most gifts, each with a button to send them one. Loading
 * takes two requests in sequence, first the counts and then the user records for their ids, which
 * are joined into one value per card. GiftStrip handles the waiting and the failure of both as a
 * single load.
 */
import { memo, useContext } from 'react';
import { StyleSheet } from 'react-native';
import { getUsersByIds } from '#api/people.ts';
import type { UserRecord } from '#api/records.ts';
import { PageContext } from '#app/contexts.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { sendGift } from '#baby-registry/data/sendGift.ts';
import { cardStyles } from '#community/cells/Strip.tsx';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { useAction } from '#utils/hooks/useAction.ts';
import { GiftCount, GiftStrip } from './GiftStrip.tsx';

interface Gifter {
  info: { sent_count?: number; received_count?: number };
  user: UserRecord;
}

/** A gifter without a user record is left out: the card would have no name. */
async function loadGifters(): Promise<Gifter[]> {
  const infos = await BR_APIClient.getGifterCountInfos();
  // Without counts there are no ids to ask for, so the second request is skipped.
  if (!infos?.length) return [];
  const users = await getUsersByIds(infos.map(({ user_id }) => user_id));
  // Counts and users are paired by position, so the users must come in the order of the ids, with
  // a gap for a missing one. Users [A, undefined, C] for three counts give the cards of A and C,
  // each with its own numbers.
  return infos.flatMap((info, index) => {
    const user = users[index];
    return user ? [{ info, user }] : [];
  });
}

export const TopGifterCell = memo(function TopGifterCell() {
  return (
    <GiftStrip
      title="TOP GIFTERS"
      load={loadGifters}
      renderCard={(gifter) => <GifterCard key={gifter.user.id} gifter={gifter} />}
    />
  );
});

function GifterCard({ gifter: { info, user } }: { gifter: Gifter }) {
  const component = useAnalyticsComponent();
  const page = useContext(PageContext);
  // `sending` drives the button's loading state, and is separate for each card.
  const [send, sending] = useAction(() => sendGift(user.id, page, 'top-gifter-card', user.first_name));
  // A touchable is by default one accessibility element that swallows its children. Turning that
  // off lets a screen reader reach the gift button inside the card.
  return (
    <Touchable
      accessible={false}
      activeOpacity={0.8}
      style={[cardStyles.card, cardStyles.withButton]}
      onPress={() => PageNav.openProfile(user.id, UnilogInfoManager.genPageSource(component, 'gifter-card'))}
    >
      <ProfileImage user={user} size={70} showFrame style={styles.avatar} />
      <SemiboldText numberOfLines={1} style={styles.name}>
        {user.first_name}
      </SemiboldText>
      <GiftCount count={info.sent_count} verb="Sent" />
      <GiftCount count={info.received_count} verb="Received" />
      <ButtonV2
        text="Send Gift"
        loadingText="Send Gift"
        loading={sending}
        upperCase={false}
        style={cardStyles.button}
        textStyle={cardStyles.buttonText}
        onPress={send}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  avatar: { marginTop: 16 },
  name: { marginTop: 10, marginBottom: 2, marginHorizontal: 10, fontSize: 16, lineHeight: 20 },
});
