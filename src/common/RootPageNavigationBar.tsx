/*
 * Renders the top bar of a feature's first page from a set of switches: menu or close button,
 * avatar, search box, title and settings buttons. Colours and the background picture come from the
 * app's theme unless dark mode overrides them. Menu and avatar share one path that opens the
 * host's sidebar and logs the press, while the other buttons go to the navigation helpers. Search
 * suggestions are fetched on mount and handed to the search box as keywords once they arrive.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getSearchSuggestions } from '#api/search.ts';
import { selectCurrentUser } from '#app/slices/currentUser.ts';
import { useAppSelector } from '#app/store.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { CloseButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { NavigationBarContainer } from '#components/NavigationBars/NavigationBarContainer.tsx';
import { ROOT_NAV_THEME } from '#components/NavigationBars/theme.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { Unilog } from '#logging/Unilog.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { SemiboldText } from '#nivo-ui/Text.tsx';
import { navBarTintColor } from '#utils/colors.ts';
import { useAsync } from '#utils/hooks/useAsync.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { ProfileImageV2WithBadge } from './avatar/ProfileImageV2WithBadge.tsx';
import { FakeSearchInput } from './FakeSearchInput.tsx';

interface Props {
  /** Shows a close button instead of the menu button. */
  hasCloseBtn?: boolean;
  /**
   * Shown unless this is explicitly false, unlike the other switches, which are off by default.
   */
  hasCurrUserAvatar?: boolean;
  /**
   * Also decides whether suggestions are fetched, so a bar without the search box makes no
   * request.
   */
  hasSearchInput?: boolean;
  /**
   * Where the theme has no notification settings, this leaves an empty space of the button's width
   * instead.
   */
  hasNtfSettingsBtn?: boolean;
  hasCommunityFilterBtn?: boolean;
  /**
   * Gives a black bar with white icons and title, and drops both the theme's picture and the
   * bottom border.
   */
  darkMode?: boolean;
  /**
   * An empty title counts as none. The debug button sits in the title's cell, so it goes away with
   * the title.
   */
  title?: string;
  /** The result tabs of the search page. */
  searchPageTabs?: string[];
}

/** The coloured bar at the top of the features' first pages. */
export function RootPageNavigationBar(props: Props): ReactNode {
  const { hasCurrUserAvatar = true, hasSearchInput = false, darkMode = false, title } = props;
  const component = useAnalyticsComponent();
  const currentUser = useAppSelector(selectCurrentUser);
  const { result: suggestions, execute: loadSuggestions } = useAsync(getSearchSuggestions);
  // Runs on mount alone: a bar that gets `hasSearchInput` later shows the box without having
  // loaded suggestions. Until they arrive the box gets undefined keywords.
  useOnMount(() => {
    if (hasSearchInput) loadSuggestions();
  });

  // Shared by the menu button and the avatar; `button` tells them apart in the log, as 'menu-btn'
  // or 'profile-img'.
  const openSidebar = (button: string) => {
    // On a page named 'a-page' this gives 'a-page__top-nav-bar', which goes to both the host and
    // the log.
    const pageSource = UnilogInfoManager.genPageSource(component, 'top-nav-bar');
    try {
      AppInfo.showSidebar(pageSource);
    } catch {
      // An older host has no sidebar.
    }
    // Placed after the try block so that the press is logged even when the sidebar could not be
    // opened.
    Unilog.logButtonClickSidebarMenu(component, { page_source: pageSource, button_text: button });
  };
  const openCommunitySettings = () => {
    PageNav.openCommunitySetting();
    AppInfo.logV2(component, LoggingData.BTN_CLK_FORUM_TOP_SETTINGS);
  };

  // Outside production a bug button lies over the left 32 points of the title's cell. The title
  // then gets 32 points of padding on both sides, which keeps it centred and clear of the button.
  const hasDebugButton = !AppInfo.isProduction();
  // Icons and title share this colour, so they stay in step with the background chosen by the same
  // `darkMode` test below.
  const color = darkMode ? 'white' : ROOT_NAV_THEME.fgColor;
  return (
    <NavigationBarContainer
      bgColor={darkMode ? J6Colors.black : navBarTintColor()}
      bgImage={darkMode ? undefined : ROOT_NAV_THEME.bgImage}
      hideBottomBorder={darkMode}
      paddingHorizontal={8}
    >
      <StatusBar statusBarStyle="light-content" />
      <View style={styles.row}>
        {props.hasCloseBtn ? (
          <CloseButton tintColor={color} style={styles.close} onPress={NativeNavigator.popOrDismiss} />
        ) : (
          <BarIcon label="Menu" onPress={() => openSidebar('menu-btn')}>
            <Icon name="menu" size={28} color={color} />
          </BarIcon>
        )}
        {hasCurrUserAvatar && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Profile"
            hitSlop={touchArea(40, 32)}
            style={styles.avatar}
            onPress={() => openSidebar('profile-img')}
          >
            <ProfileImageV2WithBadge user={currentUser} innerCycleSize={28} borderWidth={2} />
          </Pressable>
        )}
        {hasSearchInput && (
          <View style={styles.cell}>
            <FakeSearchInput
              keywords={suggestions?.map(({ keywords }) => keywords)}
              searchPageTabs={props.searchPageTabs}
            />
          </View>
        )}
        {title ? (
          <View style={styles.cell}>
            <SemiboldText
              accessibilityRole="header"
              numberOfLines={1}
              style={[styles.title, { color }, hasDebugButton && styles.besideDebug]}
            >
              {title}
            </SemiboldText>
            {hasDebugButton && (
              <Pressable
                accessibilityRole="button"
                accessibilityLabel="Debug"
                hitSlop={touchArea(32)}
                style={styles.debug}
                onPress={PageNav.openCommunityDebug}
              >
                <Icon name="bug" size={32} color={color} />
              </Pressable>
            )}
          </View>
        ) : null}
        {props.hasCommunityFilterBtn && (
          <BarIcon label="Community settings" onPress={openCommunitySettings}>
            <Icon name="filter" size={28} color={color} />
          </BarIcon>
        )}
        {props.hasNtfSettingsBtn &&
          (ROOT_NAV_THEME.hasNtfSettings ? (
            <BarIcon
              label="Notification settings"
              onPress={() => PageNav.ntfSettingPage({ pageSource: AppInfo.currentPageName(component) })}
            >
              <Icon name="settings" size={28} color={color} />
            </BarIcon>
          ) : (
            <View style={styles.noSettings} />
          ))}
      </View>
    </NavigationBarContainer>
  );
}

/**
 * A button around a 28-point icon. With 4 points of padding on each side it is 28 + 2 * 4 = 36
 * wide, the size given to `touchArea` for the hit slop. The label is what screen readers announce
 * and what finds the button by role, since the icon has no text.
 */
function BarIcon({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }): ReactNode {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={touchArea(36)}
      style={styles.icon}
      onPress={onPress}
    >
      {children}
    </Pressable>
  );
}

/**
 * `noSettings` must stay as wide as a `BarIcon`, 36 points, or the title would shift in apps
 * without notification settings. `cell` takes the free width between the buttons; with both a
 * search box and a title, the two cells share it equally.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  icon: { padding: 4 },
  close: { paddingHorizontal: 5 },
  avatar: { paddingHorizontal: 4 },
  cell: { flex: 1, minHeight: 32, paddingHorizontal: 4, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 20 },
  besideDebug: { paddingHorizontal: 32 },
  debug: { position: 'absolute', top: 0, left: 0 },
  noSettings: { width: 36 },
});
