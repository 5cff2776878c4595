/*
 * Shows navigation bars, modals and tooltips, the parts that normally belong to a whole page.
 * Modals and tooltips are asked for through static calls that name a page, and the containers
 * rendered here get that same page, which ties a request to the place where it is drawn. The
 * presented navigation bar takes its situation from a route context instead of a prop.
 */
import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import { PageRouteContext } from '#app/contexts.ts';
import { J6Button } from '#components/j6/J6Button.tsx';
import { Modal } from '#components/modal/Modal.tsx';
import { ModalContainer } from '#components/modal/ModalContainer.tsx';
import { ALERT_DIALOG } from '#components/modal/ModalRegister.tsx';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { ShareIcon } from '#components/NavigationBars/ShareIcon.tsx';
import { Tooltip, type TooltipOptions } from '#components/tooltip/Tooltip.ts';
import { TooltipContainer } from '#components/tooltip/TooltipContainer.tsx';
import { Text } from '#nivo-ui/Text.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Bars, modals and tooltips';

/**
 * Shared by the callers and both containers. Giving one side a different id would part the
 * requests from the container meant to draw them.
 */
const page = { pageId: 1, pageName: 'gallery' };

/**
 * Maps a button's text to the call that opens its modal; the section draws one button per entry,
 * so a new kind needs only a new entry here. Nothing runs until the press.
 */
const modals: Record<string, () => void> = {
  'An alert': () =>
    Modal.showAlertDialog(page, {
      title: 'Leave this group?',
      message: 'Its posts will no longer show in your feed.',
      leftAction: {},
      rightAction: { name: 'Leave' },
    }),
  'An alert that asks': () =>
    Modal.showModal(page, ALERT_DIALOG, {
      title: 'Name your list',
      desc: 'Friends see this name when you share the list.',
      haveInput: true,
      placeholder: 'Name',
      actions: [{ text: 'Save' }],
    }),
  'A report': () => Modal.showModal(page, 'report-topic-dialog', { topic: { id: 12 }, reportFlag: 'Spam' }),
  'A sheet to drag away': () =>
    Modal.showBottomSheet(page, {
      modalName: 'sheet',
      enableBottomSheetDrag: true,
      disableBottomSheetScrollView: true,
      // The content is a function, so its elements are made when the sheet is drawn and not when
      // this table is built. Its fixed height gives the sheet something to drag.
      render: () => (
        <View style={{ height: 280, padding: 32 }}>
          <Text>Drag me down</Text>
        </View>
      ),
    }),
};

/**
 * A button that points a tooltip at itself. The text is taken out for the button, and whatever
 * else was passed, such as a pointer shape or an action, goes on to the tooltip as its options.
 */
function Pointing({ text, ...options }: TooltipOptions & { text: string }): ReactNode {
  // Handed over as a function that reads the ref, so the view is looked up when the tooltip needs
  // it rather than during render, when the ref may still be null.
  const anchor = useRef<View>(null);
  return (
    <View ref={anchor}>
      <J6Button text={text} onPress={() => Tooltip.show(page, 'Tap here to begin.', () => anchor.current, options)} />
    </View>
  );
}

export function Section() {
  return (
    <>
      <Specimen name="NavigationBarVSimple: with a text, with a picture, on a presented page" wide>
        <NavigationBarVSimple title="A title that is too long for one line of the bar" rightBtnIconOrText="Save" />
        <NavigationBarVSimple title="Notifications" rightBtnIconOrText={ShareIcon} />
        <PageRouteContext value={{ isRootViewController: false, isPresented: true }}>
          <NavigationBarVSimple title="New post" />
        </PageRouteContext>
      </Specimen>
      <Specimen name="Modal: each kind, over its page" wide>
        <View style={{ height: 480, justifyContent: 'space-evenly', overflow: 'hidden' }}>
          {Object.entries(modals).map(([text, show]) => (
            <J6Button key={text} text={text} onPress={show} />
          ))}
          <ModalContainer {...page} />
        </View>
      </Specimen>
      <Specimen name="Tooltip: with an arrow and a button, with a square">
        <Pointing text="Arrow" action="Got it" onPressAction={() => Tooltip.dismiss(page)} />
        <Pointing text="Square" pointerShape="square" />
        <div style={{ position: 'fixed', top: 0, left: 0, zIndex: 10 }}>
          <TooltipContainer {...page} />
        </div>
      </Specimen>
    </>
  );
}
