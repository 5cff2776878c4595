/*
 * Runs `Modal` and `ModalContainer` together in fake time, mostly on both platforms. The tests
 * show modals through the static calls, let time pass in small steps, and compare two things: the
 * page's stack, which a closed modal leaves at once, and the document, where it stays until its
 * closing animation ends. Tests that mount no container look at the stack alone and empty it
 * themselves, because later tests use the same page.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { registerAllModals } from '#app/shell/registerAllModals.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { pressBackKey } from '../../../host/platform/react-native.ts';
import { advanceInSteps, runOnPhone, typeInto } from '../../../host/testing.tsx';
import { Modal } from './Modal.tsx';
import { ModalContainer } from './ModalContainer.tsx';
import { ALERT_DIALOG } from './ModalRegister.tsx';
import type { ModalConfig, ModalProps } from './ModalStack.ts';

// Tests that show `ALERT_DIALOG` need this, since `Modal.showModal` throws for an id that is not
// registered.
registerAllModals();

const page = { pageId: 7, pageName: 'a-page' };
const bothPhones = [{ phone: 'ios' }, { phone: 'android' }] as const;
const STEP_MS = 10;

/** Waits for the host's echo and the layout, far shorter than a modal's closing animation. */
const echo = () => advanceInSteps(30, STEP_MS);

/**
 * The name is also the modal's text, by which `rendered` tells modals apart. `more` comes last, so
 * it can replace `render` as well.
 */
const dialog = (name: string, more?: Partial<ModalConfig>): ModalConfig => ({
  modalName: name,
  render: () => <Text>{name}</Text>,
  ...more,
});
/**
 * Lists the modals in document order, so the last one is on top. It includes those that are still
 * on their way out.
 */
const rendered = () => [...document.querySelectorAll('[aria-modal] [aria-modal]')].map((modal) => modal.textContent);
const topMask = () =>
  [...document.querySelectorAll('[aria-modal] [aria-modal]')].at(-1)?.firstElementChild as HTMLElement;
const tapMask = async (times = 1) => {
  // Looked up once, so that repeated taps hit the same mask even after the first one has started
  // to close its modal.
  const target = topMask().firstElementChild as Element;
  for (let time = 0; time < times; time += 1) fireEvent.click(target);
  await echo();
};
const press = async (text: string) => {
  fireEvent.click(screen.getByText(text));
  await echo();
};

beforeAll(() => J6PubSub.connect());
beforeEach(() => void vi.useFakeTimers());

