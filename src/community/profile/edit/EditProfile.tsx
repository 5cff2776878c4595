/*
 * Lets the user edit her own profile. The fetched record goes to the current-user slice and into
 * the edit buffer, the form works on that buffer, and Save sends the difference between the two.
 * The fetched record itself stays unchanged as the baseline of that comparison. After an accepted
 * save the server's record updates the slice, is published on the bus, and the page closes.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { isRefused } from '#api/client.ts';
import { getSelfUser, updateProfile } from '#api/people.ts';
import type { UserRecord } from '#api/records.ts';
import { updateCurrentUser } from '#app/slices/currentUser.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { Loaded } from '#common/Loaded.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { QXKeyboardAvoidingView } from '#community/components/composer/QXKeyboardAvoidingView.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { Toast } from '#native-modules/Toast.ts';
import { ServerError } from '#utils/ApiErrors.ts';
import { captureException } from '#utils/captureException.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { ProfileForm } from './ProfileForm.tsx';
import { profileChanges } from './profileChanges.ts';
import { useEditBuffer } from './useEditBuffer.ts';

export function EditProfile() {
  const dispatch = useAppDispatch();
  const closePage = useClosePage();
  // This stored flag fills in when a response has no is_guest. An explicit false in the response
  // is kept, because ?? replaces just null and undefined.
  const isGuest = useAppSelector((state) => state.currentUser?.is_guest);
  // Only the host always says who is a guest.
  const updateUser = (user: UserRecord) => dispatch(updateCurrentUser({ ...user, is_guest: user.is_guest ?? isGuest }));
  const load = useLoad(async () => {
    const { user } = await getSelfUser();
    // A response without a user counts as a failed load, so the form does not open on an empty
    // record.
    if (!user) throw new ServerError('No user in result');
    updateUser(user);
    return user;
  });
  const saved = load.data;
  const edits = useEditBuffer(saved);
  useOnMount(() => LoggingEvent.PAGE_IMP_FORUM_EDIT_PROFILE_NEW());
  // Leaves without going through onSave. The edits are lost, because the buffer is cleared on
  // unmount.
  useBackButton(() => {
    NativeNavigator.popOrDismiss();
    return true;
  });

  const [onSave, updating] = useAction(async () => {
    // Checked before anything is logged or sent. A name of two blanks trims to an empty string and
    // stops here.
    if (!saved || !edits.user.first_name?.trim()) return Toast.showMessage('First name cannot be empty!');
    LoggingEvent.BTN_CLK_FORUM_PROFILE_SETTINGS_SAVE();
    const changes = profileChanges(saved, edits);
    // With nothing changed the page closes without a request and without the success message.
    if (Object.keys(changes).length === 0) return closePage();

    Keyboard.dismiss();
    const response = await updateProfile(changes).catch(captureException);
    // Without an accepted response that holds a user, the page stays open and the edits remain in
    // the buffer for another try.
    if (!response?.user || isRefused(response)) return;
    Toast.showSuccessMessage('Updated!');
    updateUser(response.user);
    J6PubSub.publish(J6PubSubEvents.USER_PROFILE_UPDATED, response.user);
    return closePage();
  });

  return (
    <QXKeyboardAvoidingView>
      <TitledPage title="Edit Profile" backBtnMode="close" rightBtnIconOrText="Save" onPressRightBtn={() => onSave()}>
        <Loaded load={load}>
          {() => (
            <View style={styles.fill}>
              <ProfileForm edits={edits} />
              {updating && <Spinner style={[StyleSheet.absoluteFill, styles.mask]} />}
            </View>
          )}
        </Loaded>
      </TitledPage>
    </QXKeyboardAvoidingView>
  );
}

/**
 * The alpha bb is 187 of 255, about 73% white, so the form shines through while a save is running.
 */
const styles = StyleSheet.create({ fill: { flex: 1 }, mask: { backgroundColor: '#ffffffbb' } });
