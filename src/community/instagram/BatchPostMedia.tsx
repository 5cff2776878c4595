/*
 * Lets the user pick Instagram posts for each group and sends them all in one request. Pressing a
 * group opens the picker for it, whose toggles update `choice`; `posts` is derived from that
 * choice and the timeline, and feeds the rows, the Done button and the request. After a success
 * the page closes itself and announces the import.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createTopicsFromIg } from '#api/people.ts';
import { succeeded } from '#api/succeeded.ts';
import { selectCurrentUser } from '#app/slices/currentUser.ts';
import { selectCurrentIgInfo } from '#app/slices/igInfo.ts';
import { useAppSelector } from '#app/store.ts';
import { LoadingList } from '#common/LoadingList.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { loadMyGroups } from '#community/components/loadMyGroups.ts';
import { FooterButton } from '#components/j6/FooterButton.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { useQuietLoad } from '#components/list/useQuietLoad.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { Toast } from '#native-modules/Toast.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { keyOfRecord } from '#utils/ids.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { GroupPostsRow } from './GroupPostsRow.tsx';
import { PostPicker } from './PostPicker.tsx';
import { chosenPosts, type PostChoice, togglePost } from './postChoice.ts';

/**
 * Added to the list's bottom padding, so that the last group can scroll clear of the floating
 * button.
 */
const FOOTER_HEIGHT = 68;

/** Turns posts of the connected Instagram account into topics of the user's groups. */
export function BatchPostMedia() {
  const isMounted = useIsMounted();
  const currentUser = useAppSelector(selectCurrentUser);
  const timeline = useAppSelector(selectCurrentIgInfo)?.timeline ?? [];
  // The rows shown are these groups from the store. `list` contributes only its loading state and
  // handlers, and loads on mount only if the store has no groups yet.
  const joined = useAppSelector((state) => state.subscribedGroups);
  const list = useQuietLoad(async () => ({ items: await loadMyGroups() }), keyOfRecord, {
    loadOnMount: joined.length === 0,
  });
  const [choice, setChoice] = useState<PostChoice>({});
  /** The group whose post picker is open. */
  const [groupId, setGroupId] = useState<string>();
  // Keyed by group id. Done is enabled as soon as there is one key.
  const posts = chosenPosts(choice, timeline);

  const [submit, posting] = useAction(async () => {
    // A failure returns before the choice is cleared, so the user can press Done again with the
    // same posts.
    if (!(await succeeded(createTopicsFromIg(posts)))) {
      Toast.showErrorMessage('Something went wrong, please try it again late.');
      return;
    }
    // Clearing the choice disables the button while the host closes the page.
    setChoice({});
    if (currentUser) J6PubSub.publish(J6PubSubEvents.USER_PROFILE_UPDATED, currentUser);
    // The user may have left during the request, and dismissing then could close another page. The
    // import is announced either way, because the topics exist by now.
    if (isMounted()) NativeNavigator.dismiss();
    J6PubSub.publish(J6PubSubEvents.BATCH_IMPORTED_IG_POSTS);
  });

  // `extraData` makes the rows redraw when `posts` changes, since `joined` stays the same then.
  // The picker is mounted only while a group is open, and its toggles build on the previous
  // choice, so quick taps do not overwrite each other.
  return (
    <TitledPage title="Choose Group for Sharing">
      <LoadingList
        quiet
        list={{ ...list, rows: joined }}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => (
          <GroupPostsRow group={item} posts={posts[item.id]} onPress={() => setGroupId(String(item.id))} />
        )}
        extraData={posts}
        ItemSeparatorComponent={Separator}
        contentContainerStyle={{ paddingBottom: FOOTER_HEIGHT + iosSafeBottomPadding() }}
        onPull={AppInfo.tick}
      />
      <FooterButton
        floating
        text="Done"
        disabled={Object.keys(posts).length === 0}
        disabledStyle={styles.disabled}
        loading={posting}
        onPress={submit}
      />
      {groupId !== undefined && (
        <PostPicker
          timeline={timeline}
          choice={choice}
          groupId={groupId}
          onToggle={(iid) => setChoice((old) => togglePost(old, groupId, iid))}
          onClosed={() => setGroupId(undefined)}
        />
      )}
    </TitledPage>
  );
}

/**
 * Defined outside the page so that its identity is stable and the separators are not remounted at
 * each render.
 */
const Separator = () => (
  <View style={styles.separator}>
    <ListSeparator />
  </View>
);

/**
 * The last two digits of the disabled colour are its opacity: 99 is 153 of 255, or 60%.
 */
const styles = StyleSheet.create({
  separator: { marginHorizontal: 16 },
  disabled: { backgroundColor: '#5b62d299' },
});