describe.each(bothPhones)('on $phone', ({ phone }) => {
  beforeEach(() => void runOnPhone({ phone }));

  test.each([
    ['showAlertDialog', (action: () => void) => Modal.showAlertDialog(page, { rightAction: { action } })],
    [
      'the register',
      (onPress: () => void) => Modal.showModal(page, ALERT_DIALOG, { actions: [{ text: 'Ok', onPress }] }),
    ],
  ])('two presses on an alert of %s run its action once and leave the dialog underneath', async (_, showAlert) => {
    const action = vi.fn();
    render(<ModalContainer {...page} />);
    Modal.showDialog(page, dialog('lower'));
    showAlert(action);
    await advanceInSteps(400, STEP_MS);
    fireEvent.click(screen.getByText('Ok'));
    // The alert is already closing but still in the document. This press must neither run the
    // action again nor close the dialog underneath.
    fireEvent.click(screen.getByText('Ok'));
    await advanceInSteps(400, STEP_MS);
    expect(action).toHaveBeenCalledOnce();
    expect(rendered()).toEqual(['lower']);
  });

  test('a tap on the mask closes the top modal after its way out; a tap inside or a second one does nothing', async () => {
    render(<ModalContainer {...page} />);
    Modal.showDialog(page, dialog('lower'));
    Modal.showDialog(page, dialog('upper'));
    await advanceInSteps(400, STEP_MS);
    await press('upper');
    expect(Modal.getPageModals(page)).toHaveLength(2);
    await tapMask(2);
    // "upper" has left the stack by now but is still drawn, so the tap lands on its mask and must
    // not close "lower".
    await tapMask();
    expect(Modal.getPageModals(page)).toHaveLength(1);
    // With the two waits of 30 ms in `tapMask`, this is 320 ms after the first tap. The modal is
    // still there then, and gone 50 ms later.
    await advanceInSteps(260, STEP_MS);
    expect(rendered()).toEqual(['lower', 'upper']);
    await advanceInSteps(50, STEP_MS);
    expect(rendered()).toEqual(['lower']);
  });

  test('what a page shows while it mounts is rendered, and the end of the page closes it', async () => {
    const closed: string[] = [];
    const onPopup = (id: string) => closed.push(id);
    function Page() {
      useEffect(() => {
        Modal.showDialog(page, dialog('first', { onPopup }), 'first');
        Modal.showFullPage(page, dialog('second', { onPopup }), 'second');
      }, []);
      return null;
    }
    // The page comes before the container, so its effect shows both modals before the container's
    // own effects run. They must not be lost.
    const { unmount } = render([<Page key="page" />, <ModalContainer key="modals" {...page} />]);
    await echo();
    expect(rendered()).toEqual(['first', 'second']);
    unmount();
    expect(closed).toEqual(['first', 'second']);
    expect(Modal.haveModal(page)).toBe(false);
  });

  test('a modal shown during a closing animation ends it, and its own closing takes the full time', async () => {
    render(<ModalContainer {...page} />);
    Modal.showDialog(page, dialog('first'));
    await echo();
    Modal.popup(page);
    // The first call has already emptied the stack, so this one finds nothing to close.
    Modal.popup(page);
    await advanceInSteps(100, STEP_MS);
    Modal.showDialog(page, dialog('second'));
    await echo();
    expect(rendered()).toEqual(['second']);
    Modal.popup(page);
    // The first closing began 130 ms before this one. If its timing still applied, "second" would
    // be gone by the time of the next check.
    await advanceInSteps(300, STEP_MS);
    expect(rendered()).toEqual(['second']);
    await advanceInSteps(60, STEP_MS);
    expect(rendered()).toEqual([]);
  });

  test('a modal that has gone before it was rendered leaves the one below alone', async () => {
    render(<ModalContainer {...page} />);
    Modal.showDialog(page, dialog('stays'));
    await advanceInSteps(400, STEP_MS);
    Modal.showDialog(page, dialog('goes'));
    // Follows in the same tick, before the container could render "goes".
    Modal.popup(page);
    await advanceInSteps(300, STEP_MS);
    // At this point the top mask's opacity depends on the platform; 100 ms later both show "stays"
    // with its mask at full opacity.
    expect(topMask().style.opacity).toBe(phone === 'ios' ? '1' : '0');
    await advanceInSteps(100, STEP_MS);
    expect(rendered()).toEqual(['stays']);
    expect(topMask().style.opacity).toBe('1');
  });

  test('a late response closes its own modal only', async () => {
    const closed: string[] = [];
    const props: ModalProps[] = [];
    const config = dialog('mine', {
      onPopup: () => closed.push('mine'),
      render: (modalProps) => {
        // Keeps the props of each render, so that the test can close with those of an earlier
        // showing.
        props.push(modalProps);
        return <Text>mine</Text>;
      },
    });
    render(<ModalContainer {...page} />);
    Modal.showDialog(page, config, 'same-id');
    await echo();
    Modal.showDialog(page, dialog('above'));
    await echo();
    const mine = props[0] as ModalProps;
    Modal.close(mine);
    await echo();
    expect(rendered()).toEqual(['above']);
    Modal.showDialog(page, config, 'same-id');
    // These props belong to the first showing. The modal id is the same for both, so it alone
    // cannot decide what to close; the second showing has to stay.
    Modal.close(mine);
    await echo();
    expect(rendered()).toEqual(['above', 'mine']);
    expect(closed).toEqual(['mine']);
  });

  test.each([
    {
      kind: 'an alert',
      show: (title: string, next?: () => void) =>
        Modal.showAlertDialog(page, { title, rightAction: { name: `${title}?`, action: next } }),
    },
    {
      kind: 'the alert of the register',
      show: (title: string, next?: () => void) =>
        Modal.showModal(page, ALERT_DIALOG, { title, actions: [{ text: `${title}?`, onPress: next }] }),
    },
  ])('a button of $kind can show the next one', async ({ show }) => {
    render(<ModalContainer {...page} />);
    // Showing "Two" from within the action of "One" works because an alert closes before it runs
    // its action. In the other order, the closing could hit the new alert.
    show('One', () => show('Two'));
    await echo();
    await press('One?');
    await advanceInSteps(400, STEP_MS);
    // The text content joins the title "Two" and the button "Two?".
    expect(rendered()).toEqual(['TwoTwo?']);
    await press('Two?');
    await advanceInSteps(400, STEP_MS);
    expect(rendered()).toEqual([]);
  });
});

