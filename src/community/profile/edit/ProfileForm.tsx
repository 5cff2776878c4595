/*
 * Lays out the rows of the profile form and binds them to the edit buffer. Two helpers turn a
 * field name into the value and change handler of a row, so a row shows what the store holds and a
 * change comes back to it by way of a dispatch. Pictures have their own actions and are shown
 * ahead of the saved image once picked. On iOS the sections get headings and a grouped background,
 * elsewhere the photo labels are longer.
 */
import { Platform, ScrollView, StyleSheet } from 'react-native';
import { webSiteBase } from '#app/settings.ts';
import {
  coverImageSelected,
  type EditedUserInfoState,
  editUserInfo,
  profileImageSelected,
} from '#app/slices/editedUserInfo.ts';
import { useAppDispatch } from '#app/store.ts';
import { photoOf } from '#common/avatar/ProfilePhoto.tsx';
import { GROUPED_BACKGROUND, TableHeading, TableNote, TableSection } from '#community/components/groupedTable.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { PhotoRow, SwitchRow, TextRow } from './formRows.tsx';
import type { SwitchField, TextField } from './profileChanges.ts';

/** Each change is written to the store's edit buffer at once. */
export function ProfileForm({ edits }: { edits: EditedUserInfoState }) {
  const dispatch = useAppDispatch();
  // Both URIs are empty strings until a picture is picked, which is why the rows fall back to the
  // saved image with || and not ??.
  const { user, pickedProfilephotoUri, pickedCoverphotoUri } = edits;
  const isIos = Platform.OS === 'ios';

  // A missing text becomes '', which keeps the input controlled. profileChanges treats missing and
  // '' as equal, so an untouched field is not sent.
  const textOf = (field: TextField) => ({
    value: user[field] ?? '',
    // The text is stored exactly as typed. Trimming here would swallow the space after a word
    // before the next one is begun, so it is left to profileChanges.
    onChangeText: (text: string) => dispatch(editUserInfo({ [field]: text })),
  });
  // An inverted switch has a label that says the opposite of its field. With discoverable true,
  // true !== true is false, and 'Hide from discovery' shows as off. A missing field counts as
  // false, so an inverted switch then shows as on.
  const switchOf = (key: SwitchField, { inverted = false } = {}) => ({
    value: Boolean(user[key]) !== inverted,
    onValueChange(switch_on: boolean) {
      // The log gets the position of the switch as the user sees it, together with the field's
      // name, even where the stored value is the opposite.
      LoggingEvent.BTN_CLK_FORUM_PROFILE_SETTINGS_SWITCH({ key, switch_on });
      // The same comparison undoes the inversion: turning 'Hide from discovery' on gives true !==
      // true, and discoverable is stored as false.
      dispatch(editUserInfo({ [key]: switch_on !== inverted }));
    },
  });

  // With taps set to "handled", a switch or photo row reacts to the first tap while the keyboard
  // is open, instead of that tap merely closing it.
  return (
    <ScrollView
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      style={isIos && styles.grouped}
      contentContainerStyle={{ paddingBottom: 24 + iosSafeBottomPadding() }}
    >
      {isIos && <TableHeading text="PROFILE" />}
      <TableSection>
        <PhotoRow
          round
          label={isIos ? 'Profile photo' : 'Upload profile photo'}
          uri={pickedProfilephotoUri || photoOf(user)}
          onPicked={(uri) => dispatch(profileImageSelected(uri))}
        />
        <PhotoRow
          label={isIos ? 'Cover photo' : 'Upload cover photo'}
          uri={pickedCoverphotoUri || user.background_image}
          onPicked={(uri) => dispatch(coverImageSelected(uri))}
        />
        <TextRow label="First name" maxLength={50} {...textOf('first_name')} />
        <TextRow label="Last name" maxLength={50} {...textOf('last_name')} />
        <TextRow label="Location" maxLength={200} {...textOf('location')} />
        <TextRow label="Website URL" maxLength={100} keyboardType="url" {...textOf('website')} />
        <TextRow multiline label="Signature" showLabel={!isIos} placeholder="Your signature" {...textOf('bio')} />
      </TableSection>

      {isIos && <TableHeading text="PRIVACY" />}
      <TableSection>
        <SwitchRow label="Hide posts in profile?" {...switchOf('hide_posts')} />
      </TableSection>
      <TableNote text="Hiding posts will prevent others from seeing them in your profile. Your hidden posts will also not show up in the feeds of users who follow you." />
      <TableSection>
        <SwitchRow label="Hide from discovery" {...switchOf('discoverable', { inverted: true })} />
      </TableSection>
      <TableNote text="Not allowing others to discover you will hide you from chat recommendation. Notes: users may still discover you through the forum." />
      <TableSection>
        <SwitchRow label="Hide from Web Community" {...switchOf('hide_from_web_community')} />
      </TableSection>
      <TableNote
        text={`Hiding your name and photos will prevent them from appearing in the web Community at ${webSiteBase}/community.`}
      />
      <TableSection>
        <SwitchRow label="Turn off Chat" {...switchOf('chat_off')} />
        <SwitchRow label="Turn off Signature" {...switchOf('signature_on', { inverted: true })} />
      </TableSection>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ grouped: { backgroundColor: GROUPED_BACKGROUND } });
