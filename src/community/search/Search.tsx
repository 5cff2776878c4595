/*
 * Ties the search box, the segment switch and three result lists together. Submitted text, a
 * pressed keyword, a chosen segment and the initial keyword all go through `doSearch`, which
 * updates the box and segment and starts the search of one list. Events from elsewhere keep the
 * loaded rows current, and the configuration fetched from the service fills the default and
 * trending keywords in the store.
 */
import { useRef, useState } from 'react';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import type { AdConfig, Id } from '#api/records.ts';
import { searchHome } from '#api/search.ts';
import { addSearchHistory, selectSearchDefaultKeyword, updateSearchConfig } from '#app/slices/search.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { SearchGroupRow, SearchTopicRow } from '#community/cells/searchCells.tsx';
import { useRecordUpdates } from '#community/components/recordUpdates.ts';
import { searchGroupRows, searchReplyRows, searchTopicRows } from '#community/components/searchRows.ts';
import { useTopicRemovals } from '#community/components/useTopicRemovals.ts';
import { J6Search, type J6SearchHandle } from '#components/j6/J6Search.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { Toast } from '#native-modules/Toast.ts';
import { listOf } from '#utils/collections.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useStatusBarInset } from '#utils/hooks/useStatusBarInset.ts';
import { isSameId } from '#utils/ids.ts';
import { CreateGroupButton } from './CreateGroupButton.tsx';
import { KeywordSections } from './KeywordSections.tsx';
import { ReplyResult } from './ReplyResult.tsx';
import { SegmentResults } from './SegmentResults.tsx';
import { type Segment, SegmentSwitch } from './SegmentSwitch.tsx';
import { useSegmentSearch } from './useSegmentSearch.ts';

interface Props {
  /** A keyword to search for on mount. */
  searchKey?: string;
}

/** The older community search: topics, comments or groups, with recent and trending keywords. */
export function Search({ searchKey = '' }: Props) {
  const dispatch = useAppDispatch();
  const defaultKeyword = useAppSelector(selectSearchDefaultKeyword);
  const box = useRef<J6SearchHandle>(null);
  // Follows the box with each keystroke, so it can differ from the keyword whose rows are shown.
  const [keyword, setKeyword] = useState(searchKey);
  const [segment, setSegment] = useState<Segment>('Topic');
  // The ad configuration of the last topic response serves all three segments.
  const [adConfig, setAdConfig] = useState<AdConfig>();
  // Numbers the topic requests, so that a response can tell whether a later request has been sent.
  const lastTopicRequest = useRef(0);
  // All three hooks run on each render, whichever segment is shown, so that clearing and record
  // updates reach the hidden lists too.
  const lists = {
    Topic: useSegmentSearch(async (text, offset) => {
      const thisRequest = ++lastTopicRequest.current;
      const page = await searchTopicRows(text, offset);
      // If request 1 returns after request 2 was sent, 1 differs from 2 and its ad configuration
      // is dropped. Its page is still returned to the list.
      if (thisRequest === lastTopicRequest.current) setAdConfig(page.feed_ad_config);
      return page;
    }),
    Reply: useSegmentSearch(searchReplyRows),
    Group: useSegmentSearch(searchGroupRows),
  };

  // The box and the segment change even for blank text, which then goes no further: no history
  // entry, no request. `searched` is passed in because the new `segment` state is not readable
  // until the next render.
  const doSearch = (text: string, searched = segment) => {
    setKeyword(text);
    setSegment(searched);
    if (!text.trim()) return;
    dispatch(addSearchHistory(text));
    Keyboard.dismiss();
    lists[searched].search(text);
  };
  // Only an entirely empty box falls back to the default keyword. Two spaces are kept as typed,
  // and `doSearch` stops at them.
  const submit = (typed: string) => {
    LoggingEvent.BTN_CLK_FORUM_CLICK_SEARCH({ keyword: typed });
    doSearch(typed || defaultKeyword);
  };
  // The keyword was not typed, so the box is given it through its handle before the search starts.
  const repeat = (recent: string) => {
    box.current?.type(recent);
    doSearch(recent);
  };
  // Typing starts no search, but blank text empties all segments, which brings the recent and
  // trending keywords back.
  const changeText = (text: string) => {
    setKeyword(text);
    if (!text.trim()) for (const list of Object.values(lists)) list.clear();
  };
  // Reads the rows through `getRows` at the time of the call, and compares ids with `isSameId`
  // instead of by identity.
  const removeReply = (replyId: Id) =>
    lists.Reply.setRows(lists.Reply.getRows().filter(({ id }) => !isSameId(id, replyId)));

  useTopicRemovals(lists.Topic);
  useRecordUpdates(lists.Topic, (topic, updated) => updated.topic(topic));
  useRecordUpdates(lists.Reply, (reply, updated) => updated.reply(reply));
  useBusEvent(J6PubSubEvents.ANDROID_GROUP_CREATED, () => {
    if (Platform.OS === 'android') Toast.showMessage('Group Created!');
  });
  // The default keyword may arrive as a number and `trending` as something other than an array, so
  // both are normalised before they enter the store. If the request fails, the stored
  // configuration stays and the search remains usable.
  useLoad(() =>
    searchHome()
      .then(({ default_keyword = '', trending }) =>
        dispatch(updateSearchConfig({ defaultKeyword: String(default_keyword), trending: listOf(trending) })),
      )
      .catch(() => {}),
  );
  // Without a `searchKey` the text is blank, so the page logs its impression and waits for input.
  useOnMount(() => {
    LoggingEvent.PAGE_IMP_FORUM_SEARCH();
    doSearch(searchKey);
  });

  const paddingTop = useStatusBarInset();
  // An empty box has not been searched, so the keyword sections then appear without the line about
  // missing results.
  const shared = { adConfig, whenEmpty: <KeywordSections showNoResult={keyword !== ''} onSearch={repeat} /> };
  return (
    <View style={[styles.page, { paddingTop }]}>
      <J6Search
        ref={box}
        text={keyword}
        placeholder={defaultKeyword || undefined}
        autoFocus
        style={Platform.OS === 'ios' && styles.lowered}
        onSearch={submit}
        onChangeText={changeText}
      />
      <SegmentSwitch selected={segment} onChange={(chosen) => doSearch(keyword, chosen)} />
      {segment === 'Topic' && (
        <SegmentResults {...shared} list={lists.Topic} renderRow={(topic) => <SearchTopicRow topic={topic} />} />
      )}
      {segment === 'Reply' && (
        <SegmentResults
          {...shared}
          list={lists.Reply}
          renderRow={(reply, index) => <ReplyResult reply={reply} index={index} onReplyHidden={removeReply} />}
        />
      )}
      {segment === 'Group' && (
        <>
          <SegmentResults
            {...shared}
            contentContainerStyle={styles.groups}
            list={lists.Group}
            renderRow={(group) => <SearchGroupRow group={group} />}
          />
          <CreateGroupButton />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  lowered: { marginTop: 5 },
  groups: { paddingBottom: 0 },
});