test('the back key closes the top modal if it is dismissible, and never reaches the page', async () => {
  const host = runOnPhone({ phone: 'android' });
  const closePage = vi.spyOn(host, 'close');
  render(<ModalContainer {...page} />);
  Modal.showDialog(page, dialog('stays', { touchDismiss: false }));
  // `null` counts as not set, so this modal can be dismissed; only "stays" with `false` cannot.
  Modal.showDialog(page, dialog('closes', { touchDismiss: null }));
  await echo();
  // The first press closes "closes". The second one finds only "stays" on the stack and must be
  // swallowed without closing the page.
  for (const _press of [1, 2]) act(pressBackKey);
  await tapMask();
  await advanceInSteps(400, STEP_MS);
  act(pressBackKey);
  await tapMask();
  expect(rendered()).toEqual(['stays']);
  expect(closePage).not.toHaveBeenCalled();
  Modal.popup(page);
  await advanceInSteps(400, STEP_MS);
  // With no modal left, the key gets through to the page again.
  pressBackKey();
  expect(closePage).toHaveBeenCalledOnce();
});

test('a modal is an analytics page of its own from its first effect on', async () => {
  runOnPhone();
  const seen: unknown[] = [];
  function Content() {
    const component = useAnalyticsComponent();
    useEffect(() => {
      const params = {};
      // The call adds its fields to the object it is given, which is why `params` is kept
      // afterwards.
      AppInfo.logV2(component, 'event', params);
      seen.push(params);
    }, [component]);
    return null;
  }
  render(<ModalContainer {...page} />);
  Modal.showDialog(page, dialog('a-modal', { params: { pageSource: 'a-button' }, render: () => <Content /> }));
  await echo();
  // Exactly one entry is expected: if the component changed after the first effect, a second event
  // would follow.
  expect(seen).toEqual([expect.objectContaining({ page_type: 'a-modal', page_source: 'a-button' })]);
});

test('showing a registered id again replaces it on top, without onPopup', () => {
  runOnPhone();
  const onPopup = vi.fn();
  Modal.showModal(page, ALERT_DIALOG, { title: 'first' }, { onPopup });
  Modal.showDialog(page, dialog('other'), 'other');
  Modal.showModal(page, ALERT_DIALOG, { title: 'second' }, { maskColor: 'red' });
  // The replaced alert moves from the bottom to the top. `touchDismiss` was not passed here, so it
  // comes from the defaults, while `maskColor` comes from the call.
  expect(Modal.getPageModals(page)).toMatchObject([
    { modalId: 'other' },
    { modalId: ALERT_DIALOG, params: { title: 'second' }, touchDismiss: false, maskColor: 'red' },
  ]);
  expect(onPopup).not.toHaveBeenCalled();
  // Empties the page's own array in place, as no container is mounted whose unmounting would close
  // the modals.
  Modal.getPageModals(page)?.splice(0);
});

test('a style key without a value removes the default', () => {
  runOnPhone();
  // An array of styles is merged into one. Keys set to `undefined` disappear, and the width and
  // overflow that remain are defaults.
  const containerStyle = [{ borderRadius: undefined }, { backgroundColor: undefined, padding: 4 }];
  Modal.showDialog(page, dialog('x', { containerStyle }));
  const [entry] = Modal.getPageModals(page)?.splice(0) ?? [];
  expect(entry?.containerStyle).toEqual({ width: '90%', overflow: 'hidden', padding: 4 });
});

test('a modal that replaces one of the same id starts with fresh state', async () => {
  runOnPhone();
  render(<ModalContainer {...page} />);
  for (const placeholder of ['first', 'second']) {
    Modal.showModal(page, ALERT_DIALOG, { haveInput: true, placeholder });
    await echo();
    const input = screen.getByPlaceholderText<HTMLInputElement>(placeholder);
    expect(input.value).toBe('');
    // Leaves text behind in the first dialog. If the second one reused the mounted input, it would
    // not start empty.
    typeInto(input, 'typed');
  }
});

