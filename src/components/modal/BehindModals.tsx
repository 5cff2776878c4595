import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PageContextValue } from '#app/contexts.ts';
import { usePageEvent } from '#components/overlay/PageLists.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { Modal } from './Modal.tsx';

interface Props {
  page: PageContextValue;
  children: ReactNode;
}

/** Keeps TalkBack out of the page while it has modals. VoiceOver stays inside a modal by itself. */
export function BehindModals({ page, children }: Props): ReactNode {
  const [covered, setCovered] = useState(false);
  const update = () => setCovered(Modal.haveModal(page));
  usePageEvent(J6PubSubEvents.SHOW_MODAL, page.pageId, update);
  usePageEvent(J6PubSubEvents.POPUP_MODAL, page.pageId, update);
  useOnMount(update);
  return (
    <View
      // Android would otherwise rebuild the page's views at each change.
      collapsable={false}
      importantForAccessibility={covered ? 'no-hide-descendants' : 'auto'}
      style={styles.page}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
