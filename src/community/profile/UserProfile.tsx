/*
 * Puts a profile page together from hooks that load data and components that draw it. The user
 * record from the feeds goes to the cover, the header and the title bar, and decides through the
 * ambassador check how the tabs are set up. One animated scroll offset, owned by the collapsing
 * header, is shared with the cover, the title bar and the frame of the tab pages, so they move as
 * one. Pages, labels and icons are all looked up by index in allPages, so its order ties them
 * together.
 */
import { Alert, StyleSheet, View } from 'react-native';
import { selectCurrentUser } from '#app/slices/currentUser.ts';
import { useAppSelector } from '#app/store.ts';
import { FadingTitleBar } from '#community/components/bars/FadingTitleBar.tsx';
import { HeaderTabs, pinnedHeaderHeight } from '#community/components/bars/HeaderTabs.tsx';
import { CollapsingHeader, useCollapsingHeader } from '#components/collapsing/CollapsingHeader.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { LazyPager } from '#components/tabs/LazyPager.tsx';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { navBarTintColor } from '#utils/colors.ts';
import { isSameId } from '#utils/ids.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';
import { isAmbassador } from '#utils/UserUtil.ts';
import { ProfileAvatar } from './header/ProfileAvatar.tsx';
import { ProfileCover } from './header/ProfileCover.tsx';
import { ProfileDetails } from './header/ProfileDetails.tsx';
import { ProfileInfo } from './header/ProfileInfo.tsx';
import { GiftsTab } from './tabs/GiftsTab.tsx';
import { ImagesTab } from './tabs/ImagesTab.tsx';
import { PostsTab } from './tabs/PostsTab.tsx';
import { useGiftFeeds } from './useGiftFeeds.ts';
import { useProfileActions } from './useProfileActions.ts';
import { useProfileFeeds } from './useProfileFeeds.ts';
import { allPages, NAV_BAR_OFFSET, useProfileTabs } from './useProfileTabs.ts';

interface Props {
  targetUserId: string;
  pageSource?: string;
  logCtx?: { position?: number; pageSource?: string };
}

/**
 * With cancelable off, a tap beside the alert does not dismiss it on Android. The function stands
 * outside the component, so the bus hook gets the same one on every render.
 */
const announceUpload = () =>
  Alert.alert('', 'Please wait for a moment. Items may take a few minutes to upload.', [{ text: 'OK' }], {
    cancelable: false,
  });

/** One user's page. From back to front: her cover, the lists of the tabs, the header and the title bar. */
export function UserProfile({ targetUserId, pageSource = '', logCtx }: Props) {
  const currentUser = useAppSelector(selectCurrentUser);
  const isOwn = isSameId(currentUser?.id, targetUserId);
  // The feeds come first because the actions below take them as an argument, and the tabs need the
  // user they carry.
  const feeds = useProfileFeeds(targetUserId);
  const { user } = feeds;
  const gifts = useGiftFeeds(targetUserId);
  const { toggleFollow, openMenu } = useProfileActions(targetUserId, feeds);
  useBusEvent(J6PubSubEvents.BATCH_IMPORTED_IG_POSTS, announceUpload);

  const collapse = useCollapsingHeader(pinnedHeaderHeight());
  const { scrollY } = collapse;
  // A page source in logCtx wins over the prop. The || also lets an empty string there fall
  // through to the prop.
  const { tabs, navBarVisible, listProps } = useProfileTabs({
    targetUserId,
    pageSource: logCtx?.pageSource || pageSource,
    position: logCtx?.position ?? 0,
    isAmbassador: isAmbassador(user),
  });

  const renderPage = (index: number) => {
    // One loading flag serves every tab: while the images are still loading, the posts and gifts
    // pages are told so too, even if the posts have arrived.
    const loading = [feeds.posts, feeds.images].some(({ loadingState }) => loadingState === 'loading');
    const tab = { user, isOwn, frame: { ...listProps(index), scrollY, headerHeight: collapse.height, loading } };
    // The page is chosen by key, so reordering allPages does not mix up the contents. Any other
    // key, and an index outside the list, ends in the gifts page.
    switch (allPages[index]?.key) {
      case 'list':
        return <PostsTab {...tab} posts={feeds.posts} lookup={feeds.lookup} />;
      case 'image':
        return <ImagesTab {...tab} images={feeds.images} />;
      default:
        return <GiftsTab {...tab} gifts={gifts} />;
    }
  };

  // The avatar and the info block are drawn before the user record is there and must cope with
  // undefined, while the details and the tab bar wait for it. ProfileInfo also gets no user as
  // long as the current user is unknown. On one's own page onPressMore is undefined, so the menu
  // cannot be opened from the title bar.
  return (
    <View style={styles.page}>
      <ProfileCover uri={user?.background_image} scrollY={scrollY} />
      <LazyPager tabs={tabs} renderPage={renderPage} />
      <CollapsingHeader collapse={collapse} style={{ top: iosStatusBarHeight() }}>
        <ProfileAvatar user={user} isOwn={isOwn} />
        <ProfileInfo
          user={currentUser ? user : undefined}
          isOwn={isOwn}
          giftSendCount={gifts.data?.giftSendCount}
          giftReceivedCount={gifts.data?.giftReceivedCount}
          onToggleFollow={toggleFollow}
        />
        {user && <ProfileDetails user={user} brInfo={feeds.brInfo} />}
        {user && (
          <HeaderTabs
            equalWidths
            tabs={tabs}
            labels={allPages.map(({ label }) => label)}
            renderTab={(index, isSelected) => (
              <Icon
                name={allPages[index]?.icon ?? 'list'}
                size={22}
                color={isSelected ? navBarTintColor() : '#e0e0e0'}
              />
            )}
          />
        )}
      </CollapsingHeader>
      <FadingTitleBar
        title={user?.first_name}
        scrollY={scrollY}
        opaqueAt={NAV_BAR_OFFSET}
        topInset={iosStatusBarHeight()}
        backColor={navBarVisible ? 'white' : J6Colors.nivoPurple}
        onPressMore={isOwn ? undefined : openMenu}
      />
    </View>
  );
}

/**
 * The hidden overflow clips the cover, which is scaled up to twice its size while a list is pulled
 * down.
 */
const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden', backgroundColor: 'white' } });
