/*
 * Turns the table of debug methods into a searchable list of buttons. The filter text comes from
 * storage on the first render that has it and from the input after the first edit, and it narrows
 * the titles by substring. A press hands the chosen method the page, the store's dispatch, the
 * user id and the popup, and reports a rejected result. The page also hosts the popups, so they
 * can appear over the list.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { useContext, useRef, useState } from 'react';
import { DevSettings, Pressable, ScrollView, StyleSheet } from 'react-native';
import { type GlobalPopup, PageContext } from '#app/contexts.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { J6Popup } from '#common/J6Popup.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { DebugField } from '#debug/DebugField.tsx';
import { captureException } from '#utils/captureException.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { type DebugMethod, debugMethods } from './debugMethods.ts';
import { OncePerUserPopup } from './OncePerUserPopup.tsx';

const FILTER_KEY = 'debug-page-search-input';

/** Every developer action, behind a filter that is kept between visits. */
export function DebugMethodsPage() {
  const page = useContext(PageContext);
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.currentUser?.id);
  // Filled when J6Popup mounts. It is read at press time, because its value during the first
  // render is still null.
  const popup = useRef<GlobalPopup>(null);
  const stored = useLoad(() => AsyncStorage.getItem(FILTER_KEY));
  // Undefined means not edited yet, which differs from an empty string. After the user clears the
  // field, typed is '' and the ?? below keeps it, so the stored filter does not come back.
  const [typed, setTyped] = useState<string>();
  const searchInput = typed ?? stored.data ?? '';
  // Trimmed and lowercased for matching only; the field and the storage keep the raw text. Typing
  // " Toast " finds 'nivo toast', and an empty needle matches every title.
  const needle = searchInput.trim().toLowerCase();

  // State is set first so that typing never waits for storage. A failed write is ignored and costs
  // no more than the remembered filter.
  function changeFilter(text: string) {
    setTyped(text);
    AsyncStorage.setItem(FILTER_KEY, text).catch(() => {});
  }
  function run(method: DebugMethod) {
    // A synchronous exception stays uncaught, which "Trigger Exception" relies on.
    const result = method({ page, dispatch, userId, popup: popup.current });
    // Methods may return a promise, a plain value or nothing; Promise.resolve accepts them all, so
    // an asynchronous failure reaches captureException.
    Promise.resolve(result).catch(captureException);
  }

  return (
    <TitledPage
      title="Debug"
      rightBtnIconOrText="Reload"
      onPressRightBtn={() => DevSettings.reload()}
      style={styles.page}
    >
      <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
        <DebugField
          placeholder="Search debug methods"
          autoFocus
          clearButtonMode="always"
          value={searchInput}
          onChangeText={changeFilter}
        />
        {Object.entries(debugMethods)
          .filter(([title]) => title.toLowerCase().includes(needle))
          .map(([title, method]) => (
            <Pressable
              key={title}
              accessibilityRole="button"
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
              onPress={() => run(method)}
            >
              <SemiboldText>{title}</SemiboldText>
            </Pressable>
          ))}
      </ScrollView>
      <J6Popup ref={popup} androidBackClosable />
      <OncePerUserPopup androidBackClosable />
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 44 },
  row: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  pressed: { backgroundColor: '#eeeeee' },
});
