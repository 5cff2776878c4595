import { Edge } from 'yoga-layout';
import { type Box, type Frame, frameOnScreen, isWindow, translation } from './Layout.ts';
import { measureText } from './measureText.ts';
import {
  describeView,
  isImage,
  isInput,
  isScroller,
  isSpinner,
  isText,
  type NativeView,
  reactProps,
  textIn,
} from './NativeView.ts';

/** Points by which a view may cross the screen's edge. */
const TOLERANCE = 1;

/** Whether a view is hidden on purpose: a covered page, something faded out or collapsed, a tracking pixel. */
function isHidden({ props }: NativeView): boolean {
  return (
    props.display === 'none' ||
    props.opacity === 0 ||
    props.accessibilityElementsHidden ||
    props.importantForAccessibility === 'no-hide-descendants' ||
    [props.width, props.height, props.maxWidth, props.maxHeight].includes(0)
  );
}

const isReadOrPressed = (view: NativeView) =>
  isText(view) ? textIn(view).trim() !== '' : isInput(view) || (reactProps(view).onClick && view.children.length > 0);

const scrollsSideways = (view: NativeView) => isScroller(view) && Boolean(reactProps(view).horizontal);

/**
 * Content without a size, texts that are cut off, and texts or pressables that lie beside the screen where no scroller
 * can bring them in.
 */
export function layoutFaults(parent: Box, area = parent.frame, movable = { x: false, y: false }): string[] {
  return parent.children.flatMap((box) => {
    const { view } = box;
    if (isHidden(view)) return [];
    // A marquee is wider than the screen from its start; a cover may lie outside only until it has slid in.
    const x = movable.x || translation(view, 'X') !== undefined;
    const y = movable.y || Boolean(translation(view, 'Y'));
    const fault = faultOf(box, area, { x, y });
    if (fault) return [`${describeView(view)} ${fault}`];
    const sideways = scrollsSideways(view);
    return layoutFaults(box, isWindow(view) ? box.frame : area, {
      x: x || sideways,
      y: y || (isScroller(view) && !sideways),
    });
  });
}

function faultOf(box: Box, area: Frame, movable: { x: boolean; y: boolean }): string | undefined {
  const { view } = box;
  const mustBeInReach = isReadOrPressed(view);
  const hasContent = isImage(view) || /WebView$/.test(view.type) || (isScroller(view) && holdsContent(view));
  if (!mustBeInReach && !hasContent) return undefined;
  const { x, y, width, height } = frameOnScreen(box);
  if (!width || !height) return `has no size (${Math.round(width)} x ${Math.round(height)})`;
  if (!mustBeInReach) return undefined;
  const padding = (from: Edge, to: Edge) => box.node.getComputedPadding(from) + box.node.getComputedPadding(to);
  const textHeight = isText(view)
    ? measureText(view, width - padding(Edge.Left, Edge.Right)).height + padding(Edge.Top, Edge.Bottom)
    : 0;
  if (textHeight > height + TOLERANCE) return `is cut off (${Math.round(height)} of ${Math.round(textHeight)} high)`;
  const span = (start: number, size: number, room: number) =>
    (start < -TOLERANCE || start + size > room + TOLERANCE) &&
    `from ${Math.round(start)} to ${Math.round(start + size)} of ${room}`;
  const across = !movable.x && span(x, width, area.width);
  const down = !movable.y && span(y - area.y, height, area.height);
  if (across || down) return `lies beside the screen (${across ? `x ${across}` : `y ${down}`})`;
  return undefined;
}

const holdsContent = (view: NativeView): boolean =>
  !isHidden(view) && (isReadOrPressed(view) || isImage(view) || view.children.some(holdsContent));

/** How far a vertical scroller can move its content up; 0 for any other view. */
export function ownScrollRange({ view, frame, children }: Box): number {
  const contentHeight = Math.max(...children.map((child) => child.frame.height));
  return isScroller(view) && !scrollsSideways(view) ? Math.max(contentHeight - frame.height, 0) : 0;
}

/** How far the vertical scrollers around a box can move it up. */
export const scrollRange = ({ parent }: Box): number => (parent ? ownScrollRange(parent) + scrollRange(parent) : 0);

/** The spinners on the screen. Those at the far end of a list, or on a tab that is not shown, don't count. */
export function spinnersInSight(parent: Box, area = parent.frame): string[] {
  return parent.children.flatMap((box) => {
    if (isHidden(box.view)) return [];
    if (!isSpinner(box.view)) return spinnersInSight(box, area);
    const { x, y, width, height } = frameOnScreen(box);
    const isInSight = x + width >= 0 && x < area.width && y + height >= area.y && y < area.y + area.height;
    return isInSight ? [describeView(box.view)] : [];
  });
}

/** The pressables that VoiceOver cannot reach, because an accessible view around them is one element to it. */
export function buriedPressables(views: NativeView[], outer?: NativeView): string[] {
  return views.flatMap((view) => {
    if (isHidden(view)) return [];
    const { accessible } = view.props;
    if (outer && accessible && reactProps(view).onClick) {
      return [`${describeView(view)} is out of VoiceOver's reach inside ${describeView(outer)}`];
    }
    return isText(view) ? [] : buriedPressables(view.children, accessible ? view : outer);
  });
}
