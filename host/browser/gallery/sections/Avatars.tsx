/*
 * Shows the avatar components side by side, in the states that depend on the user's record: with a
 * photo, with letters in its place, without a user, and with the marks of special users. The
 * variants are spread over one base user, so that within a group only the tested field differs. No
 * store is needed, since the user comes in as a prop.
 */
import { J6LetterV2 } from '#common/avatar/J6LetterV2.tsx';
import { ProfileImageV2 } from '#common/avatar/ProfileImageV2.tsx';
import { ProfileImageV2WithBadge } from '#common/avatar/ProfileImageV2WithBadge.tsx';
import { UserTypes } from '#utils/UserUtil.ts';
import { picture } from '../SampleStore.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Avatars';

/**
 * Has a photo, unlike the users written inline below, whose missing `profile_image` brings out the
 * letters.
 */
const maya = { id: 101, first_name: 'Maya', profile_image: picture('face') };
/**
 * Spread into the avatars so that they compare at one size. The badge specimen repeats each avatar
 * at 28 beside it.
 */
const big = { innerCycleSize: 56 };

/**
 * The badge list takes its types from `UserTypes`, so a new type appears by itself. Each kind is a
 * small object whose JSON serves as the key, such as `{"is_gifter":true}`.
 */
export function Section() {
  return (
    <>
      <Specimen name="ProfileImageV2: photo, letters by id, one letter, emoji, nobody, anonymous">
        <ProfileImageV2 user={maya} {...big} />
        {[4, 5, 6, 7].map((id) => (
          <ProfileImageV2 key={id} user={{ id, first_name: 'Ann' }} {...big} />
        ))}
        <ProfileImageV2 user={{ id: 3, first_name: 'G' }} {...big} />
        <ProfileImageV2 user={{ id: 2, first_name: '😂😂😂' }} {...big} />
        <ProfileImageV2 {...big} />
        <ProfileImageV2 user={maya} anonymous {...big} />
      </Specimen>
      <Specimen name="ProfileImageV2 with outline: gifter, ambassador, expert, nobody special">
        <ProfileImageV2 user={{ ...maya, is_gifter: true }} showOutline {...big} />
        <ProfileImageV2 user={{ ...maya, is_ambassador: true }} showOutline {...big} />
        <ProfileImageV2 user={{ ...maya, type: UserTypes.Expert }} showOutline {...big} />
        <ProfileImageV2 user={maya} showOutline {...big} />
      </Specimen>
      <Specimen name="ProfileImageV2WithBadge: of each kind, at 56 and 28">
        {[{ is_gifter: true }, { is_ambassador: true }, ...Object.values(UserTypes).map((type) => ({ type }))].map(
          (kind) => (
            <div key={JSON.stringify(kind)} style={{ display: 'flex', alignItems: 'center' }}>
              <ProfileImageV2WithBadge user={{ ...maya, ...kind }} {...big} />
              <ProfileImageV2WithBadge user={{ ...maya, ...kind }} innerCycleSize={28} />
            </div>
          ),
        )}
      </Specimen>
      <Specimen name="J6LetterV2: default, with a border">
        <J6LetterV2 text="nivo" />
        <J6LetterV2 text="Ann" innerCycleSize={48} borderWidth={4} borderColor="#5b62d2" />
      </Specimen>
    </>
  );
}