test('an unknown id or a context without a page is refused, and nothing is stacked or published', () => {
  const host = runOnPhone();
  expect(() => Modal.showModal(page, 'nothing')).toThrow('modal id = nothing not registered');
  // Every plain object inherits `toString`, so a bare property lookup by id would find something
  // here.
  expect(() => Modal.showModal(page, 'toString')).toThrow('modal id = toString not registered');
  for (const noPage of [undefined, {}, { pageId: null }] as never[]) {
    const calls = [
      () => Modal.showModal(noPage, ALERT_DIALOG),
      () => Modal.showDialog(noPage, dialog('x')),
      () => Modal.showBottomSheet(noPage, dialog('x')),
      () => Modal.showFullPage(noPage, dialog('x')),
      () => Modal.showAlertDialog(noPage, {}),
      () => Modal.popup(noPage),
    ];
    for (const call of calls) expect(call).toThrow('show modal must set PageContext for Component, example: ');
    // The two queries do not throw without a page; they answer as for a page with no modals.
    expect([Modal.haveModal(noPage), Modal.getPageModals(noPage)]).toEqual([false, undefined]);
  }
  expect(host.published).toEqual([]);
});

describe('a sheet that can be dragged', () => {
  /** Drags down by the distance, ending at this speed, and returns how far the sheet has moved. */
  const drag = async (element: Element, distance: number, speed: number) => {
    const touch = (type: string, moved: number, timeStamp: number) => {
      const event = new MouseEvent(type, { bubbles: true, cancelable: true, buttons: 1 });
      // A constructed mouse event does not take these values as options, so they are defined on
      // the object. The drag's distance and speed depend on them.
      Object.defineProperties(event, { timeStamp: { value: timeStamp }, pageY: { value: 400 + moved } });
      fireEvent(element, event);
    };
    touch('mousedown', 0, 0);
    // Leaves the last 100 ms to set the speed in pixels per millisecond. For 150 at 0.2 the
    // pointer goes to 130 and then 150; for 150 at -0.3 it goes to 180 and back up to 150.
    touch('mousemove', distance - speed * 100, 100);
    touch('mousemove', distance, 200);
    // Read before the release, after which the sheet moves on by itself.
    const { transform } = (element.parentElement as HTMLElement).style;
    touch('mouseup', distance, 200);
    await echo();
    return transform;
  };
  const showSheet = async (more?: Partial<ModalConfig>) => {
    render(<ModalContainer {...page} />);
    // Dragging needs both options; the last test shows that the sheet stays when the second one is
    // false.
    const options = { enableBottomSheetDrag: true, disableBottomSheetScrollView: true, ...more };
    Modal.showBottomSheet(page, dialog('sheet', options));
    await advanceInSteps(400, STEP_MS);
  };

  // The same release, 80 at 0.6, closes the sheet on Android but not on iOS. On iOS, 150 is enough
  // at 0.2 but not while moving back up.
  test.each([
    { phone: 'ios', distance: 150, speed: 0.2, closes: true },
    { phone: 'ios', distance: 150, speed: -0.3, closes: false },
    { phone: 'ios', distance: 80, speed: 0.6, closes: false },
    { phone: 'android', distance: 80, speed: 0.6, closes: true },
    { phone: 'android', distance: -200, speed: -1, closes: false },
  ] as const)('$phone: let go after $distance at $speed, it closes: $closes', async (row) => {
    const { phone, distance, speed, closes } = row;
    runOnPhone({ phone });
    await showSheet();
    // An upward drag does not lift the sheet: -200 gives `translateY(0px)`.
    expect(await drag(screen.getByText('sheet'), distance, speed)).toBe(`translateY(${Math.max(distance, 0)}px)`);
    expect(Modal.haveModal(page)).toBe(!closes);
    await advanceInSteps(700, STEP_MS);
    expect(rendered()).toEqual(closes ? [] : ['sheet']);
  });

  test('a sheet with a scroll view stays', async () => {
    runOnPhone();
    await showSheet({ disableBottomSheetScrollView: false });
    await drag(screen.getByText('sheet'), 150, 0.2);
    expect(Modal.haveModal(page)).toBe(true);
  });
});
