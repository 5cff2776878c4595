/*
 * Puts the chat header above a paged list of notifications, with ads between the rows.
 * `useNotifications` owns the list and its loading state. `loadData(false)` starts over, on a pull
 * or an event for the inbox tab, and `loadData(true)` fetches the next page. A pressed row is
 * opened, marked read and then logged, while an unread row with nothing to open goes to
 * `reportSeen`.
 */
import { useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { NotificationRecord } from '#api/inbox.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { RootPageNavigationBar } from '#common/RootPageNavigationBar.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { TopicListAd } from '#community/ads/AdRow.tsx';
import { hasAdAfter } from '#community/ads/hasAdAfter.ts';
import { BoldText } from '#components/j6/Text.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { useEndReached } from '#components/list/useEndReached.ts';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { Unilog } from '#logging/Unilog.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { captureException } from '#utils/captureException.ts';
import { keyOfRecord } from '#utils/ids.ts';
import { ChatHeader } from './ChatHeader.tsx';
import { NotificationRow } from './NotificationRow.tsx';
import { Colors, Colorz, ThemeStyleSheet } from './ThemeStyleSheet.ts';
import { useChats } from './useChats.ts';
import { useNotifications } from './useNotifications.ts';
import { type ThemeProps, withColorScheme } from './withColorScheme.tsx';

/** The host's "inbox" tab: the latest chat message over the user's notifications. */
export const NtfHomePage = withColorScheme(function NtfHomePage({ theme }: ThemeProps) {
  const styles = ThemeStyleSheet.selectStyle(sheets);
  const component = useAnalyticsComponent();
  const list = useRef<FlatList<NotificationRecord>>(null);
  const { notifications, adConfig, loading, failed, finished, loadData, reportSeen, setItemRead } = useNotifications();
  // The impression is logged through the chats hook and not on mount. It comes once, and not at
  // all if the page closes before the chat feed has started.
  const chats = useChats(() => Unilog.logPageImpressionNotification(component));

  // A second tap on the tab also scrolls to the top; a switch to it reloads but keeps the scroll
  // position.
  useBusEvent(J6PubSubEvents.EVENT_RETAP_HOME_TAB, ({ tab_name }) => {
    if (tab_name !== 'inbox') return;
    list.current?.scrollToOffset({ offset: 0 });
    loadData(false);
  });
  useBusEvent(J6PubSubEvents.EVENT_SWITCH_HOME_TAB, ({ tab_name }) => {
    if (tab_name === 'inbox') loadData(false);
  });

  function onPressItem(target: string, { id, title, category_name }: NotificationRecord) {
    // Targets come from our own back end, and may open the host's own pages.
    NativeNavigator.openURL(target);
    const params = { button_text: '', text: title, category: category_name };
    // The page opens without waiting for this. The click is logged once the read has gone through,
    // and a failure is captured instead of logged as a click.
    setItemRead(id).then(() => Unilog.logButtonClickNotificationContent(component, params), captureException);
  }

  // A record that throws while rendering costs only its own row, and the ad after it still shows.
  // `theme` and `adConfig` are passed along because the rows depend on them besides their item.
  const renderItem = useRowRenderer<NotificationRecord>(
    ({ item, index }) => (
      <>
        <RowBoundary record={item} fallback={<View testID="broken-row" style={styles.strip} />}>
          <NotificationRow record={item} onPress={onPressItem} onSeen={reportSeen} />
        </RowBoundary>
        {adConfig && hasAdAfter(adConfig, index) && (
          <View style={styles.ad}>
            <TopicListAd adConfig={adConfig} showSeparator={false} />
          </View>
        )}
      </>
    ),
    { theme, adConfig },
  );

  // An empty list never asks for a next page, so the first page has to come from another load.
  // After the last page `finished` stops the requests.
  const loadMore = () => void (notifications.length > 0 && !finished && loadData(true));
  // Only a scroll to the end retries a failed load: a list that does not fill the page would retry forever.
  const fillPage = useEndReached(() => !failed && loadMore());

  // `onEndReached` stands after the spread of `fillPage` and so wins over a handler of that name
  // in it. That keeps a scroll to the end free of the `failed` check. The footer's spinner goes
  // away on a failure, and the whole footer once the list is finished.
  return (
    <View style={styles.page}>
      <RootPageNavigationBar title="Inbox" hasCurrUserAvatar={false} hasNtfSettingsBtn darkMode={theme === 'dark'} />
      <ChatHeader chats={chats} />
      <FlatList
        ref={list}
        data={notifications}
        keyExtractor={keyOfRecord}
        renderItem={renderItem}
        initialNumToRender={20}
        refreshing={loading}
        onRefresh={() => loadData(false)}
        {...fillPage}
        onEndReached={loadMore}
        ItemSeparatorComponent={Separator}
        ListHeaderComponent={
          notifications.length > 0 ? (
            <BoldText accessibilityRole="header" style={styles.heading}>
              Notifications
            </BoldText>
          ) : null
        }
        ListFooterComponent={
          finished ? null : <View style={styles.footer}>{!failed && <Spinner color={Colors.grey} />}</View>
        }
      />
    </View>
  );
});

/**
 * Selects its styles itself, because the list renders it without the page's `styles`.
 */
const Separator = () => <View style={ThemeStyleSheet.selectStyle(sheets).separator} />;

const sheets = ThemeStyleSheet.create({
  page: { flex: 1, backgroundColor: Colorz.white },
  heading: { padding: 16, fontSize: 20, color: Colorz.darkText },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: Colorz.border },
  // Ads have dark text on a translucent background, so they stay light in both appearances.
  ad: { backgroundColor: '#ffffff' },
  strip: { height: 10, backgroundColor: Colorz.border },
  // The height is the same without the spinner, because the list fires `onEndReached` again whenever its length
  // changes.
  footer: { height: 56 },
});
