/*
 * Draws a scrolling gallery of avatar variants for checking by eye. The examples table pairs the
 * props for one avatar with an optional caption, and the page turns each pair into a row through
 * inOrder. The variants are spread copies of one base user, so a row shows the effect of the few
 * fields it overrides.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ProfileImageV2, type ProfileImageV2Props } from '#common/avatar/ProfileImageV2.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { inOrder } from '#components/base/inOrder.ts';
import { Text } from '#nivo-ui/Text.tsx';
import { UserTypes } from '#utils/UserUtil.ts';

const photo =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAACgAAAAoAgMAAADxkFD+AAAADFBMVEXP4/Xzx6ZrSjpbYtIUEXmRAAAAmElEQVR42pXQsQ3CMBAFUCtUuEnFCBTxEl6CHyEqSpQpWCK9GyS4KTJSBohkfLq7KHGBxK+efn4UO879mfA2eaJkJZHVVCJqmE+b2tjT2CvDBxjkvfACbsoR6JUoERKT6nbDjvmoW89MNRumnMzx1/ToZ+CqPAJ3u+fp8vuPtDnPylyyllZH5rI+l8VBONlUxhtG4bJn1rgvA85x2i840EUAAAAASUVORK5CYII=';

/**
 * The id is a string because 72057594037935489 is above 2^53 - 1, so a JavaScript number would
 * round it to a neighbouring value.
 */
const user = {
  id: '72057594037935489',
  first_name: 'Maya',
  profile_image: photo,
  type: UserTypes.Normal,
  followers_count: 12,
  posts_count: 7,
  is_gifter: false,
  is_ambassador: false,
};
const withoutPhoto = { ...user, profile_image: '' };

/**
 * The two entries named '02' differ only in their id, which lets the colours picked for them be
 * compared side by side. An entry without a caption renders the avatar alone.
 */
const examples: [ProfileImageV2Props, string?][] = [
  [{ user }],
  [{ user: withoutPhoto }],
  [{ user: { ...withoutPhoto, first_name: '小雨' } }],
  [
    { user: { ...withoutPhoto, first_name: '02', id: '72057594037935489720575942' } },
    'letter color & bg color is dependence on user id',
  ],
  [{ user: { ...withoutPhoto, first_name: '02' } }],
  [{ user: { ...withoutPhoto, first_name: 'G' } }, 'first name only have one char'],
  [{ user: { ...withoutPhoto, first_name: '😂😂😂' } }, 'emoji name only show first char'],
  [{ user, anonymous: true }, 'anonymous={true} will not show profile image'],
  [{ user: { ...user, is_gifter: true }, showOutline: true }, 'showOutline={true} for is_gifter user'],
  [{ user: { ...user, is_ambassador: true }, showOutline: true }, 'showOutline={true} for is_ambassador user'],
];
/**
 * Backgrounds repeat by index modulo 4: the row at index 4 takes the first colour again, and the
 * last one, at index 9, takes the second.
 */
const colors = ['#e7e8fa', '#edf9e9', '#fff9e9', '#ffecec'];

export function ProfileImageDemo() {
  return (
    <TitledPage title="ProfileImage Examples">
      <ScrollView>
        {inOrder(examples, ([props, caption], index) => (
          <View style={[styles.row, { backgroundColor: colors[index % colors.length] }]}>
            <ProfileImageV2 {...props} />
            {caption && <Text style={styles.caption}>{caption}</Text>}
          </View>
        ))}
      </ScrollView>
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 12 },
  caption: { flex: 1, marginLeft: 12 },
});
