/*
 * Shows how people appear across the community: avatars, info bars, gift bars and profile headers.
 * Avatars and headers are handed whole user records, while the bars get only a user id, and
 * everything is rendered inside SampleStore. The sample people cover the cases worth seeing, and
 * one-off variations are made by spreading extra fields over the viewer.
 */
import type { UserRecord } from '#api/records.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { ProfileHeader } from '#community/components/people/ProfileHeader.tsx';
import { UserGiftBar } from '#community/components/people/UserGiftBar.tsx';
import { UserInfoBar } from '#community/components/people/UserInfoBar.tsx';
import { UserTypes } from '#utils/recordValues.ts';
import { people, SampleStore } from '../SampleStore.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'People';

const { viewer, stranger, friend, expert } = people;
/**
 * Typed as plain records so that samples with different fields fit in one list. Object.values
 * keeps the order in which the people are declared, and the title of the first UserInfoBar
 * specimen names its cases in that order, so the two have to change together.
 */
const everybody: UserRecord[] = Object.values(people);

/**
 * In the frame specimen each kind is spread after the viewer, so its field wins over the viewer's
 * own. The user types are read from UserTypes, which brings a new type in by itself, and the
 * serialised kind serves as a key because the entries have no id. The avatars with ids 4 to 7
 * share one name, which leaves the id as the sole difference between them.
 */
export function Section() {
  return (
    <SampleStore>
      <Specimen name="ProfileImage: photo, letters by id, no name, nobody, anonymous, without letters">
        <ProfileImage user={viewer} size={56} />
        {[4, 5, 6, 7].map((id) => (
          <ProfileImage key={id} user={{ id, first_name: 'Ann' }} size={56} />
        ))}
        <ProfileImage user={{ id: 8 }} size={56} />
        <ProfileImage size={56} />
        <ProfileImage user={viewer} size={56} anonymous />
        <ProfileImage user={viewer} size={56} anonymous showLetter={false} />
      </Specimen>
      <Specimen name="ProfileImage: gifter, ambassador and each type with its frame, at 56 and 28">
        {[
          { is_gifter: 1 } as const,
          { is_ambassador: 1 } as const,
          ...Object.values(UserTypes).map((type) => ({ type })),
        ].map((kind) => (
          <div key={JSON.stringify(kind)} style={{ display: 'flex' }}>
            <ProfileImage user={{ ...viewer, ...kind }} size={56} showFrame />
            <ProfileImage user={{ ...viewer, ...kind }} size={28} showFrame />
          </div>
        ))}
      </Specimen>
      <Specimen
        name="UserInfoBar: the viewer, a stranger, followed, without a picture, a long name, on its way, no name"
        wide
      >
        {everybody.map(({ id }) => (
          <UserInfoBar key={id} userID={id} />
        ))}
      </Specimen>
      <Specimen name="UserInfoBar: anonymous, with a text in place of the counts, without the follow button" wide>
        <UserInfoBar userID={stranger.id} anonymous autoHideIfAnonymous={false} />
        <UserInfoBar userID={stranger.id} alternativeMetaData="2 days ago · Posted in First Trimester" />
        <UserInfoBar userID={friend.id} keepsFollowButton={false} />
      </Specimen>
      <Specimen name="UserGiftBar: the same people" wide>
        {everybody.map(({ id }) => (
          <UserGiftBar key={id} userID={id} avatarSize={38} />
        ))}
      </Specimen>
      <Specimen name="ProfileHeader: with a date, visits, a place, a long bio" wide>
        <ProfileHeader user={stranger} dateLabel="2 days ago" />
        <ProfileHeader user={{ ...viewer, visits_count_str: '1' }} />
        <ProfileHeader user={{ ...viewer, location: 'Cork' }} />
        <ProfileHeader user={expert} />
      </Specimen>
    </SampleStore>
  );
}
