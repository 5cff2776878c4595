/*
 * Draws a navigation bar from store state: the user on the left, the caller's children in the
 * middle and icon buttons on the right. One check, `shouldUseNewNavBar`, picks between a tinted
 * bar with white content and a white bar with tinted icons, and the background, status bar, name
 * and icons must all follow it. Coupons and unread notifications reach the screen as badges laid
 * over their icons. Taps are logged and handed to the native navigation modules, so the bar keeps
 * no state of its own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectHasNewCoupons } from '#app/slices/coupons.ts';
import { selectCurrentUser } from '#app/slices/currentUser.ts';
import { selectUnreadNotificationsCount } from '#app/slices/globalState.ts';
import { useAppSelector } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon, type IconName } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { NavigationBarContainer } from '#components/NavigationBars/NavigationBarContainer.tsx';
import { RedDot } from '#components/RedDot.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { pageUrl } from '#native-modules/page-nav/pageUrl.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { shouldUseNewNavBar } from '#utils/apps.ts';
import { navBarTintColor } from '#utils/colors.ts';

/**
 * All props are optional: with none given, the bar shows the close button and no search icon.
 */
interface Props {
  /** A root page has no close button. */
  isRoot?: boolean;
  /** Adds the search icon. */
  onSearch?: () => void;
  /** Rendered between the user and the icons. */
  children?: ReactNode;
}

/** The colour of the bar's icons. */
export const homeAppBarColor = () => (shouldUseNewNavBar() ? 'white' : navBarTintColor());

/** The app bar of both recommendation homes. */
export function HomeAppBar({ isRoot, onSearch, children }: Props) {
  const component = useAnalyticsComponent();
  const user = useAppSelector(selectCurrentUser);
  const hasNewCoupons = useAppSelector(selectHasNewCoupons);
  const unreadCount = useAppSelector(selectUnreadNotificationsCount);
  // `homeAppBarColor` makes the same check, which keeps white icons on the tinted bar. If the two
  // ever differed, white icons could end up on a white bar.
  const isTinted = shouldUseNewNavBar();
  const color = homeAppBarColor();

  const openMyOffers = () => {
    LoggingEvent.BTN_CLK_OFFER_OF_THE_DAY_MY_OFFERS({ button_text: 'My Offers' });
    PageNav.openMyCoupons({ pageSource: AppInfo.currentPageName(component) });
  };
  const openNotifications = () => {
    AppInfo.openNotifications();
    LoggingEvent.BTN_CLK_FORUM_TOP_NOTIFICATION();
  };
  // A plain function that returns elements, not a component, so a new closure on each render does
  // not remount the buttons. The badge comes after the icon to be drawn on top of it. Callers pass
  // `false` for no badge; the count is compared with `> 0` because a bare 0 would be rendered as a
  // text node, which React Native does not allow outside a text component.
  const iconButton = (name: IconName, label: string, onPress: () => void, badge?: ReactNode) => (
    <Touchable accessibilityRole="button" accessibilityLabel={label} style={styles.icon} onPress={onPress}>
      <Icon name={name} color={color} />
      {badge}
    </Touchable>
  );

  // The left side takes the free width and so pushes the children and the icons to the right. The
  // user's button stays disabled until there is an id, as the profile address is built from it.
  return (
    <NavigationBarContainer bgColor={isTinted ? navBarTintColor() : 'white'} hideBottomBorder paddingHorizontal={6}>
      <StatusBar statusBarStyle={isTinted ? 'light-content' : 'dark-content'} />
      <View style={[styles.side, styles.left]}>
        {!isRoot && iconButton('close', 'Close', () => NativeNavigator.popOrDismiss())}
        {user && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="Profile"
            disabled={!user.id}
            style={styles.user}
            onPress={() =>
              NativeNavigator.showURL(pageUrl`/community/user/${user.id}`, { logCtx: { pageSource: 'home' } })
            }
          >
            <ProfileImage user={user} size={26} showLetter={false} showBadge={false} />
            <SemiboldText numberOfLines={1} style={[styles.name, { color: isTinted ? 'white' : J6Colors.darkText }]}>
              {user.first_name}
            </SemiboldText>
          </Touchable>
        )}
      </View>
      {children}
      <View style={styles.side}>
        {onSearch && iconButton('search', 'Search', onSearch)}
        {iconButton('coupon', 'My Offers', openMyOffers, hasNewCoupons && <RedDot borderSize={1} pos={DOT_POSITION} />)}
        {AppInfo.supportNotifications() &&
          iconButton('bell', 'Notifications', openNotifications, unreadCount > 0 && <CountBadge count={unreadCount} />)}
      </View>
    </NavigationBarContainer>
  );
}

/**
 * Shows the full number without an upper limit; the badge grows with it.
 */
const CountBadge = ({ count }: { count: number }) => (
  <View style={styles.badge}>
    <SemiboldText style={styles.count}>{count}</SemiboldText>
  </View>
);

/**
 * Moves the dot inwards from the icon button's corner, over the icon, which has 9 points of
 * padding around it.
 */
const DOT_POSITION = { top: 8, right: 5 };

/**
 * The badge's radius is half its height of 18, so a single digit sits in a circle. Padding and
 * border take 2 × (3 + 1) = 8 of the minimum width, which leaves 10 for the digits; a wider number
 * stretches the circle into a pill.
 */
const styles = StyleSheet.create({
  side: { flexDirection: 'row', alignItems: 'center' },
  left: { flex: 1 },
  icon: { padding: 9 },
  user: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 8 },
  name: { maxWidth: 100, fontSize: 16 },
  badge: {
    position: 'absolute',
    top: 3,
    right: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 18,
    height: 18,
    paddingHorizontal: 3,
    borderRadius: 9,
    borderWidth: 1,
    borderColor: 'white',
    backgroundColor: J6Colors.iloPink,
  },
  count: { fontSize: 10, color: 'white' },
});
