/*
 * Shows the kit's smaller views and its dialogs in working order. The section's state drives the
 * controls: a press calls a setter, and the new value flows back down as a prop. Dialogs take
 * another path, being registered by name when the module loads and opened later by that name. The
 * bottom sheet is different again, since it is rendered all the time inside WindowLayer and shown
 * or hidden by a flag.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import {
  BottomSheet,
  CheckBox,
  CircleView,
  ClickableText,
  CollapsibleView,
  Dialog,
  DotLine,
  ExpandableModal,
  HoverView,
  NumberBubble,
  openModal,
  PageSlider,
  ProgressBarL,
  Radio,
  registerModal,
  StrikethroughText,
  Text,
  UpvoteButton,
} from '#nivo-ui/index.ts';
import type { ModalHandle } from '#nivo-ui/modal/Modal.tsx';
import { Specimen } from '../Specimen.tsx';
import { WindowLayer } from '../WindowLayer.tsx';

export const title = 'Kit views and dialogs';

/**
 * Passed as the second argument when the dialog is opened by name, so the registered Dialog needs
 * no wrapper of its own to get its texts.
 */
const question = {
  title: 'Remove this gift?',
  content: 'Your friends will no longer see it on your registry.',
  actionText: 'Remove',
  negText: 'Keep',
};

/**
 * Wraps the modal so that its content can close it: the ref is filled once the modal is mounted,
 * and the press handler reads it only then. The optional call makes a press without a mounted
 * modal do nothing.
 */
function Terms() {
  const modal = useRef<ModalHandle>(null);
  return (
    <ExpandableModal ref={modal}>
      <ClickableText onPress={() => modal.current?.close()}>Close the terms</ClickableText>
    </ExpandableModal>
  );
}

// Registration runs on import, before a press can ask for either modal. The names must match the
// strings given to openModal below.
registerModal('Dialog', Dialog);
registerModal('Terms', Terms);

export function Section() {
  // One flag drives all four controls, so they move together. While it is false the first box is
  // clear, the second is ticked and "Public" is chosen; "Private" sets it to true and reverses all
  // of that.
  const [checked, setChecked] = useState(false);
  const [upvoted, setUpvoted] = useState(false);
  // The sheet does not own its visibility: it has to report a dismissal through onDismiss, which
  // clears this flag. Without that the prop would stay true and a later press on "A sheet" would
  // change nothing.
  const [showsSheet, setShowsSheet] = useState(false);
  // Counted from 0, while the label adds one: index 0 reads "Page 1", and pressing it sets 1,
  // which reads "Page 2".
  const [page, setPage] = useState(0);
  return (
    <>
      <Specimen name="CheckBox, Radio" wide>
        <CheckBox
          checked={checked}
          text="I accept the **terms**"
          hintText="You can opt out later"
          onCheckChanged={setChecked}
        />
        <CheckBox
          checked={!checked}
          shape="circle"
          centerAlign
          text="Remind me"
          onCheckChanged={() => setChecked(!checked)}
        />
        <Radio
          checked={!checked}
          text="Public"
          hintText="Anyone can find it"
          onCheckChanged={() => setChecked(false)}
        />
        <Radio checked={checked} text="Private" icon="lock" onCheckChanged={setChecked} />
      </Specimen>
      <Specimen name="CircleView, NumberBubble, StrikethroughText, HoverView, UpvoteButton">
        <CircleView size={32} color="#e5e0fe">
          <Text>A</Text>
        </CircleView>
        <NumberBubble number={3} />
        <NumberBubble number={128} />
        <StrikethroughText>$49.99</StrikethroughText>
        <HoverView>
          <Text>Hover view</Text>
        </HoverView>
        <UpvoteButton highlighted={upvoted} onPress={() => setUpvoted(!upvoted)} />
        <UpvoteButton highlighted text="12" />
      </Specimen>
      <Specimen name="DotLine, ProgressBarL" wide>
        <DotLine />
        <ProgressBarL percentage={0.5} style={{ height: 8 }} />
        <ProgressBarL percentage={1} style={{ height: 8 }} />
      </Specimen>
      <Specimen name="CollapsibleView, PageSlider" wide>
        <CollapsibleView
          collapsed
          controlView={(collapsed, view) => (
            <ClickableText onPress={view.toggleState}>{collapsed ? 'Unfold' : 'Fold'}</ClickableText>
          )}
        >
          <Text>{'Bottles\nBibs\nBurp cloths'}</Text>
        </CollapsibleView>
        <View style={{ height: 32 }}>
          <PageSlider
            pageIndex={page}
            renderPage={(index) => (
              <ClickableText style={{ flex: 1, backgroundColor: 'white' }} onPress={() => setPage(index + 1)}>
                Page {index + 1}: press for the next
              </ClickableText>
            )}
          />
        </View>
      </Specimen>
      <Specimen name="Dialog, ExpandableModal, BottomSheet">
        <ClickableText onPress={() => openModal('Dialog', question)}>A dialog</ClickableText>
        <ClickableText onPress={() => openModal('Terms')}>An expandable modal</ClickableText>
        <ClickableText onPress={() => setShowsSheet(true)}>A sheet</ClickableText>
      </Specimen>
      <WindowLayer>
        <BottomSheet show={showsSheet} onDismiss={() => setShowsSheet(false)}>
          <Text style={{ height: 200, padding: 24 }}>Tap above to dismiss</Text>
        </BottomSheet>
      </WindowLayer>
    </>
  );
}
