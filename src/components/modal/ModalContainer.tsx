/*
 * Draws a page's modal stack as a layer over the page. `Modal` changes the stack first and
 * publishes an event afterwards; the container answers by copying the stack into its state, at
 * once for a show and after a delay for a popup, so that the popped modal can animate out. Each
 * entry gets its own overlay and analytics scope. Entries still on the stack when the container
 * unmounts are dropped and told so.
 */
import { type ReactNode, useContext, useLayoutEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { ContainerTopContext, type PageContextValue } from '#app/contexts.ts';
import { AnalyticsScope, UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { LAYER_ELEVATION } from '#components/overlay/elevation.ts';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { usePageEvent } from '#components/overlay/PageLists.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { Modal } from './Modal.tsx';
import { ModalSheet } from './ModalSheet.tsx';
import { type ModalEntry, type ModalProps, ModalStack } from './ModalStack.ts';

/**
 * Used both for the overlay's animation and for the wait before a popped modal is removed. The two
 * must agree, or the modal would vanish midway or linger.
 */
const DURATION = 350;

interface Shown {
  modals: readonly ModalEntry[];
  /** The top modal, already off the stack, while its closing animation plays. */
  leaving?: ModalEntry;
}

/** Renders a page's modals over it. It mirrors the page's stack, one step behind while a modal closes. */
export function ModalContainer({ pageId, pageName }: PageContextValue): ReactNode {
  const [{ modals, leaving }, setShown] = useState<Shown>({ modals: [] });
  const [height, setHeight] = useState(0);
  const exit = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [page] = useState({ pageId, pageName });

  const matchStack = () => {
    clearTimeout(exit.current);
    exit.current = undefined;
    // A copy, because the stack is changed in place and a popped entry has to stay rendered while
    // it leaves.
    setShown({ modals: [...(ModalStack.of(page) ?? [])] });
  };
  usePageEvent(J6PubSubEvents.SHOW_MODAL, pageId, matchStack);
  usePageEvent(J6PubSubEvents.POPUP_MODAL, pageId, () => {
    // A second popup during the animation needs no timer of its own: when the first one fires, it
    // copies a stack that lacks both modals.
    if (exit.current) return;
    exit.current = setTimeout(matchStack, DURATION);
    setShown((current) => {
      const top = current.modals.at(-1);
      // With A and B shown and B popped, B leaves. If B was pushed and popped before either event
      // arrived, the top one shown is A, which is still on the stack and must not animate out.
      return { ...current, leaving: top && ModalStack.of(page)?.includes(top) ? undefined : top };
    });
  });
  useOnMount(() => {
    // Catches modals that were pushed before the subscriptions above existed.
    if (Modal.haveModal(page)) matchStack();
    return () => {
      clearTimeout(exit.current);
      const rest = ModalStack.of(page) ?? [];
      // Loops over a copy, since a callback may itself close modals and so change the stack.
      for (const { onPopup, modalId } of [...rest]) onPopup?.(modalId);
      rest.length = 0;
    };
  });

  if (modals.length === 0) return null;
  return (
    <View
      aria-modal
      accessibilityViewIsModal
      style={[StyleSheet.absoluteFill, styles.layer]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {height > 0 &&
        modals.map((entry) => (
          <ModalView key={entry.entryId} page={page} entry={entry} leaving={entry === leaving} pageHeight={height} />
        ))}
    </View>
  );
}

interface ViewProps {
  page: PageContextValue;
  entry: ModalEntry;
  leaving: boolean;
  pageHeight: number;
}

/** One modal. It is logged as a page of its own. */
function ModalView({ page, entry, leaving, pageHeight }: ViewProps): ReactNode {
  const { modalName, modalId, entryId, params, type, containerStyle } = entry;
  const pageSource = entry.pageSource ?? (params as { pageSource?: string } | undefined)?.pageSource;
  const modalProps: ModalProps = { ...page, modalName, modalId, entryId, pageSource };

  const component = useAnalyticsComponent();
  const containerTop = useContext(ContainerTopContext);
  const [entered, setEntered] = useState(false);
  // Keeps the first props, so that the effect need not depend on an object that is new on each
  // render and would log the page again.
  const first = useRef(modalProps);
  useLayoutEffect(() => {
    UnilogInfoManager.enterPage(component, first.current.pageSource ?? '', first.current.modalName);
    setEntered(true);
    return () => UnilogInfoManager.leavePage(component);
  }, [component]);

  // Rendered only once the page has been entered. Effects of children run before those of their
  // parent, so content mounted at once would run its own before `enterPage`.
  const content = entered && entry.render(modalProps, params);
  return (
    <AnalyticsScope value={component}>
      <Overlay
        motion={type === 'dialog' ? 'fade' : 'slide'}
        duration={DURATION}
        leaving={leaving}
        maskColor={entry.maskColor ?? '#00000030'}
        onPressMask={entry.touchDismiss ? () => Modal.close(modalProps) : undefined}
        onBack={() => {
          // Asks the top of the stack, not this entry, which may already be popped and merely
          // animating out.
          if (ModalStack.of(page)?.at(-1)?.touchDismiss) Modal.popup(page);
        }}
      >
        {type === 'dialog' && (
          <KeyboardAvoidingView
            style={styles.dialogPlace}
            behavior={Platform.OS === 'ios' ? 'padding' : undefined}
            keyboardVerticalOffset={containerTop}
            pointerEvents="box-none"
          >
            <View style={containerStyle}>{content}</View>
          </KeyboardAvoidingView>
        )}
        {type === 'full_page' && <View style={[styles.fullPage, containerStyle]}>{content}</View>}
        {type === 'bottom_sheet' && (
          <ModalSheet entry={entry} pageHeight={pageHeight} onDragAway={() => Modal.close(modalProps)}>
            {content}
          </ModalSheet>
        )}
      </Overlay>
    </AnalyticsScope>
  );
}

const styles = StyleSheet.create({
  layer: { elevation: LAYER_ELEVATION },
  dialogPlace: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  fullPage: { flex: 1 },
});
