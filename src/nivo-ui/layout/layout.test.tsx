/*
 * Checks the layout components by the text, inline styles and callbacks they produce in the DOM.
 * Widths are faked through `Dimensions`, and hovering is tested with the platform set to web.
 * Several tests depend on the order of their steps, since the components remember the previous
 * page or the previous prop.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Dimensions, Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { CollapsibleView } from './CollapsibleView.tsx';
import { HoverableView } from './HoverableView.tsx';
import { HoverView } from './HoverView.tsx';
import { PageSlider } from './PageSlider.tsx';
import { type MediaQueryProps, withMediaQuery } from './withMediaQuery.tsx';

beforeEach(() => void runOnPhone());

// The text joins the size type, the desktop choice without merging and the mobile choice with it;
// a merged pair prints as "box,mobile". Medium starts at 768.1, so 768.05 is still small.
test.each([
  [768, 'small box box,mobile'],
  [768.05, 'small box box,mobile'],
  [800, 'medium desktop box'],
  [992, 'large desktop box'],
  [1200, 'extra-large desktop box'],
])('a viewport of %d is %s', (width, expected) => {
  // `useWindowDimensions` reads its first value from `Dimensions.get`, so the mock has to be set
  // before the render.
  vi.spyOn(Dimensions, 'get').mockReturnValue({ width, height: 800, scale: 1, fontScale: 1 });
  const styles = { box: 'box', box_D: 'desktop', box_M: 'mobile' };
  const Probe = withMediaQuery(({ viewportSizeType, selectStyle_D, selectStyle_M }: MediaQueryProps) => (
    <Text>{`${viewportSizeType} ${selectStyle_D(styles, 'box', false)} ${selectStyle_M(styles, 'box')}`}</Text>
  ));
  expect(render(<Probe />).container.textContent).toBe(expected);
});

test("the slider alternates its layers' order, and keeps the outgoing page mounted", () => {
  const slider = (page: number) => <PageSlider pageIndex={page} renderPage={(index) => <Text>{index}</Text>} />;
  const { container, rerender } = render(slider(0));
  const layersAt = (page: number) => {
    rerender(slider(page));
    return container.textContent;
  };
  // The text shows the order of the layers: the new page 1 comes before the outgoing 0.
  expect(layersAt(1)).toBe('10');
  const page = screen.getByText('1');
  expect(layersAt(2)).toBe('12');
  // The same DOM node means that page 1 was kept, not mounted again, when it became the outgoing
  // page.
  expect(screen.getByText('1')).toBe(page);
  // A second render with the same index drops the outgoing page.
  expect(layersAt(2)).toBe('2');
});

test.each([
  ['HoverableView replaces', HoverableView, ''],
  ['HoverView adds to', HoverView, '10px'],
])('on the web %s its style while hovered', (_name, Area, width) => {
  runOnPhone({ phone: 'web' as 'ios' });
  const onHoverChanged = vi.fn();
  render(<Area style={{ width: 10 }} hoverStyle={{ height: 20 }} onHoverChanged={onHoverChanged} />);
  const area = screen.getByRole('button');
  // `HoverView` has its handlers on the covering view, its last child. `HoverableView` has no
  // child here, so the event goes to the area itself.
  fireEvent.mouseEnter(area.lastElementChild ?? area);
  expect([area.style.width, area.style.height]).toEqual([width, '20px']);
  fireEvent.mouseLeave(area.lastElementChild ?? area);
  expect(onHoverChanged.mock.calls).toEqual([[true], [false]]);
});

test('a collapsible view follows its control and changes of its prop, and reports only changes', () => {
  const onCollapseChanged = vi.fn();
  const view = (collapsed: boolean) => (
    <CollapsibleView
      collapsed={collapsed}
      onCollapseChanged={onCollapseChanged}
      controlView={(_, { toggleState }) => <Text onPress={toggleState}>toggle</Text>}
    />
  );
  const { rerender } = render(view(true));
  fireEvent.click(screen.getByText('toggle'));
  // The toggle has already opened the view and reported false. The first render repeats the
  // mounted prop and does nothing, the second asks for the open state it already has, and the
  // third folds it and reports true.
  for (const collapsed of [true, false, true]) rerender(view(collapsed));
  expect(onCollapseChanged.mock.calls).toEqual([[false], [true]]);
});
