/*
 * Draws the bar above a topic's web page, with buttons to close, go back, go forward and open a
 * menu. It keeps no browsing state: web supplies the titles, the shown address and whether each
 * arrow works, and the arrows call back into it. While there is nothing to go back to, the title
 * is the topic's own; after that it is the page's. Below it stands the host name alone if the
 * topic has a web address, otherwise the unchanged url_path.
 */
import Clipboard from '@react-native-clipboard/clipboard';
import { StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { MoreButton } from '#community/components/MoreButton.tsx';
import { CloseButton, J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import type { WebPage } from '#components/web/useWebPage.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { Toast } from '#native-modules/Toast.ts';
import { followLinkOutside } from '#utils/contentLinks.ts';
import { useStatusBarInset } from '#utils/hooks/useStatusBarInset.ts';
import { webHostnameOf } from '#utils/url.ts';

interface Props {
  topic: TopicRecord;
  /** The topic's URL, if it is a web address. */
  address?: string;
  web: WebPage;
  onReport: () => void;
}

/** A browser bar that replaces the page's title bar. */
export function BrowserBar({ topic, address, web, onReport }: Props) {
  // The menu is about the topic and not about the page on show: after the reader has followed a
  // link, Copy link still copies the topic's url_path.
  const openMenu = (anchor: unknown) => {
    const copy = () => {
      Clipboard.setString(topic.url_path ?? '');
      Toast.showSuccessMessage('Copied!', 1000);
    };
    // The address is undefined for a topic without a web address, so followLinkOutside has to cope
    // with that; the entry is listed either way.
    const items = [
      { title: 'Copy link', action: copy },
      { title: 'Open in browser', action: () => followLinkOutside(address) },
      { title: 'Report this article', action: onReport },
    ];
    NativeNavigator.popDialog(items, anchor);
  };
  // An arrow that cannot be used turns grey and ignores presses but keeps its place, so the title
  // does not shift when the history changes.
  const arrow = (name: string, image: 'chevron-left' | 'chevron-right', enabled: boolean, onPress: () => void) => (
    <J6Button
      accessibilityLabel={name}
      image={image}
      tintColor={enabled ? J6Colors.darkText : '#D8D8D8'}
      disabled={!enabled}
      style={styles.arrow}
      onPress={onPress}
    />
  );
  // With the title bar replaced, this bar has to keep clear of the status bar itself. The inset
  // pads the outer view, so the row inside keeps its full height of 44.
  const paddingTop = useStatusBarInset();
  return (
    <View style={[styles.bar, { paddingTop }]}>
      <View style={styles.row}>
        <CloseButton tintColor={J6Colors.darkText} onPress={NativeNavigator.popOrDismiss} />
        {arrow('Back', 'chevron-left', web.canGoBack, web.goBack)}
        <View style={styles.texts}>
          <RowBoundary record={topic.title}>
            <SemiboldText accessibilityRole="header" numberOfLines={1} style={styles.title}>
              {web.canGoBack ? web.title : topic.title}
            </SemiboldText>
          </RowBoundary>
          <Text numberOfLines={1} ellipsizeMode="head" style={styles.address}>
            {address ? webHostnameOf(web.shownAddress) : topic.url_path}
          </Text>
        </View>
        {arrow('Forward', 'chevron-right', web.canGoForward, web.goForward)}
        <MoreButton style={styles.more} onPress={openMenu} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: 'white', borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: J6Colors.border },
  row: { flexDirection: 'row', alignItems: 'center', height: 44 },
  arrow: { width: 36, height: 44 },
  texts: { flex: 1, alignItems: 'center' },
  title: { fontSize: 15, lineHeight: 18 },
  address: { fontSize: 12, lineHeight: 15, color: J6Colors.lightText },
  more: { width: 40, alignItems: 'center' },
});
