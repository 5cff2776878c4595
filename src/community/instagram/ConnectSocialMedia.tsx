/*
 * Takes the user from a typed Instagram handle to a bound account and on to the import page. The
 * body has three states: the handle's field, a spinner during the lookup, and the account once it
 * is loaded. One `submit` serves them: it looks the handle up first, and once an account is loaded
 * it binds it, copies the ticked parts to the profile and moves on. The account comes from the
 * store, its progress from `useInstagramAccount`.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { selectCurrentIgInfo } from '#app/slices/igInfo.ts';
import { useAppSelector } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { Spinner } from '#common/Spinner.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { QXKeyboardAvoidingView } from '#community/components/composer/QXKeyboardAvoidingView.tsx';
import { FooterButton } from '#components/j6/FooterButton.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { TextInput } from '#components/j6/TextInput.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { AccountView } from './AccountView.tsx';
import { copyToProfile } from './copyToProfile.ts';
import { SocialPhotos } from './img/social_photos.tsx';
import { useInstagramAccount } from './useInstagramAccount.ts';

/** Binds an Instagram account to the user's, and then opens the import of its posts. */
export function ConnectSocialMedia() {
  const component = useAnalyticsComponent();
  const isMounted = useIsMounted();
  const igInfo = useAppSelector(selectCurrentIgInfo);
  const { igUsername, setIgUsername, loading, loaded, connected, lookUp, bind, unbind } = useInstagramAccount();
  const [copied, setCopied] = useState({ photo: true, description: true });
  // The spinner and the account replace the field, so it may mount again later. This is true only
  // for the first time, so that the keyboard does not reopen by itself.
  const [autoFocus, setAutoFocus] = useState(true);

  const [proceed, updatingProfile] = useAction(async () => {
    // An account that is already connected skips the binding. Otherwise a failed binding, or a
    // page left meanwhile, ends here and leaves the profile as it was.
    if (!connected && !((await bind()) && isMounted())) return;
    // A falsy result keeps the user on this page.
    if (!(await copyToProfile(igInfo, copied))) return;
    // Checked again, because the page may also have been left during the profile update.
    if (isMounted()) PageNav.batchImportMedia({ pageSource: AppInfo.currentPageName(component) });
  });

  // Runs for both the button and the keyboard's submit key. With an empty handle and no account it
  // only turns the automatic focus off.
  function submit() {
    setAutoFocus(false);
    if (loaded) proceed();
    else if (igUsername) lookUp();
  }

  function renderBody() {
    if (loading) return <Spinner />;
    if (loaded) {
      // The account can be given up only before it is connected and while `proceed` is not
      // running, so `unbind` cannot cut across a binding in progress.
      const onClose = connected || updatingProfile ? undefined : unbind;
      // With no account in the store the view gets an empty record and renders without photo and
      // name.
      return <AccountView info={igInfo ?? {}} copied={copied} onChangeCopied={setCopied} onClose={onClose} />;
    }
    return (
      <TextInput
        accessibilityLabel="Instagram handle"
        placeholder="Input your Instagram handle here "
        placeholderTextColor={J6Colors.grey}
        value={igUsername}
        autoCapitalize="none"
        autoCorrect={false}
        autoFocus={autoFocus}
        maxLength={128}
        style={styles.field}
        onChangeText={setIgUsername}
        onBlur={() => setAutoFocus(false)}
        onSubmitEditing={submit}
      />
    );
  }

  // The button is absent during the lookup, and so is the field, so a second submit cannot start
  // then.
  return (
    <QXKeyboardAvoidingView style={styles.page}>
      <TitledPage title="Connect with Your Social Media">
        <SocialPhotos style={styles.logo} />
        <View style={styles.triangle} />
        <ScrollView
          keyboardShouldPersistTaps="always"
          keyboardDismissMode="interactive"
          style={styles.area}
          contentContainerStyle={styles.content}
        >
          {renderBody()}
        </ScrollView>
        {!loading && (
          <FooterButton
            floating
            text={connected ? 'Next' : 'Submit'}
            safeArea={connected}
            loading={updatingProfile}
            onPress={submit}
          />
        )}
      </TitledPage>
    </QXKeyboardAvoidingView>
  );
}

/**
 * The triangle has no content, only borders of 13. With the left and right ones transparent, the
 * bottom one shows as an arrow 26 wide and 13 high, which points up from the area of the same
 * colour. The large bottom padding lets the content scroll past the floating button.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  logo: { alignSelf: 'center', marginTop: 70, marginBottom: 20 },
  triangle: {
    alignSelf: 'center',
    borderLeftWidth: 13,
    borderRightWidth: 13,
    borderBottomWidth: 13,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: J6Colors.nivoPurple3,
  },
  area: { backgroundColor: J6Colors.nivoPurple3 },
  content: { padding: 20, paddingBottom: 120 },
  field: {
    height: 38,
    paddingHorizontal: 12,
    paddingVertical: 0,
    borderRadius: 8,
    backgroundColor: 'white',
    fontSize: 16,
    color: J6Colors.lightText,
  },
});
